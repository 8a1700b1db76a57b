import * as differences from '../../core/differences';
import { typeTag } from '../../core/type-tag';
import type { Coordinates } from '../coordinates';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import type { Point } from '../point';
import { offsetAll, pointAlong } from '../point-list';
import { PointLine } from './point-line';

const $type = typeTag('Path');

/** Points joined by straight segments. */
export class Path extends PointLine {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.Path;
  }

  /** A path of one point has a start and no end. */
  override endPoint(): Point | null {
    return this.points.length > 1 ? this.points.at(-1)! : null;
  }

  override offset(delta: Partial<Coordinates>): this {
    offsetAll(this.points, delta);
    return this;
  }

  /** The point at a distance along the path: the first or last point itself beyond an end. */
  getPartPoint(distance: number): Point | undefined {
    return pointAlong(this.points, distance);
  }

  override copy(): Path {
    const copy = this.copyInto(new Path());
    if (!differences.pathCopiesKeepReference) copy.spatialReference = undefined;
    return copy;
  }

  override setSpatialReference(code?: number) {
    this.spatialReference = code;
    for (const point of this.points) point.setSpatialReference(code);
  }
}
