// Angles, distances and tests of points and straight segments. They see x and y only, and compare
// exactly: there is no tolerance.
import {
  CalculatePointToPointAngle,
  CalculatePointToPointDistance,
  LargestNumber,
} from '../frame/math.ts';
import { Point } from '../geometry/point.ts';

/** Direction p1 → p2, counter-clockwise from +x, in [0, 2π). */
export function CalculateLineAngle(p1: Point, p2: Point): number {
  return CalculatePointToPointAngle(p1.getX(), p1.getY(), p2.getX(), p2.getY());
}

/** A new point without reference; a negative distance moves backwards. */
export function MovePointByAngleDistance(point: Point, angle: number, distance: number): Point {
  return new Point(
    point.getX() + distance * Math.cos(angle),
    point.getY() + distance * Math.sin(angle),
  );
}

export function DistancePointToPoint(p: Point, q: Point): number {
  return CalculatePointToPointDistance(p.getX(), p.getY(), q.getX(), q.getY());
}

/** Foot of p on the line through a and b; equal points count as a horizontal line. */
export function QueryPointToLineFootPoint(p: Point, a: Point, b: Point): Point {
  return footPoint(p, a, b.getX() - a.getX(), b.getY() - a.getY());
}

/** Foot of p on the line through q with the given direction. */
export function QueryPointToLineFootPoint2(p: Point, angle: number, q: Point): Point {
  return footPoint(p, q, Math.cos(angle), Math.sin(angle));
}

/** Works with the line's direction, not its slope: nearly level lines would lose all precision. */
function footPoint(p: Point, onLine: Point, dx: number, dy: number): Point {
  if (dy === 0) return new Point(p.getX(), onLine.getY());
  if (dx === 0) return new Point(onLine.getX(), p.getY());
  const along =
    ((p.getX() - onLine.getX()) * dx + (p.getY() - onLine.getY()) * dy) / (dx * dx + dy * dy);
  return new Point(onLine.getX() + along * dx, onLine.getY() + along * dy);
}

/** True for a left turn a → b → c with y pointing up. */
export function IsClockWise(a: Point, b: Point, c: Point): boolean {
  return (
    (c.getY() - a.getY()) * (b.getX() - a.getX()) > (b.getY() - a.getY()) * (c.getX() - a.getX())
  );
}

/** Distance from p to the segment a–b. */
export function DistancePointToLine(p: Point, a: Point, b: Point): number {
  const length = DistancePointToPoint(a, b);
  const alongFrom = (from: Point, to: Point) =>
    (p.getX() - from.getX()) * (to.getX() - from.getX()) +
    (p.getY() - from.getY()) * (to.getY() - from.getY());
  if (length === 0 || alongFrom(a, b) < 0 || alongFrom(b, a) < 0) {
    return Math.min(DistancePointToPoint(p, a), DistancePointToPoint(p, b));
  }
  return Math.min(Math.abs(offLine(p, a, b)) / length, LargestNumber);
}

/** Twice the area of the triangle p, a, b; exactly 0 when p lies on the line through a and b. */
function offLine(p: Point, a: Point, b: Point): number {
  return (
    (a.getX() - p.getX()) * (a.getY() - b.getY()) - (a.getX() - b.getX()) * (a.getY() - p.getY())
  );
}

const isBetween = (value: number, a: number, b: number) =>
  a <= b ? a <= value && value <= b : b <= value && value <= a;

export function PointOnLineSegment(p: Point, a: Point, b: Point): boolean {
  return (
    isBetween(p.getX(), a.getX(), b.getX()) &&
    isBetween(p.getY(), a.getY(), b.getY()) &&
    offLine(p, a, b) === 0
  );
}

/** Whether p lies on the line through a and b, also outside the segment. */
export function PointOnLineSegmentEx(p: Point, a: Point, b: Point): boolean {
  return offLine(p, a, b) === 0;
}

/** Whether segment a holds segment b. */
export function LineSegmentContains(a1: Point, a2: Point, b1: Point, b2: Point): boolean {
  return PointOnLineSegment(b1, a1, a2) && PointOnLineSegment(b2, a1, a2);
}

/** Whether the segments share a point; their ends count. */
export function LineSegmentIntersects(a1: Point, a2: Point, b1: Point, b2: Point): boolean {
  // On one line no end lies aside of the other segment, so only their spans tell them apart.
  return (
    spansMeet(a1.getX(), a2.getX(), b1.getX(), b2.getX()) &&
    spansMeet(a1.getY(), a2.getY(), b1.getY(), b2.getY()) &&
    areParted(a1, a2, b1, b2) &&
    areParted(b1, b2, a1, a2)
  );
}

const spansMeet = (a1: number, a2: number, b1: number, b2: number) =>
  Math.min(a1, a2) <= Math.max(b1, b2) && Math.min(b1, b2) <= Math.max(a1, a2);

/** Whether p and q lie on different sides of the line through a and b, or on it. */
function areParted(p: Point, q: Point, a: Point, b: Point): boolean {
  const dx = b.getX() - a.getX();
  const dy = b.getY() - a.getY();
  const sideOfP = (p.getX() - a.getX()) * dy - (p.getY() - a.getY()) * dx;
  const sideOfQ = dx * (q.getY() - a.getY()) - dy * (q.getX() - a.getX());
  return sideOfP * sideOfQ >= 0;
}

const someEndOnOther = (a1: Point, a2: Point, b1: Point, b2: Point) =>
  PointOnLineSegment(a1, b1, b2) ||
  PointOnLineSegment(a2, b1, b2) ||
  PointOnLineSegment(b1, a1, a2) ||
  PointOnLineSegment(b2, a1, a2);

/** Equal slopes and a shared end; vertical segments of opposite direction differ in slope. */
export function LineSegmentOverlaps(a1: Point, a2: Point, b1: Point, b2: Point): boolean {
  const slopeA = (a2.getY() - a1.getY()) / (a2.getX() - a1.getX());
  const slopeB = (b2.getY() - b1.getY()) / (b2.getX() - b1.getX());
  return slopeA === slopeB && someEndOnOther(a1, a2, b1, b2);
}

export function LineSegmentTouches(a1: Point, a2: Point, b1: Point, b2: Point): boolean {
  return someEndOnOther(a1, a2, b1, b2);
}

export function LineSegmentCross(a1: Point, a2: Point, b1: Point, b2: Point): boolean {
  return LineSegmentIntersects(a1, a2, b1, b2) && !LineSegmentTouches(a1, a2, b1, b2);
}
