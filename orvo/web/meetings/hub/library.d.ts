/** What meetings use of the hub library. It is large: import it when a meeting begins. */

/** @param options `useDefaultPath`: whether "/signalr" is put behind the address */
export function hubConnection(url: string, options: { useDefaultPath: boolean }): LibraryConnection;

export type LibraryConnection = {
  /** as in `StateChange` */
  state: number;
  /** how it speaks with the server, while it is up or coming back */
  transport: { name: string };
  start(): Pending<unknown>;
  stop(): void;
  createHubProxy(name: string): LibraryHub;
  reconnecting(callback: () => void): void;
  reconnected(callback: () => void): void;
  error(callback: (error: Error) => void): void;
  stateChanged(callback: (change: StateChange) => void): void;
};

/** 0 connecting, 1 connected, 2 reconnecting, 4 disconnected */
export type StateChange = { oldState: number; newState: number };

type LibraryHub = {
  /** Travels with every call. */
  state: object;
  on(name: string, callback: (...values: never[]) => void): void;
  off(name: string): void;
  /** Throws when the connection isn't up. */
  invoke(method: string, ...values: unknown[]): Pending<unknown>;
};

type Pending<Value> = {
  done(callback: (value: Value) => void): Pending<Value>;
  fail(callback: (error: Error) => void): Pending<Value>;
};
