import { typeTag } from '../../core/type-tag';
import type { Fields } from '../fields';
import { Entity, type EntityOptions } from './entity';
import { copyContent } from './property';

const $type = typeTag('GEntity');

/** An entity that stands on the map; its kinds say which property shows it there. */
export class GEntity extends Entity {
  constructor(options?: EntityOptions) {
    super(options);
    this.$type = $type;
  }

  getIdentity(): unknown {
    return this.getPropertyByIndex(this.getIdentityIndex())?.getValue() ?? null;
  }

  setIdentity(value: unknown) {
    this.getPropertyByIndex(this.getIdentityIndex())?.setValue(value);
  }

  getIdentityIndex(): number {
    return -1;
  }
}

/** The position of the first field whose data type passes. */
export function findByType(fields: Fields | null | undefined, passes: (code?: number) => boolean) {
  return fields?.fields.findIndex(field => passes(field?.dataType)) ?? -1;
}

/** What builds an entity with the same fields and with properties of its own. */
export function copiedSlots({ fields, properties }: Entity): EntityOptions {
  return { fields, properties: properties?.map(property => copyContent(property)) };
}
