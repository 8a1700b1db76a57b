/*
 * Makes requests fail through Playwright routes and checks how the app shell and its pages
 * recover. The `app` fixture has loaded the app before a test adds its route, so the first load is
 * whole and the failures hit what is opened or reloaded afterwards. The routes read variables of
 * the test on each request, which lets a test change the outcome halfway without a new route.
 */
import { expect, test } from './fixture.ts';

for (const [what, address] of [
  ['document', '**/widget/html/a.html'],
  ['script', '**/shell/page.js'],
  ['styles', '**/page.css'],
] as const) {
  test(`a page whose ${what} got lost loads again, at last at a tap`, async ({ app }) => {
    const root = await app.open('root');
    let lost = 0;
    let losses = 1;
    // `lost` counts each matching request, also those let through. With `losses` at 1 the first is
    // aborted (0 < 1) and the second goes on (1 < 1 fails), so a count above 1 proves a second
    // attempt.
    await app.page.route(address, route => (lost++ < losses ? route.abort() : route.continue()));
    await root.evaluate(() => bridge.openWindow({ name: 'a', page: 'a' }));
    await app.open('a');
    expect(lost).toBeGreaterThan(1);

    await root.evaluate(() => bridge.closeWindow('a'));
    // From here each attempt fails, so the app runs out of its own retries and has to ask for a
    // tap.
    losses = Number.POSITIVE_INFINITY;
    await root.evaluate(() => bridge.openWindow({ name: 'a', page: 'a', pageParam: 7 }));
    const again = app.page.getByText('页面加载失败，点击重试');
    await expect(again).toBeVisible();
    // `lost` is above 0 by now, so the comparison fails for each later request and the tap can
    // succeed.
    losses = 0;
    await again.click();
    // The parameter given to `openWindow` must survive the reload of the page.
    expect(await (await app.open('a')).evaluate(() => bridge.pageParam)).toBe(7);
    await expect(again).toBeHidden();
    // Loading again is no step for the back key.
    await app.page.goBack();
    await expect.poll(() => app.names()).toEqual(['root']);
  });
}

test('a frame that got lost covers none of its group', async ({ app }) => {
  const root = await app.open('root');
  await app.page.route('**/x.html', route => route.abort());
  await root.evaluate(() => {
    const frames = ['x', 'y'].map(name => ({ name, page: name }));
    bridge.openFrameGroup({ name: 'tabs', frames });
  });
  const again = app.page.getByText('页面加载失败，点击重试');
  await expect(again).toBeInViewport();
  await root.evaluate(() => bridge.showInFrameGroup('tabs', 1));
  await app.open('y');
  await expect(again).not.toBeInViewport();
});

test('a window that doesn’t come can be left', async ({ app }) => {
  const root = await app.open('root');
  // Unlike an aborted request, this one brings a document, but one without a bridge.
  await app.page.route('**/a.html', route => route.fulfill({ status: 502, body: 'Bad gateway' }));
  await root.evaluate(() => bridge.openWindow({ name: 'a', page: 'a' }));
  await app.page.getByText('返回').click();
  await expect.poll(() => app.names()).toEqual(['root']);
});

for (const address of ['**/manifest.json', '**/shell/index.js', '**/index*.css']) {
  test(`the app starts after a while without ${address}`, async ({ app }) => {
    let lost = 0;
    let losses = 1;
    await app.page.route(address, route => (lost++ < losses ? route.abort() : route.continue()));
    // The app reloads itself, which may cut off a page that is still loading.
    await app.page.reload({ waitUntil: 'commit' });
    await expect.poll(() => lost).toBeGreaterThan(1);
    await app.open('root');
    losses = Number.POSITIVE_INFINITY;
    await app.page.reload({ waitUntil: 'commit' });
    const again = app.page.getByText('应用加载失败，点击重试');
    await expect(again).toBeVisible();
    losses = 0;
    await again.click();
    await app.open('root');
  });
}

test('a page of a newer build doesn’t open beside older ones: the app starts anew, at a tap', async ({
  app,
}) => {
  let build = 1;
  const module = "import { bridge } from '/shell/page.js'; window.bridge = bridge;";
  await app.page.route('**/widget/html/*', route =>
    route.fulfill({
      contentType: 'text/html',
      body: `<html data-build="${build}"><script type="module">${module}</script>`,
    }),
  );
  await app.page.route('**/manifest.json', route =>
    route.fulfill({
      json: {
        name: `${build}`,
        version: `${build}`,
        start: 'index',
        icon: 'widget://icon.svg',
      },
    }),
  );
  await app.page.reload();
  const root = await app.open('root');
  // Both routes read `build` when they answer: the new page and manifest now say 2, while the open
  // root page still carries 1.
  build = 2;
  await root.evaluate(() => bridge.openWindow({ name: 'a', page: 'a' }));
  await app.page.getByText('应用已更新，点击重新打开').click();
  await expect(app.page).toHaveTitle('2');
  await app.open('root');
  expect(await app.names()).toEqual(['root']);
});
