import type { Coordinates } from '../geometry/coordinates';

export type Box = { min: Coordinates; max: Coordinates };

/** The corners of a ring and the box around them. */
export type Ring<Corner = Coordinates> = Box & { corners: Corner[]; size: number };

export function measured<Corner extends Coordinates>(corners: Corner[]): Ring<Corner> {
  let [minX, minY, maxX, maxY, area] = [Infinity, Infinity, -Infinity, -Infinity, 0];
  let from = corners.at(-1)!;
  for (const to of corners) {
    const { x, y } = to;
    minX = Math.min(minX, x);
    minY = Math.min(minY, y);
    maxX = Math.max(maxX, x);
    maxY = Math.max(maxY, y);
    area += (x - from.x) * (y + from.y);
    from = to;
  }
  // One that is drawn across itself may have an area of 0, and one within another the same box.
  const size = (maxX - minX) * (maxY - minY) + Math.abs(area) / 2;
  return { corners, min: { x: minX, y: minY }, max: { x: maxX, y: maxY }, size };
}

/** The largest first; those without corners are gone. */
export const bySize = <Corner extends Coordinates>(rings: Corner[][]): Corner[][] =>
  rings
    .filter(ring => ring.length)
    .map(measured)
    .sort((a, b) => b.size - a.size)
    .map(({ corners }) => corners);

export const boxesMeet = (a: Box, b: Box) =>
  a.min.x <= b.max.x && b.min.x <= a.max.x && a.min.y <= b.max.y && b.min.y <= a.max.y;

/**
 * Enough of a ring to tell on which side of it a place in a box lies: long ways beside the box become
 * short. Coasts have thousands of corners, and hundreds of islets.
 */
export function cornersNear<Corner extends Coordinates>(
  { min, max }: Box,
  corners: Corner[],
): Corner[] {
  const sides = corners.map(({ x, y }) =>
    y > max.y ? 1 : y < min.y ? 2 : x < min.x ? 3 : x > max.x ? 4 : 0,
  );
  return corners.filter(
    (_, i) => !sides[i] || sides[i] !== sides[i - 1] || sides[i] !== sides[i + 1],
  );
}
