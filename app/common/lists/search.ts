import { shallowRef } from 'vue';
import type { CallOptions } from '../call.ts';
import { silent } from '../feedback.ts';
import { keptRows, onCreation, type Rows } from './keptRows.ts';

/**
 * The rows that the last search has found; at first, all rows. `find` passes on the options, by which a
 * search gives up the one before. It gives nothing when no rows could be had: those that are there stay.
 */
export function useSearch<Row>(
  find: (keyword: string, options: CallOptions) => Promise<Row[] | undefined>,
  /** Installers create such rows from the list: `onCreation` says what that means. */
  { grows = false } = {},
) {
  const rows = shallowRef<Rows<Row>>();
  let last = '';

  async function search(keyword: string) {
    last = keyword;
    rows.value =
      (await find(keyword, { newest: 'search' })) ?? keptRows(rows.value, () => search(last));
  }

  async function lookAgain() {
    const keyword = last;
    const found = await find(keyword, { ...silent, newest: 'again' });
    if (keyword === last) rows.value = found ?? keptRows(rows.value, () => search(last));
  }

  search('');
  if (grows) onCreation(rows, lookAgain);
  return { rows, search };
}
