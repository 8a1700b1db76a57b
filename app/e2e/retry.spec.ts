/*
 * Checks how pages deal with an answer that is lost or empty. Each row of the table names an
 * endpoint, a way to open the page that asks it, and what to look for there. The loop makes a test
 * of the lost answer from each row, and a second test of an empty answer from rows with a button.
 * Answers are set after the phone is home and before the page opens, so that its first question
 * already meets them.
 */
import type { WindowParams } from '../contracts/index.ts';
import type { EndpointName } from '../services/index.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';
import { openRecord, Records, regular } from './recordsPage.ts';
import { TagForm } from './tagForm.ts';

/** A page whose answer gets lost, what it asks, and what stands there once that has come. */
const pages: {
  name: string;
  asks: EndpointName;
  open: (phone: Phone) => Promise<unknown>;
  /**
   * The intersection keeps the known window names as suggestions in an editor, while frames that
   * aren't windows are accepted as plain strings.
   */
  frame: keyof WindowParams | (string & {});
  shows: string | RegExp;
  /** Of a form that can't be sent without it. */
  button?: string;
  /** What the form shows when there is none. */
  none?: string;
}[] = [
  {
    name: 'the record of a device',
    asks: 'deviceDetail',
    open: phone => openRecord(phone, '未同步', regular),
    frame: 'eqm24HInsMessFrm',
    shows: '设备品牌',
    button: '确认修改',
  },
  {
    name: 'the record of a tag',
    asks: 'tagDetail',
    async open(phone) {
      const records = new Records(phone, 'finished_frm');
      await records.open('电子标签');
      await records.filter('标签用途', '巡检巡查');
      await records.edit('望江商务大厦');
    },
    frame: 'bleEditEqmFrm',
    shows: '标签ID',
    button: '提交',
  },
  {
    name: 'the record of a label, whose models stay lost',
    asks: 'tagDetail',
    async open(phone) {
      // Without times the models stay lost for the whole test. The page must recover all the same
      // once tagDetail is answered.
      await phone.backend.answer('tagModels', { hangUp: true });
      const records = new Records(phone, 'finished_frm');
      await records.open('电子标签');
      await records.filter('标签用途', '设备标签');
      await records.edit('望江商务大厦');
    },
    frame: 'bleEditPollFrm',
    shows: '标签ID',
  },
  {
    name: 'the models of a new tag',
    asks: 'tagModels',
    open: phone => new TagForm(phone, 'bleEqmFrm').open('望江商务大厦', '巡检巡查'),
    frame: 'bleEqmFrm',
    shows: '标签ID',
    button: '提交',
    none: '标签型号',
  },
  {
    name: 'the details of a device',
    asks: 'hardwareDetail',
    open: phone => new Opener(phone).open('eqmDetailsWin', { id: '10001' }),
    frame: 'eqmDetailsFrm',
    shows: '规格型号',
  },
  {
    name: 'a device from the stock',
    asks: 'stockRecord',
    async open(phone) {
      await new Opener(phone).open('installaDayWin', undefined);
      await phone.screen('installaDayFrm').locator('.row').first().click();
    },
    frame: 'eqmFreeDetailsFrm',
    shows: '设备出库信息',
  },
  {
    name: 'tags by their ID',
    asks: 'findTags',
    async open(phone) {
      const records = new Records(phone, 'finished_frm');
      await records.open('电子标签');
      await records.list.getByPlaceholder('标签ID查询').click();
    },
    frame: 'selectBleForIDFrm',
    shows: /^标签用途/,
  },
];

for (const { name, asks, open, frame, shows, button, none = '暂无数据' } of pages) {
  test(`what got lost is said where it would stand, and can be asked for again: ${name}`, async ({
    phone,
  }) => {
    await phone.goHome();
    // Two losses cover the question on opening and the first retry; the second retry gets the
    // usual answer.
    await phone.backend.answer(asks, { hangUp: true, times: 2 });
    await open(phone);
    const screen = phone.screen(frame);
    const retry = screen.getByRole('button', { name: '点击重试' });
    await expect(screen.getByText('加载失败')).toBeVisible();
    await expect(screen.getByText(shows)).toHaveCount(0);
    await retry.click();
    // Without this wait, the second tap could come before the first has asked again, and two taps
    // would count as one retry.
    await expect.poll(async () => (await phone.asked(asks)).length).toBe(2);
    await retry.click();
    await expect(screen.getByText(shows).first()).toBeVisible();
    await expect(retry).toHaveCount(0);
  });

  if (!button) continue;
  test(`each tap asks for what the service didn’t have: ${name}`, async ({ phone }) => {
    await phone.goHome();
    // No times here: the answer stays empty however often the form asks.
    await phone.backend.answer(asks, { data: null });
    await open(phone);
    await expect(phone.screen(frame).getByText(none)).toBeVisible();
    // The form asks at first, the first tap once more, and so does the next.
    await expect(async () => {
      // The count is read right after the tap and may lag behind it, so toPass repeats both until
      // a third question has been seen.
      await phone.screen(frame).getByRole('button', { name: button }).click();
      expect((await phone.asked(asks)).length).toBeGreaterThan(2);
    }).toPass();
  });
}
