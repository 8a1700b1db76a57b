/*
 * Draws rows of loops, ticks or angles along a smooth curve. The rows of loops and ticks first
 * find how many steps fit, then spread that many evenly over the route, so the real spacing can
 * differ a little from the step. Loops have a fixed height in map units, while the other signs
 * take their size from the length of the route.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { smoothRoute } from '../control-points';
import { smooth } from '../geometry/curves';
import { lines } from '../geometry/parts';
import { segments } from '../geometry/pattern';
import { axis, chord, direction } from '../geometry/plane';
import { Route } from '../geometry/route';
import { zigzag } from '../geometry/signs';
import { plotSymbol } from '../plot-symbol';

/** A row of loops, each some 140 km long in a map that measures metres. */
export class AbatisAlgorithm extends plotSymbol({
  $type: 'AbatisAlgorithm',
  type: 'abatispropety',
  points: [2, 30],
  fields: {},
  from: smoothRoute,
  draw(route) {
    const count = Math.floor(route.length / 140000);
    // On a route under 140000 the count is 0 and 0 / 0 is NaN, which becomes 0: one stop, no
    // segments, no loops.
    const stops = Array.from({ length: count + 1 }, (_, i) => route.at(i / count || 0));
    const row = new Route(stops);
    // One more part than there are loops, so the row ends short of the last stop: 12 loops end at
    // 12/13 of the way.
    const starts = stops.map((_, i) => row.at(i / (count + 1)));
    // Smoothed as one curve, so that each loop runs on into the next, and only then cut into lines
    // of two points.
    return [lines(...segments(smooth(segments(starts).flatMap(([from, to]) => loop(from, to)))))];
  },
}) {}

/** Out to a place ahead, and back over the farthest one. */
function loop(from: Coordinates, to: Coordinates): Coordinates[] {
  const ahead = distance(from, to);
  // Loops stand on the right of their direction, but on the left where x doesn't change at all.
  const side = from.x === to.x ? 1 : -1;
  return axis(from, direction(from, to))(
    [0, 0],
    [0.75 * ahead, 78000 * side],
    [0.5 * ahead, 117000 * side],
    [0.25 * ahead, 78000 * side],
  );
}

/** Pairs of ticks on the left of the curve. */
export class TrenchAlgorithm extends plotSymbol({
  $type: 'TrenchAlgorithm',
  type: 'trenchpropety',
  points: [2, 30],
  from: smoothRoute,
  draw(route, scale) {
    const step = (route.length * scale * 4) / 350;
    // Without length this is NaN and becomes 0. The number of pairs is then negative, which
    // Array.from takes as none.
    const count = Math.floor(route.length / step) || 0;
    const ticks = Array.from({ length: Math.floor((count - 1) / 3) }, (_, i) => {
      // On 8700 the count is 87 and the places are 100 apart: the first pair stands at 300 and
      // 250, and is 8700 / 150 = 58 high.
      const place = 3 * (i + 1);
      return [place, place - 0.5].map(end =>
        chord(
          route.at((place - 1) / count),
          route.at(end / count),
          route.length / 150,
        )([1, 1], [1, 0]),
      );
    });
    return [lines(...ticks.flat(), route.points)];
  },
}) {}

/** A row of ticks across the curve, which isn't drawn itself. */
export class StakeAlgorithm extends plotSymbol({
  $type: 'StakeAlgorithm',
  type: 'stakepropety',
  points: [2, 10],
  from: smoothRoute,
  draw(route, scale) {
    const step = (route.length * scale) / 120;
    const count = Math.floor(route.length / step) || 0;
    // A tick stands at the end of each stretch, so the start has none. On 1200 they are 10 apart
    // and reach 6.6 to either side.
    const stops = Array.from({ length: count + 1 }, (_, i) => route.at(i / count || 0));
    return [
      lines(...segments(stops).map(([from, to]) => chord(from, to, 0.66 * step)([1, 1], [1, -1]))),
    ];
  },
}) {}

/** A zigzag with a small angle across every stroke. */
export class LaighstakeAlgorithm extends plotSymbol({
  $type: 'LaighStakeAlgorithm',
  type: 'laighstakepropety',
  points: [2, 10],
  from: smoothRoute,
  // The angle is measured in parts of its stroke: on the one from 0 5 to 10 -5 it runs 4 -3,7 2,2
  // -1.
  draw: (route, scale) => [
    lines(
      ...zigzag(route, scale).flatMap(([from, to]) => [
        [from, to],
        chord(from, to)([0.6, -0.2], [0.5, 0.2], [0.4, -0.2]),
      ]),
    ),
  ],
}) {}
