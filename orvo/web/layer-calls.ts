/*
 * Builds the calls that clients of layer services share; nothing is sent until a client asks with
 * them. A client may spread the whole set and replace single entries, or pick some.
 */
import { get, post, rebuilt, remove, type Shared, withAnyFields } from './call';

type Page = { entityCollection?: Shared | null };

/** What services of layers have in common: finding and changing the rows of a layer. */
export const layerCalls = /* @__NO_SIDE_EFFECTS__ */ <
  Types extends { row: object; rows: Shared; page: Page; filter: object },
>() => ({
  find: (layerName: string, filter: Types['filter']) =>
    post('find', { layerName }, filter, withAnyFields<Types['rows']>),
  findOne: (layerName: string, id: string | number) =>
    get('findOne', { layerName, id }, rebuilt<Types['row']>),
  delete: (layerName: string, body: unknown) => remove('delete', { layerName }, body),
  save: (layerName: string, body: unknown) => post('save', { layerName }, body),
  count: (layerName: string, filter: Types['filter']) =>
    post<number>('count', { layerName }, filter),
  // Skip counts rows, not pages: the third page of 25 needs skip 50.
  pageQuery: (layerName: string, filter: Types['filter'], skip: number, size: number) =>
    post('pageQuery', { layerName, skip, size }, filter, (page?: Types['page']) => {
      // An answer without a page or without a collection passes through unchanged.
      page?.entityCollection?.reset();
      return page;
    }),
});
