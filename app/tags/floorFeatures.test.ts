/*
 * Checks what `mapHasPntData` sends to the feature service and what it tells its callback, with
 * the platform and the network replaced.
 */
import { RestHttp } from 'orvo/classes';
import { afterEach, expect, test, vi } from 'vitest';
import { mapHasPntData } from './floorFeatures.ts';

const settings = { RestWFSService: '/geoserver', wfsSource: 'indoorgis' };
// `vi.mock` is hoisted above `settings`; that works because `settings` is read only when
// `readFile` is called.
vi.mock('platform', () => ({ bridge: { readFile: async () => JSON.stringify(settings) } }));
const post = vi.spyOn(RestHttp.prototype, 'post');
afterEach(() => post.mockReset());

// `told` lists the expected calls: `[[true]]` is one call with true, `[]` none.
test.each([
  ['a floor with features', { entities: [{}] }, [[true]]],
  ['a floor without any', { entities: [] }, [[false]]],
  ['an answer of another kind', { message: 'busy' }, []],
  ['no answer', new Error('offline'), []],
])('%s', async (_, answer, told) => {
  if (answer instanceof Error) post.mockRejectedValue(answer);
  else post.mockResolvedValue(answer);
  const callback = vi.fn();
  await mapHasPntData("1002-1'2", callback);
  expect(callback.mock.calls).toEqual(told);
  const [address, , filter] = post.mock.calls[0];
  expect(address).toBe('/geoserver/wfs/find?layerName=indoorgis');
  expect(JSON.parse(String(filter))).toMatchObject({
    subFields: '*',
    where: "floor_id = '1002-1''2'",
  });
});
