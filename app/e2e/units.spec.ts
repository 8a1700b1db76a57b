/*
 * Follows the hardware catalogue down to single devices: types and brands, the devices of a unit
 * or of the whole centre, then heartbeat and logs. One test walks there from a unit, and the
 * others use Opener to start at a window with given parameters. Backend answers limited by times
 * are used up in the order they were set, after which one without a limit holds, so a test scripts
 * a run of successes and failures before it opens the page.
 */
import type { HardwareDevice } from '../services/index.ts';
import { Opener } from './opener.ts';
import { expect, test } from './phone.ts';
import { expectAsked } from './picker.ts';

test('from a unit through the catalogue to the state and the logs of a device', async ({
  phone,
}) => {
  await phone.goHome();
  await phone.screen('homeFrm').getByText('望江商务大厦').click();
  await expect(phone.screen('reviewWin').getByRole('heading')).toHaveText('望江商务大厦');
  await expect(phone.screen('reviewFrm').getByText('复验工具')).toBeVisible();
  await phone.screen('reviewFrm').getByText('硬件查询').click();

  const query = phone.screen('mainFrm');
  const rows = query.locator('.list .van-cell');
  // Two signs typed one after the other give two requests, besides the one for the full list on
  // opening. Here a single sign is searched for.
  await query.getByRole('searchbox').pressSequentially('电气');
  await expect(rows).toHaveText(['电气火灾监控设备']);
  expect(await phone.asked('hardwareTypes')).toEqual(
    ['', '电', '电气'].map(text => [['deviceName', text]]),
  );
  // The other tab begins with everything, whatever is typed.
  await query.getByRole('tab', { name: '设备品牌选择' }).click();
  await expect(rows).toHaveCount(7);
  await expect(query.getByRole('searchbox')).toHaveValue('电气');
  await query.getByRole('tab', { name: '设备类型选择' }).click();
  await query.getByText('电气火灾监控设备').click();

  await phone.screen('eqmlistFrm').getByText('瑞盾').click();
  // The brand tab asked first, without any fields. The second request comes from choosing a type
  // and carries that type and the unit the walk began with.
  expect(await phone.asked('hardwareBrands')).toEqual([
    [],
    [
      ['deviceTypeId', '19050000'],
      ['subCenterCode', '340100'],
      ['brand', ''],
      ['pageNo', '1'],
      ['pageSize', '25'],
      ['unitId', '1001'],
    ],
  ]);
  await expect(phone.screen('eqmDetailListWin').getByRole('heading')).toHaveText('瑞盾');
  const devices = phone.screen('eqmDetailListFrm');
  const device = devices.getByRole('button').filter({ hasText: '型号:RD-E1' }).first();
  const code = (await device.innerText()).match(/\d{15}/)?.[0] ?? '';
  await devices.getByRole('searchbox').fill(code);
  await devices.getByRole('searchbox').press('Enter');
  await expect.poll(() => phone.asked('devicesOfUnit')).toHaveLength(2);
  const question = { deviceTypeId: '19050000', subCenterCode: '340100', sourceId: 'RD' };
  const page = { pageNo: '1', pageSize: '25' };
  const [first = [], second = []] = await phone.asked('devicesOfUnit');
  // The first request is compared in full, so it must not carry a controlHost. The second has to
  // contain the code that was searched for.
  expect(Object.fromEntries(first)).toEqual({ ...question, ...page, unitId: '1001' });
  expect(Object.fromEntries(second)).toMatchObject({ ...question, controlHost: code });

  // A device that couldn't be loaded is asked for again by what needs it.
  await phone.backend.answer('hardwareDetail', { hangUp: true, times: 1 });
  await device.click();
  await expect(phone.shown('发生未知错误')).toBeVisible();
  const details = phone.screen('eqmDetailsFrm');
  await details.getByText('设备数据状态').click();
  await expect(phone.screen('eqmdetailpageWin').getByRole('heading')).toHaveText(
    '电气火灾监控设备',
  );
  await expect(phone.screen('eqmdetailpageFrm').getByText(/^(在线|离线|故障|火警)$/)).toBeVisible();
  await phone.pressBack();
  await expect(details.getByText(code)).toBeVisible();

  // The state may be the number 1 or the string '0'. The entry with null gets no row, so three
  // entries make two rows. A missing offline_time shows as a dash beside 离线, while the one given
  // with 在线 is left out.
  const changes = [
    { online_state: 1, state_time: '10:00', offline_time: '1小时' },
    { online_state: '0', state_time: '09:00' },
    { online_state: null, state_time: '08:00' },
  ];
  await phone.backend.answer('onlineLog', { data: changes as never });
  await details.getByText('设备离在线记录').click();
  const log = phone.screen('eqmHisDetailpageFrm');
  await expect(log.locator('.row')).toHaveText(['10:00在线', '09:00离线-']);
  await phone.pressBack();
  await details.getByText('设备异常记录').click();
  await expect(phone.screen('eqmDurationFrm').getByText('信号弱').first()).toBeVisible();
  // The test can't know the id of the device beforehand, so it is taken from the heartbeat request
  // and then expected in both logs.
  const { deviceId, unitId } = await phone.lastAsked('heartbeat');
  const asked = { pageNum: '1', pageSize: '25', deviceId };
  expect(unitId).toBe('1001');
  await expectAsked(phone, 'onlineLog', asked);
  await expectAsked(phone, 'abnormalLog', { ...asked, unitId });
});

test('a list keeps its rows when more of them are refused or lost', async ({ phone }) => {
  const made = (count: number): { data: { rows: HardwareDevice[] } } => ({
    data: {
      rows: Array.from({ length: count }, (_, index) => ({
        id: String(index),
        deviceName: `${index + 1}号设备`,
      })),
    },
  });
  await phone.goHome();
  // Four answers for four requests: a full first page, a refusal, a lost connection, and then 40
  // rows. The last has no limit and must stay last, or it would answer in place of the failures.
  await phone.backend.answer('devicesOfCentre', { ...made(25), times: 1 });
  await phone.backend.answer('devicesOfCentre', { refuse: '查询超时', times: 1 });
  await phone.backend.answer('devicesOfCentre', { hangUp: true, times: 1 });
  await phone.backend.answer('devicesOfCentre', made(40));
  await new Opener(phone).open('eqmDetailListWin', {
    status: 0,
    brand: '明烁',
    deviceTypeId: '19210000',
    isFree: true,
  });
  const devices = phone.screen('eqmDetailListFrm');
  const rows = devices.getByRole('button').filter({ hasText: '号设备' });
  const growth = devices.getByRole('status');
  await expect(rows).toHaveCount(25);
  await expect(devices.getByText('新设备用传编码搜索')).toHaveCount(0);
  for (const reason of ['查询超时', '发生未知错误']) {
    await phone.scrollDown(devices);
    await expect(phone.shown(reason)).toBeVisible();
    await expect(growth).toHaveText('');
    await expect(rows).toHaveCount(25);
  }
  await phone.scrollDown(devices);
  await expect(growth).toHaveText('没有啦！');
  await expect(rows).toHaveCount(40);
  const sizes = (await phone.asked('devicesOfCentre')).map(fields => Object.fromEntries(fields));
  // The list grows by asking for a larger page, not for the next one. After a failure the size
  // stays at 50 instead of going on to 75, and 40 rows for 50 asked mean the end.
  expect(sizes.map(({ pageSize }) => pageSize)).toEqual(['25', '50', '50', '50']);
  expect(sizes[0]).toMatchObject({ operationOrgId: '340100', brand: '明烁', serialNumber: '' });
});

test('a new device is found by its code, and its latest heartbeat asked for again', async ({
  phone,
}) => {
  await phone.goHome();
  const lookup = phone.screen('newadd');
  const type = { deviceTypeId: '19050000', sourceId: 'RD', deviceTypeName: '电气火灾监控设备' };
  await new Opener(phone).open('newadd', type);
  await lookup.getByRole('button', { name: '确定' }).click();
  await expect(phone.shown('请输入搜索内容')).toBeVisible();
  await lookup.getByPlaceholder('请输入内容').fill('1');
  await lookup.getByRole('button', { name: '确定' }).click();
  await expect(phone.shown('设备不存在')).toBeVisible();

  // The rows are expected in the order written here. JSON.parse alone wouldn't keep it, since
  // JavaScript puts keys like 3 and 12 ahead of 水压.
  const resolve = '{"水压":0,"12":"开","3":{"阀":"关"}}';
  const createTime = '2026-01-02 03:04:05';
  // State '1' shows values and time, with 0 as a dash and a nested object as JSON. '2' shows the
  // time without the values, '3' and '4' the bare state. The number 1 isn't taken for '1' and
  // shows nothing.
  const heartbeats = [
    [{ state: '1', resolve, createTime }, `在线水压-12开3{"阀":"关"}心跳时间${createTime}`],
    [{ state: '4', createTime }, '火警'],
    [{ state: '2', resolve, createTime }, `离线${createTime}`],
    [{ state: '3', resolve, createTime }, '故障'],
    [{ state: 1 as unknown as string, resolve, createTime }, ''],
  ] as const;
  // This empty answer is used up before the page shows its first heartbeat. After the five
  // heartbeats the refusal stays in force.
  await phone.backend.answer('heartbeat', { data: {}, times: 1 });
  for (const [data] of heartbeats) await phone.backend.answer('heartbeat', { data, times: 1 });
  await phone.backend.answer('heartbeat', { refuse: '设备已停用' });
  await lookup.getByPlaceholder('请输入内容').fill('865330071000140');
  await lookup.getByPlaceholder('请输入内容').press('Enter');

  const heartbeat = phone.screen('eqmdetailpageFrm');
  const shown = heartbeat.locator('.row').first().locator('..');
  for (const [, text] of heartbeats) {
    await expect(shown).toHaveText(`电气火灾监控设备${text}`);
    // The text is awaited before each press, which keeps presses and answers in step; the fifth
    // press meets the refusal.
    await heartbeat.getByRole('button', { name: /^查\s+询$/ }).click();
  }
  await expect(phone.shown('设备已停用')).toBeVisible();
  await expect(heartbeat.getByText('暂无数据')).toBeVisible();
  await heartbeat.getByRole('button', { name: '返回' }).click();
  await expect(lookup.getByPlaceholder('请输入内容')).toHaveValue('865330071000140');
});

test('what one device said last doesn’t stand under the code of the next', async ({ phone }) => {
  await phone.goHome();
  // Code 1 gets this message, and the question for code 2 is lost. Without clearing, the old 水压
  // would still stand there.
  await phone.backend.answer('lastMessage', { data: { resolve: '{"水压":"0.4"}' }, times: 1 });
  await phone.backend.answer('lastMessage', { hangUp: true });
  await new Opener(phone).open('usingEncoding', undefined);
  const search = phone.screen('usingEncoding');
  await search.getByRole('searchbox').fill('1');
  await search.getByRole('searchbox').press('Enter');
  await expect(search.getByText('水压')).toBeVisible();
  await search.getByRole('searchbox').fill('2');
  await search.getByRole('searchbox').press('Enter');
  await expect(search.getByRole('button', { name: '点击重试' })).toBeVisible();
  await expect(search.getByText('水压')).toHaveCount(0);
});

test('the older pages search on the phone, and lead to the devices of the whole centre', async ({
  phone,
}) => {
  await phone.goHome();
  // The login page has the name "main" already.
  await new Opener(phone).open('freeMainFrm', undefined, 'main');
  const older = phone.screen('freeMainFrm');
  const rows = older.locator('.list .van-cell');
  await older.getByRole('searchbox').fill('水压');
  await expect(rows).toHaveCount(3);
  await older.getByRole('tab', { name: '设备品牌选择' }).click();
  await expect(rows).toHaveCount(7);
  // A match may be anywhere in the name: 居安 has the sign second and is still found.
  await older.getByRole('searchbox').fill('安');
  await expect(rows).toHaveText(['安居', '安澜', '居安']);
  await older.getByText('安澜').click();

  const types = phone.screen('eqmBrandlistFrm');
  await types.getByRole('searchbox').fill('水位');
  await types.getByText('水位监测设备').click();
  await expect(phone.screen('eqmDetailListWin').getByRole('heading')).toHaveText('水位监测设备');
  await expect(phone.screen('eqmDetailListFrm').getByText('AL-S5').first()).toBeVisible();
  // No unit was chosen on this way, so the centre is asked. The type goes under the name type
  // here, not deviceTypeId.
  expect(await phone.lastAsked('devicesOfCentre')).toMatchObject({
    brand: '安澜',
    type: '19150000',
  });
});
