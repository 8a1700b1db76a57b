/*
 * Two services are called against faked servers, one over plain requests and one over a socket. In
 * both, typed JSON is turned back into objects by a deserializer, and success and failure
 * callbacks are wrapped in a promise so that the page can await them.
 */
import { expect, test } from '../sdk';
import type { OlderSdk } from './published';

test.use({ build: 'older' });

test('features of a service are found by an area', async ({ page }) => {
  const requests: unknown[] = [];
  await page.route('/gis/**', async route => {
    const request = route.request();
    const { authorization } = await request.allHeaders();
    requests.push([request.method(), request.url(), authorization, request.postDataJSON()]);
    const tagged = (name: string, members: object) => ({ $type: `${name},urn`, ...members });
    const fields = tagged('Fields', { fields: [tagged('Field', { name: 'NAME' })] });
    const values = [tagged('Value', { value: '楼' })];
    // Values carry no names and belong to the fields by position. The extra member ends up on the
    // feature as a plain object, without its $type.
    const features = [tagged('Feature', { values, besides: tagged('System.Object', { a: 1 }) })];
    await route.fulfill({ json: tagged('FeatureSet', { fields, features }) });
  });
  const found = await page.evaluate(async () => {
    const { commu, gdb, geom, lang } = orvo as OlderSdk;
    const http = new commu.AjaxHttp({ token: 'Bearer a' });
    // A second client with another token must not change the first: the request is still expected
    // with "Bearer a".
    new commu.AjaxHttp({ token: 'Bearer b' });
    const options = { url: '/gis', http: http as never, deserializer: new lang.Deserializer() };
    const geometry = geom.GeometryFormatter.fromWKT('polygon((0 0,0 2,2 2,0 0))')!;
    const filter = new gdb.SpatialFilter({ geometry, spatialRel: 0 });
    const set = await new Promise<InstanceType<typeof orvo.fea.FeatureSet>>((found, failed) =>
      new gdb.RestFeatureClassService(options).query('a&b', filter, found, failed),
    );
    // The field is called NAME on the wire and is found here in lower case.
    const feature = set.getFeature(0)!;
    return [feature.getValue('name'), Reflect.get(feature, 'besides')];
  });
  expect(found).toEqual([expect.objectContaining({ value: '楼' }), { a: 1 }]);
  // Exactly one request is expected. The ampersand of the table name is escaped, so it does not
  // begin another parameter, and a spatialRel of 0 is sent rather than dropped as empty.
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
  // One answer serves each HTTP call of the connection: the members for negotiating and the
  // "started" that confirms the start stand side by side.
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
    // This opening message, with S set to 1, tells the client that the connection is ready; calls
    // are answered only after that.
    send({ C: 'a', S: 1, M: [] });
  });
  const joined = await page.evaluate(async () => {
    const { cont, lang } = orvo as OlderSdk;
    // Whatever property is read from it is a function that does nothing, so it can stand for both
    // the callback and the observer.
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
    // The class is checked in the page, because a result handed to the test process arrives as a
    // plain object. The meeting itself has already been through JSON on the socket.
    return [answer instanceof cont.Meeting, answer];
  });
  expect(joined).toEqual([true, expect.objectContaining({ id: 'm' })]);
});
