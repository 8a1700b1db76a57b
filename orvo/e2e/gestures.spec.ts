/*
 * Plays fingers, a pen and a mouse against tools of many kinds, to check which movements count as
 * a press and which move the map. The functions in tools are run in the page by evaluate, so they
 * rely on globals that the setup puts there. The checks compare counts before and after a gesture,
 * or read a drawn shape back in map coordinates. Tests that go through several rounds with the
 * layer empty it after each.
 */
import type { Page } from '@playwright/test';
import type { Element } from '../elements/element';
import type { PlotElement } from '../elements/plot-element';
import type { Point } from '../geometry/point';
import type { Pointer } from '../map/i-map';
import { fingers, hands, pen } from './hand';
import { expect, test } from './sdk';
import { openTools } from './tools';

declare global {
  /** How often a service was asked. */
  var questions: number;
  /** How many the map's listeners heard. */
  var clicks: number;
  var elementOf: (kind: 'Envelope' | 'Point' | 'Polyline') => InstanceType<typeof orvo.sfs.Element>;
}

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    globalThis.questions = 0;
    globalThis.clicks = 0;
    map.on('click', () => clicks++);
    const ask = () => {
      questions++;
      // The promise never settles, so a question is counted but no reply can change the layers
      // later on.
      return new Promise<never>(() => {});
    };
    Object.assign(host, {
      progress: new orvo.gdm.IProgress(),
      WMSService: { getFeatureInfo: ask },
      WGCSService: { regeocoder: ask },
    });
    globalThis.elementOf = kind => new orvo.sfs.Element({ geometry: new orvo.geom[kind]() });
  });
});

/** A tool of each family. */
const tools: Record<string, () => void> = {
  point: () =>
    use(new orvo.draw.DraftTool({ layer, drawLayer, templateElement: elementOf('Point') })),
  line: () =>
    use(new orvo.draw.DraftTool({ layer, drawLayer, templateElement: elementOf('Polyline') })),
  measuring: () =>
    use(new orvo.basic.MeasureTool({ layer, drawLayer, templateElement: elementOf('Polyline') })),
  identifying: () => use(new orvo.basic.IdentifyBaseMapTool()),
  address: () => use(new orvo.advan.GeocoderTool()),
  selecting: () => {
    // Large enough to lie under a press wherever the earlier families have left the map.
    const geometry = new orvo.geom.Envelope({ minx: -999, maxx: 999, miny: -999, maxy: 999 });
    layer.add(new orvo.sfs.Element({ geometry, symbol: new orvo.sfs.SimpleFillSymbol() }));
    use(new orvo.interact.SelectElementTool());
  },
  box: () =>
    use(new orvo.interact.BoxSelectTool({ drawLayer, templateElement: elementOf('Envelope') })),
  feature: () => {
    const showView = new orvo.gdm.IShowView();
    const dataType = orvo.sfs.GEntityPropertyTypes.Polygon;
    use(new orvo.basic.AddFeatureTool({ drawLayer, showView }), { dataType });
  },
  network: () => {
    const tool = new orvo.analyst.NetworkTool({ layer, drawLayer });
    use(tool);
    tool.switch(elementOf('Point'));
  },
  plot: () => {
    const algorithm = new orvo.plot.PolylineAlgorithm();
    use(new orvo.plot.PlotTool({ algorithm, elements: [elementOf('Polyline')], plotLayer: layer }));
  },
};

/** What the tools have done so far. */
const done = (page: Page) =>
  page.evaluate(
    () => [layer, drawLayer, selection].map(held => held.getCount()).join() + questions,
  );

test('a finger that moves the map or zooms it presses nothing', async ({ page }) => {
  const [touch, hand] = [await fingers(page), hands.finger(page)];
  for (const [family, run] of Object.entries(tools)) {
    await page.evaluate(run);
    const before = await done(page);
    await hand.drag([100, 100], [100, 50]);
    await touch([90, 100]);
    await touch([90, 100], [110, 100]);
    // The fingers go from 20 to 80 pixels apart, which zooms in. The map isn't put back between
    // families, so the check at the end sees the sum of the moves.
    await touch([60, 100], [140, 100]);
    await touch();
    expect(await done(page), family).toBe(before);
    // A press begins where it is, even if the finger wanders a little.
    await touch([100, 100]);
    // 3 and 4 pixels aside make a distance of 5, which still has to count as a press.
    await touch([103, 104]);
    await touch();
    expect(await done(page), family).not.toBe(before);
    await page.evaluate(() => {
      use(new orvo.cmds.NoopTool());
      layer.clear();
    });
  }
  const moved = await page.evaluate(() => [map.getCenter()![1]! < 0, map.getResolution()! < 1]);
  expect(moved).toEqual([true, true]);
  // Only the short touch may reach the map's own listeners: one click for each family, none from
  // dragging or zooming.
  expect(await page.evaluate('clicks')).toBe(Object.keys(tools).length);
});

test('a tap where the last one was is a further vertex once the map has moved', async ({
  page,
}) => {
  const { press } = hands.finger(page);
  const moveTo = (x: number) => page.evaluate(x => map.setCenter({ x, y: 0 }), x);
  const drawn = () =>
    page.evaluate(() => {
      const [element] = layer.elements as PlotElement[];
      // A plotted element holds its shape in a child, while a drafted one has the geometry itself.
      const part = (element?.elements?.[0] ?? element) as Element | undefined;
      return part?.geometry?.asWkt();
    });
  for (const family of ['line', 'plot']) {
    await page.evaluate(tools[family]!);
    await press([50, 100], [150, 100]);
    // With the centre at 40, pixel 150 is x 90 instead of 50. The pixel is the same but the place
    // is another, so the press must add a third vertex and not end the line.
    await moveTo(40);
    await press([150, 100]);
    await moveTo(0);
    // There the last one is now, and ends the drawing.
    await press([190, 100]);
    await expect.poll(drawn, family).toBe('linestring(-50 0,50 0,90 0)');
    await page.evaluate(() => layer.clear());
  }
});

test('the hand that lies beside a pen draws nothing', async ({ page }) => {
  const [palm, { down, up }] = [await fingers(page), await pen(page)];
  const drawn = () =>
    page.evaluate(() => (layer.elements as Element[]).map(({ geometry }) => geometry?.asWkt()));
  const corners = [
    [50, 50],
    [150, 50],
    [150, 100],
    [150, 100],
  ] as const;
  // The palm comes down before the pen in one round and after it in the other. Were it heard, 70
  // -80 would turn up among the vertices.
  for (const isFirst of [true, false]) {
    await page.evaluate(tools.line!);
    for (const [x, y] of corners) {
      if (isFirst) await palm([170, 180]);
      await down([x, y]);
      if (!isFirst) await palm([170, 180]);
      // Else it would press nothing anyway.
      await palm();
      await up([x, y]);
    }
    await expect.poll(drawn, `palm first: ${isFirst}`).toEqual(['linestring(-50 50,50 50,50 0)']);
    await page.evaluate(() => layer.clear());
  }
});

test('a pen that hovers is no further finger', async ({ page }) => {
  const [touch, { down, hover }] = [await fingers(page), await pen(page)];
  // The second round shows whether the first left a pointer behind that would pair with the
  // finger. Two pointers would zoom, and the resolution would no longer be 1.
  for (const _ of [1, 2]) {
    await touch([100, 100]);
    await touch([100, 110]);
    await hover([50, 50]);
    await touch([100, 120]);
    await touch([100, 130]);
    await touch();
  }
  expect(await page.evaluate(() => map.getResolution())).toBe(1);

  // A menu of the browser may keep the release to itself. The page still hears the pen.
  await down([50, 50]);
  // Listens on the window while the event bubbles, so a move that is stopped on its way up
  // wouldn't be heard.
  await page.evaluate(() => addEventListener('pointermove', () => (document.title = 'heard')));
  await hover([60, 50]);
  await expect(page).toHaveTitle('heard');
});

for (const [name, handOf] of Object.entries(hands)) {
  test(`a tool of a host drags something with a ${name}`, async ({ page }) => {
    await page.evaluate(() => {
      const symbol = new orvo.sfs.SimpleMarkerSymbol({ size: 20 });
      const geometry = new orvo.geom.Point();
      layer.add(new orvo.sfs.Element({ geometry, symbol }));
      // A finger that drags from an element of the host doesn't scroll the page either.
      const element = document.createElement('p');
      element.style.cssText = 'width: 20px; height: 20px; margin: 0';
      // Makes the page tall enough to scroll, so a finger's drag would scroll it if nothing held
      // it back.
      document.body.style.height = '2000px';
      const label = { element, position: { x: 0, y: 0 }, positioning: 'center-center' } as const;
      const { OverLay, OverlayWare } = orvo.widget;
      // The label lies on the marker. With stopEvent false, presses on it go through to the map,
      // where the tool hears them.
      new OverlayWare({ map }).add(new OverLay({ ...label, stopEvent: false }));
      class Shifting extends orvo.cmds.Tool {
        /**
         * A Pointer carries pixels in its third and fourth place and map coordinates in its fifth
         * and sixth. The hit test needs the former, the geometry the latter.
         */
        override onMouseDown(...[, , x, y]: Pointer) {
          if (layer.hitTest(x, y)) map.stopDragPan();
        }

        override onMouseMove(...[, , , , x, y]: Pointer) {
          if (!map.draggpanFlag) Object.assign(geometry, { x, y });
        }

        override onMouseUp() {
          map.resumeDragPan();
        }
      }
      use(new Shifting());
    });
    const { drag } = handOf(page);
    const places = () =>
      page.evaluate(() => {
        const { x, y } = (layer.elements[0] as Element).geometry as Point;
        return [[x, y], map.getCenter()];
      });
    await drag([100, 100], [140, 80]);
    expect(await places()).toEqual([
      [40, 20],
      [0, 0],
    ]);

    // A map that the host has stopped stays where it is.
    await page.evaluate(() => {
      // The stop comes before the tool is put to use, so taking up a tool must not set the map
      // free again.
      map.stopDragPan();
      use(new orvo.interact.SelectElementTool());
    });
    await drag([50, 150], [90, 150]);
    expect((await places())[1]).toEqual([0, 0]);
  });
}
