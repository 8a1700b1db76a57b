import { typeTag } from '../../core/type-tag';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { Segment } from './segment';

const $type = typeTag('Line');

/** A segment with a kind code of its own; it holds no points. */
export class Line extends Segment {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.Line;
  }

  override copy(): Line {
    return new Line(this);
  }
}
