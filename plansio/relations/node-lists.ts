// Lists of nodes, and how they lie to points and to one another.
import { LargestNumber } from '../frame/math.ts';
import type { Point } from '../geometry/point.ts';
import {
  DistancePointToLine,
  DistancePointToPoint,
  LineSegmentCross,
  LineSegmentIntersects,
  LineSegmentOverlaps,
  LineSegmentTouches,
  PointOnLineSegment,
} from './segments.ts';

/** So many segments are looked at one by one; longer lists are halved. */
const FEW = 16;

/**
 * Nodes in a row, each joined to the next by a segment, the last not to the first. Long lists know
 * the extents of their halves, and these of theirs, so that a search passes over all that lies
 * elsewhere.
 */
export class NodeList {
  /** Shared with the halves, which reach from `first` to `last`. */
  readonly nodes: Point[];
  readonly first: number;
  readonly last: number;
  readonly halves: readonly [NodeList, NodeList] | null;

  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;

  constructor(nodes: Point[], first = 0, last = nodes.length - 1) {
    this.nodes = nodes;
    this.first = first;
    this.last = last;
    if (last - first > FEW) {
      const middle = (first + last) >> 1;
      const a = new NodeList(nodes, first, middle);
      const b = new NodeList(nodes, middle, last);
      this.halves = [a, b];
      this.left = Math.min(a.left, b.left);
      this.top = Math.max(a.top, b.top);
      this.right = Math.max(a.right, b.right);
      this.bottom = Math.min(a.bottom, b.bottom);
      return;
    }
    let left = Number.POSITIVE_INFINITY;
    let top = Number.NEGATIVE_INFINITY;
    let right = Number.NEGATIVE_INFINITY;
    let bottom = Number.POSITIVE_INFINITY;
    for (let i = first; i <= last; i++) {
      const x = nodes[i].getX();
      const y = nodes[i].getY();
      if (x < left) left = x;
      if (y > top) top = y;
      if (x > right) right = x;
      if (y < bottom) bottom = y;
    }
    this.halves = null;
    this.left = left;
    this.top = top;
    this.right = right;
    this.bottom = bottom;
  }

  /** Undefined for an empty list. */
  get start(): Point | undefined {
    return this.nodes[this.first];
  }

  /** Whether the extents share a point. */
  isNear(other: NodeList): boolean {
    return (
      this.left <= other.right &&
      other.left <= this.right &&
      this.bottom <= other.top &&
      other.bottom <= this.top
    );
  }

  isNearSegment(a: Point, b: Point): boolean {
    return (
      Math.min(a.getX(), b.getX()) <= this.right &&
      Math.max(a.getX(), b.getX()) >= this.left &&
      Math.min(a.getY(), b.getY()) <= this.top &&
      Math.max(a.getY(), b.getY()) >= this.bottom
    );
  }

  /** Looks at all segments in order, without the help of the halves. */
  someSegment(test: (a: Point, b: Point) => boolean): boolean {
    const { nodes, first, last } = this;
    for (let i = first; i < last; i++) if (test(nodes[i], nodes[i + 1])) return true;
    return false;
  }
}

/**
 * Whether a segment of A and one of B pass the test. Not all pairs are tried that share no point, so
 * the test has to fail for these.
 */
export function somePair(
  a: NodeList,
  b: NodeList,
  test: (a1: Point, a2: Point, b1: Point, b2: Point) => boolean,
): boolean {
  if (!a.isNear(b)) return false;
  if (a.halves && (!b.halves || a.last - a.first >= b.last - b.first)) {
    return somePair(a.halves[0], b, test) || somePair(a.halves[1], b, test);
  }
  if (b.halves) return somePair(a, b.halves[0], test) || somePair(a, b.halves[1], test);
  return a.someSegment(
    (a1, a2) => b.isNearSegment(a1, a2) && b.someSegment((b1, b2) => test(a1, a2, b1, b2)),
  );
}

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
