import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';

type Call = { I: number; M: string; A: unknown[]; S?: object };

/** In browsers a socket that can't connect throws nothing. */
class BrowserSocket extends WebSocket {
  constructor(url: string) {
    super(url);
    this.on('error', () => {});
  }
}

/**
 * For tests: a server with a hub that notes how it is called and answers as it is told. Call it at the
 * top of a test file that runs with happy-dom.
 */
export function testHub(name: string) {
  const http = createServer();
  const sockets = new WebSocketServer({ noServer: true });
  const send = (message: object) => {
    for (const socket of sockets.clients) socket.send(JSON.stringify(message));
  };
  const hub = {
    url: '',
    /** The methods that were called, with their values. */
    calls: [] as [method: string, ...values: unknown[]][],
    /** What came along with the last call. */
    state: {} as object | undefined,
    /** By method; an error is what the method throws, a promise is waited for. */
    answers: {} as Record<string, unknown>,
    /** Whether nobody can connect, as in a lift. */
    isAway: false,
    isUp: () => sockets.clients.size > 0,
    /** Calls all clients. */
    push: (method: string, ...values: unknown[]) => hub.pushAll([method, ...values]),
    /** The same, with several calls that travel together. */
    pushAll: (...calls: [method: string, ...values: unknown[]][]) =>
      send({ C: 'push', M: calls.map(([M, ...A]) => ({ H: name, M, A })) }),
    /** Loses all connections. */
    drop: () => sockets.clients.forEach(socket => void socket.terminate()),
  };

  const pages: Record<string, object> = {
    negotiate: {
      ConnectionId: 'a',
      ConnectionToken: 'a+b',
      DisconnectTimeout: 30,
      ProtocolVersion: '1.5',
      TransportConnectTimeout: 5,
      TryWebSockets: true,
      Url: '/signalr',
    },
    start: { Response: 'started' },
    abort: {},
  };
  http.on('request', ({ url }, response) => {
    const page = pages[url!.match(/^\/signalr\/(\w+)/)?.[1] ?? ''];
    response.writeHead(page ? 200 : 404).end(JSON.stringify(page));
  });
  http.on('upgrade', (request, socket, head) => {
    if (hub.isAway) return socket.destroy();
    sockets.handleUpgrade(request, socket, head, opened => {
      opened.send(JSON.stringify({ C: 'init', S: 1, M: [] }));
      opened.on('message', data => answer(opened, JSON.parse(String(data))));
    });
  });

  async function answer(socket: WebSocket, { I, M, A, S }: Call) {
    hub.calls.push([M, ...A]);
    hub.state = S;
    const result = await hub.answers[M];
    socket.send(
      JSON.stringify(result instanceof Error ? { I, E: result.message } : { I, R: result }),
    );
  }

  beforeAll(async () => {
    // Those of happy-dom call `onclose` without the socket as `this`, which browsers don't.
    vi.stubGlobal('WebSocket', BrowserSocket);
    await new Promise<void>(done => http.listen(0, '127.0.0.1', done));
    const server = `http://127.0.0.1:${(http.address() as AddressInfo).port}`;
    hub.url = `${server}/signalr`;
    (window as never as { happyDOM: { setURL(url: string): void } }).happyDOM.setURL(server);
  });
  afterAll(() => {
    vi.unstubAllGlobals();
    hub.drop();
    http.close();
  });
  return hub;
}
