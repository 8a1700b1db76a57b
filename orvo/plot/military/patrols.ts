/*
 * Draws two kinds of marks on a smoothed curve. One puts a ring in a gap around the middle, with
 * strokes chosen by the caller and hooks at the ends; the other leaves the curve whole and adds
 * pairs of ticks. Both rely on chord frames, whose left side changes over when the two fractions
 * fall instead of rise.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { smoothRoute } from '../control-points';
import { lines, type Part } from '../geometry/parts';
import { between, chord, circle, type Draw } from '../geometry/plane';
import type { Route } from '../geometry/route';
import { plotSymbol } from '../plot-symbol';

/** How high a circle is half a radius beside its middle, in radii. */
const shoulder = Math.sqrt(3) / 2;

/** A ring with two strokes in the middle, and a hook at each end. */
function patrol(route: Route, strokes: (draw: Draw) => Coordinates[][]): Part[] {
  // These places are opposite ends of the ring, so the gap is exactly as long as its diameter. At
  // length 100 they are 48 and 52, and the radius is 2.
  const [start, end] = [route.at(0.48), route.at(0.52)];
  const radius = distance(start, end) / 2;
  // Falling fractions turn the frame round, so the hook at the end lies on the other side: at
  // length 100 the first reaches up to 1.732, the last down to -1.732.
  const hook = (from: number, to: number) =>
    chord(route.at(from), route.at(to), radius * shoulder)([1, 1], [0, 1], [0, 0]);
  return [
    lines(
      circle(between(start, end), radius),
      ...strokes(chord(start, end, radius * shoulder)),
      hook(0, 0.02),
      hook(1, 0.98),
      route.before(0.48),
      route.after(0.52),
    ),
  ];
}

export class PatrolLeralAlgorithm extends plotSymbol({
  $type: 'PatrollerAlgorithm',
  type: 'patrollerpropety',
  points: [2, 3],
  from: smoothRoute,
  // A quarter along the diameter and one shoulder high is a point on the ring, so both strokes run
  // from the ring to its center.
  draw: route => patrol(route, draw => [draw([0.25, 1], [0.5, 0]), draw([0.5, 0], [0.75, 1])]),
}) {}

export class RecceSearchAlgorithm extends plotSymbol({
  $type: 'RecceSearchAlgorithm',
  type: 'reccesearch',
  points: [2, 3],
  from: smoothRoute,
  // The strokes start on the ring and lean outward, away from each other.
  draw: route => patrol(route, draw => [draw([0.25, 1], [0, 1.8]), draw([0.75, 1], [1, 1.8])]),
}) {}

/** Pairs of ticks on the left of the curve, each between two fractions of it. */
function props(route: Route, scale: number, ...pairs: [from: number, to: number][]): Part[] {
  const ticks = pairs.flatMap(([from, to]) => {
    // A falling pair would put its ticks on the right; the sign brings them back to the left.
    const side = from < to ? 1 : -1;
    const draw = chord(route.at(from), route.at(to), (route.length * scale * 4) / 180);
    return [draw([0, 0], [0, side]), draw([1, 0], [1, side])];
  });
  return [lines(...ticks, route.points)];
}

export class UnderProp2Algorithm extends plotSymbol({
  $type: 'UnderProp2Algorithm',
  type: 'underprop2propety',
  points: [2, 3],
  from: smoothRoute,
  draw: (route, scale) => props(route, scale, [0.04, 0.05], [0.96, 0.95]),
}) {}

export class UnderProp3Algorithm extends plotSymbol({
  $type: 'UnderProp3Algorithm',
  type: 'underprop3propety',
  points: [2, 3],
  from: smoothRoute,
  // The third pair straddles the middle: at length 90 its ticks stand at 44.4 and 45.6.
  draw: (route, scale) =>
    props(route, scale, [0.04, 0.05], [0.96, 0.95], [0.5 - 0.04 / 6, 0.5 + 0.04 / 6]),
}) {}
