/*
 * Drives the drawing and editing tools with real pointer input and compares the shapes that end up
 * on the layer. Finished elements lie on `layer`, while those being drawn or edited lie on
 * `drawLayer`, so the counts of both tell how far a tool has come. Presses are given in page
 * pixels and results in map units: x is the page's less 100, and y is 100 less the page's. The
 * page globals used here have to be there once openTools is done.
 */
import type { Page } from '@playwright/test';
import type { Point } from '../geometry/point';
import { fingers, hands } from './hand';
import { expect, expectColors, test } from './sdk';
import { openTools } from './tools';

const shapes = [
  'Point',
  'Polyline',
  'LineString',
  'Polygon',
  'Envelope',
  'Circle',
  'Ellipse',
] as const;
type Shape = (typeof shapes)[number];

test.beforeEach(({ page }) => openTools(page));

/**
 * The shape is handed over as an argument, because a function run in the page cannot see the
 * variables of the test.
 */
const draw = (page: Page, shape: Shape) =>
  page.evaluate(shape => {
    const geometry = new orvo.sfs[shape]();
    const symbol = ['Polyline', 'LineString'].includes(shape)
      ? new orvo.sfs.SimpleLineSymbol()
      : new orvo.sfs.SimpleFillSymbol();
    const templateElement = new orvo.sfs.Element({ geometry, symbol });
    use(new orvo.draw.DraftTool({ layer, drawLayer, templateElement }));
  }, shape);

/** What lies on the layer, by the places of its handles. */
const drawn = (page: Page) =>
  page.evaluate(() => {
    // Handles exist only while an element is selected for editing, so each one is selected, read
    // and released again. Reading has to come before the release.
    return layer.elements.map(element => {
      const graphic = new orvo.lys.Graphic({ element });
      layer.selectEdit(graphic);
      const points = layer.lookup(element)!.HighLight!.map(({ Geometry }) => Geometry as Point);
      layer.unSelectEdit(graphic);
      return points.map(({ x, y }) => `${Math.round(x)} ${Math.round(y)}`).join();
    });
  });

/**
 * A press at 110,80 becomes the map point 10 20. Two presses at nearly the same place end a line
 * or polygon, and the second adds no vertex: 150,90 and 151,92 leave just 50 10. The repeated
 * first press of the LineString ends nothing, as one vertex is too few. A polygon repeats its
 * first vertex at the end. The circle's handles are its centre and a point to the right at its
 * radius, here √(30² + 40²) = 50.
 */
const cases: Record<Shape, [presses: [x: number, y: number][], handles: string]> = {
  Point: [[[110, 80]], '10 20'],
  Polyline: [
    [
      [50, 50],
      [150, 50],
      [150, 90],
      [151, 92],
    ],
    '-50 50,50 50,50 10',
  ],
  LineString: [
    [
      [50, 50],
      [50, 50],
      [150, 90],
      [151, 92],
    ],
    '-50 50,50 10',
  ],
  Polygon: [
    [
      [50, 50],
      [150, 50],
      [150, 90],
      [150, 90],
    ],
    '-50 50,50 50,50 10,-50 50',
  ],
  Envelope: [
    [
      [150, 50],
      [50, 90],
    ],
    '-50 10,50 50',
  ],
  Circle: [
    [
      [100, 100],
      [130, 140],
    ],
    '0 0,50 0',
  ],
  Ellipse: [
    [
      [100, 100],
      [130, 140],
    ],
    '0 0,30 -40',
  ],
};

for (const [name, handOf] of Object.entries(hands)) {
  test(`every kind of geometry is drawn with a ${name}`, async ({ page }) => {
    const hand = handOf(page);
    for (const shape of shapes) {
      const [presses, handles] = cases[shape];
      await draw(page, shape);
      await hand.press(...presses);
      await expect.poll(() => drawn(page), shape).toEqual([handles]);
      expect(await page.evaluate('[drawLayer.getCount(), map.tool.id]')).toEqual([0, 'NoopTool']);
      // The shapes share one page, so the layer is emptied before the next one is drawn.
      await page.evaluate(() => layer.clear());
    }
  });

  test(`elements are reshaped with a ${name}`, async ({ page }) => {
    const hand = handOf(page);
    await page.evaluate(() => {
      const { Element, SimpleFillSymbol } = orvo.sfs;
      const { Circle, Point, Polygon, Ring } = orvo.geom;
      const ring = new Ring();
      ring.addPoint(
        [
          [-80, 80],
          [-20, 80],
          [-20, 20],
          [-80, 80],
        ].map(([x, y]) => new Point({ x, y })),
      );
      const area = new Polygon();
      area.addGeometry(ring);
      const circle = new Circle({ center: new Point({ x: 50, y: 50 }), radius: 20 });
      for (const geometry of [area, circle]) {
        layer.add(new Element({ id: 'picked', geometry, symbol: new SimpleFillSymbol() }));
      }
      use(new orvo.draw.EditDrawTool({ layer, drawLayer }));
    });
    const circle = '50 50,70 50';
    // The first corner of a ring is the last, too.
    await hand.press([70, 40]);
    await expect.poll(() => drawn(page)).toEqual([circle]);
    // This moves the corner at -80 80 down to -80 40, and the expected ring has the new place both
    // first and last.
    await hand.drag([20, 20], [20, 60]);
    // Picking the next element ends the editing of the one before.
    await hand.press([150, 50]);
    const moved = '-80 40,-20 80,-20 20,-80 40';
    await expect.poll(() => drawn(page)).toEqual([moved]);
    await hand.drag([170, 50], [190, 50]);
    // Moving the centre leaves the outer handle at 90 50, so the radius becomes the distance from
    // 50 40 to there, √(40² + 10²), about 41. That is why the handle is then read at 91 40.
    await hand.drag([150, 50], [150, 60]);
    await hand.press([100, 180]);
    await expect.poll(() => drawn(page)).toEqual([moved, '50 40,91 40']);
    // Both shapes are back on the layer, but it no longer knows the id they were added with.
    expect(await page.evaluate('layer.contains("picked")')).toBe(false);

    await hand.press([70, 60]);
    await hand.drag([80, 80], [80, 120]);
    await page.evaluate(() => {
      // cancel is taken off the tool and called on its own, so it has to work without `this`. It
      // also drops the corner that was just dragged.
      const { cancel } = map.tool as InstanceType<typeof orvo.draw.EditDrawTool>;
      cancel();
    });
    await expect.poll(() => drawn(page)).toEqual([moved, '50 40,91 40']);
  });
}

test('a drawing ends with the right button, and is dropped when another tool comes', async ({
  page,
}) => {
  // The promise is left unawaited so that the listener waits in the page while the drawing goes
  // on. Awaiting it here would block, as the right click comes later.
  const menu = page.evaluate(
    () =>
      new Promise(resolve =>
        addEventListener('contextmenu', event => resolve(event.defaultPrevented)),
      ),
  );
  await draw(page, 'Polyline');
  await page.mouse.click(50, 50);
  // The right click adds its own place as the last vertex before it ends the line.
  await page.mouse.click(150, 50, { button: 'right' });
  await expect.poll(() => drawn(page)).toEqual(['-50 50,50 50']);
  expect(await menu, 'the browser’s menu stays away').toBe(true);

  await draw(page, 'Polyline');
  // With nothing begun there is nothing to end.
  await page.mouse.click(150, 150, { button: 'right' });
  await page.mouse.click(50, 50);
  await page.mouse.click(50, 90);
  expect(await page.evaluate('drawLayer.getCount()')).toBe(1);
  // The same tool begins anew when it is run again.
  await page.evaluate(() => host.commandNotify!.activeCommand('tool'));
  expect(await page.evaluate('drawLayer.getCount()')).toBe(0);
  await page.mouse.click(50, 50);
  await page.evaluate(() => use(new orvo.cmds.NoopTool()));
  expect(await page.evaluate('[drawLayer.getCount(), layer.getCount()]')).toEqual([0, 1]);
});

test('a finger moves the map in the middle of a drawing, whose first vertex is seen', async ({
  page,
}) => {
  await draw(page, 'Polyline');
  const { drag, press } = hands.finger(page);
  await press([50, 50]);
  await expectColors(page, { '50 54': '#0000ff' });
  // Twice from the same place: no two presses that would end it.
  for (const _ of [1, 2]) await drag([150, 150], [90, 150]);
  // The drags have moved the map, so the centre is set back to make page places mean the same map
  // points again.
  await page.evaluate(() => map.setCenter({ x: 0, y: 0 }));
  await press([150, 50]);
  await expectColors(page, { '50 54': '#ffffff' });
  await press([150, 50]);
  await expect.poll(() => drawn(page)).toEqual(['-50 50,50 50']);
});

test('a drawing with too few vertices is dropped, and can be drawn anew', async ({ page }) => {
  for (const shape of ['Polyline', 'Polygon', 'Circle'] as const) {
    await draw(page, shape);
    const { press } = hands.finger(page);
    // Three presses at one place give a line or polygon a single vertex and a circle no radius.
    // Nothing is added, and the tool stays active under its id 'tool'.
    await press([50, 50], [50, 50], [50, 50]);
    expect(await page.evaluate('[layer.getCount(), map.tool.id]'), shape).toEqual([0, 'tool']);
  }
});

test('a second finger puts back what the first has reshaped', async ({ page }) => {
  await page.evaluate(() => {
    const { Element, SimpleFillSymbol, SimpleLineSymbol } = orvo.sfs;
    // The handles lie on it, and win.
    const ground = new orvo.geom.Envelope({ minx: -80, miny: -80, maxx: 80, maxy: 80 });
    layer.add(new Element({ geometry: ground, symbol: new SimpleFillSymbol() }));
    const coordinates = [
      [-50, 0],
      [50, 0],
    ];
    const geometry = orvo.geom.GeometryFormatter.fromJson({ type: 'LineString', coordinates });
    layer.add(new Element({ geometry, symbol: new SimpleLineSymbol({ width: 5 }) }));
    use(new orvo.draw.EditDrawTool({ layer, drawLayer }));
  });
  const hand = hands.finger(page);
  const touch = await fingers(page);
  await hand.press([100, 100]);
  // The finger lands 3 pixels beside the handle, yet the vertex goes exactly to where the finger
  // ends, 50,-50, without keeping that offset.
  await hand.drag([150, 103], [150, 150]);
  const handles = () =>
    page.evaluate('drawLayer.get(0)?.geometry.points.map(({ x, y }) => [x, y]).join(" ")');
  expect(await handles()).toBe('-50,0 50,-50');
  await touch([52, 97]);
  await touch([52, 60]);
  // A second finger turns the gesture into a zoom, so the vertex goes back to -50,0. The fingers
  // then spread from 68 to 128 pixels, which makes the resolution smaller.
  await touch([52, 60], [120, 60]);
  await touch([32, 60], [160, 60]);
  await touch();
  expect(await handles()).toBe('-50,0 50,-50');
  expect(await page.evaluate('map.getResolution()')).toBeLessThan(1);

  await page.evaluate(() => {
    map.setCenter({ x: 0, y: 0 });
    map.setResolution(1);
    // The view has to be drawn at once, because the next touch must find the handle at its old
    // page place.
    map.getMapControl().renderSync();
  });
  await touch([52, 97]);
  await touch([52, 60]);
  expect(await handles()).toBe('-48,40 50,-50');
  // A cancelled touch also puts the vertex back, but keeps the other end at 50,-50 from the drag
  // that was completed.
  await touch.cancel();
  await expect.poll(handles).toBe('-50,0 50,-50');
});
