/*
 * A mutable box for one content of any type: null until set, deaf to constructor options, and
 * answering the very reference stored.
 */
import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';

const $type = typeTag('Value');

/** Holds one value of a feature or model. */
export class Value extends SdkObject {
  $type: string;
  value: unknown;

  constructor(_options?: object) {
    super();
    this.$type = $type;
    this.value = null;
  }

  setValue(value: unknown) {
    this.value = value;
  }

  getValue(): unknown {
    return this.value;
  }
}
