/*
 * Supplies defaults for editing points: edits do nothing, and queries answer undefined or, for
 * emptiness, true. A geometry with points overrides what it supports, and callers have to allow
 * for undefined, even as a count.
 */
import { SdkObject } from '../core/sdk-object';
import type { Point } from './point';

/** Names the operations of geometries that are edited point by point. */
export class PointCollection extends SdkObject {
  addPoint(_point: Point | Point[]) {}
  insertPoint(_index: number, _point: Point) {}
  removePoint(_point: Point) {}
  removeAllPoint() {}

  getPointCount(): number | undefined {
    return undefined;
  }

  getPoint(_index: number): Point | undefined {
    return undefined;
  }

  indexOfPoint(_point: Point): number | undefined {
    return undefined;
  }

  replacePoint(_index: number, _point: Point) {}

  isPointEmpty(): boolean {
    return true;
  }
}
