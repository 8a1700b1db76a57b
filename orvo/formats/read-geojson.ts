import type { Position } from 'geojson';
import type { Geometry, GeometryOptions } from '../geometry/geometry';
import type { GeometryBag } from '../geometry/geometry-bag';
import { Point } from '../geometry/point';

/**
 * Makes a geometry from coordinates.
 * @param code spatial reference of the geometry itself
 * @param partCode spatial reference of its parts and points
 */
export type Build<Coordinates> = (
  coordinates: Coordinates,
  code?: number,
  partCode?: number,
) => Geometry | undefined;

/** What a caller wants for each type of geometry; a type without a row gives none. */
export type GeometryTable = {
  Point?: Build<Position>;
  MultiPoint?: Build<Position[]>;
  LineString?: Build<Position[]>;
  MultiLineString?: Build<Position[][]>;
  Polygon?: Build<Position[][]>;
  MultiPolygon?: Build<Position[][][]>;
  GeometryCollection?: typeof GeometryBag;
  // The map engine has these two besides.
  LinearRing?: Build<Position[]>;
  Circle?: Build<[center: Position, radius: number]>;
};

/** A GeoJSON geometry, or one of the engine's in the same form. */
export type GeometryRecord = {
  type: string;
  coordinates?: unknown;
  geometries?: GeometryRecord[];
};

/** @returns null when there is no record, nothing for a type that the table lacks */
export function readGeoJson(
  record: GeometryRecord | '' | null | undefined,
  table: GeometryTable,
  code: number | undefined,
  partCode: number | undefined,
): Geometry | null | undefined {
  if (!record) return null;
  const { type, coordinates, geometries } = record;
  if (type === 'GeometryCollection') {
    if (!table.GeometryCollection) return undefined;
    const bag = new table.GeometryCollection({ spatialReference: code });
    for (const member of geometries ?? []) {
      const geometry = readGeoJson(member, table, code, partCode);
      if (geometry) bag.addGeometry(geometry);
    }
    return bag;
  }
  if (!coordinates || !Object.hasOwn(table, type)) return undefined;
  const build = table[type as keyof GeometryTable] as Build<unknown>;
  return build(coordinates, code, partCode);
}

/** Heights and measures are passed over. A position without numbers is no point. */
export const point: Build<Position> = ([x, y], spatialReference) =>
  x === undefined ? undefined : new Point({ x, y, spatialReference });

type Maker<Made> = new (options: GeometryOptions) => Geometry & Made;

/** A line or ring that takes the positions as they stand. */
export const lineOf =
  (Line: Maker<{ points: Point[] }>): Build<Position[]> =>
  (positions, code, partCode) => {
    const line = new Line({ spatialReference: code });
    line.points = positions.map(
      position => new Point({ x: position[0], y: position[1], spatialReference: partCode }),
    );
    return line;
  };

export const partsOf =
  <Coordinates>(
    Whole: Maker<{ addGeometry(part: Geometry): void }>,
    buildPart: Build<Coordinates>,
  ): Build<Coordinates[]> =>
  (parts, code, partCode) => {
    const whole = new Whole({ spatialReference: code });
    for (const coordinates of parts) {
      const part = buildPart(coordinates, partCode, partCode);
      if (part) whole.addGeometry(part);
    }
    return whole;
  };

/** A geometry of parts for coordinates that describe a single part. */
export const single =
  <Coordinates>(build: Build<Coordinates[]>): Build<Coordinates> =>
  (part, code, partCode) =>
    build([part], code, partCode);

/** One geometry that takes the parts of all members. */
export const merged =
  <Coordinates>(build: Build<Coordinates[]>): Build<Coordinates[][]> =>
  (members, code, partCode) =>
    build(members.flat(), code, partCode);
