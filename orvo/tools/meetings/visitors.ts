import { optional, own, record } from '../../core/record';
import type { ElementBase } from '../../elements/element-base';
import type { Envelope } from '../../geometry/envelope';
import type { ElementLayer } from '../../layers/element-layer';
import type { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import type { IProjectService } from '../../measure/i-project-service';
import {
  type MapMessage,
  type Message,
  MessageType,
  MessageVisitor,
  type PlotMessage,
} from '../../web/meetings/messages';
import type { CommandContext } from '../host';
import type { MessageHandler } from './handlers';

/*
 * What messages of a meeting do to the map. A layer knows an element as the very object that it holds:
 * whoever gets a newer copy first lets the message that is there take it over (`replace`).
 */

/** What all of them are given. */
const host = {
  /** Shows the symbols that members draw. */
  plotLayer: optional<ElementLayer>(),
  messageHandler: optional<MessageHandler>(),
  projectService: optional<IProjectService>(),
  /** Of the map. */
  spatialRef: optional<CommandContext['spatialRef']>(),
};

const withMap = { ...host, map: optional<CommandContext['map']>() };

class Follower extends record(MessageVisitor, withMap) {
  /** Looks where the sender looks. */
  protected follow(message: MapMessage) {
    const { srid } = this.spatialRef!;
    if (message.extent!.getSpatialReference() !== srid) {
      message.extent = this.projectService!.transform(message.extent, srid) as Envelope;
    }
    this.map!.pan(message.extent!, [0, 0, 0, 0]);
  }
}

/** Shows new messages. */
export class AddMessageVisitor extends Follower {
  override visit(message: Message) {
    const handler = this.messageHandler!;
    switch (message.getType()) {
      case MessageType.TextMessage:
        return handler.addTextMessage(message);
      case MessageType.ImageMessage:
        return handler.addImageMessage(message);
      case MessageType.UrlMessage:
        return handler.addUrlMessage(message);
      case MessageType.FileMessage:
        return handler.addFileMessage(message);
      case MessageType.PlotMessage:
        this.show((message as PlotMessage).element);
        return handler.addPlotMessage(message);
      case MessageType.MapMessage:
        return this.follow(message as MapMessage);
    }
  }

  private show(element?: ElementBase) {
    // The tools that edit a symbol find it by its parts.
    element?.reset?.();
    this.plotLayer!.add(element);
  }
}

/** Takes back what messages have shown. */
export class RemoveMessageVisitor extends record(MessageVisitor, host) {
  override visit(message: Message) {
    const handler = this.messageHandler!;
    switch (message.getType()) {
      case MessageType.PlotMessage:
        this.plotLayer!.remove((message as PlotMessage).element!);
        return handler.removePlotMessage(message);
      case MessageType.MapMessage:
        return handler.removeMapMessage(message);
      case MessageType.FileMessage:
        return handler.removeFileMessage(message);
    }
  }
}

/** Shows what has changed in messages. */
export class UpdateMessageVisitor extends record(Follower, {
  graphicSelectSet: optional<GraphicSelectionSet>(),
}) {
  override visit(message: Message) {
    switch (message.getType()) {
      case MessageType.PlotMessage:
        return this.redraw((message as PlotMessage).element);
      case MessageType.MapMessage:
        return this.follow(message as MapMessage);
    }
  }

  private redraw(element?: ElementBase) {
    const layer = this.plotLayer;
    if (!layer || !element) return;
    layer.update(element);
    layer.update(element, true);
    const edited = this.graphicSelectSet!.graphiclist.find(
      graphic => (graphic.element as ElementBase | undefined)?.id === element.id,
    );
    if (!edited) return;
    // Its handles come to where it is now.
    layer.unSelectEdit(edited);
    layer.selectEdit(edited);
  }
}

const none = own((): MessageVisitor | null => null);

/** Lets messages do what the host has set for them. */
export class ConsultVisitor extends record({
  addVisitor: none,
  updateVisitor: none,
  removeVisitor: none,
}) {
  setAddVisitor(visitor: MessageVisitor) {
    this.addVisitor = visitor;
  }

  setUpdateVisitor(visitor: MessageVisitor) {
    this.updateVisitor = visitor;
  }

  setRemoveVisitor(visitor: MessageVisitor) {
    this.removeVisitor = visitor;
  }

  addMessage(message: Message) {
    if (this.addVisitor) message.accept(this.addVisitor);
  }

  updateMessage(message: Message) {
    if (this.updateVisitor) message.accept(this.updateVisitor);
  }

  removeMessage(message: Message) {
    if (this.removeVisitor) message.accept(this.removeVisitor);
  }
}
