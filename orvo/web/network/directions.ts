import type { Coordinates } from '../../geometry/coordinates';
import type { Path } from '../../geometry/lines/path';
import type { Polyline } from '../../geometry/lines/polyline';
import { distance } from '../../geometry/point-list';
import { samePlace } from './places';

export type Line = Path | Polyline;

/** In which direction the one point lies from the other, in degrees counter-clockwise from east. */
export function heading(from: Coordinates, to: Coordinates): number {
  if (from.x === to.x) return to.y >= from.y ? 90 : -90;
  return (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
}

/** How far to turn from a line into the next, in degrees: to the right is positive, 180 is back. */
export function turn(line: Line, next: Line): number {
  const [start, end] = endsOf(line);
  const [nextStart, nextEnd] = endsOf(next);
  if (samePlace(start, nextEnd) && samePlace(nextStart, end)) return 180;
  // A line of one point has neither a point before its end nor one after its start.
  const before = line.getPoint(line.getPointCount() - 2) ?? start;
  const angle = heading(before, nextStart) - heading(nextStart, next.getPoint(1) ?? nextEnd);
  if (angle > 180) return angle - 360;
  return angle < -180 ? angle + 360 : angle;
}

/** The lines of a route's roads, those reversed that run against the direction of travel. */
export function alongRoute(lines: Line[], start: Coordinates): Line[] {
  let reached: Coordinates | undefined;
  return lines.map(line => {
    const [first, last] = endsOf(line);
    const forward = reached
      ? samePlace(first, reached) && !samePlace(last, reached)
      : distance(start, first) <= distance(start, last);
    reached = forward ? last : first;
    return forward ? line : reversed(line);
  });
}

/** A new line of the same kind that runs the other way through the same points. */
export function reversed<L extends Line>(line: L): L {
  const back: L = Reflect.construct(line.constructor, []);
  back.spatialReference = line.spatialReference;
  if ('paths' in line) (back as Polyline).paths = line.paths.map(path => reversed(path)).reverse();
  else (back as Path).points = [...line.points].reverse();
  return back;
}

const endsOf = (line: Line) => [line.getPoint(0)!, line.getPoint(line.getPointCount() - 1)!];
