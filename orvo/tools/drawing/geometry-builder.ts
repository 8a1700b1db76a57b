/*
 * Turns each step of a drawing into a change of the geometry itself, made in place.
 * `GeometryBuilder.build` picks a growth by geometry type and runs its handler for the step. Some
 * growths measure a figure from its centre, others keep a list of vertices whose last one follows
 * the pointer. Nothing is remembered here between steps: later ones read the centre or the last
 * vertex from the geometry, so `begin` has to come first.
 */
import { SdkObject } from '../../core/sdk-object';
import type { Circle } from '../../geometry/areas/circle';
import type { Ellipse } from '../../geometry/areas/ellipse';
import type { Polygon } from '../../geometry/areas/polygon';
import type { Envelope } from '../../geometry/envelope';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import { LengthConvertor } from '../../geometry/length-convertor';
import type { LineString } from '../../geometry/lines/line-string';
import { Path } from '../../geometry/lines/path';
import type { Polyline } from '../../geometry/lines/polyline';
import { Ring } from '../../geometry/lines/ring';
import type { Point } from '../../geometry/point';
import type { Cube } from '../../geometry/solids/cube';
import type { Cylinder } from '../../geometry/solids/cylinder';
import type { Sphere } from '../../geometry/solids/sphere';
import type { Wall } from '../../geometry/solids/wall';

/** What happens to a geometry while it is drawn. */
export const DrawStep = { begin: 1, click: 2, move: 3, end: 4 } as const;

type Draw<G> = (geometry: G, point: Point) => void;

/** How a kind of geometry grows with each step of a drawing. */
interface Growth<G> {
  begin: Draw<G>;
  click: Draw<G>;
  move: Draw<G>;
}

/**
 * Writes only x and y into the vertex that is already there, so its other values stay. With no
 * vertex to move, nothing happens.
 */
const to = (point: Point | null | undefined, { x, y }: Point) => {
  if (point) Object.assign(point, { x, y });
};

/** A figure that each step measures anew, from where it began. */
const figure = <G extends { center?: Point }>(measure: (figure: G, point: Point) => void) => ({
  begin(figure: G, point: Point) {
    // Set before measuring, since the measures read the centre.
    figure.center = point.copy();
    measure(figure, point);
  },
  click: measure,
  move: measure,
});

/**
 * A list of vertices, of which the last follows the pointer. A ring is closed from the start, so that
 * it begins with one more.
 */
const vertices = <G>(
  count: number,
  add: (geometry: G, point: Point) => void,
  last: (geometry: G) => Point | null | undefined,
): Growth<G> => ({
  begin(geometry, point) {
    // Each vertex needs a copy of its own: `move` writes into the last one, and a shared point
    // would drag the others along.
    for (let place = 0; place < count; place++) add(geometry, point.copy());
  },
  // The former last vertex stays where it is and the new one follows the pointer. `DrawTool`
  // therefore sends a `move` to the clicked place first.
  click: (geometry, point) => add(geometry, point.copy()),
  move: (geometry, point) => to(last(geometry), point),
});

const distance = ({ center }: { center?: Point }, { x, y }: Point) =>
  Math.hypot(x - center!.x, y - center!.y);

/** Solids are measured in metres. */
const metres = ({ spatialReference }: Geometry, length: number) =>
  LengthConvertor.convert(length, spatialReference)!;

const point = { begin: to, click: to, move: to };

const polyline = vertices<Polyline>(
  2,
  (line, vertex) => {
    if (line.isGeometryEmpty()) line.addGeometry(new Path());
    line.addPoint(vertex);
  },
  line => line.last()?.endPoint(),
);

const polygon = vertices<Polygon>(
  3,
  (area, vertex) => {
    if (area.isGeometryEmpty()) area.addGeometry(new Ring());
    area.addPoint(vertex);
  },
  area => area.last()?.endPoint(),
);

const lineString = vertices<LineString>(
  2,
  (line, vertex) => line.addPoint(vertex),
  line => line.endPoint(),
);

/**
 * Begun at A, the positions are A, A; a move to B makes them A, B; a click there makes them A, B,
 * B, and the last B follows the pointer.
 */
const wall = vertices<Wall>(
  2,
  ({ positions }, vertex) => positions.push(vertex),
  ({ positions }) => positions.at(-1),
);

/**
 * The first corner stays in the minimum even when the pointer goes below it: begun at (5, 5) and
 * moved to (2, 8), the box has minx 5 and maxx 2.
 */
const corner: Draw<Envelope> = (box, { x, y }) => {
  Object.assign(box, { maxx: x, maxy: y });
};

const envelope: Growth<Envelope> = {
  begin(box, { x, y }) {
    Object.assign(box, { minx: x, miny: y, maxx: x, maxy: y });
  },
  click: corner,
  move: corner,
};

/**
 * In the units of the coordinates, unlike the solids: centre (0, 0) and pointer (3, 4) give radius
 * 5.
 */
const circle = figure<Circle>((circle, point) => {
  circle.radius = distance(circle, point);
});

/**
 * Centre (10, 10) and pointer (7, 14) give axes 3 and 4, whichever side the pointer is on.
 */
const ellipse = figure<Ellipse>((ellipse, { x, y }) => {
  ellipse.axisX = Math.abs(ellipse.center!.x - x);
  ellipse.axisY = Math.abs(ellipse.center!.y - y);
});

/** Spheres and cones. */
const round = figure<Sphere>((solid, point) => {
  solid.radius = metres(solid, distance(solid, point));
});

const cylinder = figure<Cylinder>((solid, point) => {
  const radius = metres(solid, distance(solid, point));
  solid.setRadius(radius, radius);
});

/**
 * The offset along x gives the depth, the one along y the width.
 */
const cube = figure<Cube>((solid, { x, y }) => {
  solid.depth = metres(solid, Math.abs(x - solid.center!.x));
  solid.width = metres(solid, Math.abs(y - solid.center!.y));
});

/**
 * `build` casts what it finds here, so an entry must suit the geometry of its type. A type without
 * one is left unchanged by the drawing steps.
 */
const growths: Record<number, Growth<never> | undefined> = {
  [GeometryType.Point]: point,
  [GeometryType.Polyline]: polyline,
  [GeometryType.Polygon]: polygon,
  [GeometryType.Polyhedron]: polygon,
  [GeometryType.LineString]: lineString,
  [GeometryType.LinearRing]: lineString,
  [GeometryType.Wall]: wall,
  [GeometryType.Envelope]: envelope,
  [GeometryType.Circle]: circle,
  [GeometryType.Ellipse]: ellipse,
  [GeometryType.Sphere]: round,
  [GeometryType.Cone]: round,
  [GeometryType.Cylinder]: cylinder,
  [GeometryType.Cube]: cube,
};

/** Draws geometries of every kind, step by step. */
export class GeometryBuilder extends SdkObject {
  /**
   * @param step a value of `DrawStep`
   * @param _count which click it is
   */
  build(geometry: Geometry, point: Point | null | undefined, step: number, _count?: number) {
    if (!point) return;
    // Comes before the lookup, so kinds without a growth are normalized too.
    if (step === DrawStep.end) return geometry.normalize();
    const growth = growths[geometry.getGeometryType()] as Growth<Geometry> | undefined;
    if (step === DrawStep.begin) growth?.begin(geometry, point);
    if (step === DrawStep.click) growth?.click(geometry, point);
    if (step === DrawStep.move) growth?.move(geometry, point);
  }
}
