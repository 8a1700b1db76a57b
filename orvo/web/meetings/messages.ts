import { Guid } from '../../core/guid';
import { interfaceOf } from '../../core/interface-of';
import { optional, own, record } from '../../core/record';
import { SdkObject } from '../../core/sdk-object';
import { tagName } from '../../core/type-tag';
import type { ElementBase } from '../../elements/element-base';
import type { Envelope } from '../../geometry/envelope';
import type { Point } from '../../geometry/point';

/** The kinds of messages, as `getType` tells them. */
export const MessageType = {
  Message: 'Message',
  TextMessage: 'TextMessage',
  ImageMessage: 'ImageMessage',
  UrlMessage: 'UrlMessage',
  FileMessage: 'FileMessage',
  PlotMessage: 'PlotMessage',
  MapMessage: 'MapMessage',
} as const;

/** Does something with messages according to their kind. */
export class MessageVisitor extends SdkObject {
  visit(_message: Message) {}
}

/** What a member says or shows to a meeting. */
export class Message extends record({
  $type: 'Message',
  id: own(Guid.newGuid),
  time: own(() => new Date()),
  name: optional<string>(),
  /** the sender's name */
  from: optional<string>(),
  memberId: optional<string | number>(),
}) {
  getType(): string {
    return tagName(this.$type);
  }

  accept(_visitor?: MessageVisitor) {}

  /** Takes over what a newer message holds. */
  replace(_other?: Message) {}

  /** Links what the message holds, after it has arrived. */
  reset() {}

  copy(): Message | undefined {
    return undefined;
  }
}

class VisitedMessage extends Message {
  override accept(visitor?: MessageVisitor) {
    visitor?.visit(this);
  }
}

export class TextMessage extends record(VisitedMessage, {
  $type: 'TextMessage',
  fontSize: optional<number>(),
  text: optional<string>(),
  /** Travels by this spelling. */
  frontFamily: optional<string>(),
  color: optional<unknown>(),
  fontWeight: optional<string | number>(),
  fontStyle: optional<string>(),
}) {
  override copy(): TextMessage {
    return new TextMessage(this);
  }
}

/** A symbol on the map. */
export class PlotMessage extends record(VisitedMessage, {
  $type: 'PlotMessage',
  /** The sender gives it, so that later messages can change the symbol. */
  id: optional<string>(),
  element: optional<ElementBase>(),
}) {
  override replace(other?: PlotMessage) {
    if (other) this.element?.replace(other.element);
  }

  override reset() {
    this.element?.reset();
  }
}

export class ImageMessage extends record(VisitedMessage, {
  $type: 'ImageMessage',
  height: optional<number>(),
  width: optional<number>(),
  imageName: optional<string>(),
  imageBlob: optional<unknown>(),
}) {}

/** Where the sender looks. */
export class MapMessage extends record(VisitedMessage, {
  $type: 'MapMessage',
  extent: optional<Envelope>(),
  center: optional<Point>(),
  resolution: optional<number>(),
}) {
  override replace(other?: MapMessage) {
    if (!other) return;
    this.extent = other.extent;
    this.center = other.center;
    this.resolution = other.resolution;
  }

  /** Hosts call it by this spelling, too. */
  repleace(other?: MapMessage) {
    this.replace(other);
  }
}

export class UrlMessage extends record(VisitedMessage, {
  $type: 'UrlMessage',
  urlType: optional<string | number>(),
  url: optional<string>(),
}) {}

export class FileMessage extends record(VisitedMessage, {
  $type: 'FileMessage',
  fileName: optional<string>(),
  size: optional<number>(),
  isComplated: own(() => false),
}) {}

/** Tells whether the user is in a meeting; the host supplies it. */
export class ConsultStatus extends interfaceOf('isInMeeting') {}
