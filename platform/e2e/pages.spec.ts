/*
 * Drives the bridge from inside the fixture's pages and checks windows, frames, events, gestures
 * and the back key from outside. A test opens pages with `evaluate` on one frame, waits for the
 * bridge of the new one with `app.open`, and then compares `app.names()`, which gives the named
 * iframes in document order. What reaches a page is collected in its own `heard` list through
 * `hear`. That list lives as long as the document, so it also shows whether a page was kept or
 * loaded anew.
 */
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
  // No window has this name, so nothing may close. The check of the names below covers this call
  // and the refused opening of `d` together.
  await c.evaluate(() => bridge.closeToWindow('nowhere'));
  // A page opens nothing over what came to lie above it.
  await a.evaluate(() => bridge.openWindow({ name: 'd', page: 'd' }));
  expect(await app.names()).toEqual(['root', 'a', 'b', 'c']);
  await c.evaluate(() => bridge.closeToWindow('a'));
  expect(await app.names()).toEqual(['root', 'a']);
  await a.evaluate(() => bridge.closeWindow());
  // The root window stays although it asks to be closed, for the app needs a window to show.
  await root.evaluate(() => bridge.closeWindow());
  expect(await app.names()).toEqual(['root']);
});

test('a window or frame that is open already comes to the front as it is', async ({ app }) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    bridge.openFrame({ name: 'one', page: 'one' });
    bridge.openFrame({ name: 'two', page: 'two' });
  });
  await app.open('two');
  const one = await app.open('one');
  // The entry is lost if the document loads again, so finding it later proves that `openFrame`
  // reused the frame.
  await one.evaluate(() => hear('kept'));
  await root.evaluate(() => bridge.openFrame({ name: 'one', page: 'one' }));
  await expect(one.getByRole('heading', { name: 'one' })).toBeVisible();
  expect(await one.evaluate(() => heard)).toEqual(['kept']);
  // The click lands on whichever frame lies on top, and the iframe that takes it becomes the outer
  // page's active element. This tests the stacking, which a visibility check can't tell.
  await app.page.mouse.click(100, 100);
  expect(await app.page.evaluate(() => (document.activeElement as HTMLIFrameElement).name)).toBe(
    'one',
  );
});

test('frames lie where they were asked for, also on a smaller screen', async ({ app }) => {
  // The places mix edges and sizes. `bar` gives top, height and bottom at once, and there the
  // height is expected to win over the bottom.
  const places = {
    below: { top: 48 },
    between: { top: 48, bottom: 50 },
    bar: { top: 24, height: 60, bottom: 0 },
    foot: { bottom: 0, height: 50 },
    box: { left: 10, top: 20, width: 100, height: 30 },
  };
  const root = await app.open('root');
  await root.evaluate(places => {
    for (const [name, place] of Object.entries(places)) {
      bridge.openFrame({ name, page: name, place });
    }
  }, places);
  const boxes = async (width: number, height: number) => {
    await app.page.setViewportSize({ width, height });
    const found = Object.keys(places).map(name =>
      app.page.locator(`iframe[name=${name}]`).boundingBox(),
    );
    // The values are compared by position: x, y, width, height, in the order in which Playwright
    // builds the box.
    return (await Promise.all(found)).map(box => Object.values(box!));
  };
  // An edge left out counts as the screen's edge. On a screen 844 high, `between` gets 844 - 48 -
  // 50 = 746 pixels and `foot` starts at 844 - 50 = 794.
  const expected = (width: number, height: number) => [
    [0, 48, width, height - 48],
    [0, 48, width, height - 98],
    [0, 24, width, 60],
    [0, height - 50, width, 50],
    [10, 20, 100, 30],
  ];
  expect(await boxes(390, 844)).toEqual(expected(390, 844));
  // The frames are not opened again for the second size, so they must follow the screen by
  // themselves.
  expect(await boxes(360, 500)).toEqual(expected(360, 500));
});

test('a phone with a notch is turned: header, footer and the frame between them keep clear of it', async ({
  app,
}) => {
  const phone = await app.page.context().newCDPSession(app.page);
  // The casts to `never` get the command past the typed list of protocol commands.
  const setNotch = (insets: object) =>
    phone.send('Emulation.setSafeAreaInsetsOverride' as never, { insets } as never);
  await setNotch({ top: 40, bottom: 30 });
  const root = await app.open('root');
  await root.evaluate(() => {
    // The page adds the insets of the moment to its own header of 48 and footer of 50.
    bridge.openFrame({ name: 'list', page: 'list', place: { top: 48 + 40, bottom: 50 + 30 } });
  });
  await app.open('list');
  const place = () => app.page.locator('iframe[name=list]').boundingBox();
  const heights = () =>
    root.evaluate(() => {
      const { style } = document.documentElement;
      return ['--safe-top', '--safe-bottom'].map(name => style.getPropertyValue(name));
    });
  // The place is taken as given, without adding the insets a second time: 844 - 88 - 80 leaves a
  // height of 676.
  expect(await place()).toEqual({ x: 0, y: 88, width: 390, height: 844 - 88 - 80 });
  await setNotch({ left: 40, right: 40, bottom: 20 });
  await app.page.setViewportSize({ width: 844, height: 390 });
  // The root page learns the new insets a little later, hence the polling. The frame is measured
  // only after that.
  await expect.poll(heights).toEqual(['0px', '20px']);
  // The frame was asked for with the old insets and must move to the new ones: top 48 + 0, bottom
  // 50 + 20, and 40 free at each side. That leaves 764 by 272 pixels.
  expect(await place()).toEqual({ x: 40, y: 48, width: 844 - 80, height: 390 - 48 - 70 });
});

test('a frame group loads a frame when it is first shown, and tells which one shows', async ({
  app,
}) => {
  const root = await app.open('root');
  await root.evaluate(() =>
    bridge.openFrameGroup(
      {
        name: 'tabs',
        swipe: true,
        frames: ['x', 'y', 'z'].map(name => ({ name, page: name })),
      },
      hear,
    ),
  );
  await app.open('x');
  // Only the first frame of the group is loaded; `y` and `z` have no iframe yet.
  expect(await app.names()).toEqual(['root', 'x']);
  await root.evaluate(() => bridge.showInFrameGroup('tabs', 2));
  await app.open('z');
  // A finger moving right brings back the previous frame, here from index 2 to index 1. The 10
  // pixels downwards must not spoil the swipe.
  await app.swipe([100, 300], [300, 310]);
  await app.open('y');
  // The iframes stand in the order in which they were first shown, not in the order of the group.
  expect(await app.names()).toEqual(['root', 'x', 'z', 'y']);
  // The callback gets the index, also for the frame shown at the opening.
  expect(await root.evaluate(() => heard)).toEqual([0, 2, 1]);
  await root.evaluate(() => bridge.closeFrameGroup('tabs'));
  expect(await app.names()).toEqual(['root']);
});

test('pages run one another and hear events; what is missing does no harm', async ({ app }) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    bridge.openWindow({ name: 'w', page: 'w' });
    bridge.onEvent('news', hear);
  });
  await (await app.open('w')).evaluate(() => bridge.openFrame({ name: 'f', page: 'f' }));
  const frame = await app.open('f');
  await frame.evaluate(() => bridge.onEvent('news', hear));
  await root.evaluate(() => {
    const value = { text: '<b>', list: [1, null] };
    // Three calls that lead nowhere: an unknown window, an unknown frame, and a function the page
    // doesn't have. None may throw, or the lines after them would not run.
    bridge.run({ window: 'none', frame: 'f' }, 'hear', 1);
    bridge.run({ window: 'w', frame: 'none' }, 'hear', 1);
    bridge.run({ window: 'w', frame: 'f' }, 'noFunction', 1);
    bridge.run({ window: 'w', frame: 'f' }, 'hear', value);
    // The receiver still has the old text afterwards, so the value handed over is separate from
    // the sender's object.
    value.text = 'changed later';
    bridge.sendEvent('news', 7);
    bridge.sendEvent('other', 8);
  });
  expect(await frame.evaluate(() => heard)).toEqual([{ text: '<b>', list: [1, null] }, 7]);
  expect(await root.evaluate(() => heard)).toEqual([7]);
  // A value from another page is one of the page's own.
  expect(await frame.evaluate(() => heard[0] instanceof Object)).toBe(true);
});

test('a double tap on what closes doesn’t reach the page below', async ({ app }) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    document.addEventListener('click', () => hear('tap'));
    bridge.openWindow({ name: 'a', page: 'a' });
  });
  const a = await app.open('a');
  await a.evaluate(() => document.addEventListener('click', () => bridge.closeWindow()));
  // With the clock stopped, no time passes between the two clicks, however slow the test machine
  // is. Only `runFor` moves it on.
  await app.page.clock.install({ time: 0 });
  await app.page.clock.pauseAt(1_000_000);
  await a.getByRole('heading').click();
  await app.page.mouse.click(100, 20);
  expect(await app.names()).toEqual(['root']);
  // The first click closed `a`, so the second one hit the place where the root page now lies, and
  // had to be swallowed. After 300 milliseconds the same click counts again.
  expect(await root.evaluate(() => heard)).toEqual([]);
  await app.page.clock.runFor(300);
  await app.page.mouse.click(100, 20);
  expect(await root.evaluate(() => heard)).toEqual(['tap']);
});

test('a double tap that opens a sheet picks nothing in it', async ({ app }) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    const entries = Array.from({ length: 8 }, (_, index) => `${index}`);
    document.onclick = () => bridge.choose({ cancel: '取消', entries }).then(hear);
  });
  // The first click opens the sheet and the second falls on the place where its entries appear.
  // Had it picked something, `heard` would hold another number before the 5.
  await app.page.mouse.click(100, 600, { clickCount: 2, delay: 20 });
  await app.page.getByText('5', { exact: true }).click();
  await expect.poll(() => root.evaluate(() => heard)).toEqual([5]);
});

test('the back key goes to what is in front, and never leaves the app', async ({ app }) => {
  const root = await app.open('root');
  await app.page.goBack();
  expect(await app.names()).toEqual(['root']);

  await root.evaluate(() => bridge.openWindow({ name: 'a', page: 'a' }));
  const a = await app.open('a');
  await a.evaluate(() => {
    bridge.onBackKey(() => hear('window'));
    bridge.openFrame({ name: 'f', page: 'f' });
  });
  await (await app.open('f')).evaluate(() => bridge.onBackKey(() => bridge.closeFrame()));
  // `void` keeps `evaluate` from waiting for the choice, which is made only when the sheet goes
  // away.
  await a.evaluate(() => void bridge.choose({ cancel: '取消', entries: ['拍照'] }).then(hear));

  // The sheet lies in front, so it takes the first step back, and the handlers of the frame and
  // the window are not asked.
  await app.page.goBack();
  await expect(app.page.getByText('拍照')).toBeHidden();
  expect(await app.names()).toEqual(['root', 'a', 'f']);
  // Escape acts as the back key. The frame's handler takes it and closes the frame.
  await app.page.keyboard.press('Escape');
  expect(await app.names()).toEqual(['root', 'a']);
  await app.page.mouse.click(100, 100);
  await app.page.goBack();
  // The sheet put away answered `undefined`. The window's own handler then ran in place of the
  // closing, so `a` is still open for the next step.
  expect(await a.evaluate(() => heard)).toEqual([undefined, 'window']);

  await a.evaluate(() => bridge.openWindow({ name: 'b', page: 'b' }));
  await app.open('b');
  // Window `b` has set no handler, so the key closes it.
  await app.page.keyboard.press('Escape');
  expect(await app.names()).toEqual(['root', 'a']);
});

test('a swipe from the left edge closes a window that allows it', async ({ app }) => {
  const root = await app.open('root');
  for (const [swipeBack, left] of [
    [false, ['root', 'a']],
    [true, ['root']],
  ] as const) {
    await root.evaluate(swipeBack => {
      // Does nothing in the first round. In the second it removes the window left over from the
      // first, which would otherwise still be open with `swipeBack` off.
      bridge.closeWindow('a');
      bridge.openWindow({ name: 'a', page: 'a', swipeBack });
    }, swipeBack);
    await app.open('a');
    // This swipe is long enough but starts 150 pixels from the edge, so it closes nothing in
    // either round. The next one starts at 5.
    await app.swipe([150, 300], [380, 300]);
    expect(await app.names()).toEqual(['root', 'a']);
    await app.swipe([5, 300], [250, 310]);
    expect(await app.names()).toEqual(left);
  }
});

test('a closed page is gone at once, but its requests still call back, and it tells how they ended', async ({
  app,
}) => {
  const root = await app.open('root');
  await root.evaluate(() => bridge.openWindow({ name: 'picker', page: 'picker' }));
  const picker = await app.open('picker');
  await picker.evaluate(() => {
    bridge.onEvent('news', () => bridge.store.set('heard', 'yes'));
    bridge.showToast({ kind: 'loading', title: '加载中' });
    // `/late` answers after 400 milliseconds, when the page has long been closed. Its callback
    // must still run and be able to start a second request.
    bridge.request({ method: 'GET', url: '/late' }, first => {
      bridge.showToast({ kind: 'loading', title: '不该出现' });
      // `closed` is true by now, so the window is really asked for, and the checks at the end show
      // that none came.
      if (bridge.closed) bridge.openWindow({ name: 'late', page: 'late' });
      bridge.request({ method: 'GET', url: '/late' }, second => {
        bridge.store.set('answers', JSON.stringify([first, second]));
        // A closed page may still report a failure, while its loading toast above must not appear.
        bridge.showToast({ kind: 'fail', title: '没有保存' });
      });
    });
    bridge.closeWindow();
  });
  expect(await app.names()).toEqual(['root']);
  await expect(app.page.getByText('加载中')).toBeHidden();
  await root.evaluate(() => bridge.sendEvent('news'));
  await expect
    .poll(() => root.evaluate(() => bridge.store.get('answers')))
    .toBe('[{"late":true},{"late":true}]');
  // The closed page's listener would have stored this value, so its absence shows that events no
  // longer reach the page.
  expect(await root.evaluate(() => bridge.store.get('heard'))).toBeUndefined();
  await expect(app.page.getByText('没有保存')).toBeVisible();
  await expect(app.page.getByText('不该出现')).toBeHidden();
  expect(await app.names()).toEqual(['root']);
  // `names()` sees only iframes that have a name; this count also covers those without one.
  await expect(app.page.locator('iframe')).toHaveCount(1);
});

test('the end of a page is told once for each length, and pulling down refreshes', async ({
  app,
}) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    bridge.onScrollToBottom(100, () => hear('end'));
    bridge.onPullDown({ pulling: '下拉刷新...', ready: '松开刷新...' }, () => hear('refresh'));
  });
  const scroll = (top: number) =>
    root.evaluate(async top => {
      scrollTo(0, top);
      // Scroll events come with a later frame of the browser, so the page needs a moment before
      // the next jump.
      await new Promise(resolve => setTimeout(resolve, 100));
    }, top);
  await scroll(500);
  await scroll(9999);
  // 9990 and 9999 both lie beyond the end of the page and are cut to its last position, so the end
  // is reached again without a second report.
  await scroll(9990);
  await scroll(9999);
  expect(await root.evaluate(() => heard)).toEqual(['end']);
  // `append` moves the existing paragraphs, it doesn't copy them. The page changes but keeps its
  // length, which must not bring another `end`.
  await root.evaluate(() => document.body.append(...document.querySelectorAll('p + p')));
  await scroll(0);

  // Two pulls, of 80 and 200 pixels, have to give exactly one refresh.
  await app.swipe([200, 100], [200, 180]);
  await app.swipe([200, 100], [200, 300]);
  await expect(app.page.getByText('正在刷新...')).toBeVisible();
  expect(await root.evaluate(() => heard)).toEqual(['end', 'refresh']);
});

test('a page opened by itself starts the app', async ({ app, address }) => {
  // The address names a page meant for a window. The browser must end up at the app's own address
  // with the root window open.
  await app.page.goto(`${address}widget/html/folder/some.html`);
  await app.open('root');
  expect(app.page.url()).toBe(address);
});
