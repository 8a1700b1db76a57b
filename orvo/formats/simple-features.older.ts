/*
 * A table for readGeoJson and readWkt in which lines are built from paths. A single line is
 * wrapped as a list of one, so [[1, 2], [3, 4]] becomes a polyline with one path.
 */
import { MultiPolygon } from '../geometry/areas/multi-polygon';
import { Polygon, PolygonRing } from '../geometry/areas/polygon';
import { GeometryBag } from '../geometry/geometry-bag';
import { Path } from '../geometry/lines/path';
import { Polyline } from '../geometry/lines/polyline';
import { MultiPoint } from '../geometry/multi-point';
import { type GeometryTable, lineOf, partsOf, point, single } from './read-geojson';

/**
 * Also builds each member of a multi-polygon.
 */
const polygon = partsOf(Polygon, lineOf(PolygonRing));
const polyline = partsOf(Polyline, lineOf(Path));

/** Every type as hosts of the older build know it: lines are polylines. */
export const simpleFeatures: GeometryTable = {
  Point: point,
  LineString: single(polyline),
  Polygon: polygon,
  MultiPoint: partsOf(MultiPoint, point),
  MultiLineString: polyline,
  MultiPolygon: partsOf(MultiPolygon, polygon),
  GeometryCollection: GeometryBag,
};
