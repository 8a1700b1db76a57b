import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import type { Geometry } from '../geometry/geometry';
import { type Fields, isFields } from './fields';
import { copyValues, emptyRow, findValue } from './row';
import type { Value } from './value';

const $type = typeTag('Model');

export type ModelOptions = Partial<
  Pick<Model, 'values' | 'fields' | 'position' | 'objectId' | 'content'>
>;

/** A 3-D model with a row of values. */
export class Model extends SdkObject {
  $type: string;
  values?: Value[];
  fields?: Fields | null;
  position?: Geometry | null;
  objectId?: unknown;
  content?: unknown;

  /** @param options the fields alone make a model of empty values */
  constructor(options?: Fields | ModelOptions) {
    super();
    this.$type = $type;
    if (isFields(options)) Object.assign(this, emptyRow(options));
    else if (options) {
      this.values = options.values;
      this.fields = options.fields;
      this.position = options.position;
      this.objectId = options.objectId;
      this.content = options.content;
    }
  }

  getFields(): Fields | null | undefined {
    return this.fields;
  }

  /** The holder of the value, not the value. */
  getValue(name: string): Value | null {
    return findValue(this, name);
  }

  setValue(name: string, value: unknown) {
    this.getValue(name)?.setValue(value);
  }

  copy(): Model {
    const { fields, position, objectId, content } = this;
    return new Model({
      values: copyValues(this),
      fields,
      position: position?.copy(),
      objectId,
      content,
    });
  }
}
