import { typeTag } from '../../core/type-tag';
import type { Fields } from '../../features/fields';
import { Model, type ModelOptions } from '../../features/model';

const $type = typeTag('Mesh');

/** A building. Its content is a text at first, and a record or bytes once its set is converted. */
export class Mesh extends Model {
  constructor(options?: Fields | ModelOptions) {
    super(options);
    this.$type = $type;
  }

  override copy(): Mesh {
    return new Mesh(super.copy());
  }
}
