/*
 * Lets a member take part in meetings over a hub connection. Calls go out through the proxy's
 * `server` functions, what the server pushes comes in through the `client` functions that `init`
 * sets, and changes of the connection reach the observer. Questions and attempts to enter a
 * meeting start the connection themselves and wait for an answer; calls such as `add` use it as it
 * stands and report failures only. `inMeeting` and `questions` decide in `hangUp` whether the
 * connection may be stopped again.
 */
import type { Deserializer } from '../../core/deserializer';
import { withOperations } from '../../core/mix';
import type { Failure } from '../ask';
import { ConsultHub, type ConsultMethod } from './consult-hub';
import {
  type ConnectionEvents,
  ConsultServiceCallback,
  IConsultService,
  type MeetingEvents,
} from './consult-service';
import type { StateChange } from './hub/library';
import type { Meeting, MeetingMember, MeetingSummaries } from './meeting';
import type { Message } from './messages';

type Id = string | number;
type Success<Answer> = (answer: Answer) => void;

interface Options {
  /** the address of the server's hubs */
  url?: string;
  /** the member's id in meetings */
  clientId?: Id;
  userName?: string;
  /** is told what takes place in the meeting */
  callback?: MeetingEvents;
  observer?: ConnectionEvents;
  deserializer?: Deserializer;
  log?: { info(text: string): void };
}

const DISCONNECTED = 4;
/**
 * Indexed by the state's number: 3 stands for no state, and `unknown` fills its place so that 4
 * gives `disconnected`.
 */
const stateNames = ['connecting', 'connected', 'reconnecting', 'unknown', 'disconnected'];

/** What the observer hears of a change from one state to another. */
const changes: Record<string, keyof ConnectionEvents> = {
  '0 1': 'onConnected',
  '2 1': 'onReconnect',
  '4 1': 'onReconnect',
  '0 2': 'onReconnecting',
  '4 2': 'onReconnecting',
  '1 2': 'onDisconnect',
  '0 4': 'onDisconnect',
  '1 4': 'onDisconnect',
  '2 4': 'onDisconnect',
};

/**
 * How often somebody has left a meeting. The services of a page share a connection, so one may hear of
 * it while another has calls on their way.
 */
let departures = 0;

/**
 * Takes part in meetings. The connection is up while the member is in a meeting, and otherwise for as
 * long as a question takes. Whoever uses it calls `init` first.
 */
export class HubConsultService extends withOperations(IConsultService, ConsultServiceCallback) {
  url?: string;
  clientId?: Id;
  userName?: string;
  observer: ConnectionEvents;
  deserialize: Deserializer;
  log?: Options['log'];
  proxy = ConsultHub();
  /**
   * Set once the server has let the member in, cleared by `leave` and when the connection is down;
   * while it is true `hangUp` does nothing.
   */
  private inMeeting = false;
  /**
   * How many calls of `ask` are still waiting. With two at once outside a meeting, the first to
   * end finds 1 and leaves the connection to the other, which finds 0 and stops it.
   */
  private questions = 0;

  constructor(options?: Options) {
    super(options);
    this.url = options?.url;
    this.clientId = options?.clientId;
    this.userName = options?.userName;
    this.callback = options?.callback ?? null;
    this.observer = options?.observer as ConnectionEvents;
    this.deserialize = options?.deserializer as Deserializer;
    this.log = options?.log;
  }

  /**
   * Copies the url, the id and the name into the proxy, so a change of these fields afterwards has
   * no effect until it runs again.
   */
  init() {
    const { consultHub, ConsultService } = this.proxy;
    consultHub.url = this.url!;
    consultHub.reconnected(() => this.reconnected());
    consultHub.reconnecting(() => this.reconnecting());
    consultHub.error(error => this.error(error));
    consultHub.stateChanged(change => this.stateChanged(change));
    Object.assign(ConsultService.state, { clientId: this.clientId, userName: this.userName });
    ConsultService.client = {
      OnJoinMember: (member: unknown) => this.onJoinMember(member),
      OnExitMember: (memberId: Id) => this.onExitMember(memberId),
      OnEndMeeting: () => this.onEndMeeting(),
      OnForceExitMeeting: (member: unknown) => this.onForceExit(member),
      OnTransferChairman: (from: unknown, to: unknown) => this.onTransferChairman(from, to),
      OnAdd: (from: unknown, message: unknown) => this.onAdd(from, message),
      OnUpdate: (from: unknown, message: unknown) => this.onUpdate(from, message),
      OnRemove: (from: unknown, message: unknown) => this.onRemove(from, message),
    };
  }

  /*
   * What the connection tells.
   */

  reconnected() {
    this.observer.onReconnect();
    this.note('reconnected!');
  }

  reconnecting() {
    this.observer.onReconnecting();
    this.note('reconnecting!');
  }

  error(error: unknown) {
    this.note(`error-${error}`);
  }

  stateChanged({ oldState, newState }: StateChange) {
    const change = changes[`${oldState} ${newState}`];
    if (newState === DISCONNECTED) this.inMeeting = false;
    // Coming back tells the observer twice: `2 1` gives `onReconnect` here, and `reconnected`
    // gives it again. Changes without an entry, such as `4 0`, are only noted.
    if (change) this.observer[change]();
    this.note(`old state: ${stateNames[oldState]}, new state: ${stateNames[newState]}`);
  }

  private note(text: string) {
    this.log?.info(`${new Date().toLocaleTimeString()}: ${text}`);
  }

  start(done?: () => void, failure?: Failure) {
    this.proxy.consultHub.start().then(done, failure ?? (() => {}));
  }

  stop() {
    this.proxy.consultHub.stop();
  }

  createMeeting(id: Id, name: string, tag: unknown, success?: Success<Meeting>, failure?: Failure) {
    this.enter('createMeeting', [id, name, tag], success, failure);
  }

  joinMeeting(meeting: unknown, success?: Success<Meeting>, failure?: Failure) {
    this.enter('joinMeeting', [meeting], success, failure);
  }

  /** The member has left when the server says so. */
  exitMeeting(failure?: Failure) {
    this.tell('exitMeeting', [], failure);
  }

  endMeeting(failure?: Failure) {
    this.tell('endMeeting', [], failure);
  }

  forceExitMeeting(member: unknown, failure?: Failure) {
    this.tell('forceExitMeeting', [member], failure);
  }

  transferChairman(from: unknown, to: unknown, failure?: Failure) {
    this.tell('transferChairman', [from, to], failure);
  }

  add(message: Message, failure?: Failure) {
    this.tell('add', [message], failure);
  }

  update(message: Message, failure?: Failure) {
    this.tell('update', [message], failure);
  }

  remove(message: unknown, failure?: Failure) {
    this.tell('remove', [message], failure);
  }

  checkMeeting(meeting: unknown, success?: Success<unknown>, failure?: Failure) {
    this.inquire('checkMeeting', [meeting], success, failure);
  }

  isExistMeeting(meeting: unknown, success?: Success<unknown>, failure?: Failure) {
    this.inquire('isExistMeeting', [meeting], success, failure);
  }

  getMeetingSummaries(success?: Success<MeetingSummaries>, failure?: Failure) {
    const rebuild = (answer: unknown) => this.rebuild(answer, success, failure);
    this.inquire('getMeetingSummaries', [], rebuild, failure);
  }

  private tell(method: ConsultMethod, values: unknown[], failure?: Failure) {
    // A call that fails after a departure is passed over: sent at 0, it stays silent if `leave`
    // has made the count 1 by then.
    const before = departures;
    this.proxy.ConsultService.server[method](...values).catch(error => {
      if (departures === before) failure?.(error);
    });
  }

  /** Asks to be in a meeting. */
  private async enter(
    method: ConsultMethod,
    values: unknown[],
    success?: Success<Meeting>,
    failure?: Failure,
  ) {
    const reply = await this.ask(method, values, failure);
    // Has to come before `hangUp`, which would otherwise stop the connection that the meeting
    // needs. A reply with an empty answer, such as `null`, doesn't count as being in.
    if (reply?.answer) this.inMeeting = true;
    this.hangUp();
    if (reply) this.rebuild(reply.answer, success, failure);
  }

  /** Asks something that leaves the member where they are. */
  private async inquire(
    method: ConsultMethod,
    values: unknown[],
    success?: Success<unknown>,
    failure?: Failure,
  ) {
    const reply = await this.ask(method, values, failure);
    this.hangUp();
    if (!reply) return;
    if (reply.answer === undefined) return failure?.('undefined');
    success?.(reply.answer);
  }

  /** @returns nothing when that failed: the failure function has been told */
  private async ask(method: ConsultMethod, values: unknown[], failure?: Failure) {
    const { consultHub, ConsultService } = this.proxy;
    // Counted before the start, so that another question ending meanwhile doesn't stop the
    // connection under this one.
    this.questions++;
    const asked = consultHub.start().then(() => ConsultService.server[method](...values));
    // Runs ahead of the `catch` below, as it is attached first: a failure function that asks again
    // is counted before this question is taken off, and the connection stays up.
    asked.catch(error => failure?.(error));
    try {
      // Wrapped, so that an answer of `undefined` can be told from a failed call.
      return { answer: await asked };
    } catch {
      return undefined;
    } finally {
      this.questions--;
    }
  }

  /** Unless a meeting or another question needs the connection. */
  private hangUp() {
    if (!this.inMeeting && this.questions === 0) this.stop();
  }

  private rebuild<Answer>(answer: unknown, success?: Success<Answer>, failure?: Failure) {
    if (!answer) return failure?.('undefined');
    let rebuilt: Answer;
    try {
      rebuilt = this.deserialize.createJsInstance(answer) as Answer;
    } catch (error) {
      return failure?.(error);
    }
    // Outside the `try`, so that what `success` throws isn't told as a failure to rebuild.
    success?.(rebuilt);
  }

  /** What was still on its way when the member left is no failure, nor one for a host's handler. */
  private leave() {
    // The count goes up and the host's handler is dropped before `hangUp`, since stopping makes
    // open calls fail. With a question still waiting the connection stays, and that question's own
    // `hangUp` stops it.
    departures++;
    this.inMeeting = false;
    this.proxy.consultHub.clearExceptionHandle();
    this.hangUp();
  }

  /*
   * What the server calls.
   */

  override onJoinMember(sent: unknown) {
    super.onJoinMember(this.deserialize.createJsInstance(sent) as MeetingMember);
  }

  override onExitMember(memberId: Id) {
    try {
      super.onExitMember(memberId);
    } finally {
      // Compared as text, since the server may send '7' for a member whose id is 7. In `finally`,
      // so that a failing callback doesn't keep the member in the meeting.
      if (String(memberId) === String(this.proxy.ConsultService.state.clientId)) this.leave();
    }
  }

  override onEndMeeting() {
    try {
      super.onEndMeeting();
    } finally {
      // After the callbacks: one that asks for the list of meetings has raised `questions` by now,
      // and its connection isn't stopped.
      this.leave();
    }
  }

  override onAdd(from: unknown, sent: unknown) {
    super.onAdd(from, this.deserialize.createJsInstance(sent) as Message);
  }

  override onUpdate(from: unknown, sent: unknown) {
    super.onUpdate(from, this.deserialize.createJsInstance(sent) as Message);
  }
}
