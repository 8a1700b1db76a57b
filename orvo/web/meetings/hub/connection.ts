import type { Failure } from '../../ask';
import type { LibraryConnection, StateChange } from './library';

type Values = unknown[];

/** What a server and its clients call on each other. */
export type Hub<Method extends string> = {
  /** by the names that the server calls */
  client: Record<string, (...values: never[]) => void>;
  server: Record<Method, (...values: Values) => Promise<unknown>>;
  /** Travels with every call: the server knows by it who calls. */
  state: Record<string, unknown>;
};

const RECONNECTING = 2;

/** The library would pass over all that came together with what a callback fails on. */
const harmless =
  <Told extends Values>(callback: (...told: Told) => void) =>
  (...told: Told) => {
    try {
      callback(...told);
    } catch (error) {
      console.error(error);
    }
  };

/**
 * A connection to a hub that comes back by itself when it is lost. The library that speaks with the
 * server is large and is loaded when the connection first starts.
 */
export class HubConnection<Method extends string> {
  readonly hub: Hub<Method>;
  private opened?: ReturnType<typeof this.open>;
  private failed?: Failure;
  private readonly listeners: ((connection: LibraryConnection) => void)[] = [];

  constructor(
    /** to be set before the first start */
    public url: string,
    private readonly hubName: string,
    methods: readonly Method[],
  ) {
    const callable = methods.map(method => [
      method,
      (...values: Values) => this.invoke(method[0]!.toUpperCase() + method.slice(1), values),
    ]);
    this.hub = { client: {}, server: Object.fromEntries(callable), state: {} };
  }

  /** A connection that is up stays as it is. */
  start(): Promise<void> {
    return this.reportingFailure(async () => {
      const { connection, hub } = await this.library();
      hub.state = this.hub.state;
      for (const [name, callback] of Object.entries(this.hub.client)) {
        hub.off(name);
        hub.on(
          name,
          harmless((...values) => Reflect.apply(callback, this.hub, values)),
        );
      }
      await new Promise((up, failed) => void connection.start().done(up).fail(failed));
    });
  }

  stop() {
    this.opened?.then(
      ({ connection }) => connection.stop(),
      () => {}, // What was never loaded isn't up.
    );
  }

  private invoke(method: string, values: Values): Promise<unknown> {
    return this.reportingFailure(async () => {
      const { connection, hub } = await this.library();
      // A closed socket loses calls without a word. Other transports send each by itself.
      if (connection.state === RECONNECTING && connection.transport.name === 'webSockets') {
        throw new Error('The connection is lost and not back yet');
      }
      return new Promise((answered, failed) => {
        hub
          .invoke(method, ...values)
          .done(answered)
          .fail(failed);
      });
    });
  }

  /** Callers may leave the promise alone: the exception handler is told in any case. */
  private reportingFailure<Answer>(run: () => Promise<Answer>): Promise<Answer> {
    const answer = run();
    answer.catch(error => this.failed?.(error));
    return answer;
  }

  /** Sets the one function that is told when a start or a call fails. */
  exception(handler?: Failure) {
    this.failed = handler;
  }

  clearExceptionHandle() {
    this.failed = undefined;
  }

  /** Loading is tried again when it has failed. */
  private library() {
    this.opened ??= this.open().catch(error => {
      this.opened = undefined;
      throw error;
    });
    return this.opened;
  }

  private async open() {
    const { hubConnection } = await import('./library');
    const connection = hubConnection(this.url, { useDefaultPath: false });
    for (const listen of this.listeners) listen(connection);
    return { connection, hub: connection.createHubProxy(this.hubName) };
  }

  /** The library's connection is there later than those who want to hear of it. */
  private listen(attach: (connection: LibraryConnection) => void) {
    this.listeners.push(attach);
  }

  reconnecting(callback: () => void) {
    this.listen(connection => connection.reconnecting(harmless(callback)));
  }

  reconnected(callback: () => void) {
    this.listen(connection => connection.reconnected(harmless(callback)));
  }

  error(callback: (error: Error) => void) {
    this.listen(connection => connection.error(harmless(callback)));
  }

  stateChanged(callback: (change: StateChange) => void) {
    this.listen(connection => connection.stateChanged(harmless(callback)));
  }
}
