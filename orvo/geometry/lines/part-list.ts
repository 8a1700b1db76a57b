import { Envelope } from '../envelope';
import type { Geometry } from '../geometry';
import type { Point } from '../point';
import { pointAlong } from '../point-list';

/** Geometries made of parts count their points through the parts, one part after the other. */

export type Part = {
  getPointCount(): number;
  getPoint(index: number): Point | undefined;
  indexOfPoint(point: Point): number;
};

export function countPoints(parts: Part[]): number {
  return parts.reduce((count, part) => count + part.getPointCount(), 0);
}

export function pointAt(parts: Part[], index: number): Point | undefined {
  let before = 0;
  for (const part of parts) {
    const count = part.getPointCount();
    if (index < before + count) return part.getPoint(index - before);
    before += count;
  }
  return undefined;
}

/** The place of this very point, or -1. */
export function placeOfPoint(parts: Part[], point: Point): number {
  let before = 0;
  for (const part of parts) {
    const index = part.indexOfPoint(point);
    if (index >= 0) return before + index;
    before += part.getPointCount();
  }
  return -1;
}

/** The box around the parts. It always reaches height 0, and takes the last part's reference. */
export function extentOfParts(parts: Geometry[], spatialReference?: number): Envelope {
  let extent = new Envelope({ spatialReference });
  for (const part of parts) {
    const own = part.envelope();
    if (own) extent = extent.union(own);
  }
  return extent;
}

/** The point halfway along all lines. */
export function middleOf(lines: { points: Point[]; length(): number }[]): Point | undefined {
  let left = lines.reduce((length, line) => length + line.length(), 0) / 2;
  for (const line of lines) {
    const length = line.length();
    if (length >= left) return pointAlong(line.points, left);
    left -= length;
  }
  return undefined;
}
