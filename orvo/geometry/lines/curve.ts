import { typeTag } from '../../core/type-tag';
import { Geometry, type GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import type { Point } from '../point';

const $type = typeTag('Curve');

/** Base of the geometries that run along points. */
export class Curve extends Geometry {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  startPoint(): Point | null | undefined {
    return null;
  }

  length(): number {
    return 0;
  }

  isClose(): boolean {
    return false;
  }

  isRing(): boolean {
    return false;
  }

  endPoint(): Point | null | undefined {
    return null;
  }

  /** Services know a bare curve as a segment. */
  override getGeometryType(): number {
    return GeometryType.Segment;
  }

  override copy(): Curve {
    return new Curve(this);
  }
}
