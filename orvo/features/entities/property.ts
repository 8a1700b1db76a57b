import { SdkObject } from '../../core/sdk-object';
import { typeTag } from '../../core/type-tag';

const $type = typeTag('Property');

export type PropertyOptions = {
  changed?: boolean;
  value?: unknown;
};

/** One value of an entity. */
export class Property extends SdkObject {
  changed: boolean;
  value?: unknown;
  $type: string;

  constructor(options?: PropertyOptions) {
    super();
    this.changed = options?.changed || false;
    this.value = options?.value;
    this.$type = $type;
  }

  setValue(value: unknown) {
    this.value = value;
  }

  getValue(): unknown {
    return this.value;
  }

  /** The copy holds the very same value. */
  copy(): Property {
    return new Property(this);
  }
}

/** Copies what a property holds; null and nothing stay what they are. */
export function copyContent<T extends { copy(): unknown } | null | undefined>(content: T): T {
  return content ? (content.copy() as T) : content;
}
