import { ClientRequest, createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach } from 'vitest';
import { Deserializer } from '../core/deserializer';
import { RestHttp } from '../core/http/rest-http';
import { AjaxHttp } from './ajax-http';
import type { Failure, Success } from './ask';

// Browsers say that a DELETE has a body; happy-dom doesn't, and servers then refuse it.
Object.defineProperty(ClientRequest.prototype, 'useChunkedEncodingByDefault', {
  get: () => true,
  set() {},
});

/**
 * For tests of clients: a service that notes what arrives and answers as it is told. Call it at the
 * top of a test file that runs with happy-dom.
 */
export function testService() {
  const service = {
    url: '',
    /** As they came: `POST /wfs/find?layerName=roads {"where":""}`. */
    requests: [] as string[],
    headers: {} as NodeJS.Dict<string | string[]>,
    status: 200,
    contentType: 'application/json',
    answer: null as unknown,
    /** What clients take as options: services that promise, services that call back. */
    promising: () => ({
      url: service.url,
      deserializer,
      http: new RestHttp({ token: 'Bearer a' }),
    }),
    calling: () => ({ url: service.url, deserializer, http: new AjaxHttp({ token: 'Bearer a' }) }),
  };
  const deserializer = new Deserializer();

  const server = createServer(async (request, response) => {
    let body = '';
    for await (const part of request.setEncoding('utf8')) body += part;
    service.requests.push(`${request.method} ${request.url} ${body}`.trim());
    service.headers = request.headers;
    const answer = JSON.stringify(service.answer);
    response.writeHead(service.status, { 'Content-Type': service.contentType });
    response.end(service.status === 204 ? undefined : answer);
  });

  beforeAll(async () => {
    await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
    service.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    (window as never as { happyDOM: { setURL(url: string): void } }).happyDOM.setURL(service.url);
  });
  const atFirst = { status: 200, contentType: 'application/json', answer: null };
  beforeEach(() => Object.assign(service, { requests: [], ...atFirst }));
  afterAll(() => server.close());
  return service;
}

/** Waits for a client that calls back: `await told((...done) => client.find('roads', ...done))`. */
export const told = <Answer>(
  tell: (success: Success<Answer>, failure: Failure) => void,
): Promise<Answer> => new Promise(tell);
