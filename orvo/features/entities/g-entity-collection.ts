/*
 * Collections of entities with one field list, told apart by the field that is their identity. The
 * general one takes the first model, geometry or element field, the others accept one of these
 * ranges. The search reads the collection's own `fields`, so it works without entities and gives
 * -1 when there are no fields or none fits.
 */
import { record } from '../../core/record';
import { dropGaps } from '../row';
import { GEntityPropertyTypes } from './entity-property-types';
import { EntitySet } from './entity-set';
import { findByType } from './g-entity';

const { isModelType, isGeometryType, isElementType } = GEntityPropertyTypes;

/** What the entity services answer; map layers show the identity property of each entity. */
export class GEntityCollection extends record(EntitySet, { $type: 'GEntityCollection' }) {
  /**
   * Gaps must go first, as `setFields` cannot be called on a missing entity.
   */
  override reset() {
    dropGaps(this.entities);
    for (const entity of this.entities) entity.setFields(this.fields ?? null);
  }

  /**
   * The field list is shared; whether properties are too depends on each entity's own `copy`.
   */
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

export class GElementCollection extends record(GEntityCollection, { $type: 'GElementCollection' }) {
  override getIdentityIndex(): number {
    return findByType(this.fields, isElementType);
  }
}

export class GFeatureCollection extends record(GEntityCollection, { $type: 'GFeatureCollection' }) {
  override getIdentityIndex(): number {
    return findByType(this.fields, isGeometryType);
  }
}

export class GModelCollection extends record(GEntityCollection, { $type: 'GModelCollection' }) {
  override getIdentityIndex(): number {
    return findByType(this.fields, isModelType);
  }
}
