/*
 * Registers devices from the entry window through the form to the success page, and checks what
 * the service received. Most tests let InstallForm pick the unit and device and fill the form,
 * then script an answer that is late, held, refused or cut off. They look at two things: what the
 * user is told, and how many requests went out with which fields. A held answer stays open until
 * release is called, which lets a test act in the meantime.
 */
import { InstallForm, photo, registerAtHome } from './installForm.ts';
import { expect, test } from './phone.ts';

test('a device is registered at a unit with plan pictures, and the next one follows', {
  tag: '@oldest',
}, async ({ phone }) => {
  await phone.goHome();
  const form = new InstallForm(phone);
  await form.open('望江商务大厦', '862701041000076');
  // The fields are picked in the order written here, each from its own window.
  await form.pick({
    设备类型: '室内消火栓水压监测设备',
    设备品牌: '安澜',
    设备型号: 'AL-P12',
    楼栋: 'A座',
    楼层: '1层',
  });
  // The angle brackets and the ampersand have to reach the service unchanged; the record is
  // compared with this same text below.
  await form.field('具体位置').fill('消控室 <门口> & 101');

  // The unit is hosted: it must say what the sensor watches.
  await form.submit();
  await expect(phone.shown('请选择监测对象')).toBeVisible();
  await form.field('选择监测对象').click();
  const objects = phone.screen('monitorSelectFrm');
  await objects.getByText('西侧楼梯间').click();
  await objects.getByRole('button', { name: '确认选中' }).click();
  // The field shows brand and code of the sensor's object, not the place that was tapped.
  await expect(form.field('选择监测对象')).toHaveValue('中恒 / ZH-0601A');

  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark();
  await form.takePhoto(0, photo);
  await form.submit();
  const success = phone.screen('eqmInstallSuccFrm');
  await expect(success.getByText('设备安装保存成功')).toBeVisible();

  // Submit was tapped three times, but the first two stopped at a message, so one request is all
  // there may be.
  const [record, ...more] = await phone.backend.received('addInstallRecord');
  expect(more).toHaveLength(0);
  const fields = Object.fromEntries(record.fields);
  // The names are compared in order. Values that don't apply are sent empty, as mapx is here, and
  // the single photo comes last as fileUrl1.
  expect(record.fields.map(([name]) => name)).toEqual([
    ...['operationModule', 'operatorName', 'unitId', 'unitName', 'sourceId', 'controlHost'],
    ...['deviceTypeId', 'buildId', 'floorId', 'deviceAddress'],
    ...['longitude', 'latitude', 'mapx', 'mapy', 'airSwitchAcValue', 'createMonitorObject'],
    ...['userId', 'brand', 'model', 'installType', 'monitoringObject', 'fileUrl1'],
  ]);
  // The picked 1层 goes out as 1001-1-2: the id is not made from the number of the storey.
  expect(fields).toMatchObject({
    operationModule: '1',
    operatorName: 'demo',
    unitId: '1001',
    unitName: '望江商务大厦',
    controlHost: '862701041000076',
    floorId: '1001-1-2',
    deviceAddress: '消控室 <门口> & 101',
    mapx: '',
    airSwitchAcValue: '',
    installType: '0',
  });
  // A unit with plan pictures gets its point as longitude and latitude, while mapx stays empty.
  expect(Number(fields.longitude)).toBeGreaterThan(0);
  expect(fields.monitoringObject).not.toBe('');

  await success.getByRole('button', { name: '返回继续安装' }).click();
  const entry = phone.screen('iotIndexFrm');
  // The unit is kept for the next device, but the code is cleared so that the old one isn't
  // registered again by mistake.
  await expect(entry.getByPlaceholder('请选择业主单位')).toHaveValue('望江商务大厦');
  await expect(entry.getByLabel('IMEI/序列号')).toHaveValue('');
  // The same code once more: now that its record is saved, the entry leads to the notice instead
  // of the form.
  await entry.getByLabel('IMEI/序列号').fill('862701041000076');
  await entry.getByText('862701041000076', { exact: true }).click();
  await expect(phone.screen('eqmYetInstallationFrm').getByText('该设备已被登记安装')).toBeVisible();
});

test('a device is registered at a unit on the indoor map', { tag: '@oldest' }, async ({
  phone,
}) => {
  await phone.goHome();
  const form = new InstallForm(phone);
  await form.open('滨湖国际广场', '864120051000009');
  await form.pick({
    设备类型: '独立式感烟火灾探测器',
    设备品牌: '明烁',
    设备型号: 'MS-YG200',
    楼栋: '2号楼',
  });
  // Picking the building was enough: its floor is filled in without a pick.
  await expect(form.field('请输入楼层')).toHaveValue('1层');
  await form.field('具体位置').fill('走廊');
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark();
  await form.submit();
  await expect(phone.screen('eqmInstallSuccFrm').getByText('设备安装保存成功')).toBeVisible();
  const [{ fields }] = await phone.backend.received('addInstallRecord');
  const { longitude, mapx, mapy } = Object.fromEntries(fields);
  // The indoor map gives mapx and mapy instead of a longitude. Number('') is 0, so the bounds
  // below would also fail if no point had been sent.
  expect(longitude).toBe('');
  // In the coordinates of the map, somewhere in the city.
  expect(Number(mapx)).toBeGreaterThan(1.2e7);
  expect(Number(mapy)).toBeGreaterThan(3e6);
});

test('another floor takes its point away, and no tap sends a registration twice', async ({
  phone,
}) => {
  await phone.goHome();
  const form = new InstallForm(phone);
  await form.open('翠微路小学', '865330071000140');
  await form.pick({ 设备类型: '电气火灾监控设备' });
  // The one model of the brand fills itself in.
  await form.pick({ 设备品牌: '瑞盾' });
  await expect(form.field('请输入设备型号')).toHaveValue('RD-E1');
  await form.pick({ 楼栋: '教学楼' });
  await expect(form.field('请输入楼层')).toHaveValue('1层');
  await form.field('具体位置').fill('配电间');
  await form.mark();
  // The same building again: its one floor is filled in anew, and the point is gone.
  await form.pick({ 楼栋: '教学楼' });
  await expect(form.screen.getByRole('button', { name: '图纸标点', exact: true })).toBeVisible();
  await expect(form.field('请输入楼层')).toHaveValue('1层');
  // Both the breaker value and the point are missing now; the value is asked for first.
  await form.submit();
  await expect(phone.shown('请填写设备空开值')).toBeVisible();
  // Typed key by key, so the field can filter each one: the letter is dropped, which leaves 63555,
  // and the fifth digit is cut off, which leaves 6355.
  await form.field('请输入设备空开值').pressSequentially('6a3555');
  await expect(form.field('请输入设备空开值')).toHaveValue('6355');
  await form.mark();

  // The request stays open while the second tap and the tap on the building follow, and is refused
  // only on release.
  await phone.backend.answer('addInstallRecord', { held: true, refuse: '设备已停用', times: 1 });
  const button = form.screen.getByRole('button', { name: '确认安装' });
  await button.dblclick();
  // What was checked is what is sent: meanwhile no other building can be picked.
  await form.field('请输入楼栋').click({ force: true });
  await phone.backend.release();
  await expect(phone.shown('设备已停用')).toBeVisible();
  await expect(phone.page.locator('iframe[name="eqmSysSearchWin"]')).toHaveCount(0);
  // The double tap made one request.
  expect(await phone.backend.received('addInstallRecord')).toHaveLength(1);

  // A refusal is a clear no, but a lost connection leaves open whether the record was saved, so
  // the message differs.
  await phone.backend.answer('addInstallRecord', { hangUp: true, times: 1 });
  await form.submit();
  await expect(phone.shown('提交结果未知，请先查看记录')).toBeVisible();
  await form.submit();
  await expect(phone.screen('eqmInstallSuccFrm').getByText('设备安装保存成功')).toBeVisible();
  const records = await phone.backend.received('addInstallRecord');
  // One was refused, one cut off and one accepted. The last still carries the value typed before
  // the first.
  expect(records).toHaveLength(3);
  expect(Object.fromEntries(records[2].fields).airSwitchAcValue).toBe('6355');
});

test('the entry finds devices by six characters, the newest question winning', async ({
  phone,
}) => {
  await phone.goHome();
  await phone.openEntry('物联网设备');
  const entry = phone.screen('iotIndexFrm');
  const code = entry.getByLabel('IMEI/序列号');
  // Five characters are too few to search for, so this one sends nothing.
  await code.fill('86412');
  await phone.backend.answer('findIotDevices', { late: 1200, times: 1 });
  await code.fill('864120');
  await code.fill('862701');
  await expect(entry.getByText('862701041000076')).toBeVisible();
  // Three texts were typed but two requests are expected: 864120, whose answer is 1200 ms late,
  // and 862701.
  await expect.poll(async () => (await phone.backend.received('findIotDevices')).length).toBe(2);
  await expect(entry.getByText(/^864120/)).toHaveCount(0);

  await entry.getByText('862701041000076').click();
  await expect(phone.shown('请选择业主单位')).toBeVisible();
  // The unit is asked for before the device is looked up.
  expect(await phone.backend.received('deviceExists')).toHaveLength(0);

  await code.fill('');
  await expect(entry.getByText('暂无数据')).toBeVisible();
});

test('a late word on one device says nothing about the next', async ({ phone }) => {
  await phone.goHome();
  // Only the first question is held, and it is not released in this test: the second device has to
  // get its form without it.
  await phone.backend.answer('deviceExists', { held: true, times: 1 });
  const form = new InstallForm(phone);
  await form.open('望江商务大厦', '864120051027408');
  const entry = phone.screen('iotIndexFrm');
  // An impatient thumb doesn't begin anew.
  await entry.getByText('864120051027408', { exact: true }).click();
  await entry.getByLabel('IMEI/序列号').fill('864120051000009');
  await entry.getByText('864120051000009', { exact: true }).click();
  await expect(form.screen.getByText('864120051000009')).toBeVisible();
  // One request for each device; the repeated tap on the first one added none.
  expect(await phone.asked('deviceExists')).toHaveLength(2);
});

test('another scan gives up the device that was tapped before', async ({ phone }) => {
  await phone.goHome();
  // Without a limit on times, each lookup is held until the release below.
  await phone.backend.answer('deviceExists', { held: true });
  await new InstallForm(phone).open('望江商务大厦', '864120051000009');
  await phone.screen('iotIndexFrm').getByRole('button', { name: '扫一扫' }).click();
  await expect.poll(() => phone.asked('deviceExists')).toHaveLength(1);
  await phone.backend.release();
  // A window that isn't there passes the next check at once, so the released answer first gets
  // time to open one.
  await phone.page.waitForTimeout(500);
  await expect(phone.page.locator('iframe[name="eqmInsMessWin"]')).toHaveCount(0);
});

test('a device at a small place is sent with its card, however late that is told', async ({
  phone,
}) => {
  await phone.goHome();
  const card = { cardNo: '8986', yearLimit: '5', cardStartDate: '2026-01-02' };
  // The first request for the card is cut off and the next is answered after two seconds. The
  // record has to wait for that answer.
  await phone.backend.answer('cardOfDevice', { hangUp: true, times: 1 });
  await phone.backend.answer('cardOfDevice', { data: card, late: 2000 });
  await registerAtHome(phone);
  const { cardno, cardYearLimit, cardStartDate } = await phone.lastAsked('addInstallRecord');
  // The record uses other names than the card: cardNo becomes cardno and yearLimit becomes
  // cardYearLimit. The values are compared in the order of the card's keys.
  expect([cardno, cardYearLimit, cardStartDate]).toEqual(Object.values(card));
});

test('what is being typed stays in sight when the keyboard takes its part of the screen', async ({
  phone,
}) => {
  await phone.goHome();
  const form = new InstallForm(phone);
  await form.open('望江商务大厦', '862701041000076');
  await form.field('具体位置').focus();
  const button = form.screen.getByRole('button', { name: '确认安装' });
  // Where there is room for the button, too, it doesn't cover the field.
  await phone.page.setViewportSize({ width: 390, height: 508 });
  // The page settles some time after the resize, so both boxes are measured anew until the field
  // ends above the button. A button without a box counts as 0 and fails the attempt.
  await expect(async () => {
    const [field, below] = [await form.field('具体位置').boundingBox(), await button.boundingBox()];
    expect((field?.y ?? 0) + (field?.height ?? 0)).toBeLessThan(below?.y ?? 0);
  }).toPass();
  await phone.page.setViewportSize({ width: 360, height: 340 });
  // On a screen this low the button gives way, and the whole field has to be visible, not just a
  // part.
  await expect(button).not.toBeInViewport();
  await expect(form.field('具体位置')).toBeInViewport({ ratio: 1 });
});
