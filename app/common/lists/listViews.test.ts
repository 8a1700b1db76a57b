// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createApp, h, nextTick, ref, shallowRef } from 'vue';
import DefaultPage from './DefaultPage.vue';
import FoldList from './FoldList.vue';
import ScrollLoadMore from './ScrollLoadMore.vue';
import SearchBar from './SearchBar.vue';

vi.mock('platform', () => ({ bridge: { resolve: (address: string) => address } }));

// Each test mounts its own app, so each gets an empty #app; the fake clock lets it step through
// waiting times exactly.
beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="app"></div>';
});
afterEach(() => void vi.useRealTimers());

/**
 * Mounts the list with a spy for its refresh event, whose argument tells the direction: 'top' or
 * 'bottom'. Mounting is synchronous, so the ref is filled when the function returns.
 */
function showList(props: { isFinished?: boolean; pullUp?: boolean } = {}) {
  const list = ref<InstanceType<typeof ScrollLoadMore>>();
  const refresh = vi.fn();
  createApp(() =>
    h(ScrollLoadMore, { ...props, ref: list, onRefresh: refresh }, () => 'rows'),
  ).mount('#app');
  const view = document.querySelector('.view') as HTMLElement;
  // Nothing is laid out here, so the sizes are set by hand. With 900 pixels of rows in a view of
  // 400, the end is reached at a scrollTop of 500.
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
  // More than the second that must lie between two refreshes, so what holds the next one back is
  // only the missing finishLoadMore.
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
  // Both attempts fall into the second that began with the first refresh, so neither may reach the
  // page. The header must stay closed as well, since no answer would come to close it.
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
  // The text is looked for in the whole body, so it doesn't matter where the component puts its
  // elements. Vue renders after the call, hence the wait for the next tick.
  expect(document.body.textContent).toBe('暂无数据');
  page.value?.hide();
  await nextTick();
  expect(document.body.textContent).toBe('');
});

test('a late answer lands in the group that asked for it, and one group is unfolded', async () => {
  // Holds the resolvers in the order of the taps that asked, so a test can answer them late or not
  // at all.
  const answers: ((rows?: string[]) => void)[] = [];
  const rowsOf = () => new Promise<string[] | undefined>(resolve => answers.push(resolve));
  const slots = {
    group: ({ group }: { group: { name: string } }) => group.name,
    default: ({ row, group }: { row: string; group: { name: string } }) => `${group.name}${row} `,
  };
  const groups = shallowRef([{ name: '甲' }, { name: '乙' }]);
  createApp(() => h(FoldList, { groups: groups.value, rowsOf }, slots)).mount('#app');
  const tap = async (index: number) => {
    document.querySelectorAll('button')[index]?.click();
    await nextTick();
  };
  const shown = () => document.body.textContent;

  await tap(0);
  await tap(1);
  // The first group's rows arrive while the second is unfolded and still waiting, so no row may
  // show: neither under the wrong group nor by unfolding the first again.
  answers[0]?.(['1层', '2层']);
  // Moves the clock by nothing, but lets the promises that were just resolved run on.
  await vi.advanceTimersByTimeAsync(0);
  expect(shown()).toBe('甲乙');
  answers[1]?.(['3层']);
  await vi.advanceTimersByTimeAsync(0);
  expect(shown()).toBe('甲乙乙3层 ');
  await tap(0);
  expect(shown()).toBe('甲甲1层 甲2层 乙');
  // Unfolding the first group again shows the rows it had at once, and still asks for them anew:
  // that is the third question.
  expect(answers).toHaveLength(3);

  // New groups fold the list, even though one of them has the name of a group from before.
  groups.value = [{ name: '甲' }];
  await nextTick();
  expect(shown()).toBe('甲');

  // What couldn't be had is asked for by the next tap.
  await tap(0);
  // The tap above asked for the fourth time; an answer without rows stands for a question that
  // failed.
  answers[3]?.();
  await vi.advanceTimersByTimeAsync(0);
  await tap(0);
  expect(answers).toHaveLength(5);
});

test('a search bar that asks at its button asks at once when emptied', async () => {
  const search = vi.fn();
  createApp(() => h(SearchBar, { atButton: true, onSearch: search })).mount('#app');
  const input = document.querySelector('input') as HTMLInputElement;
  const type = async (text: string) => {
    input.value = text;
    input.dispatchEvent(new Event('input'));
    await nextTick();
  };
  // This is the window's own scrollTo, not the helper that showList gives. The position must
  // survive typing, and change only when the button starts a search.
  scrollTo(0, 1200);
  await type('8641');
  expect(search).not.toHaveBeenCalled();
  expect(scrollY).toBe(1200);
  document.querySelector<HTMLElement>('header > button')?.click();
  // What is found is read from its beginning.
  expect(scrollY).toBe(0);
  // Typed but not confirmed, so it must not show up among the searches; emptying the field right
  // after does, without the button.
  await type('86412');
  await type('');
  expect(search.mock.calls).toEqual([['8641'], ['']]);
});

test('leaving a search takes away what was picked, and the way out', async () => {
  const text = ref('手动火灾报警按钮');
  const search = vi.fn();
  createApp(() =>
    h(SearchBar, {
      picks: true,
      modelValue: text.value,
      'onUpdate:modelValue'(typed: string) {
        // The parent holds the text, so the bar has to send the emptied value up for the field to
        // change.
        text.value = typed;
      },
      onSearch: search,
    }),
  ).mount('#app');
  // Looked up anew at each call, because the button comes with the focus and must be gone after
  // leaving.
  const leave = () => document.querySelector<HTMLElement>('header > button');
  document.querySelector('input')?.dispatchEvent(new Event('focus'));
  await nextTick();
  leave()?.click();
  await nextTick();
  expect([text.value, leave()]).toEqual(['', null]);
  expect(search).toHaveBeenCalledExactlyOnceWith('');
});
