import type { Coordinates } from '../../geometry/coordinates';
import type { Point } from '../../geometry/point';
import { distance, lengthOf } from '../../geometry/point-list';
import { isSame, smoothRoute } from '../control-points';
import { hollowHead, tailedArrow } from '../geometry/arrow-heads';
import { bezier, smooth } from '../geometry/curves';
import { area, lines, mark } from '../geometry/parts';
import { axis, between, chord, closed, direction, leftOf, mirrored } from '../geometry/plane';
import { Route } from '../geometry/route';
import { Gmath } from '../gmath';
import { plotSymbol } from '../plot-symbol';

/** A smooth line with a dart for a head. */
export class CurveArrowAlgorithm extends plotSymbol({
  $type: 'CurveArrowAlgorithm',
  type: 'curvearrowalgorithm',
  points: [2, 10],
  from: smoothRoute,
  draw: (route, scale) => [area(route.head(route.headWidth(scale))), lines(route.points)],
}) {}

/** Two arms that close in from a common base, as pincers do. */
export class DoubleArrowAlgorithm extends plotSymbol({
  $type: 'DoubleArrowAlgorithm',
  type: 'doublearrowalgorithm',
  points: [3, 4],
  fields: {
    m_pWay: false,
    m_CtrlPts: [],
    pts: [],
    ctrlpts: [],
    cpts: [],
    pv: [],
    pv2: [],
    lpnt: [],
    cpnt: [],
    rpnt: [],
  },
  from: pincers,
  draw([start, end, tip, otherTip]) {
    const isRight = leftOf(start, end, tip) < 0;
    const near = arm(end, tip, isRight ? 1 : -1);
    const far = arm(start, otherTip, isRight ? -1 : 1);
    const [one, two] = isRight ? [near, far] : [far, near];
    const reach = distance(end, tip);
    const behind = (from: Coordinates, neck: Coordinates) =>
      isRight ? axis(from, direction(from, neck), reach)([1, 0])[0] : between(from, neck, 8);
    return [
      area(
        closed([
          ...bezier([one.root, one.knee, one.bulge, one.head[0]]),
          ...one.head,
          ...bezier([
            one.head[4],
            behind(one.head[2], one.head[4]),
            behind(two.head[2], two.head[0]),
            two.head[0],
          ]),
          ...two.head,
          ...bezier([two.head[4], two.bulge, two.knee, two.root]),
        ]),
      ),
    ];
  },
}) {
  /** The mirror image of a place in a line that passes through another one. */
  static leftPoint(through: Coordinates, place: Coordinates, slope: number): Point {
    return mark(mirrored(place, through, { x: through.x + 1, y: through.y + slope }));
  }

  static helloArrowHead = Gmath.calHollowArraowhead;
}

/** Both ends of the base, then both tips. A tip still to come mirrors the other. */
function pincers(controls: Point[], cursor?: Point): Coordinates[] {
  const [start, end, tip = cursor ?? end, otherTip] = controls;
  if (otherTip) return controls;
  if (controls.length === 3 && cursor && !isSame(cursor, tip)) return [...controls, cursor];
  const [middle, across] = chord(start, end)([0.5, 0], [0.5, 1]);
  return [start, end, tip, mirrored(tip, middle, across)];
}

/** @param side 1 when the arm bulges to the left, -1 to the right */
function arm(root: Coordinates, tip: Coordinates, side: number) {
  const [bulge, bend] = chord(root, tip)([0.5, 0.25 * side], [0.5, 0.1 * side]);
  const axis = [root, bend, tip];
  const curve = smooth(axis);
  const base = curve[Math.floor((5 * curve.length) / 6)];
  return {
    root,
    knee: between(root, bulge, 1 / 3),
    bulge,
    head: hollowHead(base, tip, lengthOf(axis) / 4.5),
  };
}

const shape = { head: 0.15, barb: 0.4, neckDepth: 0.75, neck: 0.15, tail: 0.1 };

/** Up to three arrows side by side, joined into one outline. */
export class MultiArrowAlgorithm extends plotSymbol({
  $type: 'MultiArrowAlgorithm',
  type: 'multiarrowalgorithm',
  points: [2, 9],
  wholeFromStart: true,
  fields: {
    m_Ctrlpts: [],
    headHeightFactor: shape.head,
    headWidthFactor: shape.barb,
    neckHeightFactor: shape.neckDepth,
    neckWidthFactor: shape.neck,
    tailWidthFactor: shape.tail,
  },
  from: inThrees,
  draw: arrows => [area(joined(arrows))],
}) {}

/** Three points for each arrow; after the third, the cursor shows where the next one will start. */
function inThrees(controls: Point[], cursor?: Point): Point[][] {
  const placed = cursor && isSame(cursor, controls.at(-1)!) ? controls.slice(0, -1) : controls;
  const arrows = [0, 3, 6].filter(i => i < placed.length).map(i => placed.slice(i, i + 3));
  if (cursor && placed.length < 9) arrows.at(-1)?.push(cursor);
  return arrows;
}

function joined(arrows: Point[][]): Coordinates[] {
  const outline: Coordinates[] = [];
  let before: Coordinates[] | undefined;
  for (const points of arrows) {
    if (points.length === 1) break;
    const { left, head, right } = tailedArrow(points.slice(0, 3), shape);
    const start = before
      ? bezier([before[4], between(before[2], before[4], 4), between(head[2], head[0], 4), head[0]])
      : left;
    outline.push(...start, ...head);
    if (points[3]) outline.push(...bezier([head[4], between(head[2], head[4], 4), points[3]]));
    else if (points === arrows.at(-1)) outline.push(...right);
    before = head;
  }
  return outline;
}

/** A bent arrow with a forked tail; the first two points are the tips of the fork. */
export class SwallowtailArrowAlgorithm extends plotSymbol({
  $type: 'SwallowTailArrowAlgorithm',
  type: 'swallowtailarrowalgorithm',
  points: [3, 4],
  fields: { m_CtrlPts: [], controlps: [], cou: 0, ArrPts: [], lPts: [], rPts: [], tPts: [] },
  from: forkedAxis,
  draw({ fork, axis, headSize }) {
    const [start, end] = fork;
    const [root, bend, tip] = axis;
    const route = new Route(axis);
    const head = hollowHead(bend, tip, headSize);
    const bodyAt = (fraction: number) => route.axisAt(fraction, route.length / 25)([0, 1], [0, -1]);
    const [[left1, right1], [left2, right2]] = [bodyAt(1 / 3), bodyAt(2 / 3)];
    const left = [left1, left2, head[0]];
    const right = [right1, right2, head[4]];
    // The outline runs from the second tip along the side of the body that is next to it.
    const isRight = leftOf(end, start, tip) < 0;
    const [there, back] = isRight ? [right, left] : [left, right];
    const curve = smooth([root, bend, tip]);
    return [
      area([
        ...bezier([end, ...there]),
        ...(isRight ? head.reverse() : head),
        ...bezier([...back.reverse(), start]),
        curve[Math.floor(curve.length / 15)],
        end,
      ]),
    ];
  },
}) {}

function forkedAxis(controls: Point[], cursor?: Point) {
  const [start, end, third, tip = cursor ?? third ?? end] = controls;
  const root = between(start, end);
  const bend = third && !isSame(tip, third) ? third : between(root, tip);
  return {
    fork: [start, end],
    axis: [root, bend, tip],
    headSize: third ? distance(bend, tip) / 2.3 : distance(root, tip) / 3,
  };
}
