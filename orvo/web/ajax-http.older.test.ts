// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { AjaxHttp } from './ajax-http.older';
import { testService } from './test-service';

const service = testService();

test('each client sends its own token', async () => {
  // All clients exist before the first request, so the shared static token is already that of the
  // last one, undefined. A client that fell back on it would lose its own.
  const clients = ['Bearer a', 'Bearer b', undefined].map(token => new AjaxHttp({ token }));
  const sent: unknown[] = [];
  for (const client of clients) {
    await new Promise(done => client.put(service.url, '[1]').success(done));
    // Read after each answer, before the next request replaces the headers.
    sent.push(service.headers.authorization);
  }
  expect(sent).toEqual(['Bearer a', 'Bearer b', undefined]);
  expect(service.headers['content-type']).toBe('application/json');
  expect(service.requests[0]).toBe('PUT / [1]');
});

test('a page starts requests of its own, with an address that it escaped', async () => {
  // Constructing a client is enough: it leaves its token in the static field, which ajax takes by
  // default.
  new AjaxHttp({ token: 'Bearer a' });
  // The percent sign keeps ajax from escaping the address again, which would turn %20 into %2520.
  const answer = new Promise(done => AjaxHttp.ajax('get', `${service.url}/a%20b`).done(done));
  expect(await answer).toBeNull();
  expect([service.requests, service.headers.authorization]).toEqual([['GET /a%20b'], 'Bearer a']);
});

// The service sends [1] each time. A given dataType wins over the content type, so the third row
// is parsed although it is labelled as plain text.
test.each([
  [200, 'application/json; charset=utf-8', undefined, { answer: [1] }],
  [200, 'text/plain', undefined, { answer: '[1]' }],
  [200, 'text/plain', 'json', { answer: [1] }],
  [204, 'text/plain', undefined, { answer: undefined }],
  [500, 'application/json', undefined, { status: 500, responseText: '[1]' }],
])('%i with %s, asked for as %s', async (status, contentType, dataType, outcome) => {
  Object.assign(service, { status, contentType, answer: [1] });
  const settled = await new Promise(done => {
    new AjaxHttp()
      .get(service.url, undefined, dataType)
      .success(answer => done({ answer }))
      .error(done);
  });
  // A failure is the whole request object, so only the listed members are compared.
  expect(settled).toMatchObject(outcome);
});

// In the first row the status is fine but parsing throws inside onload, which must end in a
// failure, not in a promise that never settles.
test.each([
  ['a broken answer', 'data:application/json,[1', '[1'],
  ['a service that is away', 'http://127.0.0.1:9/', ''],
])('%s is a failure', async (_, url, responseText) => {
  const failure = await new Promise(failed => new AjaxHttp().get(url).error(failed));
  expect(failure).toMatchObject({ responseText });
});
