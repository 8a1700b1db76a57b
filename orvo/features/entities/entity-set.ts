import { SdkObject } from '../../core/sdk-object';
import { typeTag } from '../../core/type-tag';
import { removeItem } from '../../geometry/point-list';
import type { Fields } from '../fields';
import { dropGaps } from '../row';
import type { Entity } from './entity';

const $type = typeTag('EntitySet');

export type EntitySetOptions = {
  fields?: Fields | null;
  entities?: Entity[];
};

/**
 * Entities that share one field list. It travels once for all of them: `unReset` takes it from the
 * entities before they are sent, `reset` hands it back to them on arrival.
 */
export class EntitySet extends SdkObject {
  $type: string;
  fields?: Fields | null;
  entities: Entity[];

  constructor(options?: EntitySetOptions) {
    super();
    this.$type = $type;
    this.fields = options?.fields;
    this.entities = options?.entities ?? [];
  }

  add(entity: Entity) {
    this.entities.push(entity);
  }

  addAll(entities: Entity[]) {
    if (!Array.isArray(entities)) return;
    for (const entity of [...entities]) this.entities.push(entity); // The list may be our own.
  }

  remove(entity: Entity) {
    removeItem(this.entities, entity);
  }

  size(): number {
    return this.entities.length;
  }

  get(index: number): Entity | undefined {
    return this.entities[index];
  }

  isEmpty(): boolean {
    return this.size() === 0;
  }

  clear() {
    this.entities = [];
  }

  reset() {
    dropGaps(this.entities);
    for (const entity of this.entities) entity.fields = this.fields;
  }

  unReset() {
    for (const entity of this.entities) entity.fields = null;
  }
}
