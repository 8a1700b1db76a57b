/*
 * Plays the form that wants a device linked to its sensor, and checks what comes back from picking
 * a device or registering a new one. Each test starts in the home window, where an Opener hands
 * over the sensor's place as page parameters. The tests then work in the opened pages, found by
 * frame name, and read the result either from the event that the Opener noted or from the fields
 * that the back end received. A prepared answer has to be in place before the window opens,
 * because the pages ask for their data as they load.
 */
import type { MonitoredObjectRequest } from '../contracts/index.ts';
import type { MonitoredObject } from '../services/index.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';
import { PointPage } from './pointPage.ts';

/** A sensor for hydrants on the ground floor of a unit with plan pictures. */
const sensor: MonitoredObjectRequest = {
  unitId: '1001',
  deviceTypeId: '19020000',
  buildId: '1001-1',
  floorId: '1001-1-2',
  deviceAddress: '东侧楼梯间',
  monitoringObject: '',
  longitude: '',
  latitude: '',
  mapx: '',
  mapy: '',
  winName: Opener.window,
};

/**
 * The two records have gaps in different places: the first has no model, the second no type name.
 * The remark is a field that the service's type doesn't know, and it has to reach the caller all
 * the same.
 */
const hydrants: (MonitoredObject & { remark?: string })[] = [
  { deviceId: 'D1', deviceTypeName: '室内消火栓', brand: '中恒', deviceAddress: '西侧楼梯间' },
  { deviceId: 'D2', brand: '中恒', model: 'ZH-1', deviceAddress: '走廊', remark: '新' },
];

/**
 * Fields in the request replace those of the sensor, so a test names just what differs. An empty
 * page stands for the newer picker; another page can be loaded under the same window name.
 */
async function openPicker(phone: Phone, request: Partial<MonitoredObjectRequest> = {}, page = '') {
  const opener = new Opener(phone);
  // Listening comes before opening, since this call also creates the list that answer() reads.
  await opener.takes([], ['monitorSelect']);
  await opener.open(
    'monitorSelectWin',
    { ...sensor, ...request },
    page || 'monitorSelect/monitorSelectWin',
  );
  return { opener, picker: phone.screen('monitorSelectFrm') };
}

/** The caller's window is on top again. */
const expectAllClosed = (phone: Phone) =>
  expect(phone.page.locator('iframe[name$="onitorWin"], iframe[name$="SelectWin"]')).toHaveCount(0);

test.beforeEach(({ phone }) => phone.goHome());

test('the object linked so far is ticked, but only a tap chooses', async ({ phone }) => {
  // Both pickers are told of D1 as the linked object, so the ticks differ by the picker and not by
  // the data.
  await phone.backend.answer('monitoredObjects', { data: hydrants });
  const { opener, picker } = await openPicker(phone, { monitoringObject: 'D1' });
  await expect(picker.getByRole('radio').first()).toBeChecked();
  // The radio is ticked and the button still asks for a choice: the tick shows the present link
  // and doesn't count as one.
  await expect(picker.getByRole('button', { name: '请选择设备' })).toBeDisabled();
  await picker.getByText('西侧楼梯间').click();
  await expect(picker.getByRole('button', { name: '确认选中' })).toBeEnabled();
  await picker.getByText('走廊').click();
  await picker.getByRole('button', { name: '确认选中' }).click();
  // The whole record comes back, remark included, with the caller's winName added as askedBy. The
  // second tap replaced the first, so it is D2.
  const answer = { ...hydrants[1], askedBy: Opener.window };
  expect(await opener.answer()).toEqual(['monitorSelect', answer]);
  await expectAllClosed(phone);
});

test('the older picker ticks nothing and chooses by its radio buttons', async ({ phone }) => {
  await phone.backend.answer('monitoredObjects', { data: hydrants });
  // The window name is the same as before; the third argument loads the older page in it.
  const { picker } = await openPicker(phone, { monitoringObject: 'D1' }, 'monitorSelectWin');
  await picker.getByText('走廊').click();
  // A tap on the row's text doesn't choose here, unlike in the newer picker. The radio itself has
  // to be tapped.
  await expect(picker.getByRole('radio', { checked: true })).toHaveCount(0);
  await picker.getByRole('radio').last().click();
  await expect(picker.getByRole('button', { name: '确认选中' })).toBeEnabled();
});

test('a new device is filled in, registered and linked', async ({ phone }) => {
  // Null in place of a list has to read as an empty one, from which a new device can still be
  // added.
  await phone.backend.answer('monitoredObjects', { data: null });
  const { opener, picker } = await openPicker(phone);
  await expect(picker.getByText('暂无数据')).toBeVisible();
  await picker.getByRole('button', { name: '添加新设备并关联' }).click();

  const form = phone.screen('addNewMonitorFrm');
  const submit = form.getByRole('button', { name: '提交' });
  await expect(form.getByLabel('设备类型')).toHaveValue('室内消火栓');
  await expect(form.getByLabel('楼层')).toHaveValue('1层');

  // Each submit names the first thing that is missing: the point, then the brand, then the channel
  // number. Every gap is filled before the next submit, so the order of the checks is tested too.
  await submit.click();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await form.getByRole('button', { name: '图纸标点' }).click();
  await new PointPage(phone).mark();

  await submit.click();
  await expect(phone.shown('请选择设备品牌')).toBeVisible();
  for (const [field, choice] of [
    ['设备品牌', '中恒'],
    ['设备型号', 'ZH-0601B'],
  ]) {
    await form.getByLabel(field).click();
    // Brand and model are chosen in the same search frame, one after the other.
    await phone.screen('hostEqmSearchFrm').getByText(choice).click();
    await expect(form.getByLabel(field)).toHaveValue(choice);
  }

  await submit.click();
  await expect(phone.shown('请输入通道号')).toBeVisible();
  // The keys are typed one by one, as the field cuts the input while it grows: of 123, the request
  // below carries 12.
  await form.getByLabel('通道号').pressSequentially('123');
  await form.getByLabel('栓口口径').selectOption('DN80');
  // The date picker offers the current day, so the clock is fixed before it opens. The request
  // then holds 2031-3-5, without leading zeros.
  await phone.page.clock.setFixedTime('2031-03-05T10:00:00');
  await form.getByLabel('启用日期').click();
  await phone.page.getByRole('button', { name: '确定' }).click();
  // Two quick taps may register one device at most; the length of the received list below proves
  // it.
  await submit.dblclick();

  const [name, answer] = await opener.answer();
  expect(name).toBe('monitorSelect');
  expect(answer).toMatchObject({ brand: '中恒', model: 'ZH-0601B', askedBy: Opener.window });
  await expectAllClosed(phone);
  const sent = await phone.backend.received('addDevice');
  expect(sent).toHaveLength(1);
  // Comparing lists of entries checks the order of the fields as well as their values, which
  // comparing objects would not.
  expect(sent[0].fields).toEqual(
    Object.entries({
      unitId: '1001',
      deviceTypePid: '06000000',
      deviceTypeId: '06010000',
      buildId: '1001-1',
      floorId: '1001-1-2',
      buildName: 'A座',
      floorName: '1层',
      longitude: expect.stringMatching(/^\d{6}/),
      latitude: expect.stringMatching(/^\d{6}/),
      mapx: '',
      mapy: '',
      deviceAddress: '东侧楼梯间',
      createUserId: expect.any(String),
      createUserName: 'demo',
      brand: '中恒',
      model: 'ZH-0601B',
      status: '9',
      channelNum: '12',
      enableDate: '2031-3-5',
      caliber: '3',
    }),
  );
});

test('nothing is registered before the type that is watched is known', async ({ phone }) => {
  // The first question for the type is lost, and later ones are answered as usual.
  await phone.backend.answer('monitorType', { hangUp: true, times: 1 });
  await new Opener(phone).open('addNewMonitorWin', sensor);
  const form = phone.screen('addNewMonitorFrm');
  // The lost question must be the one the page asks on loading. Without this wait, the submit
  // could come before it.
  await expect.poll(async () => (await phone.asked('monitorType')).length).toBe(1);
  await form.getByRole('button', { name: '提交' }).click();
  // The submit has asked for it again, and goes on.
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await expect(form.getByLabel('设备类型')).toHaveValue('室内消火栓');
});

// The form is opened directly, without a picker before it, on a floor of another unit. The tick in
// front of the button's name shows that the point has arrived.
test('on the indoor map the point comes back to the form by its own way', async ({ phone }) => {
  await new Opener(phone).open('addNewMonitorWin', {
    ...sensor,
    unitId: '1002',
    buildId: '1002-1',
    floorId: '1002-1-2',
  });
  const form = phone.screen('addNewMonitorFrm');
  await form.getByRole('button', { name: '图纸标点' }).click();
  await new PointPage(phone).mark();
  await expect(form.getByRole('button', { name: '✓ 图纸标点' })).toBeVisible();
});
