import { typeTag } from '../../core/type-tag';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { LineString } from './line-string';

const $type = typeTag('Line');

/** A line string with a kind code of its own and no envelope. */
export class Line extends LineString {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.Line;
  }

  override copy(): Line {
    return this.copyInto(new Line());
  }

  override envelope(): null {
    return null;
  }
}
