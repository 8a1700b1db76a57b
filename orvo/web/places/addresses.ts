/*
 * Holds what the address services share: the address record, the service interface, the table with
 * its filter, and the reading of an answer. A service queries `placeTable` with a fresh
 * `placeFilter()` and passes the feature set to `readPlaces`, which gives plain objects that the
 * caller may wrap or trim.
 */
import { interfaceOf } from '../../core/interface-of';
import { optional, record } from '../../core/record';
import type { FeatureSet } from '../../features/feature-set';
import { findValue } from '../../features/row';
import type { Point } from '../../geometry/point';
import { QueryFilter } from '../features/filters';

export class Address extends record({
  name: optional<string>(),
  alias: optional<string>(),
  districtCode: optional<string>(),
  x: optional<number>(),
  y: optional<number>(),
  spatialReference: optional<number>(),
}) {}

export class IAddressService extends interfaceOf('list', 'listPage', 'search') {}

/** The table of places, and what is asked of it. */
export const placeTable = 'gis_poi';
export const placeFilter = () =>
  new QueryFilter({ subFields: 'name,districtcode,alias', returnGeometry: true });

/** Reads what the table of places answered. */
export function readPlaces({ fields, features }: FeatureSet) {
  return features.map(({ values, geometry }) => {
    const text = (name: string) => {
      const value = findValue({ fields, values }, name);
      return value ? (value.getValue() as string) : '';
    };
    // A place without geometry lands at 0, 0, so x and y alone don't tell it from a point at the
    // origin.
    const point = geometry as Point | null | undefined;
    return {
      name: text('name'),
      alias: text('alias'),
      districtCode: text('districtcode'),
      x: point?.x ?? 0,
      y: point?.y ?? 0,
      spatialReference: point?.spatialReference,
    };
  });
}
