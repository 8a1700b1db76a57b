import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import { removeItem } from '../geometry/point-list';
import type { Field } from './field';

const $type = typeTag('Fields');

/** The columns that many records share; their order is the order of every record's values. */
export class Fields extends SdkObject {
  $type: string;
  fields: Field[];

  constructor(_options?: object) {
    super();
    this.$type = $type;
    this.fields = [];
  }

  add(field: Field) {
    this.fields.push(field);
  }

  remove(field: Field) {
    removeItem(this.fields, field);
  }

  getCount(): number {
    return this.fields.length;
  }

  /** Letter case matters only between fields that differ in nothing else. */
  findIndex(name: string): number {
    const wanted = name?.toUpperCase() ?? null; // A field without a name never matches.
    const exact = this.fields.findIndex(field => field?.name === (name ?? null));
    if (exact >= 0) return exact;
    return this.fields.findIndex(field => field?.name?.toUpperCase() === wanted);
  }

  findOIDIndex(): number {
    return this.fields.findIndex(field => field?.isOID());
  }

  findOID(): Field | null {
    return this.fields[this.findOIDIndex()] ?? null;
  }

  findPK(): Field | null {
    return this.fields.find(field => field?.pk) ?? null;
  }

  getField(index: number): Field | undefined {
    return this.fields[index];
  }

  getNames(): string {
    return this.fields.map(field => field?.name).join(',');
  }
}

/** Tells the field list itself from an options record that may hold one. */
export function isFields(value: unknown): value is Fields {
  return typeof (value as Fields | undefined)?.getField === 'function';
}
