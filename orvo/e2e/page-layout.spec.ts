/*
 * Tests a page layout together with the patterns laid on it, such as scale bars and north arrows.
 * Before each test a sheet, a pattern layer and the adding and editing tools are wired up through
 * one command manager and left as globals of the page. The tools' view methods are replaced, so
 * that requests to the host gather in a list instead of opening anything. Tests then press, drag
 * or print, and read that list, the patterns' places or pixels.
 */
import { fingers, hands } from './hand';
import { expect, expectColors, quarters, test } from './sdk';

declare global {
  var sheet: InstanceType<typeof orvo.maps.PageLayout>;
  var patterns: InstanceType<typeof orvo.lys.PatternLayer>;
  var edit: InstanceType<typeof orvo.them.ThematicEditTool>;
  /** What the host's views were asked to show. */
  var asked: Parameters<typeof edit.showEditView>[0][];
}

/** A sheet whose units are pixels, with its tools: 0 0 lies in the middle of the page's 200 × 200. */
test.beforeEach(({ page }) =>
  page.evaluate(() => {
    // The sheet is initialised before its resolution is set to 1. With that, a map position x y is
    // found at 100 + x and 100 - y on the page, which the positions in the tests rely on.
    globalThis.sheet = new orvo.maps.PageLayout({
      defaultExtent: { center: [0, 0], maxZoom: 24 },
    });
    sheet.init({ targetId: 'map' });
    sheet.setResolution(1);
    globalThis.patterns = new orvo.lys.PatternLayer({ map: sheet });
    globalThis.asked = [];
    const northArrows = ['north.png'];
    globalThis.edit = new orvo.them.ThematicEditTool({ id: 'ThematicEditTool', northArrows });
    edit.showEditView = request => asked.push(request);
    const add = new orvo.them.ThematicAddTool({ id: 'add', northArrows });
    // Plays the part of the host: a request that brings a pattern has it added to the layer, as
    // nothing else here would do so.
    add.showAddView = request => {
      asked.push(request);
      if (request.pattern) patterns.add(request.pattern);
    };
    const manager = new orvo.cmd.CommandManager();
    manager.add(edit);
    manager.add(add);
    const commandNotify = new orvo.cmd.CommandNotify({ manager });
    manager.onCreate({ pageLayout: sheet, patternLayer: patterns, commandNotify });
    // The sheet also goes by the name of map, so that code written for a map's global finds it.
    Object.assign(globalThis, { commandNotify, map: sheet });
  }),
);

for (const name of ['mouse', 'finger'] as const) {
  test(`patterns are added, dragged by ${name} and edited`, async ({ page }) => {
    const hand = hands[name](page);
    await page.evaluate("commandNotify.activeCommand('add', 'ScaleBar')");
    await hand.press([100, 60]);
    const bar = page.getByText('1:2834 米');
    await expect(bar).toBeVisible();
    // Adding the pattern has switched the sheet to the editing tool, without which the drag below
    // would not move the bar.
    expect(await page.evaluate(() => sheet.tool === edit)).toBe(true);

    // The pointer travels 80 pixels, from 60 to 140, but the bar is expected at 120 because the
    // step that takes hold, 20 pixels here, doesn't move it.
    await hand.drag([100, 60], [100, 140]);
    // Its first step only takes hold.
    await expect.poll(async () => (await bar.boundingBox())!.y + 15).toBe(120);
    // An unchanged centre shows that the drag went to the pattern and not to the sheet beneath.
    expect(await page.evaluate(() => sheet.getCenter())).toEqual([0, 0]);
    // Else a later double click would edit it wherever it is.
    expect(await page.evaluate(() => patterns.hitTest())).toBeNull();
  });
}

test('a second finger puts a pattern back that the first has dragged', async ({ page }) => {
  await page.evaluate(() => {
    const size = { width: 80, height: 30 };
    patterns.add(new orvo.carto.ScaleBar({ ...size, x: 0, y: 50, scale: '1:1', unit: '米' }));
    edit.onClick();
  });
  // The press selects the bar, whose y of 50 is 50 on the page as well, before the fingers take
  // hold of it.
  await hands.finger(page).press([100, 50]);
  const touch = await fingers(page);
  const place = () => page.evaluate(() => patterns.get(0)!.y);
  await touch([100, 50]);
  // The first step only takes hold, and a busy browser makes one of several.
  for (let y = 70; (await place()) === 50; y++) await touch([100, y]);
  // The second finger lands while the bar is displaced, and the first moves on. Neither this nor
  // lifting both may leave the bar anywhere but at 50.
  await touch([100, 90], [150, 150]);
  await touch([100, 120], [150, 150]);
  await touch();
  expect(await place()).toBe(50);
});

test('a double click opens the view of the pattern that it meets', async ({ page }) => {
  await page.evaluate(() => {
    const { NorthArrow, ScaleBar } = orvo.carto;
    const size = { width: 80, height: 30 };
    patterns.add(new ScaleBar({ ...size, x: 0, y: 50, scale: '1:1', unit: '米' }));
    patterns.add(new NorthArrow({ ...size, x: 0, y: 0, source: '' }));
    edit.onClick();
    // Left on, a double click changes the resolution, as the test of the listeners shows, and the
    // next ones would miss their patterns.
    sheet.stopDbClick();
  });
  // The first meets nothing at -50 on the map, the second the bar at 50 and the third the arrow at
  // 0. Hence just two requests, in that order.
  for (const y of [150, 50, 100]) await page.mouse.dblclick(100, y);
  const [bar, arrow, ...others] = await page.evaluate(() => asked);
  // The bar was made with a scale of 1:1; the sheet has since given it its own.
  expect(bar).toMatchObject({ pattern: { scale: '1:2834' } });
  expect(arrow).toMatchObject({ pattern: { height: 30 }, northArrows: ['north.png'] });
  expect(others).toEqual([]);
});

// One projection counts in metres and the other in degrees, yet the same level must give the same
// scale.
test('the scale of a sheet doesn’t depend on the units of its map', async ({ page }) => {
  const scales = await page.evaluate(() =>
    ['EPSG:3857', 'EPSG:4326'].map(projection =>
      new orvo.maps.PageLayout({ defaultExtent: { projection, level: 10 } }).getScale(),
    ),
  );
  expect(scales).toEqual([433344, 433344]);
});

test('listeners hear of the pointer, the zoom and each frame', async ({ page }) => {
  await page.evaluate(() => {
    const told: Record<string, unknown[]> = {};
    // Every event that the sheet declares gets a listener, and a later call overwrites an earlier
    // one, so told holds the latest values by name.
    for (const name of Object.keys(sheet.events)) {
      sheet.on(name, (...values) => {
        told[name] = values;
      });
    }
    // The extent reads left, top, right, bottom: 100 to either side of the new centre gives 0,
    // 100, 200, -100.
    sheet.setCenter({ x: 100, y: 0 });
    Object.assign(globalThis, { told });
  });
  await expect
    .poll(() => page.evaluate('told'))
    .toMatchObject({ extentchanged: [0, 100, 200, -100], tick: [expect.any(Number)] });
  // With the centre at 100 0, page position 110 80 is 110 20 on the map. Both pairs are told, and
  // they are those from before the zoom.
  await page.mouse.dblclick(110, 80);
  await page.waitForFunction('told.resolutionchanged');
  expect(await page.evaluate('told')).toMatchObject({
    click: [0, false, 110, 80, 110, 20, false],
    dblclick: [110, 80, 110, 20],
    resolutionchanged: [expect.any(Number), expect.any(Number), expect.any(Number)],
  });
});

test('a legend shows each kind, also before the first frame', async ({ page }) => {
  await page.evaluate(() => {
    const { Color, Element, GeometryFormatter, SimpleLineSymbol } = orvo.sfs;
    const { PictureMarkerSymbol, SimpleMarkerSymbol } = orvo.sfs;
    const color = Color.fromHex('#f00');
    const line = new SimpleLineSymbol({ color });
    const disc = new SimpleMarkerSymbol({ fillColor: color });
    // The drawing states no size of its own, and its path reaches so far that what is visible of
    // it is red.
    const drawing =
      '<svg xmlns="http://www.w3.org/2000/svg"><path d="M0 0h999v999H0" fill="red"/></svg>';
    const picture = new PictureMarkerSymbol({
      source: `data:image/svg+xml,${encodeURIComponent(drawing)}`,
    });
    const layer = new orvo.lys.ElementLayer({ name: 'plotLayer' });
    // The lines are the awkward cases for fitting into a small picture: one has no height, one no
    // width, and one is far larger than the rest.
    for (const [kind, symbol, wkt] of [
      ['level', line, 'LINESTRING(-8000 0,8000 0)'],
      ['upright', line, 'LINESTRING(0 0,0 80)'],
      ['long', line, 'LINESTRING(0 0,99000 99000)'],
      ['disc', disc, 'POINT(0 0)'],
      ['picture', picture, 'POINT(0 0)'],
    ] as const) {
      layer.add(new Element({ kind, symbol, geometry: GeometryFormatter.fromWKT(wkt) }));
    }
    // This map is never given an element of the page to draw into, so the legend can't lean on
    // anything that a frame prepares.
    const map = new orvo.maps.Map();
    map.addLayer(layer);
    const legend = new orvo.them.DefaultLegendBuilder({ map }).build('plotLayer')!;
    document.body.replaceChildren(...legend.items.map(({ svg }) => svg!));
    for (const { style } of document.body.children as never as HTMLElement[]) {
      Object.assign(style, { height: '30px' });
    }
  });
  // The pictures are stacked 30 pixels high, and each is sampled in its middle: row 0 at 15 15,
  // row 4 at 15 135.
  const places = [0, 1, 2, 3, 4].map(row => [`15 ${row * 30 + 15}`, '#ff0000']);
  await expectColors(page, Object.fromEntries(places));
});

test('a sheet is printed with its patterns', async ({ page }) => {
  await page.evaluate(async quarters => {
    const { Color, Element, SimpleFillSymbol } = orvo.sfs;
    const layer = new orvo.lys.ElementLayer();
    sheet.addLayer(layer);
    // In page positions this fills the upper half, 0 to 100, and leaves the lower half white for
    // the arrows.
    const geometry = new orvo.geom.Envelope({ minx: -100, miny: 0, maxx: 100, maxy: 100 });
    const symbol = new SimpleFillSymbol({ fillColor: new Color({ r: 255 }) });
    const element = new Element({ geometry, symbol });
    layer.add(element);
    const bar = { width: 60, height: 30, background: '#0000ff' };
    patterns.add(new orvo.carto.ScaleBar({ ...bar, x: 0, y: 50 }));
    const svg =
      '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M0 0h9v9H0z"/></svg>';
    const arrow = (drawing: string, x: number, opacity: number) => {
      const source = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
      const size = { width: 40, height: 40 };
      patterns.add(new orvo.carto.NorthArrow({ ...size, source, opacity, x, y: -50 }));
    };
    // Black at an opacity of 0.6 over white leaves 0.4 × 255 = 102, which is the #666666 expected
    // at 135 165.
    arrow(svg, 50, 0.6);
    arrow(quarters, -50, 1);
    // Only the first match is replaced, so the height stays 9 and the drawing is three times as
    // high as wide. In a box of 40 it is about 13 wide, from 93 to 107, so 90 150 stays white and
    // 100 150 is black.
    arrow(svg.replace('width="9"', 'width="3" viewBox="0 0 3 9"'), 0, 1);
    // A phone has no room for a whole sheet.
    document.getElementById('map')!.style.transform = 'scale(0.5)';
    // The print takes the place of the whole body and is sampled at full size, although the sheet
    // on the screen is scaled to half.
    await sheet.toHtml(printed => document.body.replaceChildren(printed));
    // Printing must leave the layer able to find its element; the error rejects the evaluation and
    // thereby fails the test.
    if (layer.hitTest(100, 20)?.element !== element) throw new Error('The element is not met');
  }, quarters);
  await expectColors(page, {
    '20 50': '#ff0000',
    '80 50': '#0000ff',
    '80 150': '#ffffff',
    '90 150': '#ffffff',
    '100 150': '#000000',
    '135 165': '#666666',
    '40 140': '#ff0000',
    '60 140': '#0000ff',
    '40 160': '#00ff00',
    '60 160': '#ffff00',
  });
});
