/*
 * Adds heights to a polygon, whose outline and points stay the business of the base class. The
 * envelope keeps the polygon's ground extent and replaces its vertical range.
 */
import { lastBase } from '../../core/mix';
import { typeTag } from '../../core/type-tag';
import { Polygon } from '../areas/polygon';
import type { Envelope } from '../envelope';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';

const $type = typeTag('PolyHedron');

export type PolyHedronOptions = GeometryOptions & {
  extrudeHeight?: number;
  perPositionHeight?: boolean;
};

/** A polygon that is drawn out upwards from the ground. */
export class PolyHedron extends Polygon {
  static override readonly [lastBase] = Polygon;

  /** of the top face */
  extrudeHeight?: number;
  perPositionHeight: boolean;

  constructor(options?: PolyHedronOptions) {
    super(options);
    this.$type = $type;
    this.extrudeHeight = options?.extrudeHeight;
    // Left out, this becomes false, so the field holds a boolean at all times.
    this.perPositionHeight = options?.perPositionHeight || false;
  }

  override getGeometryType(): number {
    return GeometryType.Polyhedron;
  }

  override envelope(): Envelope {
    const extent = super.envelope();
    extent.minz = 0;
    // A height of 0 counts as none, like undefined, and leaves the polygon's own maximum; a height
    // of 30 gives a range from 0 to 30.
    extent.maxz = this.extrudeHeight || extent.maxz;
    return extent;
  }

  override copy(): PolyHedron {
    const { extrudeHeight, perPositionHeight } = this;
    // Only the members that this class adds go through the constructor; `copyInto` is left to fill
    // in the rest.
    return this.copyInto(new PolyHedron({ extrudeHeight, perPositionHeight }));
  }

  /** There is no text form. */
  override asWkt(): undefined {
    return undefined;
  }
}
