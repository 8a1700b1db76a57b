import type { Coordinates } from '../../geometry/coordinates';
import { distinct } from '../control-points';
import { lines } from '../geometry/parts';
import { segments } from '../geometry/pattern';
import { axis, between, chord, closed, type Draw, direction } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** Half the height of a sign, in map units, however long the line is. */
const size = 50000;

/** The strokes of a sign; it is two sizes long. */
type Sign = (draw: Draw) => Coordinates[][];

/** Which way signs read on a segment that runs to the left. */
type Reading = 'turned' | 'mirrored';

/** Bars across every control point, and a sign in a gap in the middle of every segment. */
const controlLine = ($type: string, type: string, sign: Sign, reading: Reading = 'turned') =>
  plotSymbol({
    $type,
    type,
    points: [2, 10],
    fields: { newPoints: null, p1: null, p2: null },
    from: distinct,
    keeps: newPoints => ({ newPoints }),
    draw(points) {
      const bar = (at: Coordinates, from: Coordinates, to: Coordinates) =>
        axis(at, direction(from, to), size)([0, 1], [0, -1]);
      const stretches = segments(points);
      const paths = stretches.flatMap(([from, to]) => {
        const [start, end] = axis(between(from, to), direction(from, to), size)([-1, 0], [1, 0]);
        return [
          bar(from, from, to),
          [from, start],
          [end, to],
          ...sign(signFrame(start, end, reading)),
        ];
      });
      const last = stretches.at(-1);
      return [lines(...paths, ...(last ? [bar(last[1], ...last)] : []))];
    },
  });

function signFrame(start: Coordinates, end: Coordinates, reading: Reading): Draw {
  if (start.x <= end.x) return chord(start, end, size);
  return reading === 'turned' ? chord(end, start, size) : chord(start, end, -size);
}

const diao: Sign = draw => [
  draw([0.2, 0.8], [0.3, 0.5]),
  draw([0.1, 0], [0.3, 0], [0.3, -0.9], [0.4, -0.7]),
  draw([0.4, -1.2], [0.5, 1.2], [0.9, 1.2], [0.9, -1.2]),
  draw([0.58, 0], [0.82, 0]),
  draw([0.58, 0.4], [0.82, 0.4]),
  draw([0.7, 0], [0.7, 0.8]),
  closed(draw([0.62, -0.4], [0.78, -0.4], [0.78, -0.8], [0.62, -0.8])),
];

const chong: Sign = draw => [
  draw([0.2, -1 / 3], [0.4, 0]),
  closed(draw([0.5, 0], [0.9, 0], [0.9, 1 / 3], [0.5, 1 / 3])),
  draw([0.34, 1 / 3], [0.2, 1 / 3]),
  draw([0.7, 1.2], [0.7, -1.6]),
];

const chu: Sign = draw => [
  draw([0.5, 1], [0.5, -0.8]),
  draw([0.2, 0.6], [0.2, 0], [0.8, 0], [0.8, 0.6]),
  draw([0.2, -0.4], [0.2, -1], [0.8, -1], [0.8, -0.4]),
];

/** 调 */
export class MarchControlProperty extends controlLine(
  'MarchControlPropety',
  'marchcontrolpropety',
  diao,
) {}

/** 调 */
export class DiaoMarchControlProperty extends controlLine(
  'DiaoMarchControlPropety',
  'diaomarchcontrolpropety',
  diao,
) {}

/** 冲 */
export class ChongMarchControlProperty extends controlLine(
  'ChongMarchControlPropety',
  'chongmarchcontrolpropety',
  chong,
) {}

/** 出 */
export class ChuMarchControlProperty extends controlLine(
  'ChuMarchControlPropety',
  'chumarchcontrolpropety',
  chu,
  'mirrored',
) {}
