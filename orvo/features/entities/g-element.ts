/*
 * An entity shown by a drawn element, which it reads and writes through the identity methods of
 * `GEntity`. Those ask `getIdentityIndex` for the slot; without an element field it is -1, so
 * reading gives null and setting does nothing.
 */
import { typeTag } from '../../core/type-tag';
import type { ElementLike } from './element-property';
import type { EntityOptions } from './entity';
import { GEntityPropertyTypes } from './entity-property-types';
import { copiedSlots, findByType, GEntity } from './g-entity';

const $type = typeTag('GElement');

/** An entity that is shown by a drawn element. */
export class GElement extends GEntity {
  constructor(options?: EntityOptions) {
    super(options);
    this.$type = $type;
  }

  getElement(): ElementLike | null | undefined {
    return this.getIdentity() as ElementLike | null | undefined;
  }

  setElement(element: ElementLike | null) {
    this.setIdentity(element);
  }

  override getIdentityIndex(): number {
    return findByType(this.fields, GEntityPropertyTypes.isElementType);
  }

  /**
   * The properties are copied, unlike in `Entity.copy`; the field list stays shared.
   */
  override copy(): GElement {
    return new GElement(copiedSlots(this));
  }
}
