import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { distinct, straightRoute } from '../control-points';
import { area, lines, mark } from '../geometry/parts';
import { pattern, segments } from '../geometry/pattern';
import { axis, circle, direction, type Spot } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** Sizes in map units, however long the line is. */
const period = 250000;
const dash = 180000;
const dot = 35000;
const halfStep = 100000;

type Segment = [from: Coordinates, to: Coordinates];

/** Dashes and dots from one place to another, as often as they fit, in the direction of a segment. */
function dashesAndDots(from: Coordinates, to: Coordinates, segment: Segment) {
  const times = Math.floor(distance(from, to) / period);
  const { repeats, rest } = pattern(from, direction(...segment), 1, period, times);
  return {
    paths: [...repeats.map(draw => draw([0, 0], [dash, 0])), [...rest([0, 0]), to]],
    dots: repeats.map(draw => circle(draw([period - dot, 0])[0], dot, 100)),
  };
}

/** A ring stands in a gap in the middle. */
export class AerialCommunicationOpenWire2 extends plotSymbol({
  $type: 'AerialCommunicationOpenwire2Algorithm',
  type: 'aerialcommunicationopenwire2',
  points: [2, 10],
  fields: { newPoints: [], p1: null, p2: null },
  from: straightRoute,
  keeps: route => ({ newPoints: route.points }),
  draw(route) {
    const [before, middle, after] = [0.48, 0.5, 0.52].map(fraction => route.at(fraction));
    const broken = route.find(route.length / 2).next - 1;
    const stretches = segments(route.points).flatMap((segment, i) => {
      const [from, to] = segment;
      if (i !== broken) return [dashesAndDots(from, to, segment)];
      return [
        dashesAndDots(from, before, segment),
        dashesAndDots(after, to, segment),
        { paths: [circle(middle, route.length / 50, 100)], dots: [] },
      ];
    });
    return [
      area(...stretches.flatMap(({ dots }) => dots)),
      lines(...stretches.flatMap(({ paths }) => paths)),
      mark(middle),
    ];
  },
}) {}

/** A mast with a fork stands on a dot near the middle, on the upper side of the line. */
export class AerialCommunicationOpenWire12 extends plotSymbol({
  $type: 'aerialcommunicationopenwire12Algorithm',
  type: 'aerialcommunicationopenwire12',
  points: [2, 10],
  fields: { newPoints: [], p1: null, p2: null },
  from: straightRoute,
  keeps: route => ({ newPoints: route.points }),
  draw(route) {
    const stretches = segments(route.points).map(segment => dashesAndDots(...segment, segment));
    const { place: middle, next } = route.find(route.length / 2);
    const [from, to = from] = route.points.slice(next - 1);
    const ahead = direction(from, to);
    const hasDots = distance(from, to) >= period;
    const dotsBefore = Math.max(1, Math.floor(distance(from, middle) / period));
    const [foot] = hasDots ? axis(from, ahead)([dotsBefore * period - dot, 0]) : [middle];
    const [top] = axis(foot, ahead)([0, to.x < from.x ? -1 : 1]);
    const up = direction(foot, top);
    const mast = axis(foot, up, route.length / 100);
    return [
      area(
        ...stretches.flatMap(({ dots }) => dots),
        ...(hasDots ? [] : [circle(middle, dot, 100)]),
      ),
      lines(
        ...stretches.flatMap(({ paths }) => paths),
        [...axis(foot, up)([dot, 0]), ...mast([3, 0], [3, -1], [4, -1], [4, -3])],
        mast([3, -1], [2, -1], [2, -3]),
      ),
      mark(mast([3, -2])[0]),
    ];
  },
}) {}

/** Half circles on alternating sides of every segment, and something to draw with after the last. */
function wave(points: Coordinates[]) {
  const [first] = points;
  const stretches = points.length > 1 ? segments(points) : [[first, first] as Segment];
  const waves = stretches.map(([from, to]) => {
    const times = Math.floor(distance(from, to) / (2 * halfStep));
    const { repeats, rest } = pattern(from, direction(from, to), halfStep, 2, times);
    const bows = repeats.map((draw, i) => draw(...halfCircle(i % 2 ? -1 : 1)));
    return { paths: [...bows, [...rest([0, 0]), to]], rest, times };
  });
  const { rest, times } = waves.at(-1)!;
  return { paths: waves.flatMap(({ paths }) => paths), end: rest, lastSide: times % 2 ? 1 : -1 };
}

/** From the front to the rear on the left side, from the rear to the front on the right. */
function halfCircle(side: number): Spot[] {
  return Array.from({ length: 51 }, (_, i) => {
    const angle = (i * Math.PI) / 50;
    return [1 + side * Math.cos(angle), side * Math.sin(angle)];
  });
}

/** The last half circle is a whole one. */
export class CoveredWireLine2 extends plotSymbol({
  $type: 'CoveredWireLine2Algorithm',
  type: 'coveredwireline2',
  points: [2, 10],
  fields: { newPoints: [], p1: null, p2: null },
  from: distinct,
  keeps: newPoints => ({ newPoints }),
  draw(points) {
    const { paths, end } = wave(points);
    const [center] = end([-1, 0]);
    return [lines(...paths, circle(center, halfStep, 100)), mark(center)];
  },
}) {}

/** A box stands over the last half circle. */
export class CoveredWireLine3 extends plotSymbol({
  $type: 'CoveredWireLine3Algorithm',
  type: 'coveredwireline3',
  points: [2, 10],
  fields: { newPoints: [], p1: null, p2: null },
  from: distinct,
  keeps: newPoints => ({ newPoints }),
  draw(points) {
    const { paths, end, lastSide } = wave(points);
    const box = end([-2, 0], [-2, 2 * lastSide], [0, 2 * lastSide], [0, 0]);
    return [lines(...paths, box), mark(end([-1, lastSide])[0])];
  },
}) {}
