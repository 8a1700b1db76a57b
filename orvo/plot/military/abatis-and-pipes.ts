import type { Coordinates } from '../../geometry/coordinates';
import type { Point } from '../../geometry/point';
import { distance } from '../../geometry/point-list';
import { smoothRoute, straightRoute } from '../control-points';
import { area, lines } from '../geometry/parts';
import { pattern, segments } from '../geometry/pattern';
import { chord, circle, direction } from '../geometry/plane';
import { zigzag } from '../geometry/signs';
import { plotSymbol } from '../plot-symbol';

/** A zigzag with bars across every stroke, at parts of the way back to its start. */
const abatis = ($type: string, type: string, ...bars: number[]) =>
  plotSymbol({
    $type,
    type,
    points: [2, 10],
    from: smoothRoute,
    draw: (route, scale) => [
      lines(
        ...zigzag(route, scale).flatMap(([from, to]) => {
          const stroke = chord(from, to);
          return [[from, to], ...bars.map(bar => stroke([1 - bar, -0.2], [1 - bar, 0.2]))];
        }),
      ),
    ],
  });

export class LineAbatis1Algorithm extends abatis(
  'LineAbatis1Algorithm',
  'lineabatis1propety',
  0.5,
) {}

export class LineAbatis2Algorithm extends abatis(
  'LineAbatis2Algorithm',
  'lineabatis2propety',
  0.4,
  0.6,
) {}

export class LineAbatis3Algorithm extends abatis(
  'LineAbatis3Algorithm',
  'lineabatis3propety',
  0.4,
  0.5,
  0.6,
) {}

/** Rings of a thousand sides take long to draw: there are fewer while the line follows the pointer. */
const pipeline = (controls: Point[], cursor?: Point, isMoving?: boolean) => ({
  route: straightRoute(controls, cursor),
  sides: isMoving ? 100 : 1000,
});

/** For each segment of a pipe its dashes, the ring on each, and the rest of the segment. */
function pipes({ route, sides }: ReturnType<typeof pipeline>, scale: number) {
  const radius = (route.length * scale) / 80 / 5;
  return segments(route.points).map(([from, to]) => {
    const times = Math.max(0, Math.ceil(distance(from, to) / radius / 5 - 1));
    const { repeats, rest } = pattern(from, direction(from, to), radius, 5, times);
    const rings = repeats.map(draw => circle(draw([1.5, 0])[0], radius, sides));
    const tail: Coordinates[] = [...rest([0, 0]), to];
    return { dashes: repeats.map(draw => draw([0, 0], [3, 0])), rings, tail };
  });
}

export class PipeLayingAlgorithm extends plotSymbol({
  $type: 'PipeLayingAlgorithm',
  type: 'pipelayingpropety',
  points: [2, 10],
  from: pipeline,
  draw: (line, scale) => [
    lines(
      ...pipes(line, scale).flatMap(({ dashes, rings, tail }) => [
        ...dashes.flatMap((dash, i) => [dash, rings[i].slice(0, -1)]),
        tail,
      ]),
    ),
  ],
}) {}

/** The rings are filled. */
export class FixedPipeLayingAlgorithm extends plotSymbol({
  $type: 'FixedPipeLayingAlgorithm',
  type: 'fixedpipelayingpropety',
  points: [2, 10],
  from: pipeline,
  draw(line, scale) {
    const stretches = pipes(line, scale);
    return [
      area(...stretches.flatMap(({ rings }) => rings)),
      lines(...stretches.flatMap(({ dashes, tail }) => [...dashes, tail])),
    ];
  },
}) {}
