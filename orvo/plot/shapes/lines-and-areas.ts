import * as differences from '../../core/differences';
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { all, first, smoothOutline, smoothRoute } from '../control-points';
import { area, lines } from '../geometry/parts';
import { chord, clockFace, leftOf } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** A line straight from point to point. */
export class PolylineAlgorithm extends plotSymbol({
  $type: 'PolylineAlgorithm',
  type: differences.plotTypes.polyline,
  points: [2, 100],
  wholeFromStart: true,
  from: all,
  draw: points => [lines(points)],
}) {}

/** An area with straight sides. */
export class PolygonAlgorithm extends plotSymbol({
  $type: 'PolygonAlgorithm',
  type: differences.plotTypes.polygon,
  points: [3, 100],
  wholeFromStart: true,
  from: all,
  draw(points) {
    const polygon = area(points);
    polygon.close();
    return [polygon];
  },
}) {}

export class CurveAlgorithm extends plotSymbol({
  $type: 'CurveAlgorithm',
  type: 'curvealgorithm',
  points: [2, 10],
  from: smoothRoute,
  draw: route => [lines(route.points)],
}) {}

export class CloseCurveAlgorithm extends plotSymbol({
  $type: 'CloseCurveAlgorithm',
  type: 'closecurvealgorithm',
  points: [2, 8],
  fields: {},
  from: smoothOutline,
  draw: outline => [area(outline)],
}) {}

/** A rectangle on the side between the first two points, as wide as the third lies off. */
export class RectangleAlgorithm extends plotSymbol({
  $type: 'RectangleAlgorithm',
  type: 'rectanglealgorithm',
  points: [3, 3],
  fields: {},
  from: first(3),
  draw([start, end, opposite]) {
    const width = leftOf(start, end, opposite);
    return [area(chord(start, end, width)([0, 0], [1, 0], [1, 1], [0, 1]))];
  },
}) {
  /** How far a place lies from the line through a and b. */
  static getDistance(a: Coordinates, b: Coordinates, place: Coordinates): number {
    return Math.abs(leftOf(a, b, place));
  }
}

/** A rectangle with sides along the axes, between opposite corners. */
export class RectangleAlgorithm2 extends plotSymbol({
  $type: 'RectangleAlgorithm2',
  type: 'rectanglealgorithm',
  points: [2, 2],
  wholeFromStart: true,
  fields: {},
  from: first(2),
  draw: ([a, b]) => [area([a, { x: a.x, y: b.y }, b, { x: b.x, y: a.y }, a])],
}) {}

/** A regular polygon about the first point. Every further point adds a corner. */
export class ExactPolygonAlgorithm extends plotSymbol({
  $type: 'ExactPolygonAlgorithm',
  type: 'exactpolygonalgorithm',
  points: [2, 20],
  wholeFromStart: true,
  from: (controls, cursor) => ({
    center: controls[0],
    corner: cursor ?? controls.at(-1)!,
    corners: controls.length + 2,
  }),
  draw: ({ center, corner, corners }) => [
    area(clockFace(center, distance(center, corner), corners)),
  ],
}) {}
