/*
 * Checks the tools that deal with addresses: one asks a service about a pressed place, others
 * start a search around a drawn place, pick a found address and clear up. A route in the test
 * answers for the service, and host and view push what they hear onto told, whose order is thus
 * the order of calls. The steps of the second test build on one another: the last one clears what
 * the earlier ones put on the layer and in the selection.
 */
import { Point } from '../geometry/point';
import type { IShowView } from '../tools';
import { GeocodeData } from '../web/places/geocoding';
import { hands } from './hand';
import { expect, test } from './sdk';
import { openTools } from './tools';

declare global {
  /** What the tools have told the host. */
  var told: string[];
  var note: (address: string) => void;
  var searchView: IShowView & { hideViews(shown: boolean): void };
}

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    // Presses follow one another faster here than a reader's.
    map.stopDbClick();
    globalThis.told = [];
    Object.assign(host, { progress: new orvo.gdm.IProgress() });
  });
});

test('a pressed place tells its address', async ({ page }) => {
  const asked: string[] = [];
  await page.route('**/wgcs/regeocoder?*', route => {
    const { searchParams } = new URL(route.request().url());
    // Joins the values in the order of the query, which makes that order part of the check on
    // asked[0].
    asked.push([...searchParams.values()].join(' '));
    const [x, y] = searchParams.get('location')!.split(',').map(Number) as [number, number];
    // The place decides the reply. An x above 80 fails the request, above 50 gives an empty list,
    // and the rest get an address. Pixel 190 is x 90 and pixel 160 is x 60.
    if (x > 80) return route.abort();
    // The fraction shows the rounding to four places: -40 - 0.123456 is told as -40.1235.
    const location = new Point({ x: x - 0.123456, y });
    const hit = new GeocodeData({ location, formattedAddress: '<b>中山路</b>' });
    return route.fulfill({ json: x > 50 ? [] : [hit, new GeocodeData()] });
  });
  await page.evaluate(() => {
    const tell = (text: string) => void told.push(text);
    const { Element, Point, SimpleMarkerSymbol } = orvo.sfs;
    const http = new orvo.core.RestHttp();
    const deserializer = new orvo.core.Deserializer();
    Object.assign(host, {
      promptbox: { error: tell, notify: tell },
      WGCSService: new orvo.ows.RestWGCSService({ url: location.origin, http, deserializer }),
      WGCSLayer: 'city',
      locationDesc: { longitude: '经度', latitude: '纬度' },
    });
    const pointEle = new Element({ geometry: new Point(), symbol: new SimpleMarkerSymbol() });
    use(new orvo.advan.GeocoderTool({ geoCoderLayer: layer, pointEle }));
  });
  const tooltips = page.locator('.popup-content');
  for (const [hand, x] of [
    ['mouse', 60],
    ['finger', 20],
  ] as const) {
    await hands[hand](page).press([x, 90]);
    // A list of one also demands that a single tooltip exists, so the second press must replace
    // the first. The tags are expected as text and not as markup.
    await expect(tooltips).toHaveText([`地址:<b>中山路</b>经度:${x - 100}.1235纬度:10.0000`]);
  }
  expect(asked[0]).toBe('city -40,10 3857 500');
  const read = () => page.evaluate(() => told);
  const { press } = hands.mouse(page);
  await press([160, 190]);
  await expect.poll(read).toEqual(['没有找到地名地址!']);
  await press([190, 190]);
  await expect.poll(read).toEqual(['没有找到地名地址!', '识别地名地址出错!']);
  // The two presses without an address leave the last tooltip and its marker as they were.
  await expect(tooltips).toHaveCount(1);
  expect(await page.evaluate('layer.getCount()')).toBe(1);
});

test('addresses around a drawn place are searched, picked and cleared', async ({ page }) => {
  const read = () => page.evaluate(() => told);
  const { press } = hands.mouse(page);
  await page.evaluate(() => {
    const showView = Object.assign(new orvo.gdm.IShowView(), {
      activeView: ({ geometry }: { geometry: Point }) =>
        told.push(`around ${geometry.x} ${geometry.y}`),
      displayView: (name: string, shown: boolean) => told.push(`${name} ${shown}`),
      hideViews: (shown: boolean) => told.push(`views ${shown}`),
    });
    const { Element, Point: Place, SimpleMarkerSymbol } = orvo.sfs;
    const symbol = new SimpleMarkerSymbol({ size: 20 });
    const templateElement = new Element({ geometry: new Place(), symbol });
    const options = { geoCoderLayer: layer, drawLayer, showView, templateElement };
    use(new orvo.advan.SearchAroundAddressTool(options));
    Object.assign(globalThis, {
      searchView: showView,
      note: (address: string) => told.push(address),
    });
  });
  await press([60, 60]);
  expect(await read()).toEqual(['searchAddressView false', 'around -40 40']);
  expect(await page.evaluate('selection.getCount()')).toBe(1);

  await page.evaluate(() => {
    const { Element, Envelope, SimpleFillSymbol } = orvo.sfs;
    // The area reaches from pixel 140 to 160 across, so the press at 150 100 falls in its middle.
    const geometry = new Envelope({ minx: 40, maxx: 60, miny: -10, maxy: 10 });
    const found = new Element({ geometry, symbol: new SimpleFillSymbol() });
    layer.add(Object.assign(found, { address: '中山路 7' }));
    told.length = 0;
    const tool = new orvo.advan.IdentifySearchAroundTool({ layerIds: ['plan'] });
    use(tool);
    tool.onClick(note);
  });
  await press([150, 100]);
  expect(await read()).toEqual(['中山路 7']);

  const counts = await page.evaluate(async () => {
    host.tooltipWare!.add(new orvo.ext.Tooltip({ content: 'of another tool' }));
    const command = new orvo.advan.ClearGeocoderCommand({
      ...{ id: 'clear', layerIds: ['plan'], showView: searchView },
    });
    register(command);
    command.onClick('Clear?');
    // The found element and the drawn place are still there when onClick returns. Clearing follows
    // in a microtask, which the awaited promise lets run. The tooltip added above has to go as
    // well.
    const before = layer.getCount();
    await Promise.resolve();
    const tooltips = document.querySelectorAll('.popup-content').length;
    return [before, layer.getCount(), selection.getCount(), tooltips];
  });
  expect(counts).toEqual([2, 0, 0, 0]);
  expect(await read()).toEqual(['中山路 7', 'views false']);
});
