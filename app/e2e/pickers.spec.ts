/*
 * Opens the search windows as a page of the home window would, and checks both sides of them: the
 * question that reaches the back end and the record that the caller's function is handed.
 * openPicker names the functions to watch and returns the picker's frame. expectHanded then
 * compares what they got and makes sure that the picker has closed. It has to come before the next
 * picker is opened, because openPicker starts the list of handed values anew. Failures, late
 * answers, searching on the phone and imprecise touches have tests of their own.
 */
import type { Locator } from '@playwright/test';
import type { Answers } from '../contracts/index.ts';
import type { EndpointName } from '../services/index.ts';
import { expect, test } from './phone.ts';
import { expectAsked, expectHanded, keywordIn, openPicker } from './picker.ts';

test.beforeEach(({ phone }) => phone.goHome());

test('the search window asks for each kind and hands the record to its caller', async ({
  phone,
}) => {
  // Buildings and floors are asked for as a single large page, so the picker has no paging of its
  // own.
  const wholeList = { pageNo: '1', pageSize: '10000' };
  const kinds: {
    request: { type: string; [field: string]: string };
    endpoint: EndpointName;
    keyword: string;
    /**
     * The fields of the last question once the keyword is typed. Where the keyword is absent, as
     * with makers, control rooms and video models, it isn't sent to the back end.
     */
    asked: object;
    taker: keyof Answers;
    /**
     * The fields that matter to the caller; the record may hold more.
     */
    record: Record<string, string>;
  }[] = [
    {
      request: { type: 'factory' },
      endpoint: 'makers',
      keyword: '安澜物联',
      asked: {},
      taker: 'factoryChangeRolad',
      record: { factory: '安澜物联', source_id: 'AL' },
    },
    {
      request: { type: 'eqmSys' },
      endpoint: 'deviceSystems',
      keyword: '消火栓',
      asked: { deviceName: '消火栓' },
      taker: 'systemChangeRolad',
      record: { code: '06000000' },
    },
    {
      request: { type: 'eqmType', deviceTypePid: '03000000' },
      endpoint: 'deviceTypes',
      keyword: '喷淋泵',
      asked: { deviceTypePid: '03000000', deviceName: '喷淋泵' },
      taker: 'typeChangeRolad',
      record: { id: '03030000', name: '喷淋泵' },
    },
    {
      request: { type: 'eqmDevType', sourceId: 'AL' },
      endpoint: 'iotTypes',
      keyword: '水压',
      asked: { deviceTypeName: '水压', sourceId: 'AL' },
      taker: 'sourceIdDeviceChangeRolad',
      record: { parentid: '19000000' },
    },
    {
      request: { type: 'eqmBuild', unitId: '1001' },
      endpoint: 'buildings',
      keyword: 'B座',
      asked: { ...wholeList, buildName: 'B座', status: '0', unitId: '1001' },
      taker: 'buildChangeRolad',
      record: { buildId: '1001-2', buildName: 'B座', unitId: '1001' },
    },
    {
      request: { type: 'eqmFloor', unitId: '1001', buildId: '1001-1', buildName: 'A座' },
      endpoint: 'floors',
      keyword: '屋顶',
      asked: {
        ...wholeList,
        status: '0',
        unitId: '1001',
        buildId: '1001-1',
        floorName: '屋顶',
      },
      taker: 'floorChangeRolad',
      record: { floorId: '1001-1-5', floorName: '屋顶机房层', buildId: '1001-1' },
    },
    {
      request: { type: 'videoBrand' },
      endpoint: 'videoBrands',
      keyword: '天目',
      asked: { deviceName: '天目' },
      taker: 'videoBrandChangeRolad',
      record: { factory: '天目', sourceId: 'TM', deviceName: '网络摄像机' },
    },
    {
      request: { type: 'fireControlRoom', unitId: '1001' },
      endpoint: 'controlRooms',
      keyword: 'A座',
      asked: { unitId: '1001' },
      taker: 'setControlRoom',
      record: { id: '1001-1-C', firecontrolroomAddress: 'A座1层' },
    },
    {
      request: { type: 'model', sourceId: 'SA' },
      endpoint: 'videoModels',
      keyword: 'SA-IPC200',
      asked: { sourceId: 'SA' },
      taker: 'setModel',
      record: { model: 'SA-IPC200' },
    },
  ];

  for (const { request, endpoint, keyword, asked, taker, record } of kinds) {
    // The steps share one app, so a picker that stayed open would disturb those after it.
    await test.step(request.type, async () => {
      const picker = await openPicker(phone, 'eqmSysSearchWin', request, taker);
      await expect(picker.locator('.van-cell').first()).toBeVisible();
      await keywordIn(picker).fill(keyword);
      // Looks at the newest question again and again until it fits, which gives the search time to
      // be sent. The order of the fields counts.
      await expectAsked(phone, endpoint, asked);
      await expect(picker.getByRole('button', { name: '新增' })).toBeHidden();
      // The text may be part of several names, so the last match is taken, and the expected record
      // belongs to that one.
      await picker.locator('.van-cell', { hasText: keyword }).last().click();
      await expectHanded(phone, [taker, expect.objectContaining(record)]);
    });
  }
});

// The caller passes its present choice as JSON text and gets the new one back as a list of
// records.
test('video purposes are ticked among those that the caller has', async ({ phone }) => {
  const [watch, exits, smoke] = [
    { purpose: '1', purposeDes: '消控室值守' },
    { purpose: '2', purposeDes: '消防通道占用' },
    { purpose: '3', purposeDes: '烟火识别' },
  ];
  // A purpose that the caller still has but the list doesn't offer. It can't be seen or unticked,
  // and has to survive the picking.
  const retired = { purpose: '99', purposeDes: '旧用途' };
  const notesData = JSON.stringify([exits, retired]);
  const open = (sourceId: string) =>
    openPicker(phone, 'eqmSysSearchWin', { type: 'notes', sourceId, notesData }, 'setNotes');

  let picker = await open('');
  await expect(phone.shown('请选择视频品牌')).toBeVisible();
  await expect(picker.getByRole('button', { name: '确定' })).toBeHidden();
  await phone.pressBack();

  picker = await open('SA');
  const tick = picker.locator('.van-icon-success');
  await picker.getByText(smoke.purposeDes).click();
  // One tick is the caller's 消防通道占用 and one the purpose just tapped. The retired one has no row to
  // be ticked.
  await expect(tick).toHaveCount(2);
  // A new search starts again from the caller's choice.
  await keywordIn(picker).fill('值');
  await expect(tick).toHaveCount(1);
  // From the caller's choice, 消控室值守 is added, 消防通道占用 is taken away, and 烟火识别 is added and taken
  // away again. With the retired purpose, which stays in front, two are left.
  for (const { purposeDes } of [watch, exits, smoke, smoke]) {
    await picker.getByText(purposeDes).click();
  }
  await picker.getByRole('button', { name: '确定' }).click();
  await expectHanded(phone, ['setNotes', [retired, watch]]);

  // A brand without purposes can still be confirmed. The caller gets an empty list then, so not
  // even the retired purpose is kept.
  picker = await open('YT');
  await expect(picker.getByText('暂无数据，请联系管理员添加')).toBeVisible();
  await picker.getByRole('button', { name: '确定' }).click();
  await expectHanded(phone, ['setNotes', []]);
});

test('makers are asked for once and searched on the phone, sign by sign', async ({ phone }) => {
  // The bracket and the nameless maker are there for the searches below.
  const makers = [
    { factory: '(甲) 电子', source_id: 'A' },
    { factory: '', source_id: 'B' },
  ];
  await phone.backend.answer('makers', { data: makers });
  const request = { type: 'factory' };
  const picker = await openPicker(phone, 'eqmSysSearchWin', request, 'factoryChangeRolad');
  const rows = picker.locator('.list .van-cell');
  await expect(rows).toHaveText(['(甲) 电子', '-']);
  // A lone bracket would be an error in a regular expression, and a dot would match any sign. Both
  // have to be taken as plain text: the first finds one maker, the second none.
  await keywordIn(picker).fill('(甲');
  await expect(rows).toHaveText(['(甲) 电子']);
  await keywordIn(picker).fill('.');
  // The notice of an empty list is itself a cell, so it counts as a row here.
  await expect(rows).toHaveText(['暂无数据']);
  // Even the search button doesn't ask the back end again; the count at the end is still one.
  await picker.getByRole('button', { name: '搜索' }).click();
  await picker.getByRole('button', { name: '清除' }).click();
  await rows.last().click();
  // The dash is for the eye alone. The caller gets the record as the service sent it.
  await expectHanded(phone, ['factoryChangeRolad', makers[1]]);
  expect(await phone.asked('makers')).toHaveLength(1);
});

test('a list stays after a failure, and the newest question wins', async ({ phone }) => {
  const request = { type: 'eqmBuild', unitId: '1001' };
  const picker = await openPicker(phone, 'eqmSysSearchWin', request, 'buildChangeRolad');
  const rows = picker.locator('.list .van-cell');
  await expect(rows).toHaveText(['A座', 'B座', '门卫室']);

  // The search fails once. The three rows found before have to remain, next to the message.
  await phone.backend.answer('buildings', { hangUp: true, times: 1 });
  await keywordIn(picker).fill('座');
  await expect(phone.shown('查询楼栋发生错误')).toBeVisible();
  await expect(rows).toHaveCount(3);

  // The answer for 门 is held back for 700 ms, while the one for B comes at once. The older
  // question is then answered last and must not replace the newer result.
  await phone.backend.answer('buildings', { late: 700, times: 1 });
  await keywordIn(picker).fill('门');
  await keywordIn(picker).fill('B');
  await expect(rows).toHaveText(['B座']);
  // An answer without any records counts as an empty list.
  await phone.backend.answer('buildings', { data: {} });
  await keywordIn(picker).fill('');
  await expect(rows).toHaveText(['暂无数据']);
  // Tapping the notice of the empty list picks nothing. The check after going back finds that the
  // caller was handed no value.
  await rows.click();

  await phone.screen('eqmSysSearchWin').getByRole('button', { name: '返回' }).click();
  await expectHanded(phone);
});

test('a finger at the edge of a text field means the field, not what is picked beside it', async ({
  phone,
}) => {
  const picker = await openPicker(phone, 'eqmSysSearchWin', { type: 'eqmBuild', unitId: '1001' });
  await expect(picker.getByText('A座')).toBeVisible();
  // The header's lower edge borders on the list, so the thumb covers a part of the first rows as
  // well. The touch has to focus the search field and pick no building.
  await touchInside(picker.locator('header'), 'lower');
  await expect(keywordIn(picker)).toBeFocused();
  await phone.pressBack();

  const form = await openPicker(phone, 'eqmAddVerifyWin', { value: '1003' });
  // The place of the field is measured once, so the form has to be filled before, or it could
  // still move under the finger.
  await expect(form.getByLabel('用传编码')).toContainText('869053');
  await touchInside(form.locator('.van-field', { hasText: '回路' }), 'upper');
  await expect(form.getByPlaceholder('请输入回路')).toBeFocused();
});

/** A thumb touches an element so near to its edge that it covers what lies beyond, too. */
async function touchInside(element: Locator, edge: 'upper' | 'lower') {
  // The box is measured in the view of the whole page, even for an element within a frame, which
  // is what the touch event needs. It is null for an element that isn't visible, and the zeros
  // then stand in.
  const { x = 0, y = 0, width = 0, height = 0 } = (await element.boundingBox()) ?? {};
  const thumb = { radiusX: 15, radiusY: 15 };
  // The centre lies 5 pixels inside the edge and the radius is 15, so the thumb reaches 10 pixels
  // beyond the element.
  const place = { x: x + width / 2, y: edge === 'upper' ? y + 5 : y + height - 5, ...thumb };
  // Playwright's own tap has no width, so the touch goes through Chromium's debugging protocol,
  // which takes a radius.
  const finger = await element.page().context().newCDPSession(element.page());
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [place] });
  // The end of a touch lists the fingers still on the screen, and there are none left.
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a unit goes to its caller, and its admin code is kept however late it comes', async ({
  phone,
}) => {
  const open = () => openPicker(phone, 'eqmUnitSearchWin', { type: 'hostUnit' }, 'selectUnitData');
  let picker = await open();
  const rows = picker.locator('.list .van-cell');
  await expect(rows.first()).toHaveText('全部');
  // The unit list is asked for by the centre's code, with an empty keyword at first.
  await expectAsked(phone, 'units', { status: '0,1,9', orgCode: '340100', unitName: '' });
  await keywordIn(picker).fill('没有');
  await expect(rows).toHaveText(['暂无数据']);
  await picker.getByRole('button', { name: '清除' }).click();
  await picker.getByText('全部').click();
  // The entry for all units carries the type of the request like any other unit, so the caller can
  // tell what it had asked for.
  await expectHanded(phone, ['selectUnitData', { label: '全部', value: '', type: 'hostUnit' }]);

  // The code comes 2.5 seconds late. The unit is handed over and the picker closed without waiting
  // for it, and the code is stored once it arrives.
  await phone.backend.answer('/indoorMap/queryAdminCode', { late: 2500 });
  picker = await open();
  await picker.getByText('包河电子产业园').click();
  const unit = { label: '包河电子产业园', value: '1005', type: 'hostUnit', unitFlag: 0 };
  await expectHanded(phone, ['selectUnitData', expect.objectContaining(unit)]);
  const adminCode = () => localStorage.getItem('store:STATIC_AdminCode');
  await expect.poll(() => phone.page.evaluate(adminCode)).toBe('340111');
  // One question in the whole test so far, so choosing the entry for all units asked for no code.
  expect(await phone.backend.received('/indoorMap/queryAdminCode')).toHaveLength(1);

  // A code that was wrong doesn't stay for ever.
  await phone.page.evaluate(() => localStorage.setItem('store:STATIC_AdminCode', '1'));
  // Picking the same unit again replaces the stored code, so an existing value doesn't keep the
  // app from writing the new one.
  picker = await open();
  await picker.getByText('包河电子产业园').click();
  await expect.poll(() => phone.page.evaluate(adminCode)).toBe('340111');
});
