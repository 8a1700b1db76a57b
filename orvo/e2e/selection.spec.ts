/*
 * Checks in a real page how presses and boxes select elements and features, and how elements
 * change their order. Each test starts from the same three overlapping squares, left and right on
 * `layer` and above on `drawLayer`, then runs a tool through `use` and presses at page places.
 * Results are read back from the globals that `openTools` sets up, above all `selection`. The
 * map's 0 0 is at 100 100 on the page, so a page x is the map's x plus 100.
 */
import { hands } from './hand';
import { expect, test } from './sdk';
import { openTools } from './tools';

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    // Presses follow one another faster here than a reader's.
    map.doubleClickZoom.setActive(false);
    const { Element, Envelope, SimpleFillSymbol } = orvo.sfs;
    const square = (id: string, x: number) => {
      const geometry = new Envelope({ minx: x, maxx: x + 40, miny: -20, maxy: 20 });
      return new Element({ id, geometry, symbol: new SimpleFillSymbol() });
    };
    // On the page, left spans 60 to 100, right 90 to 130 and above 110 to 150, so neighbours
    // overlap by 10 and 20 pixels.
    layer.add(square('left', -40));
    layer.add(square('right', -10));
    drawLayer.add(square('above', 10));
  });
});

const selected = () =>
  selection.graphiclist.map(({ element }) => (element as { id: string }).id).join(' ');

test('a press selects what lies on the layer that came first', async ({ page }) => {
  await page.evaluate(() => use(new orvo.interact.SelectElementTool()));
  // At 120 both right and above are hit, and right is expected because its layer was added first;
  // 190 hits nothing and empties the selection.
  const presses = { left: 70, right: 120, above: 145, '': 190 };
  for (const [id, x] of Object.entries(presses)) {
    await hands.mouse(page).press([x, 100]);
    expect(await page.evaluate(selected)).toBe(id);
  }
  await hands.finger(page).press([70, 100]);
  expect(await page.evaluate(selected)).toBe('left');
  await page.evaluate(() => use(new orvo.cmds.NoopTool()));
  expect(await page.evaluate(selected)).toBe('');
});

test('several are selected, up to a number', async ({ page }) => {
  await page.evaluate(() => {
    const layerTypes = [orvo.lys.LayerType.ElementLayer];
    use(new orvo.interact.SelectMultiTool({ layerTypes, selectCount: 2 }));
  });
  const seen: string[] = [];
  for (const x of [70, 120, 145, 190]) {
    await hands.mouse(page).press([x, 100]);
    seen.push(await page.evaluate(selected));
  }
  // The third press would exceed the limit of 2, so the selection starts anew with above alone.
  expect(seen).toEqual(['left', 'left right', 'above', '']);
});

test('elements are put above and below one another', async ({ page }) => {
  // 95 lies where left and right overlap, while the presses at 70 touch left alone.
  const uppermost = () =>
    page.evaluate(() => (layer.hitTest(95, 100)?.element as { id: string } | undefined)?.id);
  const press = async (tool: 'BringElementTopTool' | 'SendElementBottomTool', x: number) => {
    await page.evaluate(tool => use(new orvo.draw[tool]()), tool);
    await hands.mouse(page).press([x, 100]);
  };
  await expect.poll(uppermost).toBe('right');
  await press('BringElementTopTool', 70);
  await expect.poll(uppermost).toBe('left');
  await press('SendElementBottomTool', 70);
  await expect.poll(uppermost).toBe('right');
});

test('features are selected by a press, and by a box that meets them', async ({ page }) => {
  await page.evaluate(() => {
    const { Element, Envelope, Feature, Point, SimpleFillSymbol, SimpleMarkerSymbol } = orvo.sfs;
    const features = new orvo.lys.FeatureLayer({ symbol: new SimpleMarkerSymbol({ size: 10 }) });
    map.addLayer(features);
    // The points show at 40, 100 and 160 across and 40 down, so the box from 80 20 to 190 60 holds
    // the last two.
    for (const x of [-60, 0, 60]) {
      features.add(new Feature({ geometry: new Point({ x, y: 60 }), objectId: x }));
    }
    const templateElement = new Element({
      geometry: new Envelope(),
      symbol: new SimpleFillSymbol(),
    });
    use(new orvo.interact.BoxSelectTool({ layer: features, drawLayer, templateElement }));
    Object.assign(globalThis, { box: map.tool });
  });
  const hand = hands.finger(page);
  await hand.press([80, 20], [190, 60]);
  expect(await page.evaluate('box.graphics.map(({ feature }) => feature.objectId)')).toEqual([
    0, 60,
  ]);
  await page.evaluate(() => use(new orvo.interact.SelectFeatureTool()));
  await hand.press([40, 40]);
  expect(await page.evaluate('selection.getGraphic(0).feature.objectId')).toBe(-60);
});
