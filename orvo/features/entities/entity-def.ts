import { Guid } from '../../core/guid';
import { SdkObject } from '../../core/sdk-object';
import { typeTag } from '../../core/type-tag';
import type { Fields } from '../fields';
import { Entity } from './entity';

const $type = typeTag('EntityDef');

export type EntityDefOptions = Partial<Pick<EntityDef, 'alias' | 'memo' | 'fields' | 'name'>>;

/** Describes a class of entities of a service. */
export class EntityDef extends SdkObject {
  $type: string;
  state: number;
  alias?: string;
  memo?: string;
  fields?: Fields;
  name?: string;
  id?: string;

  constructor(options?: EntityDefOptions) {
    super();
    this.$type = $type;
    this.state = 0;
    if (!options) return; // A definition on its way from a service brings its own id.
    this.alias = options.alias;
    this.memo = options.memo;
    this.fields = options.fields;
    this.name = options.name;
    this.id = Guid.newGuid();
  }

  createEntity(): Entity {
    return new Entity({ fields: this.fields });
  }
}
