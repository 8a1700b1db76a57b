import { typeTag } from '../../core/type-tag';
import { GEntityPropertyTypes } from './entity-property-types';
import { EntitySet, type EntitySetOptions } from './entity-set';
import { findByType } from './g-entity';

const { isModelType, isGeometryType, isElementType } = GEntityPropertyTypes;
const $type = typeTag('GEntityCollection');

/** What the entity services answer; map layers show the identity property of each entity. */
export class GEntityCollection extends EntitySet {
  constructor(options?: EntitySetOptions) {
    super(options);
    this.$type = $type;
  }

  override reset() {
    for (const entity of this.entities) entity.setFields(this.fields ?? null);
  }

  copy(): GEntityCollection {
    const entities = this.entities.map(entity => entity.copy());
    return new GEntityCollection({ fields: this.fields, entities });
  }

  getIdentityIndex(): number {
    return findByType(
      this.fields,
      code => isModelType(code) || isGeometryType(code) || isElementType(code),
    );
  }
}
