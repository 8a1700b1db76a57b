/*
 * Converts between geometries and their GeoJSON or WKT forms. Reading picks a builder by type name
 * from one of two tables, and the notation decides which, so the same shape may arrive as
 * different kinds. Writing first checks the geometry's kind against a list, then leaves the text
 * to the geometry itself.
 */
import { SdkObject } from '../core/sdk-object';
import { MultiPolygon } from '../geometry/areas/multi-polygon';
import { Polygon, PolygonRing } from '../geometry/areas/polygon';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import { Path } from '../geometry/lines/path';
import { Polyline } from '../geometry/lines/polyline';
import {
  type GeometryRecord,
  type GeometryTable,
  lineOf,
  merged,
  partsOf,
  point,
  readGeoJson,
  single,
} from './read-geojson';
import { readWkt } from './read-wkt';

const polyline = partsOf(Polyline, lineOf(Path));
const polygon = partsOf(Polygon, lineOf(PolygonRing));

/**
 * A line string becomes a bare path here, but a polyline with one path when read from text.
 */
const fromGeoJson: GeometryTable = {
  Point: point,
  LineString: lineOf(Path),
  MultiLineString: polyline,
  Polygon: polygon,
  MultiPolygon: merged(polygon),
};

/**
 * Unlike the table for GeoJSON, this one keeps the polygons of a multi-polygon apart, so that such
 * a text can be written again as it was.
 */
const fromText: GeometryTable = {
  Point: point,
  LineString: single(polyline),
  Polygon: polygon,
  MultiPolygon: partsOf(MultiPolygon, polygon),
};

/**
 * Envelopes, circles and ellipses are written as polygons, so reading their text gives a polygon,
 * not the first kind.
 */
const written: number[] = [
  GeometryType.Point,
  GeometryType.Path,
  GeometryType.LineString,
  GeometryType.MultiLineString,
  GeometryType.Polyline,
  GeometryType.Polygon,
  GeometryType.MultiPolygon,
  GeometryType.Envelope,
  GeometryType.Circle,
  GeometryType.Ellipse,
];

/** Reads and writes geometries as paths, polylines and polygons. */
export class GeometryFormatter extends SdkObject {
  /** All polygons of a multi-polygon become one, whose shell is the first ring. */
  static fromJson(
    record: GeometryRecord | '' | null | undefined,
    code?: number,
  ): Geometry | null | undefined {
    return readGeoJson(record, fromGeoJson, code, code);
  }

  /** Nothing for the kinds that `fromWKT` has no counterpart for. */
  static toWKT(geometry?: Geometry | null): string | undefined {
    if (!geometry) return '';
    return written.includes(geometry.getGeometryType()) ? geometry.asWkt() : undefined;
  }

  static fromWKT(text?: string | null, code?: number): Geometry | null | undefined {
    return readWkt(text, fromText, code);
  }
}
