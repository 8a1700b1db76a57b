// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import orvo from '../..';
import { testService } from '../test-service';

const { GQueryFilter, GSpatialFilter, RestWESService, RestWFDSService, RestWFSService } = orvo.ows;
const { Field, Fields, GEntity, GEntityCollection } = orvo.sfs;

// Puts the real `console.error` back, so the next test that counts its calls starts from zero.
afterEach(() => vi.restoreAllMocks());
const service = testService();
const wfs = () => new RestWFSService(service.promising());
const wes = () => new RestWESService(service.promising());

/**
 * The collection and its entity share this one list, which is the repetition that saving leaves
 * out and reading fills in again.
 */
const fields = new Fields();
fields.add(new Field({ name: 'floor_id', dataType: 1 }));
const collection = new GEntityCollection({ fields, entities: [new GEntity({ fields })] });
const filter = new GQueryFilter({ where: 'a=1' });
const json = JSON.stringify;

// Each row pairs a call with the method, path and JSON body it must send. The calls are wrapped in
// functions because the table is built before any test runs; the expected strings are made at
// once, so `filter` and `json` have to be defined above.
test.each([
  [() => wfs().getCapability('roads'), 'GET /wfs/getCapability?name=roads'],
  [() => wfs().getCapabilities(), 'GET /wfs/getCapabilities'],
  [() => wfs().find('roads', filter), `POST /wfs/find?layerName=roads ${json(filter)}`],
  [() => wfs().findOne('roads', 7), 'GET /wfs/findOne?layerName=roads&id=7'],
  [() => wfs().delete('roads', [7]), 'DELETE /wfs/delete?layerName=roads [7]'],
  [() => wfs().save('roads', { a: 1 }), 'POST /wfs/save?layerName=roads {"a":1}'],
  [() => wfs().count('roads', filter), `POST /wfs/count?layerName=roads ${json(filter)}`],
  [
    () => wfs().pageQuery('roads', filter, 0, 25),
    `POST /wfs/pageQuery?layerName=roads&skip=0&size=25 ${json(filter)}`,
  ],
  [() => wes().listGroups('marks'), 'GET /wes/listGroups?layerName=marks'],
  [() => wes().findByGroup('marks', 'a'), 'GET /wes/findByGroup?layerName=marks&groupName=a'],
  [
    () => wes().deleteByGroup('marks', 'a'),
    'DELETE /wes/deleteByGroup?layerName=marks&groupName=a',
  ],
  [() => wes().find('marks', filter), `POST /wes/find?layerName=marks ${json(filter)}`],
  [() => wes().delete('marks', [7]), 'DELETE /wes/delete?layerName=marks [7]'],
  [() => wes().save('marks', { a: 1 }), 'POST /wes/save?layerName=marks {"a":1}'],
])('$1', async (ask, request) => {
  // Only the request is compared, but the answer still has to be of a known type, or the call
  // would reject.
  service.answer = new GEntityCollection();
  await ask();
  expect(service.requests).toEqual([request]);
  expect(service.headers).toMatchObject({
    authorization: 'Bearer a',
    'content-type': 'application/json',
  });
});

test('entities arrive with the fields of their collection', async () => {
  // The spread makes a plain copy, so nulling the entity's `fields` leaves the shared `collection`
  // untouched for later tests.
  const sent = { ...collection, entities: [{ ...collection.entities[0], fields: null }] };
  service.answer = sent;
  for (const answer of [await wfs().find('roads', filter), await wes().findByGroup('a', 'b')]) {
    expect(answer).toBeInstanceOf(GEntityCollection);
    expect(answer!.entities[0]!.fields).toEqual(fields);
  }
  // A page holds its collection one level down, and the entities there must get their fields back
  // too.
  service.answer = { ...new orvo.ows.GQueryOutput(), count: 1, entityCollection: sent };
  const page = await wfs().pageQuery('roads', filter, 0, 25);
  expect(page!.entityCollection!.entities[0]!.fields).toEqual(fields);
});

test('a saved collection travels with one field list and is left as it is', async () => {
  const before = json(collection);
  await wes().saveElements('marks', collection);
  // A key set again after a spread keeps its position, so this string has the same member order as
  // the body that is sent.
  const body = json({ ...collection, entities: [{ ...collection.entities[0], fields: null }] });
  expect(service.requests).toEqual([`POST /wes/saveEntities?layerName=marks ${body}`]);
  expect(json(collection)).toBe(before);
  // With nothing to save the method returns undefined itself, not a promise, hence no `await`.
  expect(wes().saveElements('marks')).toBeUndefined();
});

test('a host’s client may answer from what it has', async () => {
  // Hosts can override `_getRequest`, so `listGroups` has to go through it; the empty request list
  // shows that nothing was sent.
  class Keeping extends RestWESService {
    override async _getRequest() {
      return ['doors'];
    }
  }
  expect(await new Keeping(service.promising()).listGroups('marks')).toEqual(['doors']);
  expect(service.requests).toEqual([]);
});

test('a file travels as a form', async () => {
  service.answer = collection;
  const client = new RestWFDSService(service.promising());
  const answer = await client.formatted('shp', 4326, 'a file');
  expect(answer.entities).toHaveLength(1);
  expect(service.headers['content-type']).toMatch(/^multipart\/form-data; boundary=/);
  // `[\s\S]*` skips the part headers across line breaks, which a dot would not match. The blank
  // line after `name="data"` separates them from the content.
  expect(service.requests[0]).toMatch(
    /^POST \/wfds\/formatted\?&format=shp&srid=4326 [\s\S]*name="data"\r\n\r\na file\r\n/,
  );
});

test('an empty answer is nothing, but a search must give a collection', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  service.status = 204;
  expect(await wfs().getCapability('roads')).toBeUndefined();
  expect(await wes().find('marks', filter)).toBeUndefined();
  expect(log).not.toHaveBeenCalled();
  // The same empty answer that gives undefined in `wes().find` rejects here, and this is the one
  // failure that gets logged.
  await expect(wfs().find('roads', filter)).rejects.toThrow();
  expect(log).toHaveBeenCalledOnce();
});

// Three ways to fail: an error status, whose parsed body is kept in `response`; a good status with
// JSON that names no type; and a body that doesn't parse.
test.each([
  [500, { why: 'full' }, { statusCode: 500, response: { why: 'full' } }],
  [200, { name: 'roads' }, { message: expect.stringContaining('no known type') }],
  [200, 'no JSON of ours', expect.any(SyntaxError)],
])(
  'a failure (%i %o) rejects and is written to the console once',
  async (status, answer, error) => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    Object.assign(service, { status, answer });
    await expect(wfs().getCapability('roads')).rejects.toMatchObject(error);
    expect(log).toHaveBeenCalledOnce();
  },
);

// The constructor writes `serviceFix` into the caller's own object and not into a copy.
test("the service's name shows in the options that a host gave", () => {
  const options = { url: 'a' };
  expect(new RestWFSService(options).serviceFix).toBe('wfs');
  expect(options).toEqual({ url: 'a', serviceFix: 'wfs' });
});

// The first filter has no `returnGeometry` member, so the value is dropped, and the cast is there
// to get it past the type check. The last one does have it and writes false when it isn't given. A
// null geometry and a relation of 0 are written out, not skipped.
test.each([
  [new GQueryFilter({ returnGeometry: true } as object), '"subFields":"*","where":""'],
  [
    new GSpatialFilter({ spatialRelType: 4, geometry: null, subFields: '' }),
    '"subFields":"*","where":"","geometry":null,"spatialRelType":4',
  ],
  [
    new orvo.ows.QueryFilter({ subFields: 'name,alias', returnGeometry: true }),
    '"subFields":"name,alias","returnGeometry":true',
  ],
  [
    new orvo.gdb.SpatialFilter({ where: 'id< 9', geometry: null, spatialRel: 0 }),
    '"subFields":"*","where":"id< 9","returnGeometry":false,"geometry":null,"spatialRel":0',
  ],
])('filter %#: members travel in their order', (sent, members) => {
  // Comparing text and not objects makes the order count, with `$type` in front.
  expect(json(sent)).toBe(`{"$type":"${sent.$type}",${members}}`);
});
