// Smooth curves through or along a few control points.
import { pointBetween } from '../curves/beeline.ts';
import { BezierCurve } from '../curves/bezier-curve.ts';
import { CircularArcToBezier } from '../frame/geo-math-helper.ts';
import { NormalizeAngle, QUARTER_TURN } from '../frame/math.ts';
import { Point } from '../geometry/point.ts';
import {
  CalculateLineAngle,
  DistancePointToPoint,
  MovePointByAngleDistance,
} from '../relations/segments.ts';
import { isStraight, QueryBisectorNormals, QueryMidPoint, QueryThirdPoint } from './points.ts';

const STEPS = 100;

/**
 * Points of the quadratic B-spline that runs from the first control to the last and touches the
 * legs between the others in their middle.
 */
export function quadricBSpline(controls: Point[], steps = STEPS): Point[] {
  const spans = controls.length - 2;
  const pieces = steps >= 1 ? Math.ceil(steps) : STEPS;
  return Array.from({ length: pieces + 1 }, (_, piece) => {
    const along = (piece / pieces) * spans;
    const span = Math.min(Math.floor(along), spans - 1);
    const [before, corner, after] = controls.slice(span);
    const start = span === 0 ? before : QueryMidPoint(before, corner);
    const end = span === spans - 1 ? after : QueryMidPoint(corner, after);
    return onBezierCurve([start, corner, end], along - span);
  });
}

/** Points of the one Bezier curve that all controls define, then the last control. */
export function highOrderBezierCurve(controls: Point[], steps = STEPS): Point[] {
  const points: Point[] = [];
  const step = 1 / (steps >= 1 ? steps : STEPS);
  for (let t = 0; t <= 1; t += step) points.push(onBezierCurve(controls, t));
  return [...points, controls[controls.length - 1]];
}

/** The sum of all controls, each by its weight at t. */
function onBezierCurve(controls: Point[], t: number): Point {
  // Counted from the farther end, the weights of many controls would begin with nothing.
  if (t > 0.5) return onBezierCurve(controls.toReversed(), 1 - t);
  const degree = controls.length - 1;
  let weight = (1 - t) ** degree;
  let x = 0;
  let y = 0;
  for (const [index, control] of controls.entries()) {
    x += weight * control.getX();
    y += weight * control.getY();
    weight *= ((degree - index) / (index + 1)) * (t / (1 - t));
  }
  return new Point(x, y);
}

/** One cubic Bezier curve from each point to the next; two control points belong to each. */
function chain(points: Point[], controls: Point[]): BezierCurve[] {
  return points.slice(1).map((point, index) => {
    const ends = [points[index], controls[2 * index], controls[2 * index + 1], point];
    const [p1, p2, p3, p4] = ends.map(end => end.Clone());
    return new BezierCurve(p1, p2, p3, p4);
  });
}

/** The control points at all points but the first and the last. */
const cornerControls = (points: Point[], t: number) =>
  points
    .slice(2)
    .flatMap((next, index) => QueryBisectorNormals(t, points[index], points[index + 1], next));

/** A smooth chain of curves through all points. */
export function sequentBezierCurve(points: Point[]): BezierCurve[] {
  const atEnd = ([end, next, overNext]: Point[]) =>
    isStraight(end, next, overNext) ? pointBetween(end, next, 0.3) : end;
  return chain(points, [atEnd(points), ...cornerControls(points, 0.3), atEnd(points.toReversed())]);
}

/** The same, back to the first point. */
export const sequentBezierCurveClosed = (points: Point[]) => closedChain(points, 0.3);

function closedChain(points: Point[], t: number): BezierCurve[] {
  const ring = [...points, points[0], points[1]];
  const controls = cornerControls(ring, t);
  // The last belongs to the first point, behind which the first curve begins.
  return chain(ring.slice(0, -1), [...controls.slice(-1), ...controls.slice(0, -1)]);
}

/** A closed outline shaped like a drop; two points get a third beside them. */
export function gatheringPlace(points: Point[]): BezierCurve[] {
  const [first, second] = points;
  let outline = points;
  if (points.length === 2) {
    const middle = QueryMidPoint(first, second);
    const away = DistancePointToPoint(first, middle) / 0.9;
    outline = [first, QueryThirdPoint(first, middle, QUARTER_TURN, away, true), second];
  }
  return closedChain([...outline, QueryMidPoint(first, outline[2])], 0.4);
}

/**
 * An arc of a circle from the first to the second point, clockwise. `ratio` is half the way
 * between them to the radius; `large` takes the longer way round.
 */
export function flyingArc([from, to]: Point[], ratio = 0.25, large: number | boolean = false) {
  const half = DistancePointToPoint(from, to) / 2;
  const radius = half / ratio;
  const aside = Math.sqrt(radius ** 2 - half ** 2);
  const leftwards = CalculateLineAngle(from, to) + QUARTER_TURN;
  const middle = QueryMidPoint(from, to);
  const center = MovePointByAngleDistance(middle, leftwards, large ? aside : -aside);
  let start = CalculateLineAngle(center, from);
  let left = NormalizeAngle(start - CalculateLineAngle(center, to));
  const pieces: BezierCurve[] = [];
  // What rounding leaves behind a quarter is no piece.
  while (left > (pieces.length ? 1e-6 : 0)) {
    const turn = Math.min(left, QUARTER_TURN);
    const xy = CircularArcToBezier(center.getX(), center.getY(), radius, start, -turn);
    const [p1, p2, p3, p4] = [0, 2, 4, 6].map(i => new Point(xy[i], xy[i + 1]));
    pieces.push(new BezierCurve(p1, p2, p3, p4));
    start -= turn;
    left -= turn;
  }
  return pieces;
}
