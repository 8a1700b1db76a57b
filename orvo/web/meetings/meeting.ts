import { list, optional, own, record } from '../../core/record';
import type { Message } from './messages';

type Id = string | number;
type Identified = { id?: Id | null };

/** Messages of a kind that nobody knows arrive as gaps, which have no id. */
const placeOf = (members: Identified[], id: Id) =>
  members.findIndex(member => member && member.id === id);

function removeById(members: Identified[], id: Id) {
  const place = placeOf(members, id);
  if (place >= 0) members.splice(place, 1);
}

const none = own((): unknown => null);
const noText = own((): string | null => null);
const noId = own((): Id | null => null);

/** Who takes part in a meeting, with what was said; the server fills it. */
export class MeetingMember extends record({
  $type: 'MeetingMember',
  messages: own(list<Message>),
  id: noId,
  state: none,
  name: noText,
  isChairman: own((): boolean | null => null),
}) {
  add(message: Message) {
    this.messages.push(message);
  }

  findIndex(messageId: Id): number {
    return placeOf(this.messages, messageId);
  }

  find(messageId: Id): Message | null {
    return this.messages[this.findIndex(messageId)] ?? null;
  }

  getMessages(): Message[] {
    return this.messages;
  }

  isExist(messageId: Id): boolean {
    return this.findIndex(messageId) >= 0;
  }

  /** Puts the message in the place of the one with its id. */
  update(message: Message) {
    const place = this.findIndex(message.id!);
    if (place >= 0) this.messages[place] = message;
  }

  remove(messageId: Id) {
    removeById(this.messages, messageId);
  }
}

export class Meeting extends record({
  $type: 'Meeting',
  members: own(list<MeetingMember>),
  id: optional<Id>(),
  name: optional<string>(),
  tag: noText,
  createTime: optional<Date | string>(),
}) {
  add(member: MeetingMember) {
    this.members.push(member);
  }

  findIndex(memberId: Id): number {
    return placeOf(this.members, memberId);
  }

  find(memberId: Id): MeetingMember | null {
    return this.members[this.findIndex(memberId)] ?? null;
  }

  remove(memberId: Id) {
    removeById(this.members, memberId);
  }

  findMemberByMsgId(messageId: Id): MeetingMember | null {
    return this.members.find(member => member?.isExist(messageId)) ?? null;
  }
}

/** A meeting as the list of meetings shows it; the server fills it. */
export class MeetingSummary extends record({
  $type: 'MeetingSummary',
  id: noId,
  name: noText,
  tag: noText,
  createTime: own((): Date | string | null => null),
  chairman: none,
  members: own(list<unknown>),
  description: noText,
}) {}

export class MeetingSummaries extends record({
  $type: 'MeetingSummaries',
  summaries: own(list<MeetingSummary>),
}) {}
