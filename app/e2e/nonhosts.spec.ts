/*
 * Registers hydrants and extinguishers, links them to labels and corrects a refused record, then
 * compares the requests that reached the back end field by field. NonHostForm adds its own way in
 * and a date picker to the shared InstallForm, and serves both the registering page and the
 * editing page through its frame name. The steps within a test build on each other: what one
 * submit leaves in the form is what the next one sends. Most refusals are provoked on purpose, by
 * submitting before the next field is filled.
 */
import { InstallForm } from './installForm.ts';
import { expect, type Phone, test } from './phone.ts';
import { Records } from './recordsPage.ts';
import { TagForm } from './tagForm.ts';

/** Registering devices without a host, as the installer walks it. */
class NonHostForm extends InstallForm {
  /**
   * The default frame is the one for new devices. The editor of a record has the same fields under
   * another frame name.
   */
  constructor(phone: Phone, frame = 'hostEqmInsMessFrm') {
    super(phone, frame);
  }

  /**
   * The first tap on the next button comes before a unit is picked and has to be refused, so
   * whoever opens the form this way checks that rule in passing.
   */
  override async open(unit: string) {
    await this.phone.openEntry('非主机设备');
    const entry = this.phone.screen('nonHostIndexFrm');
    const next = entry.getByRole('button', { name: '下一步' });
    await next.click();
    await expect(this.phone.shown('请先选择业主单位')).toBeVisible();
    await this.phone.pickUnit(entry, unit);
    await next.click();
  }

  /**
   * Confirms the day that the picker offers, which is the current one. A test that compares dates
   * has to fix the clock first.
   */
  async pickDate(label: string) {
    await this.screen.getByLabel(label).click();
    await this.phone.page.getByRole('button', { name: '确定' }).click();
  }
}

test('hydrants are registered one after another, then the extinguishers beside them', async ({
  phone,
}) => {
  await phone.goHome();
  const form = new NonHostForm(phone);
  await form.open('望江商务大厦');
  await form.pick({
    设备所属系统: '消火栓系统',
    设备类型: '室内消火栓',
    设备品牌: '安和消防',
    楼栋: 'A座',
    楼层: '1层',
  });
  // The only model of the brand.
  await expect(form.field('请输入设备型号')).toHaveValue('TA0601');
  // The refusals come one at a time: first the place, then the point, then the channel number.
  await form.submit();
  await expect(phone.shown('请填写安装位置')).toBeVisible();
  await expect(form.screen.locator('.missing').getByPlaceholder('具体位置')).toBeInViewport();
  // Signs that mean something in HTML have to reach the back end as they were typed, neither
  // escaped nor dropped.
  await form.field('具体位置').fill('东侧楼梯间 <2> & 3');
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark();
  await form.submit();
  await expect(phone.shown('请输入通道号')).toBeVisible();
  // The third digit is not taken: the request carries 12.
  await form.field('请输入通道号').pressSequentially('123');
  await form.screen.getByLabel('栓口口径').selectOption('DN80');
  await phone.page.clock.setFixedTime('2031-03-05T10:00:00');
  await form.pickDate('启用日期');
  await form.pickDate('生产日期');
  await form.field('请输入备注').fill('新');
  await form.submit();

  const success = phone.screen('hostEqmInstallSuccFrm');
  // Going on from here empties the place but keeps the other fields. That is why the second
  // request may differ from the first in nothing but deviceAddress.
  await success.getByRole('button', { name: '返回继续登记' }).click();
  await expect(form.field('具体位置')).toHaveValue('');
  await form.field('具体位置').fill('西侧楼梯间');
  await form.mark();
  await form.submit();
  // This way keeps the place and the point and changes the system to extinguishers, so nothing is
  // marked again below.
  await success.getByRole('button', { name: '同位置添加灭火器' }).click();

  await expect(form.field('请输入设备所属系统')).toHaveValue('灭火器');
  await expect(form.field('具体位置')).toHaveValue('西侧楼梯间');
  await form.pick({ 设备类型: '手提式干粉灭火器' });
  await form.field('请输入充装量').fill('4');
  // A count of 0 is refused and 9 is accepted; it is sent as installCount in a single request.
  await form.field('请输入录入数量').fill('0');
  await form.submit();
  await expect(phone.shown('请正确输入录入数量')).toBeVisible();
  await form.field('请输入录入数量').fill('9');
  await form.submit();
  await expect(success.getByText('设备登记保存成功')).toBeVisible();
  // An array demands exactly these buttons, so after an extinguisher the page no longer offers to
  // add one beside it.
  await expect(success.getByRole('button')).toHaveText(['返回继续登记']);

  // One request per successful submit, in the order they were made. The refused ones would show up
  // here if they had been sent.
  const [first, second, extinguishers] = await phone.asked('batchAddInstallRecord');
  const hydrant = {
    operationModule: '2',
    operatorName: 'demo',
    unitId: '1001',
    unitName: '望江商务大厦',
    deviceTypePid: '06000000',
    deviceTypeId: '06010000',
    buildId: '1001-1',
    floorId: '1001-1-2',
    longitude: expect.stringMatching(/^\d{6}/),
    latitude: expect.stringMatching(/^\d{6}/),
    mapx: '',
    mapy: '',
    deviceAddress: '东侧楼梯间 <2> & 3',
    userId: '10001',
    installType: '0',
    installCount: '1',
    createMonitorObject: '0',
    brand: '安和消防',
    model: 'TA0601',
    channelNum: '12',
    enableDate: '2031-3-5',
    manufactureDate: '2031-3-5',
    remark: '新',
    caliber: '3',
  };
  // Entries are compared as a list, so a field in the wrong position fails as well.
  expect(first).toEqual(Object.entries(hydrant));
  expect(second).toEqual(Object.entries({ ...hydrant, deviceAddress: '西侧楼梯间' }));
  // Takes the hydrant's own fields off the second request and keeps the rest as the place. The
  // coordinates in it are those really sent, so the extinguishers must stand at the very same
  // point.
  const { brand, model, channelNum, enableDate, manufactureDate, remark, caliber, ...place } =
    Object.fromEntries(second ?? []);
  // Fields that the place already has keep their position when they are overwritten, such as
  // installCount; capacity is new and goes to the end. The expected order rests on this.
  expect(extinguishers).toEqual(
    Object.entries({
      ...place,
      deviceTypePid: '18000000',
      deviceTypeId: '18010000',
      installCount: '9',
      capacity: '4',
    }),
  );
});

/** From the list of a label's devices: registers one that isn't there yet. */
async function addForLabel(phone: Phone) {
  await phone
    .screen('selectRelevancyEqmFrm')
    .getByRole('button', { name: '添加新设备并关联' })
    .click();
  const form = new NonHostForm(phone);
  // The building and floor come from the label's form, so they are awaited here and not picked.
  await expect(form.field('请输入楼层')).toHaveValue('1层');
  await form.pick({ 设备所属系统: '灭火器', 设备类型: '手提式干粉灭火器' });
  await form.field('请输入充装量').fill('4');
  await form.field('具体位置').fill('门厅');
  await form.mark();
  await form.submit();
}

test('a device that is registered for a label is linked to it', async ({ phone }) => {
  await phone.goHome();
  const label = new TagForm(phone, 'blePollFrm');
  await label.open('翠微路小学', '设备标签');
  await label.pick({ 楼栋: '教学楼' });
  await expect(label.field('请输入楼层')).toHaveValue('1层');
  await label.screen.getByRole('button', { name: '关联设备' }).click();
  await addForLabel(phone);
  await expect(label.screen.getByText('灭火器-手提式干粉灭火器')).toBeVisible();
  await label.choose('明烁 MS-L12');
  await label.id.fill('LABEL0000001');
  await label.submit();
  // A locator is looked up anew at each use, so the same one serves the success page of the
  // binding and, further down, that of the change.
  const success = phone.screen('bleInstallSuccFrm').getByRole('button', { name: '返回继续登记' });
  await success.click();
  await phone.screen('blePoll').getByRole('button', { name: '返回' }).click();
  await phone.screen('bleIndexWin').getByRole('button', { name: '返回' }).click();

  // Its record moves to another device in the same way.
  const records = new Records(phone, 'finished_frm');
  await records.open('电子标签');
  await records.filter('标签用途', '设备标签');
  await records.edit('LABEL0000001');
  const editor = new TagForm(phone, 'bleEditPollFrm');
  // Picking the floor again drops the linked device, even though it is the same floor. The submit
  // is therefore refused until a device is linked anew.
  await editor.pick({ 楼层: '1层' });
  await editor.submit();
  await expect(phone.shown('请关联设备')).toBeVisible();
  await editor.screen.getByRole('button', { name: '关联设备' }).click();
  await addForLabel(phone);
  await expect(editor.screen.getByText('灭火器-手提式干粉灭火器')).toBeVisible();
  await editor.submit();
  await success.click();

  // Takes the first request of each endpoint. The id in it is that of the linked device.
  const [[first], [moved]] = [await phone.asked('bindLabel'), await phone.asked('updateLabel')];
  const devices = [first, moved].map(fields => Object.fromEntries(fields ?? []).id);
  expect(devices).toEqual([expect.stringMatching(/^D/), expect.stringMatching(/^D/)]);
  // The second round registers a device of its own; it doesn't link the first one again.
  expect(devices[0]).not.toBe(devices[1]);
});

test('a record that failed its audit is corrected and sent again', async ({ phone }) => {
  await phone.goHome();
  const records = new Records(phone);
  await records.open();
  await records.choose('审核未通过');
  await records.filter('设备类型', '非主机设备');
  // The pattern allows anything between the unit and the kind of device, line breaks included,
  // because both stand in the text of one card.
  await records.edit(/望江商务大厦[\s\S]*灭火器/);
  const form = new NonHostForm(phone, 'hostEqmMessFrm');
  await expect(form.field('请输入设备品牌')).toHaveValue('中恒');
  // This value isn't meant to last: picking the type further down clears it, and 4 is what gets
  // sent.
  await form.field('请输入充装量').fill('5');
  // Any pick of a floor takes the point away.
  await form.pick({ 楼栋: 'A座' });
  // Picking the building also empties the floor, and the floor is asked for before the point.
  await form.submit();
  await expect(phone.shown('请选择设备楼层')).toBeVisible();
  await form.pick({ 楼层: '2层' });
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark();
  // Without a brand, the type has none.
  await form.pick({ 设备类型: '手提式干粉灭火器' });
  await expect(form.field('请输入充装量')).toHaveValue('');
  await form.submit();
  await expect(phone.shown('请输入充装量(kg)')).toBeVisible();
  await form.field('请输入充装量').fill('4');
  await form.field('具体位置').fill('走廊东段');
  // The connection breaks once, so the app can't know whether the change was stored. It has to say
  // so and leave the form ready for another submit.
  await phone.backend.answer('updateInstallRecord', { hangUp: true, times: 1 });
  await form.submit();
  await expect(phone.shown('提交结果未知，请先查看记录')).toBeVisible();
  await form.submit();
  await phone.screen('eqmUpdateSuccFrm').getByRole('button', { name: '返回继续修改' }).click();

  const [change, again] = await phone.asked('updateInstallRecord');
  // The repeated submit sends the same fields as the one whose outcome was unknown.
  expect(again).toEqual(change);
  // The brand 中恒 that the record came with is gone, along with its model, since the type was
  // picked again. The floor 2层 has the id 1001-1-3, as 1层 has 1001-1-2.
  expect(change).toEqual(
    Object.entries({
      id: expect.stringMatching(/^\d+$/),
      unitId: '1001',
      unitName: '望江商务大厦',
      recordId: expect.stringMatching(/^R/),
      operatorName: 'demo',
      deviceTypePid: '18000000',
      deviceTypeId: '18010000',
      buildId: '1001-1',
      floorId: '1001-1-3',
      longitude: expect.stringMatching(/^\d{6}/),
      latitude: expect.stringMatching(/^\d{6}/),
      mapx: '',
      mapy: '',
      brand: '',
      model: '',
      deviceAddress: '走廊东段',
      installType: '0',
      userId: '10001',
      monitoringObject: '',
      createMonitorObject: '0',
      capacity: '4',
    }),
  );
  // The corrected record has left the failed ones and waits among those not yet synchronised,
  // under its new place.
  await records.choose('未同步');
  await records.filter('设备类型', '非主机设备');
  await records.edit('A座2层走廊东段');
  await expect(form.field('请输入充装量')).toHaveValue('4');
});
