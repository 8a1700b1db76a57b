/*
 * Checks the two address services against mocked tables, with no network. The shared set of places
 * is passed by hand to the callbacks that the services gave to `query` or `pageQuery`, so a test
 * decides when an answer arrives and can look at what happens before it. Each test makes its own
 * tables, because LocalAddressService keeps its cache per tables object, and a shared one would
 * carry addresses from test to test.
 */
import { expect, test, vi } from 'vitest';
import { Feature } from '../../features/feature';
import { FeatureSet } from '../../features/feature-set';
import { Field } from '../../features/field';
import { Fields } from '../../features/fields';
import { Point } from '../../geometry/point';
import type { RestFeatureClassService } from '../features/table-clients';
import { LocalAddressService } from './local-address-service';
import { RestAddressService } from './rest-address-service';

/**
 * The field is "NAME" while values are set and read as "name", so the expected addresses hold only
 * if the lookup ignores case. There is no alias field, which is why each alias comes out as ''.
 */
const fields = new Fields();
fields.add(new Field({ name: 'NAME' }));
fields.add(new Field({ name: 'districtcode' }));
const places = new FeatureSet(fields);
// The second place has no geometry and covers the fallback to x 0, y 0 and no spatial reference.
for (const geometry of [new Point({ x: 1, y: 2, spatialReference: 4326 }), undefined]) {
  const place = new Feature(fields);
  place.setValue('name', '楼');
  place.setValue('districtcode', '330106');
  places.add(Object.assign(place, { geometry }));
}

const addresses = [
  { name: '楼', alias: '', districtCode: '330106', x: 1, y: 2, spatialReference: 4326 },
  { name: '楼', alias: '', districtCode: '330106', x: 0, y: 0, spatialReference: undefined },
];

type Answer = Parameters<RestFeatureClassService['query']>[2];

function tables() {
  const query = vi.fn<RestFeatureClassService['query']>();
  const pageQuery = vi.fn<RestFeatureClassService['pageQuery']>();
  return {
    query,
    pageQuery,
    // Calls the success callback of the latest query. Without a set the callback gets undefined,
    // which the services take as an answer without places.
    answer: (set?: FeatureSet) => (query.mock.lastCall![2] as Answer)!(set!),
  };
}

test('addresses are loaded once for all who ask', () => {
  const fcs = tables();
  const listed = vi.fn();
  // Two separate services ask before the answer is there. The second only joins the waiting
  // callbacks, so one query settles both; the third `list`, after the answer, is served from the
  // cache at once.
  for (let i = 0; i < 2; i++) new LocalAddressService({ fcs }).list(listed);
  expect(listed).not.toHaveBeenCalled();
  fcs.answer(places);
  new LocalAddressService({ fcs }).list(listed);
  expect(listed.mock.calls).toEqual([[addresses], [addresses], [addresses]]);
  expect(fcs.query).toHaveBeenCalledOnce();
  expect(fcs.query).toHaveBeenCalledWith(
    'gis_poi',
    expect.objectContaining({ subFields: 'name,districtcode,alias', returnGeometry: true }),
    expect.anything(),
    expect.anything(),
  );

  // Another tables object has a cache of its own, so it must be queried although the addresses are
  // known for the first.
  const others = tables();
  new LocalAddressService({ fcs: others }).list(listed);
  expect(others.query).toHaveBeenCalledOnce();
});

test('an answer without places is a failure, and the next list asks again', () => {
  const fcs = tables();
  const failed = vi.fn();
  const service = new LocalAddressService({ fcs });
  service.list(undefined, failed);
  fcs.answer();
  // One call with one argument, the empty list. Settling also empties the waiting callbacks; if
  // they stayed, the next `list` would wait for a query that nobody sends.
  expect(failed.mock.calls).toEqual([[[]]]);
  service.list();
  expect(fcs.query).toHaveBeenCalledTimes(2);
});

test('a page of addresses comes with their number', () => {
  const fcs = tables();
  const listed = vi.fn();
  const failed = vi.fn();
  new LocalAddressService({ fcs }).listPage(25, 50, listed, failed);
  const [table, , count, offset, success] = fcs.pageQuery.mock.lastCall!;
  expect([table, count, offset]).toEqual(['gis_poi', 25, 50]);
  success!({ $type: '', count: 120, featureSet: places });
  // A page without a feature set goes to the failure callback with an empty list, even though it
  // came as a success with a count.
  success!({ $type: '', count: 0, featureSet: null });
  expect(listed.mock.calls).toEqual([[addresses, 120]]);
  expect(failed.mock.calls).toEqual([[[]]]);
});

test('a service that comes late is asked when it is there', () => {
  const fcs = tables();
  const container: { featureClassService?: typeof fcs } = {};
  const loaded = vi.fn();
  const service = new RestAddressService({ container });
  service.loadAddresses(loaded);
  container.featureClassService = fcs;
  service.loadAddresses(loaded);
  fcs.answer(places);
  service.loadAddresses(loaded);
  // RestAddressService drops the spatial reference, so the 4326 of the first place must not show
  // up in what it hands out.
  const plain = addresses.map(({ spatialReference: _, ...address }) => address);
  // The first call finds no tables and gets undefined, the second waits for the query, and the
  // third gets the stored addresses without another query.
  expect(loaded.mock.calls).toEqual([[undefined], [plain], [plain]]);
  expect(fcs.query).toHaveBeenCalledOnce();
});
