/*
 * Holds four components that default to 0, w included, so a caller who wants the identity rotation
 * has to pass w as 1.
 */
import { SdkObject } from '../core/sdk-object';

type Components = { x?: number; y?: number; z?: number; w?: number };

export class Quaternion extends SdkObject {
  x: number;
  y: number;
  z: number;
  w: number;

  constructor(options?: Components) {
    super();
    this.x = options?.x || 0;
    this.y = options?.y || 0;
    this.z = options?.z || 0;
    this.w = options?.w || 0;
  }
}
