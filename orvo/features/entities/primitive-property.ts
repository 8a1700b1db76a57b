import { typeTag } from '../../core/type-tag';
import { Property, type PropertyOptions } from './property';

const $type = typeTag('PrimitiveProperty');

/** A plain value of an entity: a number, a text, a date. */
export class PrimitiveProperty extends Property {
  constructor(options?: PropertyOptions) {
    super(options);
    this.$type = $type;
  }

  override copy(): PrimitiveProperty {
    return new PrimitiveProperty(this);
  }
}
