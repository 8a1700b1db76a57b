import { withOperations } from '../../core/mix';
import { Geometry } from '../geometry';
import { GeometryCollection } from '../geometry-collection';

/** Base of the collections of lines. It travels as a plain geometry. */
export class MultiCurve extends withOperations(Geometry, GeometryCollection) {
  isClose(): boolean {
    return false;
  }

  length(): number {
    return 0;
  }
}
