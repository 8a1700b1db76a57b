/*
 * Turns short strings into geometries: `points` parses them, `along` adds the points to a line,
 * and `made` adds finished parts to a whole.
 */
import { Polygon } from './areas/polygon';
import type { Geometry } from './geometry';
import { Path } from './lines/path';
import { Polyline } from './lines/polyline';
import { Ring } from './lines/ring';
import { Point } from './point';

/** Short ways to draw geometries, for tests. */

/** Points from "0 0,10 0" */
export function points(text: string): Point[] {
  return text.split(',').map(pair => {
    // Without a third number z is undefined. A space after a comma shifts the numbers: " 10 0"
    // reads as x 0, y 10, z 0.
    const [x, y, z] = pair.split(' ').map(Number);
    return new Point({ x, y, z });
  });
}

export function along<Line extends { addPoint(points: Point[]): void }>(line: Line, text: string) {
  line.addPoint(points(text));
  return line;
}

export function made<Whole extends { addGeometry(part: Geometry): void }>(
  whole: Whole,
  ...parts: Geometry[]
): Whole {
  for (const part of parts) whole.addGeometry(part);
  return whole;
}

export const path = (text: string) => along(new Path(), text);
export const ring = (text: string) => along(new Ring(), text);
export const polyline = (...paths: string[]) => made(new Polyline(), ...paths.map(path));
/**
 * The first string becomes the shell, the others holes.
 */
export const polygon = (...rings: string[]) => made(new Polygon(), ...rings.map(ring));
