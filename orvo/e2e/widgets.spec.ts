/*
 * Puts tooltips, overlays and patterns on a map and checks where they lie, which one is on top,
 * and who gets the focus, keys and clicks. Each test builds its own widgets inside the page,
 * drives them by script, mouse, finger or keyboard, and then reads the document or values left on
 * `globalThis`. Place 0 0 lies at pixel 100 100 of a map 200 pixels wide and high; y grows upwards
 * on the map but downwards on the page. Many positions are polled, because a box may move only
 * after the call has returned.
 */
import type { Locator } from '@playwright/test';
import { hands } from './hand';
import { expect, openMap, test } from './sdk';

declare global {
  var tips: InstanceType<typeof orvo.ext.TooltipWare>;
}

test.beforeEach(({ page }) => openMap(page));

test('a tooltip that wants to be alone closes the last one with its layer', async ({ page }) => {
  await page.evaluate(() => {
    // Boxes on `stays` are exempt from being closed, so `d` and `e`, though exclusive, leave `c`
    // open, while nothing of `doors` remains.
    globalThis.tips = new orvo.ext.TooltipWare({ map, excluseLayerIds: ['stays'] });
    const add = (content: string, layerId: string, exclusive: boolean) =>
      tips.add(new orvo.ext.Tooltip({ content, layerId, anchor: { x: 0, y: 0 } }), exclusive);
    add('a', 'doors', false);
    add('b', 'doors', true);
    add('c', 'stays', true);
    add('d', 'stays', true);
    add('e', 'stays', true);
  });
  const boxes = page.locator('.popup-content');
  // The newest box comes first in the document; a later test relies on this when it takes
  // `first()`.
  await expect(boxes).toHaveText(['e', 'd', 'c']);
  const kept = () =>
    page.evaluate(() => {
      const { container, elements, IdContainer } = tips;
      // Three records have to agree: the layer's list, the list of elements and the table by
      // identifier. After `remove` the list of `stays` must still exist, though empty, since
      // reading the length of a missing one would throw.
      return [container.stays, elements, Object.keys(IdContainer)].map(list => list!.length);
    });
  expect(await kept()).toEqual([3, 3, 3]);
  await page.evaluate(() => tips.show('stays', false));
  await expect(boxes.first()).toBeHidden();
  await page.evaluate(() => tips.remove('stays'));
  await expect(boxes).toHaveCount(0);
  expect(await kept()).toEqual([0, 0, 0]);
});

test('a click raises a box, and its button closes it once', async ({ page }) => {
  await page.evaluate(() => {
    globalThis.tips = new orvo.ext.TooltipWare({ map });
    const closed: string[] = [];
    for (const [x, title] of [
      [-80, '<i>left'],
      [-60, 'right'],
    ] as const) {
      const content = '<b>text</b>';
      // Both boxes have the identifier 7 but layers of their own, so the second must not replace
      // the first. The title is shown as plain text, brackets included, while the content is read
      // as markup.
      const options = { id: '7', layerId: title, title, content, anchor: { x, y: 0 } };
      tips.add(new orvo.ext.Tooltip({ ...options, onClose: () => closed.push(title) }));
    }
    // `told` is the same array as `closed`, so closings that happen later show up in it.
    Object.assign(globalThis, { told: closed });
  });
  // The boxes start at pixels 20 and 40 and both cover 60 150, so the one on top answers.
  const uppermost = () =>
    page.evaluate(
      () => document.elementFromPoint(60, 150)!.closest('.ol-overlay-container')!.textContent,
    );
  expect(await uppermost()).toBe('righttext');
  // Two pixels from its left edge, the left title isn't covered by the other box, which starts 20
  // pixels further on.
  await page.getByText('<i>left').click({ position: { x: 2, y: 5 } });
  expect(await uppermost()).toBe('<i>lefttext');
  // The left box is last in the document, so this is its button. The single entry in `told` shows
  // that `onClose` ran once, and for this box alone.
  await page.getByRole('button').last().click();
  await expect(page.locator('.div-header1')).toHaveText('right');
  expect(await page.evaluate('told')).toEqual(['<i>left']);
});

test('a box at the edge of the map shows whole', async ({ page }) => {
  await page.evaluate(() => {
    globalThis.tips = new orvo.ext.TooltipWare({ map });
    const content = '<div style="width: 80.5px; height: 40px">text</div>';
    // A tooltip without an anchor must not upset the placing of the next one, which `first()`
    // finds because it is newer.
    tips.add(new orvo.ext.Tooltip({ content: 'without a place' }));
    tips.add(new orvo.ext.Tooltip({ id: 'tip', content, anchor: { x: 0, y: 0 } }));
  });
  const box = page.locator('.popup-content').first();
  const size = { width: 80.5, height: 40 };
  // From the anchor to the upper left corner of the box. At 90 0 it would start at pixel 190 and
  // cross the edge, so it moves back to 200 - 80.5 = 119.5, rounded down to 119. At 0 -90 it moves
  // up from 190 to 160. A box partly in sight, as at -150 110, is brought in whole; one wholly
  // outside, as at 110 0, stays at 210.
  const places = {
    '0 0': '100 100',
    '90 0': '119 100',
    '0 -90': '100 160',
    '-150 110': '0 0',
    '110 0': '210 100',
  };
  for (const [anchor, expected] of Object.entries(places)) {
    await page.evaluate(anchor => {
      const [x, y] = anchor.split(' ').map(Number);
      // Hands over only the identifier and the new anchor; the size checked below shows that the
      // content is kept.
      tips.update({ id: 'tip', anchor: { x, y } } as never);
    }, anchor);
    const [x, y] = expected.split(' ').map(Number);
    await expect.poll(() => box.boundingBox(), anchor).toEqual({ x, y, ...size });
  }
  // The anchor is still 110 0 from the last round. With the centre at 20 it lies at pixel 190, so
  // the box comes into sight and is held at 119.
  await page.evaluate(() => map.setCenter({ x: 20, y: 0 }));
  await expect.poll(() => box.boundingBox()).toEqual({ x: 119, y: 100, ...size });
  // A photo may come later.
  const grow = (height: number) =>
    box.evaluate(({ firstElementChild }, height) => {
      (firstElementChild as HTMLElement).style.height = `${height}px`;
    }, height);
  // Starting at 100, a height of 150 would reach down to 250, so the box must move up to 50
  // without a call to the ware.
  await grow(150);
  await expect.poll(() => box.boundingBox()).toEqual({ x: 119, y: 50, width: 80.5, height: 150 });
  await grow(40);
  await page.evaluate(() => {
    // A phone has no room for a whole sheet.
    document.getElementById('map')!.style.cssText += 'transform: scale(0.5); transform-origin: 0 0';
    map.setCenter({ x: 20, y: 20 });
  });
  // In the map's own pixels the box lies at 119 120 and measures 80.5 by 40; the page shows half
  // of each number.
  const half = { x: 59.5, y: 60, width: 40.25, height: 20 };
  await expect.poll(() => box.boundingBox()).toEqual(half);
  await page.evaluate(() => {
    document.getElementById('map')!.style.transform = '';
    // A host puts boxes above their places.
    for (const { style } of tips.elements) style.cssText += 'position: absolute; bottom: 0';
    map.setCenter({ x: 20, y: 80 });
  });
  // The place is at pixel 180 and the box stands on it, so its top is at 140. Hanging below the
  // place, it would have been held at 160.
  await expect.poll(() => box.boundingBox()).toEqual({ x: 119, y: 140, ...size });
});

test('what a box larger than the map holds scrolls below the title', async ({ page }) => {
  await page.evaluate(() => {
    const line = `<label style="display: block; white-space: nowrap">${'value '.repeat(40)}</label>`;
    const options = { title: 'Street', content: line.repeat(15), anchor: { x: 0, y: 0 } };
    const box = new orvo.ext.TooltipWare({ map }).add(new orvo.ext.Tooltip(options));
    // Styles of the host.
    box.style.width = '300px';
    // The host allows more than the 200 pixels of the map's height, so the content needs a tighter
    // limit while the map is small.
    box.querySelector<HTMLElement>('.popup-content')!.style.maxHeight = '250px';
    // A tool drags something.
    map.stopDragPan();
  });
  const [button, last] = [page.getByRole('button'), page.locator('label').last()];
  await expect(button).toBeInViewport({ ratio: 1 });
  await expect(last).not.toBeInViewport();
  // The finger moves up 140 pixels inside the box. That scrolls the content even though dragging
  // the map is stopped, and the button stays because it isn't part of what scrolls.
  await hands.finger(page).drag([50, 190], [50, 50]);
  await expect(last).toBeInViewport();
  await expect(button).toBeInViewport({ ratio: 1 });
  await page.evaluate(() => {
    document.getElementById('map')!.style.cssText = 'width: 350px; height: 350px';
  });
  // The whole attribute is compared: limits set for the small map must be gone and the host's own
  // restored.
  await expect(page.locator('.popup-content')).toHaveAttribute('style', 'max-height: 250px;');
});

test('the map moves until a box lies beside its place, from where it was just led', async ({
  page,
}) => {
  const centers = await page.evaluate(async () => {
    const { OverLay, OverlayWare, Tooltip, TooltipWare } = orvo.widget;
    const [tips, overlays] = [new TooltipWare({ map }), new OverlayWare({ map })];
    const element = document.createElement('p');
    element.style.width = '190px';
    const tip = { id: 'tip', content: element.outerHTML, autoPan: true };
    type Place = { x: number; y: number };
    const showings = [
      (anchor: Place) => tips.add(new Tooltip({ ...tip, anchor })),
      (anchor: Place) => tips.update(new Tooltip({ ...tip, anchor })),
      (position: Place) => overlays.add(new OverLay({ element, position, autoPan: true })),
    ];
    const centers: unknown[] = [];
    for (const [place, show] of showings.entries()) {
      const x = 5000 * (place + 1);
      // Later rounds show the box while the animation is still running. The shift has to be
      // counted from the animation's goal, not from the centre of the moment, or 10185 wouldn't
      // come out.
      if (place) map.map.getView().animate({ center: [x, 0], duration: 500 });
      else map.setCenter({ x, y: 0 });
      show({ x: x + 90, y: 0 });
      // The picture waits until it lies there.
      await map.export('plan');
      centers.push(map.getCenter()![0]);
    }
    return centers;
  });
  // The box reaches from 90 to 280 right of the centre, 180 past the edge at 100. The tooltips add
  // 5 pixels of margin, which makes 185, and the overlay adds 20, which makes 200.
  expect(centers).toEqual([5185, 10185, 15200]);
});

test('elements lie at their places of the map', async ({ page }) => {
  await page.evaluate(() => {
    const overlays = new orvo.widget.OverlayWare({ map });
    const element = document.createElement('p');
    element.id = 'flag';
    // With the paragraph's default margins, its visible edge would not lie at the place.
    element.style.cssText = 'width: 20px; height: 10px; margin: 0';
    const position = { x: 10, y: 0 };
    const flag = new orvo.widget.OverLay({ element, position, positioning: 'bottom-right' });
    overlays.add(flag);
    flag.position = { x: 50, y: 20 };
    overlays.update(flag);
    Object.assign(globalThis, { overlays });
  });
  const flag = page.locator('#flag');
  // The lower right corner lies at the changed position: 50 20 is pixel 150 80, and taking off 20
  // by 10 gives 130 70.
  await expect.poll(() => flag.boundingBox()).toEqual({ x: 130, y: 70, width: 20, height: 10 });
  // The comma runs `clear` first and returns the count that is left.
  expect(await page.evaluate('overlays.clear(), overlays.getCount()')).toBe(0);
  await expect(flag).toHaveCount(0);
});

test('patterns tell the map of the pointer', async ({ page }) => {
  await page.evaluate(() => {
    const layer = new orvo.lys.PatternLayer({ map });
    let text = 'Plan';
    // `toHtml` reads `text` when it is called, so the update below has to call it again to show
    // the new title.
    const title = { id: 'title', x: 0, y: 0, toHtml: () => text };
    layer.add(title);
    const told: unknown[] = [];
    for (const name of ['mousedown', 'mouseup', 'dblclick']) {
      // The third value is the pixel x and the sixth the y on the map, where pixel 70 is 30.
      map.on(name, (...[, , x, , , mapY]) =>
        told.push([name, x, mapY, layer.hitTest(0, 0) === title]),
      );
    }
    text = 'Plan of the house';
    title.y = 30;
    layer.update(title, true);
    Object.assign(globalThis, { told, layer });
  });
  await expect(page.locator('#title')).toHaveText('Plan of the house');
  await page.mouse.dblclick(100, 70);
  // `hitTest` gets 0 0 each time although the title has moved to 30. It finds the title on
  // `mousedown` and `dblclick` but not on `mouseup`, so the answer follows the event and not the
  // numbers.
  expect(await page.evaluate('told')).toEqual([
    ['mousedown', 100, 30, true],
    ['mouseup', 100, 30, false],
    ['mousedown', 100, 30, true],
    ['mouseup', 100, 30, false],
    ['dblclick', 100, 30, true],
  ]);
  await page.evaluate('layer.clear()');
  await expect(page.locator('#title')).toHaveCount(0);
});

test('keys and the right button are the browser’s in boxes, the tool’s on patterns', async ({
  page,
}) => {
  await page.evaluate(() => {
    const told: string[] = [];
    // Stands in for a tool with every method: whatever the map calls on it is noted by name.
    const tool = new Proxy({}, { get: (_, name) => () => told.push(String(name)) });
    map.currentTool(tool as never);
    const content = '<input id="field" style="width: 50px">';
    new orvo.ext.TooltipWare({ map }).add(
      new orvo.ext.Tooltip({ content, anchor: { x: 0, y: 0 } }),
    );
    new orvo.lys.PatternLayer({ map }).add({ id: 'arrow', x: -50, y: 0, toHtml: () => 'N' });
    // A listener on the window hears the event after those on the elements within, so it can tell
    // whether one of them prevented the menu.
    addEventListener('contextmenu', event => {
      told.push(event.defaultPrevented ? 'no menu' : 'menu');
    });
    Object.assign(globalThis, { told });
  });
  const field = page.locator('#field');
  await field.press('Delete');
  for (const place of [field, page.locator('#arrow')]) await place.click({ button: 'right' });
  await page.mouse.click(20, 20, { button: 'right' });
  await page.keyboard.press('Delete');
  // Leaves out the other methods that the proxy notes. The first `Delete`, typed in the field,
  // must add nothing; the last, after a click on the map, gives the two key entries.
  const told = 'told.filter(name => /menu|Key/.test(name)).join()';
  await expect.poll(() => page.evaluate(told)).toBe('menu,no menu,no menu,onKeyDown,onKeyUp');
});

test('a field that a tap on the map opens beneath the finger waits for a tap of its own', async ({
  page,
}) => {
  await page.evaluate(() => {
    globalThis.tips = new orvo.ext.TooltipWare({ map });
    // The fifth and sixth values are the place on the map. The offset of -20 makes the field reach
    // from pixel 40 to beyond 100, so it opens right under the finger at 60.
    map.on('mousedown', (...[, , , , x, y]) => {
      const content = '<textarea style="width: 80px; height: 80px"></textarea>';
      tips.add(new orvo.ext.Tooltip({ content, anchor: { x, y }, offset: [-20, -20] }));
    });
  });
  await page.evaluate(() => document.body.append(document.createElement('input')));
  // The focus starts outside the map, so the tap has to take it to the viewport.
  await page.locator('input').focus();
  const field = page.locator('textarea');
  await page.touchscreen.tap(60, 60);
  await expect(field).toBeVisible();
  // A keyboard would stay over the map.
  await expect(page.locator('.ol-viewport')).toBeFocused();
  await page.touchscreen.tap(60, 60);
  await expect(field).toBeFocused();
});

test('a box out of sight comes to who types in it, and the map stays where it is', async ({
  page,
}) => {
  await page.evaluate(() => {
    const tips = new orvo.ext.TooltipWare({ map });
    const content = '<textarea style="width: 80px; height: 40px"></textarea>';
    for (const x of [-90, 0]) tips.add(new orvo.ext.Tooltip({ content, anchor: { x, y: 0 } }));
  });
  const [field, other] = [page.locator('textarea').first(), page.locator('textarea').last()];
  await field.focus();
  await page.evaluate(() => {
    // Puts the boxes at pixel 250, below the map's edge at 200. Drawing at once lets `top` read
    // the new position.
    map.setCenter({ x: 0, y: 150 });
    map.getMapControl().renderSync();
  });
  const topOf = async (field: Locator) => (await field.boundingBox())!.y;
  const top = () => topOf(field);
  expect(await top()).toBeGreaterThan(200);
  await page.keyboard.type('text');
  await expect.poll(top).toBeLessThan(200);
  const scrolled = () => page.evaluate(() => document.querySelector('.ol-viewport')!.scrollTop);
  // Browsers scroll a focused field into view by themselves; 0 shows that the box moved and not
  // the content of the viewport.
  expect(await scrolled()).toBe(0);
  await other.press('a');
  await expect.poll(() => topOf(other)).toBeLessThan(200);
  // It would lie over the next.
  await expect.poll(top).toBeGreaterThan(200);
  // A tap on the bare map takes the focus away, so the box goes back to its place out of sight.
  await page.touchscreen.tap(20, 20);
  await expect.poll(() => topOf(other)).toBeGreaterThan(200);

  await field.press('a');
  await expect.poll(top).toBeLessThan(200);
  await page.evaluate(() => map.setCenter({ x: 0, y: -90 }));
  // The place itself is now in sight, at pixel 100 - 90 = 10, so the box lies there again.
  await expect.poll(top).toBe(10);
  // As a phone's keyboard does.
  await page.evaluate(() => {
    document.getElementById('map')!.style.height = '60px';
  });
  // In a map 60 pixels high the place is at 30 - 90 = -60, above the edge, so the box being typed
  // in is held at 0.
  await expect.poll(top).toBe(0);
});

test('a field in a box that is higher than the map stays in sight while a phone’s keyboard grows', async ({
  page,
}) => {
  await page.evaluate(() => {
    const content = '<p style="height: 100px; margin: 0"></p><textarea rows="1"></textarea>';
    new orvo.ext.TooltipWare({ map }).add(
      new orvo.ext.Tooltip({ content, anchor: { x: -50, y: 60 } }),
    );
  });
  const resize = (height: string) =>
    page.evaluate(async height => {
      const control = map.getMapControl();
      // The listeners are set before the height changes, or the events could be missed. Waiting
      // for the first drawing after the new size keeps the checks from reading the old layout.
      const isDrawn = new Promise(done =>
        control.once('change:size', () => control.once('postrender', done)),
      );
      document.getElementById('map')!.style.height = height;
      await isDrawn;
    }, height);
  const field = page.locator('textarea');
  await field.focus();
  // The paragraph alone takes 100 pixels, so the box can't fit into 80, and the field at its end
  // has to be the part that shows.
  await resize('80px');
  await expect(field).toBeInViewport();
  await page.keyboard.type('text');
  await expect(field).toBeInViewport();
  // A small further step, with nothing typed since: the change of size alone must keep the field
  // in sight.
  await resize('76px');
  await expect(field).toBeInViewport();
});
