import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { straightRoute } from '../control-points';
import { area, lines } from '../geometry/parts';
import { pattern, segments } from '../geometry/pattern';
import { direction } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/**
 * A mark takes five units. The last stretch of a segment stays plain, even if one would just fit.
 * @param fitting how many marks are as long as the segment. Where that is a whole number, the last
 * bits decide, so each symbol keeps to its own order of divisions: they make it the same each time.
 */
function marks(from: Coordinates, to: Coordinates, unit: number, fitting: number) {
  const times = Math.max(0, Math.ceil(fitting - 1));
  return pattern(from, direction(from, to), unit, 5, times);
}

/** Dashes with bars across their ends. */
export class FinderLineAlgorithm extends plotSymbol({
  $type: 'FinderLineAlgorithm',
  type: 'finderlinepropety',
  points: [2, 10],
  from: straightRoute,
  draw(route, scale) {
    const unit = (route.length * scale) / 80;
    const paths = segments(route.points).flatMap(([from, to]) => {
      const { repeats, rest } = marks(from, to, unit, distance(from, to) / unit / 5);
      const dashes = repeats.flatMap((draw, i) => [
        draw([0, 0], [3, 0]),
        draw([3, -1], [3, 1]),
        ...(i ? [draw([0, -1], [0, 1])] : []),
      ]);
      return [...dashes, [...rest([0, 0]), to]];
    });
    return [lines(...paths)];
  },
}) {}

const triangleHeight = 1.4 * Math.sqrt(1.5);

/** Dashes with a triangle on the left of each gap. */
export class ForbidFlyLineAlgorithm extends plotSymbol({
  $type: 'ForbidFlyLineAlgorithm',
  type: 'forbidflylinepropety',
  points: [2, 10],
  from: straightRoute,
  draw(route, scale) {
    const unit = (route.length * scale) / 160;
    const stretches = segments(route.points).map(([from, to]) => {
      const { repeats, rest } = marks(from, to, unit, distance(from, to) / 5 / unit);
      return {
        triangles: repeats.map(draw => draw([3, 0], [4, 0], [3.5, triangleHeight], [3, 0])),
        dashes: [...repeats.map(draw => draw([0, 0], [2, 0])), [...rest([0, 0]), to]],
      };
    });
    return [
      area(...stretches.flatMap(({ triangles }) => triangles)),
      lines(...stretches.flatMap(({ dashes }) => dashes)),
    ];
  },
}) {}
