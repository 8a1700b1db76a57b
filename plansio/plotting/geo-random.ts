import type { Geometry } from '../geometry/geometry.ts';
import { kinds } from '../geometry/kinds.ts';
import { Point } from '../geometry/point.ts';

/** After so many misses an area has no inside worth the name. */
const MOST_DRAWS = 10_000;

/** Draws random points: inside an area, or in the box around anything else. */
export class GeoRandom {
  private readonly random: () => number;

  /** `random` gives numbers from 0 up to 1. */
  constructor(random: () => number = Math.random) {
    this.random = random;
  }

  /** An empty point for an area without inside. */
  NextPoint(geometry: Geometry): Point {
    const point = this.placeIn(geometry) ?? new Point();
    point.setSpatialReference(geometry.getSpatialReference());
    return point;
  }

  NextPoints(geometry: Geometry, count: number): Point[] {
    return Array.from({ length: count }, () => this.NextPoint(geometry));
  }

  private placeIn(geometry: Geometry): Point | null {
    const box = geometry.getEnvelope();
    const isArea = geometry.getDimension() === 2 && geometry.kind !== kinds.eBoundingBox;
    for (let draw = 0; draw < MOST_DRAWS; draw++) {
      const point = new Point(
        box.getLeft() + this.random() * box.getWidth(),
        box.getBottom() + this.random() * box.getHeight(),
      );
      if (!isArea || geometry.Contains(point)) return point;
    }
    return null;
  }
}
