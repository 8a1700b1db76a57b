import type { Coordinates } from '../../geometry/coordinates';
import { axis } from './plane';

/** Each segment of a line. */
export function segments(points: Coordinates[]): [from: Coordinates, to: Coordinates][] {
  return points.slice(1).map((to, i) => [points[i], to]);
}

/**
 * A pattern that repeats along a segment: for each time something to draw with, in units from where
 * it starts, and the same for the rest of the segment.
 * @param ahead the direction of the segment
 * @param period how long the pattern is, in units
 */
export function pattern(
  from: Coordinates,
  ahead: Coordinates,
  unit: number,
  period: number,
  times: number,
) {
  const starts = axis(from, ahead, unit * period);
  const startingAt = (index: number) => axis(starts([index, 0])[0], ahead, unit);
  return {
    repeats: Array.from({ length: times }, (_, i) => startingAt(i)),
    rest: startingAt(times),
  };
}
