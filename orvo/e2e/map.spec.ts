/*
 * Drives a map in a browser page and checks it from outside: by the events it tells, its centre
 * and resolution, the colours on the screen and the files it saves. Before each test openMap
 * prepares the page, and the tests find the map there as a global. Its view is 200 pixels square
 * with (0, 0) in the middle and one unit to a pixel, and most of the expected numbers rest on
 * that. Code given to page.evaluate runs in the page and shares only globals with later calls.
 * Drawing and animation lag behind the calls, which is why many checks poll.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { expect, expectColors, openMap, test } from './sdk';

declare global {
  // Puts a picture marker at (x, 0). Like label it is set by the test of pictures from elsewhere,
  // and is global so that later page.evaluate calls can reach it.
  var mark: (x: number, source: string) => void;
  /** Shows a picture over the map. */
  var label: (source: string) => void;
}

test.beforeEach(({ page }) => openMap(page));

/** Has the map saved as a picture, and shows that in place of the page. */
async function showSaved(page: Page, save: () => Promise<void>) {
  // Waiting starts before the save does, since a download that began earlier would be missed. A
  // save that fails also ends the test at once, not when the waiting times out.
  const [download] = await Promise.all([page.waitForEvent('download'), page.evaluate(save)]);
  const picture = await readFile(await download.path(), 'base64');
  // The picture has three pixels to one of the map, so at a third of its size the colours can be
  // checked at the map's own coordinates.
  await page.setContent(
    `<body style="margin: 0"><img style="zoom: calc(1 / 3)" src="data:;base64,${picture}">`,
  );
}

test('the tool hears of the pointer and the keys first, then the listeners', async ({ page }) => {
  await page.evaluate(() => {
    const heard: unknown[][] = [];
    Object.assign(globalThis, { heard });
    const tell =
      (who: string) =>
      (...values: unknown[]) =>
        heard.push([who, ...values]);
    for (const name of ['click', 'mousedown', 'mouseup', 'keydown']) map.on(name, tell(name));
    // Whatever method name the map asks for, it gets a recorder under that name. So the list shows
    // which methods are called, and when, without naming them here.
    const tool = new Proxy({}, { get: (_, name) => tell(`tool ${String(name)}`) });
    map.currentTool(tool as never);
  });
  await page.mouse.click(110, 80);
  await page.keyboard.press('Shift+A');
  // Pixel (110, 80) is 10 to the right of the middle (100, 100) and 20 above it, which makes the
  // place (10, 20), as y grows upwards.
  const pointer = [0, false, 110, 80, 10, 20, false];
  // Moves and released keys are left out, as the mouse also has to move to the place. Shift+A
  // arrives as two keys, 16 and then 65, both with the shift flag set.
  await expect
    .poll(() => page.evaluate('heard.filter(([who]) => !/Move|keyup|KeyUp/.test(who))'))
    .toEqual([
      ['tool onMouseDown', ...pointer],
      ['mousedown', ...pointer],
      ['tool onMouseUp', ...pointer],
      ['mouseup', ...pointer],
      ['tool onMouseClick', ...pointer],
      ['click', ...pointer],
      ['tool onKeyDown', 16, true],
      ['keydown', 16, true],
      ['tool onKeyDown', 65, true],
      ['keydown', 65, true],
    ]);
});

test('a map that is moved out of its world comes back to the edge', async ({ page }) => {
  await page.evaluate(() => {
    const bounds: number[][] = [];
    map.on('extentchanged', (...values) => bounds.push(values));
    map.setCenter({ x: 30_000_000, y: 5 });
    Object.assign(globalThis, { bounds });
  });
  // The edge is half the width of the Web Mercator world, pi times 6378137. The y of 5 was inside
  // and stays.
  await expect.poll(() => page.evaluate(() => map.getCenter())).toEqual([20037508.342789244, 5]);
  // Drawing now lets an event that waits for the next frame arrive before the list is read. Its
  // one entry, as left, top, right and bottom, is the extent around (30000000, 5); the way back to
  // the edge adds none.
  await page.evaluate(() => map.getMapControl().renderSync());
  expect(await page.evaluate('bounds')).toEqual([[29_999_900, 105, 30_000_100, -95]]);
});

test('a place is shown at a whole zoom level, with a margin', async ({ page }) => {
  const shown = await page.evaluate(() => {
    const { Envelope, Point } = orvo.geom;
    const box = new Envelope({ minx: 0, miny: 0, maxx: 1000, maxy: 500 });
    // 1000 units on 200 pixels need a resolution of 5. Level 15 has about 4.78 and would take 209
    // pixels, so the box is shown at level 14 with about 9.55.
    map.pan(box);
    const atLevel = [map.getZoomLevel(), map.getCenter()];
    // Without margins, and with levels in between allowed, the box fills the width exactly: 1000 /
    // 200 = 5.
    map.pan(box, [0, 0, 0, 0], false);
    const exact = map.getResolution();
    map.pan(new Point({ x: 7, y: 8 }));
    // An empty geometry gives no place to go to, and must leave the view at the point before.
    map.pan(new orvo.geom.Polyline());
    return [atLevel, exact, map.getZoomLevel(), map.getCenter()];
  });
  expect(shown).toEqual([[14, [500, 250]], 5, 24, [7, 8]]);
});

test('a map that is led somewhere while it is hidden shows the place when it is seen', async ({
  page,
}) => {
  // Returns once the map itself has the given width, which is 0 when hidden. Going on earlier
  // would lead a map that still counts on its old size.
  const show = (display: string, width: number) =>
    page.evaluate(
      async ([display, width]) => {
        document.getElementById('map')!.style.display = display;
        // The map hears of its new size a little later.
        while (map.getMapControl().getSize()?.[0] !== width) {
          await new Promise(requestAnimationFrame);
        }
      },
      [display, width] as const,
    );
  const led = async (extent: number[], thenTo?: number) => {
    await show('none', 0);
    await page.evaluate(
      ([[minx, miny, maxx, maxy], thenTo]) => {
        map.pan(new orvo.geom.Envelope({ minx, miny, maxx, maxy }), [0, 0, 0, 0], false);
        if (thenTo) map.setCenter({ x: thenTo, y: 0 });
      },
      [extent, thenTo] as const,
    );
    await show('', 200);
    return page.evaluate(() => [map.getCenter(), map.getResolution()]);
  };
  expect(await led([0, 0, 1000, 500])).toEqual([[500, 250], 5]);
  // An extent of 400 units would need a resolution of 2. It stays 5 from the case before, so a
  // later setCenter takes the place of the extent that was still waiting for a size.
  expect(await led([0, 0, 400, 400], 70)).toEqual([[70, 0], 5]);
});

test('interactions stop and come back, each once', async ({ page }) => {
  // Filters a fixed list of names, so it shows neither the map's own order nor an interaction that
  // is in there twice.
  const names = () =>
    page.evaluate(() =>
      (['select', 'dragPan', 'mouseWheelZoom', 'doubleClickZoom', 'keyboardPan'] as const).filter(
        name => map.interactions.includes(map[name]),
      ),
    );
  const all = await names();
  expect(all).toEqual(['dragPan', 'mouseWheelZoom', 'doubleClickZoom', 'keyboardPan']);
  await page.evaluate(() => {
    // Resuming single interactions while the whole set is removed must not put them back on the
    // map.
    map.stopDragPan();
    map.removeInteractions();
    map.resumeDragPan();
    map.resumeDbClick();
  });
  expect(await names()).toEqual([]);
  await page.evaluate(() => {
    map.resumeInteractions();
    map.resumeDragPan();
    map.resumeDragPan();
    map.setClusterScatter(true);
  });
  await expect.poll(names).toEqual(['select', ...all]);
  // These are the five named ones and one that the list of names leaves out. A drag that was
  // resumed twice and entered twice would make 7.
  expect(await page.evaluate('map.interactions.length')).toBe(6);
  await page.evaluate(() => {
    // The scatter is turned off while the interactions are away, so select must not return with
    // the rest.
    map.removeInteractions();
    map.setClusterScatter(false);
    map.resumeInteractions();
  });
  await expect.poll(names).toEqual(all);
});

test('a cluster under the mouse shows its members in their places', async ({ page }) => {
  await page.evaluate(() => {
    const { Color, Element, SimpleMarkerSymbol } = orvo.sfs;
    // Makes a disc on a layer of its own and returns that layer with the feature made for the
    // element. The layers of the two members are never added to the map, so what is seen of them
    // comes through the cluster.
    const disc = (x: number, color: string) => {
      const fillColor = Color.fromHex(color);
      const symbol = new SimpleMarkerSymbol({ size: 10, fillColor, borderColor: fillColor });
      const element = new Element({ geometry: new orvo.geom.Point({ x }), symbol });
      const layer = new orvo.lys.ElementLayer();
      layer.add(element);
      return { layer, feature: layer.lookup(element)! };
    };
    const cluster = disc(0, '#0f0');
    const members = [disc(-40, '#f00'), disc(40, '#00f')].map(({ feature }) => feature);
    cluster.feature.setProperties({ features: members, radius: 50 });
    map.addLayer(cluster.layer);
    map.setClusterScatter(true);
  });
  await expectColors(page, { '100 100': '#00ff00', '60 100': '#ffffff' });
  await page.mouse.move(101, 100);
  await expectColors(page, { '60 100': '#ff0000', '140 100': '#0000ff', '100 100': '#ffffff' });
});

test('the map is saved as a picture and as a page', async ({ page }) => {
  await page.evaluate(() => {
    const symbol = new orvo.sfs.SimpleFillSymbol({ fillColor: new orvo.sfs.Color({ r: 255 }) });
    const layer = new orvo.lys.VectorLayer({ symbol });
    map.addLayer(layer);
    layer.add(new orvo.geom.Envelope({ minx: -100, miny: 0, maxx: 100, maxy: 100 }));
  });
  // Works like showSaved, but gives the file's name and bytes to the test and leaves the map in
  // the page for the next save.
  const saved = async (save: () => unknown) => {
    const [download] = await Promise.all([page.waitForEvent('download'), page.evaluate(save)]);
    const bytes = await readFile(await download.path());
    return { name: download.suggestedFilename(), bytes };
  };
  // One pixel of the map becomes a millimetre, and 200 * 72 / 25.4 is 566.9 points. Reading the
  // bytes as latin1 gives one character for each, so a pattern can search the binary file.
  const pdf = await saved(() => map.exportPDF('plan'));
  expect(pdf.name).toBe('plan.pdf');
  // In points: 200 mm.
  expect(pdf.bytes.toString('latin1')).toMatch(/MediaBox \[0 0 566\.9\d* 566\.9\d*\]/);
  const resize = (size: string) =>
    page.evaluate(size => {
      document.getElementById('map')!.style.cssText = size;
      // Makes the map take the new size now, before the next save begins.
      map.getMapControl().updateSize();
    }, size);
  // At a millimetre a pixel this would be 6350 mm wide. Scaled by 0.8 it is 5080 mm, or 14400
  // points, and the height shrinks alike from 50 to 40 mm.
  await resize('width: 6350px; height: 50px');
  const widest = await saved(() => map.exportPDF('wall'));
  // No page is longer than 5080 mm: here it is 40 mm high.
  expect(widest.bytes.toString('latin1')).toMatch(/MediaBox \[0 0 14400\.\d* 113\.3\d*\]/);
  await resize('width: 200px; height: 200px');

  const { name, bytes } = await saved(() => {
    const { ChartRenderer, PieChart } = orvo.render;
    const fields = [{ name: 'a', alias: 'A' }];
    const options = { type: 0, radius: '100%', color: ['#0000ff'] };
    const style = { width: '80px', height: '80px' };
    const chartTemplate = new PieChart({ fields, options, style });
    // The chart of 80 pixels is placed at (0, -50), which is pixel (100, 150), so the blue
    // expected at (80, 140) falls inside it.
    const feature = { geometry: new orvo.geom.Point({ y: -50 }), getValue: () => 3 };
    new ChartRenderer({ map, chartTemplate }).render(feature as never);
    // This element stays busy for good, and the picture has to come all the same.
    const progress = Object.assign(document.createElement('i'), { ariaBusy: 'true' });
    document.getElementById('map')!.append(progress);
    // The chart takes a second to grow.
    return map.export('图纸', 'jpg');
  });
  expect(name).toBe('图纸.jpg');
  await page.setContent(
    `<body style="margin: 0"><img width="200" src="data:;base64,${bytes.toString('base64')}">`,
  );
  await expectColors(page, { '50 50': '#ff0000', '50 150': '#ffffff', '80 140': '#0000ff' });
});

test('a map that still turns is saved as it will be, with what was just added', async ({
  page,
}) => {
  await showSaved(page, async () => {
    const symbol = new orvo.sfs.SimpleFillSymbol({ fillColor: new orvo.sfs.Color({ r: 255 }) });
    const layer = new orvo.lys.VectorLayer({ symbol });
    map.addLayer(layer);
    // Draws once before the changes, so a save of that frame would show neither the turn nor the
    // rectangle.
    map.getMapControl().renderSync();
    map.rotate(90);
    layer.add(new orvo.geom.Envelope({ minx: -100, miny: 0, maxx: 100, maxy: 100 }));
    await map.export('plan');
  });
  // The rectangle fills the upper half, and a quarter turn brings it to the right half. Without
  // the turn (150, 190) would be white.
  await expectColors(page, { '150 10': '#ff0000', '150 190': '#ff0000', '50 100': '#ffffff' });
});

test('a map in full screen is saved whole, with boxes that came with an animation', async ({
  page,
}) => {
  // The box fades in from nothing, so a picture that caught the animation at its start would lack
  // it.
  await page.addStyleTag({
    content: '.tip { animation: come 0.1s } @keyframes come { from { opacity: 0 } }',
  });
  await showSaved(page, async () => {
    const tips = new orvo.ext.TooltipWare({ map });
    const content = '<p style="width: 40px; height: 40px; margin: 0; background: #00f">';
    // This is 300 units below the middle, while the small map ends at -100. The box gets into the
    // picture only if the whole screen is saved.
    const anchor = { x: 100, y: -300 };
    tips.add(new orvo.ext.Tooltip({ className: 'tip', content, anchor }));
    await document.getElementById('map')!.requestFullscreen();
    await map.export('plan');
  });
  await expectColors(page, { '315 742': '#0000ff', '275 742': '#ffffff' });
});

test('pictures from elsewhere are saved with the map, if their server lets them', async ({
  page,
}) => {
  const body =
    '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M0 0h9v9H0"/></svg>';
  // The open server lets any page read its pictures, the closed one names another origin. The
  // browser shows both, but lets the page read the data of the open one alone.
  await page.route('http://*.elsewhere/', route => {
    const allowed = route.request().url().includes('open') ? '*' : 'http://another';
    const headers = { 'access-control-allow-origin': allowed };
    return route.fulfill({ body, headers, contentType: 'image/svg+xml' });
  });
  await page.evaluate(() => {
    const layer = new orvo.lys.ElementLayer();
    map.addLayer(layer);
    globalThis.mark = (x, source) => {
      const symbol = new orvo.sfs.PictureMarkerSymbol({ source, width: 18, height: 18 });
      layer.add(new orvo.sfs.Element({ geometry: new orvo.geom.Point({ x }), symbol }));
    };
    mark(0, 'http://open.elsewhere/');
    const patterns = new orvo.lys.PatternLayer({ map });
    globalThis.label = source => {
      // Clearing leaves one label at a time. It also removes the two unseen pictures added below,
      // which therefore take part in the first save only.
      patterns.clear();
      patterns.add(new orvo.carto.PictureLabel({ source, x: 0, y: 50, width: 18, height: 18 }));
    };
    label('http://missing/');
    // Nobody sees these.
    const closed = '<img src="http://closed.elsewhere/" width="18" height="18">';
    patterns.add({ id: 'hidden', x: 0, y: 0, toHtml: () => `<p hidden>${closed}</p>` });
    patterns.add({ id: 'away', x: 5000, y: 0, toHtml: () => closed });
  });
  await expectColors(page, { '100 100': '#000000' });
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.evaluate(() => map.export('plan', 'png')),
  ]);
  // Read now but shown at the end, because showing it replaces the map that the refusals still
  // need.
  const picture = await readFile(await download.path(), 'base64');
  const refused = () =>
    expect(page.evaluate(() => map.export('plan', 'png'))).rejects.toThrow(/may not read/);
  await page.evaluate(() => label('http://closed.elsewhere/'));
  await refused();
  await page.evaluate(() => {
    // With the closed label gone, the marker on the layer must be enough to have the save refused.
    label('http://missing/');
    mark(50, 'http://closed.elsewhere/');
  });
  await expectColors(page, { '150 100': '#000000' });
  await refused();
  await page.setContent(`<body style="margin: 0"><img width="200" src="data:;base64,${picture}">`);
  await expectColors(page, { '100 100': '#000000', '100 50': '#ffffff' });
});

test('a map that is told an extent opens on it, and its buttons zoom', async ({ page }) => {
  // The map fills it.
  await page.setViewportSize({ width: 200, height: 200 });
  await page.evaluate(() => {
    document.getElementById('map')!.replaceChildren();
    // 200 units on 200 pixels give a resolution of 1, which lies between two whole levels. The map
    // must open on it all the same.
    const extent = [1000, 2000, 1200, 2200];
    const extents = { defaultExtent: extent, fullExtent: extent };
    globalThis.map = new orvo.maps.Map({ ...extents, srid: 3857, maxZoom: 20 });
    // Two levels are a factor of 4: the 200 units shrink to 50 around the middle 1100, so the left
    // edge moves from 1000 to 1075.
    map.addControl(new orvo.control.ZoomControl({ delta: 2, duration: 1 }) as never);
    map.init({ targetId: 'map' });
  });
  const shown = () =>
    page.evaluate(() => {
      const { minx, miny, spatialReference } = map.getExtent();
      return [minx, miny, spatialReference].map(value => Math.round(value!));
    });
  expect(await shown()).toEqual([1000, 2000, 3857]);
  await page.getByTitle('Zoom in').click();
  await expect.poll(shown).toEqual([1075, 2075, 3857]);
  await page.getByTitle('Zoom out').click();
  await expect.poll(shown).toEqual([1000, 2000, 3857]);
  await page.evaluate(() => {
    // On half the pixels the same extent needs twice the resolution, so fullExtent has to reckon
    // with the new size.
    map.setViewSize(100, 100);
    map.fullExtent();
  });
  expect(await shown()).toEqual([1000, 2000, 3857]);
});
