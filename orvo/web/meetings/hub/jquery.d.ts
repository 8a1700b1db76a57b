/** What the hub library adds to jQuery, as far as meetings use it. */
declare module 'jquery' {
  /** Calls back at once when it has settled already. */
  export interface Pending<Value> {
    done(callback: (value: Value) => void): this;
    fail(callback: (error: Error) => void): this;
  }

  /** 0 connecting, 1 connected, 2 reconnecting, 4 disconnected */
  export type StateChange = { oldState: number; newState: number };

  export interface LibraryHub {
    /** Travels with every call. */
    state: object;
    on(name: string, callback: (...values: never[]) => void): void;
    off(name: string): void;
    /** Throws when the connection isn't up. */
    invoke(method: string, ...values: unknown[]): Pending<unknown>;
  }

  export interface LibraryConnection {
    url: string;
    start(): Pending<unknown>;
    stop(): void;
    createHubProxy(name: string): LibraryHub;
    reconnecting(callback: () => void): void;
    reconnected(callback: () => void): void;
    error(callback: (error: Error) => void): void;
    stateChanged(callback: (change: StateChange) => void): void;
  }

  const jQuery: {
    /** @param options `useDefaultPath`: whether "/signalr" is put behind the address */
    hubConnection(url: string, options: { useDefaultPath: boolean }): LibraryConnection;
  };
  export default jQuery;
}
