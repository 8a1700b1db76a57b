/*
 * Holds the near and far bound of a viewing range, and clones itself by passing itself as the
 * options.
 */
import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';

const $type = typeTag('DistanceDisplayCondition');

/** The range of viewing distances in which something is shown. */
export class DistanceDisplayCondition extends SdkObject {
  near: number;
  far: number;
  $type: string;

  constructor(options?: { near?: number; far?: number }) {
    super();
    // A 0 falls back like a missing value, so `far: 0` means no upper bound.
    this.near = options?.near || 0;
    this.far = options?.far || Number.MAX_VALUE;
    this.$type = $type;
  }

  clone(): DistanceDisplayCondition {
    return new DistanceDisplayCondition(this);
  }
}
