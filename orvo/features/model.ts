import { typeTag } from '../core/type-tag';
import type { Geometry } from '../geometry/geometry';
import type { Fields } from './fields';
import { copyValues, fillRow } from './row';
import { ValueRow } from './value-row';

const $type = typeTag('Model');

export type ModelOptions = Partial<
  Pick<Model, 'values' | 'fields' | 'position' | 'objectId' | 'content'>
>;

/** A 3-D model with a row of values. */
export class Model extends ValueRow {
  position?: Geometry | null;
  objectId?: unknown;
  content?: unknown;

  /** @param options the fields alone make a model of empty values */
  constructor(options?: Fields | ModelOptions) {
    super();
    this.$type = $type;
    fillRow(this, options, 'values', 'fields', 'position', 'objectId', 'content');
  }

  /** The copy shares the fields. */
  copy(): Model {
    return new Model({ ...this, values: copyValues(this), position: this.position?.copy() });
  }
}
