import type { Coordinates } from '../../geometry/coordinates';
import { Point } from '../../geometry/point';
import { distance } from '../../geometry/point-list';
import { first } from '../control-points';
import { hollowHead } from '../geometry/arrow-heads';
import { bezier, smooth } from '../geometry/curves';
import { area, lines } from '../geometry/parts';
import { chord, closed, type Spot } from '../geometry/plane';
import { Route } from '../geometry/route';
import { plotSymbol } from '../plot-symbol';

/** The very point that was clicked. */
export class PointAlgorithm extends plotSymbol({
  $type: 'PointAlgorithm',
  type: 'pointalgorithm',
  points: [1, 1],
  fields: { p1: null },
  wholeFromStart: true,
  from: first(1),
  draw: ([point]) => [point as Point],
}) {}

/** A line with a dart for a head. */
export class BeelineArrowAlgorithm extends plotSymbol({
  $type: 'BeelineArrowAlgorithm',
  type: 'beelinearrow',
  points: [2, 2],
  from: first(2),
  draw([from, to], scale) {
    const arrow = chord(from, to);
    const barb = scale / 55;
    return [
      lines(arrow([0, 0], [0.96, 0])),
      area(closed(arrow([0.96, 0], [0.94, -barb], [1, 0], [0.94, barb]))),
    ];
  },
}) {}

/** A broad arrow with barbs as wide as it is long. */
export class ShockWayAlgorithm extends plotSymbol({
  $type: 'ShockWayAlgorithm',
  type: 'shockwayalgorithm',
  points: [2, 2],
  wholeFromStart: true,
  from: first(2),
  draw: (ends, scale) => solidArrow(ends, scale, [0, 1 / 3], [0.8, 1 / 5], [0.8, 1 / 2]),
}) {}

/** A slender arrow whose barbs sweep back behind its neck. */
export class SlightnessArrowAlgorithm extends plotSymbol({
  $type: 'SlightnessArrowAlgorithm',
  type: 'slightnessarrowalgorithm',
  points: [2, 2],
  wholeFromStart: true,
  from: first(2),
  draw: (ends, scale) => solidArrow(ends, scale, [0, 1 / 8], [0.9, 1 / 65], [0.83, 1 / 15]),
}) {}

/** @param side where the corners of tail, neck and barb lie along the arrow, and how far aside */
function solidArrow([from, to]: Coordinates[], scale: number, ...side: Spot[]) {
  const arrow = chord(from, to, distance(from, to) * scale);
  const right = side.map(([along, width]): Spot => [along, -width]);
  return [area(closed(arrow(...right, [1, 0], ...side.reverse())))];
}

/** A gently bent arrow with a broad tail and a hollow head. */
export class SimpleArrowAlgorithm extends plotSymbol({
  $type: 'SimpleArrowAlgorithm',
  type: 'simplearrowalgorithm',
  points: [3, 3],
  fields: { m_Ctrlpts: [new Point(), new Point(), new Point()], length: 0 },
  from: first(3),
  draw([from, bend, to]) {
    const middle = bend.x === to.x && bend.y === to.y ? [] : [bend];
    const axis = new Route([from, ...middle, to]);
    const curve = smooth(axis.points);
    const head = hollowHead(curve[Math.floor((5 * curve.length) / 6)], to, axis.length / 5);
    const [leftTail, rightTail] = axis.axisAt(0, axis.length)([0, 1 / 5], [0, -1 / 5]);
    const [left, right] = axis.axisAt(4 / 7, axis.length)([0, 1 / 20], [0, -1 / 20]);
    return [
      area(
        closed([
          ...bezier([leftTail, left, left, head[0]]),
          ...head,
          ...bezier([head[4], right, right, rightTail]),
        ]),
      ),
    ];
  },
}) {}
