// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createApp, h, nextTick, ref } from 'vue';
import DefaultPage from './DefaultPage.vue';
import ScrollLoadMore from './ScrollLoadMore.vue';

vi.mock('platform', () => ({ bridge: { resolve: (address: string) => address } }));

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="app"></div>';
});
afterEach(() => void vi.useRealTimers());

function showList(props: { isFinished?: boolean; pullUp?: boolean } = {}) {
  const list = ref<InstanceType<typeof ScrollLoadMore>>();
  const refresh = vi.fn();
  createApp(() =>
    h(ScrollLoadMore, { ...props, ref: list, onRefresh: refresh }, () => 'rows'),
  ).mount('#app');
  const view = document.querySelector('.view') as HTMLElement;
  Object.defineProperties(view, { scrollHeight: { value: 900 }, clientHeight: { value: 400 } });
  const scrollTo = (top: number) => {
    view.scrollTop = top;
    view.dispatchEvent(new Event('scroll'));
  };
  return { list: list.value as NonNullable<typeof list.value>, refresh, scrollTo };
}

const header = () => document.querySelector('.van-pull-refresh__head')?.textContent;

test('the end of the list asks for more, once until the page has its answer', () => {
  const { list, refresh, scrollTo } = showList();
  scrollTo(100);
  expect(refresh).not.toHaveBeenCalled();
  scrollTo(500);
  expect(refresh).toHaveBeenCalledExactlyOnceWith('bottom');
  vi.advanceTimersByTime(1500);
  scrollTo(500);
  expect(refresh).toHaveBeenCalledTimes(1);
  list.finishLoadMore();
  scrollTo(500);
  expect(refresh).toHaveBeenCalledTimes(2);
});

test('at most one refresh a second, whichever way it is asked', async () => {
  const { list, refresh, scrollTo } = showList();
  list.triggerRefresh();
  await nextTick();
  expect(header()).not.toBe('');
  list.finishRefresh();
  list.triggerRefresh();
  scrollTo(500);
  await nextTick();
  expect(refresh).toHaveBeenCalledExactlyOnceWith('top');
  expect(header()).toBe('');
  vi.advanceTimersByTime(1000);
  scrollTo(500);
  expect(refresh.mock.calls).toEqual([['top'], ['bottom']]);
});

test('a finished list can only be loaded afresh', () => {
  const { list, refresh, scrollTo } = showList({ isFinished: true });
  scrollTo(500);
  expect(refresh).not.toHaveBeenCalled();
  list.triggerRefresh();
  expect(refresh).toHaveBeenCalledExactlyOnceWith('top');
});

test('the empty page covers the page between open and hide', async () => {
  const page = ref<InstanceType<typeof DefaultPage>>();
  createApp(() => h(DefaultPage, { ref: page })).mount('#app');
  expect(document.body.textContent).toBe('');
  page.value?.open();
  await nextTick();
  expect(document.body.textContent).toBe('暂无数据');
  page.value?.hide();
  await nextTick();
  expect(document.body.textContent).toBe('');
});
