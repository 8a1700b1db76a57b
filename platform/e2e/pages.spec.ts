import { expect, test } from './fixture.ts';

test('windows stack, and close back to a named one', async ({ app }) => {
  const root = await app.open('root');
  await root.evaluate(() => bridge.openWindow({ name: 'a', page: 'a', pageParam: { n: [1] } }));
  const a = await app.open('a');
  expect(await a.evaluate(() => bridge.pageParam)).toEqual({ n: [1] });
  await a.evaluate(() => bridge.openWindow({ name: 'b', page: 'b' }));
  const b = await app.open('b');
  await b.evaluate(() => bridge.openWindow({ name: 'c', page: 'c' }));
  const c = await app.open('c');
  expect(await app.names()).toEqual(['root', 'a', 'b', 'c']);
  await c.evaluate(() => bridge.closeToWindow('nowhere'));
  expect(await app.names()).toEqual(['root', 'a', 'b', 'c']);
  await c.evaluate(() => bridge.closeToWindow('a'));
  expect(await app.names()).toEqual(['root', 'a']);
  await a.evaluate(() => bridge.closeWindow());
  await root.evaluate(() => bridge.closeWindow());
  expect(await app.names()).toEqual(['root']);
});
