/*
 * Checks what the measuring and identifying tools tell in their tooltips, and what they ask of the
 * server. The setup answers measuring requests with fixed numbers, opens the map and gives the
 * host real service clients that point at the page's own origin. Tests then start a tool, press
 * places on the map and read the overlays back as lists of lines. Pixel x,y is map point
 * x-100,100-y. Answers come asynchronously, so most results are polled.
 */
import type { Page } from '@playwright/test';
import { hands } from './hand';
import { expect, test } from './sdk';
import { openTools } from './tools';

/** The measuring service answers the same for whatever it gets. */
test.beforeEach(async ({ page }) => {
  await page.route('**/wtms/*', route => {
    // The numbers try the units: 1234.5 is told as 1.23km, 999.6 is rounded to 1000m without
    // changing to kilometres, and 2,500,000 becomes 2.50km².
    const answers = {
      length2D: 1234.5,
      area2D: { $type: 'AreaLengthResult', length: 999.6, area: 2_500_000 },
    };
    // The last part of the address is the method's name, so a request to /wtms/area2D gets the
    // area's answer.
    const method = route.request().url().split('/').at(-1) as keyof typeof answers;
    return route.fulfill({ json: answers[method] });
  });
  await openTools(page);
  await page.evaluate(() => {
    const client = { url: location.origin, http: new orvo.core.RestHttp() };
    const deserializer = new orvo.core.Deserializer();
    host.WTMSService = new orvo.ows.RestWTMSService({ ...client, deserializer });
    host.WMSService = new orvo.ows.RestWMSService({ ...client, deserializer });
  });
});

/** The tooltips on the map, line by line; the first line is the title. */
const tooltips = (page: Page) =>
  page.evaluate(() =>
    map
      .getMapControl()
      .getOverlays()
      .getArray()
      .map(overlay => {
        // Matches come in document order, whatever the selector's order. Taking the title apart
        // makes an overlay without any match throw, where it would otherwise pass as an empty
        // list.
        const [title, ...lines] = overlay.getElement()!.querySelectorAll('.div-header1, label');
        return [title, ...lines].map(line => line!.textContent);
      }),
  );

/**
 * With several tooltips open, last() picks one; a locator that matches more than one button would
 * refuse to click.
 */
const close = (page: Page) => page.locator('.div-header1 button').last().click();

type Place = [x: number, y: number];

/**
 * For each shape, the places to press and the lines to expect. Pixel 182,160 is map point 82,-60.
 * The polyline's last place is pressed twice, while the circle is measured after its second press.
 */
const measured: Record<'Point' | 'Polyline' | 'Circle', [Place[], told: string[]]> = {
  // The tooltip opens with the button that closes it under the pointer.
  Point: [[[182, 160]], ['坐标测量', 'X:82.000000', 'Y:-60.000000']],
  Polyline: [
    [
      [20, 20],
      [60, 20],
      [60, 20],
    ],
    ['长度测量', '长度:1.23km'],
  ],
  Circle: [
    [
      [60, 60],
      [60, 80],
    ],
    ['面积测量', '周长:1000m', '面积:2.50km²'],
  ],
};

for (const [name, handOf] of Object.entries(hands)) {
  test(`what is drawn with a ${name} is measured, and stays until its tooltip is closed`, async ({
    page,
  }) => {
    // The shapes share one page, so each has to leave the layer and the overlays empty for the
    // next.
    for (const [shape, [presses, told]] of Object.entries(measured)) {
      await page.evaluate(
        shape => {
          // The template's geometry decides what the tool draws. The shape's name is passed as an
          // argument, because the function can't reach the loop's variable from the page.
          const geometry = new orvo.sfs[shape]();
          const templateElement = new orvo.sfs.Element({ geometry });
          use(new orvo.basic.MeasureTool({ layer, drawLayer, templateElement }));
        },
        shape as keyof typeof measured,
      );
      await handOf(page).press(...presses);
      await expect.poll(() => tooltips(page)).toEqual([told]);
      // The drawing lies on the layer while its tooltip is open and leaves with it.
      expect(await page.evaluate('layer.getCount()')).toBe(1);
      await close(page);
      expect(await page.evaluate('layer.getCount()')).toBe(0);
    }
  });
}

test('a pressed element tells its size and its names', async ({ page }) => {
  await page.evaluate(() => {
    const { Element, Envelope, SimpleFillSymbol } = orvo.sfs;
    const geometry = new Envelope({ minx: -90, maxx: -50, miny: 50, maxy: 90 });
    const symbol = new SimpleFillSymbol();
    // The name contains markup on purpose: had the tooltip read it as HTML, its text would be just
    // Hall.
    layer.add(new Element({ id: 'a7', name: '<b>Hall</b>', geometry, symbol }));
    use(new orvo.basic.IdentifyElementTool());
  });
  // The element covers pixels 10 to 50. Pressing it twice must still give one tooltip and one
  // selected element.
  await hands.mouse(page).press([20, 20], [20, 20]);
  const told = [
    '元素识别',
    '周长: 1000m',
    '面积: 2.50km²',
    'id: a7',
    'name: <b>Hall</b>',
    'kind: ',
  ];
  await expect.poll(() => tooltips(page)).toEqual([told]);
  expect(await page.evaluate('selection.getCount()')).toBe(1);
  await close(page);
  expect(await page.evaluate('selection.getCount()')).toBe(0);
});

test('of what is larger than the map, the box opens where it was pressed', async ({ page }) => {
  await page.evaluate(() => {
    const { Element, Envelope, SimpleFillSymbol } = orvo.sfs;
    for (const west of [-900, 10]) {
      // The boxes reach from -900 to -10 and from 10 to 900, but the map shows only -100 to 100.
      // Their centres, at -455 and 455, are out of sight.
      const geometry = new Envelope({ minx: west, maxx: west + 890, miny: -90, maxy: 90 });
      layer.add(new Element({ geometry, symbol: new SimpleFillSymbol() }));
    }
    host.WTMSService = {
      // setTimeout hands its third argument to tell, so the western box is answered after 500 ms
      // and the eastern one at once.
      area2D: ({ minx }: { minx: number }) =>
        // The first answer comes last.
        new Promise(tell => setTimeout(tell, minx < 0 ? 500 : 0, { length: 1, area: 1 })),
    } as never;
    use(new orvo.basic.IdentifyElementTool());
  });
  await hands.mouse(page).press([20, 30], [120, 130]);
  const places = () =>
    page.evaluate(() => {
      const boxes = map.getMapControl().getOverlays().getArray();
      return boxes.map(box => box.getPosition()!.join(' '));
    });
  // The overlays stand in the order of the answers, yet each is where its own press was: 120,130
  // is 20,-30 and 20,30 is -80,70.
  await expect.poll(places).toEqual(['20 -30', '-80 70']);
});

test('a feature tells its values, whether it is pressed or named by the host', async ({ page }) => {
  await page.evaluate(() => {
    const { Feature, Field, Fields, Point, SimpleMarkerSymbol } = orvo.sfs;
    const fields = new Fields();
    // The field shape gets no line in the tooltip; pressure has no value and is told with an empty
    // one.
    for (const name of ['code', 'shape', 'pressure', 'built']) fields.add(new Field({ name }));
    const feature = new Feature(fields);
    feature.setValue('code', 'H-12');
    feature.setValue('built', new Date('2018-02-21T09:11:42Z'));
    feature.geometry = new Point({ x: -50, y: 50, spatialReference: 4490 });
    const hydrants = new orvo.lys.FeatureLayer({ symbol: new SimpleMarkerSymbol({ size: 20 }) });
    map.addLayer(hydrants);
    hydrants.add(feature);
    // Capitals reveal which texts pass through the host's localisation: the field code is told as
    // CODE.
    host.localize = { localization: (text: string) => text.toUpperCase() };
    use(new orvo.basic.IdentifyFeatureTool(), { layer: hydrants, feature });
  });
  // The time was given in UTC and is told eight hours later: 09:11:42 becomes 17:11:42.
  const values = ['CODE: H-12', 'PRESSURE: ', 'BUILT: 2018/2/21 17:11:42'];
  const told = ['要素识别', ...values, '经度: -50.0000', '纬度: 50.0000'];
  expect(await tooltips(page)).toEqual([told]);
  await close(page);
  await hands.finger(page).press([50, 50]);
  expect(await tooltips(page)).toEqual([told]);
});

test('the map’s server is asked once what lies under the pointer', async ({ page }) => {
  const asked: URL[] = [];
  await page.route(/wms\?/, route => {
    asked.push(new URL(route.request().url()));
    // The first request is answered, later ones are cut off, which gives the second half of the
    // test its failure.
    return asked.length > 1
      ? route.abort()
      : route.fulfill({ json: { $type: 'FeatureInfo', featureInfos: [] } });
  });
  // The handle refers to the array in the page, so each jsonValue() also shows what was pushed
  // since.
  const told = await page.evaluateHandle(() => {
    const told: unknown[] = [];
    const note = (name: string) => (value?: unknown) => void told.push(value ?? name);
    host.progress = { show: note('show'), close: note('close'), status: () => false };
    host.promptbox = { error: note('error'), notify: note('notify') };
    const showView = {
      activeView(shown: { layer?: object; featureInfoResult?: object }) {
        // Identity is compared in the page, because jsonValue() hands out copies.
        told.push([shown.layer === layer, shown.featureInfoResult]);
      },
      displayView() {},
    };
    const tool = new orvo.basic.IdentifyBaseMapTool({
      ...{ layerId: 'plan', layers: 'city', featureCount: 5, srs: 'EPSG:3857' },
      ...{ format: 'image/png', showView },
    });
    use(tool);
    return told;
  });
  const { press } = hands.mouse(page);
  await press([20, 30], [40, 40]);
  const found = ['show', [true, expect.objectContaining({ featureInfos: [] })], 'close'];
  await expect.poll(() => told.jsonValue()).toEqual(found);
  // Two presses, one request: it carries the first press, in pixels and not as map point -80.
  expect(asked.map(({ searchParams }) => searchParams.get('X'))).toEqual(['20']);
  expect(Object.fromEntries(asked[0]!.searchParams)).toMatchObject({
    ...{ QUERY_LAYERS: 'city', Layers: 'city', WIDTH: '200', HEIGHT: '200', Y: '30' },
    ...{ BBOX: '-100,-100,100,100', FEATURE_COUNT: '5' },
  });

  // Activating the tool again lets it ask anew. The progress must also be closed after a failure.
  await page.evaluate(() => host.commandNotify!.activeCommand('tool'));
  await press([20, 30]);
  await expect
    .poll(() => told.jsonValue())
    .toEqual([...found, 'show', '调用要素识别服务异常', 'close']);
});
