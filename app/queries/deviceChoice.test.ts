// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { createApp } from 'vue';
import DeviceChoice from './DeviceChoice.vue';

const lookup = { controlHost: ' 86 ', sourceId: '', name: 'home' };

/** A phone whose service answers when it is told to. */
const phone = vi.hoisted(() => ({
  pageParam: {},
  answer: undefined as ((answer: unknown) => void) | undefined,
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

async function answer(given: unknown) {
  phone.answer?.(given);
  await vi.advanceTimersByTimeAsync(0);
}

function type(text: string) {
  const input = document.querySelector('input') as HTMLInputElement;
  input.value = text;
  input.dispatchEvent(new Event('input'));
}

const nothing = { code: 'success', data: { rows: [] } };
const detail = ['fastEqmMessageWin', { ...lookup, deviceId: '' }];

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="app"></div>';
  phone.pageParam = lookup;
  phone.opened = [];
  createApp(DeviceChoice).mount('#app');
});

test.each([
  ['no devices', nothing, '请稍后'],
  ['no list', { code: 'success' }, '请稍后'],
  ['a refusal', { code: 'fail', message: '查询超时' }, '查询超时'],
  ['no answer', undefined, '发生未知错误'],
])('%s: the next page opens without a device, and why can be read until then', async (...row) => {
  const [, given, toast] = row;
  await answer(given);
  expect(phone.toast).toBe(toast);
  await vi.advanceTimersByTimeAsync(999);
  expect(phone.opened).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(phone.opened).toEqual([detail]);
});

test('a text typed meanwhile keeps the list open, and one page opens at most', async () => {
  await answer(nothing);
  await vi.advanceTimersByTimeAsync(900);
  type('机');
  await vi.advanceTimersByTimeAsync(2000);
  expect(phone.opened).toEqual([]);
  await answer(nothing);
  await vi.advanceTimersByTimeAsync(900);
  type('机房');
  await answer(nothing);
  await vi.advanceTimersByTimeAsync(3000);
  expect(phone.opened).toEqual([detail]);
});

test('a device picked meanwhile is the only one that opens', async () => {
  await answer({ code: 'success', data: { rows: [{ deviceId: 'D1' }] } });
  type('机');
  await answer(nothing);
  document.querySelector<HTMLElement>('.row')?.click();
  await vi.advanceTimersByTimeAsync(2000);
  expect(phone.opened).toEqual([['fastEqmMessageWin', { ...lookup, deviceId: 'D1' }]]);
});
