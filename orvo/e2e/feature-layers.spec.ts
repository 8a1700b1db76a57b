/*
 * Checks a feature layer in a real page by the colours it leaves on the map, by counts and by
 * recorded calls. Before each test the page gets its helpers as globals, because a function given
 * to page.evaluate is serialized and can't reach variables of the test. The tests then change the
 * layer inside the page and judge the result from outside. Map position 0 0 lies at pixel 100 100
 * with one unit per pixel, so a square made at x -60 is looked for at pixel 40 100.
 */
import type { Page } from '@playwright/test';
import type { Feature } from '../features/feature';
import { expect, expectColors, openMap, test } from './sdk';

declare global {
  var rooms: InstanceType<typeof orvo.lys.FeatureRenderLayer>;
  var fill: (color: string) => InstanceType<typeof orvo.sfs.SimpleFillSymbol>;
  /** Makes a square of 40 pixels on the horizontal axis of the map. */
  var room: (x: number, use: string) => Feature;
}

const [red, green, blue, white] = ['#ff0000', '#00ff00', '#0000ff', '#ffffff'];

test.beforeEach(async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { Color, Feature, Field, Fields, SimpleFillSymbol, Value } = orvo.sfs;
    globalThis.fill = color => {
      const fillColor = Color.fromHex(color);
      return new SimpleFillSymbol({ fillColor, borderColor: fillColor });
    };
    const fields = new Fields();
    fields.add(new Field({ name: 'use' }));
    globalThis.room = (x, use) => {
      const values = [Object.assign(new Value(), { value: use })];
      const geometry = new orvo.geom.Envelope({ minx: x - 20, miny: -20, maxx: x + 20, maxy: 20 });
      // The id is the x at which the room was made and doesn't follow the geometry: a room made at
      // 0 and moved to 60 is still found as '0'.
      return new Feature({ fields, values, geometry, objectId: x });
    };
    const [symbol, selectSymbol] = [fill('#f00'), fill('#00f')];
    globalThis.rooms = new orvo.lys.FeatureRenderLayer({ symbol, selectSymbol });
    map.addLayer(rooms);
  });
});

/**
 * White is expected where no feature is drawn.
 */
const show = (page: Page, ...colors: [left: string, middle: string, right: string]) =>
  expectColors(page, { '40 100': colors[0], '100 100': colors[1], '160 100': colors[2] });

test('features are drawn, selected, moved, found and removed', async ({ page }) => {
  const found = await page.evaluate(() => {
    const set = new orvo.sfs.FeatureSet();
    for (const x of [-60, 0]) set.add(room(x, 'office'));
    rooms.addFeatures(set);
    // Draws at once instead of in the next animation frame, since the hit test that follows works
    // on what is drawn.
    map.getMapControl().renderSync();
    rooms.select(rooms.hitTest(40, 100)!);
    const { minx, maxx, spatialReference } = rooms.getExtent();
    // The box is in map coordinates, while the hit test takes pixels. The room at -60 reaches from
    // -80 to -40 and meets the box; the one at 0 begins at -20 and doesn't.
    const box = new orvo.geom.Envelope({ minx: -100, miny: 0, maxx: -30, maxy: 10 });
    const boxed = rooms.boxSelect(box)!.map(({ feature }) => (feature as Feature).objectId);
    return [rooms.getCount(), minx, maxx, spatialReference, ...boxed];
  });
  expect(found).toEqual([2, -80, 20, 3857, -60]);
  await show(page, blue, red, white);
  await page.evaluate(() => {
    // A fresh Graphic around the same feature has to be enough, so the layer must match by the
    // feature and not by the Graphic that hitTest returned.
    rooms.unSelect(new orvo.lys.Graphic({ feature: rooms.get(0) as Feature }));
    const second = rooms.find('0')!.Feature as Feature;
    second.geometry = room(60, '').geometry;
    rooms.update(second);
  });
  await show(page, red, white, red);
  await page.evaluate(() => rooms.remove(rooms.get(0)!));
  await show(page, white, white, red);
  const order = await page.evaluate(() => {
    const set = new orvo.sfs.FeatureSet();
    for (const x of [-60, -10]) set.add(room(x, ''));
    rooms.addFeatures(set);
    // Both rooms leave one by one and return in one call. The room with id 0 stayed, so it comes
    // first and the others follow in the order of the set.
    for (const place of [0, 1]) rooms.remove(set.getFeature(place)!);
    rooms.addFeatures(set);
    return (rooms.features as Feature[]).map(({ objectId }) => objectId);
  });
  expect(order, 'what comes back together').toEqual([0, -60, -10]);
});

test('renderers choose symbols, or draw by themselves', async ({ page }) => {
  const told = await page.evaluate(() => {
    const told: unknown[] = [];
    for (const [x, use] of [
      [-60, 'office'],
      [0, 'store'],
      [60, 'garage'],
    ] as const) {
      rooms.add(room(x, use));
    }
    const drawing = {
      // With canRender false the renderer draws by itself: render is called once for each feature
      // and, through void, hands back nothing that could pass for a symbol.
      canRender: () => false,
      render: (feature: object) => void told.push((feature as Feature).objectId),
      unRender: () => void told.push('off'),
      show: (visible: boolean) => void told.push(visible),
    };
    rooms.render(drawing);
    rooms.setVisible(false);
    rooms.setVisible(true);
    rooms.unRender(drawing);
    // After unRender the renderer must hear nothing more, so this call adds no second true to the
    // record.
    rooms.setVisible(true);
    const symbols = [fill('#0f0'), fill('#00f')] as const;
    rooms.render({
      ...drawing,
      canRender: () => true,
      render: feature => symbols[(feature as Feature).objectId === 0 ? 0 : 1],
    });
    return told;
  });
  expect(told).toEqual([-60, 0, 60, false, true, 'off']);
  await show(page, blue, green, blue);
  await page.evaluate(() => rooms.render('use', { store: fill('#f00'), default: fill('#0f0') }));
  await show(page, green, red, green);
  await page.evaluate(() => {
    // Where the function gives undefined and the table is empty, a room isn't drawn, hence white
    // for 'office' and 'store'.
    rooms.render('use', {}, feature =>
      feature.getValue('use') === 'garage' ? fill('#f00') : undefined,
    );
  });
  await show(page, white, white, red);
});

test('a site of several parts has one name, in the largest', async ({ page }) => {
  await page.evaluate(() => {
    const { Color, CurrencySymbol, SimpleFillSymbol, TextSymbol } = orvo.sfs;
    const part = (x: number, half: number) => [
      [
        [x - half, -half],
        [x + half, -half],
        [x + half, half],
        [x - half, half],
        [x - half, -half],
      ],
    ];
    // The parts cover -95 to -65, -35 to 35 and 40 to 80, so they don't touch and the middle one
    // is the largest.
    const coordinates = [part(-80, 15), part(0, 35), part(60, 20)];
    // The name is a full block, so the pixel in its middle is solid text colour and not a gap
    // between strokes.
    const site = room(0, '█');
    site.geometry = orvo.geom.GeometryFormatter.fromJson({ type: 'MultiPolygon', coordinates });
    rooms.add(site);
    const foreground = new Color({ r: 255 });
    const text = { fontSize: 20, fontFamilyName: 'sans-serif', foreground, borderThickness: 0 };
    const symbol = new CurrencySymbol({
      fillSymbol: new SimpleFillSymbol({ fillColor: new Color({ b: 255 }) }),
      textSymbol: new TextSymbol(text),
    });
    rooms.render(new orvo.render.SimpleRenderer({ symbol, showLabel: true, labelField: 'use' }));
  });
  // Pixel 80 100 is x -20, inside the largest part but beside the name.
  await expectColors(page, { '20 100': blue, '80 100': blue, '100 100': red, '160 100': blue });
});

test('charts come, move and go with their features', async ({ page }) => {
  const shown = await page.evaluate(() => {
    const { ChartRenderer, PieChart } = orvo.render;
    const chartTemplate = new PieChart({ fields: [{ name: 'use', alias: 'Use' }] });
    const charts = new ChartRenderer({ chartTemplate, map, resize: true });
    const group = new orvo.lys.GroupLayer({ layers: [new orvo.lys.FeatureLayer()] });
    const [layer] = group.groupLayers as (typeof rooms)[];
    map.addLayer(group);
    const places = () =>
      charts.charts
        .filter(({ value }) => value.canvas.style.display !== 'none')
        .map(({ element }) => element.getPosition()![0]);
    const shown = [];
    const [one, other] = [room(-60, '1'), room(0, '2')];
    layer!.add(one);
    layer!.render(charts);
    // Added after the renderer was set, and must still get its chart.
    layer!.add(other);
    shown.push(places());
    // With an islet that was simplified to a line.
    const parts = '(40 0,80 0,80 20,40 20,40 0),(90 0,95 0,90 0)';
    // The square's middle is x 60. Were the flat second ring counted, the extent from 40 to 95
    // would put it at 67.5.
    one.geometry = orvo.geom.GeometryFormatter.fromWKT(`polygon(${parts})`);
    layer!.update(one);
    layer!.remove(other);
    layer!.render(charts);
    shown.push(places());
    group.setVisible(false);
    shown.push(places());
    group.setVisible(true);
    shown.push(places());
    map.removeLayer(group);
    shown.push(places());
    layer!.clear();
    return [...shown, map.events.extentchanged!.length, map.map.getOverlays().getLength()];
  });
  expect(shown).toEqual([[-60, 0], [60], [], [60], [], 0, 0]);
});

test('what was asked for before the layer was emptied stays away', async ({ page }) => {
  const answers: (() => void)[] = [];
  await page.route('**/wfs/find**', async route => {
    // Each request waits until the test calls its entry in answers, so the test decides when and
    // in which order the replies arrive.
    await new Promise<void>(answer => answers.push(answer));
    const fields = { $type: 'Fields', fields: [{ $type: 'Field', name: 'shape', dataType: 102 }] };
    const properties = [{ $type: 'GeometryProperty', geometry: { $type: 'Point', x: 0, y: 0 } }];
    const entities = [{ $type: 'GFeature', properties }];
    await route.fulfill({ json: { $type: 'GFeatureCollection', fields, entities } });
  });
  await page.evaluate(() => {
    const source = new orvo.carto.WFS({ url: '/wfs', name: 'rooms' });
    rooms.setSource(source);
    map.removeLayer(rooms);
    map.addLayer(rooms);
    rooms.setSource(source);
  });
  // Both questions have to be open before the first is answered. If the outdated answer counted
  // too, the layer would end with two features instead of one.
  await expect.poll(() => answers.length).toBe(2);
  for (const answer of answers) {
    // The wait begins before the reply is released, so the response can't slip by.
    const answered = page.waitForResponse(/wfs/);
    answer();
    await (await answered).finished();
  }
  await expect.poll(() => page.evaluate('rooms.getCount()')).toBe(1);
});

test('a feature service fills the layer', async ({ page }) => {
  const [answer, filter] = await page.evaluate(() => {
    const { Field, Fields, GFeature, GFeatureCollection } = orvo.sfs;
    const fields = new Fields();
    fields.add(new Field({ name: 'shape', dataType: 104 }));
    const entities = [-60, 0, 60].map(x => {
      const entity = new GFeature({ fields });
      // The middle entity, with x 0, gets no geometry. The layer leaves it out, which gives the
      // white middle and the count of 2 below.
      if (x) entity.setGeometry(room(x, '').geometry!);
      return entity;
    });
    const collection = new GFeatureCollection({ fields, entities });
    collection.unReset();
    return [
      JSON.stringify(collection),
      JSON.stringify(new orvo.ows.GQueryFilter({ where: 'a=1' })),
    ];
  });
  await page.route('**/wfs/find**', route => route.fulfill({ body: answer }));
  // The wait comes first in the list, so it is already listening when the source sends its
  // request.
  const [request] = await Promise.all([
    page.waitForRequest(/wfs/),
    page.evaluate(() => {
      const filter = new orvo.ows.GQueryFilter({ where: 'a=1' });
      const source = { url: '/wfs', name: 'rooms', token: 'secret', filter };
      rooms.setSource(new orvo.carto.WMTS(source as object));
      rooms.setSource(new orvo.carto.WFS(source));
    }),
  ]);
  expect(request.url()).toMatch(/\/wfs\/find\?layerName=rooms$/);
  expect(request.postData()).toBe(filter);
  expect(await request.headerValue('authorization')).toBe('secret');
  await show(page, red, white, red);
  expect(await page.evaluate('rooms.getCount()')).toBe(2);
});
