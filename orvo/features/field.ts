import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import { PrimitiveTypes } from './primitive-types';

const $type = typeTag('Field');

export type FieldOptions = Partial<Omit<Field, '$type' | 'oidType' | 'isType' | 'isOID'>>;

/** Describes one column of entities, features and models. */
export class Field extends SdkObject {
  $type: string;
  oidType: number;
  name?: string;
  alias?: string;
  length?: number;
  /** a code of `PrimitiveTypes` or `GEntityPropertyTypes` */
  dataType?: number;
  precision?: number;
  /** whether the field is the record's key */
  pk?: boolean;
  editable?: boolean;
  isShape?: boolean;
  nullable?: boolean;

  constructor(options?: FieldOptions) {
    super();
    this.$type = $type;
    this.oidType = PrimitiveTypes.OID;
    if (!options) return;
    this.name = options.name;
    this.alias = options.alias;
    this.length = options.length;
    this.dataType = options.dataType;
    this.precision = options.precision;
    this.pk = options.pk ?? false;
    this.editable = options.editable ?? true;
    this.isShape = options.isShape ?? false;
    this.nullable = options.nullable ?? false;
  }

  isType(code: number): boolean {
    return this.dataType === code;
  }

  /** Whether the field holds the record's id. */
  isOID(): boolean {
    return this.isType(this.oidType);
  }
}
