import { SdkObject } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';

/** Turns geometries into those of another library and back. */
export class IGeometryConvertor<Outside = unknown> extends SdkObject {
  toGeometry(_geometry?: Geometry | null): Outside | undefined {
    return undefined;
  }

  fromGeometry(_geometry?: unknown): Geometry | null | undefined {
    return undefined;
  }
}
