import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { straightRoute } from '../control-points';
import { area, lines } from '../geometry/parts';
import { segments } from '../geometry/pattern';
import {
  arc,
  axis,
  between,
  clockFace,
  type Draw,
  direction,
  polarAngle,
  sweep,
} from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** A cross between two places along a line. */
const cross = (draw: Draw, from: number, to: number, width: number) => [
  draw([from, -width], [to, width]),
  draw([from, width], [to, -width]),
];

/** Three crosses in the middle of every segment; ticks on the left of the control points. */
export class PatrolLineAlgorithm extends plotSymbol({
  $type: 'PatrolLineAlgorithm',
  type: 'patrollinepropety',
  points: [2, 10],
  from: straightRoute,
  draw({ points, length, start }, scale) {
    const unit = (length * scale) / 400;
    const tick = (at: Coordinates, from: Coordinates, to: Coordinates) =>
      axis(at, direction(from, to), unit)([0, 5], [0, 0]);
    const stretches = segments(points).flatMap(([from, to]) => {
      const draw = axis(between(from, to), direction(from, to), unit);
      return [
        ...cross(draw, -8, -4, 2),
        ...cross(draw, -2, 2, 2),
        ...cross(draw, 4, 8, 2),
        [from, ...draw([-10, 0])],
        [...draw([10, 0]), to],
      ];
    });
    const corners = points.slice(1, -1).map((at, i) => tick(at, points[i], points[i + 2]));
    const [beforeLast, , last] = points.slice(-3);
    return [
      lines(
        tick(start, start, points[1] ?? start).reverse(),
        ...stretches,
        ...corners,
        ...(last ? [tick(last, beforeLast, last)] : []),
      ),
    ];
  },
}) {}

/** A triangle in the middle of every segment, a bar at each end of the line. */
export class RoundsLineAlgorithm extends plotSymbol({
  $type: 'RoundsLineAlgorithm',
  type: 'roundslinepropety',
  points: [2, 10],
  from: straightRoute,
  draw({ points, length, start, end }) {
    const unit = length / 70;
    const bar = (at: Coordinates, to: Coordinates) =>
      axis(at, direction(at, to), unit)([0, -1], [0, 1]);
    const stretches = segments(points).flatMap(([from, to]) => {
      const draw = axis(between(from, to), direction(from, to), unit);
      return [
        [from, ...draw([-2, 0])],
        [...draw([2, 0]), to],
        draw([-1.8, -1], [-1.8, 1], [1.8, 0], [-1.8, -1]),
      ];
    });
    return [lines(bar(start, points[1] ?? start), ...stretches, bar(end, points.at(-2) ?? end))];
  },
}) {}

/** Three crosses in the middle of every segment; an arc in place of every corner. */
export class WarBoundaryAlgorithm extends plotSymbol({
  $type: 'WarBoundaryAlgorithm',
  type: 'warboundarypropety',
  points: [2, 10],
  from: straightRoute,
  draw({ points, length }, scale) {
    const unit = (length * scale) / 350;
    /** The line stays this far from its control points. */
    const cut = (from: Coordinates, to: Coordinates) =>
      axis(from, direction(from, to), unit)([1.7, 0])[0];
    const stretches = segments(points).flatMap(([from, to]) => {
      const draw = axis(between(from, to), direction(from, to), unit);
      return [
        [cut(from, to), ...draw([-5, 0])],
        ...cross(draw, -4, -2, 1),
        ...cross(draw, -1, 1, 1),
        ...cross(draw, 2, 4, 1),
        [...draw([5, 0]), cut(to, from)],
      ];
    });
    const corners = points
      .slice(1, -1)
      .map((at, i) => cornerArc(cut(at, points[i]), cut(at, points[i + 2])));
    return [lines(...stretches, ...corners)];
  },
}) {}

/** The long way round from one place to the other, about a centre to the right of both. */
function cornerArc(from: Coordinates, to: Coordinates): Coordinates[] {
  const width = distance(from, to);
  if (width === 0) return [];
  const [center] = axis(between(from, to), direction(from, to), width)([0, -0.25]);
  const start = polarAngle(center, from);
  return [from, ...arc(center, distance(center, to), start, sweep(center, from, to)), to];
}

/** An arrow in a ring halfway along the line, on every segment that runs through that place. */
export class CommunicateLineAlgorithm extends plotSymbol({
  $type: 'CommunicateLineAlgorithm',
  type: 'communicatelinepropety',
  points: [2, 10],
  from: straightRoute,
  draw(route) {
    const unit = route.length / 70;
    const middle = route.at(0.5);
    let head: Coordinates[][] = [];
    const paths = segments(route.points).flatMap(([from, to]) => {
      const slope = (to.y - from.y) / (to.x - from.x);
      const isOff = !(Math.abs(middle.y - from.y - slope * (middle.x - from.x)) < 0.001);
      if (isOff) return [[from, to]];
      const draw = axis(middle, direction(from, to), unit);
      head = [draw([0, 0.4], [0.5, 0], [0, -0.4], [2.1, 0], [0, 0.4])];
      const ring = clockFace(middle, 2.6 * unit, 100).slice(0, -1);
      return [
        [from, ...draw([-2.1, 0])],
        [...draw([2.1, 0]), to],
        Array.from({ length: 10 }, () => ring).flat(),
        draw([-2.1, 0], [0.5, 0]),
      ];
    });
    return [area(...head), lines(...paths)];
  },
}) {}
