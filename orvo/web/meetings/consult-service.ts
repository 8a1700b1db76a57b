import { interfaceOf } from '../../core/interface-of';
import { SdkObject } from '../../core/sdk-object';
import type { MeetingMember } from './meeting';
import type { Message } from './messages';

/** What takes place in a meeting. The first value of the last three is as the server sends it. */
export interface MeetingEvents {
  onJoinMember(member: MeetingMember): void;
  onExitMember(memberId: string | number): void;
  onEndMeeting(): void;
  onForceExit(member?: unknown): void;
  onTransferChairman(from: unknown, to: unknown): void;
  onAdd(from: unknown, message: Message): void;
  onUpdate(from: unknown, message: Message): void;
  onRemove(from: unknown, message: unknown): void;
}

/** What becomes of the connection. One that is lost and comes back may be told more than once. */
export interface ConnectionEvents {
  onConnected(): void;
  onDisconnect(): void;
  onReconnecting(): void;
  onReconnect(): void;
}

/** Hands what takes place in a meeting on to an object that can be exchanged. */
export class ConsultServiceCallback extends SdkObject implements MeetingEvents {
  callback: MeetingEvents | null = null;

  addCallback(callback: MeetingEvents) {
    this.callback = callback;
  }

  onJoinMember(member: MeetingMember) {
    this.callback?.onJoinMember(member);
  }

  onExitMember(memberId: string | number) {
    this.callback?.onExitMember(memberId);
  }

  onEndMeeting() {
    this.callback?.onEndMeeting();
  }

  onForceExit(member?: unknown) {
    this.callback?.onForceExit(member);
  }

  onTransferChairman(from: unknown, to: unknown) {
    this.callback?.onTransferChairman(from, to);
  }

  onAdd(from: unknown, message: Message) {
    this.callback?.onAdd(from, message);
  }

  onUpdate(from: unknown, message: Message) {
    this.callback?.onUpdate(from, message);
  }

  onRemove(from: unknown, message: unknown) {
    this.callback?.onRemove(from, message);
  }
}

/** The same for what becomes of the connection. */
export class ConnectStateObserver extends SdkObject implements ConnectionEvents {
  observer: ConnectionEvents | null = null;

  addObserver(observer: ConnectionEvents) {
    this.observer = observer;
  }

  onConnected() {
    this.observer?.onConnected();
  }

  onDisconnect() {
    this.observer?.onDisconnect();
  }

  onReconnecting() {
    this.observer?.onReconnecting();
  }

  onReconnect() {
    this.observer?.onReconnect();
  }
}

export class IConsultService extends interfaceOf(
  ...['createMeeting', 'checkMeeting', 'joinMeeting', 'exitMeeting', 'endMeeting'],
  ...['forceExitMeeting', 'transferChairman', 'add', 'update', 'remove', 'isExistMeeting'],
  'getMeetingSummaries',
) {}
