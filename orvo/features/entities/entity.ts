import { SdkObject } from '../../core/sdk-object';
import { typeTag } from '../../core/type-tag';
import { type Fields, isFields } from '../fields';
import type { Property } from './property';
import { PropertyCreator } from './property-creator';

const $type = typeTag('Entity');

/** A slot for each field, at the field's position; the slot of a model or tile is empty. */
export type Slots = (Property | null)[];

export type EntityOptions = {
  fields?: Fields | null;
  /** taken together with `fields` only */
  properties?: Slots;
};

/** A row of a GIS service. */
export class Entity extends SdkObject {
  $type: string;
  state: number;
  /** null while the entity travels in a collection, which then holds the fields for all */
  fields?: Fields | null;
  properties?: Slots;

  constructor(options?: EntityOptions) {
    super();
    this.$type = $type;
    this.state = 0;
    const fields = options?.fields;
    if (!isFields(fields)) return;
    this.fields = fields;
    this.properties =
      options?.properties ??
      fields.fields.map(field => PropertyCreator.createProperty(field?.dataType) ?? null);
  }

  /** The value of the field that is marked as the record's id. */
  getObjectId(): unknown {
    return this.getPropertyByIndex(this.fields?.findOIDIndex() ?? -1)?.getValue();
  }

  getProperty(name: string): Property | null {
    return this.getPropertyByIndex(this.fields?.findIndex(name) ?? -1);
  }

  setProperty(name: string, property: Property) {
    const index = this.fields?.findIndex(name) ?? -1;
    if (index < 0) return;
    this.properties ??= [];
    this.properties[index] = property;
  }

  getPropertyByIndex(index: number): Property | null {
    return this.properties?.[index] ?? null;
  }

  /** Replaces a property; an empty slot stays empty. */
  setPropertyByIndex(index: number, property: Property) {
    if (this.getPropertyByIndex(index)) this.properties![index] = property;
  }

  getValue(name: string): unknown {
    return this.getProperty(name)?.getValue() ?? null;
  }

  setValue(name: string, value: unknown) {
    this.getProperty(name)?.setValue(value);
  }

  getFields(): Fields | null | undefined {
    return this.fields;
  }

  setFields(fields: Fields | null) {
    this.fields = fields;
  }

  /** A plain entity that shares the fields and the properties. */
  copy(): Entity {
    return new Entity(this);
  }
}
