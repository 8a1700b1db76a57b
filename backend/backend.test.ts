/*
 * Runs the back end over real HTTP and checks its answers: the endpoint table, the life of an
 * install record, device reports, files, the indoor map and the orders that tests can give. One
 * server is shared by all tests, while each test opens its own request context and session, so
 * changes made in one don't show in another. `send` returns the raw envelope, refusals included;
 * `ask` goes through it, insists on success and hands back the data. Tests that expect a refusal
 * therefore use `send`.
 */
import { createHash } from 'node:crypto';
import type { AddressInfo } from 'node:net';
import { type ServerType, serve } from '@hono/node-server';
import { type APIRequestContext, request } from '@playwright/test';
import { type DataOf, type EndpointName, endpoints, type FieldsOf } from 'app/services';
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { createBackend } from './server.ts';
import { bases } from './services.ts';
import { TestBackend } from './testClient.ts';

let server: ServerType;
let baseURL: string;
let phone: APIRequestContext;
let backend: TestBackend;

beforeAll(async () => {
  // The callback runs once the server listens; before that its address can't be read.
  await new Promise<void>(resolve => {
    // Port 0 lets the system pick a free port, so runs side by side don't collide.
    server = serve({ fetch: createBackend().fetch, port: 0 }, () => resolve());
  });
  // `address()` may also give a string or null, for pipes and closed servers; a server listening
  // on a TCP port gives the object.
  baseURL = `http://localhost:${(server.address() as AddressInfo).port}`;
});

afterAll(() => server.close());

// A new context has no cookies, so the session opened here belongs to this test alone. Vitest runs
// the returned function as cleanup after the test.
beforeEach(async () => {
  phone = await request.newContext({ baseURL });
  backend = await TestBackend.open(phone);
  return () => phone.dispose();
});

type Fields = Record<string, string | number>;
type File = { name: string; mimeType: string; buffer: Buffer };

/**
 * Takes method and address from the endpoint's row: a GET carries its fields in the query, a POST
 * in a form, or in a multipart body once there is a file. A file given for a GET row is ignored. A
 * refusal is returned like any answer; the promise rejects only if the connection breaks or the
 * body isn't JSON.
 */
async function send(name: EndpointName, fields: Fields, file?: File) {
  const { method, base, path } = endpoints[name];
  const url = bases[base] + path;
  const sent =
    method === 'GET'
      ? phone.get(url, { params: fields })
      : phone.post(url, file ? { multipart: { ...fields, file } } : { form: fields });
  return (await sent).json();
}

/** The data of a call that succeeds. */
async function ask<Name extends EndpointName>(
  name: Name,
  fields: Partial<FieldsOf<Name>>,
  file?: File,
): Promise<DataOf<Name>> {
  const { code, message, data } = await send(name, fields as Fields, file);
  // Code and message are compared together, so that a failure prints the reason of the refusal.
  expect({ code, message }).toEqual({ code: 'success', message: '操作成功' });
  return data;
}

/**
 * Node's own `fetch` doesn't know the cookie jar of `phone`, so calls made with it must carry the
 * session cookie in their headers.
 */
const cookie = async () =>
  (await phone.storageState()).cookies.map(({ name, value }) => `${name}=${value}`).join();

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

const user = { userId: '10001', userName: 'demo', orgCode: '340100' };
/**
 * Empty values leave the lists unfiltered; `listed` spreads a test's own filter over them.
 */
const everything = { operationModule: '', isPoint: '', controlHost: '', unitId: '' };
const firstPage = { pageNO: 1, pageSize: 500 } as const;

/**
 * Reads the records of one status: 0 for those waiting to be synced, 1 for synced ones. `filter`
 * comes last and wins, so { isPoint: '0' } replaces the empty `isPoint`. An answer without records
 * becomes an empty list.
 */
const listed = async (recordStatus: number, filter: object = {}) =>
  (
    await ask('installRecords', {
      ...user,
      ...everything,
      ...firstPage,
      recordStatus,
      ...filter,
    })
  ).records ?? [];

/**
 * The content is 7 bytes long, which is the size expected where received files are compared.
 */
const picture = { name: 'a.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('picture') };

test('every call of the table is answered', async () => {
  // One mixture of fields serves all rows. It doesn't fit each of them, so a refusal counts as an
  // answer too; a body that isn't JSON or an envelope with another code does not.
  const someFields = { ...user, ...everything, ...firstPage, pageNo: 1, imei: '1', type: 1 };
  for (const name of Object.keys(endpoints) as EndpointName[]) {
    // A soft expectation lets the loop go on after a mismatch, so one run names the other failing
    // rows as well.
    expect.soft((await send(name, someFields)).code, name).toMatch(/^(success|fail)$/);
  }
});

test('each path has one row of the table: a second one would never be asked', () => {
  const places = Object.values(endpoints).map(({ method, base, path }) => method + base + path);
  // `indexOf` finds the first place of a value, so an entry found elsewhere than at its own index
  // is a repeat: of a, b, a only the last stays in the list.
  expect(places.filter((place, index) => places.indexOf(place) !== index)).toEqual([]);
});

// Properties not named here are ignored, but arrays must have the same length: `hostFloors` has to
// give four floors, the second with 63 devices. The model in `nonHostModels` is a search text, so
// B finds ZH-1801B and leaves out ZH-1801A.
test.each<[EndpointName, Fields, unknown]>([
  ['login', { loginName: 'solo', password: md5('solodemo') }, { id: '10002' }],
  ['centres', { userId: '10002' }, [{ orgCode: '340200', orgName: '芜湖运营中心' }]],
  ['unitMapType', { unitId: '1002' }, 1],
  ['buildings', { unitId: '1004', buildName: '', pageNo: 1, pageSize: 9 }, { total: 1 }],
  ['iotTypes', { sourceId: 'RD', deviceTypeName: '' }, [{ deviceTypeCode: '19050000' }]],
  ['brands', { sourceId: 'RD', deviceTypeId: '19050000', brand: '' }, [{ brand: '瑞盾' }]],
  ['models', { sourceId: 'RD', deviceTypeId: '19050000', brand: '瑞盾', model: '' }, ['RD-E1']],
  ['nonHostModels', { deviceTypeId: '18010000', brand: '中恒', model: 'B' }, ['ZH-1801B']],
  ['hostFloors', { buildId: '1003-1' }, [{}, { hostDeviceCount: 63 }, {}, {}]],
  ['supportsMonitoredObject', { deviceTypeId: '19020000' }, true],
  ['monitorType', { deviceTypeId: '19020000' }, { id: '06010000', name: '室内消火栓' }],
  ['monitoredObjects', { deviceTypeId: '19020000', floorId: '1001-1-2' }, [{}, {}]],
])('%s for %j gives %j', async (name, fields, data) => {
  expect(await send(name, fields)).toMatchObject({ code: 'success', data });
});

// The steps build on each other: each call uses the ids or the state that the ones before it left
// behind.
test('a device is installed, corrected after its audit and removed again', async () => {
  // These digits end the number of the first generated device, 864120051000009: the maker's
  // 86412005, then 100000, then the check digit 9.
  const found = await ask('findIotDevices', { ...firstPage, controlHost: '000009' });
  const { only_code: controlHost, from_cmpany: sourceId } = found.content![0]!;
  // An empty string means that the device is not installed; any other data means that it is.
  const installed = () => ask('deviceExists', { controlHost, sourceId });
  expect(await installed()).toBe('');

  // The photo is uploaded first, because the record refers to it by the name that this call
  // returns.
  const photo = await ask('addPhoto', { unitId: '1001' }, picture);
  const device = {
    unitId: '1001',
    buildId: '1001-1',
    floorId: '1001-1-2',
    deviceTypeId: '19210000',
    deviceAddress: '101室',
    longitude: 100500,
    latitude: 399750,
  };
  // Kept apart from `device`, since a correction finds its record by `recordId` and doesn't repeat
  // whose device it is.
  const registration = { operationModule: 1, userId: user.userId, sourceId, controlHost };
  await ask('addInstallRecord', { ...registration, ...device, installType: 0, fileUrl2: photo });
  expect(await installed()).toBeTruthy();
  // The same device a second time is refused, and `ask` would fail on that.
  expect(await send('addInstallRecord', { ...registration, ...device })).toMatchObject({
    code: 'fail',
    message: '该设备已被登记安装',
  });

  // The newly made record is expected at the head of the list.
  const [record] = await listed(0);
  expect(record).toMatchObject({ controlHost, buildName: 'A座', floorName: '1层', isCTerminal: 0 });
  const { recordId, deviceId = '' } = record!;
  // The photo went in as `fileUrl2`, and the place before the comma is empty. Once the photo is
  // deleted, only the comma is left.
  expect(await ask('recordPhotos', { installId: recordId })).toBe(`,${photo}`);
  // The record has coordinates, so the filter `isPoint` 0 must leave it out.
  expect(await listed(0, { isPoint: '0', controlHost })).toEqual([]);
  expect(
    (await ask('devicesOfFloor', { floorId: '1001-1-2' })).map(each => each.deviceId),
  ).toContain(deviceId);

  // Only the address differs and no photo is named: the record must keep its photo, and the device
  // its `controlHost`. The longitude went in as a number and comes back as text.
  await ask('updateInstallRecord', { ...device, recordId, deviceAddress: '102室' });
  expect(await ask('deviceDetail', { deviceId })).toMatchObject({
    controlHost,
    deviceAddress: '102室',
    longitude: '100500',
  });
  expect(await ask('recordPhotos', { installId: recordId })).toBe(`,${photo}`);
  await ask('deletePhoto', { fileUrl: photo });
  expect(await ask('recordPhotos', { installId: recordId })).toBe(',');

  await ask('deleteInstallRecord', { ...user, recordId });
  expect(await listed(0, { controlHost })).toEqual([]);
  // Deleting the record also frees the device for another installation.
  expect(await installed()).toBe('');
});

test('a failed record that is sent again waits to be synced; a synced one stays as it is', async () => {
  const count = () => ask('failedRecordCount', { ...user, type: 1 });
  const before = Number(await count());
  const { records } = await ask('failedRecords', { ...user, ...everything, ...firstPage, type: 1 });
  // One page of 500 has to hold all failed records, or its length would fall short of the count.
  expect(records).toHaveLength(before);
  const { id, unitId = '', deviceInfo } = records![0]!;
  await ask('updateInstallRecord', { recordId: id, unitId, deviceAddress: '一楼大厅' });
  // Sending the record again takes it off the failed ones, and its device turns up among the
  // waiting records instead.
  expect(await count()).toBe(before - 1);
  expect((await listed(0)).map(each => each.deviceId)).toContain(deviceInfo!.deviceId);

  const [synced] = await listed(1);
  // A record that is synced can no longer be deleted.
  const refused = await send('deleteInstallRecord', { ...user, recordId: synced!.recordId });
  expect(refused.code).toBe('fail');
});

test('tags and videos have records of their own, counted apart', async () => {
  // Type 0 counts all failed records, 1 those of devices, 2 of tags and 3 of videos.
  const counts = [0, 1, 2, 3].map(type => ask('failedRecordCount', { ...user, type }));
  const [all, devices, tags, videos] = (await Promise.all(counts)).map(Number);
  // Each kind needs at least one record, otherwise the sum below would prove little.
  expect(Math.min(devices!, tags!, videos!)).toBeGreaterThan(0);
  expect(all).toBe(devices! + tags! + videos!);
  expect((await listed(0)).map(({ operationModule }) => operationModule)).not.toContain(4);
});

test('what a device has reported stays the same, the newest first, page by page', async () => {
  const [networked] = await listed(1, { operationModule: 1 });
  const { deviceId = '', unitId, controlHost = '' } = networked ?? {};
  const device = { deviceId, unitId };
  const page = (pageSize: number) => ask('onlineReports', { ...device, pageNo: 1, pageSize });
  const { rows = [] } = await page(50);
  const times = rows.map(({ createTime = '' }) => createTime);
  expect(times).toHaveLength(50);
  // The times are compared as text; sorted and then reversed, the latest comes first.
  expect(times).toEqual(times.toSorted().reverse());
  // The shorter page must equal the first half of the longer one, which fails if reports are made
  // up anew for each call.
  expect((await page(25)).rows).toEqual(rows.slice(0, 25));

  const { rows: packets = [] } = await ask('packets', { controlHost, pageNo: 1, pageSize: 20 });
  // If the twentieth packet is missing, parsing the empty string throws, so the test can't pass by
  // accident.
  expect(JSON.parse(packets[19]?.resolve ?? '')).toHaveProperty('报文含义');
  expect(await ask('heartbeat', device)).toMatchObject({ state: expect.stringMatching(/^[1-4]$/) });
  // An unknown device gets an empty list, not a refusal.
  const nobody = { deviceId: 'x', pageNum: 1, pageSize: 25 } as const;
  expect(await ask('onlineLog', nobody)).toEqual([]);
});

test('a body of JSON is read like a form', async () => {
  const data = { orgCode: '340100', unitName: '大厦', list: [1] };
  const path = '/enterpriseApi/toolUnit/getBaseInfoByOrgCode';
  expect((await (await phone.post(path, { data })).json()).data).toHaveLength(1);
  const [{ fields } = { fields: [] }] = await backend.received('units');
  // Fields are noted as text: a string stays as it is, and the array [1] arrives as its JSON.
  expect(Object.fromEntries(fields)).toEqual({ ...data, list: '[1]' });
});

test('photos and plan pictures are served until they are deleted', async () => {
  const fileUrl = await ask('addPhoto', { unitId: '1001' }, picture);
  expect(await (await phone.get(`/attaImage/${fileUrl}`)).text()).toBe('picture');
  await ask('deletePhoto', { fileUrl });
  expect((await phone.get(`/attaImage/${fileUrl}`)).status()).toBe(404);

  // Uploaded as text/html but served as image/jpeg: the type named in the upload doesn't decide
  // the type of the answer.
  const page = await ask('addPhoto', { unitId: '1001' }, { ...picture, mimeType: 'text/html' });
  const { 'content-type': type } = (await phone.get(`/attaImage/${page}`)).headers();
  expect(type).toBe('image/jpeg');

  const known = await ask('floor', { floorId: '1001-1-2' });
  // The `timestamp` is no part of the picture's name, and the picture must be found in spite of
  // it.
  const path = `/image/floorImage/${known?.floorAreaImg}?timestamp=1`;
  const plan = await (await phone.get(path)).text();
  expect(plan).toContain('width="800" height="600"');

  const floor = { buildId: '1001-1', unitId: '1001', floorFlag: 'U', floorNo: '009' };
  const drawn = await ask('addFloor', { ...floor, floorName: '9层' }, picture);
  // A plan picture sent along with a new floor is stored under the id of that floor.
  expect((await phone.get(`/image/floorImage/${drawn.floorId}.jpg`)).ok()).toBe(true);
  const body = new FormData();
  for (const [name, value] of Object.entries({ ...floor, floorName: '10层' }))
    body.set(name, value);
  // An empty file without a name is what a browser sends for a file field left blank. The floor is
  // still added, but must not claim to have a plan.
  body.set('file', new File([], ''));
  const sent = { method: 'POST', body, headers: { cookie: await cookie() } };
  const bare = await (
    await fetch(`${baseURL}/enterpriseApi/toolFloor/addWithFloorImg`, sent)
  ).json();
  expect(bare).toMatchObject({ code: 'success', data: { floorName: '10层' } });
  expect(bare.data).not.toHaveProperty('floorAreaImg');
});

test('a stored file that came in pieces is whole', async () => {
  // Both ends of a range count: `first ` with its space fills bytes 0 to 5 and `second` 6 to 11,
  // 12 in total. The key is sent with an encoded slash and comes back with a plain one.
  for (const [data, range] of [
    ['first ', 'bytes 0-5/12'],
    ['second', 'bytes 6-11/12'],
  ]) {
    const headers = { 'content-range': range! };
    const answer = await phone.put('/objectStore/app%2Froof.png', { data, headers });
    expect(await answer.json()).toMatchObject({ key: 'app/roof.png' });
  }
  expect(await (await phone.get('/objectStore/app/roof.png')).text()).toBe('first second');
});

describe('the indoor map', () => {
  const key = '2026-01-DEMOKY-00000000-0000-4000-8000-000000000000';
  // `params` is spread last, so a test can replace the key as well, as the refused call with key x
  // does.
  const act = async (action: string, params: Fields) =>
    (
      await phone.get(`/api/v2/indoor-gis-service/indoorMap/${action}`, {
        params: { key, action, encrypt: 'true', ...params },
      })
    ).json();

  test('tells code, areas and extent of its floors, to those who have the key', async () => {
    expect((await act('queryAdminCode', { unitId: '1002' })).data).toBe('0551');
    const floor = { adminCode: '0551', unitId: '1002', floorId: '1002-1-2' };
    expect((await act('haveIndoorAreaData', floor)).data).toBe('true');
    // The answers are the texts true and false, not booleans.
    expect((await act('haveIndoorAreaData', { ...floor, floorId: '1002-1-4' })).data).toBe('false');
    // The data is itself a quoted string, with the upper left corner before the lower right one:
    // 120 wide and 80 high.
    expect((await act('queryIndoorAreaExtent', { ...floor, srid: -2023857 })).data).toBe(
      '"13057200 3710450,13057320 3710370"',
    );
    expect((await act('queryAdminCode', { unitId: '1002', key: 'x' })).code).toBe('fail');
  });

  test('draws the floor that the filter names, and nothing without its admin code', async () => {
    // The box is the extent of that same floor, 120 by 80 on 240 by 160 pixels. That makes 2
    // pixels a unit, and the drawing needs no shift.
    const draw = async (adminCode: string) =>
      (
        await phone.get('/geoserver/QZ/wms', {
          params: {
            LAYERS: 'QZ:v_indoorarea_lyr_bd09mc',
            CQL_FILTER: `floor_id='1002-1-2' AND admincode='${adminCode}'`,
            BBOX: '13057200,3710370,13057320,3710450',
            WIDTH: 240,
            HEIGHT: 160,
          },
        })
      ).text();
    expect(await draw('0551')).toContain('translate(0 0) scale(0.2 0.2)');
    // Admin codes are compared as text, so without its leading zero the code matches no floor.
    expect(await draw('551')).not.toContain('<g');
  });
});

describe('a test', () => {
  const units = (unitName = '大厦') =>
    ask('units', { status: '0,1,9', orgCode: '340100', unitName });

  test('reads what arrived, in order', async () => {
    await units();
    await ask('addPhoto', { unitId: '1001' }, picture);
    const fields = [
      ['status', '0,1,9'],
      ['orgCode', '340100'],
      ['unitName', '大厦'],
    ];
    // The list must have exactly these two entries, so opening the session isn't noted among them.
    expect(await backend.received()).toMatchObject([
      { method: 'POST', path: '/enterpriseApi/toolUnit/getBaseInfoByOrgCode', fields },
      { fields: [['unitId', '1001']], file: { name: 'a.jpg', type: 'image/jpeg', size: 7 } },
    ]);
    expect(await backend.received('units')).toHaveLength(1);
  });

  // Orders for one path are used up in the order given; the last has no `times` and stays. It only
  // delays, so the usual answer still comes.
  test('orders answers: given, refused, broken off, late', async () => {
    await backend.answer('units', { data: [{ label: '甲', value: '1' }], times: 1 });
    await backend.answer('units', { refuse: '服务繁忙', times: 1 });
    await backend.answer('units', { hangUp: true, times: 1 });
    await backend.answer('units', { late: 300 });
    // Hides the outer `ask`, which would fail on the refusal.
    const ask = () => send('units', { orgCode: '340100', unitName: '大厦' });
    expect((await ask()).data).toEqual([{ label: '甲', value: '1' }]);
    expect(await ask()).toEqual({ code: 'fail', message: '服务繁忙' });
    await expect(ask()).rejects.toThrow();
    const start = performance.now();
    expect((await ask()).data).toHaveLength(1);
    // Slightly less than the 300 ordered, as timers and clock may differ by a few milliseconds.
    expect(performance.now() - start).toBeGreaterThan(290);
  });

  test('shares nothing with other tests', async () => {
    const other = await request.newContext({ baseURL });
    const otherBackend = await TestBackend.open(other);
    await backend.answer('units', { refuse: '服务繁忙' });
    await ask('addLocation', { unitId: '1102', locationName: '3幢' });
    const locations = '/api/v2/hardware-service/hardware/findLocation';
    const form = { unitId: '1102', locationName: '', pageNo: 1, pageSize: 9 };
    // Both sessions start with one location for this unit; the added one shows only where it was
    // added.
    expect((await (await other.post(locations, { form })).json()).data.total).toBe(1);
    expect((await (await phone.post(locations, { form })).json()).data.total).toBe(2);
    expect(await otherBackend.received('units')).toEqual([]);
    await other.dispose();
  });

  test('sends push messages to its own phones', async () => {
    const headers = { cookie: await cookie() };
    // `fetch` gives the body as a stream, whereas a request context would wait for its end.
    const line = await fetch(`${baseURL}/push?device=a`, { headers });
    const reader = line.body!.pipeThrough(new TextDecoderStream()).getReader();
    // The first chunk shows that the line is open. It is read away so that the next one is the
    // message.
    await reader.read();
    await backend.push({ contentType: 0 });
    expect((await reader.read()).value).toBe('data: {"contentType":0}\n\n');
    await reader.cancel();
  });
});
