// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { testService, told } from '../test-service';
import { RestFileService } from './rest-file-service';

const service = testService();
/**
 * The token is given bare here, and the upload test expects it to arrive unchanged, with no scheme
 * put before it.
 */
const files = () => new RestFileService({ url: `${service.url}/store`, token: 'a' });

test('a file is stored under its name', async () => {
  await told<void>((...done) => files().upload('楼 1.txt', 'text', ...done));
  expect(service.headers).toMatchObject({
    authorization: 'a',
    'content-type': expect.stringMatching(/^multipart\/form-data; boundary=/),
  });
  // Takes name and value of each form part from the raw body. It matches only parts whose headers
  // end with the name.
  const parts = [...service.requests[0]!.matchAll(/name="(.+)"\r\n\r\n(.*)\r\n/g)];
  expect(parts.map(([, name, value]) => [name, value])).toEqual([
    ['path', ''],
    ['fileName', '楼 1.txt'],
    ['file', 'text'],
  ]);
});

test('a file comes back as bytes', async () => {
  // The double sends its answer as JSON text, so the bytes decode to the five characters [1,2] and
  // not to two numbers.
  service.answer = [1, 2];
  const bytes = await told<ArrayBuffer>((...done) => files().download('a&b', ...done));
  expect(new TextDecoder().decode(bytes)).toBe('[1,2]');
  expect(service.requests).toEqual(['GET /store?remoteFile=a%26b']);
});

test.each([
  [204, 'deleted'],
  [404, 'failed'],
])('a file is deleted by its whole name: %i means %s', async (status, outcome) => {
  service.status = status;
  const answered = await new Promise(done =>
    files().delete(
      'a&b',
      (...args) => done(['deleted', ...args]),
      (...args) => done(['failed', ...args]),
    ),
  );
  // The list holds the outcome alone, which proves that neither callback was given an argument,
  // not even for the 404.
  expect(answered).toEqual([outcome]);
  expect(service.requests).toEqual(['DELETE /store?remoteFile=a%26b']);
});
