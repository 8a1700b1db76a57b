// Tests of node lists: consecutive nodes form the segments, the last is not joined to the first.
import { LargestNumber } from '../frame/math.ts';
import type { Point } from '../geometry/point.ts';
import {
  DistancePointToLine,
  DistancePointToPoint,
  LineSegmentCross,
  LineSegmentIntersects,
  LineSegmentTouches,
  PointOnLineSegment,
} from './segments.ts';

function someSegment(list: Point[], test: (a: Point, b: Point) => boolean): boolean {
  for (let i = 1; i < list.length; i++) if (test(list[i - 1], list[i])) return true;
  return false;
}

/** Whether some segment of A and some segment of B pass the test, first A's in order, then B's. */
const somePair =
  (test: typeof LineSegmentCross) =>
  (listA: Point[], listB: Point[]): boolean =>
    someSegment(listA, (a1, a2) => someSegment(listB, (b1, b2) => test(a1, a2, b1, b2)));

export const NodesListIntersect = somePair(LineSegmentIntersects);
export const NodesListTouch = somePair(LineSegmentTouches);

/** Also true when the first node of a segment lies inside a segment of the other list. */
export const NodesListCross = somePair(
  (a1, a2, b1, b2) =>
    LineSegmentCross(a1, a2, b1, b2) || isInside(a1, b1, b2) || isInside(b1, a1, a2),
);

const isInside = (p: Point, a: Point, b: Point) =>
  PointOnLineSegment(p, a, b) && !p.Equals(a) && !p.Equals(b);

export function PointOnNodesList(list: Point[], p: Point): boolean {
  return someSegment(list, (a, b) => PointOnLineSegment(p, a, b));
}

/** Whether p lies in the closed ring of the list; a point on the ring may come out either way. */
export function PointWithinNodesList(p: Point, list: Point[]): boolean {
  const x = p.getX();
  const y = p.getY();
  let inside = false;
  let previous = list[list.length - 1];
  for (const node of list) {
    if (node.getY() <= y !== previous.getY() <= y) {
      const rise = previous.getY() - node.getY();
      const crossing = ((previous.getX() - node.getX()) * (y - node.getY())) / rise + node.getX();
      if (x < crossing) inside = !inside;
    }
    previous = node;
  }
  return inside;
}

export function PointInNodesList(list: Point[], p: Point, boundaryCounts: boolean): boolean {
  return PointWithinNodesList(p, list) || (boundaryCounts && PointOnNodesList(list, p));
}

/** 0 without a point or without nodes. */
export function DistancePointToPointList(p: Point | null, list: Point[] | null): number {
  if (!p || !list?.length) return 0;
  if (list.length === 1) return DistancePointToPoint(p, list[0]);
  let least = LargestNumber;
  for (let i = 1; i < list.length && least > 0; i++) {
    least = Math.min(least, DistancePointToLine(p, list[i - 1], list[i]));
  }
  return least;
}

/** Whether the ring of the list runs clockwise with y pointing up. */
export function IsVerticesClockwise(list: Point[]): boolean {
  let sum = 0;
  let previous = list[list.length - 1];
  for (const node of list) {
    sum += (node.getX() - previous.getX()) * (node.getY() + previous.getY());
    previous = node;
  }
  return sum > 0;
}
