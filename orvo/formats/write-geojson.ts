/*
 * Turns a geometry into a GeoJSON record. toGeoJson picks a writer by the geometry's type number;
 * many kinds write themselves, while polylines, boxes and ellipses are converted here. The
 * coordinates then pass through placed, which works at whatever depth the positions are nested. A
 * kind without a writer gives undefined.
 */
import type {
  Geometry as AnyGeometry,
  Polygon as GeoJsonPolygon,
  GeometryCollection,
} from 'geojson';
import type { Ellipse } from '../geometry/areas/ellipse';
import { boxOutline, outline } from '../geometry/areas/outline';
import { type Coordinates, isNumber, position } from '../geometry/coordinates';
import type { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import type { Polyline } from '../geometry/lines/polyline';

type GeoJson = Exclude<AnyGeometry, GeometryCollection>;

const asGeoJson = (geometry: Geometry) => geometry.asGeoJson() as GeoJson | undefined;

const areaInside = (ring: Coordinates[]): GeoJsonPolygon => ({
  type: 'Polygon',
  coordinates: [ring.map(point => position(point))],
});

/**
 * The parameter is never so that writers for different classes fit in one table; a key must
 * therefore match the class that its writer expects.
 */
const writers: { [kind: number]: (geometry: never) => GeoJson | undefined } = {
  [GeometryType.Point]: asGeoJson,
  [GeometryType.MultiPoint]: asGeoJson,
  [GeometryType.Polygon]: asGeoJson,
  [GeometryType.MultiPolygon]: asGeoJson,
  [GeometryType.Circle]: asGeoJson,
  [GeometryType.LineString]: asGeoJson,
  [GeometryType.Path]: asGeoJson,
  [GeometryType.MultiLineString]: asGeoJson,
  [GeometryType.Polyline]: ({ paths }: Polyline) => ({
    type: 'MultiLineString',
    coordinates: paths.map(path => path.getPointsArray(path.points)),
  }),
  [GeometryType.Envelope]: (box: Envelope) => areaInside(boxOutline(box)),
  [GeometryType.Ellipse]: ({ center, axisX, axisY }: Ellipse) =>
    center && areaInside(outline(center, axisX, axisY)),
};

type Nested = (Nested | number)[];

/** Without the positions that are nowhere: one would hide all the others. */
function placed(parts: Nested): Nested {
  // A lone position, as of a point, is returned as it is.
  if (typeof parts[0] === 'number') return parts;
  // Lists of rings or lines are taken apart until the first entry starts with a number. An empty
  // list also comes here and stays empty.
  if (typeof (parts[0] as Nested | undefined)?.[0] !== 'number')
    return (parts as Nested[]).map(placed);
  return parts.every(isSomewhere) ? parts : parts.filter(isSomewhere);
}

const isSomewhere = (position: Nested | number) => (position as Nested).every(isNumber);

/**
 * The form in which the map engine and the analysis library take most kinds of geometry. A polyline
 * always becomes a multi-line.
 */
export function toGeoJson(geometry: Geometry): GeoJson | undefined {
  const record = writers[geometry.getGeometryType()]?.(geometry as never);
  // The spread makes a new record, so the one that the writer gave keeps its coordinates.
  return record && ({ ...record, coordinates: placed(record.coordinates) } as GeoJson);
}
