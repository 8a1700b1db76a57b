import type { EntitySet } from '../../features/entities/entity-set';
import type { GEntity } from '../../features/entities/g-entity';
import { get, post, remove, withAnyFields, withFields } from '../call';
import { geoClient } from '../geo-client';
import { layerCalls } from '../layer-calls';
import type { GQueryFilter } from './filters';
import { IWESService, IWFDSService, IWFSService } from './interfaces';
import type { GQueryOutput } from './records';

const calls = layerCalls<{
  row: GEntity;
  rows: EntitySet;
  page: GQueryOutput;
  filter: GQueryFilter;
}>();

/** Finds and changes the entities of layers. */
export class RestWFSService extends geoClient('wfs', IWFSService, {
  ...calls,
  /** Fails without a collection in the answer. */
  find: (layerName: string, filter: GQueryFilter) =>
    post('find', { layerName }, filter, withFields<EntitySet>),
}) {}

/** Finds and changes the entities of element layers, also group by group. */
export class RestWESService extends geoClient('wes', IWESService, {
  find: calls.find,
  delete: calls.delete,
  save: calls.save,
  listGroups: (layerName: string) => get('listGroups', { layerName }),
  findByGroup: (layerName: string, groupName: string) =>
    get('findByGroup', { layerName, groupName }, withAnyFields<EntitySet>),
  deleteByGroup: (layerName: string, groupName: string) =>
    remove('deleteByGroup', { layerName, groupName }),
}) {
  /** Sends the field list once, for all entities together. */
  saveElements(layerName: string, collection?: EntitySet) {
    if (!collection) return undefined;
    const entities = collection.entities.map(entity => ({ ...entity, fields: null }));
    return this._ask(post('saveEntities', { layerName }, { ...collection, entities }));
  }
}

/** Has the server read a file. */
export class RestWFDSService extends geoClient('wfds', IWFDSService, {
  formatted(format: string, srid: number, data: Blob | string) {
    const form = new FormData();
    form.append('data', data);
    return post('formatted?', { format, srid }, form, withFields<EntitySet>);
  },
}) {}
