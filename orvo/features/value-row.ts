import { SdkObject } from '../core/sdk-object';
import type { Fields } from './fields';
import { findValue } from './row';
import type { Value } from './value';

/** Base of the rows that answer the holders of their values, not the values. Hosts don't see it. */
export class ValueRow extends SdkObject {
  declare $type: string;
  declare values?: Value[];
  declare fields?: Fields | null;

  getFields(): Fields | null | undefined {
    return this.fields;
  }

  getValue(name: string): Value | null {
    return findValue(this, name);
  }

  setValue(name: string, value: unknown) {
    this.getValue(name)?.setValue(value);
  }
}
