/*
 * Follows plot symbols through drawing, moving, turning, reshaping, storing and deleting, with a
 * mouse and with fingers. Before each test a layer for the symbols, the commands that edit and
 * delete them, and a plugin that notes what views are told are set up in the page. Tests choose
 * the route tool, press at page positions and compare the vertices that drawn reads back. Page
 * position 100 100 is 0 0 on the map, with y growing upwards.
 */
import type { Page } from '@playwright/test';
import type { Element } from '../elements/element';
import type { PlotElement } from '../elements/plot-element';
import type { Polyline } from '../geometry/lines/polyline';
import { fingers, hands } from './hand';
import { expect, expectColors, test } from './sdk';
import { openTools } from './tools';

declare global {
  var plots: InstanceType<typeof orvo.lys.CanvasLayer>;
  /** What views were told. */
  var told: string[];
}

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    globalThis.plots = new orvo.lys.CanvasLayer({ id: 'plots' });
    globalThis.told = [];
    map.addLayer(plots);
    // Presses follow one another faster here than a reader's.
    map.doubleClickZoom.setActive(false);
    const plotPlugin = new orvo.plot.PlotPlugin();
    const names = ['addElement', 'selectElement', 'updateElement', 'unSelectElement'];
    // Each successor has a single method, named after the call it listens for, and notes that name
    // in told.
    for (const name of names) plotPlugin.addSucessor({ [name]: () => told.push(name) });
    Object.assign(host, { plotPlugin });
    register(
      new orvo.plot.PlotEditTool({ id: 'PlotEdit', layer: plots }),
      new orvo.basic.DeleteElementCommand({ id: 'PlotDelete', layer: plots }),
    );
  });
});

const chooseRoute = (page: Page) =>
  page.evaluate(() => {
    const symbol = new orvo.sfs.SimpleLineSymbol({ width: 5, color: new orvo.sfs.Color() });
    use(
      new orvo.plot.PlotTool({
        name: 'Route',
        algorithm: new orvo.plot.PolylineAlgorithm(),
        elements: [new orvo.sfs.Element({ symbol })],
        drawTemplate: new orvo.sfs.Element({ symbol }),
        plotAttribute: [{ name: 'men', value: 4 }],
        plotLayer: plots,
      }),
    );
  });

/** The vertices of the drawn symbols, which lie on their control points. */
const drawn = (page: Page) =>
  page.evaluate(() => {
    const text = ({ x, y }: { x: number; y: number }) => `${Math.round(x)} ${Math.round(y)}`;
    return plots.elements.map(({ plot, elements: [line] }) => {
      const { points } = ((line as Element).geometry as Polyline).first()!;
      const [vertices, controls] = [points, plot.controlPoints].map(list => list.map(text).join());
      return vertices === controls ? vertices : `${vertices} beside ${controls}`;
    });
  });

for (const [name, handOf] of Object.entries(hands)) {
  test(`a plot symbol is drawn, edited, stored and deleted with a ${name}`, async ({ page }) => {
    const hand = handOf(page);
    await chooseRoute(page);
    // The repeated last press ends the symbol at three points.
    await hand.press([40, 100], [100, 100], [160, 60], [160, 60]);
    await expect.poll(() => drawn(page)).toEqual(['-60 0,0 0,60 40']);
    // The first press selects the symbol, and may drag it on.
    await hand.drag([70, 100], [70, 120]);
    await expect.poll(() => drawn(page)).toEqual(['-60 -20,0 -20,60 20']);
    await hand.drag([100, 120], [100, 130]);
    await expect.poll(() => drawn(page)).toEqual(['-60 -20,0 -30,60 20']);
    // The handle between the first point and the middle turns it.
    await hand.drag([70, 112], [160, 90]);
    // A half turn about 0 -5, the middle of the symbol's extent: x y becomes -x and -10 - y, so
    // -60 -20 turns into 60 10 and 0 -30 into 0 20.
    const turned = '60 10,0 20,-60 -30';
    await expect.poll(() => drawn(page)).toEqual([turned]);
    // A press beside the symbol gives up the selection.
    await hand.press([20, 20]);
    // An update may be told many times during a drag, so only the order in which the names first
    // occur is compared.
    expect(await page.evaluate(() => [...new Set(told)])).toEqual([
      ...['addElement', 'unSelectElement', 'selectElement', 'updateElement'],
    ]);

    const stored = await page.evaluate(() => {
      // The symbol leaves the layer before it is written out, so what is added later is the
      // restored one alone.
      const [element] = plots.elements;
      plots.remove(element!);
      return JSON.stringify(element);
    });
    const restored = await page.evaluate(stored => {
      // The algorithm must come back as an instance of its class, and reset precedes adding the
      // element to the layer.
      const element = new orvo.core.Deserializer().createJsInstance(stored) as PlotElement;
      element.reset();
      plots.add(element);
      const { algorithm, name, attributeSet } = element;
      const isRoute = algorithm instanceof orvo.plot.PolylineAlgorithm;
      return [isRoute, name, attributeSet.find('men')?.value];
    }, stored);
    expect(restored).toEqual([
      true,
      expect.stringMatching(/^Route_([01]\d|2[0-3])([0-5]\d){2}$/),
      4,
    ]);
    // 30 15 lies halfway between the points 60 10 and 0 20, so this press selects the restored
    // symbol before its end is dragged.
    await hand.press([130, 85]);
    await hand.drag([160, 90], [160, 100]);
    await expect.poll(() => drawn(page)).toEqual(['60 0,0 20,-60 -30']);
    // The handle keeps hold of the element after the layer has let it go, which lets the test add
    // the same object again.
    const element = await page.evaluateHandle(() => plots.elements[0]!);
    await page.keyboard.press('Delete');
    await expect.poll(() => drawn(page)).toEqual([]);
    // Who has the host bring it back can go on with it.
    await element.evaluate(element => {
      element.reset();
      plots.add(element);
    });
    await hand.press([130, 90]);
    await page.keyboard.press('Delete');
    await expect.poll(() => drawn(page)).toEqual([]);
  });
}

test('the line to the pointer lies above what was loaded since the last drawing', async ({
  page,
}) => {
  await chooseRoute(page);
  const { press } = hands.mouse(page);
  await press([40, 150], [100, 150], [100, 150]);
  await page.evaluate(() => {
    const { Color, Element, PlotElement, SimpleFillSymbol } = orvo.sfs;
    // The ground covers 20 to 180 and 20 to 120 on the page, so the new line at 60 runs across it.
    const geometry = new orvo.geom.Envelope({ minx: -80, miny: -20, maxx: 80, maxy: 80 });
    const ground = new PlotElement();
    ground.add(
      new Element({ geometry, symbol: new SimpleFillSymbol({ fillColor: Color.fromHex('#0f0') }) }),
    );
    plots.addElements([ground]);
    // Runs the chosen tool again, now that the ground lies on the layer.
    host.commandNotify!.activeCommand('tool');
  });
  await press([40, 60]);
  await page.mouse.move(160, 60);
  await expectColors(page, { '100 60': '#000000', '100 80': '#00ff00' });
});

test('a second finger puts a symbol back that the first has moved, turned or reshaped', async ({
  page,
}) => {
  await chooseRoute(page);
  const { press } = hands.finger(page);
  await press([40, 100]);
  // The first point is marked in blue as soon as it is set.
  await expectColors(page, { '40 100': '#0000ff' });
  await press([100, 100], [160, 60], [160, 60]);
  const touch = await fingers(page);
  // The symbol, its middle, the handle that turns it, and a control point.
  for (const [x, y] of [
    [80, 100],
    [100, 80],
    [72, 88],
    [158, 62],
  ] as const) {
    // The map was put back at the end of the round before, so the handles are drawn anew before a
    // finger reaches for them.
    await page.evaluate(() => map.getMapControl().renderSync());
    await touch([x, y]);
    await touch([x + 20, y + 30]);
    // Makes sure that the first finger has changed the symbol, or the return checked below would
    // prove nothing. The message tells which of the four places failed.
    expect(await drawn(page), `${x} ${y}`).not.toEqual(['-60 0,0 0,60 40']);
    // The second finger comes down 20 pixels beside the first, and the next step widens the gap to
    // 30.
    await touch([x + 20, y + 30], [x + 40, y + 30]);
    await touch([x + 10, y + 30], [x + 40, y + 30]);
    await touch();
    expect(await drawn(page), `${x} ${y}`).toEqual(['-60 0,0 0,60 40']);
    // Two fingers may have moved and zoomed the map, while the next round counts on page positions
    // at a resolution of 1.
    await page.evaluate(() => {
      map.setCenter({ x: 0, y: 0 });
      map.setResolution(1);
    });
  }
  // Beside the symbol a finger moves the map, and the symbol stays selected.
  await hands.finger(page).drag([150, 150], [100, 150]);
  // Dragging to the left brings what lies further right into view, so the centre's x has grown
  // above 0.
  expect(await page.evaluate(() => [map.getCenter()![0]! > 0, selection.getCount()])).toEqual([
    true,
    1,
  ]);
});

test('a symbol shows the way to the pointer, and leaves nothing when it is given up', async ({
  page,
}) => {
  // The flag is false while a symbol is being drawn and has to be true again once it is given up.
  const shown = () => page.evaluate(() => [plots.getCount(), map.dbClickFlag]);
  await chooseRoute(page);
  await page.mouse.click(40, 100);
  await page.mouse.move(100, 100);
  await expectColors(page, { '70 100': '#000000' });
  expect(await shown()).toEqual([2, false]);
  // The same tool begins anew when it is run again.
  await page.evaluate(() => host.commandNotify!.activeCommand('tool'));
  // Giving up takes both things that were on the layer away, the point set so far and the way to
  // the pointer included.
  await expect.poll(shown).toEqual([0, true]);
  await page.mouse.click(40, 100);
  // Switching to another tool must clean up just as running the same one again does.
  await page.evaluate(() => use(new orvo.cmds.NoopTool()));
  await expect.poll(shown).toEqual([0, true]);

  // Too few points make no symbol.
  await chooseRoute(page);
  await page.mouse.click(40, 100);
  // The right button ends the drawing after a single point.
  await page.mouse.click(100, 100, { button: 'right' });
  await expect.poll(shown).toEqual([0, true]);
});
