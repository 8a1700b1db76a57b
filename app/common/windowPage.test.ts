// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { Back, Title, WindowPage } from './pages.ts';
import { openWindowPage } from './windowPage.ts';

/**
 * Calls are logged in `done` in the order in which they come. Each method looks `phone.done` up
 * when it runs, so the fresh array of `beforeEach` is the one filled.
 */
const phone = vi.hoisted(() => ({
  pageParam: {} as unknown,
  done: [] as unknown[],
  openFrame() {},
  onBackKey() {},
  run: (...call: unknown[]) => phone.done.push(call),
  sendEvent: (name: string) => phone.done.push(name),
  closeToWindow: (name: string) => phone.done.push(`to ${name}`),
  closeWindow: () => phone.done.push('closed'),
}));
vi.mock('platform', () => ({ bridge: phone }));

const header = document.createElement('header');
document.body.append(header);

function open(row: Partial<WindowPage>, pageParam: object) {
  phone.pageParam = pageParam;
  // A new button for each row: on a kept one the listeners of earlier rows would stay, and one
  // click would run them all.
  header.innerHTML = '<button></button><h1></h1>';
  openWindowPage({ page: 'someWin', title: '', ...row });
}

beforeEach(() => {
  phone.done = [];
});

/**
 * Status 1 becomes the key "1", whose title points at `deviceTypeName`: 感烟. A missing status
 * becomes the empty key, which has no title, so the text is empty.
 */
const byStatus: Title = {
  by: 'status',
  titles: { 0: { param: 'brand' }, 1: { param: 'deviceTypeName' } },
};

test.each<[Title, object, string]>([
  ['搜索', {}, '搜索'],
  [{ param: 'unitName' }, { unitName: '<b>1 & 2</b>' }, '<b>1 & 2</b>'],
  [{ param: 'unitName' }, {}, ''],
  [
    [{ param: 'buildName' }, { param: 'floorName' }],
    { buildName: 'A座', floorName: '3层' },
    'A座3层',
  ],
  [byStatus, { status: 0, brand: '安居', deviceTypeName: '感烟' }, '安居'],
  [byStatus, { status: 1, brand: '安居', deviceTypeName: '感烟' }, '感烟'],
  [byStatus, { brand: '安居' }, ''],
])('the title %j says for %j: %s', (title, param, text) => {
  open({ title }, param);
  // A unit's name with markup in it has to come out as the same characters, not as elements.
  expect(header.querySelector('h1')?.textContent).toBe(text);
});

test.each<[Back | undefined, unknown[]]>([
  [undefined, ['closed']],
  [{ event: 'done' }, ['done', 'closed']],
  [
    { run: { window: 'aWin', frame: 'aFrm', function: 'reload' } },
    [[{ window: 'aWin', frame: 'aFrm' }, 'reload', undefined], 'closed'],
  ],
  // Closing twice does no harm, and leads on when the named window isn't open.
  [{ to: { param: 'name' } }, ['to home', 'closed']],
])('the back arrow %j', (back, done) => {
  open({ back }, { name: 'home' });
  header.querySelector('button')?.click();
  // Order counts, too: the window closes last, since what comes before still needs its page.
  expect(phone.done).toEqual(done);
});
