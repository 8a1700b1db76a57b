import { ref, shallowRef } from 'vue';
import type { Page } from '../../services/index.ts';
import { type CallOptions, giveUp } from '../call.ts';

/**
 * A list to which each further page is added. A page counts when its answer came: one that failed is
 * asked for again, and the rows stay.
 */
export function usePagedList<Row>(
  name: string,
  pageLength: number,
  ask: (pageNo: number, pageSize: number, options: CallOptions) => Promise<Page<Row> | undefined>,
) {
  const rows = shallowRef<Row[]>();
  /** By the service's own count, nothing comes after these rows. */
  const isFinished = ref(false);
  let pages = 0;
  let running: Promise<void> | undefined;

  async function load(pageNo: number, options?: CallOptions) {
    const page = await ask(pageNo, pageLength, { ...options, newest: name });
    running = undefined;
    if (!page) return;
    const before = pageNo === 1 ? [] : (rows.value ?? []);
    rows.value = [...before, ...(page.records ?? [])];
    pages = pageNo;
    isFinished.value = page.total !== undefined && page.total < pageNo * pageLength;
  }

  function start(pageNo: number, options?: CallOptions) {
    running = load(pageNo, options);
    return running;
  }

  return {
    rows,
    isFinished,
    /** Asks for the first page; a further one that is still being asked for is given up. */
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
