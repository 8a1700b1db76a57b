// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import orvo from '../..';
import type { Failure, Success } from '../ask';
import { testService, told } from '../test-service';

const { BufferInput, BufferOutput, QueryFilter, QueryOutput } = orvo.gdb;
const { RestBufferService, RestFeatureClassDesService, RestFeatureClassService } = orvo.gdb;
const { Feature, FeatureSet, Field, Fields } = orvo.sfs;

/**
 * One server double serves the whole file: a test sets its answer or status first, then reads back
 * the requests and headers that it recorded.
 */
const service = testService();
/**
 * An arrow, so service.calling() is evaluated anew for each call inside a test and not once while
 * the file loads.
 */
const table = () => new RestFeatureClassService(service.calling());
const tables = () => new RestFeatureClassDesService(service.calling());

const fields = new Fields();
fields.add(new Field({ name: 'name' }));
const rows = new FeatureSet(fields);
// The feature is built without fields of its own; only the set around it knows them.
rows.add(new Feature({ values: [] }));
const filter = new QueryFilter({ where: "name='a'" });
const json = JSON.stringify;

/**
 * The two callbacks in the order in which the clients take them, after an operation's own
 * arguments, so a case can simply spread them.
 */
type Done = [Success, Failure];

// Each case pairs a call with the request it must cause: verb, path, query and, after a blank, the
// body. The paths are not always the method names: addFeatures goes to addFeatureSet,
// deleteByFilter to DeleteByFilter. Values are escaped, so the id a&b is sent as a%26b and cannot
// start a second parameter.
test.each([
  [(...done: Done) => tables().find('poi', ...done), 'GET /find?tableName=poi'],
  [(...done: Done) => tables().list(...done), 'GET /list'],
  [
    (...done: Done) => table().query('poi', filter, ...done),
    `POST /query?tableName=poi ${json(filter)}`,
  ],
  [(...done: Done) => table().add('poi', [1], ...done), 'POST /add?tableName=poi [1]'],
  [
    (...done: Done) => table().addFeatures('poi', [1], ...done),
    'POST /addFeatureSet?tableName=poi [1]',
  ],
  [(...done: Done) => table().delete('poi', 7, ...done), 'DELETE /delete?tableName=poi&id=7'],
  [
    (...done: Done) => table().delete('poi', 'a&b', ...done),
    'DELETE /delete?tableName=poi&id=a%26b',
  ],
  [
    (...done: Done) => table().deleteByFilter('poi', filter, ...done),
    `DELETE /DeleteByFilter?tableName=poi ${json(filter)}`,
  ],
  [(...done: Done) => table().update('poi', [1], ...done), 'PUT /update?tableName=poi [1]'],
  [
    (...done: Done) => table().updateByFilter('poi', [1], 'a=1 or b', ...done),
    'PUT /updateByFilter?filter=a=1%20or%20b&tableName=poi [1]',
  ],
])('$1', async (tell, request) => {
  // One answer does for all cases, since only the request is checked here and the clients' type
  // arguments don't exist at run time.
  service.answer = rows;
  await told(tell);
  expect(service.requests).toEqual([request]);
  // The GET cases must carry the JSON content type too, as all cases share this check.
  expect(service.headers).toMatchObject({
    authorization: 'Bearer a',
    'content-type': 'application/json',
  });
});

test('features arrive with the fields of their set', async () => {
  service.answer = rows;
  const found = await told<typeof rows>((...done) => table().query('poi', filter, ...done));
  // The spread makes a plain object of a fresh page's own properties, and the two named after it
  // replace the empty ones.
  service.answer = { ...new QueryOutput(), count: 1, featureSet: rows };
  const page = await told<InstanceType<typeof QueryOutput>>((...done) =>
    table().pageQuery('poi', filter, 25, 50, ...done),
  );
  service.answer = new BufferOutput({ featureSet: rows });
  const input = new BufferInput({ tableName: 'poi', distance: 5 });
  const around = await told<InstanceType<typeof BufferOutput>>((...done) =>
    new RestBufferService(service.calling()).buffer(input, ...done),
  );
  // Three paths lead here: the reader passed by query, and the reset() calls in pageQuery and
  // buffer. If one of them left out that step, its features would lack the fields.
  for (const set of [found, page.featureSet!, around.featureSet!]) {
    expect(set.getFeature(0)!.fields).toEqual(fields);
  }
  // The first request is the plain query, which the table of cases above covers. In the page
  // request 25 is the count and 50 the offset.
  expect(service.requests.slice(1)).toEqual([
    `POST /queryByPagination?tableName=poi&count=25&offset=50 ${json(filter)}`,
    `POST /bufferQuery ${json(input)}`,
  ]);
});

test.each([
  [500, null, { statusCode: 500 }],
  [200, { name: 'no type' }, expect.any(Error)],
  [204, null, expect.any(TypeError)],
])('%i with %o is a failure', async (status, answer, error) => {
  Object.assign(service, { status, answer });
  const success = vi.fn();
  // The promise settles only through the failure callback. Were success called instead, the test
  // would wait until it times out.
  const failure = await new Promise(done => table().query('poi', filter, success, done));
  expect(failure).toMatchObject(error);
  expect(success).not.toHaveBeenCalled();
});
