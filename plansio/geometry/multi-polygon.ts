/*
 * A polygon collection whose prototype mark lets `ogcFormOf` pick code 6, with a ring list per
 * polygon.
 */
import { MarkInterface } from '../frame/marks.ts';
import { GeometryCollection } from './geometry-collection.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';
import type { Polygon } from './polygon.ts';

export class MultiPolygon extends GeometryCollection<Polygon> {
  get kind() {
    return kinds.eMultiPolygon;
  }
}

MarkInterface(MultiPolygon.prototype, interfaces.IMultiPolygon);
