/*
 * Draws a smoothed curve as dashes with three crosses in the middle. The curve itself is not
 * drawn: dashes cuts it into straight pieces on either side of the crosses, and the second symbol
 * turns each piece into two parallel strokes.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { smoothRoute } from '../control-points';
import { lines } from '../geometry/parts';
import { segments } from '../geometry/pattern';
import { axis, chord, direction } from '../geometry/plane';
import type { Route } from '../geometry/route';
import { plotSymbol } from '../plot-symbol';

/** Eighteen dashes before the middle and after it. Each leaves a gap where it starts. */
function dashes(route: Route, scale: number): [from: Coordinates, to: Coordinates][] {
  return [0, 7 / 13].flatMap(start => {
    // Nineteen stops bound eighteen dashes. The first run covers 0 to 0.45 of the length, the
    // second about 0.538 to 0.988, so a little stays blank at the end.
    const stops = Array.from({ length: 19 }, (_, i) => route.at(start + i * 0.025));
    return segments(stops).map(([from, to]): [Coordinates, Coordinates] => {
      const gap = (route.length * scale) / 160;
      // At scale 1 the gap is 1/160 of the length, a quarter of the step of 0.025.
      return [axis(from, direction(from, to), gap)([1, 0])[0], to];
    });
  });
}

/** Three crosses in the middle. */
function crosses(route: Route): Coordinates[][] {
  const draw = chord(route.at(6 / 13), route.at(7 / 13));
  // Half a seventh to either side makes a cross as high as it is wide. They fill the second,
  // fourth and sixth sevenths of the frame, with blanks between.
  const half = 1 / 14;
  return [1, 3, 5].flatMap(place => [
    draw([place / 7, half], [(place + 1) / 7, -half]),
    draw([place / 7, -half], [(place + 1) / 7, half]),
  ]);
}

export class CurrentTaskLineAlgorithm extends plotSymbol({
  $type: 'CurrentTaskLineAlgorithm',
  type: 'currenttasklinepropety',
  points: [2, 10],
  from: smoothRoute,
  draw: (route, scale) => [lines(...dashes(route, scale), ...crosses(route))],
}) {}

/** The dashes are double. */
export class LatterTaskLineAlgorithm extends plotSymbol({
  $type: 'LatterTaskLineAlgorithm',
  type: 'lattertasklinepropety',
  points: [2, 10],
  from: smoothRoute,
  draw(route, scale) {
    const pairs = dashes(route, scale).flatMap(([from, to]) => {
      // Built on the shortened dash, so both strokes keep the gap. They lie 1/400 of the scaled
      // length to either side.
      const draw = chord(from, to, (route.length * scale) / 400);
      return [draw([0, -1], [1, -1]), draw([0, 1], [1, 1])];
    });
    return [lines(...pairs, ...crosses(route))];
  },
}) {}
