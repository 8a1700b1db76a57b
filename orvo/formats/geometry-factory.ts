/*
 * Reads GeoJSON records and WKT with the same table of builders, `simpleFeatures`, so a change to
 * that table reaches both methods. The methods are static and keep no state between calls.
 */
import { SdkObject } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';
import { type GeometryRecord, readGeoJson } from './read-geojson';
import { readWkt } from './read-wkt';
import { simpleFeatures } from './simple-features';

/** Reads geometries of every type. */
export class GeometryFactory extends SdkObject {
  static createGeometryFromGeoJson(
    record: GeometryRecord | '' | null | undefined,
    code?: number,
  ): Geometry | null | undefined {
    return readGeoJson(record, simpleFeatures, code, code);
  }

  static createGeometryFromWkt(text?: string | null, code?: number): Geometry | null | undefined {
    return readWkt(text, simpleFeatures, code);
  }
}
