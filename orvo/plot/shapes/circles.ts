import { outline } from '../../geometry/areas/outline';
import { distance } from '../../geometry/point-list';
import { first, isSame } from '../control-points';
import { area, lines } from '../geometry/parts';
import { arc, arcThrough, between, clockFace, leftOf, polarAngle, sweep } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** A circle about the first point through the second. */
export class CircleAlgorithm extends plotSymbol({
  $type: 'CircleAlgorithm',
  type: 'circle',
  points: [2, 2],
  wholeFromStart: true,
  from: first(2),
  draw: ([center, rim]) => [area(clockFace(center, distance(center, rim), 100))],
}) {}

/** The ellipse in the box between two corners. */
export class EllipseAlgorithm extends plotSymbol({
  $type: 'EllipseAlgorithm',
  type: 'ellipse',
  points: [2, 2],
  fields: { p1: null, p2: null, p3: null },
  wholeFromStart: true,
  from: first(2),
  draw([a, b]) {
    const [width, height] = [Math.abs(a.x - b.x), Math.abs(a.y - b.y)];
    return [area(outline(between(a, b), width / 2, -height / 2))];
  },
}) {}

/** The area between a chord and the arc over it that passes through the third point. */
export class ArcAlgorithm extends plotSymbol({
  $type: 'ArcAlgorithm',
  type: 'arcalgorithm',
  points: [2, 3],
  fields: {},
  from: first(3),
  draw([start, end, through]) {
    const bow = arcThrough(start, end, through);
    if (bow.length === 0) return [area([start, end])];
    const isLeft = leftOf(start, end, through) > 0;
    return [area(isLeft ? [start, ...bow.slice(0, -1)] : [...bow, end, start])];
  },
}) {}

/** The same arc as a line. */
export class CamberAlgorithm extends plotSymbol({
  $type: 'CamberAlgorithm',
  type: 'camberalgorithm',
  points: [2, 3],
  fields: {},
  from: first(3),
  draw: ([start, end, through]) => [
    lines(isSame(end, through) ? [start, end] : arcThrough(start, end, through)),
  ],
}) {}

/** A slice of a circle: from the second point counter-clockwise to the direction of the third. */
export class SectorAlgorithm extends plotSymbol({
  $type: 'SectorAlgorithm',
  type: 'sectoralgorithm',
  points: [2, 3],
  from: first(3),
  draw([center, rim, end]) {
    const radius = distance(center, rim);
    if (radius === 0 || isSame(center, end)) return [area([center, rim, center])];
    const start = polarAngle(center, rim);
    return [area([center, rim, ...arc(center, radius, start, sweep(center, rim, end)), center])];
  },
}) {}
