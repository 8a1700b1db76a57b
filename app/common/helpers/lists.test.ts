/*
 * Checks the list helpers, above all their edge cases: which empty values stay, what counts as
 * identical, and how numbers are read from texts.
 */
import { bridge } from 'platform';
import { expect, test, vi } from 'vitest';
import * as lists from './lists.ts';

vi.mock('platform', () => ({ bridge: { alert: vi.fn() } }));

test('lists are changed in place', () => {
  const list = ['', '', 0, null, 'a', false, false, 'b', undefined, '0'];
  expect(lists.removeEmptyArrayEle(list)).toBe(list);
  // Null and undefined stay, and so does '0', which is a text that isn't empty.
  expect(list).toEqual([null, 'a', 'b', undefined, '0']);
  expect(lists.deleteArrByEle(list, 'b')).toEqual([null, 'a', undefined, '0']);
  expect(lists.deleteArrByEle(list, 0)).toHaveLength(4);
});

test('the last identical element is found, and only in a list', () => {
  expect(lists.isChildOfArray([1, 2, 1, '2'], 1)).toBe(2);
  expect(lists.isChildOfArray([1, 2], '1')).toBe(-1);
  expect(lists.isChildOfArray('12', '1')).toBeUndefined();
  expect(bridge.alert).toHaveBeenCalledWith('param is not a Array');
});

test('records are sorted by the number that begins a text', () => {
  const rows = [{ size: '12abc' }, { size: '9' }, { size: '100' }];
  // "12abc" counts as 12; compared as texts, "100" would come first.
  expect(lists.sortByKey(rows, 'size')?.map(row => row.size)).toEqual(['9', '12abc', '100']);
  expect(lists.sortByKey(rows, 'size', true)?.map(row => row.size)).toEqual(['100', '12abc', '9']);
  expect(lists.sortByKey([], 'size' as never)).toBeUndefined();
});

// Plain multiplication gives 114.99999999999999 for 1.15 × 100; mul reckons 115 × 100 / 10², which
// is 115.
test.each([
  [0.1, 0.2, 0.02],
  [1.15, 100, 115],
  [-1.5, 3, -4.5],
])('%d × %d is exactly %d', (a, b, product) => {
  expect(lists.mul(a, b)).toBe(product);
});
