import type { Coordinates } from '../geometry/coordinates';
import type { Point } from '../geometry/point';
import { smooth } from './geometry/curves';
import { chord, leftOf } from './geometry/plane';
import { Route } from './geometry/route';

/**
 * What symbols are drawn from: the control points and, while a symbol is being drawn, the place of
 * the pointer. Right after a click the pointer rests on the last control point.
 */

export const isSame = (a: Coordinates, b: Coordinates) => a.x === b.x && a.y === b.y;

/** All points and the cursor; of neighbours in the same place only the last. */
export function distinct(controls: Point[], cursor?: Point): Point[] {
  const points = controls.filter((point, i) => !controls[i + 1] || !isSame(point, controls[i + 1]));
  return cursor && !isSame(cursor, points.at(-1)!) ? [...points, cursor] : points;
}

/** All points as they are, and the cursor if there is one. */
export function all(controls: Point[], cursor?: Point): Point[] {
  return cursor ? [...controls, cursor] : [...controls];
}

/** So many points: the cursor, or else the last control point, stands in for those to come. */
export function first(count: number) {
  return (controls: Point[], cursor?: Point): Point[] =>
    Array.from({ length: count }, (_, i) => controls[i] ?? cursor ?? controls.at(-1)!);
}

/**
 * The outline of a smooth area through all points. Its last side bulges a little, also where it
 * would otherwise run straight.
 */
export function smoothOutline(controls: Point[], cursor?: Point): Coordinates[] {
  const corners: Coordinates[] = distinct(controls, cursor);
  const [start, second] = corners;
  const last = corners.at(-1)!;
  if (corners.length > 2) {
    const side = leftOf(second, last, start) < 0 ? -1 : 1;
    corners.push(...chord(start, last)([0.25, 0.1 * side]));
  }
  return smooth([...corners, start]);
}

/** Straight from point to point. */
export function straightRoute(controls: Point[], cursor?: Point): Route {
  return new Route(distinct(controls, cursor));
}

/** In a smooth curve through all points. */
export function smoothRoute(controls: Point[], cursor?: Point): Route {
  return new Route(smooth(distinct(controls, cursor)));
}
