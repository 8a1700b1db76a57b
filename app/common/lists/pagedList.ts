import { ref, shallowRef } from 'vue';
import type { Page } from '../../services/index.ts';
import { type CallOptions, giveUp } from '../call.ts';
import { keptRows, type Rows, rowsIn } from './keptRows.ts';

/**
 * A list to which each further page is added. A page counts when its rows came: one that failed is asked
 * for again, and the rows stay. What was added at the top meanwhile pushes rows onto the next page: those
 * that are there already aren't added again.
 */
export function usePagedList<Row extends { id: string }>(
  name: string,
  pageLength: number,
  ask: (pageNo: number, pageSize: number, options: CallOptions) => Promise<Page<Row> | undefined>,
) {
  const rows = shallowRef<Rows<Row>>();
  /** By the service's own count, nothing comes after these rows. */
  const isFinished = ref(false);
  let pages = 0;
  let running: Promise<boolean> | undefined;

  /** Asks for a page, or for the first ones in one. */
  async function load(pageNo: number, options?: CallOptions, count = 1) {
    const pageSize = count * pageLength;
    const page = await ask(pageNo, pageSize, { ...options, newest: name });
    running = undefined;
    const before = rowsIn(rows.value) ?? [];
    if (!page) {
      rows.value = keptRows(rows.value, () => start(1));
      // Where a row was deleted, another has come up from the next page.
      pages = Math.floor(before.length / pageLength);
      return false;
    }
    const { records = [], total } = page;
    const kept = pageNo > 1 ? before : [];
    const known = new Set(kept.map(({ id }) => id));
    rows.value = [...kept, ...records.filter(({ id }) => !known.has(id))];
    pages = records.length ? pageNo * count : pageNo - 1;
    isFinished.value = total !== undefined && total < pageNo * pageSize;
    return true;
  }

  function start(pageNo: number, options?: CallOptions, count?: number) {
    running = load(pageNo, options, count);
    return running;
  }

  return {
    rows,
    isFinished,
    /** Asks for the first page; a further one that is still being asked for is given up. Gives whether it came. */
    restart: (options?: CallOptions) => start(1, options),
    /** Asks for as many rows as there were. */
    again: (options?: CallOptions) => start(1, options, Math.max(pages, 1)),
    /** Asks for the next page; while one is being asked for, that one is waited for. */
    more: () => running ?? start(pages + 1),
    /** Takes the list away. */
    clear() {
      giveUp(name);
      running = undefined;
      rows.value = undefined;
      isFinished.value = false;
      pages = 0;
    },
  };
}
