import { areaInside } from './area-inside';
import { Coordinate, Location, OverlayOp, PointLocation } from './jsts';
import { boxesMeet, cornersNear, measured, type Ring as RingOf } from './rings';

type Ring = RingOf<Coordinate>;

/**
 * The rings of a polygon by area, the outer one first each time. Readers make one polygon of a whole
 * site: what stands beside a building, or in its courtyard, is an area of its own.
 * @param rings the largest first, with a corner wherever they meet
 */
export function areasOf(rings: Coordinate[][]): Coordinate[][][] {
  const closed = rings.filter(ring => ring.length > 3);
  if (closed.length < 2) return [closed.length ? closed : rings.slice(0, 1)];
  const areas: Ring[][] = [];
  for (const ring of closed.map(measured)) {
    const around = areas.find(
      ([shell, ...holes]) => reaches(ring, shell!) && !holes.some(hole => liesIn(ring, hole)),
    );
    if (around) around.push(ring);
    else areas.push([ring]);
  }
  return areas.map(area => area.map(({ corners }) => corners));
}

/**
 * Whether a ring belongs to the area in another. Holes that are drawn by hand may stick out, and parts of a
 * site that were simplified overlap their neighbours by a little.
 */
function reaches(ring: Ring, other: Ring): boolean {
  const sides = sidesOf(ring, other);
  if (!sides.has(Location.EXTERIOR)) return true;
  if (!sides.has(Location.INTERIOR)) return false;
  const area = areaInside([ring.corners]);
  const shared = OverlayOp.intersection(area, areaInside([other.corners]));
  return shared.getArea() > 0.3 * area.getArea();
}

const liesIn = (ring: Ring, other: Ring) => !sidesOf(ring, other).has(Location.EXTERIOR);

/** The sides of a ring on which the edges of another run. */
function sidesOf(ring: Ring, other: Ring): Set<number> {
  if (!boxesMeet(ring, other)) return new Set([Location.EXTERIOR]);
  const around = cornersNear(ring, other.corners);
  return new Set(
    ring.corners.slice(1).map((to, i) => {
      const from = ring.corners[i]!;
      const middle = new Coordinate((from.x + to.x) / 2, (from.y + to.y) / 2);
      return PointLocation.locateInRing(middle, around);
    }),
  );
}
