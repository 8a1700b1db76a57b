/*
 * Draws two signs in a triangle of exactly three corners. Both share the settings in `inTriangle`,
 * which store the corners in three fields and read them back. Both also get their inner strokes
 * from `signIn`, whose measure is taken from the way round the triangle, and add the closed
 * outline.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { first } from '../control-points';
import { area, lines } from '../geometry/parts';
import { arcThrough, axis, between, chord, closed, type Draw, leftOf } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** What signs in a triangle have in common. They stay level, however the triangle is turned. */
const inTriangle = {
  points: [3, 3] as [number, number],
  fields: { p1: null, p2: null, p3: null },
  from: first(3),
  // `finds` reads these fields back in the same order, so the two must change together.
  keeps: ([p1, p2, p3]: Coordinates[]) => ({ p1, p2, p3 }),
  // Only the last corner is tested: without p3 there is no triangle yet.
  finds: ({ p1, p2, p3 }: Record<string, unknown>) =>
    p3 ? ([p1, p2, p3] as Coordinates[]) : undefined,
};

/** Draws from the middle of a triangle, in fifths of the way round it. */
function signIn([a, b, c]: Coordinates[], scale: number): Draw {
  const middle = { x: (a.x + b.x + c.x) / 3, y: (a.y + b.y + c.y) / 3 };
  const size = 0.2 * (distance(a, b) + distance(b, c) + distance(c, a)) * scale;
  return axis(middle, { x: 1, y: 0 }, size);
}

export class CannonAlgorithm extends plotSymbol({
  ...inTriangle,
  $type: 'CannonAlgorithm',
  type: 'cannonproperty',
  linesIn: 'cannonLine',
  draw(corners, scale) {
    const draw = signIn(corners, scale);
    return [
      lines(
        closed(corners),
        draw([-0.5, 0], [0.5, 0]),
        draw([-0.25, -0.1], [0.25, -0.1]),
        draw([-0.25, 0.1], [0.25, 0.1]),
        draw([0.5, -0.1], [0.5, 0.1]),
      ),
    ];
  },
}) {}

/** A lobe runs round each corner, outside the triangle. */
export class ArtilleryManenCampmentAlgorithm extends plotSymbol({
  ...inTriangle,
  $type: 'ArtilleryManenCampmentAlgorithm',
  type: 'artillerymanencampmentproperty',
  linesIn: 'artillerymanencampmentpropertyLine',
  draw(corners, scale) {
    const [a, b, c] = corners;
    const draw = signIn(corners, scale);
    // A negative `leftOf` means that the corners run clockwise, with the outside on the left of
    // each side. The corners 0 0,30 0,0 40 run the other way, so the first bulge lies a quarter of
    // 30 to the right, at 15 -7.5.
    const outward = leftOf(a, b, c) < 0 ? 0.25 : -0.25;
    // Each arc joins the bulges of two neighbouring sides round the corner between them, and
    // `beyond` lies half a side past that corner. The index wraps, so the third arc ends where the
    // first began.
    const sides = [
      [a, b],
      [b, c],
      [c, a],
    ].map(([from, to]) => ({
      bulge: chord(from, to)([0.5, outward])[0],
      beyond: between(from, to, 1.5),
    }));
    return [
      area(draw([0.1, 0.3], [0, 0.6], [-0.1, 0.3], [0, 0.4], [0.1, 0.3])),
      lines(
        closed(corners),
        draw([0, -0.4], [0, 0.4]),
        draw([-0.1, -0.1], [-0.1, 0.2]),
        draw([0.1, -0.1], [0.1, 0.2]),
        ...sides.map(({ bulge, beyond }, i) => arcThrough(bulge, sides[(i + 1) % 3].bulge, beyond)),
      ),
    ];
  },
}) {}
