// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { createApp } from 'vue';
import DeviceChoice from './DeviceChoice.vue';

const lookup = { controlHost: ' 86 ', sourceId: '', name: 'home' };

/** A phone whose service answers when it is told to. */
const phone = vi.hoisted(() => ({
  pageParam: {},
  answer: undefined as ((answer: unknown) => void) | undefined,
  // Holds one callback, that of the latest request; nothing comes back until a test calls
  // `answer`.
  request(_: unknown, callback: (answer: unknown) => void) {
    phone.answer = callback;
  },
  cancelRequests() {
    phone.answer = undefined;
  },
  toast: '',
  showToast({ title }: { title: string }) {
    phone.toast = title;
  },
  hideToast() {
    phone.toast = '';
  },
  opened: [] as unknown[],
  openWindow: ({ name, pageParam }: { name: string; pageParam: unknown }) =>
    phone.opened.push([name, pageParam]),
  endRefresh() {},
  onPullDown() {},
  onScrollToBottom() {},
}));
vi.mock('platform', () => ({ bridge: phone }));

/**
 * Advancing by 0 ms lets the promises behind the answer settle without using up any of the wait
 * that the tests measure.
 */
async function answer(given: unknown) {
  phone.answer?.(given);
  await vi.advanceTimersByTimeAsync(0);
}

/**
 * Setting `value` from a script fires no event, so `input` is sent by hand.
 */
function type(text: string) {
  const input = document.querySelector('input') as HTMLInputElement;
  input.value = text;
  input.dispatchEvent(new Event('input'));
}

const nothing = { code: 'success', data: { rows: [] } };
/**
 * The code goes on with its spaces, just as the page got it.
 */
const detail = ['fastEqmMessageWin', { ...lookup, deviceId: '' }];

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="app"></div>';
  phone.pageParam = lookup;
  phone.opened = [];
  createApp(DeviceChoice).mount('#app');
});

// Each row gives the answer, the toast and the windows opened after a second. A success without
// `data` counts as an empty list; a refusal or no answer opens nothing.
test.each([
  ['no devices', nothing, '请稍后', [detail]],
  ['no list', { code: 'success' }, '请稍后', [detail]],
  ['a refusal', { code: 'fail', message: '查询超时' }, '查询超时', []],
  ['no answer', undefined, '发生未知错误', []],
])('%s for the code: the next page opens without a device where nothing has it', async (...row) => {
  const [, given, toast, opened] = row;
  await answer(given);
  expect(phone.toast).toBe(toast);
  // 999 ms and then 1 more pin the wait to one second.
  await vi.advanceTimersByTimeAsync(999);
  expect(phone.opened).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(phone.opened).toEqual(opened);
});

// The first text comes 100 ms before the window would open. Emptying the field doesn't start the
// wait again, since the code had its answer already.
test('a text typed meanwhile keeps the list open; nothing at a place says nothing about the code', async () => {
  await answer(nothing);
  await vi.advanceTimersByTimeAsync(900);
  for (const text of ['机', '机房', '']) {
    type(text);
    await answer(nothing);
    await vi.advanceTimersByTimeAsync(2000);
  }
  expect(phone.opened).toEqual([]);
  expect(document.body.textContent).toContain('暂无数据');
});

// Here the first request fails, so the code is still unanswered: the empty result for the typed
// text opens nothing, but the one after the field is emptied does.
test('the code is answered only once the question has come through', async () => {
  await answer(undefined);
  type('机');
  await answer(nothing);
  await vi.advanceTimersByTimeAsync(2000);
  expect(phone.opened).toEqual([]);
  type('');
  await answer(nothing);
  await vi.advanceTimersByTimeAsync(1000);
  expect(phone.opened).toEqual([detail]);
});
