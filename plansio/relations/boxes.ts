/*
 * Answers whether boxes hold or meet points and other boxes, and how far a point is from a box.
 * Each function unpacks its boxes into plain numbers for the shared arithmetic; the yes-or-no
 * questions are answered with false for null.
 */
import {
  BoxContainsBox,
  BoxContainsPoint,
  BoxIntersectsBox,
  CalculatePointToPointDistance,
  type Sides,
} from '../frame/math.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import type { Point } from '../geometry/point.ts';

/**
 * The order matters, as the numbers are spread into parameters by position.
 */
const sides = (box: BoundingBox): Sides => [
  box.getLeft(),
  box.getTop(),
  box.getRight(),
  box.getBottom(),
];

export function ContainsBoundingBoxWithPoint(box: BoundingBox | null, p: Point | null): boolean {
  if (!box || box.getIsEmpty() || !p || p.getIsEmpty()) return false;
  return BoxContainsPoint(...sides(box), p.getX(), p.getY());
}

export function ContainsBoundingBoxWithBoundingBox(
  box1: BoundingBox | null,
  box2: BoundingBox | null,
): boolean {
  return !!box1 && !!box2 && BoxContainsBox(...sides(box1), ...sides(box2));
}

export function IntersectsBoundingBoxWithBoundingBox(
  box1: BoundingBox | null,
  box2: BoundingBox | null,
): boolean {
  return !!box1 && !!box2 && BoxIntersectsBox(...sides(box1), ...sides(box2));
}

/** 0 inside the box and on its sides. */
export function DistancePointToBoundingBox(p: Point, box: BoundingBox): number {
  const [left, top, right, bottom] = sides(box);
  // At most one of the differences is positive: between 0 and 10, x = 13 gives max(-13, 0, 3) = 3.
  const dx = Math.max(left - p.getX(), 0, p.getX() - right);
  const dy = Math.max(bottom - p.getY(), 0, p.getY() - top);
  return CalculatePointToPointDistance(0, 0, dx, dy);
}
