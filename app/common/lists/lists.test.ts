import { beforeEach, expect, test, vi } from 'vitest';
import { endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { useGrowingList } from './growingList.ts';
import { usePagedList } from './pagedList.ts';

type Callback = (answer: unknown) => void;

/** A phone whose service answers when it is told to. */
const phone = vi.hoisted(() => ({
  open: new Map<string, Callback>(),
  asked: [] as unknown[],
  refreshing: false,
  request({ tag, fields }: { tag: string; fields: object }, callback: Callback) {
    phone.open.set(tag, callback);
    phone.asked.push(...Object.values(fields));
  },
  cancelRequests: (tag: string) => phone.open.delete(tag),
  endRefresh() {
    phone.refreshing = false;
  },
  showToast() {},
  hideToast() {},
}));
vi.mock('platform', () => ({ bridge: phone }));

/** Answers the open question; without rows, it fails. */
async function answer(rows?: number[], total?: number) {
  const [[tag, callback] = []] = phone.open;
  phone.open.delete(tag ?? '');
  callback?.(rows && { code: 'success', data: { records: rows, total } });
  await vi.advanceTimersByTimeAsync(0);
}

const count = (length: number, from = 1) => Array.from({ length }, (_, index) => from + index);

const question = endpoints.recordedHosts as never;

const growing = () =>
  useGrowingList<number>('rows', 25, async (pageSize, options) => {
    const found = await call<object, { records: number[] }>(question, { pageSize }, options);
    return found?.data?.records;
  });

const paged = () =>
  usePagedList<number>('rows', 10, async (pageNo, _, options) => {
    const found = await call<object, { records: number[] }>(question, { pageNo }, options);
    return found && (found.data ?? {});
  });

beforeEach(() => {
  vi.useFakeTimers();
  phone.open.clear();
  phone.asked = [];
});

test('a growing list that was refreshed goes on where it was', async () => {
  const list = growing();
  const steps = [list.restart, list.more, list.more, list.refresh, list.more, list.restart];
  for (const step of [...steps, list.more]) {
    step();
    await answer(count(25));
  }
  expect(phone.asked).toEqual([25, 50, 75, 25, 100, 25, 50]);
});

test.each([
  ['more rows', count(50), '火速加载中...', 50],
  ['fewer rows than asked for', count(30), '没有啦！', 30],
  ['no answer', undefined, '火速加载中...', 25],
])('%s: header and line close, and rows stay unless others came', async (_, rows, line, length) => {
  const list = growing();
  list.restart();
  await answer(count(25));
  expect(list.growth.value).toBe('');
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

test('a paged list of exactly one page is complete once the next one came empty', async () => {
  const list = paged();
  list.restart();
  await answer(count(10), 10);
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
  list.more();
  await answer(count(10, 11), 30);
  expect(phone.asked).toEqual([1, 2, 1, 2]);
  expect(list.rows.value).toEqual(count(20));
});
