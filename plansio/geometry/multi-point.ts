/*
 * A point collection whose prototype mark lets `ogcFormOf` pick code 4 and take the items as
 * nodes.
 */
import { MarkInterface } from '../frame/marks.ts';
import { GeometryCollection } from './geometry-collection.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';
import type { Point } from './point.ts';

export class MultiPoint extends GeometryCollection<Point> {
  get kind() {
    return kinds.eMultiPoint;
  }
}

MarkInterface(MultiPoint.prototype, interfaces.IMultiPoint);
