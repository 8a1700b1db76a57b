import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { bezier } from './curves';
import { between, chord } from './plane';

export type RendezvousStyle = {
  /** Keeps slopes finite and lengths above zero, in map units. */
  guard: number;
  /** The points that guide the outline lie on whole numbers. */
  whole?: boolean;
  /** Keeps a cursor apart from the points that are placed. */
  apart(cursor: Coordinates, placed: Coordinates[]): Coordinates;
};

type Corners = [Coordinates, Coordinates, Coordinates];

/**
 * The outline of a rendezvous area over a triangle: it passes the corners and the middle of the
 * longest side, towards which it bends in.
 */
export function rendezvousOutline(
  controls: Coordinates[],
  cursor: Coordinates | undefined,
  style: RendezvousStyle,
) {
  const { guard, whole } = style;
  const [a, b, c] = longestSideFirst(corners(controls, cursor, style), guard);
  /** The places beside a centre, ahead and behind in the direction of a side. */
  const beside = (center: Coordinates, from: Coordinates, to: Coordinates, part: number) => {
    const run = from.x - to.x + guard || guard;
    const slope = (from.y - to.y) / run;
    const [low, high] = guidePoints(slope, center, (distance(from, to) + guard) / part, whole);
    return run < 0 ? [high, low] : [low, high];
  };
  const middle = between(a, b);
  const [aheadOfC, behindC] = beside(c, a, b, 3);
  const [aheadOfA, behindA] = beside(a, b, c, 3);
  const [aheadOfB, behindB] = beside(b, c, a, 3);
  const [aheadOfMiddle, behindMiddle] = beside(middle, a, b, 6);
  return {
    outline: [
      [a, behindA, behindMiddle, middle],
      [middle, aheadOfMiddle, aheadOfB, b],
      [b, behindB, aheadOfC, c],
      [c, behindC, aheadOfA, a],
    ].flatMap(bezier),
    guides: [
      aheadOfC,
      behindC,
      aheadOfA,
      behindA,
      aheadOfB,
      behindB,
      aheadOfMiddle,
      behindMiddle,
      middle,
    ],
  };
}

/** The points on a sloping line at a distance from its centre, the one with the smaller x first. */
export function guidePoints(
  slope: number,
  center: Coordinates,
  radius: number,
  whole = false,
): [Coordinates, Coordinates] {
  const reach = radius / Math.sqrt(1 + slope * slope);
  const at = (offset: number) => {
    const x = center.x + offset;
    // On a steep line x may be no other number than that of the centre: the offset still counts.
    if (!whole) return { x, y: center.y + slope * offset };
    const wholeX = Math.trunc(x);
    // Less than a whole number away, both points would lie on the same side of the centre.
    const run = reach < 1 ? offset : wholeX - center.x;
    return { x: wholeX, y: Math.trunc(center.y + slope * run) };
  };
  return [at(-reach), at(reach)];
}

/** Until the third corner is placed, it makes a right angle to the left of the first side. */
function corners(
  controls: Coordinates[],
  cursor: Coordinates | undefined,
  { apart }: RendezvousStyle,
): Corners {
  const [a, b, c] = controls;
  if (c) return [a, b, c];
  if (b && cursor) return [a, b, apart(cursor, controls)];
  const end = b ?? apart(cursor ?? a, controls);
  return [a, end, chord(a, end)([0.5, 0.5])[0]];
}

function longestSideFirst([a, b, c]: Corners, guard: number): Corners {
  const [ab, bc, ca] = [distance(a, b), distance(b, c), distance(c, a)].map(side => side + guard);
  if (bc > ab && bc > ca) return [b, c, a];
  if (ca > ab && ca > bc) return [c, a, b];
  return [a, b, c];
}
