import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import { PrimitiveTypes } from './primitive-types';

const $type = typeTag('Field');

type FieldOptions = Partial<Omit<Field, '$type' | 'isOID' | 'pk'>>;

/** Describes one column of features. */
export class Field extends SdkObject {
  $type: string;
  name?: string;
  alias?: string;
  length?: number;
  dataType?: number;
  editable?: boolean;
  isShape?: boolean;
  /** Only fields that come from a service have it. */
  declare pk?: boolean;

  constructor(options?: FieldOptions) {
    super();
    this.$type = $type;
    if (!options) return;
    this.name = options.name;
    this.alias = options.alias;
    this.length = options.length;
    this.dataType = options.dataType;
    this.editable = options.editable ?? true;
    this.isShape = options.isShape ?? false;
  }

  /** Whether the field holds the record's id. */
  isOID(): boolean {
    return this.dataType === PrimitiveTypes.OID;
  }
}
