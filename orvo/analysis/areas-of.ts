import { polygon } from './area-inside';
import { Coordinate, PointLocation, type Shape } from './jsts';

type Ring = { corners: Coordinate[]; box: ReturnType<Shape['getEnvelopeInternal']>; size: number };

/**
 * The rings of a polygon by area, the outer one first each time. Readers make one polygon of a whole
 * site: what stands beside a building, or in its courtyard, is an area of its own. The rings have a
 * corner wherever they meet.
 */
export function areasOf(rings: Coordinate[][]): Coordinate[][][] {
  const closed = rings.filter(ring => ring.length > 3);
  if (closed.length < 2) return [closed.length ? closed : rings.slice(0, 1)];
  const areas: Ring[][] = [];
  for (const ring of closed.map(measured).sort((a, b) => b.size - a.size)) {
    const around = areas.find(
      ([shell, ...holes]) => reaches(ring, shell!) && !holes.some(hole => liesIn(ring, hole)),
    );
    if (around) around.push(ring);
    else areas.push([ring]);
  }
  return areas.map(area => area.map(({ corners }) => corners));
}

function measured(corners: Coordinate[]): Ring {
  const area = polygon(corners);
  const box = area.getEnvelopeInternal();
  // One that is drawn across itself may have an area of 0, and one within another the same box.
  return { corners, box, size: box.getArea() + area.getArea() };
}

const reaches = (ring: Ring, other: Ring) => runs(ring, inside, other) || liesIn(ring, other);
const liesIn = (ring: Ring, other: Ring) => !runs(ring, outside, other);

/** The library's numbers for the sides of a ring; 1 is the ring itself. */
const [inside, outside] = [0, 2];

/** Whether some edge of a ring runs on a side of the other. */
function runs({ corners, box }: Ring, side: number, other: Ring): boolean {
  if (!box.intersects(other.box)) return side === outside;
  return corners.some((to, i) => {
    if (!i) return false;
    const from = corners[i - 1]!;
    const middle = new Coordinate((from.x + to.x) / 2, (from.y + to.y) / 2);
    return PointLocation.locateInRing(middle, other.corners) === side;
  });
}
