/*
 * Gives a base for operations on geometries in which each method ignores its arguments and answers
 * undefined. A subclass gets results only from the methods it overrides, so callers have to expect
 * undefined from the others.
 */
import { SdkObject } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';

/** Builds new geometries from existing ones. */
export class ITopoOperation extends SdkObject {
  /**
   * The options stop here: the base class is set up without them.
   */
  constructor(_options?: object) {
    super();
  }

  boundary(_geometry: Geometry): Geometry | undefined {
    return undefined;
  }

  buffer(_geometry: Geometry, _distance: number): Geometry | undefined {
    return undefined;
  }

  simplify(_geometry: Geometry, _tolerance?: number): Geometry | undefined {
    return undefined;
  }

  convexHull(_geometry: Geometry): Geometry | undefined {
    return undefined;
  }

  difference(_geometry: Geometry, _other: Geometry): Geometry | undefined {
    return undefined;
  }

  intersect(_geometry: Geometry, _other: Geometry): Geometry | undefined {
    return undefined;
  }

  union(_geometry: Geometry, _other: Geometry): Geometry | undefined {
    return undefined;
  }

  symmetricDifference(_geometry: Geometry, _other: Geometry): Geometry | undefined {
    return undefined;
  }

  clip(_geometry: Geometry, _other: Geometry): Geometry | undefined {
    return undefined;
  }

  /**
   * The one operation with a list as its result, so undefined here differs from an empty list.
   */
  cut(_geometry: Geometry, _other: Geometry): Geometry[] | undefined {
    return undefined;
  }
}
