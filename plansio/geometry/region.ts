import { MarkInterface } from '../frame/marks.ts';
import type { CollectionKind } from './geometry-collection.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';
import { Path } from './path.ts';
import { isCurve } from './path-walk.ts';
import { Point } from './point.ts';

/** A path read as a closed ring. */
export class Region extends Path {
  override get kind(): CollectionKind {
    return kinds.eRegion;
  }

  override getIsEmpty(): boolean {
    return this.items.length < 3 && !this.items.some(isCurve);
  }

  override Normalize(): void {
    super.Normalize();
    this.Close();
  }

  getIsClockwise(): boolean {
    return this.getArea() > 0;
  }

  /** Ends the ring with a copy of its start, unless it ends there already. */
  Close(): void {
    if (!this.getIsClosed()) this.Add(this.getStartPoint()?.Clone() ?? null);
  }

  /** Positive for a ring that runs clockwise with y pointing up, negative for any other. */
  getArea(): number {
    const nodes = this.QueryNodes();
    let doubled = 0;
    let previous = nodes[nodes.length - 1];
    for (const node of nodes) {
      doubled += (previous.getX() + node.getX()) * (previous.getY() - node.getY());
      previous = node;
    }
    return doubled / 2;
  }

  /** An empty point for a region without nodes. */
  getCentroid(): Point {
    const nodes = this.QueryNodes();
    if (!nodes.length) return this.answer(new Point(), true);
    // Measured from the first node, so that large coordinates cost no precision.
    const originX = nodes[0].getX();
    const originY = nodes[0].getY();
    let area = 0;
    let sumX = 0;
    let sumY = 0;
    let previous = nodes[nodes.length - 1];
    for (const node of nodes) {
      const x = node.getX() - originX;
      const y = node.getY() - originY;
      const previousX = previous.getX() - originX;
      const previousY = previous.getY() - originY;
      const cross = x * previousY - previousX * y;
      area += cross;
      sumX += (x + previousX) * cross;
      sumY += (y + previousY) * cross;
      previous = node;
    }
    const centroid = new Point(sumX / (3 * area) + originX, sumY / (3 * area) + originY);
    return this.answer(centroid, true);
  }
}

MarkInterface(Region.prototype, interfaces.IRing, interfaces.IArea, interfaces.IRegion);
