// Points, angles and lengths that plotting shapes are drawn with. They see x and y only.
import { pointBetween } from '../curves/beeline.ts';
import { NormalizeAngle } from '../frame/math.ts';
import { Vector2D } from '../frame/vector-2d.ts';
import { Point } from '../geometry/point.ts';
import {
  CalculateLineAngle,
  DistancePointToPoint,
  IsClockWise,
  MovePointByAngleDistance,
} from '../relations/segments.ts';

export function QueryMidPoint(a: Point, b: Point): Point {
  return pointBetween(a, b, 0.5);
}

/** The point at a distance from b, in the direction of a turned by an angle. */
export function QueryThirdPoint(
  a: Point,
  b: Point,
  angle: number,
  distance: number,
  counterClockwise: boolean,
): Point {
  const direction = CalculateLineAngle(b, a) + (counterClockwise ? angle : -angle);
  return MovePointByAngleDistance(b, direction, distance);
}

/** The turn at b from c to a, counter-clockwise, in [0, 2π). */
export function QueryAngleOfThreePoints(a: Point, b: Point, c: Point): number {
  return NormalizeAngle(CalculateLineAngle(b, a) - CalculateLineAngle(b, c));
}

/** Leads from b into the angle between a and c; without length where the line goes straight on. */
function bisectorOf(a: Point, b: Point, c: Point): Vector2D {
  const towards = (point: Point) => {
    const distance = DistancePointToPoint(b, point);
    return new Vector2D((point.getX() - b.getX()) / distance, (point.getY() - b.getY()) / distance);
  };
  return Vector2D.Add(towards(a), towards(c));
}

const lengthOf = (vector: Vector2D) => Math.hypot(vector.getX(), vector.getY());

/** A point drawn twice leads nowhere, so that the way to it goes straight on. */
export function isStraight(a: Point, b: Point, c: Point): boolean {
  return !(lengthOf(bisectorOf(a, b, c)) > 1e-6);
}

/**
 * The control points before and after b of a curve that runs from a past b to c. Each lies at `t`
 * of the distance from its neighbour, on the line that crosses the bisector of the angle at b.
 */
export function QueryBisectorNormals(t: number, a: Point, b: Point, c: Point): [Point, Point] {
  if (isStraight(a, b, c)) return [pointBetween(b, a, t), pointBetween(b, c, t)];
  const bisector = bisectorOf(a, b, c);
  const along = (IsClockWise(a, b, c) ? t : -t) / lengthOf(bisector);
  const [x, y] = [-bisector.getY() * along, bisector.getX() * along];
  const [toA, toC] = [DistancePointToPoint(a, b), DistancePointToPoint(b, c)];
  return [
    new Point(b.getX() + toA * x, b.getY() + toA * y),
    new Point(b.getX() - toC * x, b.getY() - toC * y),
  ];
}

/** Along the points, one after another. */
export function QueryWholeDistance(points: Point[]): number {
  return points.reduce(
    (sum, point, index) => (index ? sum + DistancePointToPoint(points[index - 1], point) : 0),
    0,
  );
}

/** The measure of a shape's details: a trifle less than its length, the more the longer it is. */
export function QueryBaseLength(points: Point[]): number {
  return QueryWholeDistance(points) ** 0.99;
}

/** c mirrored across the line that runs square through the middle of a and b; c where these are one. */
export function QuerySymmetryPoint(a: Point, b: Point, c: Point): Point {
  const middle = QueryMidPoint(a, b);
  const dx = b.getX() - a.getX();
  const dy = b.getY() - a.getY();
  const beside =
    ((c.getX() - middle.getX()) * dx + (c.getY() - middle.getY()) * dy) / (dx * dx + dy * dy) || 0;
  return new Point(c.getX() - 2 * beside * dx, c.getY() - 2 * beside * dy);
}
