import type { EntitySet } from '../../features/entities/entity-set';
import type { GEntity } from '../../features/entities/g-entity';
import { get, post, rebuilt, remove, withAnyFields, withFields } from '../call';
import { geoClient } from '../geo-client';
import type { GQueryFilter } from './filters';
import { IWESService, IWFDSService, IWFSService } from './interfaces';
import type { GQueryOutput } from './records';

/** Finds and changes the entities of layers. */
export class RestWFSService extends geoClient('wfs', IWFSService, {
  find: (layerName: string, filter: GQueryFilter) =>
    post('find', { layerName }, filter, withFields<EntitySet>),
  findOne: (layerName: string, id: string | number) =>
    get('findOne', { layerName, id }, rebuilt<GEntity>),
  delete: (layerName: string, body: unknown) => remove('delete', { layerName }, body),
  save: (layerName: string, body: unknown) => post('save', { layerName }, body),
  count: (layerName: string, filter: GQueryFilter) => post<number>('count', { layerName }, filter),
  pageQuery: (layerName: string, filter: GQueryFilter, skip: number, size: number) =>
    post('pageQuery', { layerName, skip, size }, filter, pageWithFields),
}) {}

function pageWithFields(page?: GQueryOutput) {
  page?.entityCollection?.reset();
  return page;
}

/** Finds and changes the entities of element layers, also group by group. */
export class RestWESService extends geoClient('wes', IWESService, {
  listGroups: (layerName: string) => get('listGroups', { layerName }),
  findByGroup: (layerName: string, groupName: string) =>
    get('findByGroup', { layerName, groupName }, withAnyFields<EntitySet>),
  deleteByGroup: (layerName: string, groupName: string) =>
    remove('deleteByGroup', { layerName, groupName }),
  find: (layerName: string, filter: GQueryFilter) =>
    post('find', { layerName }, filter, withAnyFields<EntitySet>),
  delete: (layerName: string, body: unknown) => remove('delete', { layerName }, body),
  save: (layerName: string, body: unknown) => post('save', { layerName }, body),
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
