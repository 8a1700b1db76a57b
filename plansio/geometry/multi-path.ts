/*
 * A path collection whose prototype mark lets `ogcFormOf` pick code 5, with one node list per
 * path.
 */
import { MarkInterface } from '../frame/marks.ts';
import { GeometryCollection } from './geometry-collection.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';
import type { Path } from './path.ts';

export class MultiPath extends GeometryCollection<Path> {
  get kind() {
    return kinds.eMultiPath;
  }
}

MarkInterface(MultiPath.prototype, interfaces.IMultiPath);
