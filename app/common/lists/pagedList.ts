import { ref, shallowRef } from 'vue';
import type { Page } from '../../services/index.ts';
import { type CallOptions, giveUp } from '../call.ts';
import { keptRows, type Rows, rowsIn } from './keptRows.ts';

/**
 * A list to which each further page is added. A page counts when its answer came: one that failed is
 * asked for again, and the rows stay. What was added at the top meanwhile pushes rows onto the next page:
 * those that are there already aren't added again.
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

  async function load(pageNo: number, options?: CallOptions) {
    const page = await ask(pageNo, pageLength, { ...options, newest: name });
    running = undefined;
    if (!page) {
      rows.value = keptRows(rows.value, () => start(1));
      return false;
    }
    const before = (pageNo > 1 && rowsIn(rows.value)) || [];
    const known = new Set(before.map(({ id }) => id));
    rows.value = [...before, ...(page.records ?? []).filter(({ id }) => !known.has(id))];
    pages = pageNo;
    isFinished.value = page.total !== undefined && page.total < pageNo * pageLength;
    return true;
  }

  function start(pageNo: number, options?: CallOptions) {
    running = load(pageNo, options);
    return running;
  }

  return {
    rows,
    isFinished,
    /** Asks for the first page; a further one that is still being asked for is given up. Gives whether it came. */
    restart: (options?: CallOptions) => start(1, options),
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
