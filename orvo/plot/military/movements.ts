/*
 * Draws march symbols along a smoothed curve: a filled head at its end and a sign in a gap, at its
 * start or repeated along it. Sizes across the curve come mostly from route.length times scale,
 * while places along it are fixed fractions, so a larger scale makes signs wider but not longer.
 * The box symbols share one frame and one gap, and two of them add the broken arrow. The pieces of
 * curve left and right of a sign have to use the fractions its frame was built from.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { smoothRoute } from '../control-points';
import { area, lines } from '../geometry/parts';
import { between, chord, type Draw } from '../geometry/plane';
import type { Route } from '../geometry/route';
import { diamond } from '../geometry/signs';
import { plotSymbol } from '../plot-symbol';

/**
 * Spread first into the symbols below, so that a symbol can still override it. The type assertion
 * keeps points a pair; without it the constant would widen to number[].
 */
const movement = { points: [2, 10] as [number, number], from: smoothRoute };

/** A box in the middle of the line that lacks a corner: its right one, or its left one when -1. */
const cutBox = (draw: Draw, side = 1) =>
  draw([0, -side], [0, side], [1, side], [1, 0], [0.8, -side], [0, -side]);

/**
 * The width is half the box's height, since cutBox reaches one width to either side. With length
 * 700 and width 20, the box runs from 300 to 400 along the curve and is 40 high. Callers must
 * leave exactly this gap.
 */
const boxOf = (route: Route, width: number) => chord(route.at(3 / 7), route.at(4 / 7), width);

export class HighwayAlgorithm extends plotSymbol({
  ...movement,
  $type: 'HighWayAlgorithm',
  type: 'highwaypropety',
  draw(route, scale) {
    const box = boxOf(route, (route.length * scale) / 30);
    return [
      area(route.head((route.length * scale) / 75)),
      lines(cutBox(box), route.before(3 / 7), route.after(4 / 7)),
    ];
  },
}) {}

/** A broken stroke inside the box that ends in a small arrow. */
function brokenArrow(route: Route) {
  const [rear, front] = [route.at(3 / 7), route.at(4 / 7)];
  // No width is given, so both coordinates count in gap lengths and the stroke keeps its shape
  // whatever the scale. In a straight gap of 100 the places are (20, 15), (50, -15), (50, 15) and
  // (80, -15).
  const [start, low, high, tip] = chord(rear, front)(
    [0.2, 0.15],
    [0.5, -0.15],
    [0.5, 0.15],
    [0.8, -0.15],
  );
  // The stroke ends here and the head takes over up to the tip. In the gap of 100, 0.6 of the way
  // from (50, 15) to (80, -15) is (68, -3).
  const neck = between(high, tip, 0.6);
  return {
    stroke: [start, low, high, neck],
    // A function, because the two callers choose the half width differently: one from headLength,
    // the other from the route's scaled length.
    head: (halfWidth: number): Coordinates[] =>
      chord(neck, tip, halfWidth)([0, -1], [1, 0], [0, 1], [0, -1]),
    headLength: distance(neck, tip),
  };
}

export class SeaMobileAlgorithm extends plotSymbol({
  ...movement,
  $type: 'SeaMobileAlgorithm',
  type: 'seamobilepropety',
  draw(route, scale) {
    const box = boxOf(route, (route.length * scale) / 30);
    // A half width of a third of headLength keeps this small head in proportion at any scale.
    const { stroke, head, headLength } = brokenArrow(route);
    return [
      // This head runs round the other way.
      area(head(headLength / 3), route.head((-route.length * scale) / 60)),
      lines(cutBox(box, -1), stroke, route.before(3 / 7), route.after(4 / 7)),
    ];
  },
}) {}

export class LandMobileAlgorithm extends plotSymbol({
  ...movement,
  $type: 'LandMobileAlgorithm',
  type: 'landmobilepropety',
  draw(route, scale) {
    // The two short strokes drawn in this frame start on the box's left side and splay outward for
    // half a width.
    const box = boxOf(route, (route.length * scale) / 30);
    const { stroke, head } = brokenArrow(route);
    return [
      area(head((route.length * scale) / 200), route.head((route.length * scale) / 80)),
      lines(
        cutBox(box),
        stroke,
        box([0.3, 1], [0.2, 1.5]),
        box([0.7, 1], [0.8, 1.5]),
        route.before(3 / 7),
        route.after(4 / 7),
      ),
    ];
  },
}) {}

export class MissileMarchAlgorithm extends plotSymbol({
  ...movement,
  $type: 'MissileMarchAlgorithm',
  type: 'missilemarchpropety',
  draw(route, scale) {
    const width = (route.length * scale) / 60;
    // At length 660 and scale 1 the width is 11 and the gap runs from 300 to 360. The bar at 300
    // is 44 long; the body is 22 across, straight up to 348, then narrows to a point at 360.
    const missile = chord(route.at(5 / 11), route.at(6 / 11), width);
    return [
      area(route.head(width)),
      lines(
        missile([0, -2], [0, 2]),
        missile([0, 1], [0.8, 1], [1, 0], [0.8, -1], [0, -1]),
        route.before(5 / 11),
        route.after(6 / 11),
      ),
    ];
  },
}) {}

/** Two rhombi; the curve goes on from the right corner of the second. */
export class PedrailColumnAlgorithm extends plotSymbol({
  ...movement,
  $type: 'PedrailColumnAlgorithm',
  type: 'pedrailcolumnpropety',
  draw(route, scale) {
    const width = (route.length * scale) / 60;
    const second = chord(route.at(8 / 15), route.at(0.6), width);
    // The last piece of curve starts here instead of at 0.6: its own first point is dropped and
    // this corner put in its place.
    const [corner] = second([0.5, -1]);
    return [
      area(route.head(width)),
      lines(
        diamond(route.at(0.4), route.at(7 / 15), -width),
        second([0.5, -1], [0, 0], [0.5, 1], [1, 0], [0.5, -1]),
        route.before(0.4),
        route.stretch(7 / 15, 8 / 15).slice(0, -1),
        [corner, ...route.after(0.6).slice(1)],
      ),
    ];
  },
}) {}

/** A ship at the start of the line. */
export class NavalShipsAlgorithm extends plotSymbol({
  ...movement,
  $type: 'NavalShipsAlgorithm',
  type: 'navalshipspropety',
  draw(route, scale) {
    const width = (route.length * scale) / 70;
    // The ship takes up the first thirteenth, so the curve is drawn from there on and needs no
    // piece before it.
    const ship = chord(route.start, route.at(1 / 13), width);
    return [
      area(route.head(width)),
      lines(
        ship([0.8, 1], [0, 1], [0, -1], [0.8, -1]),
        ship([0.7, 1.5], [1, 0], [0.7, -1.5]),
        route.after(1 / 13),
      ),
    ];
  },
}) {}

/** Ties all along the line. */
export class RailAgeAlgorithm extends plotSymbol({
  ...movement,
  $type: 'RailageAlgorithm',
  type: 'railagepropety',
  draw(route, scale) {
    // A larger scale gives fewer ties. At scale 1 there are 52 intervals and 50 ties, at 1/52 to
    // 50/52, because a tie stands at the end of its interval. A count below 2 gives none, as
    // Array.from takes a negative length for zero.
    const count = Math.floor(210 / 4 / scale);
    const ties = Array.from({ length: count - 2 }, (_, i) =>
      chord(route.at(i / count), route.at((i + 1) / count), route.length / 200)([1, 1], [1, -1]),
    );
    return [area(route.head(route.headWidth(scale))), lines(...ties, route.points)];
  },
}) {}
