import OlCircle from 'ol/geom/Circle';
import type OlGeometry from 'ol/geom/Geometry';
import OlGeometryCollection from 'ol/geom/GeometryCollection';
import OlLinearRing from 'ol/geom/LinearRing';
import OlLineString from 'ol/geom/LineString';
import OlMultiLineString from 'ol/geom/MultiLineString';
import OlMultiPoint from 'ol/geom/MultiPoint';
import OlMultiPolygon from 'ol/geom/MultiPolygon';
import OlPoint from 'ol/geom/Point';
import OlPolygon from 'ol/geom/Polygon';
import type SimpleGeometry from 'ol/geom/SimpleGeometry';
import { Circle } from '../geometry/areas/circle';
import { Polygon } from '../geometry/areas/polygon';
import { type Coordinates, exact, position } from '../geometry/coordinates';
import type { Geometry } from '../geometry/geometry';
import { GeometryBag } from '../geometry/geometry-bag';
import { GeometryType } from '../geometry/geometry-type';
import { Path } from '../geometry/lines/path';
import { Polyline } from '../geometry/lines/polyline';
import { Ring } from '../geometry/lines/ring';
import { MultiPoint } from '../geometry/multi-point';
import { Point } from '../geometry/point';
import { IGeometryConvertor } from './i-geometry-convertor';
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
import { toGeoJson } from './write-geojson';

const polyline = partsOf(Polyline, lineOf(Path));
const polygon = partsOf(Polygon, lineOf(Ring));

const fromEngine: GeometryTable = {
  Point: point,
  MultiPoint: partsOf(MultiPoint, point),
  LineString: single(polyline),
  MultiLineString: polyline,
  LinearRing: lineOf(Ring),
  Polygon: polygon,
  MultiPolygon: merged(polygon),
  Circle: ([[x, y], radius]) => new Circle({ center: new Point({ x, y }), radius }),
  GeometryCollection: GeometryBag,
};

const engineClasses = {
  Point: OlPoint,
  MultiPoint: OlMultiPoint,
  LineString: OlLineString,
  MultiLineString: OlMultiLineString,
  Polygon: OlPolygon,
  MultiPolygon: OlMultiPolygon,
};

/** Turns geometries into the map engine's and back; heights and spatial references stay behind. */
export class GeometryConvertor extends IGeometryConvertor<OlGeometry> {
  /** Nothing for the kinds that the engine doesn't draw. */
  override toGeometry(geometry?: Geometry | null): OlGeometry | undefined {
    if (!geometry) return undefined;
    switch (geometry.getGeometryType()) {
      case GeometryType.Circle: {
        const { center, radius } = geometry as Circle;
        return center && new OlCircle(position(center), radius);
      }
      case GeometryType.Polyline:
        return new OlMultiLineString(...flat((geometry as Polyline).paths));
      case GeometryType.Polygon:
        return new OlPolygon(...flat((geometry as Polygon).getParts()));
      case GeometryType.Ring:
        return new OlLinearRing(flat([geometry as Ring])[0], 'XY');
      case GeometryType.GeometryBag: {
        const members = (geometry as GeometryBag).geometries.map(member => this.toGeometry(member));
        return new OlGeometryCollection(members.filter(member => !!member));
      }
    }
    const record = toGeoJson(geometry);
    if (!record || (record.type === 'LineString' && !record.coordinates.length)) return undefined;
    return new engineClasses[record.type](record.coordinates as never);
  }

  /** All polygons of a multi-polygon become one, whose shell is the first ring. */
  override fromGeometry(geometry?: OlGeometry | null): Geometry | null | undefined {
    return readGeoJson(geometry && describe(geometry), fromEngine, undefined, undefined);
  }
}

/**
 * Lines as the engine keeps them: all coordinates in one list, and where each line ends in it. Plot
 * symbols may have 80,000 points, and are converted at every move of the pointer; a list that grows
 * would take most of that time.
 */
function flat(lines: { points: Coordinates[] }[]): [number[], 'XY', number[]] {
  const count = lines.reduce((count, { points }) => count + points.length, 0);
  const coordinates = new Array<number>(2 * count);
  let end = 0;
  const ends = lines.map(({ points }) => {
    for (const point of points) {
      const x = exact(point.x);
      const y = exact(point.y);
      // What is nowhere would hide the others.
      if (Number.isNaN(x + y)) continue;
      coordinates[end++] = x;
      coordinates[end++] = y;
    }
    return end;
  });
  coordinates.length = end;
  return [coordinates, 'XY', ends];
}

/** By the type's name, since a host's geometries may come from an engine of its own. */
export function describe(geometry: OlGeometry): GeometryRecord {
  const type = geometry.getType();
  if (type === 'GeometryCollection') {
    const members = (geometry as OlGeometryCollection).getGeometriesArray();
    return { type, geometries: members.map(describe) };
  }
  if (type === 'Circle') {
    const circle = geometry as OlCircle;
    return { type, coordinates: [circle.getCenter(), circle.getRadius()] };
  }
  return { type, coordinates: (geometry as SimpleGeometry).getCoordinates() };
}
