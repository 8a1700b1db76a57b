import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import type { Geometry } from '../geometry/geometry';
import { type Fields, isFields } from './fields';
import { copyValues, emptyRow, findValue } from './row';
import type { Value } from './value';

const $type = typeTag('Feature');

type FeatureOptions = Partial<Pick<Feature, 'values' | 'fields' | 'geometry' | 'objectId'>>;

/** A geometry with a row of values. */
export class Feature extends SdkObject {
  $type: string;
  values?: Value[];
  fields?: Fields | null;
  geometry?: Geometry | null;
  objectId?: unknown;

  /** @param options the fields alone make a feature of empty values */
  constructor(options?: Fields | FeatureOptions) {
    super();
    this.$type = $type;
    if (isFields(options)) Object.assign(this, emptyRow(options));
    else if (options) {
      this.values = options.values;
      this.fields = options.fields;
      this.geometry = options.geometry;
      this.objectId = options.objectId;
    }
  }

  getFields(): Fields | null | undefined {
    return this.fields;
  }

  /** The holder of the value, not what it holds. */
  getValue(name: string): Value | null {
    return findValue(this, name);
  }

  setValue(name: string, value: unknown) {
    findValue(this, name)?.setValue(value);
  }

  /** The copy shares the fields. */
  copy(): Feature {
    const { fields, geometry, objectId } = this;
    return new Feature({
      values: copyValues(this),
      fields,
      geometry: geometry?.copy(),
      objectId,
    });
  }
}
