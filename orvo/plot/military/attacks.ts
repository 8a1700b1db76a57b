/*
 * Draws signs on a smooth curve through two or three points, and one sign made of a centre and a
 * place in front of it. For each class `from` turns the control points into what `draw` receives,
 * a route or a pair of points, and `draw` answers with areas and lines. Sizes are parts of the
 * length drawn, so a sign grows with its curve.
 */
import type { Coordinates } from '../../geometry/coordinates';
import type { Point } from '../../geometry/point';
import { distance } from '../../geometry/point-list';
import { first, smoothRoute } from '../control-points';
import { area, lines, mark } from '../geometry/parts';
import { arc, axis, chord, clockFace, direction, polarAngle, polarPlace } from '../geometry/plane';
import type { Route } from '../geometry/route';
import { diamondPair, musketry, stem, stemArrow } from '../geometry/signs';
import type { Plot } from '../plot';
import { plotSymbol } from '../plot-symbol';

/**
 * The measure for stems, heads and diamonds: at scale 1 a route of 15 gives 0.4.
 */
const unitOf = (route: Route, scale: number) => (route.length * scale * 4) / 150;

export class AttackOrderAlgorithm extends plotSymbol({
  $type: 'AttackOrderAlgorithm',
  type: 'attackorder',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    // The head is filled, so it goes into an area of its own, while the shaft joins the curve
    // among the lines. On a route of 15 the shaft is 1.5 high and the head reaches 2.
    const { shaft, head } = stemArrow(route, unitOf(route, scale));
    return [area(head), lines(route.points, shaft)];
  },
}) {}

export class AttackTurnDefend1Algorithm extends plotSymbol({
  $type: 'AttackTurnDefend1Algorithm',
  type: 'aturndefend',
  points: [2, 3],
  from: smoothRoute,
  draw: (route, scale) => [lines(route.points, stem(route, unitOf(route, scale)))],
}) {}

export class AttackTurnDefend2Algorithm extends plotSymbol({
  $type: 'AttackTurnDefend2Algorithm',
  type: 'aturndefend1',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const unit = unitOf(route, scale);
    const { diamonds, pieces } = diamondPair(route, unit);
    // The whole curve is left out here, as it would run through the diamonds. The pieces replace
    // it: on a route of 15 they cover 0 to 5.8, 6.5 to 8.5 and 9.2 to 15.
    return [lines(...diamonds, stem(route, unit), ...pieces)];
  },
}) {}

export class AttackTurnDefend3Algorithm extends plotSymbol({
  $type: 'AttackTurnDefend3Algorithm',
  type: 'aturndefend2',
  points: [2, 3],
  from: smoothRoute,
  draw: musketry,
}) {}

/** Three squares stand on the left of the curve: at its start, its end and its middle. */
export class ImportantPlaceAlgorithm extends plotSymbol({
  $type: 'ImportantPlaceAlgorithm',
  type: 'importantplacepropety',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const size = (route.length * scale) / 60;
    // Along the curve a square is measured by the chord between its two places, across it by
    // `size`. The one at the end is laid out backwards, so its side is -1 to stand on the same
    // side as the others.
    const square = (from: number, to: number, side: number) =>
      chord(route.at(from), route.at(to), size)([0, 0], [0, side], [1, side], [1, 0], [0, 0]);
    return [
      area(
        square(0, 1 / 60, 1),
        square(1, 1 - 1 / 60, -1),
        square(0.5 - 1 / 120, 0.5 + 1 / 120, 1),
      ),
      lines(route.points),
    ];
  },
}) {}

/** A small circle at the first point that opens into an arc at the second. */
export class OriginalBirthAlgorithm extends plotSymbol({
  $type: 'OriginalBirthAlgorithm',
  type: 'originalbirthpropety',
  points: [1, 2],
  from: first(2),
  // Gives both points or undefined, never half a pair.
  finds: ({ p1, p2 }) => (p1 && p2 ? ([p1, p2] as Point[]) : undefined),
  draw([center, front]) {
    const reach = distance(center, front);
    const [left, right] = axis(center, direction(center, front), reach / 8)([0, 1], [0, -1]);
    // Angles count counter-clockwise, so the arc starts at its right end and sweeps 30 degrees to
    // the left one. The same 15 degrees are in `arcEnds`: change both together, or the side lines
    // miss the arc.
    const start = polarAngle(center, front) - 15;
    const [leftEnd, rightEnd] = arcEnds(center, front);
    return [
      lines(
        clockFace(center, reach / 8, 100),
        [center, front],
        arc(center, reach, start, 30),
        [left, leftEnd],
        [right, rightEnd],
        [left, right],
      ),
    ];
  },
}) {
  /** Draws nothing but of one or two points. */
  override createGeometries(plot: Plot, cursor?: Point | null) {
    // The cursor isn't counted: with no point set the result is undefined, even when a cursor is
    // given.
    const isDrawn = [1, 2].includes(plot.controlPointCount());
    return isDrawn ? super.createGeometries(plot, cursor) : undefined;
  }

  /**
   * The ends that the drawing uses, the left one first.
   */
  static getArcCrunode(center: Coordinates, front: Coordinates): Point[] {
    return arcEnds(center, front).map(mark);
  }
}

/** The places 15 degrees to the left and to the right of the one in front. */
function arcEnds(center: Coordinates, front: Coordinates): Coordinates[] {
  const [angle, reach] = [polarAngle(center, front), distance(center, front)];
  return [15, -15].map(turn => polarPlace(center, angle + turn, reach));
}
