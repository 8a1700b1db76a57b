import { withOperations } from '../../core/mix';
import { Geometry } from '../geometry';
import { GeometryCollection } from '../geometry-collection';

/** Base of the collections that have an area. It travels as a plain geometry. */
export class MultiSurface extends withOperations(Geometry, GeometryCollection) {
  area(): number {
    return 0;
  }
}
