import { SdkObject } from '../../core/sdk-object';
import type { Vector } from '../coordinates';

/** Names the operations of geometries that can be moved, turned and scaled in place. */
export class Transform extends SdkObject {
  move(_dx: number, _dy: number, _dz?: number) {}

  /** @param axis direction of a line through the origin */
  rotate(_axis: Vector, _degrees: number) {}

  scale(_center: Vector, _sx: number, _sy: number, _sz: number) {}
}
