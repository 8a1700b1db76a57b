import { shallowRef } from 'vue';
import { onEvent } from '../../contracts/index.ts';
import { keptRows } from './keptRows.ts';

/**
 * The rows that the last search has found; at first, all rows. The rows stay as they are when `find`
 * gives nothing.
 */
export function useSearch<Row>(find: (keyword: string) => Promise<Row[] | undefined>) {
  const rows = shallowRef<Row[]>();
  let last = '';
  async function search(keyword: string) {
    last = keyword;
    rows.value = (await find(keyword)) ?? keptRows(rows.value);
  }
  search('');
  onEvent('taken', () => search(last));
  return { rows, search };
}
