/*
 * Turns each operation on feature tables into one call: a verb, a path, query parameters and
 * perhaps a body, with a reader for answers that need rebuilding. The operations here only
 * describe calls; callbackClient supplies the methods that take the success and failure callbacks.
 * Where a feature set is nested in the answer, the reader resets it before handing the answer on,
 * so that its features have their fields.
 */
import type { FeatureSet } from '../../features/feature-set';
import { get, post, put, rebuilt, remove, withFields } from '../call';
import { callbackClient } from '../callback-client';
import type { QueryFilter } from './filters';
import { IBufferService, IFeatureClassDesService, IFeatureClassService } from './interfaces';
import type { BufferInput, BufferOutput, FeatureClassDes, QueryOutput } from './records';

/** Describes the tables of features. */
export class RestFeatureClassDesService extends callbackClient(IFeatureClassDesService, {
  find: (tableName: string) => get('find', { tableName }, rebuilt<FeatureClassDes>),
  list: () => get('list', {}, rebuilt<FeatureClassDes[]>),
}) {}

/** Finds and changes the rows of tables of features. */
export class RestFeatureClassService extends callbackClient(IFeatureClassService, {
  query: (tableName: string, filter: QueryFilter) =>
    post('query', { tableName }, filter, withFields<FeatureSet>),
  // The count comes before the offset, while the layer services' pageQuery takes the rows to skip
  // first.
  pageQuery: (tableName: string, filter: QueryFilter, count: number, offset: number) =>
    post('queryByPagination', { tableName, count, offset }, filter, (page: QueryOutput) => {
      // The page must hold a set: with null this throws, whereas buffer accepts an output without
      // one.
      page.featureSet!.reset();
      return page;
    }),
  add: (tableName: string, body: unknown) => post('add', { tableName }, body),
  addFeatures: (tableName: string, body: unknown) => post('addFeatureSet', { tableName }, body),
  delete: (tableName: string, id: string | number) => remove('delete', { tableName, id }),
  // The filter travels as the body of the DELETE request, not in its address.
  deleteByFilter: (tableName: string, filter: QueryFilter) =>
    remove('DeleteByFilter', { tableName }, filter),
  update: (tableName: string, body: unknown) => put('update', { tableName }, body),
  /** @param filter the condition itself */
  updateByFilter: (tableName: string, body: unknown, filter: string) =>
    put('updateByFilter', { filter, tableName }, body),
}) {}

/** Finds what lies around a geometry. */
export class RestBufferService extends callbackClient(IBufferService, {
  /** The area is worth knowing also where no features lie in it. */
  buffer: (input: BufferInput) =>
    post('bufferQuery', {}, input, (output: BufferOutput) => {
      output.featureSet?.reset();
      return output;
    }),
}) {}
