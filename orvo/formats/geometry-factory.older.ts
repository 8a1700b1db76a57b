/*
 * Reads GeoJSON records and WKT through one table that assigns a builder to each type name, so
 * both notations yield the same kinds. The builders nest: a polygon is made of rings, a
 * multi-polygon of such polygons.
 */
import { MultiPolygon } from '../geometry/areas/multi-polygon';
import { Polygon, PolygonRing } from '../geometry/areas/polygon';
import type { Geometry } from '../geometry/geometry';
import { GeometryBag } from '../geometry/geometry-bag';
import { Path } from '../geometry/lines/path';
import { Polyline } from '../geometry/lines/polyline';
import { MultiPoint } from '../geometry/multi-point';
import {
  type GeometryRecord,
  type GeometryTable,
  lineOf,
  partsOf,
  point,
  readGeoJson,
  single,
} from './read-geojson';
import { readWkt } from './read-wkt';

const polygon = partsOf(Polygon, lineOf(PolygonRing));
const polyline = partsOf(Polyline, lineOf(Path));

/**
 * A lone line is wrapped to fit the polyline builder: LINESTRING(0 0,1 1) becomes a polyline with
 * one path. Multi-polygons keep their polygons apart here instead of merging their rings.
 */
export const simpleFeatures: GeometryTable = {
  Point: point,
  LineString: single(polyline),
  Polygon: polygon,
  MultiPoint: partsOf(MultiPoint, point),
  MultiLineString: polyline,
  MultiPolygon: partsOf(MultiPolygon, polygon),
  GeometryCollection: GeometryBag,
};

/** Reads geometries of every type; lines become polylines. */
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
