import type { Geometry } from '../../geometry/geometry';
import { largestFirst } from './largest-first';
import { ShapeConvertor } from './shape-convertor';

/** For features: renderers may give any of them a name. */
export class SiteConvertor extends ShapeConvertor {
  override toGeometry(geometry?: Geometry | null) {
    return largestFirst(super.toGeometry(geometry));
  }
}
