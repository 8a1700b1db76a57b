import type { AjaxHttp } from '../web/ajax-http.older';
import type * as meetings from '../web/meetings';
import { expect, expectColors, openMap, test } from './sdk';

test.use({ build: 'older' });

test('a page with a loader of named modules draws a plotted symbol', async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { lys, ele, syms, geom, algm } = orvo;
    const plot = new algm.Plot();
    const at = (x: number, y: number) => new geom.Point({ x, y });
    plot.setControlPoints([at(-50, -50), at(50, -50), at(50, 50)]);
    const [geometry] = new algm.RectangleAlgorithm().createGeometries(plot)!;
    const symbol = new syms.SimpleFillsymbol({ fillColor: new syms.Color({ r: 255 }) });
    const layer = new lys.ElementLayer();
    map.addLayer(layer);
    layer.add(new ele.Element({ geometry, symbol }));
  });
  await expectColors(page, { '100 100': '#ff0000', '60 140': '#ff0000' });
});

/** What the older build publishes elsewhere, or alone. */
type Services = typeof orvo & {
  commu: { AjaxHttp: typeof AjaxHttp };
  cont: typeof meetings;
  lang: typeof orvo.core;
};

test('features of a service are found by an area', async ({ page }) => {
  const requests: unknown[] = [];
  await page.route('/gis/**', async route => {
    const request = route.request();
    const { authorization } = await request.allHeaders();
    requests.push([request.method(), request.url(), authorization, request.postDataJSON()]);
    const tagged = (name: string, members: object) => ({ $type: `${name},urn`, ...members });
    const fields = tagged('Fields', { fields: [tagged('Field', { name: 'NAME' })] });
    const values = [tagged('Value', { value: '楼' })];
    const features = [tagged('Feature', { values, besides: tagged('System.Object', { a: 1 }) })];
    await route.fulfill({ json: tagged('FeatureSet', { fields, features }) });
  });
  const found = await page.evaluate(async () => {
    const { commu, gdb, geom, lang } = orvo as Services;
    const http = new commu.AjaxHttp({ token: 'Bearer a' });
    new commu.AjaxHttp({ token: 'Bearer b' });
    const options = { url: '/gis', http: http as never, deserializer: new lang.Deserializer() };
    const geometry = geom.GeometryFormatter.fromWKT('polygon((0 0,0 2,2 2,0 0))')!;
    const filter = new gdb.SpatialFilter({ geometry, spatialRel: 0 });
    const set = await new Promise<InstanceType<typeof orvo.fea.FeatureSet>>((found, failed) =>
      new gdb.RestFeatureClassService(options).query('a&b', filter, found, failed),
    );
    const feature = set.getFeature(0)!;
    return [feature.getValue('name'), Reflect.get(feature, 'besides')];
  });
  expect(found).toEqual([expect.objectContaining({ value: '楼' }), { a: 1 }]);
  expect(requests).toEqual([
    [
      'POST',
      expect.stringMatching(/\/gis\/query\?tableName=a%26b$/),
      'Bearer a',
      expect.objectContaining({
        geometry: expect.objectContaining({ rings: [expect.anything()] }),
        spatialRel: 0,
      }),
    ],
  ]);
});

test('a meeting is joined over the hub of a server', async ({ page }) => {
  const json = {
    Url: '/signalr',
    ConnectionId: 'a',
    ConnectionToken: 'a',
    ProtocolVersion: '1.5',
    TryWebSockets: true,
    TransportConnectTimeout: 5,
    DisconnectTimeout: 30,
    Response: 'started',
  };
  await page.route('/signalr/**', route => route.fulfill({ json }));
  await page.routeWebSocket(/signalr/, socket => {
    const send = (message: object) => socket.send(JSON.stringify(message));
    socket.onMessage(text => {
      const { I, A } = JSON.parse(String(text));
      send({ I, R: A[0] });
    });
    send({ C: 'a', S: 1, M: [] });
  });
  const joined = await page.evaluate(async () => {
    const { cont, lang } = orvo as Services;
    const silent = new Proxy({} as never, { get: () => () => {} });
    const service = new cont.HubConsultService({
      url: '/signalr',
      callback: silent,
      observer: silent,
      deserializer: new lang.Deserializer(),
    });
    service.init();
    const meeting = new cont.Meeting({ id: 'm' });
    const answer = await new Promise((joined, failed) =>
      service.joinMeeting(meeting, joined, failed),
    );
    return [answer instanceof cont.Meeting, answer];
  });
  expect(joined).toEqual([true, expect.objectContaining({ id: 'm' })]);
});

test('a cluster stays one when it is picked', async ({ page }) => {
  await openMap(page);
  const picked = await page.evaluate(() => {
    const { lys, ele, syms, geom } = orvo;
    const symbol = new syms.SimpleMarkersymbol({ size: 10 });
    const at = (x: number) => new ele.Element({ geometry: new geom.Point({ x }), symbol });
    const clusters = new lys.ClusterLayer({ fillStrokeColor: [0, 0, 255, 1] });
    map.addLayer(clusters);
    clusters.addElements([-10, 10].map(at));
    map.getMapControl().renderSync();
    const picked = clusters.hitTest(100, 92);
    map.getMapControl().renderSync();
    return [picked, clusters.hitTestList(100, 92).getCount()];
  });
  expect(picked).toEqual([null, 2]);
  await expectColors(page, { '100 88': '#0000ff' });
});
