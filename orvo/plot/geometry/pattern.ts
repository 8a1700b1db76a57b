import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { axis, direction } from './plane';

/** Each segment of a line. */
export function segments(points: Coordinates[]): [from: Coordinates, to: Coordinates][] {
  return points.slice(1).map((to, i) => [points[i], to]);
}

/**
 * A pattern that repeats along a segment: for each time something to draw with, in units from where
 * it starts, and the same for the rest of the segment.
 * @param period how long the pattern is, in units
 * @param times how often it is drawn; as often as it fits when absent
 */
export function pattern(
  from: Coordinates,
  to: Coordinates,
  unit: number,
  period: number,
  times = Math.floor(distance(from, to) / (unit * period)),
) {
  const ahead = direction(from, to);
  const starts = axis(from, ahead, unit * period);
  const startingAt = (index: number) => axis(starts([index, 0])[0], ahead, unit);
  return {
    repeats: Array.from({ length: times }, (_, i) => startingAt(i)),
    rest: startingAt(times),
  };
}
