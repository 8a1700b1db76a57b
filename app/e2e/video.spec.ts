/*
 * Follows cameras from registration through their records to the point on an aerial view.
 * VideoForm and Records walk the screens, and the tests compare the requests sent with what was
 * entered; the last two tests open PointPage directly and check the point it hands back. All of
 * them rely on beforeEach for the home window. An answer limited by times is set ahead of the step
 * that is meant to meet it.
 */
import type { PlanPoint } from '../services/index.ts';
import { photo } from './installForm.ts';
import { expect, test } from './phone.ts';
import { PointPage } from './pointPage.ts';
import { Records } from './recordsPage.ts';
import { VideoForm } from './videoForm.ts';

test.beforeEach(({ phone }) => phone.goHome());

test('a camera is registered with what its brand and purposes ask for, and the next one follows', async ({
  phone,
}) => {
  const form = new VideoForm(phone);
  const next = phone.screen('saveSuccessFrm').getByRole('button', { name: '返回继续登记' });
  // What cameras of this kind are asked for is lost on the way: the button asks again.
  await phone.backend.answer('videoChoice', { hangUp: true, times: 1 });
  await form.open('望江商务大厦', '澄观云', '消防通道占用', '消控室值守');
  await expect(form.field('请选择型号')).toBeVisible();
  await form.submit();
  await expect(phone.shown('请填写视频编码')).toBeVisible();
  await form.code.fill('E46694848');
  await form.choose('型号', 'CG-C6');
  await form.choose('消控室名称', 'A座消控室');
  // The line break at the end must not reach the backend: videoPath is expected without it.
  await form.field('请输入播放路径').fill('rtsp://10.1.0.9/live/1\n');
  await form.field('请输入楼层').click();
  await expect(phone.shown('请选择楼栋')).toBeVisible();
  await form.pick({ 楼栋: 'A座', 楼层: '1层' });
  await form.field('具体位置').fill('消控室门口');
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark();
  await form.markOnAerialView();
  await form.takePhoto(0, photo);
  await form.submit();
  await next.click();

  // Unlike the tag form, this one keeps the photo for the next record, so it is deleted and taken
  // anew. Everything else but the code stays, which is why the second request is expected to equal
  // the first except for videoCode and imageUrl.
  await form.code.fill('E46694849');
  await form.screen.getByRole('button', { name: '删除照片' }).click();
  await form.takePhoto(0, photo);
  await form.submit();
  await expect(next).toBeVisible();
  // The photo of the first stays with its record.
  expect(await phone.backend.received('deletePhoto')).toHaveLength(0);

  const [first, second] = (await phone.asked('addVideo')).map(fields => Object.fromEntries(fields));
  expect(first).toEqual({
    userId: '10001',
    operatorName: 'demo',
    model: 'CG-C6',
    unitId: '1001',
    sourceId: 'yingsy',
    factory: '澄观云',
    brand: '澄观云',
    notes: '2,1',
    imageUrl: expect.stringMatching(/^1001\/\d+\.jpg$/),
    videoPath: 'rtsp://10.1.0.9/live/1',
    floorName: '1层',
    floorId: '1001-1-2',
    buildId: '1001-1',
    buildName: 'A座',
    videoAddress: '消控室门口',
    deviceAddress: '消控室门口',
    latitude: expect.stringMatching(/^\d{6}/),
    longitude: expect.stringMatching(/^\d{6}/),
    videoLongitude: expect.stringMatching(/^\d{6}/),
    videoLatitude: expect.stringMatching(/^\d{6}/),
    firecontrolroomId: '1001-1-C',
    videoCode: 'E46694848',
  });
  expect(second).toEqual({ ...first, videoCode: 'E46694849', imageUrl: expect.any(String) });
  expect(second.imageUrl).not.toBe(first.imageUrl);
});

test('a record is corrected, and keeps its photo when the editor is left', async ({ phone }) => {
  const records = new Records(phone, 'videoInstallRecordFrm');
  const form = new VideoForm(phone);
  const photos = form.screen.locator('img[src*="attaImage"]');
  const back = phone
    .screen('videoDeviceRegistrationWin')
    .getByRole('button', { name: '返回', exact: true });
  await records.open('视频设备');
  await phone.backend.answer('videoDetail', { hangUp: true, times: 1 });
  await records.edit('望江商务大厦');
  await expect(phone.shown('发生未知错误')).toBeVisible();
  // The record was lost, so this press loads it again; the photo deleted next is the proof.
  // Leaving the editor then forgets that deletion.
  await form.submit();
  await form.screen.getByRole('button', { name: '删除照片' }).click();
  await expect(photos).toHaveCount(0);
  await back.click();
  expect(await phone.backend.received('deletePhoto')).toHaveLength(0);

  await records.edit('望江商务大厦');
  await expect(photos).toHaveCount(1);
  await form.field('请输入播放路径').fill('rtsp://10.1.0.9/live/2');
  await form.submit();
  await expect(phone.shown('登记成功')).toBeVisible();
  await expect(phone.page.locator('iframe[name="videoDeviceRegistrationWin"]')).toHaveCount(0);
  const [fields] = (await phone.asked('updateVideo')).map(sent => Object.fromEntries(sent));
  expect(fields).toMatchObject({
    videoPath: 'rtsp://10.1.0.9/live/2',
    deviceTypeId: '17010000',
    notes: expect.stringMatching(/^\d$/),
    recordId: expect.stringMatching(/^R\d+$/),
    userId: '10001',
    imageUrl: expect.stringMatching(/^1001\//),
  });
  expect(fields.deviceAddress).toBe(fields.videoAddress);

  await phone.backend.answer('videoChoice', { data: { isAerialView: 1 } });
  await records.choose('已同步');
  await records.edit('望江商务大厦');
  // Waiting for the photo shows that the record has loaded. Until then the next check would pass
  // for the wrong reason, with no buttons there yet.
  await expect(photos).toHaveCount(1);
  await expect(form.screen.getByRole('button', { name: /提交|删除照片/ })).toHaveCount(0);
  // The form has a mark button for the plan as well; the one for the aerial view comes last.
  await form.screen.getByRole('button', { name: '图纸标点' }).last().click();
  const aerialView = phone.screen('aerialViewFrm');
  await expect(aerialView.locator('.map canvas').first()).toBeVisible();
  await expect(aerialView.getByRole('button', { name: '确认标点' })).toHaveCount(0);
});

test('a stored camera keeps its position in words, unless it has none', async ({ phone }) => {
  const records = new Records(phone, 'videoInstallRecordFrm');
  const form = new VideoForm(phone);
  await records.open('视频设备');
  // 大厅 makes !videoAddress false, so the field must be locked; null makes it true, and the field
  // must take input. The model is awaited first, because before loading the field says nothing
  // about the record.
  for (const videoAddress of ['大厅', null]) {
    const videoDeviceInfo = { id: '7', model: 'CG-C6', videoAddress };
    const data = { id: 'R1', unitId: '1001', recordStatus: 0, videoDeviceInfo } as never;
    await phone.backend.answer('videoDetail', { data, times: 1 });
    await records.edit('望江商务大厦');
    await expect(form.field('请选择型号')).toHaveValue('CG-C6');
    await expect(form.field('具体位置')).toBeEditable({ editable: !videoAddress });
    await phone.pressBack();
  }
});

test('the tab filters in every state, grows by pages and deletes', { tag: '@oldest' }, async ({
  phone,
}) => {
  const records = new Records(phone, 'videoInstallRecordFrm');
  await records.open('视频设备');
  await expect(records.cards).toHaveCount(15);
  await records.scrollDown();
  // Counting starts at 0, so this is the sixteenth card, the first beyond the opening page of 15.
  await expect(records.cards.nth(15)).toBeAttached();

  // The slow answer belongs to the first filter. Brand and unit are chosen meanwhile, and its rows
  // must not replace theirs.
  await phone.backend.answer('videoRecords', { late: 1000, times: 1 });
  await records.filter('图纸标点', '已标点');
  await records.list.getByPlaceholder('视频品牌').click();
  await phone.screen('eqmSysSearchFrm').getByText('衡目').click();
  await phone.pickUnit(records.list, '庐州第一医院');
  const filter = { isPoint: '1', sourceId: 'hkws', unitId: '1003' };
  await records.expectAsked('videoRecords', { ...filter, recordStatus: '0', pageNO: '1' });
  await expect(records.cards.first()).toContainText('视频标识:rtsp');
  const before = await records.cards.count();
  await records.remove('确认删除');
  await expect(phone.shown('删除成功')).toBeVisible();
  await expect(records.cards).toHaveCount(before - 1);

  // The filters carry over to another state, and just recordStatus changes from 0 to 2. The tab of
  // tags drops its unit here.
  await records.choose('审核未通过');
  await records.expectAsked('videoRecords', { ...filter, recordStatus: '2', pageNO: '1' });
});

// The picture is 400 by 300 pixels and a pixel counts 1000. Longitude runs from 0 at the left to
// 400000 at the right, latitude from 0 at the bottom up to 300000 at the top, against the usual
// direction of screen coordinates.
for (const { corner, longitude, latitude } of [
  { corner: 'upper left', longitude: 0, latitude: 300_000 },
  { corner: 'lower right', longitude: 400_000, latitude: 0 },
]) {
  test(`the ${corner} corner of an aerial view gives its pixels`, async ({ phone }) => {
    const picture = await phone.page.evaluate(() => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 400, height: 300 });
      canvas.getContext('2d')?.fillRect(0, 0, 400, 300);
      return canvas.toDataURL('image/jpeg').split(',')[1];
    });
    const body = Buffer.from(picture, 'base64');
    // Has to be in place before the page opens and asks for the picture. The star at the end lets
    // a query follow the name.
    await phone.page.route('**/nkt.jpg*', route =>
      route.fulfill({ contentType: 'image/jpeg', body }),
    );
    const page = new PointPage(phone, 'aerialViewWin');
    await page.openAerialView('/image/floorImage/1001/nkt.jpg');
    await page.expectWidth(327);
    const { left, top, right, bottom } = await page.drawn();
    // The expected values choose the corner: 0 is falsy, so longitude 0 means left and latitude 0
    // means bottom.
    await page.tap(longitude ? right : left, latitude ? top : bottom);
    const { name, point } = await page.answer<PlanPoint>();
    expect(name).toBe('setVideoPoint');
    // What one pixel of the screen is worth: drawn 327 wide, the picture gives 400000 / 327, about
    // 1223. A tap can't be more exact than that, so the answer may be off by less than one such
    // pixel.
    const pixel = 400_000 / (right - left);
    expect(Math.abs(Number(point.longitude) - longitude)).toBeLessThan(pixel);
    expect(Math.abs(Number(point.latitude) - latitude)).toBeLessThan(pixel);
  });
}
