/*
 * Holds geometries of mixed kinds as one collection, whose dimension follows its members and whose
 * filter adds one refusal to the inherited one.
 */
import { MarkInterface } from '../frame/marks.ts';
import type { Geometry } from './geometry.ts';
import { GeometryCollection } from './geometry-collection.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';

/** Geometries of any kind but bags. */
export class GeometryBag extends GeometryCollection {
  get kind() {
    return kinds.eGeometryCollection;
  }

  /** The greatest dimension among the members, 0 without any. */
  override getDimension(): number {
    return this.items.reduce((greatest, item) => Math.max(greatest, item.getDimension()), 0);
  }

  override GeometryFilter(geometry: Geometry | null): boolean {
    // The only accepted mark, IGeometry, sits on every geometry, bags included, so a bag is told
    // by its type code, 7.
    return super.GeometryFilter(geometry) || geometry?.getGeometryType() === this.kind.code;
  }
}

MarkInterface(GeometryBag.prototype, interfaces.IGeometryBag);
