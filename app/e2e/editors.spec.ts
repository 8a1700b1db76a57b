/*
 * Follows records from the list into their editors and back. `openRecord` picks a record by its
 * sync state and a pattern, `InstallForm` works in the editor's frame, and the requests the
 * backend received show what was really sent. The tests cover a corrected record, photos whose
 * deletion must wait for a successful save, the effect of another floor, a record that is
 * read-only, and a shop device from its registration to its correction.
 */
import type { Locator, Route } from '@playwright/test';
import type { DeviceDetail, FieldsOf } from '../services/index.ts';
import { InstallForm, photo } from './installForm.ts';
import { expect, test } from './phone.ts';
import { openRecord, Records, regular } from './recordsPage.ts';

/**
 * Matches the position that the shop test enters when it registers its device, so the two have to
 * be changed together.
 */
const smallPlace = /收银台上方/;
const photoNames = (form: InstallForm): Locator => form.screen.locator('img[src*="attaImage"]');

test('a record that failed its audit is corrected and sent again', async ({ phone }) => {
  await phone.goHome();
  await openRecord(phone, '审核未通过', regular);
  const form = new InstallForm(phone, 'eqm24HInsMessFrm');
  await expect(form.field('具体位置')).toHaveValue('配电间');
  await expect(photoNames(form)).toHaveCount(2);
  await form.field('具体位置').fill('配电间 2号柜');
  await form.submit();
  const success = phone.screen('eqmUpdateSuccFrm');
  await expect(success.getByText('设备信息修改成功')).toBeVisible();

  const [{ fields }] = await phone.backend.received('updateInstallRecord');
  // Compares the names as a list, so a missing, additional or moved field fails. The values that
  // matter are checked separately below.
  expect(fields.map(([name]) => name)).toEqual([
    ...['id', 'unitId', 'deviceTypePid', 'unitName', 'sourceId', 'controlHost', 'recordId'],
    ...['operatorName', 'trialId', 'deviceTypeId', 'brand', 'model', 'buildId', 'floorId'],
    ...['deviceAddress', 'longitude', 'latitude', 'mapx', 'mapy', 'userId', 'userName'],
    ...['installType', 'airSwitchAcValue', 'createMonitorObject', 'monitoringObject'],
    ...['fileUrl1', 'fileUrl2', 'cardno', 'cardYearLimit', 'cardStartDate', 'manufactureDate'],
  ]);
  expect(Object.fromEntries(fields)).toMatchObject({
    trialId: 'APP_IOT_INSTALL',
    deviceAddress: '配电间 2号柜',
    createMonitorObject: '0',
  } satisfies Partial<FieldsOf<'updateInstallRecord'>>);

  await success.getByRole('button', { name: '返回继续修改' }).click();
  await expect(phone.screen('eqmInstallRecordIn12hFrm').getByRole('tab').first()).toBeVisible();
  // The editor's frame must be gone, not merely covered, once the installer is back at the list.
  await expect(phone.page.locator('iframe[name="eqm24HInsMessFrm"]')).toHaveCount(0);
});

test('a photo taken away in an editor stays with its record until the change is saved', async ({
  phone,
}) => {
  await phone.goHome();
  await openRecord(phone, '未同步', regular);
  const form = new InstallForm(phone, 'eqm24HInsMessFrm');
  await expect(photoNames(form)).toHaveCount(2);
  // A tap anywhere on the picture only enlarges it.
  const picture = form.screen.getByRole('button', { name: '照片', exact: true }).first();
  // A width other than 0 means that the picture has loaded. Until then the tap would hit a button
  // without its picture.
  await expect(picture.locator('img')).not.toHaveJSProperty('naturalWidth', 0);
  await picture.click({ position: { x: 94, y: 2 } });
  await phone.pressBack();
  await expect(photoNames(form)).toHaveCount(2);
  await form.screen.getByRole('button', { name: '删除照片' }).first().click();
  await expect(photoNames(form)).toHaveCount(1);
  await phone.screen('eqm24HInsMessWin').getByRole('button', { name: '返回' }).click();
  // Leaving without saving must not have deleted anything, and the reopened record below shows
  // both photos again.
  expect(await phone.backend.received('deletePhoto')).toHaveLength(0);

  await new Records(phone).edit(regular);
  await expect(photoNames(form)).toHaveCount(2);
  await form.screen.getByRole('button', { name: '删除照片' }).first().click();
  await form.takePhoto(0, photo);
  // A change whose answer got lost may have been taken, with its photo.
  const loses = async (route: Route) => {
    // The backend takes the change, but the page sees only a failed request.
    await route.fetch();
    await route.abort();
  };
  // Applies once, so the second submit below gets its answer.
  await phone.page.route('**/iot/updateInstallRecord', loses, { times: 1 });
  await form.submit();
  await expect(phone.shown('提交结果未知，请先查看记录')).toBeVisible();
  await form.screen.getByRole('button', { name: '删除照片' }).first().click();
  await expect(photoNames(form)).toHaveCount(1);
  // While the outcome is unknown, the photos taken away so far may still belong to the record, so
  // no deletion may be sent.
  expect(await phone.backend.received('deletePhoto')).toHaveLength(0);
  await form.submit();
  await expect(phone.screen('eqmUpdateSuccFrm').getByText('设备信息修改成功')).toBeVisible();
  // Two photos were taken away since the editor was reopened, one before each submit, and both go
  // after the successful save. The one removed in the abandoned editor isn't among them. Polling
  // allows for deletions that are sent after the success page appears.
  await expect.poll(async () => (await phone.backend.received('deletePhoto')).length).toBe(2);
});

test('only another floor takes the point and the monitored object away', async ({ phone }) => {
  await phone.goHome();
  await phone.backend.answer('supportsMonitoredObject', { data: true });
  // Starts with a point and a monitored object, so that there is something to lose. Both answers
  // are set before the record is opened.
  const device: DeviceDetail = {
    ...{ id: '1', deviceId: '1', unitId: '1001', unitName: '望江商务大厦' },
    ...{ deviceTypePid: '19', deviceTypeId: '19020000', deviceTypeName: '水压监测设备' },
    ...{ sourceId: 'MS', controlHost: '864120051000009' },
    ...{ buildId: '1001-1', buildName: 'A座', floorId: '1001-1-2', floorName: '1层' },
    ...{ longitude: 400_000, latitude: 300_000, monitoringObject: 'D1', monitorBrand: '中恒' },
  };
  await phone.backend.answer('deviceDetail', { data: device });
  await openRecord(phone, '未同步', regular);
  const form = new InstallForm(phone, 'eqm24HInsMessFrm');
  const monitored = form.field('选择监测对象');
  const marked = form.screen.getByRole('button', { name: '✓ 图纸标点' });
  // Picks the floor the device is already on, which must change nothing.
  await form.pick({ 楼层: '1层' });
  // The brand stands before the slash. Nothing follows it, as the device names no model.
  await expect(monitored).toHaveValue('中恒 / ');
  await expect(marked).toBeVisible();
  await form.pick({ 楼层: '2层' });
  await expect(monitored).toHaveValue('');
  await expect(marked).toBeHidden();
});

test('a synced record can only be looked at', async ({ phone }) => {
  await phone.goHome();
  await openRecord(phone, '已同步', regular);
  const form = new InstallForm(phone, 'eqm24HInsMessFrm');
  await expect(photoNames(form)).toHaveCount(2);
  await expect(form.screen.getByRole('button', { name: '确认修改' })).toBeDisabled();
  await expect(form.screen.getByRole('button', { name: '删除照片' })).toHaveCount(0);
  for (const field of ['请输入设备类型', '请输入设备品牌']) {
    // `force` taps without waiting for the field to become ready for it, which a read-only field
    // may never be.
    await form.field(field).click({ force: true });
  }
  // That nothing opens can't be waited for, so a search window gets some time to appear before its
  // absence is checked.
  await phone.page.waitForTimeout(300);
  await expect(phone.page.locator('iframe[name$="SearchWin"]')).toHaveCount(0);
  await phone.pressBack();

  // What was never told isn't asked for.
  const records = new Records(phone);
  await records.filter('设备类型', '非主机设备');
  await records.edit(/室内消火栓/);
  const caliber = phone.screen('hostEqmMessFrm').getByLabel('栓口口径');
  await expect(caliber).toHaveValue('');
  // The field is empty and its text colour fully transparent, so it shows no request to fill it
  // in.
  await expect(caliber).toHaveCSS('color', 'rgba(0, 0, 0, 0)');
});

test('a device is registered at a shop, and its record corrected', async ({ phone }) => {
  await phone.goHome();
  const form = new InstallForm(phone, 'eqmSmallInsMessFrm');
  await form.open('天鹅湖社区沿街商铺', '864120051000009');
  await form.submit();
  await expect(phone.shown('请选择商铺/住宅')).toBeVisible();
  await form.field('请输入商铺/住宅名称').click();
  const shops = phone.screen('hostSmallEqmSearchFrm');
  await shops.locator('.list .van-cell').first().click();
  await expect(form.field('请输入商铺/住宅名称')).not.toHaveValue('');
  await form.pick({ 设备类型: '独立式感烟火灾探测器', 设备品牌: '明烁', 设备型号: 'MS-YG210' });
  await form.field('具体位置').fill('收银台上方');
  await form.submit();
  await phone.screen('eqmInstallSuccFrm').getByRole('button', { name: '返回继续安装' }).click();

  const [{ fields }] = await phone.backend.received('addInstallRecord');
  // Checks the order of the first sixteen fields only; what follows them is left open.
  expect(fields.slice(0, 16).map(([name]) => name)).toEqual([
    ...['operationModule', 'operatorName', 'createMonitorObject', 'unitId', 'unitName'],
    ...['sourceId', 'controlHost', 'deviceTypeId', 'locationId', 'deviceAddress', 'userId'],
    ...['userName', 'model', 'brand', 'alarmCall', 'airSwitchAcValue'],
  ]);

  // The next device there is likely of the same kind.
  await form.enter('天鹅湖社区沿街商铺', '864120051013705');
  await expect(form.field('请输入设备型号')).toHaveValue('MS-YG210');
  await phone.screen('eqmSmallInsMessWin').getByRole('button', { name: '返回' }).click();
  await phone.screen('iotIndexWin').getByRole('button', { name: '返回' }).click();

  // Opens the record that the registration above has just created.
  await openRecord(phone, '未同步', smallPlace);
  const editor = new InstallForm(phone, 'eqmSmallUpMessFrm');
  await expect(editor.field('请输入商铺/住宅名称')).not.toHaveValue('');
  await editor.field('具体位置').fill('门口');
  await editor.submit();
  await phone.screen('eqmUpdateSuccFrm').getByRole('button', { name: '返回继续修改' }).click();
  // Here the same button leads back to the editor, which must show the corrected position, whereas
  // a regular record's success page leads to the list.
  await expect(editor.field('具体位置')).toHaveValue('门口');
});
