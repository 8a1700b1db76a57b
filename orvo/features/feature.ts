/*
 * Joins a geometry and an id to a row of values that are reached by field name. Reading and
 * writing both go through findValue, so they agree on which value a name means.
 */
import { typeTag } from '../core/type-tag';
import type { Geometry } from '../geometry/geometry';
import { Entity } from './entities/entity';
import { type Fields, isFields } from './fields';
import { copyValues, fillRow, findValue } from './row';
import type { Value } from './value';

const $type = typeTag('Feature');

export type FeatureOptions = Partial<
  Pick<Feature, 'values' | 'fields' | 'properties' | 'geometry' | 'objectId'>
>;

/** A geometry with a row of values. */
export class Feature extends Entity {
  values?: Value[];
  geometry?: Geometry | null;
  objectId?: unknown;

  /** @param options the fields alone make a feature of empty values */
  constructor(options?: Fields | FeatureOptions) {
    // A field list has a member called fields as well, the bare array, so it is kept from the base
    // constructor, which expects an options record.
    super(isFields(options) ? undefined : options);
    this.$type = $type;
    fillRow(this, options, 'values', 'fields', 'geometry', 'objectId');
  }

  override getValue(name: string): unknown {
    // Unknown names and undefined values both read as null; 0, false and empty texts stay.
    return findValue(this, name)?.getValue() ?? null;
  }

  override setValue(name: string, value: unknown) {
    findValue(this, name)?.setValue(value);
  }

  /** The copy shares the fields. */
  override copy(): Feature {
    const { fields, geometry, objectId } = this;
    return new Feature({
      values: copyValues(this),
      fields,
      geometry: geometry?.copy(),
      objectId,
    });
  }
}
