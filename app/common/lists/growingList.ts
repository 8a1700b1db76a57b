import { bridge } from 'platform';
import { ref, shallowRef } from 'vue';
import { type CallOptions, giveUp } from '../call.ts';
import { keptRows, type Rows } from './keptRows.ts';

/** How long what stands below the list can still be read after an answer, in milliseconds. */
const READABLE = 1000;

/**
 * A list that always asks for its first page, and makes the page larger when the installer reaches the
 * end. A question that fails leaves the list as it was, and so does the answer to an older question.
 * `GrowingList` shows it with all that belongs to it.
 */
export function useGrowingList<Row>(
  name: string,
  pageLength: number,
  ask: (pageSize: number, options: CallOptions) => Promise<Row[] | undefined>,
) {
  /** Nothing: no list at all; empty: nothing was found. */
  const rows = shallowRef<Rows<Row>>();
  const pages = ref(1);
  /** What stands below the list while it grows. */
  const growth = ref('');
  let hiding: ReturnType<typeof setTimeout>;
  /** The question for a larger page, while it runs. */
  let growing: Promise<void> | undefined;

  async function load(count: number, options?: CallOptions, counted = count) {
    const pageSize = count * pageLength;
    growing = undefined;
    const found = await ask(pageSize, { ...options, newest: name });
    growing = undefined;
    if (growth.value && found && found.length < pageSize) growth.value = '没有啦！';
    endWaiting();
    rows.value = found ?? keptRows(rows.value, () => load(1));
    if (found) pages.value = counted;
  }

  function endWaiting() {
    bridge.endRefresh();
    clearTimeout(hiding);
    hiding = setTimeout(() => {
      growth.value = '';
    }, READABLE);
  }

  /** Asks for one page more than were shown. */
  function enlarge() {
    clearTimeout(hiding);
    growth.value = '火速加载中...';
    growing = load(pages.value + 1);
    return growing;
  }

  /** Shows these rows, whatever is still being asked. */
  function show(list: Row[] | undefined) {
    giveUp(name);
    growing = undefined;
    endWaiting();
    rows.value = list;
  }

  return {
    rows,
    growth,
    /** Asks for the first page alone. */
    restart: (options?: CallOptions) => load(1, options),
    /** Asks for the first page alone; the next time the list grows, it has one page more than ever. */
    refresh: () => load(1, undefined, pages.value),
    enlarge,
    /** The end of the list was reached: asks for one page more, or waits for the one that is on its way. */
    more: () => growing ?? enlarge(),
    /** Asks for as many pages as there were. */
    again: (options?: CallOptions) => load(pages.value, options),
    show,
    /** Takes the list away; the next one starts with one page. */
    clear() {
      show(undefined);
      pages.value = 1;
    },
  };
}

export type GrowingList<Row> = ReturnType<typeof useGrowingList<Row>>;
