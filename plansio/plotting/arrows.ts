// Arrows with one head, and the one with two on a common tail. "Right" and "left" are those of
// somebody who walks from the tail to the tip.
import { BezierCurve } from '../curves/bezier-curve.ts';
import { QUARTER_TURN } from '../frame/math.ts';
import { PathCustomized } from '../geometry/customized.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { MultiPoint } from '../geometry/multi-point.ts';
import type { Point } from '../geometry/point.ts';
import { DistancePointToPoint, IsClockWise } from '../relations/segments.ts';
import {
  QueryAngleOfThreePoints,
  QueryBaseLength,
  QueryMidPoint,
  QuerySymmetryPoint,
  QueryThirdPoint,
  QueryWholeDistance,
} from './points.ts';
import { GeometryFactoryItemStyle } from './styles.ts';

type Sides<Side> = [right: Side, left: Side];

/** The points at a distance from `at` on both sides, for somebody who looks ahead. */
const beside = (at: Point, ahead: Point, distance: number): Sides<Point> => [
  QueryThirdPoint(ahead, at, QUARTER_TURN, distance, false),
  QueryThirdPoint(ahead, at, QUARTER_TURN, distance, true),
];

/** The direction from the tip, and the distance in measures of the whole arrow. */
type Corner = [angle: number, distance: number];

/** An arrow from the first control to the second. A notch makes the tail a swallow's. */
export const straightArrow =
  (tailWidth: number, barb: Corner, neck: Corner, notch?: number) =>
  (controls: Point[]): Point[] => {
    const [tail, tip] = controls;
    const measure = QueryBaseLength(controls);
    const corner = ([angle, distance]: Corner, isRight: boolean) =>
      QueryThirdPoint(tail, tip, angle, distance * measure, isRight);
    const [rightTail, leftTail] = beside(tail, tip, tailWidth * measure);
    const outline = [
      leftTail,
      corner(neck, false),
      corner(barb, false),
      tip,
      corner(barb, true),
      corner(neck, true),
      rightTail,
    ];
    if (notch) outline.push(QueryThirdPoint(tip, tail, 0, notch * measure, true));
    return outline;
  };

/** Barbs, and a little nearer to the tip the neck, where the body ends. */
function headOf(from: Point, tip: Point, height: number, barbWidth: number, neckWidth: number) {
  const across = (distance: number, width: number) =>
    beside(QueryThirdPoint(from, tip, 0, distance, true), tip, width);
  return { barbs: across(height, barbWidth), necks: across(0.85 * height, neckWidth) };
}

/** The outline beside the inner points of a bone; the body narrows evenly down to the neck. */
function flanksOf(bone: Point[], width: number, necks: Sides<Point>): Sides<Point[]> {
  const lost = width - DistancePointToPoint(...necks);
  const length = QueryWholeDistance(bone);
  const flanks: Sides<Point[]> = [[], []];
  let passed = 0;
  for (let i = 1; i < bone.length - 1; i++) {
    const half = QueryAngleOfThreePoints(bone[i - 1], bone[i], bone[i + 1]) / 2;
    passed += DistancePointToPoint(bone[i - 1], bone[i]);
    const aside = (width - (passed / length) * lost) / 2 / Math.sin(half);
    flanks[0].push(QueryThirdPoint(bone[i - 1], bone[i], Math.PI - half, aside, true));
    flanks[1].push(QueryThirdPoint(bone[i - 1], bone[i], half, aside, false));
  }
  return flanks;
}

/** A curve that keeps its control points. */
function smooth(code: number, controls: Point[], steps: number): Geometry {
  const points = new MultiPoint();
  for (const control of controls) points.Add(control);
  const path = new PathCustomized(code, points, [steps]);
  path.Restructure();
  return path;
}

/** An arrow along a bone; `width` is that of its body at the tail. */
function curvedArrow(bone: Point[], tails: Sides<Point>, width: number, steps: number): Geometry[] {
  const [from, tip] = bone.slice(-2);
  const height = Math.min(0.18 * QueryBaseLength(bone), 0.8 * DistancePointToPoint(...tails));
  const lastLeg = DistancePointToPoint(from, tip);
  const { barbs, necks } = headOf(
    from,
    tip,
    Math.min(height, lastLeg),
    0.3 * height,
    0.15 * height,
  );
  const [right, left] = flanksOf(bone, width, necks);
  const side = (points: Point[]) => smooth(GeometryFactoryItemStyle.eQuadricBSpline, points, steps);
  return [
    side([tails[0], ...right, necks[0]]),
    barbs[0],
    tip,
    barbs[1],
    side([necks[1], ...left.reverse(), tails[1]]),
  ];
}

/** The first two controls are the ends of the tail. */
export function attackArrow(controls: Point[], steps = 100): Geometry[] {
  const [a, b, ...others] = controls;
  const tails: Sides<Point> = IsClockWise(a, b, others[0]) ? [b, a] : [a, b];
  const width = DistancePointToPoint(a, b);
  return curvedArrow([QueryMidPoint(a, b), ...others], tails, width, steps);
}

/** The bone runs through all controls. */
export function horizonAttackArrow(controls: Point[], steps = 100): Geometry[] {
  const width = 0.1 * QueryBaseLength(controls);
  return curvedArrow(controls, beside(controls[0], controls[1], width), width, steps);
}

/** The same with a notch in the tail. */
export function tailedAttackArrow(controls: Point[], steps = 100): Geometry[] {
  const deep = 0.1 * QueryBaseLength(controls);
  const notch = QueryThirdPoint(controls[1], controls[0], 0, deep, true);
  return [...horizonAttackArrow(controls, steps), notch];
}

/**
 * The outline of an arrow that bends to one side, from b round the tip c to a: four points of a
 * side, five of the head, four of the other side. The neck belongs to both, so it comes twice.
 */
export function GenerateArrowPoints(
  a: Point,
  b: Point,
  c: Point,
  counterClockwise: boolean,
): Point[] {
  const tail = QueryMidPoint(a, b);
  const length = DistancePointToPoint(tail, c);
  const bend = (ahead: number, aside: number) => {
    const foot = QueryThirdPoint(c, tail, 0, ahead * length, true);
    return QueryThirdPoint(tail, foot, QUARTER_TURN, aside * length, counterClockwise);
  };
  const bone = [tail, bend(0.3, 0.2), bend(0.5, 0.25), c];
  const height = 0.25 * QueryBaseLength(bone);
  const { barbs, necks } = headOf(bone[2], c, height, 0.3 * height, 0.15 * height);
  const [right, left] = flanksOf(bone, DistancePointToPoint(a, b) / 2, necks);
  return [
    ...[b, ...right, necks[0]],
    ...[necks[0], barbs[0], c, barbs[1], necks[1]],
    ...[necks[1], ...left.reverse(), a],
  ];
}

const bezierOf = ([p1, p2, p3, p4]: Point[]) => new BezierCurve(p1, p2, p3, p4);

/**
 * Two arrows that close on something like pincers. The controls are the ends of the tail, the two
 * tips, and the place between the arrows; the last two may be left out.
 */
export function pilersArrow(controls: Point[], steps = 100): Geometry[] {
  const [a, b, c, d = QuerySymmetryPoint(a, b, c), joint = QueryMidPoint(a, b)] = controls;
  const [first, second] = IsClockWise(a, b, c)
    ? [GenerateArrowPoints(a, joint, d, false), GenerateArrowPoints(joint, b, c, true)]
    : [GenerateArrowPoints(b, joint, c, false), GenerateArrowPoints(joint, a, d, true)];
  const between = [...second.slice(9), ...first.slice(1, 4)];
  return [
    bezierOf(second.slice(0, 4)),
    ...second.slice(5, 8),
    smooth(GeometryFactoryItemStyle.eHighOrderBezierCurve, between, steps),
    ...first.slice(5, 8),
    bezierOf(first.slice(9)),
  ];
}
