/*
 * Checks lists that fail to load, come back empty or are searched by the service. Each table names
 * a way to open a window, the frame that shows the list and the endpoint behind it, and the loop
 * below it makes one test per entry. The answers are scripted before the window opens, because
 * opening it already asks for the list.
 */
import type { EndpointName } from '../services/index.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';
import { openPicker } from './picker.ts';
import { Records } from './recordsPage.ts';

test.beforeEach(({ phone }) => phone.goHome());

/** Lists that begin anew, and how the service sends that there is nothing. */
const lists: {
  name: string;
  open: (phone: Phone) => Promise<unknown>;
  frame: string;
  /**
   * The endpoint whose answers are scripted and whose requests are counted.
   */
  list: EndpointName;
}[] = [
  {
    name: 'the search window',
    open: phone => openPicker(phone, 'eqmSysSearchWin', { type: 'eqmSys' }, 'systemChangeRolad'),
    frame: 'eqmSysSearchFrm',
    list: 'deviceSystems',
  },
  {
    name: 'records that failed their audit',
    async open(phone) {
      const records = new Records(phone);
      await records.open();
      await records.choose('审核未通过');
    },
    frame: 'eqmInstallRecordIn12hFrm',
    list: 'failedRecords',
  },
  {
    name: 'device types',
    open: phone =>
      new Opener(phone).open('selectDeviceType', undefined, 'blueTooth/selectDeviceType'),
    frame: 'selectDeviceTypeFrm',
    list: 'deviceTypeTree',
  },
];

for (const { name, open, frame, list } of lists) {
  test(`a list says that it is lost, empty or neither: ${name}`, async ({ phone }) => {
    await phone.backend.answer(list, { hangUp: true, times: 1 });
    // Nothing found comes as null here. The two seconds keep the retry open while the second tap
    // of the double tap arrives.
    await phone.backend.answer(list, { late: 2000, data: null });
    await open(phone);
    const page = phone.screen(frame);
    const lost = page.getByText('加载失败');
    const none = page.getByText('暂无数据');
    await expect(lost).toBeVisible();
    // A failed load must not pass for an empty list.
    await expect(none).toHaveCount(0);
    // An impatient thumb doesn't begin anew.
    await page.getByRole('button', { name: '点击重试' }).dblclick();
    await expect(none).toBeVisible();
    await expect(lost).toHaveCount(0);
    // One request from opening and one from the retry.
    expect(await phone.asked(list)).toHaveLength(2);
  });
}

/** Lists that are searched by the service. */
const searches: {
  name: string;
  open: (phone: Phone) => Promise<unknown>;
  frame: string;
  list: EndpointName;
  text: string;
  row: string;
}[] = [
  {
    name: 'the hardware query',
    open: phone => new Opener(phone).open('mainWin', { unitId: '1001' } as never),
    frame: 'mainFrm',
    list: 'hardwareTypes',
    text: '电气',
    row: '电气火灾监控设备',
  },
  {
    name: 'the search window',
    open: phone => openPicker(phone, 'eqmSysSearchWin', { type: 'eqmSys' }, 'systemChangeRolad'),
    frame: 'eqmSysSearchFrm',
    list: 'deviceSystems',
    text: '消火栓',
    row: '消火栓系统',
  },
];

for (const { name, open, frame, list, text, row } of searches) {
  test(`what was searched for is searched for again: ${name}`, async ({ phone }) => {
    // One failure is for opening the window, the other for the search, so the retry is the first
    // request to succeed.
    await phone.backend.answer(list, { hangUp: true, times: 2 });
    await open(phone);
    const page = phone.screen(frame);
    const retry = page.getByRole('button', { name: '点击重试' });
    await expect(retry).toBeVisible();
    // Waiting starts before the text is typed, or the failure could pass unseen. Without it the
    // retry might be tapped on the earlier failure.
    const lost = phone.page.waitForEvent('requestfailed');
    await page.getByRole('searchbox').fill(text);
    await lost;
    await retry.click();
    await expect(page.getByText(row, { exact: true })).toBeVisible();
    // The retry sends the typed text and no other value.
    expect(Object.values(await phone.lastAsked(list))).toEqual([text]);
  });
}
