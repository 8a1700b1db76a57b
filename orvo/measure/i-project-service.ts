import { SdkObject } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';

/** Brings geometries into another spatial reference. */
export class IProjectService extends SdkObject {
  transform(_geometry?: Geometry | null, _code?: number): Geometry | undefined {
    return undefined;
  }
}
