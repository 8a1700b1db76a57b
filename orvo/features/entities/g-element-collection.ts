/*
 * A collection whose identity is its first field with a type strictly inside the element range:
 * 401 counts, 400 does not.
 */
import { typeTag } from '../../core/type-tag';
import { GEntityPropertyTypes } from './entity-property-types';
import type { EntitySetOptions } from './entity-set';
import { findByType } from './g-entity';
import { GEntityCollection } from './g-entity-collection';

const $type = typeTag('GElementCollection');

export class GElementCollection extends GEntityCollection {
  constructor(options?: EntitySetOptions) {
    super(options);
    // Must follow `super`, since `EntitySet` writes its own tag there.
    this.$type = $type;
  }

  override getIdentityIndex(): number {
    return findByType(this.fields, GEntityPropertyTypes.isElementType);
  }
}
