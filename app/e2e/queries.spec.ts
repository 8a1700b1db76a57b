/*
 * Walks through the pages that look up devices: the quick query, the state of a device from its
 * install form, the re-verify tool and two older pages opened by name. Each test drives the
 * screens as a user would, then compares the fields that reached the backend by means of
 * expectAsked. Answers that are late, refused or cut off are set up on phone.backend before the
 * step that triggers the request, since a limited one is used up by the next requests of that
 * name.
 */
import type { Bridge } from 'platform';
import { InstallForm } from './installForm.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';
import { expectAsked } from './picker.ts';

test.use({ permissions: ['camera'] });

/**
 * Enters the code by hand on the scanning page, so no test depends on what the camera sees.
 */
async function scan({ page }: Phone, code: string) {
  await page.getByPlaceholder('手动输入编码').fill(code);
  await page.getByPlaceholder('手动输入编码').press('Enter');
}

test('the quick query leads from a code to the records of a device, and back to its tab', async ({
  phone,
}) => {
  // Transmits for the control hosts of the hospital: the devices wired to them have its code, too.
  const code = '869053012001003';
  await phone.goHome();
  await phone.screen('home').getByRole('button', { name: '快速查询' }).click();
  const query = phone.screen('fastSelectFrm');
  await query.getByRole('button', { name: '查询' }).click();
  await expect(phone.shown('IMEI/序列号不能为空')).toBeVisible();
  // Some labels end with a line break.
  await query.locator('body').evaluate((_, content) => {
    const { bridgeOf } = parent as unknown as { bridgeOf(page: Window): Bridge };
    // This runs inside the frame of the query, so window is that page and the bridge replaced is
    // its own. The scan then succeeds at once with the given content, and the field must show the
    // code without the line break.
    bridgeOf(window).scanner.open = async () => ({ eventType: 'success', content });
  }, `${code}\r\n`);
  await query.getByRole('button', { name: '扫一扫' }).click();
  await expect(query.getByLabel('设备序列号')).toHaveValue(code);
  await query.getByPlaceholder('请选择设备厂家').click();
  await phone.screen('eqmSysSearchFrm').getByText('云哨').click();
  await expect(query.getByPlaceholder('请选择设备厂家')).toHaveValue(/云哨/);
  await query.getByRole('button', { name: '查询' }).click();

  const choice = phone.screen('fastEqmSelectFrm');
  await choice.getByRole('searchbox').fill('220室');
  const rows = choice.getByRole('button').filter({ hasText: '安装位置' });
  // The array demands exactly three rows, and the anchored pattern covers the whole text of each.
  await expect(rows).toHaveText(Array(3).fill(/^楼栋门诊楼楼层2层设备类型.+安装位置220室$/));
  const known = { controlHost: code, sourceId: 'YS' };
  const page = { pageNo: '1', pageSize: '25' };
  await expectAsked(phone, 'queriedDevices', { ...page, deviceAddress: '220室', ...known });
  // A list that is tapped before the device is known waits for it.
  await phone.backend.answer('queriedDetail', { late: 1500 });
  await rows.nth(1).click();

  const device = phone.screen('fastEqmMessageFrm');
  const lists = [
    ['火警记录', 'fastEqmFireFrm', /^火警时间2.+火警描述/],
    ['预警记录', 'fastEqmPredictFrm', /^预警时间2.+预警描述/],
    ['故障记录', 'fastEqmFaultFrm', /^故障时间2.+故障描述/],
    ['异常记录', 'fastEqmAbnormalFrm', /^异常时间2.+异常描述/],
    ['离在线记录', 'fastEqmOnlineFrm', /^2.+[离在]线$/],
    ['报文记录(最近20条)', 'fastEqmMesFrm', /^原始报文.+报文状态正常报文含义信号.+报文发生时间2/],
    ['动作信号(含复位、主备电等)', 'fastEqmActionFrm', /^动作时间2.+动作描述/],
  ] as const;
  for (const [link, frame, row] of lists) {
    await device.getByText(link, { exact: true }).click();
    await expect(phone.screen(frame).locator('.row').first()).toHaveText(row);
    // The last list stays open because it is scrolled further down.
    if (frame !== 'fastEqmActionFrm') await phone.pressBack();
  }
  // The id comes from the request that the tapped row caused. The page must show the same id, and
  // the lists must ask with it.
  const { deviceId = '' } = Object.fromEntries((await phone.asked('queriedDetail'))[0] ?? []);
  await expect(device.getByText(deviceId, { exact: true })).toBeVisible();
  const unitId = '1003';
  // The lists differ in what they ask with: fires take code, maker, unit and device, online states
  // just unit and device, and packets code and maker with the 20 rows their title promises.
  await expectAsked(phone, 'fireReports', { ...page, ...known, unitId, deviceId });
  await expectAsked(phone, 'onlineReports', { ...page, deviceId, unitId });
  await expectAsked(phone, 'packets', { ...page, pageSize: '20', ...known });
  await phone.scrollDown(phone.screen('fastEqmActionFrm'));
  // Scrolling down asks for a larger first page rather than a second one: pageNo stays 1 while
  // pageSize grows from 25 to 50.
  const larger = { ...page, pageSize: '50' };
  await expectAsked(phone, 'actionReports', { ...larger, unitId, deviceId, ...known });

  await phone.pressBack();
  // Going back from the device skips the list of choices. The query keeps its code, and no window
  // whose name starts with fastEqm is left.
  await phone.screen('fastEqmMessageWin').getByRole('button', { name: '返回' }).click();
  await expect(query.getByLabel('设备序列号')).toHaveValue(code);
  await expect(phone.page.locator('iframe[name^="fastEqm"]')).toHaveCount(0);
});

test('the quick query opens no other device than the one that was looked for', async ({
  phone,
}) => {
  await phone.goHome();
  await phone.screen('home').getByRole('button', { name: '快速查询' }).click();
  const query = phone.screen('fastSelectFrm');
  await query.getByLabel('设备序列号').fill('869053012001003');
  // The first search gets no answer, yet the choice page is there and its search box can ask
  // again.
  await phone.backend.answer('queriedDevices', { hangUp: true, times: 1 });
  await query.getByRole('button', { name: '查询' }).click();
  await expect(phone.shown('发生未知错误')).toBeVisible();
  const choice = phone.screen('fastEqmSelectFrm');
  const place = choice.getByRole('searchbox');
  const rows = choice.locator('.row');
  await place.fill('220室');
  await expect(rows).toHaveCount(3);
  await phone.backend.answer('queriedDevices', { refuse: '查询超时', times: 1 });
  await place.fill('221室');
  await expect(phone.shown('查询超时')).toBeVisible();
  // A refused search leaves the three rows of the former one in place.
  await expect(rows).toHaveCount(3);
  await place.fill('没有这里');
  await expect(choice.getByText('暂无数据')).toBeVisible();
  // So long a page without a device would take to open.
  await phone.page.waitForTimeout(1500);
  // The search box can still be filled, so the empty result has not led on to a device page.
  await place.fill('220室');
  await phone.backend.answer('queriedDetail', { hangUp: true, times: 1 });
  await rows.first().click();

  const device = phone.screen('fastEqmMessageFrm');
  await expect(phone.shown('发生未知错误')).toBeVisible();
  // A lost answer says nothing about the device, so the page must not claim that it was not found.
  await expect(device.getByText('未查询到该设备')).toHaveCount(0);
  await device.getByRole('button', { name: '点击重试' }).click();
  await expect(device.getByText('220室')).toBeVisible();
  const asked = (await phone.asked('queriedDetail')).map(fields => Object.fromEntries(fields));
  // The retry asks for the same device as the first attempt, so there are exactly two requests
  // with one id. An id of 0 would mean that no particular device is known, as when a form asks.
  expect(asked.map(({ deviceId }) => deviceId)).toEqual([asked[0]?.deviceId, asked[0]?.deviceId]);
  expect(asked[0]?.deviceId).not.toBe('0');
});

test('a form asks for the state of its device, which no list has yet', async ({ phone }) => {
  await phone.goHome();
  const form = new InstallForm(phone);
  await form.open('望江商务大厦', '865330071000140');
  const ask = form.screen.getByRole('button', { name: '查询设备状态' });
  const device = phone.screen('fastEqmMessageFrm');
  const goBack = () =>
    phone.screen('fastEqmMessageWin').getByRole('button', { name: '返回' }).click();

  await ask.click();
  await expect(device.getByText('865330071000140')).toBeVisible();
  const known = { controlHost: '865330071000140', sourceId: 'RD' };
  // The form knows the code and the maker but no id, and sends 0 in its place.
  await expectAsked(phone, 'queriedDetail', { ...known, deviceId: '0' });
  // One of the lists has a number for "no unit".
  const page = { pageNo: '1', pageSize: '25' };
  await device.getByText('火警记录').click();
  // Without a unit the fires are asked for with an empty unitId, the actions below with 0.
  await expectAsked(phone, 'fireReports', { ...page, ...known, unitId: '', deviceId: '' });
  await phone.pressBack();
  await device.getByText('动作信号').click();
  await expectAsked(phone, 'actionReports', { ...page, unitId: '0', deviceId: '', ...known });
  await phone.pressBack();
  await goBack();
  await expect(ask).toBeVisible();

  const detector = { deviceTypeId: '19210000' };
  // The first request gets this detector, the following one the refusal.
  await phone.backend.answer('queriedDetail', { data: detector, times: 1 });
  await phone.backend.answer('queriedDetail', { refuse: '设备未知' });
  await ask.click();
  const links = ['火警记录', '故障记录', '异常记录', '离在线记录', '报文记录(最近20条)'];
  // For this type the early warnings and the action signals are left out; the array checks both
  // the number and the order of the links.
  await expect(device.locator('.van-cell')).toHaveText(links);
  await goBack();
  await ask.click();
  await expect(device.getByText('未查询到该设备，可能的原因：')).toBeVisible();
  // A refusal is shown as the page's own explanation, not as a passing message with the backend's
  // text.
  await expect(phone.shown('设备未知')).toHaveCount(0);
  await goBack();
  await expect(ask).toBeVisible();
});

test('the re-verify tool finds a device by its code and corrects what is known of its market', async ({
  phone,
}) => {
  const code = '864120051027408';
  await phone.goHome();
  await phone.screen('homeFrm').getByText('望江商务大厦').click();
  await phone.screen('reviewFrm').getByText('复验工具').click();
  const tool = phone.screen('qrviewFrm');
  await tool.getByText('扫描设备识别码').click();
  // No device of the unit has this code, so the tool stays where it is and can scan again.
  await scan(phone, '1');
  await expect(phone.shown('该单位没有此设备')).toBeVisible();
  await tool.getByText('扫描设备识别码').click();
  await scan(phone, code);

  const device = phone.screen('qrEqmMessageFrm');
  const save = device.getByRole('button', { name: '确认修改' });
  await expect(device.getByLabel('设备序列号')).toHaveValue(code);
  await device.getByLabel('设备状态').selectOption('未安装');
  await device.getByLabel('市场名称').fill('');
  await device.getByLabel('门牌号').fill('');
  // The door number is missing and the telephone number is wrong, too: the door number is
  // complained about first, the telephone once that is filled in. The empty market name is
  // accepted.
  await device.getByLabel('联系电话').fill('12800000000');
  await save.click();
  await expect(phone.shown('门牌号不能为空')).toBeVisible();
  // Quotes, ampersands and angle brackets must reach the backend, and later the summary, as they
  // were typed.
  await device.getByLabel('门牌号').fill('A "12" & 13');
  await save.click();
  await expect(phone.shown('请输入正确的手机号')).toBeVisible();
  await device.getByLabel('联系电话').fill('13800000000');
  await device.getByLabel('备注').fill('<b>钥匙在门卫</b>');
  await save.click();
  await expect(phone.shown('操作成功')).toBeVisible();
  await expectAsked(phone, 'correctMarketDevice', {
    controlHost: code,
    locationAddress: 'A "12" & 13',
    state: '1',
    telephone: '13800000000',
    brand: '明烁',
    remark: '<b>钥匙在门卫</b>',
    unitName: '',
  });
  await phone.pressBack();

  await tool.getByText('查询汇总数据').click();
  const summary = phone.screen('dataSummaryFrm');
  const rows = summary.getByRole('button').filter({ hasText: '市场名称' });
  // The tab sets the state that the list asks for: 未安装 is 1, the value saved above.
  await summary.getByRole('tab', { name: '未安装' }).click();
  await expect(rows.filter({ hasText: code })).toHaveText(
    `市场名称：-设备名称：独立式感温火灾探测器设备序列号：${code}设备状态：未安装门牌号：A "12" & 13`,
  );
  await summary.getByRole('searchbox').fill(code);
  await summary.getByRole('searchbox').press('Enter');
  await expect(rows).toHaveCount(1);
  const page = { pageNo: '1', pageSize: '25' };
  const question = { unitId: '1001', state: '1', ...page, controlHost: code };
  await expectAsked(phone, 'marketDevices', question);
  // Texts and numbers mean the same in the form, but not in the list.
  await phone.backend.answer('findMarketDevice', { data: [{ controlHost: code, state: 0 }] });
  // The state comes as the number 0 here, while the options of the form have texts as values; 0
  // must not pass for a missing state either.
  await rows.click();
  await expect(device.getByLabel('设备状态')).toHaveValue('0');
});

test('the older pages open by name', async ({ phone }) => {
  await phone.goHome();
  const opener = new Opener(phone);
  await opener.open('alarmRecordWin', undefined);
  await expect(phone.screen('alarmRecordWin').getByRole('heading')).toHaveText('3小时报警记录');
  await phone.pressBack();

  const device = { controlHost: '1', sourceId: 'RD', deviceTypeId: '19050000' };
  await opener.open('publicSearchWin', { unitName: '望江商务大厦', ...device });
  const lookup = phone.screen('publicSearchFrm');
  await lookup.getByRole('searchbox').fill('865330071000140');
  await lookup.getByRole('button', { name: '确定' }).click();
  await expect(phone.shown('设备不存在')).toBeVisible();
  // The heartbeat is asked for with the code handed over on opening, which is 1, not with the
  // number typed into the search box.
  await expectAsked(phone, 'heartbeat', device);
});
