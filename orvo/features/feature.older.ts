import { typeTag } from '../core/type-tag';
import type { Geometry } from '../geometry/geometry';
import type { Fields } from './fields';
import { copyValues, fillRow } from './row';
import { ValueRow } from './value-row';

const $type = typeTag('Feature');

type FeatureOptions = Partial<Pick<Feature, 'values' | 'fields' | 'geometry' | 'objectId'>>;

/** A geometry with a row of values. */
export class Feature extends ValueRow {
  geometry?: Geometry | null;
  objectId?: unknown;

  /** @param options the fields alone make a feature of empty values */
  constructor(options?: Fields | FeatureOptions) {
    super();
    this.$type = $type;
    fillRow(this, options, 'values', 'fields', 'geometry', 'objectId');
  }

  /** The copy shares the fields. */
  copy(): Feature {
    return new Feature({ ...this, values: copyValues(this), geometry: this.geometry?.copy() });
  }
}
