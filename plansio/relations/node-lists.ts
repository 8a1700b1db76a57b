// Tests of node lists against points and one another.
import { LargestNumber } from '../frame/math.ts';
import type { Point } from '../geometry/point.ts';
import { NodeList, somePair } from './node-list.ts';
import {
  DistancePointToLine,
  DistancePointToPoint,
  LineSegmentCross,
  LineSegmentIntersects,
  LineSegmentOverlaps,
  LineSegmentTouches,
  PointOnLineSegment,
} from './segments.ts';

export const NodesListIntersect = (a: NodeList, b: NodeList) =>
  somePair(a, b, LineSegmentIntersects);
export const NodesListTouch = (a: NodeList, b: NodeList) => somePair(a, b, LineSegmentTouches);
export const NodesListOverlap = (a: NodeList, b: NodeList) => somePair(a, b, LineSegmentOverlaps);

/** Also true when the first node of a segment lies inside a segment of the other list. */
export const NodesListCross = (a: NodeList, b: NodeList) =>
  somePair(
    a,
    b,
    (a1, a2, b1, b2) =>
      LineSegmentCross(a1, a2, b1, b2) || isBetween(a1, b1, b2) || isBetween(b1, a1, a2),
  );

/** Whether p lies on the segment, but at neither end. */
export const isBetween = (p: Point, a: Point, b: Point) =>
  PointOnLineSegment(p, a, b) && !p.Equals(a) && !p.Equals(b);

export function PointOnNodesList(list: NodeList, p: Point): boolean {
  return somePair(list, new NodeList([p, p]), (a, b) => PointOnLineSegment(p, a, b));
}

/** Whether the segment lies on the list, be it along several of its segments. */
export function SegmentOnNodesList(list: NodeList, start: Point, end: Point): boolean {
  let from = start;
  while (true) {
    const ahead: Point[] = [];
    const arrives = somePair(list, new NodeList([from, from]), (a, b) => {
      if (!PointOnLineSegment(from, a, b)) return false;
      ahead.push(...[a, b].filter(node => isBetween(node, from, end)));
      return PointOnLineSegment(end, a, b);
    });
    if (arrives || !ahead.length) return arrives;
    // Any node will do: a list that covers the segment covers what is left of it from there.
    from = ahead[0];
  }
}

/** Whether every segment of the second list lies on the first. */
export function NodesListContainsNodesList(a: NodeList, b: NodeList): boolean {
  return !b.someSegment((b1, b2) => !SegmentOnNodesList(a, b1, b2));
}

/** Whether an edge of a ring passes a place on its right, at the same height. */
export function passesRightOf(x: number, y: number, a: Point, b: Point): boolean {
  const ay = a.getY();
  const by = b.getY();
  if (ay <= y === by <= y) return false;
  return x < ((a.getX() - b.getX()) * (y - by)) / (ay - by) + b.getX();
}

/** Whether p lies in the closed ring of the list; a point on the ring may come out either way. */
export function PointWithinNodesList(p: Point, list: Point[]): boolean {
  const x = p.getX();
  const y = p.getY();
  let inside = false;
  let previous = list[list.length - 1];
  for (const node of list) {
    if (passesRightOf(x, y, previous, node)) inside = !inside;
    previous = node;
  }
  return inside;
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
