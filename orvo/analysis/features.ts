import { featureCollection, flatten } from '@turf/turf';
import type { Feature, FeatureCollection, MultiPolygon, Polygon } from 'geojson';

export type Area = Feature<Polygon | MultiPolygon>;

/** The form in which the library combines areas. */
export const together = (a: Feature, b: Feature): FeatureCollection<Polygon | MultiPolygon> =>
  featureCollection([a as Area, b as Area]);

/** Polylines arrive as multi-lines, with which the library can do little: takes out a lone part. */
export function lonePart(feature: Feature): Feature {
  const parts = flatten(feature).features;
  return parts.length === 1 ? parts[0]! : feature;
}
