/*
 * Pins how `WDMSCapability` looks up extents: two descriptors share the name 'roads', so index 1
 * must give the second while the name gives the first, and 'Roads' finds nothing because case
 * counts.
 */
import { expect, test } from 'vitest';
import { Envelope } from '../../geometry/envelope';
import { WDMSCapability, WDMSEntityDescriptor } from './capabilities';

test('the extent of an entity is found by its place and by its name, of which the first counts', () => {
  const [first, second] = [new Envelope({ maxx: 1 }), new Envelope({ maxx: 2 })];
  const entityDescriptors = [first, second].map(
    extent => new WDMSEntityDescriptor({ entityName: 'roads', extent }),
  );
  const capability = new WDMSCapability({ entityDescriptors });
  expect(capability.getExtent(1)).toBe(second);
  expect(capability.getExtentByName('roads')).toBe(first);
  expect(capability.getExtentByName('Roads')).toBeUndefined();
});
