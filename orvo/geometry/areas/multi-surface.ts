import { GeometryCollection } from '../geometry-collection';

/** Base of the collections that have an area. It travels as a plain geometry. */
export class MultiSurface extends GeometryCollection {
  area(): number {
    return 0;
  }
}
