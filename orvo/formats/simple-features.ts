/*
 * A table for readGeoJson and readWkt in which a single line stays a line of its own, without a
 * whole around it. Multi-part types reuse the builders of their parts.
 */
import { MultiPolygon } from '../geometry/areas/multi-polygon';
import { Polygon } from '../geometry/areas/polygon';
import { GeometryBag } from '../geometry/geometry-bag';
import { LineString } from '../geometry/lines/line-string';
import { LinearRing } from '../geometry/lines/linear-ring';
import { MultiLineString } from '../geometry/lines/multi-line-string';
import { MultiPoint } from '../geometry/multi-point';
import { type GeometryTable, lineOf, partsOf, point } from './read-geojson';

/**
 * As a member of a multi-polygon it gets the reference meant for parts, which readWkt leaves
 * undefined.
 */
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
