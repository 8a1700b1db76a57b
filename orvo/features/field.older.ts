import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';

const $type = typeTag('Field');

type FieldOptions = Partial<Omit<Field, '$type'>>;

/** Describes one column of features. */
export class Field extends SdkObject {
  $type: string;
  name?: string;
  alias?: string;
  length?: number;
  dataType?: number;
  editable?: boolean;
  isShape?: boolean;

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
}
