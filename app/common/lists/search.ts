import { shallowRef } from 'vue';

/**
 * The rows that the last search has found; at first, all rows. The rows stay as they are when `find`
 * gives nothing.
 */
export function useSearch<Row>(find: (keyword: string) => Promise<Row[] | undefined>) {
  const rows = shallowRef<Row[]>();
  async function search(keyword: string) {
    const found = await find(keyword);
    if (found) rows.value = found;
  }
  search('');
  return { rows, search };
}
