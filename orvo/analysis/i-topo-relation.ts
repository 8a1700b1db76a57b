/*
 * Gives a base for tests between two geometries in which each method answers undefined, neither
 * true nor false, until a subclass overrides it.
 */
import { SdkObject } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';

/** Tells how two geometries lie to each other. */
export class ITopoRelation extends SdkObject {
  constructor(_options?: object) {
    super();
  }

  contains(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }

  crosses(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }

  /**
   * Undefined is falsy, so negating this answer gives true even though nothing was compared.
   */
  disjoint(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }

  equal(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }

  overlap(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }

  within(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }

  touches(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }

  /**
   * Not derived from disjoint: a subclass that overrides one leaves the other undefined.
   */
  intersect(_geometry: Geometry, _other: Geometry): boolean | undefined {
    return undefined;
  }
}
