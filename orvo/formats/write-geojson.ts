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
import type { MultiPoint } from '../geometry/multi-point';

type GeoJson = Exclude<AnyGeometry, GeometryCollection>;

const asGeoJson = (geometry: Geometry) => geometry.asGeoJson() as GeoJson | undefined;

const areaInside = (ring: Coordinates[]): GeoJsonPolygon => ({
  type: 'Polygon',
  coordinates: [ring.map(point => position(point))],
});

const writers: { [kind: number]: (geometry: never) => GeoJson | undefined } = {
  [GeometryType.Point]: asGeoJson,
  // One that is nowhere would hide the others.
  [GeometryType.MultiPoint]: (points: MultiPoint) => ({
    type: 'MultiPoint',
    coordinates: points.asGeoJson().coordinates.filter(place => place.every(isNumber)),
  }),
  [GeometryType.Polygon]: asGeoJson,
  [GeometryType.MultiPolygon]: asGeoJson,
  [GeometryType.Circle]: asGeoJson,
  [GeometryType.LineString]: asGeoJson,
  [GeometryType.MultiLineString]: asGeoJson,
  [GeometryType.Polyline]: ({ paths }: Polyline) => ({
    type: 'MultiLineString',
    coordinates: paths.map(path => path.getPointsArray(path.points)),
  }),
  [GeometryType.Envelope]: (box: Envelope) => areaInside(boxOutline(box)),
  [GeometryType.Ellipse]: ({ center, axisX, axisY }: Ellipse) =>
    center && areaInside(outline(center, axisX, axisY)),
};

/**
 * The form in which the map engine and the analysis library take most kinds of geometry. A polyline
 * always becomes a multi-line.
 */
export function toGeoJson(geometry: Geometry): GeoJson | undefined {
  return writers[geometry.getGeometryType()]?.(geometry as never);
}
