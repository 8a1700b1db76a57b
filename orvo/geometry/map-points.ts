/*
 * Builds a new geometry from an old one by running its points through a mapping function. The kind
 * code picks a rebuilder from a table; that one maps the points or the centre, makes new parts
 * where there are any, and puts them into a new whole that gets the options. Circles, ellipses and
 * squares have sizes in map units, so these are measured again between mapped points.
 */
import type { Centered } from './areas/centered';
import { Circle } from './areas/circle';
import { Ellipse } from './areas/ellipse';
import { MultiPolygon } from './areas/multi-polygon';
import { Polygon, PolygonRing } from './areas/polygon';
import { Square } from './areas/square';
import type { Vector } from './coordinates';
import { Envelope } from './envelope';
import type { Geometry } from './geometry';
import { GeometryType } from './geometry-type';
import { LineString } from './lines/line-string';
import { MultiLineString } from './lines/multi-line-string';
import { Path } from './lines/path';
import { Polyline } from './lines/polyline';
import { MultiPoint } from './multi-point';
import type { Point } from './point';
import { Cone } from './solids/cone';
import { Cube } from './solids/cube';
import { Cylinder } from './solids/cylinder';
import { Pipeline } from './solids/pipeline';
import { PolyHedron } from './solids/poly-hedron';
import { Sphere } from './solids/sphere';
import { Wall } from './solids/wall';

type PointMap = (point: Vector) => Point;
type Options = { spatialReference?: number };
/**
 * The never parameter lets one table hold functions that take different geometry classes. The
 * compiler therefore can't check the pairing: the key has to match the class its function expects.
 */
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
  // A kind without an entry ends at the optional call and gives undefined.
  return rebuilders[geometry.getGeometryType()]?.(geometry as never, map, options);
}

function fill<Line extends { addPoint(points: Point[]): void }>(
  line: Line,
  from: { points: Point[] },
  map: PointMap,
): Line {
  // The points go in as one list to keep their order: a Ring that is already closed doesn't append
  // a single point but inserts it before its end.
  line.addPoint(from.points.map(point => map(point)));
  return line;
}

function gather<Part extends Geometry, Whole extends { addGeometry(part: Part): void }>(
  whole: Whole,
  parts: Part[],
): Whole {
  // Adding part by part leaves it to the whole whether and how it takes a part.
  for (const part of parts) whole.addGeometry(part);
  return whole;
}

/**
 * These paths are made without options; just the whole around them is given the spatial reference.
 */
const paths = (line: Polyline, map: PointMap) =>
  line.paths.map(path => fill(new Path(), path, map));

const rings = (polygon: Polygon, map: PointMap) =>
  polygon.getParts().map(ring => fill(new PolygonRing(), ring, map));

/**
 * Serves two kinds in the table, so an ExtrutedLine comes back as a plain Polyline.
 */
const rebuildPolyline = (line: Polyline, map: PointMap, options: Options) =>
  gather(new Polyline(options), paths(line, map));

const rebuildPolygon = (polygon: Polygon, map: PointMap, options: Options) =>
  gather(new Polygon(options), rings(polygon, map));

const rebuildLine = (line: LineString, map: PointMap, options: Options) =>
  fill(new LineString(options), line, map);

/** The options of a solid around the mapped centre. */
const moved = <Solid extends Centered>(solid: Solid, map: PointMap, options: Options): Solid => ({
  ...solid,
  coordinateDimension: undefined,
  ...options,
  center: map(solid.center!),
});

const rebuilders: { [kind: number]: Rebuild } = {
  // The options aren't used here: the result is the very point that the map returns, so a spatial
  // reference has to come from the map itself.
  [GeometryType.Point]: (point: Point, map) => map(point),
  [GeometryType.LineString]: rebuildLine,
  [GeometryType.Path]: (path: Path, map, options) => fill(new Path(options), path, map),
  [GeometryType.Polyline]: rebuildPolyline,
  [GeometryType.ExtrutedLine]: rebuildPolyline,
  [GeometryType.Polygon]: rebuildPolygon,
  [GeometryType.MultiPoint]: (points: MultiPoint, map, options) =>
    gather(
      new MultiPoint(options),
      points.getParts().map(point => map(point)),
    ),
  // Unlike the paths of a polyline, the member lines are given the options too.
  [GeometryType.MultiLineString]: ({ geometries }: MultiLineString, map, options) =>
    gather(
      new MultiLineString(options),
      geometries.map(line => rebuildLine(line, map, options)),
    ),
  // The options go to the member polygons as well as to the whole, but not to their rings.
  [GeometryType.MultiPolygon]: (polygons: MultiPolygon, map, options) =>
    gather(
      new MultiPolygon(options),
      polygons.getParts().map(polygon => rebuildPolygon(polygon, map, options)),
    ),
  // The shape is handed on unmapped; just the paths are rebuilt.
  [GeometryType.Pipeline]: (pipeline: Pipeline, map, options) =>
    gather(new Pipeline({ ...options, shape: pipeline.shape }), paths(pipeline, map)),
  // The rings are mapped, while both height settings are carried over as they are.
  [GeometryType.Polyhedron]: (solid: PolyHedron, map, options) => {
    const { extrudeHeight, perPositionHeight } = solid;
    return gather(
      new PolyHedron({ ...options, extrudeHeight, perPositionHeight }),
      rings(solid, map),
    );
  },
  // Heights aren't map coordinates, so these lists pass unchanged beside the mapped positions.
  [GeometryType.Wall]: ({ positions, minHeights, maxHeights }: Wall, map, options) =>
    new Wall({ ...options, positions: positions.map(point => map(point)), minHeights, maxHeights }),
  // The solid's own fields are spread first and the options and mapped centre after them, so its
  // sizes stay while the new reference and place win.
  [GeometryType.Sphere]: (sphere: Sphere, map, options) => new Sphere(moved(sphere, map, options)),
  [GeometryType.Cone]: (cone: Cone, map, options) => new Cone(moved(cone, map, options)),
  [GeometryType.Cube]: (cube: Cube, map, options) => new Cube(moved(cube, map, options)),
  [GeometryType.Cylinder]: (cylinder: Cylinder, map, options) =>
    new Cylinder(moved(cylinder, map, options)),
  // Two opposite corners are enough while the map keeps the direction of both axes; a map that
  // turns or mirrors would mix up the bounds. The heights come from the old box, not from the
  // map's result.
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
  // The radius is measured to the east. With centre x 10, radius 5 and a map that doubles, the
  // centre lands on 20 and the east point on 30, so the new radius is 10.
  [GeometryType.Circle]: (circle: Circle, map, options) => {
    const center = map(circle.center!);
    const east = map(beside(circle, circle.radius, 0));
    return new Circle({ ...options, center, radius: east.x - center.x });
  },
  [GeometryType.Ellipse]: (ellipse: Ellipse, map, options) => {
    const center = map(ellipse.center!);
    const east = map(beside(ellipse, ellipse.axisX, 0));
    // The second axis is measured to the south, hence centre minus south below. Centre y 4 and
    // axisY 3 give south 1; doubled, 8 - 2 makes 6.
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
    // Half a side leads from the centre to the edge, so the mapped distance is doubled again: side
    // 4 at x 10 reaches 12, a doubling map gives 20 and 24, and the new side is 8.
    const east = map(beside(square, square.side / 2, 0));
    return new Square({ ...options, center, side: 2 * (east.x - center.x) });
  },
};

/**
 * Needs a geometry with a centre; without one the destructuring throws. The height is that of the
 * centre.
 */
function beside({ center }: Centered, dx: number, dy: number): Vector {
  const { x, y, z } = center!;
  return { x: x + dx, y: y + dy, z };
}
