import { BezierCurve } from '../curves/bezier-curve.ts';
import { QUARTER_TURN } from '../frame/math.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { Point } from '../geometry/point.ts';
import { IsVerticesClockwise } from '../relations/rings.ts';
import {
  CalculateLineAngle,
  DistancePointToPoint,
  MovePointByAngleDistance,
} from '../relations/segments.ts';
import { QueryMidPoint, QuerySymmetryPoint } from './points.ts';

/** What the outline of a head is drawn with, on one side of its tip. */
interface HeadSide {
  neck: Point;
  barb: Point;
  /** Where the curve that ends at the neck comes from. */
  body: Point;
}

interface Head {
  tip: Point;
  right: HeadSide;
  left: HeadSide;
}

/** The sides are those of somebody who looks from the tip to the tail. */
function headOf(tip: Point, tail: Point): Head {
  const length = DistancePointToPoint(tip, tail);
  const direction = CalculateLineAngle(tip, tail);
  const side = (turn: number): HeadSide => {
    const corner = (ahead: number, aside: number) =>
      MovePointByAngleDistance(
        MovePointByAngleDistance(tip, direction, ahead * length),
        direction + turn,
        aside * length,
      );
    return {
      neck: corner(1 / 8, 1 / 32),
      barb: corner(1 / 6, 1 / 15),
      body: corner(3 / 4, 1 / 32),
    };
  };
  return { tip, right: side(-QUARTER_TURN), left: side(QUARTER_TURN) };
}

/** The control point of the curve that joins the body to an end of the tail. */
const tailControl = ({ body, neck, barb }: HeadSide) =>
  new Point(body.getX() - neck.getX() + barb.getX(), body.getY() - neck.getY() + barb.getY());

/** The outline from the second control round all heads to the first. */
function outline(controls: Point[], heads: Head[], lastControl: Point): Geometry[] {
  const [near, far] = IsVerticesClockwise(controls)
    ? (['right', 'left'] as const)
    : (['left', 'right'] as const);
  const parts: Geometry[] = [];
  let from = [controls[1], tailControl(heads[0].left)];
  const curveTo = (control: Point, end: Point) => {
    const [p1, p2, p3, p4] = [...from, control, end].map(point => point.Clone());
    parts.push(new BezierCurve(p1, p2, p3, p4));
  };
  for (const head of heads) {
    curveTo(head[near].body, head[near].neck);
    parts.push(head[near].barb, head.tip, head[far].barb);
    from = [head[far].neck, head[far].body];
  }
  curveTo(lastControl, controls[0]);
  return parts;
}

/** Three controls get a second tip opposite the first. */
const withTwoTips = (controls: Point[]) =>
  controls.length === 3
    ? [...controls, QuerySymmetryPoint(controls[0], controls[1], controls[2])]
    : controls;

function headsOf([a, b, ...tips]: Point[]): Head[] {
  const tail = QueryMidPoint(a, b);
  return tips.map(tip => headOf(tip, tail));
}

/** Two heads on a tail between the first two controls. */
export function twoWayAttackArrow(given: Point[]): Geometry[] {
  const controls = withTwoTips(given);
  const heads = headsOf(controls.slice(0, 4));
  return outline(controls, heads, tailControl(heads[1].left));
}

/** A head at every control behind the first two. */
export function multiWayAttackArrow(given: Point[]): Geometry[] {
  const controls = withTwoTips(given);
  const heads = headsOf(controls);
  return outline(controls, heads, tailControl(heads[heads.length - 1].right));
}
