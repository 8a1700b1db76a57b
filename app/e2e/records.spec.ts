/*
 * Drives the list of installation records against a backend whose answers the tests set. Before
 * each test the phone goes home and gets a new Records, which the test then opens. The tests
 * compare two sides: what the cards, dots and fields show, and which questions phone.asked
 * reports, with their fields. An answer set with times holds for that many questions, after which
 * the next one set or the usual one applies.
 */
import type { InstallRecordRow } from '../services/index.ts';
import { expect, test } from './phone.ts';
import { Records } from './recordsPage.ts';

let records: Records;

test.beforeEach(async ({ phone }) => {
  await phone.goHome();
  records = new Records(phone);
});

test('red dots lead from home to the records that failed, and go out with the last of them', async ({
  phone,
}) => {
  await records.open();
  const dots = [
    phone.screen('home').locator('#chakanjilu-dot'),
    records.hub.locator('#chakanjilu-dot0'),
    records.list.locator('#chakanjilu-dot'),
  ];
  for (const dot of dots) await expect(dot).toBeVisible();

  await records.choose('审核未通过');
  await expect(records.cards.first()).toContainText('驳回原因:设备点位与图纸不符');
  // The count must be 0 before the deletion, as the dots follow what is counted after it.
  await phone.backend.answer('failedRecordCount', { data: 0 });
  await records.remove('确认');
  await expect(phone.shown('删除成功')).toBeVisible();
  // The dots of the hub and the list are checked where they stand; the one at home has its turn
  // once the hub is left.
  for (const dot of dots.slice(1)) await expect(dot).toBeHidden();
  await records.hub.getByRole('button', { name: '返回' }).click();
  await expect(dots[0]).toBeHidden();
});

test('each state lists its own records', async ({ phone }) => {
  await records.open();
  const buttons = records.cards.first().getByRole('button', { name: /记录$/ });
  const filter = [
    ['operationModule', ''],
    ['isPoint', ''],
    ['controlHost', ''],
  ];
  const firstPage = [
    ['pageNO', '1'],
    ['pageSize', '25'],
  ];
  // The fields are compared as pairs in the order they were sent, so a field that moves, is added
  // or drops out fails the test. Of the user's id just the kind of value is fixed.
  const userId = ['userId', expect.any(String)];
  await expect(buttons).toHaveText(['删除记录', '修改记录']);
  await records.choose('审核未通过');
  await expect(records.cards.first()).toContainText('驳回原因:');
  await expect(buttons).toHaveText(['删除记录', '修改记录']);
  await records.choose('已同步');
  await expect(records.cards).toHaveCount(25);
  await expect(buttons).toHaveCount(0);

  // Three tabs were shown, but this endpoint was asked twice, for status 0 on opening and for
  // status 1 later. The failed records come from an endpoint of their own, with other fields in
  // another order.
  expect(await phone.asked('installRecords')).toEqual(
    ['0', '1'].map(status => [
      userId,
      ['recordStatus', status],
      ...filter,
      ['unitId', ''],
      ...firstPage,
    ]),
  );
  expect(await phone.asked('failedRecords')).toEqual([
    [['orgCode', '340100'], ['unitId', ''], ['type', '1'], userId, ...filter, ...firstPage],
  ]);
});

test('a card tells what the record has, and says where something is missing', async ({ phone }) => {
  const row = { unitId: '1', recordStatus: 0, createTime: '2026-03-04 05:06:07' } as const;
  // The first row has all but a maker and an IMEI, and a name that must show its tags as text. The
  // second has hardly anything, and its operationType 3 puts no word before the name.
  const rows: InstallRecordRow[] = [
    {
      ...row,
      recordId: '1',
      unitName: '<i>甲</i>',
      operationType: 1,
      deviceTypeName: '感烟探测器',
      laMake: '1',
      laLoop: '2',
      laPoint: '3',
      twoCode: '004',
      buildName: 'A座',
      floorName: '1层',
      deviceAddress: '大厅',
    },
    { ...row, recordId: '2', unitName: '乙', operationType: 3, controlHost: '86' },
  ];
  await phone.backend.answer('installRecords', { data: { records: rows }, times: 1 });
  // Answers after the first carry no records array at all, which the list must take as empty.
  await phone.backend.answer('installRecords', { data: {} });
  await records.open();
  await expect(records.cards.locator('.head')).toHaveText([
    '修改<i>甲</i>03-04 05:06创建',
    '乙03-04 05:06创建',
  ]);
  // Each gap gets its own dash: three for the numbers of the second card's loop line, and three in
  // a row for building, floor and address. The last part of the loop line, 二次码, is left out
  // instead when there is no twoCode.
  await expect(records.cards.locator('.line')).toHaveText([
    ...['设备类型:感烟探测器', '厂家标识:-', '回路点位:1号主机2回路3点位004二次码'],
    ...['位置信息:A座1层大厅', 'IMEI号:-'],
    ...['设备类型:-', '厂家标识:-', '回路点位:-号主机-回路-点位', '位置信息:---', 'IMEI号:86'],
  ]);
  await records.choose('未同步');
  await expect(records.list.getByText('暂无数据')).toBeVisible();
});

test('filters hold while a record is deleted; an IMEI stands alone', async ({ phone }) => {
  await records.open();
  await records.filter('设备类型', '主机设备');
  await records.filter('图纸标点', '已标点');
  await phone.pickUnit(records.list, '望江商务大厦');
  const filter = { operationModule: '3', isPoint: '1', unitId: '1001', pageSize: '25' };
  await records.expectAsked('installRecords', filter);
  // Counting doesn't wait, so a card of the filtered list has to be there first; otherwise the
  // number could be that of the list before.
  await expect(records.cards.first()).toContainText('感烟');
  const before = await records.cards.count();

  // Cancelling must send nothing: of the three attempts, the refused one and the successful one
  // make up the two requests counted below.
  await records.remove('取消');
  await phone.backend.answer('deleteInstallRecord', { refuse: '记录不存在', times: 1 });
  await records.remove('确认删除');
  await expect(phone.shown('删除失败')).toBeVisible();
  await expect(records.cards).toHaveCount(before);
  // Taken after the refusal, so that the one further question can be put down to the successful
  // deletion, which loads the list again under the same filters.
  const asked = (await phone.asked('installRecords')).length;
  await records.remove('确认删除');
  await expect(phone.shown('删除成功')).toBeVisible();
  await expect(records.cards).toHaveCount(before - 1);
  expect(await phone.backend.received('deleteInstallRecord')).toHaveLength(2);
  await expect.poll(async () => (await phone.asked('installRecords')).length).toBe(asked + 1);
  await records.expectAsked('installRecords', filter);

  await records.imei.click();
  await phone.screen('eqmImeiSearchFrm').getByLabel('IMEI/序列号').fill('864');
  const host = phone.screen('eqmImeiSearchFrm').locator('.list .van-cell').first();
  const controlHost = (await host.textContent()) ?? '';
  await host.click();
  await expect(records.imei).toHaveValue(controlHost);
  await expect(records.cards).toHaveCount(1);
  // Choosing an IMEI empties the other filters, and choosing another filter empties the IMEI.
  // Emptied filters are still sent, as empty strings.
  const none = { operationModule: '', isPoint: '', unitId: '' };
  await records.expectAsked('installRecords', { ...none, controlHost });
  await expect(records.list.getByPlaceholder('业主单位')).toHaveValue('');

  await records.filter('图纸标点', '未标点');
  await records.expectAsked('installRecords', { ...none, isPoint: '0', controlHost: '' });
  await expect(records.imei).toHaveValue('');
});

test('what was asked for an earlier tab never shows on a later one', async ({ phone }) => {
  await phone.backend.answer('installRecords', { late: 600 });
  await phone.backend.answer('failedRecords', { late: 1200 });
  await records.open();
  await records.choose('审核未通过');
  await records.cards.first().waitFor();
  // The first tab's answer comes after 600 ms, while the second tab still waits for its own until
  // 1200 ms. A wrongly drawn card would be put right by then, so the text is read once, at the
  // first card, and not with an expect that tries again.
  expect(await records.cards.first().textContent()).toContain('驳回原因:');
});

test('the list grows at its end and when an editor is left, and stays when that fails', async ({
  phone,
}) => {
  await records.open();
  await expect(records.cards).toHaveCount(25);
  // One lost page must leave the 25 cards alone and not end the list: the next scroll asks again
  // and brings 50.
  await phone.backend.answer('installRecords', { hangUp: true, times: 1 });
  await records.scrollDown();
  await expect(phone.shown('发生未知错误')).toBeVisible();
  await expect(records.cards).toHaveCount(25);
  await records.scrollDown();
  await expect(records.cards).toHaveCount(50);

  await records.edit('配电间');
  await phone.screen('eqm24HInsMessWin').getByRole('button', { name: '返回' }).click();
  // Leaving the editor asks for 75 records at once, three pages of 25, where a plain first page
  // would cut the list short.
  await records.expectAsked('installRecords', { pageSize: '75' });
});

test('the IMEI picker searches from the third sign, typed or scanned', async ({ phone }) => {
  const picker = phone.screen('eqmImeiSearchFrm');
  const input = picker.getByLabel('IMEI/序列号');
  const hosts = picker.locator('.list .van-cell');
  const asked = async () =>
    (await phone.asked('recordedHosts')).map(fields => Object.fromEntries(fields).controlHost);
  await records.open();
  await records.choose('已同步');
  await records.imei.click();
  // Typed key by key, so that the picker sees 8 and 86 as well. The questions checked later hold
  // just 864, then the empty text from clearing.
  await input.pressSequentially('864');
  await hosts.first().click();
  await expect(records.imei).toHaveValue(/^864/);

  // What the list is filtered by stands in the field, and isn't searched for.
  await records.imei.click();
  await expect(input).toHaveValue(/^864/);
  await expect(hosts).toHaveCount(0);
  await picker.getByRole('button', { name: '清除' }).click();
  await expect(hosts.nth(2)).toBeVisible();
  expect(await asked()).toEqual(['864', '']);

  // Two signs from the scanner are too few: they stay in the field with a message, the earlier
  // hosts remain, and the count of questions is still two.
  await picker.getByRole('button', { name: '扫一扫' }).click();
  await phone.page.getByPlaceholder('手动输入编码').fill('86');
  await phone.page.keyboard.press('Enter');
  await expect(phone.shown('请扫描三位已上IMEI/序列号')).toBeVisible();
  await expect(input).toHaveValue('86');
  await expect(hosts.nth(2)).toBeVisible();
  expect(await asked()).toHaveLength(2);
});
