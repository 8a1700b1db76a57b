import { bridge } from 'platform';
import { ref, shallowRef } from 'vue';
import type { CallOptions } from '../call.ts';
import { hideLoading } from '../feedback.ts';

/**
 * A list that always asks for its first page, and makes the page larger when the installer reaches the
 * end. A question that fails leaves the list as it was, and so does the answer to an older question.
 */
export function useGrowingList<Row>(
  name: string,
  pageLength: number,
  ask: (pageSize: number, options: CallOptions) => Promise<Row[] | undefined>,
) {
  /** Nothing: no list at all; empty: nothing was found. */
  const rows = shallowRef<Row[]>();
  const pages = ref(1);

  async function load(count: number, options?: CallOptions) {
    const found = await ask(count * pageLength, { ...options, newest: name });
    if (!found) return;
    rows.value = found;
    pages.value = count;
  }

  /** Shows these rows, whatever is still being asked. */
  function show(list: Row[] | undefined) {
    bridge.cancelRequests(name);
    hideLoading();
    rows.value = list;
  }

  return {
    rows,
    /** Asks for the first page alone. */
    restart: (options?: CallOptions) => load(1, options),
    /** Asks for one page more. */
    more: () => load(pages.value + 1),
    /** Asks for as many pages as there were. */
    again: () => load(pages.value),
    show,
    /** Takes the list away; the next one starts with one page. */
    clear() {
      show(undefined);
      pages.value = 1;
    },
  };
}
