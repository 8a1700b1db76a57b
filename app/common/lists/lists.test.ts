/*
 * Runs the growing list, the paged list and the search against one fake phone, with the real call
 * function in between. A test triggers a step, answers the open question with rows or with a
 * failure, and then compares what was asked with what the list shows. The phone is shared by all
 * tests: its open questions and the record of what was asked are emptied before each, while its
 * toast, its refresh flag and its listener keep their last state.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { useGrowingList } from './growingList.ts';
import { usePagedList } from './pagedList.ts';
import { useSearch } from './search.ts';

interface Row {
  id: string;
}
type Callback = (answer: unknown) => void;

/** A phone whose service answers when it is told to. */
const phone = vi.hoisted(() => ({
  open: new Map<string, Callback>(),
  asked: [] as unknown[],
  refreshing: false,
  request({ tag, fields }: { tag: string; fields: object }, callback: Callback) {
    // Questions are kept by tag, so a newer one with the same tag takes the place of the older,
    // whose callback can then no longer be answered.
    phone.open.set(tag, callback);
    // Only the values are kept, in one flat list: page sizes for the growing list, page numbers
    // for the paged one, keywords for the search.
    phone.asked.push(...Object.values(fields));
  },
  cancelRequests: (tag: string) => phone.open.delete(tag),
  endRefresh() {
    phone.refreshing = false;
  },
  said: '',
  showToast({ title }: { title: string }) {
    phone.said = title;
  },
  hideToast() {
    phone.said = '';
  },
  tell: (): void => undefined,
  // Keeps the last listener alone, whatever the event; calling tell plays that event.
  onEvent(_: string, listener: () => void) {
    phone.tell = listener;
  },
}));
vi.mock('platform', () => ({ bridge: phone }));

/** Answers the open question; without rows, it fails. */
async function answer(rows?: Row[], total?: number) {
  const [[tag, callback] = []] = phone.open;
  // Removed before the callback runs, so that a question asked in response isn't deleted with it.
  // With nothing open, the defaults leave the callback undefined and nothing happens.
  phone.open.delete(tag ?? '');
  callback?.(rows && { code: 'success', data: { records: rows, total } });
  // Lets the promises behind the answer settle without moving the clock, so the line below a
  // growing list isn't hidden yet.
  await vi.advanceTimersByTimeAsync(0);
}

/**
 * Makes rows with consecutive ids: count(3, 11) gives 11, 12 and 13.
 */
const count = (length: number, from = 1) =>
  Array.from({ length }, (_, index): Row => ({ id: String(from + index) }));

/**
 * The fake phone ignores which endpoint is asked, so one serves all tests; the cast lets it pass
 * for any types of fields and data.
 */
const question = endpoints.recordedHosts as never;

const growing = () =>
  useGrowingList<Row>('rows', 25, async (pageSize, options) => {
    const found = await call<object, { records: Row[] }>(question, { pageSize }, options);
    return found?.data?.records;
  });

const paged = () =>
  usePagedList<Row>('rows', 10, async (pageNo, _, options) => {
    const found = await call<object, { records: Row[] }>(question, { pageNo }, options);
    // Keeps a failed question apart from an answer without data, which becomes an empty object.
    return found && (found.data ?? {});
  });

beforeEach(() => {
  vi.useFakeTimers();
  phone.open.clear();
  phone.asked = [];
});

test('a growing list that was refreshed goes on where it was', async () => {
  const list = growing();
  // Three pages are shown when refresh asks for 25 rows, and it keeps that count: the next more
  // asks for four pages, 100 rows. After restart the count is one, so more asks for 50.
  const steps = [list.restart, list.more, list.more, list.refresh, list.more, list.restart];
  for (const step of [...steps, list.more]) {
    step();
    await answer(count(25));
  }
  expect(phone.asked).toEqual([25, 50, 75, 25, 100, 25, 50]);
});

// Growing from one page to two asks for 50 rows: 50 leave the loading text, 30 are fewer and mean
// the end, and a failure keeps the 25 from before.
test.each([
  ['more rows', count(50), '火速加载中...', 50],
  ['fewer rows than asked for', count(30), '没有啦！', 30],
  ['no answer', undefined, '火速加载中...', 25],
])('%s: header and line close, and rows stay unless others came', async (_, rows, line, length) => {
  const list = growing();
  list.restart();
  await answer(count(25));
  expect(list.growth.value).toBe('');
  // Set by hand, as if the installer had pulled the list down; each answer, even a failed one, has
  // to end it.
  phone.refreshing = true;
  list.more();
  expect(list.growth.value).toBe('火速加载中...');
  await answer(rows);
  expect(phone.refreshing).toBe(false);
  expect(list.growth.value).toBe(line);
  vi.advanceTimersByTime(1000);
  expect(list.growth.value).toBe('');
  expect(list.rows.value).toHaveLength(length);
});

test('a growing list whose end is reached again waits for the page that is on its way', async () => {
  const list = growing();
  list.restart();
  await answer(count(25));
  list.more();
  // The larger page is still on its way, so this returns its promise instead of asking for 50
  // again.
  list.more();
  await answer(count(50));
  list.more();
  // Whatever else is asked doesn't wait, nor does the next page for what was given up.
  list.restart();
  await answer(count(25));
  list.more();
  expect(phone.asked).toEqual([25, 50, 75, 25, 50]);
});

test.each([
  ['what installers create', true, 2],
  ['anything else', false, 1],
])(
  'a search for %s has asked %s times once something was taken, unseen',
  async (_, grows, times) => {
    // Drops the listener of the case before, which would otherwise answer for a search that
    // registers none.
    phone.tell = () => {};
    const { rows, search } = useSearch<Row>(
      async (keyword, options) => {
        const found = await call<object, { records: Row[] }>(question, { keyword }, options);
        return found?.data?.records;
      },
      { grows },
    );
    await answer(count(2));
    phone.said = '操作成功';
    phone.tell();
    // Fails the question that the event started; where it started none, this does nothing.
    await answer();
    expect(phone.asked).toHaveLength(times);
    expect(phone.said).toBe('操作成功');
    if (!grows) return expect(rows.value).toEqual(count(2));

    // They may lack the new row, which would be created twice.
    expect(rows.value).toBeTypeOf('function');
    search('typed');
    await answer(count(1));
    phone.tell();
    await answer();
    // What stands in place of the lost rows is a function that asks again, and it must use the
    // text typed last.
    (rows.value as () => void)();
    await answer(count(3));
    expect([phone.asked.at(-1), rows.value]).toEqual(['typed', count(3)]);
  },
);

test('a paged list of exactly one page is complete once the next one came empty', async () => {
  const list = paged();
  list.restart();
  await answer(count(10), 10);
  // All ten rows are there and the total says ten, yet the list counts as finished only after the
  // next page.
  expect(list.isFinished.value).toBe(false);
  list.more();
  await answer([], 10);
  expect(list.isFinished.value).toBe(true);
  expect(list.rows.value).toEqual(count(10));
});

test('a page that failed is asked for again, one that is on its way isn’t', async () => {
  const list = paged();
  list.restart();
  await answer(count(10), 15);
  list.more();
  list.more();
  await answer();
  list.more();
  await answer(count(5, 11), 15);
  expect(phone.asked).toEqual([1, 2, 2]);
  expect(list.rows.value).toEqual(count(15));
});

test('a row that came up after a deletion isn’t missed when the list couldn’t ask at once', async () => {
  const list = paged();
  list.restart();
  await answer(count(10), 25);
  list.more();
  await answer(count(10, 11), 25);
  // Takes row 4 out by hand, as a page does after deleting it; 19 rows are left, which fill only
  // one whole page.
  list.rows.value = count(20).filter(({ id }) => id !== '4');
  list.restart();
  await answer();
  // The service has one row less, too.
  list.more();
  // Without row 4 the service's second page runs from 12 to 21. Going on with page 3 would skip
  // row 21, so page 2 is asked again and the rows already held are not added twice.
  await answer(count(10, 12), 24);
  list.more();
  await answer(count(4, 22), 24);
  expect(phone.asked).toEqual([1, 2, 1, 2, 3]);
  expect(list.rows.value).toEqual(count(25).filter(({ id }) => id !== '4'));
  expect(list.isFinished.value).toBe(true);
});

test('a page without rows is asked for again', async () => {
  const list = paged();
  list.restart();
  await answer(count(10));
  // No total comes with these answers, so an empty page doesn't finish the list, and the second
  // round asks for page 2 once more.
  for (const rows of [[], count(3, 11)]) {
    list.more();
    await answer(rows);
  }
  expect(phone.asked).toEqual([1, 2, 2]);
  expect(list.rows.value).toEqual(count(13));
});

test('a paged list asks for all that it shows in one, and goes on from there', async () => {
  const list = paged();
  list.restart();
  await answer(count(10), 40);
  list.more();
  await answer(count(10, 11), 40);
  list.again();
  // One question brings rows 2 to 21 in place of two pages; as 20 rows make two pages, the next is
  // page 3.
  await answer(count(20, 2), 40);
  expect(list.rows.value).toEqual(count(20, 2));
  list.more();
  expect(phone.asked).toEqual([1, 2, 1, 3]);
});

test('rows that newer ones have pushed onto the next page aren’t there twice', async () => {
  const list = paged();
  list.restart();
  await answer(count(10), 15);
  list.more();
  // A new row at the top has pushed row 10 onto page 2, which now holds 10 to 15; only 11 to 15
  // may be added.
  await answer(count(6, 10), 16);
  expect(list.rows.value).toEqual(count(15));
});

test('a list loaded afresh drops the page that was on its way, and keeps its rows if that fails', async () => {
  const list = paged();
  list.restart();
  await answer(count(10), 30);
  list.more();
  const [late] = phone.open.values();
  list.restart();
  expect([...phone.open.values()]).not.toContain(late);
  await answer();
  expect(list.rows.value).toEqual(count(10));
  // The dropped page never arrived, so page 2 is still the next one.
  list.more();
  await answer(count(10, 11), 30);
  expect(phone.asked).toEqual([1, 2, 1, 2]);
  expect(list.rows.value).toEqual(count(20));
});
