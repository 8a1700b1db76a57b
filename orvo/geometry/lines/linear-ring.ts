import { typeTag } from '../../core/type-tag';
import type { Coordinates } from '../coordinates';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { offsetAll, signedArea } from '../point-list';
import { LineString } from './line-string';

const $type = typeTag('LinearRing');

/** A line string that `close` and `normalize` end with a copy of its first point. */
export class LinearRing extends LineString {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.LinearRing;
  }

  override copy(): LinearRing {
    return this.copyInto(new LinearRing());
  }

  override close() {
    if (this.points.length && !this.isClose()) this.points.push(this.points[0].copy());
  }

  /** Unlike other line strings it moves, as the polygons do that are made of such rings. */
  override offset(delta: Partial<Coordinates>) {
    offsetAll(this.points, delta);
  }

  /** Positive when the ring runs counter-clockwise with y up. */
  area(): number {
    return signedArea(this.points);
  }
}
