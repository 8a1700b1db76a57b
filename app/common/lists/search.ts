import { shallowRef } from 'vue';
import { onEvent } from '../../contracts/index.ts';

/**
 * The rows that the last search has found; at first, all rows. The rows stay as they are when `find`
 * gives nothing.
 */
export function useSearch<Row>(find: (keyword: string) => Promise<Row[] | undefined>) {
  const rows = shallowRef<Row[]>();
  let last = '';
  async function search(keyword: string) {
    last = keyword;
    const found = await find(keyword);
    if (found) rows.value = found;
  }
  search('');
  onEvent('taken', () => search(last));
  return { rows, search };
}
