import { bridge } from 'platform';
import { ref } from 'vue';
import type { CallOptions } from '../call.ts';
import { scan } from '../scan.ts';
import { useGrowingList } from './growingList.ts';

export interface CodeSearchOptions<Row> {
  /** Names the question. */
  name: string;
  pageLength: number;
  /** A shorter text finds too much. */
  leastLength: number;
  /** Said when the scanned code is shorter. */
  tooShort: string;
  /** What the field shows at first; it isn't searched for. */
  start?: string;
  /** An emptied list says that there is nothing, instead of going away. */
  saysEmpty?: boolean;
  /** Another code is being given. */
  onInput?: () => void;
  find(code: string, pageSize: number, options: CallOptions): Promise<Row[] | undefined>;
}

/** Finds rows by a part of their IMEI or serial number, typed or scanned. */
export function useCodeSearch<Row>(options: CodeSearchOptions<Row>) {
  const { name, pageLength, leastLength, tooShort, start = '', saysEmpty, onInput, find } = options;
  const input = ref(start);
  let code = '';
  const list = useGrowingList(name, pageLength, (pageSize, more) => find(code, pageSize, more));

  const isLongEnough = () => code.length >= leastLength;
  /** Takes the rows away; what was typed stays. */
  const empty = () => list.show(saysEmpty ? [] : undefined);

  return {
    input,
    rows: list.rows,
    restart: list.restart,
    more: list.more,
    isLongEnough,
    empty,
    type(text: string) {
      onInput?.();
      code = text;
      if (isLongEnough()) list.restart();
      else if (!text) empty();
    },
    /** Takes the rows away and what was typed. */
    clear() {
      code = '';
      input.value = '';
      list.clear();
    },
    /** Asks anew, as for a text that was just typed. */
    refresh() {
      empty();
      if (isLongEnough()) list.restart();
    },
    /** Asks once more for all that was shown, whatever the text. */
    again() {
      empty();
      list.again();
    },
    async readCode() {
      onInput?.();
      const scanned = await scan();
      if (scanned === undefined) return;
      code = scanned;
      input.value = scanned;
      if (!isLongEnough()) return bridge.alert(tooShort);
      empty();
      await list.again();
    },
  };
}

export type CodeSearch = Omit<ReturnType<typeof useCodeSearch>, 'rows'>;
