/*
 * Drives the bridge's request functions from inside the app's root page and checks what comes
 * back. The functions given to `evaluate` run in the browser, so they see only their argument and
 * the page's globals, such as `bridge` and `heard`. What they return travels back to the test,
 * where it is compared.
 */
import type { HttpRequest } from '../bridge.ts';
import { expect, test } from './fixture.ts';

const form = 'application/x-www-form-urlencoded;charset=UTF-8';

test('requests carry their fields in order, and every outcome calls back once', async ({ app }) => {
  const root = await app.open('root');
  // `b` stands before `a` to show that nothing sorts the fields. Undefined and null are left out,
  // while the empty string and false are sent: `empty=&no=false`. The character 一 becomes its
  // UTF-8 bytes `%E4%B8%80`, and `&` becomes `%26` so that it can't split the field.
  const fields = { b: 2, a: '一&', none: undefined, nothing: null, empty: '', no: false };
  const query = 'b=2&a=%E4%B8%80%26&empty=&no=false';
  const cases: [request: Partial<HttpRequest>, answer: unknown][] = [
    [
      { url: '/echo', fields },
      { method: 'POST', url: '/echo', type: form, body: query },
    ],
    [
      { url: '/echo?x=1', method: 'GET', fields },
      { method: 'GET', url: `/echo?x=1&${query}`, body: '' },
    ],
    [{ url: '/not-json' }, undefined],
    [{ url: '/not-json', answer: 'text' }, '<html>'],
    [{ url: '/hang-up' }, undefined],
    [{ url: '/refuse' }, { code: 'fail' }],
    [{ url: '/late', timeout: 0.2 }, undefined],
    [{ url: '/late', timeout: 5 }, { late: true }],
    [{ url: 'http://' }, undefined],
  ];
  for (const [request, answer] of cases) {
    const answers = await root.evaluate(async request => {
      // The cases share one page, so answers of the case before must go first.
      heard.length = 0;
      await new Promise<void>(resolve =>
        bridge.request({ method: 'POST', url: '', ...request }, answer => {
          hear(answer);
          resolve();
        }),
      );
      // The promise settles at the first callback. A second one within these 50 ms would lengthen
      // the list and fail the comparison with `[answer]`.
      await new Promise(resolve => setTimeout(resolve, 50));
      return heard;
    }, request);
    expect(answers, JSON.stringify(request)).toEqual([answer]);
  }
});

test('a file goes along as a part named file, also an empty one', async ({ app }) => {
  const root = await app.open('root');
  const send = (file: string) =>
    root.evaluate(
      file =>
        new Promise<{ type: string; body: string }>(resolve => {
          // The address is made in the page because a blob URL belongs to the document that
          // created it. An empty string skips this and goes into the request as it is.
          const address = file && URL.createObjectURL(new Blob([file], { type: 'image/jpeg' }));
          bridge.request(
            { method: 'POST', url: '/echo', fields: { unitId: 7 }, file: address },
            answer => resolve(answer as { type: string; body: string }),
          );
        }),
      file,
    );
  const sent = await send('picture');
  expect(sent.type).toMatch(/^multipart\/form-data/);
  expect(sent.body).toMatch(/name="unitId"\r\n\r\n7\r\n/);
  expect(sent.body).toMatch(
    /name="file"; filename="\d+\.jpg"\r\nContent-Type: image\/jpeg\r\n\r\npicture\r\n/,
  );
  // Without a file the part is still there, with an empty filename and no content.
  expect((await send('')).body).toMatch(/name="file"; filename=""\r\n[^\r]+\r\n\r\n\r\n/);
});

test('cancelled requests never call back', async ({ app }) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    const send = (tag: string, mark: string) =>
      bridge.request({ method: 'GET', url: '/late', tag }, () => hear(mark));
    send('list', 'old');
    // Cancelling reaches what was sent under the tag so far: `old` is dropped, but `new`, sent
    // later under the same tag, still answers.
    bridge.cancelRequests('list');
    send('list', 'new');
    send('other', 'other');
  });
  // Sorted, since the order in which the two answers arrive doesn't matter here.
  await expect.poll(() => root.evaluate(() => heard.toSorted())).toEqual(['new', 'other']);
});

test('questions go past the browser’s cache; clearing the cache leaves the package', async ({
  app,
}) => {
  const root = await app.open('root');
  const ask = () =>
    root.evaluate(
      () =>
        new Promise(resolve =>
          bridge.request({ method: 'GET', url: '/time' }, answer => resolve(answer)),
        ),
    );
  const first = await ask();
  expect(first).toBeGreaterThan(0);
  // The same GET twice: a cached answer would repeat the first value.
  expect(await ask()).not.toBe(first);

  const left = await root.evaluate(async () => {
    // Opening a cache creates it if need be, so both names exist before the clearing.
    await Promise.all(['widget 1', 'pictures'].map(name => caches.open(name)));
    await bridge.clearCache();
    return caches.keys();
  });
  expect(left).toEqual(['widget 1']);
});
