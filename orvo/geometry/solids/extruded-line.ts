import { lastBase } from '../../core/mix';
import { typeTag } from '../../core/type-tag';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { Polyline } from '../lines/polyline';

const $type = typeTag('ExtrutedLine');

/** A polyline of its own kind, which services know by the name in its tag. */
export class ExtrudedLine extends Polyline {
  static override readonly [lastBase] = Polyline;

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.ExtrutedLine;
  }

  override copy(): ExtrudedLine {
    return this.copyInto(new ExtrudedLine());
  }
}
