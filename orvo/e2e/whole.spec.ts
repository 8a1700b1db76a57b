/*
 * Presses on drawn elements and reads pixel colours, layer counts and reported plot changes, to
 * see that tools give elements back whole and that cleared ones stay gone. Before each test the
 * tools are opened and a new `plots` layer is added. `plots`, `square` and `told` are globals
 * because code given to `page.evaluate` runs in the browser, where the variables of this module
 * can't be reached. Place 0 lies at pixel 100 with one map unit to a pixel, so a square at 20
 * covers the pixels 100 to 140.
 */
import type { Element } from '../elements/element';
import { hands } from './hand';
import { expect, expectColors, test } from './sdk';
import { openTools } from './tools';

declare global {
  var plots: InstanceType<typeof orvo.lys.CanvasLayer>;
  /** Makes a square of 40 pixels around a place on the horizontal axis of the map. */
  var square: (x: number, color: string) => Element;
  /** Hears of plot symbols. */
  var told: string[];
}

const [red, green, blue] = ['#ff0000', '#00ff00', '#0000ff'];

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    // Presses follow one another faster here than a reader's.
    map.doubleClickZoom.setActive(false);
    globalThis.plots = new orvo.lys.CanvasLayer({ id: 'plots' });
    map.addLayer(plots);
    globalThis.square = (x, color) => {
      const { Color, Element, Envelope, SimpleFillSymbol } = orvo.sfs;
      const geometry = new Envelope({ minx: x - 20, maxx: x + 20, miny: -20, maxy: 20 });
      const fillColor = Color.fromHex(color);
      // The border has the colour of the fill, so a pixel near the edge of a square can't show a
      // third colour.
      const symbol = new SimpleFillSymbol({ fillColor, borderColor: fillColor });
      return new Element({ geometry, symbol });
    };
  });
});

for (const kind of ['CompositeElement', 'PlotElement'] as const) {
  test(`a ${kind} keeps its parts when it is pressed by tools`, async ({ page }) => {
    await page.evaluate(kind => {
      const [whole, other] = [new orvo.ele[kind](), new orvo.ele[kind]()];
      whole.add(square(0, '#f00'));
      whole.add(square(20, '#0f0'));
      other.add(square(10, '#00f'));
      const on = kind === 'PlotElement' ? plots : layer;
      // `reset` sets the `parent` of each square to its whole, which is the way from a pressed
      // part to its group.
      for (const element of [whole, other]) element.reset();
      on.addElements([whole, other]);
      register(new orvo.draw.EditDrawTool({ id: 'Reshape', layer: on, drawLayer }));
      register(new orvo.draw.BringElementTopTool({ id: 'Top' }));
      register(new orvo.draw.SendElementBottomTool({ id: 'Bottom' }));
      register(new orvo.interact.SelectElementTool({ id: 'Select' }));
      register(new orvo.basic.DeleteElementCommand({ id: 'Delete', layer: on }));
    }, kind);
    // Switches to `next` after the press, so the checks that follow see the map once the tool has
    // been left.
    const press = async (name: string, x: number, next = 'NoopTool') => {
      await page.evaluate(name => host.commandNotify!.activeCommand(name), name);
      await hands.finger(page).press([x, 100]);
      await page.evaluate(next => host.commandNotify!.activeCommand(next), next);
    };
    // Red covers 80 to 120, green 100 to 140 and the other element's blue 90 to 130. With the pair
    // beneath, only 85 and 135 escape the blue; with the pair on top, 95 turns red and 125 green.
    const below = { '85 100': red, '95 100': blue, '125 100': blue, '135 100': green };
    const above = { '85 100': red, '95 100': red, '105 100': green, '125 100': green };
    await press('Reshape', 85);
    await expectColors(page, below);
    // Only the pair has a part at 85, and only it has one at 135, so these presses can't pick the
    // blue element.
    await press('Top', 85);
    await expectColors(page, above);
    await press('Bottom', 135);
    await expectColors(page, below);
    // An element left behind in `drawLayer`, or a part put back on its own, would change these
    // counts.
    expect(await page.evaluate('[layer, plots, drawLayer].map(one => one.getCount())')).toEqual(
      kind === 'PlotElement' ? [0, 2, 0] : [2, 0, 0],
    );
    // `Delete` takes the place of `NoopTool` here, so the command follows directly on the press
    // that selects.
    await press('Select', 135, 'Delete');
    await expectColors(page, { '75 100': '#ffffff', '95 100': blue, '135 100': '#ffffff' });
  });
}

test('an entity stays when its element is pressed to be reshaped', async ({ page }) => {
  await page.evaluate(() => {
    const { Field, Fields, GElement } = orvo.sfs;
    const fields = new Fields();
    fields.add(new Field({ name: 'shape', dataType: 401 }));
    const entity = new GElement({ fields });
    entity.setElement(square(0, '#f00'));
    layer.addGElement(entity);
    use(new orvo.draw.EditDrawTool({ layer, drawLayer }));
  });
  await hands.finger(page).press([100, 100], [20, 180]);
  // The count comes through `&&` only if the entity still has its element.
  expect(await page.evaluate('layer.get(0).getElement() && layer.getCount()')).toBe(1);
});

test('what is cleared while it is drawn or reshaped doesn’t come back', async ({ page }) => {
  const hand = hands.finger(page);
  const clear = () => page.evaluate(() => host.commandNotify!.activeCommand('Clear'));
  const counts = () => page.evaluate('[layer, plots, drawLayer].map(one => one.getCount())');
  await page.evaluate(() => {
    const { Element, Polyline, SimpleLineSymbol } = orvo.sfs;
    register(new orvo.basic.ClearLayersCommand({ id: 'Clear' }));
    const templateElement = new Element({
      geometry: new Polyline(),
      symbol: new SimpleLineSymbol(),
    });
    use(new orvo.draw.DraftTool({ layer, drawLayer, templateElement }));
  });
  await hand.press([20, 20], [60, 20]);
  await clear();
  expect(await counts()).toEqual([0, 0, 0]);
  // Pressing the second place twice ends the line. Had the cleared points survived, they would
  // stand before `0 0`, the place of pixel 100.
  await hand.press([100, 100], [150, 100], [150, 100]);
  const shapes = () =>
    page.evaluate(() => (layer.elements as Element[]).map(({ geometry }) => geometry!.asWkt()));
  expect(await shapes()).toEqual(['linestring(0 0,50 0)']);

  await page.evaluate(() => {
    layer.add(square(-40, '#f00'));
    use(new orvo.draw.EditDrawTool({ layer, drawLayer }));
  });
  // The square covers 40 to 80, so this press moves it to `drawLayer` while the line stays in
  // `layer`.
  await hand.press([60, 100]);
  expect(await counts()).toEqual([1, 0, 1]);
  await clear();
  await hand.press([180, 180]);
  expect(await counts()).toEqual([0, 0, 0]);

  await page.evaluate(() => {
    const { Element, SimpleLineSymbol } = orvo.sfs;
    const plotPlugin = new orvo.plot.PlotPlugin();
    globalThis.told = [];
    plotPlugin.addSucessor({
      // The three presses after the clear give 2 points: the repeated place adds none, and the two
      // cleared points are gone.
      addElement: (_, element) =>
        told.push(`${(element as (typeof plots.elements)[0]).plot.controlPoints.length} points`),
      unSelectElement: (_, element) => element && told.push('unselected'),
      updateElement: () => told.push('changed'),
    });
    Object.assign(host, { plotPlugin });
    register(new orvo.plot.PlotEditTool({ id: 'PlotEdit', layer: plots }));
    use(
      new orvo.plot.PlotTool({
        algorithm: new orvo.plot.PolylineAlgorithm(),
        elements: [new Element({ symbol: new SimpleLineSymbol({ width: 5 }) })],
        plotLayer: plots,
      }),
    );
  });
  await hand.press([20, 20], [60, 20]);
  await clear();
  await hand.press([100, 100], [150, 100], [150, 100]);
  expect(await counts()).toEqual([0, 1, 0]);
  await hand.press([125, 100]);
  await clear();
  expect(await page.evaluate('told')).toEqual(['2 points', 'changed', 'unselected']);
});
