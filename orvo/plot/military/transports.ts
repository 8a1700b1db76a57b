/*
 * Draws two signs set in a gap of a smoothed curve, and an area that marks a place for text. The
 * curve symbols take the two ends of the gap, build frames of different widths on them, and resume
 * the curve at the same fractions. The area symbol takes no route: its from function returns a
 * line or an outline, and draw chooses by whether there is a line.
 */
import type { Point } from '../../geometry/point';
import { first, smoothOutline, smoothRoute } from '../control-points';
import { bezier } from '../geometry/curves';
import { area, lines, mark } from '../geometry/parts';
import { between, chord } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** A cross on the left of a gap, a box on its right. */
export class HelicopterTransportAlgorithm extends plotSymbol({
  $type: 'HelicopterTransportAlgorithm',
  type: 'helicoptertransportpropety',
  points: [2, 10],
  from: smoothRoute,
  draw(route, scale) {
    const [start, end] = [route.at(7 / 15), route.at(0.6)];
    const boxWidth = (route.length * scale) / 23;
    const left = chord(start, end, (route.length * scale) / 35);
    // The negative width turns the sides over, so positive second coordinates fall to the right
    // here.
    const right = chord(start, end, -boxWidth);
    return [
      area(route.head(boxWidth / 2.5)),
      lines(
        left([0, 1], [1, 2]),
        left([0, 2], [1, 1]),
        right([0.3, 1], [0.3, 1.5], [0.7, 1.5], [0.7, 1], [0.3, 1]),
        [...left([0.5, 1.5]), ...right([0.5, 1])],
        route.before(7 / 15),
        route.after(0.6),
      ),
    ];
  },
}) {}

/** A boat in a gap. */
export class WaterAgeAlgorithm extends plotSymbol({
  $type: 'WaterageAlgorithm',
  type: 'wateragepropety',
  points: [2, 10],
  from: smoothRoute,
  draw(route, scale) {
    const [start, end] = [route.at(3 / 7), route.at(4 / 7)];
    const width = (route.length * scale) / 50;
    // Deck and hull share the gap but not the width: the hull's unit is two and a half times the
    // deck's.
    const deck = chord(start, end, width);
    const hull = chord(start, end, (route.length * scale) / 20);
    // The middle two places only pull the curve, which peaks at 0.75 of their height. At length 7
    // and scale 1 they lie 0.35 out and the side reaches about 0.26. Callers pass -1 and 1 for the
    // two sides.
    const planks = (side: number) => bezier(hull([0, 0], [0.2, side], [0.8, side], [1, 0]));
    return [
      area(route.head(width)),
      lines(
        deck([0.2, -1], [0.2, 1], [0.5, 1], [0.5, -1], [0.2, -1]),
        deck([0.2, -1], [0.2, 1], [0.8, 1], [0.8, -1], [0.2, -1]),
        deck([0.2, -1], [0.2, 1], [0.5, 1], [0.5, -1]),
        [start, ...planks(-1), end],
        [start, ...planks(1), end],
        route.before(3 / 7),
        route.after(4 / 7),
      ),
    ];
  },
}) {}

/** A smooth area with a mark for a text in the middle of its extent. */
export class PolygonTextAlgorithm extends plotSymbol({
  $type: 'PolygonTextAlgorithm',
  type: 'polygontextpropety',
  points: [2, 10],
  fields: {},
  wholeFromStart: true,
  // With any other number of controls than one, line is false and the outline is what gets drawn.
  from: (controls: Point[], cursor?: Point) => ({
    line: controls.length === 1 && first(2)(controls, cursor),
    outline: smoothOutline(controls, cursor),
  }),
  draw({ line, outline }) {
    // The mark goes halfway: from 0 0 to 10 4 it is at 5 2. Returning here keeps the outline out
    // of the drawing.
    if (line) return [lines(line), mark(between(line[0], line[1]))];
    const polygon = area(outline);
    // This is the center of the bounding box, which can lie outside a concave area.
    return [polygon, polygon.envelope().center()];
  },
}) {}
