/*
 * Runs the client and the questions of `DBService` over real HTTP against a server on this
 * machine. A test sets `answer`, sends a request, then looks at the result or at what the server
 * noted in `requests`. Both variables are shared, so the tests have to run one after another. The
 * notes and the settings are renewed before each test, while `answer` stays as it was last set.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { IndoorMapClient, type Parameters, type ResultInfo } from './client.ts';
import { configureIndoorMap, DBService } from './db-service.ts';

let server: Server;
let address: string;
let requests: { method?: string; path: string; fields: Record<string, string> }[];
/**
 * Without a status the server replies 200. With 'silence' it notes the request but leaves it open,
 * so only the client's time limit ends it.
 */
let answer: { status?: number; body: string } | 'silence';

beforeAll(async () => {
  server = createServer(async (request, response) => {
    const url = new URL(request.url!, 'http://localhost');
    let body = '';
    for await (const chunk of request) body += chunk;
    // A GET has its fields in the query and a POST in the body, so one of the two parts is empty
    // and joining them reads either.
    const fields = Object.fromEntries(new URLSearchParams(url.search + body));
    requests.push({ method: request.method, path: url.pathname, fields });
    if (answer !== 'silence') response.writeHead(answer.status ?? 200).end(answer.body);
  });
  // Port 0 lets the system pick a free one, so the address is known only once the server listens.
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/indoorMap`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

beforeEach(() => {
  requests = [];
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Set anew each time because a test below replaces the client with one that decodes.
  configureIndoorMap({ address, key: 'K', adminCode: () => '0571' });
});

afterEach(() => vi.restoreAllMocks());

/**
 * `JSON.stringify` drops a field that is undefined, so `success()` gives an envelope without
 * `data`.
 */
const success = (data?: unknown) => ({ body: JSON.stringify({ code: 'success', data }) });

function request(
  client: IndoorMapClient,
  parameters: Parameters = { action: 'look' },
  defaultValue?: unknown,
  method?: 'GET' | 'POST' | '',
): Promise<ResultInfo> {
  return new Promise(done => client.RequestData('action', parameters, done, defaultValue, method));
}

describe('a request', () => {
  test.each(['GET', 'POST', ''] as const)('by "%s" carries its fields', async method => {
    answer = success(true);
    const parameters = { action: 'look', name: "O'Hara & 楼", floorId: undefined, srid: -1 };
    await request(DBService.STATIC_DBService, parameters, undefined, method);
    // The undefined `floorId` is left out, the single quote is doubled, and the number and the
    // flag arrive as text.
    const fields = { action: 'look', name: "O''Hara & 楼", srid: '-1', encrypt: 'true' };
    expect(requests).toEqual([{ method: method || 'GET', path: '/indoorMap/look', fields }]);
  });

  // A text is parsed only if it is valid JSON. '0571' is not, because of its leading zero, so it
  // stays text, while '12.5' becomes a number. 'undefined' is handled before parsing.
  test.each([
    [true, true],
    ['true', true],
    ['null', null],
    ['undefined', undefined],
    ['12.5', 12.5],
    ['{"a":[1]}', { a: [1] }],
    ['"1 2,3 4"', '1 2,3 4'],
    ['1 2,3 4', '1 2,3 4'],
    ['0571', '0571'],
    ['{a]', '{a]'],
    ['north', 'north'],
  ])('answered with %j results in %j', async (data, result) => {
    answer = success(data);
    const info = await request(DBService.STATIC_DBService);
    expect(info.getValid()).toBe(true);
    expect(info.getResult()).toEqual(result);
  });

  test('answered without data results in the default value', async () => {
    answer = success();
    const info = await request(DBService.STATIC_DBService, undefined, 'none');
    expect(info.getResult()).toBe('none');
  });

  // Data is added to the message only when it is text: 'no such floor ' and 'X9' join, while
  // `true` is dropped. An absent code turns into the text 'undefined'.
  test.each([
    [
      'a refusal',
      { code: 'fail', data: 'X9', message: 'no such floor ' },
      'fail',
      'no such floor X9',
    ],
    ['a refusal with data that is no text', { code: 'fail', data: true }, 'fail', ''],
    ['an error inside a success', { code: 'success', data: 'error:busy' }, 'error', 'busy'],
    ['an answer without a code', { data: true }, 'undefined', ''],
  ])('is not valid after %s', async (_, envelope, code, message) => {
    answer = { body: JSON.stringify(envelope) };
    const info = await request(DBService.STATIC_DBService);
    expect(info.getValid()).toBe(false);
    expect(info.getError()).toMatchObject({ code, message });
  });

  test('is not valid after an HTTP error or the page of a captive portal', async () => {
    // The body claims success, so this shows that the status is judged before the body is read.
    answer = { status: 503, body: JSON.stringify({ code: 'success', data: true }) };
    const refused = await request(DBService.STATIC_DBService);
    expect(refused.getError()).toMatchObject({ code: '901', message: 'HTTP Status 503' });
    answer = { body: '<html>Sign in</html>' };
    expect((await request(DBService.STATIC_DBService)).getValid()).toBe(false);
  });

  test('ends when the service stays silent or is not there, and keeps the key to itself', async () => {
    answer = 'silence';
    const late = await request(new IndoorMapClient(address, undefined, 50));
    expect(late.getError()?.code).toBe('timeout');
    // This address is no valid URL, so `fetch` fails before anything is sent. The platform's error
    // may quote the URL with its key, which is why the client's own error must replace it.
    const lost = await request(new IndoorMapClient('no address'), { action: 'a', key: 'secret' });
    expect(lost.getError()?.code).toBe('network');
    expect(String(lost.getError()?.stack)).not.toContain('secret');
  });

  test('calls back once, even when the callback fails', async () => {
    answer = success(true);
    const failures: unknown[] = [];
    const existing = process.listeners('unhandledRejection');
    // The callback runs after the client's `catch`, so its error becomes an unhandled rejection
    // instead of a second call. The test runner's listeners are set aside meanwhile, or they would
    // report that rejection as a failure of the run.
    process.removeAllListeners('unhandledRejection');
    process.on('unhandledRejection', error => failures.push(error));
    const callback = vi.fn(() => {
      throw new Error('page fault');
    });
    DBService.STATIC_DBService.RequestData('action', { action: 'look' }, callback);
    await vi.waitFor(() => expect(failures).toHaveLength(1));
    expect(callback).toHaveBeenCalledTimes(1);
    process.removeAllListeners('unhandledRejection');
    for (const listener of existing) process.on('unhandledRejection', listener);
  });

  test('passes the data through the decoding that was set', async () => {
    configureIndoorMap({ address, key: 'K', decode: text => atob(text) });
    // Decoding comes first and parsing second: the encoded text becomes '[1,2]' and then an array.
    answer = success(btoa('[1,2]'));
    expect((await request(DBService.STATIC_DBService)).getResult()).toEqual([1, 2]);
  });
});

describe('the questions of the app', () => {
  const ask = {
    adminCode: () => new Promise(done => DBService.queryAdminCode('U1', done)),
    area: () => new Promise(done => DBService.haveIndoorAreaData('F1', done)),
    // The number of arguments decides whether the first one is the unit or the floor.
    areaOfUnit: () => new Promise(done => DBService.haveIndoorAreaData('U1', 'F1', done)),
    extent: () => new Promise(done => DBService.queryIndoorAreaExtent('F1', done)),
  };
  const stored = { key: 'K', adminCode: '0571', encrypt: 'true' };

  test.each([
    ['adminCode', { key: 'K', unitId: 'U1', encrypt: 'true' }, 'queryAdminCode'],
    ['area', { ...stored, floorId: 'F1' }, 'haveIndoorAreaData'],
    ['areaOfUnit', { ...stored, unitId: 'U1', floorId: 'F1' }, 'haveIndoorAreaData'],
    ['extent', { ...stored, floorId: 'F1', srid: '-2023857' }, 'queryIndoorAreaExtent'],
  ] as const)(
    '%s carries %j and has no value after a failure',
    async (question, fields, action) => {
      // The refusal carries `true` as data, which must not reach the caller as a value.
      answer = { body: JSON.stringify({ code: 'fail', data: true }) };
      expect(await ask[question]()).toBeUndefined();
      // Fields that are not listed would pass here, but the array still demands exactly one
      // request.
      expect(requests).toMatchObject([
        { path: `/indoorMap/${action}`, fields: { ...fields, action } },
      ]);
    },
  );

  // Codes are taken as text: as a number, the one with 21 digits would be rounded. Quotes around a
  // JSON text are removed, and the flag 'false' must become a real `false`, not a text that counts
  // as true.
  test.each([
    ['adminCode', '0571', '0571'],
    ['adminCode', '330106000000000000001', '330106000000000000001'],
    ['adminCode', '"330106"', '330106'],
    ['adminCode', 330106, '330106'],
    ['adminCode', null, undefined],
    ['area', true, true],
    ['area', 'false', false],
    ['areaOfUnit', 'true', true],
    ['extent', '"10 40,30 20"', '10 40,30 20'],
  ] as const)('%s answered with %j gives %j', async (question, data, value) => {
    answer = success(data);
    expect(await ask[question]()).toBe(value);
  });
});
