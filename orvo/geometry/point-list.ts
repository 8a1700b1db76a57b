import type { Coordinates } from './coordinates';
import { Envelope } from './envelope';
import { Point } from './point';

/** Measures and edits of point lists; all measures are planar. */

export function lengthOf(points: Coordinates[]): number {
  let length = 0;
  for (let i = 1; i < points.length; i++) length += distance(points[i - 1], points[i]);
  return length;
}

/** The point at a distance along the points: the first or last point itself beyond an end. */
export function pointAlong(points: Point[], along: number): Point | undefined {
  if (along <= 0) return points[0];
  let walked = 0;
  if (along < lengthOf(points)) {
    for (let i = 1; i < points.length; i++) {
      const [from, to] = [points[i - 1], points[i]];
      const length = distance(from, to);
      if (walked + length >= along) {
        const part = (along - walked) / length;
        return new Point({
          x: from.x + (to.x - from.x) * part,
          y: from.y + (to.y - from.y) * part,
        });
      }
      walked += length;
    }
  }
  return points.at(-1);
}

/** Positive when the points run counter-clockwise with y up; the list closes by itself. */
export function signedArea(points: Point[]): number {
  const count = points.length;
  if (count < 3) return 0;
  let sum = 0;
  for (let i = 0; i < count; i++) {
    sum += points[i].y * (points[(i + count - 1) % count].x - points[(i + 1) % count].x);
  }
  return sum / 2;
}

type Mass = { x: number; y: number; weight: number };

/** The common centre of several masses; not a number when their weights add up to nothing. */
export function centerOfMass(masses: Mass[]): Coordinates {
  const sum = { x: 0, y: 0, weight: 0 };
  for (const { x, y, weight } of masses) {
    sum.x += x * weight;
    sum.y += y * weight;
    sum.weight += weight;
  }
  return { x: sum.x / sum.weight, y: sum.y / sum.weight };
}

/** The centre of the area inside the points, weighted triangle by triangle. */
export function centerOfRing(points: Point[]): Coordinates {
  const [a] = points;
  return centerOfMass(
    points.slice(1, -1).map((b, i) => {
      const c = points[i + 2];
      return {
        x: (a.x + b.x + c.x) / 3,
        y: (a.y + b.y + c.y) / 3,
        weight: (b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y),
      };
    }),
  );
}

/** The box around the points; of no points the empty box. */
export function extentOf(points: Point[], spatialReference?: number): Envelope {
  const extent = new Envelope();
  for (const { x, y, z } of points) {
    if (x < extent.minx) extent.minx = x;
    if (x > extent.maxx) extent.maxx = x;
    if (y < extent.miny) extent.miny = y;
    if (y > extent.maxy) extent.maxy = y;
    if (z < extent.minz) extent.minz = z;
    if (z > extent.maxz) extent.maxz = z;
  }
  extent.spatialReference = spatialReference;
  return extent;
}

/** The points without those that equal their successor. */
export function withoutRepeats(points: Point[]): Point[] {
  return points.filter((point, index) => !point.equals(points[index + 1]));
}

/** Moves each point once: a closed line may hold one and the same at both ends. */
export function offsetAll(points: Point[], delta: Partial<Coordinates>) {
  for (const point of new Set(points)) point.offset(delta);
}

/** Takes out the first place that holds this very item. */
export function removeItem<T>(list: T[], item: T) {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
}

export function distance(a: Coordinates, b: Coordinates): number {
  return Math.sqrt((b.x - a.x) ** 2 + (b.y - a.y) ** 2);
}
