/*
 * Draws streets along a smoothed route, and a withdrawal arrow built from three points. The street
 * symbols share one set of options and differ in their draw functions. Those with two sides take
 * them from sidesOf, which also supplies the frames in which ticks, chevrons and arrows are
 * placed. The withdrawal arrow uses no route and constructs its curves directly.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { first, smoothRoute } from '../control-points';
import { smooth } from '../geometry/curves';
import { area, lines } from '../geometry/parts';
import { segments } from '../geometry/pattern';
import { axis, between, chord, closed, direction, type Spot } from '../geometry/plane';
import type { Route } from '../geometry/route';
import { plotSymbol } from '../plot-symbol';

/**
 * Spread first in each symbol, so that a later entry such as points replaces the one given here.
 */
const street = {
  points: [3, 30] as [number, number],
  adjustable: true,
  fields: {},
  fieldsAhead: { newPoints: [] },
  from: smoothRoute,
  keeps: (route: Route) => ({ newPoints: route.points }),
};

/**
 * The other streets pass this class to plotSymbol while the module loads, so it has to be declared
 * before them.
 */
export class CompletedStreetAlgorithm extends plotSymbol({
  ...street,
  $type: 'CompletedStreetAlgorithm',
  draw: route => [lines(route.points)],
}) {}

/** Dashes of a fixed size. */
export class PlanningStreetAlgorithm extends plotSymbol(
  {
    ...street,
    $type: 'PlanningStreetAlgorithm',
    draw(route, scale) {
      const count = Math.floor(route.length / 200000);
      // Below a length of 200000 the count is 0, and 0 / 0 is NaN; the fallback turns that into 0,
      // which leaves a single stop at the start.
      const stops = Array.from({ length: Math.max(count, 1) }, (_, i) => route.at(i / count || 0));
      // Each stretch between two stops begins with a gap of 100000 times the scale, and the dash
      // fills the rest up to the next stop.
      const dashes = segments(stops).map(([from, to]) => [
        ...axis(from, direction(from, to), 100000 * scale)([1, 0]),
        to,
      ]);
      return [lines(...dashes)];
    },
  },
  CompletedStreetAlgorithm,
) {}

/** The two sides of a street, and what stands along them: a frame at every tenth step of each. */
function sidesOf(route: Route, scale: number) {
  const width = (route.length * scale) / 200;
  const steps = segments(route.points);
  const side = (left: number) => {
    // Each step gives only its starting point, moved sideways. A side therefore has one point
    // fewer than the route and ends a step early: a length of 200 in 100 steps ends at 198.
    const points = steps.map(([from, to]) => axis(from, direction(from, to), width)([0, left])[0]);
    // Rounding down ensures that both points of the slice exist. With 100 points there are 10
    // frames, each centred on the first step of its ten.
    const marks = Array.from({ length: Math.floor(points.length / 10) }, (_, i) => {
      const [from, to] = points.slice(10 * i, 10 * i + 2);
      return axis(between(from, to), direction(from, to), width);
    });
    return { points, marks };
  };
  // In a frame the second number counts widths to the left, so the right side lies at -1. Both
  // sides come from the same steps and have equally many marks, which lets callers pair them by
  // index.
  return { right: side(-1), left: side(1) };
}

export class UnestablishedStreetAlgorithm extends plotSymbol(
  {
    ...street,
    $type: 'UnestablishedStreetAlgorithm',
    draw(route, scale) {
      const { right, left } = sidesOf(route, scale);
      return [lines(right.points, left.points)];
    },
  },
  CompletedStreetAlgorithm,
) {}

/** Ticks point outwards from both sides. */
export class BlockAdelineAlgorithm extends plotSymbol(
  {
    ...street,
    $type: 'BlockadeLineAlgorithm',
    points: [2, 10],
    draw(route, scale) {
      const { right, left } = sidesOf(route, scale);
      const ticks = right.marks.flatMap((mark, i) => [
        mark([0, 0], [0, -1]),
        left.marks[i]([0, 0], [0, 1]),
      ]);
      return [lines(...ticks, right.points, left.points)];
    },
  },
  CompletedStreetAlgorithm,
) {}

/** Chevrons on the right, small arrows on the left. */
export class EvacuateAlgorithm extends plotSymbol(
  {
    ...street,
    $type: 'EvacuateAlgorithm',
    points: [2, 10],
    draw(route, scale) {
      const { right, left } = sidesOf(route, scale);
      // Turns an angle from the direction of travel, counted to the left, and a length in widths
      // into a place in a frame.
      const slanted = (angle: number, length: number): Spot => [
        length * Math.cos((angle * Math.PI) / 180),
        length * Math.sin((angle * Math.PI) / 180),
      ];
      // Each chevron has its point on the right side and opens outwards, 15 degrees to either side
      // of the perpendicular.
      const marks = right.marks.flatMap((mark, i) => [
        mark(slanted(-75, 1), [0, 0], slanted(-105, 1)),
        left.marks[i]([0, 0], [0, 1 / 3]),
      ]);
      // The tip is one width out from the left side. For a mark at 1 1 with width 1 it is 1 2, and
      // the base corners are 1.086 1.322 and 0.914 1.322.
      const heads = left.marks.map(mark =>
        closed(mark([0, 1], slanted(75, 1 / 3), slanted(105, 1 / 3))),
      );
      return [area(...heads), lines(...marks, right.points, left.points)];
    },
  },
  CompletedStreetAlgorithm,
) {}

/** A bow over the first two points; an arrow leaves it for the third. */
export class WithdrawAlgorithm extends plotSymbol({
  $type: 'WithdrawAlgorithm',
  points: [3, 3],
  adjustable: true,
  fields: {},
  from: first(3),
  keeps: (newPoints: Coordinates[]) => ({ newPoints }),
  draw([start, end, tip]) {
    // The bow passes two thirds of the way from start to end, to the right of the straight line;
    // for 0 0 and 90 0 that is at x = 60.
    const [bow] = chord(start, end)([2 / 3, -2 / 9]);
    const size = distance(bow, tip) / 6;
    // One size onwards from the bow lets the arrow leave it roughly forwards, before the bend,
    // four sizes to the right, swings it round to the tip.
    const [ahead] = axis(bow, direction(start, end), size)([1, 0]);
    const [bend] = axis(ahead, direction(bow, tip), size)([0, -4]);
    const arrow = smooth([bow, bend, tip]);
    // The last step of the smoothed arrow gives its direction at the tip, which can differ from
    // that of the straight line from the bow.
    const neck = arrow.at(-2)!;
    // This frame looks back from the tip, so the barbs trail the arrow at 15 degrees on either
    // side.
    const barbs = axis(between(neck, tip), direction(tip, neck), size);
    const [cos, sin] = [Math.cos(Math.PI / 12), Math.sin(Math.PI / 12)];
    const [right, left] = barbs([cos, -sin], [cos, sin]);
    return [lines(smooth([start, bow, end]), arrow, [right, tip, left])];
  },
}) {}
