import type { Centered } from './centered';
import { Circle } from './circle';
import { Cone } from './cone';
import type { Vector } from './coordinates';
import { Cube } from './cube';
import { Cylinder } from './cylinder';
import { Ellipse } from './ellipse';
import { Envelope } from './envelope';
import type { Geometry } from './geometry';
import { GeometryType } from './geometry-type';
import { LineString } from './line-string';
import { LinearRing } from './linear-ring';
import { MultiLineString } from './multi-line-string';
import { MultiPoint } from './multi-point';
import { MultiPolygon } from './multi-polygon';
import { Path } from './path';
import { Pipeline } from './pipeline';
import type { Point } from './point';
import { PolyHedron } from './poly-hedron';
import { Polygon } from './polygon';
import { Polyline } from './polyline';
import { Sphere } from './sphere';
import { Square } from './square';
import { Wall } from './wall';

type PointMap = (point: Vector) => Point;
type Options = { spatialReference?: number };
type Rebuild = (geometry: never, map: PointMap, options: Options) => Geometry;

/**
 * A new geometry with every point mapped, or nothing for a kind that this isn't done to. Measures
 * in map units are taken anew along the axes; those of solids are metres and stay.
 * @param options for the new geometry
 */
export function mapPoints(
  geometry: Geometry,
  map: PointMap,
  options: Options,
): Geometry | undefined {
  return rebuilders[geometry.getGeometryType()]?.(geometry as never, map, options);
}

function fill<Line extends { addPoint(points: Point[]): void }>(
  line: Line,
  from: { points: Point[] },
  map: PointMap,
): Line {
  line.addPoint(from.points.map(point => map(point)));
  return line;
}

function withPaths<Line extends Polyline>(line: Line, from: Polyline, map: PointMap): Line {
  for (const path of from.paths) line.addGeometry(fill(new Path(), path, map));
  return line;
}

function withRings<Area extends Polygon>(polygon: Area, from: Polygon, map: PointMap): Area {
  for (const ring of from.getParts()) polygon.addGeometry(fill(new LinearRing(), ring, map));
  return polygon;
}

function withMembers<Member extends Geometry, Whole extends { addGeometry(member: Member): void }>(
  whole: Whole,
  members: Member[],
): Whole {
  for (const member of members) whole.addGeometry(member);
  return whole;
}

/** The options of a solid around the mapped centre. */
const moved = <Solid extends Centered>(solid: Solid, map: PointMap, options: Options): Solid => ({
  ...solid,
  coordinateDimension: undefined,
  ...options,
  center: map(solid.center!),
});

const polyline = (line: Polyline, map: PointMap, options: Options) =>
  withPaths(new Polyline(options), line, map);

const rebuilders: { [kind: number]: Rebuild } = {
  [GeometryType.Point]: (point: Point, map) => map(point),
  [GeometryType.MultiPoint]: ({ geometries }: MultiPoint, map, options) =>
    withMembers(
      new MultiPoint(options),
      geometries.map(point => map(point)),
    ),
  [GeometryType.LineString]: (line: LineString, map, options) =>
    fill(new LineString(options), line, map),
  [GeometryType.MultiLineString]: ({ geometries }: MultiLineString, map, options) =>
    withMembers(
      new MultiLineString(options),
      geometries.map(line => fill(new LineString(options), line, map)),
    ),
  [GeometryType.Polyline]: polyline,
  [GeometryType.ExtrutedLine]: polyline,
  [GeometryType.Pipeline]: (pipeline: Pipeline, map, options) =>
    withPaths(new Pipeline({ ...options, shape: pipeline.shape }), pipeline, map),
  [GeometryType.Polygon]: (polygon: Polygon, map, options) =>
    withRings(new Polygon(options), polygon, map),
  [GeometryType.Polyhedron]: (solid: PolyHedron, map, options) => {
    const { extrudeHeight, perPositionHeight } = solid;
    return withRings(new PolyHedron({ ...options, extrudeHeight, perPositionHeight }), solid, map);
  },
  [GeometryType.MultiPolygon]: ({ geometries }: MultiPolygon, map, options) =>
    withMembers(
      new MultiPolygon(options),
      geometries.map(polygon => withRings(new Polygon(options), polygon, map)),
    ),
  [GeometryType.Wall]: ({ positions, minHeights, maxHeights }: Wall, map, options) =>
    new Wall({ ...options, positions: positions.map(point => map(point)), minHeights, maxHeights }),
  [GeometryType.Sphere]: (sphere: Sphere, map, options) => new Sphere(moved(sphere, map, options)),
  [GeometryType.Cone]: (cone: Cone, map, options) => new Cone(moved(cone, map, options)),
  [GeometryType.Cube]: (cube: Cube, map, options) => new Cube(moved(cube, map, options)),
  [GeometryType.Cylinder]: (cylinder: Cylinder, map, options) =>
    new Cylinder(moved(cylinder, map, options)),
  [GeometryType.Envelope]: ({ minx, miny, minz, maxx, maxy, maxz }: Envelope, map, options) => {
    const min = map({ x: minx, y: miny, z: minz });
    const max = map({ x: maxx, y: maxy, z: maxz });
    return new Envelope({
      ...options,
      minx: min.x,
      miny: min.y,
      minz,
      maxx: max.x,
      maxy: max.y,
      maxz,
    });
  },
  [GeometryType.Circle]: (circle: Circle, map, options) => {
    const center = map(circle.center!);
    const east = map(beside(circle, circle.radius, 0));
    return new Circle({ ...options, center, radius: east.x - center.x });
  },
  [GeometryType.Ellipse]: (ellipse: Ellipse, map, options) => {
    const center = map(ellipse.center!);
    const east = map(beside(ellipse, ellipse.axisX, 0));
    const south = map(beside(ellipse, 0, -ellipse.axisY));
    return new Ellipse({
      ...options,
      center,
      axisX: east.x - center.x,
      axisY: center.y - south.y,
    });
  },
  [GeometryType.Square]: (square: Square, map, options) => {
    const center = map(square.center!);
    const east = map(beside(square, square.side / 2, 0));
    return new Square({ ...options, center, side: 2 * (east.x - center.x) });
  },
};

function beside({ center }: Centered, dx: number, dy: number): Vector {
  const { x, y, z } = center!;
  return { x: x + dx, y: y + dy, z };
}
