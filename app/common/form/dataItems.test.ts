/*
 * Checks how the fields that a device type asks for are sorted, prefilled, checked and sent, on a
 * stub of the platform's bridge. `open` puts a list of items on the stub, builds the form and
 * waits until it has asked, so the tests start from a loaded form, with or without a stored
 * record.
 */
import { expect, test, vi } from 'vitest';
import type { DataItem } from '../../services/index.ts';
import { silent } from '../feedback.ts';
import { channelDigits, useDataItems } from './dataItems.ts';

const bridge = vi.hoisted(() => ({
  items: undefined as unknown,
  cancelRequests() {},
  request(_: unknown, callback: (answer: unknown) => void) {
    // Answers before `request` returns; with `items` undefined the answer still succeeds, but
    // without a list.
    callback({ code: 'success', data: { dataAcquisitionItem: this.items } });
  },
}));
vi.mock('platform', () => ({ bridge }));

const sizes = [
  { code: '1', name: 'DN50' },
  { code: '2', name: 'DN65' },
];
const power = { lable: '功率', value: 'power', required: '1', title: '' };
const since = { lable: '启用日期', value: 'enableDate', required: '1', title: '请选择启用日期' };
const remark = { lable: '备注', value: 'remark', required: '0', choice: [] };
const size = { lable: '口径', value: 'size', required: '0', choice: sizes };

async function open(items: DataItem[] | undefined, record?: Record<string, unknown>) {
  bridge.items = items;
  const form = useDataItems(() => '06010000', record && (() => record));
  await form.ask(silent);
  return form;
}

test('choices stand with what must be filled, and are sent untouched', async () => {
  const form = await open([remark, size, power]);
  expect(form.required.value.map(({ value }) => value)).toEqual(['size', 'power']);
  expect(form.optional.value.map(({ value }) => value)).toEqual(['remark']);
  form.required.value[1].text = '15';
  // Nobody touched `size`: without a record its first choice, code 1, is taken. The empty `remark`
  // is left out.
  expect(form.values()).toEqual({ power: '15', size: '1' });
});

test.each([
  [[power, since], '请输入功率'],
  [[since, power], '请选择启用日期'],
])('the first required field that is empty is named', async (items, message) => {
  const first = (await open(items)).checks().find(([missing]) => missing);
  expect(first?.[1]).toBe(message);
});

test('a record fills its fields; a choice that it doesn’t hold isn’t made up', async () => {
  const items = [power, remark, size];
  expect((await open(items, { power: 7, size: '2' })).values()).toEqual({ power: '7', size: '2' });
  // No choice has the code 9, so the text of `size` stays undefined and `values` leaves it out.
  expect((await open(items, { power: 7, size: '9' })).values()).toEqual({ power: '7' });
});

test('a type may ask for nothing', async () => {
  expect((await open(undefined)).values()).toEqual({});
});

// 012 keeps its three digits because the pattern wants 1 to 9 in front.
test.each([
  ['12', '12'],
  ['123', '12'],
  ['012', '012'],
])('channel number %s becomes %s', (typed, kept) => expect(channelDigits(typed)).toBe(kept));
