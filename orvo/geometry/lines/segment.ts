/*
 * A curve whose kind is a plain field: the constructor sets it to the Segment code, and
 * getGeometryType answers whatever it holds at the time.
 */
import { typeTag } from '../../core/type-tag';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { Curve } from './curve';

const $type = typeTag('Segment');

/** A curve that carries its kind code with it. */
export class Segment extends Curve {
  geometryType: number;

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    this.geometryType = GeometryType.Segment;
  }

  override getGeometryType(): number {
    return this.geometryType;
  }
}
