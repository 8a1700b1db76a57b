/*
 * Settles when a floor demands a marked point before something on it can be saved. The first test
 * changes the backend's answers about one floor step by step and submits the same form each time.
 * The second moves a patrol tag from a floor the indoor map knows to one it doesn't. The third
 * corrects a device that comes without coordinates.
 */
import { InstallForm } from './installForm.ts';
import { Opener } from './opener.ts';
import { expect, test } from './phone.ts';
import { TagForm } from './tagForm.ts';

/*
 * 滨湖国际广场 is drawn on the indoor map, which doesn't know the third floor of its first building.
 */

test.beforeEach(({ phone }) => phone.goHome());

test('where the indoor map has no floor, a device needs a point only on a plan picture', async ({
  phone,
}) => {
  const form = new InstallForm(phone);
  // Set before the form is opened, so the questions about the chosen floor already fail.
  await phone.backend.answer('floor', { hangUp: true, times: 2 });
  await form.open('滨湖国际广场', '864120051000009');
  await form.pick({
    设备类型: '独立式感烟火灾探测器',
    设备品牌: '明烁',
    设备型号: 'MS-YG200',
    楼栋: '1号楼',
    楼层: '3层',
  });
  await form.field('具体位置').fill('配电间');

  await test.step('the question about the floor got no answer', async () => {
    await form.submit();
    await expect(phone.shown('获取平面图失败')).toBeVisible();
  });

  await test.step('there is a plan picture, which gets lost at first', async () => {
    await phone.backend.answer('floor', { data: { floorAreaImg: '1001-1-2.jpg' }, times: 2 });
    // Losing the picture itself must not be taken for having none: the point is still demanded.
    await phone.backend.answer('/1001-1-2.jpg', { hangUp: true, times: 1 });
    await form.submit();
    await expect(phone.shown('请标点后在提交')).toBeVisible();
    // The demand must come before anything is sent.
    expect(await phone.asked('addInstallRecord')).toHaveLength(0);
    await form.mark();
  });

  await form.submit();
  await expect(phone.screen('eqmInstallSuccFrm').getByText('设备安装保存成功')).toBeVisible();
  // The point is sent as a longitude, while `mapx` remains empty.
  expect(await phone.lastAsked('addInstallRecord')).toMatchObject({
    longitude: expect.stringMatching(/^\d/),
    mapx: '',
  });
});

test('a patrol tag hangs there without a point, and nowhere else on the indoor map', async ({
  phone,
}) => {
  const form = new TagForm(phone, 'bleEqmFrm');
  await form.open('滨湖国际广场', '巡检巡查');
  await form.choose('云哨 YS-B8');
  await form.id.fill('ABCD1234');
  await form.pick({ 楼栋: '1号楼', 楼层: '2层' });
  await form.field('具体位置').fill('走廊');
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  // Only the floor changes between the two submits, so it alone decides whether a point is needed.
  await form.pick({ 楼层: '3层' });
  await form.submit();
  await expect(phone.screen('bleInstallSuccFrm').getByText('提交成功')).toBeVisible();
});

test('a corrected device keeps its point where one is needed', async ({ phone }) => {
  // Has no longitude or latitude, though its floor is one that needs a point.
  await phone.backend.answer('deviceDetail', {
    data: {
      ...{ id: '1', deviceId: 'D1', unitId: '1002', unitName: '', sourceId: '', controlHost: '' },
      ...{ deviceTypePid: '02000000', deviceTypeId: '02020000', deviceTypeName: '', laMake: '1' },
      ...{ buildId: '1002-1', buildName: '1号楼', floorId: '1002-1-3', floorName: '2层' },
      deviceAddress: '走廊',
    },
  });
  const alarm = { eqmId: 'A1', deviceId: 'D1' };
  await new Opener(phone).open('updataAlarmEqmWin', alarm, 'alarmRecord/updataAlarmEqmWin');
  const form = new InstallForm(phone, 'updataAlarmEqmFrm');
  await expect(form.field('具体位置')).toHaveValue('走廊');
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  // The correction is held back in the form, so the backend never hears of it.
  expect(await phone.asked('changeHostDevice')).toHaveLength(0);
});
