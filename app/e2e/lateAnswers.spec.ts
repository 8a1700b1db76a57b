/*
 * Leaves windows while a request is still open, or loses its answer, and checks what happens
 * afterwards. The pattern is to hold or cut off an answer, act, wait until the request was really
 * made, go back, and then release. A late answer may show a message or refresh a list, but it must
 * not change a form or send another record.
 */
import { InstallForm } from './installForm.ts';
import { expect, type Phone, test } from './phone.ts';
import { openRecord, regular } from './recordsPage.ts';

test.beforeEach(({ phone }) => phone.goHome());

const goBack = (phone: Phone, window: string) =>
  phone.screen(window).getByRole('button', { name: '返回' }).click();

/** The form of a device with everything but its point, which the unit's floors without a plan don't need. */
async function fillIn(phone: Phone) {
  const form = new InstallForm(phone);
  await form.open('望江商务大厦', '864120051000009');
  await form.pick({
    设备类型: '独立式感烟火灾探测器',
    设备品牌: '明烁',
    设备型号: 'MS-YG200',
    楼栋: 'A座',
    楼层: '屋顶机房层',
  });
  await form.field('具体位置').fill('配电间');
  return form;
}

test('a picker that was left hands nothing over; what it had sent in is told', async ({
  phone,
}) => {
  const form = new InstallForm(phone);
  await form.open('望江商务大厦', '864120051000009');
  await form.pick({ 设备类型: '独立式感烟火灾探测器' });
  await form.field('请输入设备品牌').click();
  await phone.screen('hostEqmSearchFrm').getByRole('button', { name: '新增' }).click();
  const creation = phone.screen('hostEqmNewBrandAndModelFrm');
  await creation.getByLabel('设备品牌').fill('新牌');
  // Held so that the window can be left while the new brand is still being created.
  await phone.backend.answer('addBrandOrModel', { held: true });
  await creation.getByRole('button', { name: '创建并返回' }).click();
  await goBack(phone, 'hostEqmNewBrandAndModelWin');
  await phone.screen('hostEqmSearchFrm').getByText('明烁', { exact: true }).click();
  await expect(form.field('请输入设备品牌')).toHaveValue('明烁');
  await phone.backend.release();
  await expect(phone.shown('操作成功')).toBeVisible();
  // Checked once the late success has been shown, when the new brand could have replaced the
  // picked one.
  await expect(form.field('请输入设备品牌')).toHaveValue('明烁');
});

test('a form that was left sends nothing more; what it had sent is told and listed', async ({
  phone,
}) => {
  await test.step('left while the floor’s plan is asked for', async () => {
    // The first request for the floor fails, so submitting has to ask for it again. That second
    // request is held, and the form is left while it is open.
    await phone.backend.answer('floor', { hangUp: true, times: 1 });
    await phone.backend.answer('floor', { held: true, times: 1 });
    const form = await fillIn(phone);
    await form.submit();
    await expect.poll(async () => (await phone.asked('floor')).length).toBe(2);
    await goBack(phone, 'eqmInsMessWin');
    await phone.backend.release();
    // No request can be waited for when none is expected, so a form that went on sending gets half
    // a second to show it.
    await phone.page.waitForTimeout(500);
    expect(await phone.asked('addInstallRecord')).toHaveLength(0);
    // Leaves the entry too, so that the next step starts from the home window.
    await goBack(phone, 'iotIndexWin');
  });

  await test.step('left while the record is sent', async () => {
    await openRecord(phone, '未同步', regular);
    const editor = new InstallForm(phone, 'eqm24HInsMessFrm');
    await editor.field('具体位置').fill('锅炉房');
    await phone.backend.answer('updateInstallRecord', { held: true, times: 1 });
    await editor.submit();
    await expect.poll(async () => (await phone.asked('updateInstallRecord')).length).toBe(1);
    const listed = async () => (await phone.asked('installRecords')).length;
    // Counted before going back: the return loads the list once, and the late success loads it
    // once more, hence + 1 and + 2.
    const before = await listed();
    await goBack(phone, 'eqm24HInsMessWin');
    await expect.poll(listed).toBe(before + 1);
    await phone.backend.release();
    await expect(phone.shown('操作成功')).toBeVisible();
    await expect.poll(listed).toBe(before + 2);
  });
});

test('an editor sends no record before its photos are known', async ({ phone }) => {
  // The photos fail twice: on opening the form and again on the first submit, which therefore
  // sends no record. The second submit gets them and goes through.
  await phone.backend.answer('recordPhotos', { hangUp: true, times: 1 });
  await phone.backend.answer('recordPhotos', { hangUp: true, late: 1000, times: 1 });
  await openRecord(phone, '未同步', regular);
  const editor = new InstallForm(phone, 'eqm24HInsMessFrm');
  await expect(phone.shown('查询安装图片信息发生错误')).toBeVisible();
  await editor.field('具体位置').fill('锅炉房');
  await editor.submit();
  await expect(phone.shown('查询安装图片信息发生错误')).toBeVisible();
  expect(await phone.asked('updateInstallRecord')).toHaveLength(0);
  await editor.submit();
  await expect(phone.screen('eqmUpdateSuccFrm').getByText('设备信息修改成功')).toBeVisible();
  const [fields] = await phone.asked('updateInstallRecord');
  // Both photos go out with the record although only the place was changed.
  expect(Object.fromEntries(fields)).toMatchObject({
    deviceAddress: '锅炉房',
    fileUrl1: expect.stringMatching(/./),
    fileUrl2: expect.stringMatching(/./),
  });
});

test('a registration whose answer got lost is unknown, and the next tap finds it taken', async ({
  phone,
}) => {
  const form = await fillIn(phone);
  // The request is passed on to the service and just its answer is thrown away: the record may be
  // saved while the phone hears nothing.
  await phone.page.route('**/iot/addInstallRecord', async route => {
    await route.fetch();
    await route.abort();
  });
  await form.submit();
  await expect(phone.shown('提交结果未知，请先查看记录')).toBeVisible();
  // From here on answers get through again, so the second tap learns that the device is
  // registered.
  await phone.page.unroute('**/iot/addInstallRecord');
  await form.submit();
  await expect(phone.screen('eqmInstallSuccFrm').getByText('设备安装保存成功')).toBeVisible();
});
