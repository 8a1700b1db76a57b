import { lastBase } from '../../core/mix';
import { type Class, SdkObject } from '../../core/sdk-object';

/** Says where a layer's data comes from. Each kind is a record; `descriptors.ts` has them all. */
export class Source extends SdkObject {
  /** One of the same kind, with the fields that the kind declares. */
  copy(): this | undefined {
    return undefined;
  }

  /** A code of `SourceType`. */
  getSourceType(): number | undefined {
    return undefined;
  }
}

/** Gives a record of fields the code by which layers know the kind. */
/* @__NO_SIDE_EFFECTS__ */
export function kind<Base extends Class<Source>>(code: number, Base: Base): Base {
  class Kind extends (Base as Class<Source>) {
    static readonly [lastBase] = Base;

    override copy(): this {
      return Reflect.construct(this.constructor, [this]);
    }

    override getSourceType() {
      return code;
    }
  }
  return Kind as never;
}
