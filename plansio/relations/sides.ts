// On which side of an area's boundary points and lines lie. The boundary is a list of closed rings:
// the outer one, then those of the holes.
import { Point } from '../geometry/point.ts';
import {
  isBetween,
  NodeList,
  NodesListIntersect,
  PointOnNodesList,
  passesRightOf,
  SegmentOnNodesList,
  somePair,
} from './node-lists.ts';
import { DistancePointToPoint, LineSegmentCross } from './segments.ts';

export const Side = { inside: 1, on: 0, outside: -1 } as const;
export type Side = (typeof Side)[keyof typeof Side];

/** What is nowhere lies outside. */
export function sideOf([ring, ...holes]: NodeList[], p: Point | undefined): Side {
  if (!p) return Side.outside;
  const side = sideOfRing(ring, p);
  if (side !== Side.inside) return side;
  for (const hole of holes) {
    const inHole = sideOfRing(hole, p);
    if (inHole !== Side.outside) return inHole === Side.on ? Side.on : Side.outside;
  }
  return Side.inside;
}

function sideOfRing(ring: NodeList, p: Point): Side {
  if (PointOnNodesList(ring, p)) return Side.on;
  return isPassedOddly(ring, p.getX(), p.getY()) ? Side.inside : Side.outside;
}

/** Whether an odd number of segments passes the place on its right, at the same height. */
function isPassedOddly(list: NodeList, x: number, y: number): boolean {
  if (y < list.bottom || y >= list.top || x >= list.right) return false;
  // A list that lies wholly on the right passes as often as a straight line between its ends.
  const { nodes, first, last } = list;
  if (x < list.left) return nodes[first].getY() <= y !== nodes[last].getY() <= y;
  if (list.halves) {
    return isPassedOddly(list.halves[0], x, y) !== isPassedOddly(list.halves[1], x, y);
  }
  let isOdd = false;
  list.someSegment((a, b) => {
    if (passesRightOf(x, y, a, b)) isOdd = !isOdd;
    return false;
  });
  return isOdd;
}

/** Whether some piece of the line runs strictly inside the boundary, or strictly outside. */
export function runsOn(side: Side, line: NodeList, boundary: NodeList[]): boolean {
  const isClear = !boundary.some(ring => NodesListIntersect(line, ring));
  if (isClear) return sideOf(boundary, line.start) === side;
  if (line.halves) return line.halves.some(half => runsOn(side, half, boundary));
  return line.someSegment((a, b) => segmentRunsOn(side, a, b, boundary));
}

function segmentRunsOn(side: Side, a: Point, b: Point, boundary: NodeList[]): boolean {
  const liesOn = (from: Point, to: Point) =>
    boundary.some(ring => SegmentOnNodesList(ring, from, to));
  if (liesOn(a, b)) return false;
  const segment = new NodeList([a, b]);
  const places = [a, b];
  for (const ring of boundary) {
    const crosses = somePair(ring, segment, (from, to) => {
      if (isBetween(from, a, b)) places.push(from);
      return LineSegmentCross(from, to, a, b);
    });
    if (crosses) return true;
  }
  // Between two places where it meets the boundary, a segment stays on one side.
  places.sort((p, q) => DistancePointToPoint(a, p) - DistancePointToPoint(a, q));
  return new NodeList(places).someSegment(
    (from, to) => !liesOn(from, to) && sideOf(boundary, middleOf(from, to)) === side,
  );
}

const middleOf = (a: Point, b: Point) =>
  new Point((a.getX() + b.getX()) / 2, (a.getY() + b.getY()) / 2);

/** Whether two areas have more in common than boundary. */
export function shareInside(a: NodeList[], b: NodeList[]): boolean {
  return (
    a.some(ring => runsOn(Side.inside, ring, b)) ||
    b.some(ring => runsOn(Side.inside, ring, a)) ||
    isSameRing(a[0], b[0])
  );
}

const isSameRing = (a: NodeList, b: NodeList) =>
  !runsOn(Side.outside, a, [b]) && !runsOn(Side.inside, a, [b]);
