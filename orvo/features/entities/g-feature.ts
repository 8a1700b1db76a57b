/*
 * Presents one slot of an entity as its geometry. The getter and setter go through the inherited
 * identity accessors, and getIdentityIndex finds the slot by the data type of its field.
 */
import { typeTag } from '../../core/type-tag';
import type { Geometry } from '../../geometry/geometry';
import type { EntityOptions } from './entity';
import { GEntityPropertyTypes } from './entity-property-types';
import { copiedSlots, findByType, GEntity } from './g-entity';

const $type = typeTag('GFeature');

/** An entity that is shown by a geometry. */
export class GFeature extends GEntity {
  constructor(options?: EntityOptions) {
    super(options);
    this.$type = $type;
  }

  getGeometry(): Geometry | null | undefined {
    return this.getIdentity() as Geometry | null | undefined;
  }

  setGeometry(geometry: Geometry | null) {
    this.setIdentity(geometry);
  }

  override getIdentityIndex(): number {
    // The range leaves out its bounds: code 102 counts as a geometry, 100 and 200 do not.
    return findByType(this.fields, GEntityPropertyTypes.isGeometryType);
  }

  override copy(): GFeature {
    return new GFeature(copiedSlots(this));
  }
}
