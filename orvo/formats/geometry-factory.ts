import { MultiPolygon } from '../geometry/areas/multi-polygon';
import { Polygon } from '../geometry/areas/polygon';
import type { Geometry } from '../geometry/geometry';
import { GeometryBag } from '../geometry/geometry-bag';
import { LineString } from '../geometry/lines/line-string';
import { LinearRing } from '../geometry/lines/linear-ring';
import { MultiLineString } from '../geometry/lines/multi-line-string';
import { MultiPoint } from '../geometry/multi-point';
import {
  type GeometryRecord,
  type GeometryTable,
  lineOf,
  partsOf,
  point,
  readGeoJson,
} from './read-geojson';
import { readWkt } from './read-wkt';

const polygon = partsOf(Polygon, lineOf(LinearRing));

/** Every type as the class of the same name. */
export const simpleFeatures: GeometryTable = {
  Point: point,
  LineString: lineOf(LineString),
  Polygon: polygon,
  MultiPoint: partsOf(MultiPoint, point),
  MultiLineString: partsOf(MultiLineString, lineOf(LineString)),
  MultiPolygon: partsOf(MultiPolygon, polygon),
  GeometryCollection: GeometryBag,
};

/** Reads geometries of every type into the class of the same name. */
export const GeometryFactory = {
  createGeometryFromGeoJson(
    record: GeometryRecord | '' | null | undefined,
    code?: number,
  ): Geometry | null | undefined {
    return readGeoJson(record, simpleFeatures, code, code);
  },

  createGeometryFromWkt(text?: string | null, code?: number): Geometry | null | undefined {
    return readWkt(text, simpleFeatures, code);
  },
};
