// @vitest-environment happy-dom
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RequestErrorEvent } from './request-error-event';
import { RestHttp } from './rest-http';

const requests: IncomingMessage[] = [];
/**
 * The path is the script of the answer: `/500/{"why":"full"}` yields status 500 with that JSON as
 * its body. The value of `X-Kind` contains a colon and a space itself, so a reader that splits at
 * more than the first one would lose part of it.
 */
const server = createServer((request, response) => {
  requests.push(request);
  const [, status, body = ''] = decodeURIComponent(request.url!).split('/');
  response.writeHead(Number(status), { 'X-Kind': 'a: b' }).end(body);
});
let base: string;

beforeAll(async () => {
  // Port 0 lets the system choose a free port, which is why `base` is known only after listening.
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  // Gives the page the server's own origin, so that its requests don't count as cross-origin.
  (window as never as { happyDOM: { setURL(url: string): void } }).happyDOM.setURL(base);
});
afterAll(() => server.close());

const http = new RestHttp();

/**
 * Turns the expected rejection into a plain value to examine; an answer that succeeds fails the
 * test.
 */
const failure = (answer: Promise<unknown>) =>
  answer.then(
    () => expect.unreachable(),
    (reason: RequestErrorEvent) => reason,
  );

test.each([
  ['200/{"a":1}', 'json', { a: 1 }],
  ['200/{"a":1}', undefined, '{"a":1}'],
  ['200/', 'json', null],
  ['204/', 'json', undefined],
])('answers %s asked for as %s', async (path, responseType, answer) => {
  expect(await http.get(base + path, responseType)).toEqual(answer);
});

test('a failed request says what the service answered', async () => {
  const error = await failure(http.get(`${base}500/{"why":"full"}`, 'json'));
  expect(error).toBeInstanceOf(RequestErrorEvent);
  expect(error).toMatchObject({ statusCode: 500, response: { why: 'full' } });
  expect(Object.entries(error.responseHeaders!)).toContainEqual([
    expect.stringMatching(/^x-kind$/i),
    'a: b',
  ]);
  expect(String(error)).toBe('Request has failed. Status Code: 500');
  // `gone` isn't JSON, so parsing it throws and the raw text becomes the response.
  await expect(http.get(`${base}404/gone`, 'json')).rejects.toMatchObject({ response: 'gone' });
});

test('a broken answer and a missing service are failures', async () => {
  // The status is 200 here, so the parser's own error arrives instead of a `RequestErrorEvent`.
  await expect(http.get(`${base}200/{"a`, 'json')).rejects.toThrow(SyntaxError);
  const error = await failure(http.get('http://127.0.0.1:9/'));
  // The fields exist but hold undefined, which `toEqual` passes over.
  expect({ ...error }).toEqual({});
  expect(String(error)).toBe('Request has failed.');
});

test('sends method, escaped address, body, content type and token', async () => {
  // The list is shared by all tests of the file, and the indexes below count from this test's
  // first request.
  requests.length = 0;
  const withToken = new RestHttp({ token: 'Bearer abc' });
  await withToken.post(`${base}200/楼层 1?a=b&c=%20`, 'text', '{}', 'application/json');
  for (const method of ['get', 'put', 'delete'] as const) await http[method](`${base}200/`);
  expect(requests.map(request => request.method)).toEqual(['POST', 'GET', 'PUT', 'DELETE']);
  // The address is escaped as a whole: the space becomes `%20`, and the percent sign of the given
  // `%20` becomes `%25`, hence `%2520`. The signs `?`, `=` and `&` stay.
  expect(requests[0]).toMatchObject({
    url: '/200/%E6%A5%BC%E5%B1%82%201?a=b&c=%2520',
    headers: { authorization: 'Bearer abc', 'content-type': 'application/json' },
  });
  expect(requests[1]!.headers).not.toHaveProperty('authorization');
  expect(requests[1]!.headers).not.toHaveProperty('content-type');
});

test('reads a header block', () => {
  const { responseHeaders } = new RequestErrorEvent(
    0,
    '',
    'A: 1\r\nnone\r\n: x\r\nB: 2: 3\r\nA: 4',
  );
  // Lines without a name before the colon are dropped, a value keeps its later colons, and a
  // repeated name takes the last value.
  expect(responseHeaders).toEqual({ A: '4', B: '2: 3' });
  expect(new RequestErrorEvent(0, '', '').responseHeaders).toEqual({});
});
