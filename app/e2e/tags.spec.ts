/*
 * Walks electronic tags from registration through correction, listing, deletion and search by ID.
 * TagForm and Records move through the screens, while the tests check what the installer sees and
 * read back the requests that went out. Answers that a test replaces, to be late, lost or
 * different, are set before the step that asks for them. The lists of requests build up during a
 * test, so their number and order are checked as well as their content.
 */
import { photo } from './installForm.ts';
import { expect, test } from './phone.ts';
import { Records } from './recordsPage.ts';
import { TagForm } from './tagForm.ts';

test('a patrol tag is registered at a unit with plan pictures, and the next one follows', async ({
  phone,
}) => {
  await phone.goHome();
  const form = new TagForm(phone, 'bleEqmFrm');
  await form.open('望江商务大厦', '巡检巡查');
  await expect(form.id).toBeDisabled();
  await form.choose('云哨 YS-B12');
  await form.id.fill('AB:CD:EF:12:34');
  // Filling leaves the focus in the field, so it has to be left before the message is expected.
  // The value has ten letters and digits plus four colons, wrong both in length and in signs.
  await form.id.blur();
  await expect(phone.shown('请输入大小写字母或数字一共12位')).toBeVisible();
  await form.id.fill('ABCDEF123456');
  await form.pick({ 楼栋: 'A座', 楼层: '1层' });
  await form.field('具体位置').fill('东侧楼梯间');
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark();
  await form.takePhoto(0, photo);
  await form.submit();
  await phone.screen('bleInstallSuccFrm').getByRole('button', { name: '返回继续登记' }).click();

  const [{ fields }] = await phone.backend.received('addPatrolTag');
  const { longitude, latitude, ...others } = Object.fromEntries(fields);
  expect(others).toEqual({
    viewBluetoothId: 'ABCDEF123456',
    deviceTypeId: '06010000',
    deviceTypeName: '室内消火栓',
    deviceName: '室内消火栓',
    buildId: '1001-1',
    buildName: 'A座',
    floorId: '1001-1-2',
    floorName: '1层',
    deviceAddress: '东侧楼梯间',
    model: 'YS-B12',
    manufacturer: '云哨',
    unitId: '1001',
    operatorId: '10001',
    operatorName: 'demo',
    imageUrl: expect.stringMatching(/^1001\/\d+\.jpg$/),
  });
  // The smaller one above zero means both are. A missing coordinate becomes NaN, which Math.min
  // passes on, and the comparison then fails.
  expect(Math.min(Number(longitude), Number(latitude))).toBeGreaterThan(0);

  // The next one is of the same model, on the same floor.
  await expect(form.field('请输入楼层')).toHaveValue('1层');
  // ID, position and photo belong to one tag and are gone; model and floor stay. The second tag is
  // sent without a photo, so none is required.
  await expect(form.id).toHaveValue('');
  await expect(form.field('具体位置')).toHaveValue('');
  await expect(form.screen.getByRole('button', { name: '删除照片' })).toHaveCount(0);
  await form.id.fill('ABCDEF654321');
  await form.field('具体位置').fill('西侧楼梯间');
  await form.mark();
  await form.submit();
  await expect(phone.screen('bleInstallSuccFrm').getByText('提交成功')).toBeVisible();
  // The photo of the first stays with its record.
  expect(await phone.backend.received('deletePhoto')).toHaveLength(0);
});

test('a patrol tag is registered at a unit on the indoor map', async ({ phone }) => {
  await phone.goHome();
  const form = new TagForm(phone, 'bleEqmFrm');
  await form.open('滨湖国际广场', '巡检巡查');
  await form.choose('云哨 YS-B8');
  // The code is typed by hand here, and Enter passes it to the ID field. This model takes eight
  // signs, where YS-B12 above asks for twelve.
  await form.screen.getByRole('button', { name: '扫一扫' }).click();
  await phone.page.getByPlaceholder('手动输入编码').fill('ABCD1234');
  await phone.page.keyboard.press('Enter');
  await expect(form.id).toHaveValue('ABCD1234');
  await form.pick({ 楼栋: '2号楼' });
  await expect(form.field('请输入楼层')).toHaveValue('1层');
  await form.field('具体位置').fill('走廊');
  await form.submit();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.mark();
  await form.submit();
  await expect(phone.screen('bleInstallSuccFrm').getByText('提交成功')).toBeVisible();
  const [{ fields }] = await phone.backend.received('addPatrolTag');
  const { longitude, latitude } = Object.fromEntries(fields);
  // Degrees couldn't pass these bounds, as a longitude ends at 180, so the scale of the point is
  // checked along with its presence.
  expect(Number(longitude)).toBeGreaterThan(1.2e7);
  expect(Number(latitude)).toBeGreaterThan(3e6);
});

test('a label is bound to a device of the floor', async ({ phone }) => {
  await phone.goHome();
  const form = new TagForm(phone, 'blePollFrm');
  await form.open('望江商务大厦', '设备标签');
  await form.choose('明烁 MS-L6');
  await form.id.fill('LABEL6');
  await form.submit();
  await expect(phone.shown('请关联设备')).toBeVisible();
  await form.pick({ 楼栋: 'A座', 楼层: '1层' });
  await form.screen.getByRole('button', { name: '关联设备' }).click();

  const devices = phone.screen('selectRelevancyEqmFrm');
  await expect(devices.getByText('手提式干粉灭火器')).toBeVisible();
  await devices.getByPlaceholder('关键字检索设备类型').click();
  const types = phone.screen('selectDeviceTypeFrm');
  const search = types.getByPlaceholder('请输入关键字检索设备类型');
  await search.fill('无此');
  await expect(types.getByText('暂无数据')).toBeVisible();
  // A single sign isn't searched for: the list stays.
  await search.fill('');
  // Typing sign by sign passes through 室 alone, which filling in one go would skip.
  await search.pressSequentially('室内');
  await types.getByText('消火栓系统').click();
  await types.getByText('室内消火栓', { exact: true }).click();
  await expect(devices.getByText('手提式干粉灭火器')).toHaveCount(0);
  await devices.getByText('西侧楼梯间').click();
  await expect(form.screen.getByText('消火栓系统-室内消火栓')).toBeVisible();
  // A request is a list of name and value pairs, and the pattern takes the value of the first
  // pair. Opening the page accounts for the first '', emptying the field for the second.
  const searched = (await phone.asked('deviceTypeTree')).map(([[, text]]) => text);
  expect(searched).toEqual(['', '无此', '', '室内']);

  await form.submit();
  await phone.screen('bleInstallSuccFrm').getByRole('button', { name: '返回继续登记' }).click();
  const [{ fields }] = await phone.backend.received('bindLabel');
  expect(Object.fromEntries(fields)).toEqual({
    id: expect.stringMatching(/^\d+$/),
    bluetoothModelId: 'MS-L6',
    viewBluetoothId: 'LABEL6',
    operatorId: '10001',
    operatorName: 'demo',
    imageUrl: '',
  });
  await expect(form.screen.getByRole('button', { name: '关联设备' })).toBeVisible();
  // A label has no point of its own.
  expect(await phone.asked('floor')).toHaveLength(0);
});

for (const [use, window, change] of [
  ['巡检巡查', 'bleEditEqm', 'updatePatrolTag'],
  ['设备标签', 'bleEditPoll', 'updateLabel'],
] as const) {
  test(`a record is corrected, and keeps its photo until then: ${use}`, async ({ phone }) => {
    await phone.goHome();
    const records = new Records(phone, 'finished_frm');
    const form = new TagForm(phone, `${window}Frm`);
    const photos = form.screen.locator('img[src*="attaImage"]');
    const back = phone.screen(window).getByRole('button', { name: '返回' });
    await records.open('电子标签');
    await records.filter('标签用途', use);
    await phone.backend.answer('tagDetail', { hangUp: true, times: 1 });
    await records.edit('望江商务大厦');
    await expect(phone.shown('发生未知错误')).toBeVisible();
    // With the record lost, this press fetches it instead of sending: there is a photo to delete
    // afterwards, and no change request is found below.
    await form.submit();
    await form.screen.getByRole('button', { name: '删除照片' }).click();
    await expect(photos).toHaveCount(0);
    // Leaving without submitting drops the deletion, which so far exists in the form alone.
    await back.click();
    expect(await phone.backend.received('deletePhoto')).toHaveLength(0);
    expect(await phone.backend.received(change)).toHaveLength(0);

    await records.edit('望江商务大厦');
    // inputValue doesn't wait for a record to load. The photo is awaited first, or an empty ID
    // could be read.
    await expect(photos).toHaveCount(1);
    const id = await form.id.inputValue();
    // Keeps the length: an ID ending in 17 would end in 1X. One that doesn't end in 7 would stay
    // unchanged, and the card with X expected at the end wouldn't come from this edit.
    await form.id.fill(id.replace(/7$/, 'X'));
    await form.screen.getByRole('button', { name: '删除照片' }).click();
    await form.submit();
    await phone.screen('bleInstallSuccFrm').getByRole('button', { name: '返回继续登记' }).click();
    await expect(form.id).toHaveValue(id.replace(/7$/, 'X'));
    await expect(photos).toHaveCount(0);
    await expect.poll(() => phone.backend.received('deletePhoto')).toHaveLength(1);
    await back.click();
    // The text of a card can run on from the ID into its button, so X either ends it or stands
    // right before 删除.
    await expect(records.cards.filter({ hasText: /X$|X删除/ })).toHaveCount(1);
  });
}

test('the tab lists one use and state at a time; its filters hold while a record is deleted', async ({
  phone,
}) => {
  await phone.goHome();
  const records = new Records(phone, 'finished_frm');
  // Holds back the list of patrol tags, with which the tab opens, so that the labels chosen next
  // overtake it.
  await phone.backend.answer('patrolTagRecords', { late: 1000, times: 1 });
  await records.open('电子标签');
  await records.filter('标签用途', '设备标签');
  await records.filter('图纸标点', '已标点');
  await phone.pickUnit(records.list, '庐州第一医院');
  await records.expectAsked('labelRecords', { isPoint: '1', unitId: '1003', pageSize: '25' });
  await expect(records.cards.first()).toContainText('庐州第一医院');
  // The late answer to the first question changes nothing.
  await phone.page.waitForTimeout(1000);
  await expect(records.cards.first()).toContainText('标签用途:设备标签');

  const before = await records.cards.count();
  await records.remove('确认删除');
  await expect(phone.shown('删除成功')).toBeVisible();
  await expect(records.cards).toHaveCount(before - 1);
  await records.expectAsked('labelRecords', { isPoint: '1', unitId: '1003' });
  expect(await phone.backend.received('deleteLabel')).toHaveLength(1);

  // Another state starts again with patrol tags and no unit, whereas the deletion above kept the
  // filters.
  await records.choose('审核未通过');
  await expect(records.cards.first()).toContainText('标签用途:巡检巡查');
  await expect(records.list.getByPlaceholder('业主单位')).toHaveValue('');
  await phone.backend.answer('failedRecordCount', { data: 0 });
  await records.remove('确认删除');
  await expect(records.hub.locator('#chakanjilu-dot1')).toBeHidden();

  await records.choose('已同步');
  await expect(records.cards.first().getByRole('button')).toHaveCount(1);
  await expect(records.cards.first().getByRole('button')).toBeDisabled();
  // A label's record opens, to be looked at.
  await records.filter('标签用途', '设备标签');
  await records.edit(/设备标签/);
  const label = phone.screen('bleEditPollFrm');
  // Without exact, 删除照片 would match too. Waiting here also gives the last check its worth, since a
  // page still empty has none of those buttons either.
  await expect(label.getByRole('button', { name: '照片', exact: true })).toBeVisible();
  await expect(label.getByRole('button', { name: '提交' })).toBeDisabled();
  await expect(label.getByRole('button', { name: /扫一扫|更换设备|清除|删除照片/ })).toHaveCount(0);
});

test('tags of all uses and states are found by their ID', async ({ phone }) => {
  await phone.goHome();
  const records = new Records(phone, 'finished_frm');
  await records.open('电子标签');
  await records.list.getByPlaceholder('标签ID查询').click();
  const search = phone.screen('selectBleForIDFrm');
  const cards = search.locator('article');
  await expect(cards.filter({ hasText: '设备标签' }).first()).toBeVisible();
  const input = search.getByLabel('标签ID');
  // Five signs are typed, but the questions listed below begin with L100: one to three signs
  // aren't searched for.
  await input.pressSequentially('L1001');
  await expect(cards.first()).toContainText('标签ID:L1001');
  await expect(cards.filter({ hasText: '巡检巡查' })).toHaveCount(0);
  // Safari takes what was composed out of the field before it puts it in for good.
  await input.evaluate((field: HTMLInputElement) => {
    // The value is saved before the next step empties the field. Neither the passing emptiness nor
    // the same ID put back may cause a question, or the list below would have more entries.
    const { value } = field;
    const put = (text: string, inputType: string) => {
      field.value = text;
      // Chromium makes no input event of a kind that it doesn't know.
      field.dispatchEvent(Object.assign(new Event('input', { bubbles: true }), { inputType }));
    };
    field.dispatchEvent(new Event('compositionstart'));
    put('', 'deleteCompositionText');
    put(value, 'insertFromComposition');
    field.dispatchEvent(new Event('compositionend'));
  });
  await input.fill('L1001-');
  await expect(phone.shown('请输入大小写字母加数字')).toBeVisible();
  // Keyboards of phones compose what is typed. Pinyin is no ID yet.
  const keyboard = await phone.page.context().newCDPSession(phone.page);
  await input.fill('');
  // Each round replaces the whole composed text. L1001 and L10011 are searched for while still
  // being composed; ling'yi, with its apostrophe, isn't.
  for (const text of ['L1001', "ling'yi", 'L10011']) {
    const cursor = { selectionStart: text.length, selectionEnd: text.length };
    await keyboard.send('Input.imeSetComposition', { text, ...cursor });
  }
  await expect.poll(async () => (await phone.lastAsked('findTags')).viewBluetoothId).toBe('L10011');
  const asked = (await phone.asked('findTags')).map(([[, text]]) => text);
  expect(asked).toEqual(['', 'L100', 'L1001', '', 'L1001', 'L10011']);

  // What the service doesn't know is null, and it has states that are its own affair.
  const place = { unitId: '1001', buildName: 'A座', floorName: null, deviceAddress: null };
  const deviceInfo = { ...place, deviceId: 'D1', unitName: '望江商务大厦', frid: null };
  const found = { id: 'R1', createTime: null, operationModule: 6, recordStatus: 0, deviceInfo };
  const answer = { data: [found, { ...found, id: 'R2', recordStatus: 4 }] as never };
  await phone.backend.answer('findTags', answer);
  await input.fill('');
  // An array of one pattern demands exactly one card, though two records went in that differ in id
  // and recordStatus: state 4 isn't shown. The null frid reads as a dash, and the null floor and
  // position add nothing after A座.
  await expect(cards).toHaveText([/望江商务大厦创建标签用途:设备标签安装位置:A座标签ID:-删除记录/]);
});
