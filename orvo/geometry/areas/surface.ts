/*
 * Gives geometries with an area a common type code and an `area` that answers 0 unless a derived
 * class overrides it.
 */
import { typeTag } from '../../core/type-tag';
import { Geometry, type GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';

const $type = typeTag('Surface');

/** Base of the geometries that have an area. */
export class Surface extends Geometry {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.Surface;
  }

  area(): number {
    return 0;
  }
}
