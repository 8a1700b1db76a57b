/*
 * Walks host devices through the phone's windows against a backend whose answers each test can
 * script: checking a floor, adding and deleting a device, correcting a failed record. InstallForm
 * works the form in the frame it is given, and Opener opens such a form directly with chosen
 * parameters. Scripted answers have to be in place before the step that asks for them. In the end
 * the tests read the requests back; where the expectation is built with Object.entries, the order
 * of the fields counts as well as their values.
 */
import type { DeviceDetail } from '../services/index.ts';
import { InstallForm } from './installForm.ts';
import { Opener } from './opener.ts';
import { expect, test } from './phone.ts';
import { Records } from './recordsPage.ts';

/** Places on the map of a floor where no device is: a tap on one tells about it. */
const corner = { x: 120, y: 120 };
const wall = { x: 200, y: 120 };

test('devices of a host are checked floor by floor, and one that was missing is added', async ({
  phone,
}) => {
  await phone.goHome();
  await phone.openEntry('主机设备');
  const entry = phone.screen('hostIndexFrm');
  // Without a unit the check doesn't begin and the tap only brings a message. The same button
  // works once a unit is picked.
  await entry.getByRole('button', { name: '主机设备核对' }).click();
  await expect(phone.shown('请先选择业主单位')).toBeVisible();
  await phone.pickUnit(entry, '庐州第一医院');
  await entry.getByRole('button', { name: '主机设备核对' }).click();

  // The floors of a building stay its own, however late they come.
  await phone.backend.answer('hostFloors', { late: 500, times: 1 });
  const buildings = phone.screen('eqmVerifyPointFrm');
  // This building's floors come 500 ms late, so they can arrive after the next building was
  // tapped. The floor picked then has to be one of 门诊楼, which the heading of the next window
  // confirms.
  await buildings.getByRole('button', { name: /住院部\s*3层楼/ }).click();
  await buildings.getByRole('button', { name: /门诊楼\s*4层楼/ }).click();
  await buildings.getByRole('button', { name: /2层\s*63个主机设备/ }).click();

  const floor = phone.screen('eqmVerifyFloorFrm');
  const rows = floor.locator('.row');
  await expect(phone.screen('eqmVerifyFloorWin').getByRole('heading')).toHaveText('门诊楼2层');
  // Of the 63 devices on the floor 42 are still to be checked, so 21 are done. The counts further
  // down follow from this.
  await expect(floor.getByRole('tab', { name: '待核对(42)' })).toBeVisible();
  await floor.getByPlaceholder('请输入搜索内容').click();
  await phone.screen('eqmSysSearchFrm').getByText('手动火灾报警按钮', { exact: true }).click();
  // A single pattern needs a single row, so this also proves that the search narrowed the list to
  // one device.
  await expect(rows).toHaveText(/1号主机2回路3点位.*东侧楼梯口/);
  await rows.getByRole('button', { name: '核对' }).click();

  const form = new InstallForm(phone, 'eqmUpdateVerifyFrm');
  await expect(form.field('具体位置')).toHaveValue('东侧楼梯口');
  // The form names one fault at a time: first the empty host number and, once that is filled in,
  // the missing point.
  await form.field('请输入主机号').fill('');
  await form.submit();
  await expect(phone.shown('请输入设备主机号')).toBeVisible();
  await form.field('请输入主机号').fill('2');
  // The device is on this floor already, yet after the pick the form wants a point.
  await form.pick({ 楼层: '2层' });
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark(corner);
  await form.submit();
  await phone.screen('eqmUpdateSuccFrm').getByRole('button', { name: '返回继续修改' }).click();
  // 21 checked devices and this one make 22.
  await expect(floor.getByRole('tab', { name: '已核对(22)' })).toBeVisible();
  // The search still applies and the checked device has left the open list, so no row remains.
  await expect(rows).toHaveCount(0);

  const [change] = await phone.asked('changeHostDevice');
  // The host number is the typed 2, while loop 2 and point 3 are still those of the row that was
  // opened. The point goes out as longitude and latitude, with mapx and mapy sent empty rather
  // than left out.
  expect(change).toEqual(
    Object.entries({
      buildId: '1003-1',
      devicePrimaryKey: expect.stringMatching(/./),
      deviceTypeId: '02040000',
      floorId: '1003-1-2',
      laMake: '2',
      deviceAddress: '东侧楼梯口',
      longitude: expect.stringMatching(/^\d/),
      latitude: expect.stringMatching(/^\d/),
      mapx: '',
      mapy: '',
      fromType: '0',
      operationModule: '3',
      laLoop: '2',
      laPoint: '3',
      twoCode: '',
      userId: '10001',
      userName: 'demo',
    }),
  );

  await floor.getByRole('button', { name: '添加' }).click();
  const added = new InstallForm(phone, 'eqmAddVerifyFrm');
  await expect(added.field('请输入楼层')).toHaveValue('2层');
  await added.pick({ 设备类型: '手动火灾报警按钮' });
  await added.field('请选择主机号').click();
  const hosts = phone.screen('selectHostFrm');
  await hosts.getByText('1号主机').click();
  // The second tap replaces the first choice: the new row below belongs to 2号主机.
  await hosts.getByText('2号主机').click();
  await hosts.getByRole('button', { name: '保存并返回' }).click();
  await added.field('请输入点位').fill('21');
  await added.field('具体位置').fill('护士站');
  await added.mark(wall);
  await added.submit();
  await phone.screen('eqmInstallSuccFrm').getByRole('button', { name: '返回继续安装' }).click();
  // The next device is on the same host, at another place.
  await expect(added.field('具体位置')).toHaveValue('');
  await expect(added.field('请输入点位')).toHaveValue('21');
  // The exact name matters: a loose match would also accept the button with the tick, which stands
  // for a marked point.
  await expect(added.screen.getByRole('button', { name: '图纸标点', exact: true })).toBeVisible();
  await phone.screen('eqmAddVerifyWin').getByRole('button', { name: '返回' }).click();
  // 41 were left after the check, and the added device makes 42: it starts out as one still to be
  // checked.
  await expect(floor.getByRole('tab', { name: '待核对(42)' })).toBeVisible();
  await expect(rows).toHaveText(/2号主机-回路21点位.*护士站/);

  await rows.getByRole('button', { name: '删除' }).click();
  // The question is drawn on the outer page, not in the frame of the list.
  await phone.page.getByRole('button', { name: '确认', exact: true }).click();
  await expect(phone.shown('删除成功')).toBeVisible();
  expect(await phone.asked('deleteHostDevice')).toEqual([
    [
      ['devicePrimaryKey', expect.stringMatching(/./)],
      ['userId', '10001'],
      ['operationModule', '3'],
      ['userName', 'demo'],
    ],
  ]);
});

test('an alarm’s device is added once, also when the alarm can’t be marked as handled at first', async ({
  phone,
}) => {
  await phone.goHome();
  const alarmList = new Opener(phone);
  await alarmList.takes([], ['updataAlarmEqmFrm']);
  // Host, loop and point go into the record as they are; the null code is sent as an empty string.
  const alarm = {
    deviceTypeId: '02020000',
    deviceTypeName: '点型感烟火灾探测器',
    laMake: '1',
    laLoop: '7',
    laPoint: '12',
    twoCode: null,
  };
  // Scripted answers are used up in order: the first attempt to mark the alarm is cut off, the
  // next one succeeds.
  await phone.backend.answer('handleAlarm', { hangUp: true, times: 1 });
  await phone.backend.answer('handleAlarm', { data: null });
  // A lost answer doesn't mean that the unit has no transmission device.
  await phone.backend.answer('transmissionDevices', { hangUp: true, times: 1 });
  await alarmList.open('eqmAddVerifyWin', {
    label: '翠微路小学',
    value: '1004',
    flag: true,
    eqmId: 'A1',
    data: alarm,
  });

  const form = new InstallForm(phone, 'eqmAddVerifyFrm');
  // The school has one building with one floor.
  await expect(form.field('请输入楼层')).toHaveValue('1层');
  await form.field('具体位置').fill('门厅');
  await form.mark(corner);
  // The school has two of them: which one it is has to be seen.
  await form.submit();
  await expect(phone.shown('请核对用传编码')).toBeVisible();
  // Tapping again accepts the code that was shown. The record is saved now, but marking the alarm
  // fails.
  await form.submit();
  await expect(phone.shown('设备已提交，仅警情标记失败')).toBeVisible();
  // Only the marking is repeated. That is why two requests for the alarm are expected below, but a
  // single record.
  await form.submit();
  // The name given to takes comes back with the answer, and the form then closes by itself.
  expect(await alarmList.answer()).toEqual(['updataAlarmEqmFrm', {}]);
  await expect(phone.page.locator('iframe[name="eqmAddVerifyWin"]')).toHaveCount(0);

  expect(await phone.asked('handleAlarm')).toEqual([[['alarmId', 'A1']], [['alarmId', 'A1']]]);
  const records = await phone.asked('addInstallRecord');
  expect(records).toEqual([
    Object.entries({
      unitId: '1004',
      unitName: '翠微路小学',
      userId: '10001',
      operatorName: 'demo',
      operationModule: '3',
      installType: '0',
      createMonitorObject: '0',
      deviceTypePid: '02000000',
      deviceTypeId: '02020000',
      buildId: '1004-1',
      floorId: '1004-1-1',
      deviceAddress: '门厅',
      latitude: expect.stringMatching(/^\d/),
      longitude: expect.stringMatching(/^\d/),
      mapx: '',
      mapy: '',
      laMake: '1',
      laLoop: '7',
      laPoint: '12',
      twoCode: '',
      isReview: '1',
      controlHost: expect.stringMatching(/^8690530/),
      sourceId: 'YS',
      channelNum: '',
    }),
  ]);
});

test('nothing is added where no transmission device is known', async ({ phone }) => {
  await phone.goHome();
  const open = () =>
    new Opener(phone).open('eqmAddVerifyWin', { label: '庐州第一医院', value: '1003' });
  const form = new InstallForm(phone, 'eqmAddVerifyFrm');
  // Confirming the message has to close the form as well; both cases below end this way.
  const agree = async () => {
    await phone.page.getByRole('button', { name: '确认', exact: true }).click();
    await expect(phone.page.locator('iframe[name="eqmAddVerifyWin"]')).toHaveCount(0);
  };

  // The answer is held back until the picker is open on top of the form, so the message arrives
  // while the user is elsewhere.
  await phone.backend.answer('transmissionDevices', { data: [], held: true, times: 1 });
  await open();
  await form.field('请选择设备类型').click();
  await expect(phone.screen('eqmSysSearchFrm').getByText('手动火灾报警按钮')).toBeVisible();
  await phone.backend.release();
  await agree();
  // The picker would answer nobody.
  await expect(phone.page.locator('iframe[name="eqmSysSearchWin"]')).toHaveCount(0);

  // A service that is out of order may still have some; what it says to a tap is its last word.
  await phone.backend.answer('transmissionDevices', { refuse: '查询超时', times: 2 });
  await open();
  // One request from the first opening and one from this one make two. Waiting for it leaves the
  // second refusal for the tap.
  await expect.poll(async () => (await phone.asked('transmissionDevices')).length).toBe(2);
  await form.submit();
  await agree();
});

test('a host device whose record failed its audit is corrected and sent again', async ({
  phone,
}) => {
  await phone.goHome();
  const records = new Records(phone);
  await records.open();
  await records.choose('审核未通过');
  await records.filter('设备类型', '主机设备');
  await records.edit('滨湖国际广场');
  const form = new InstallForm(phone, 'eqmUpdateVerifyFrm');
  // On the indoor map, too, its point is still there.
  await expect(form.screen.getByRole('button', { name: '✓ 图纸标点' })).toBeVisible();
  await form.field('具体位置').fill('走廊东段顶部');
  await form.submit();
  await phone.screen('eqmUpdateSuccFrm').getByRole('button', { name: '返回继续修改' }).click();
  // Once sent again, the record is no longer among the failed ones.
  await expect(records.cards.filter({ hasText: '滨湖国际广场' })).toHaveCount(0);
  // With the empty default a missing request fails in the comparison below instead of breaking
  // Object.fromEntries.
  const [change = []] = await phone.asked('changeHostDevice');
  // On the indoor map it is the other way round from a plan picture: mapx carries the point and
  // longitude is empty.
  expect(Object.fromEntries(change)).toMatchObject({
    deviceAddress: '走廊东段顶部',
    longitude: '',
    mapx: expect.stringMatching(/^\d/),
    fromType: '0',
  });
});

test('a corrected point stays, also where the list still has the old one', async ({ phone }) => {
  await phone.goHome();
  const device: Partial<DeviceDetail> = {
    ...{ id: '1', deviceId: '1', unitId: '1002', deviceTypeId: '02020000', laMake: '1' },
    ...{ buildId: '1002-1', floorId: '1002-1-2', deviceAddress: '走廊' },
  };
  const request = {
    deviceId: '1',
    isShowDle: false,
    name: 'home',
    frameName: Opener.frame,
  } as const;
  // In the first round the detail has its own point, 13058002, which wins over 13058001 from the
  // list. In the second it has none, and the list's point is sent.
  for (const [own, sent] of [
    [{ mapx: 13058002, mapy: 3743002 }, '13058002'],
    [{}, '13058001'],
  ] as const) {
    await phone.backend.answer('deviceDetail', {
      data: { ...device, ...own } as DeviceDetail,
      times: 1,
    });
    // The refusal keeps the form open in both rounds; what was sent can be read all the same.
    await phone.backend.answer('changeHostDevice', { refuse: '管理员正在审核' });
    const row = { ...request, mapx: 13058001, mapy: 3743001 };
    await new Opener(phone).open('eqmUpdateVerifyWin', row as never);
    const form = new InstallForm(phone, 'eqmUpdateVerifyFrm');
    await expect(form.field('具体位置')).toHaveValue('走廊');
    await form.submit();
    await expect(phone.shown('管理员正在审核')).toBeVisible();
    expect((await phone.lastAsked('changeHostDevice')).mapx).toBe(sent);
    // Leaves the refused form, so that the next round opens a fresh one.
    await phone.pressBack();
  }
});
