import type { Functions, WindowParams } from '../common/contracts.ts';
import type { EndpointName } from '../common/endpoints.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';

async function openPicker<Name extends keyof WindowParams>(
  phone: Phone,
  window: Name,
  request: object,
  ...takers: (keyof Functions)[]
) {
  const opener = new Opener(phone);
  await opener.takes(takers, []);
  const caller = { name: Opener.window, frameName: Opener.frame };
  await opener.open(window, { ...request, ...caller } as WindowParams[Name]);
  return phone.screen(window.replace(/Win$/, 'Frm'));
}

/** This is what the caller was told, and only the window below its own is still there. */
async function expectHanded(phone: Phone, ...handed: [taker: string, record: unknown][]) {
  const page = phone.screen(Opener.frame).locator('body');
  await expect.poll(() => page.evaluate(() => globalThis.handed)).toEqual(handed);
  const windows = phone.page.locator('iframe[name$="Win"]');
  await expect(windows).toHaveCount(1);
  await expect(windows).toHaveAttribute('name', 'childCentreWin');
}

const askedFor = async (phone: Phone, endpoint: EndpointName) =>
  (await phone.backend.received(endpoint)).map(({ fields }) => fields);

const expectAsked = (phone: Phone, endpoint: EndpointName, fields: object) =>
  expect.poll(async () => (await askedFor(phone, endpoint)).at(-1)).toEqual(Object.entries(fields));

const keywordIn = (picker: ReturnType<Phone['screen']>) =>
  picker.getByPlaceholder('请输入关键字搜索');

// Some of these open twenty pages, one after another.
test.describe.configure({ timeout: 90_000 });

test.beforeEach(({ phone }) => phone.goHome());

test('the search window asks for each kind and hands the record to its caller', async ({
  phone,
}) => {
  const wholeList = { pageNo: '1', pageSize: '10000' };
  const kinds: {
    request: { type: string; [field: string]: string };
    endpoint: EndpointName;
    keyword: string;
    asked: object;
    taker: keyof Functions;
    record: object;
  }[] = [
    {
      request: { type: 'factory' },
      endpoint: 'makers',
      keyword: '安澜物联',
      asked: {},
      taker: 'factoryChangeRolad',
      record: { factory: '安澜物联', source_id: 'AL' },
    },
    {
      request: { type: 'eqmSys' },
      endpoint: 'deviceSystems',
      keyword: '消火栓',
      asked: { deviceName: '消火栓' },
      taker: 'systemChangeRolad',
      record: { code: '06000000' },
    },
    {
      request: { type: 'eqmType', deviceTypePid: '03000000' },
      endpoint: 'deviceTypes',
      keyword: '喷淋泵',
      asked: { deviceTypePid: '03000000', deviceName: '喷淋泵' },
      taker: 'typeChangeRolad',
      record: { id: '03030000', name: '喷淋泵' },
    },
    {
      request: { type: 'eqmDevType', sourceId: 'AL' },
      endpoint: 'iotTypes',
      keyword: '水压',
      asked: { deviceTypeName: '水压', sourceId: 'AL' },
      taker: 'sourceIdDeviceChangeRolad',
      record: { parentid: '19000000' },
    },
    {
      request: { type: 'eqmBuild', unitId: '1001' },
      endpoint: 'buildings',
      keyword: 'B座',
      asked: { ...wholeList, buildName: 'B座', status: '0', unitId: '1001' },
      taker: 'buildChangeRolad',
      record: { buildId: '1001-2', buildName: 'B座', unitId: '1001' },
    },
    {
      request: { type: 'eqmFloor', unitId: '1001', buildId: '1001-1', buildName: 'A座' },
      endpoint: 'floors',
      keyword: '屋顶',
      asked: {
        ...wholeList,
        status: '0',
        unitId: '1001',
        buildId: '1001-1',
        floorName: '屋顶',
      },
      taker: 'floorChangeRolad',
      record: { floorId: '1001-1-5', floorName: '屋顶机房层', buildId: '1001-1' },
    },
    {
      request: { type: 'videoBrand' },
      endpoint: 'videoBrands',
      keyword: '天目',
      asked: { deviceName: '天目' },
      taker: 'videoBrandChangeRolad',
      record: { factory: '天目', sourceId: 'TM', deviceName: '网络摄像机' },
    },
    {
      request: { type: 'fireControlRoom', unitId: '1001' },
      endpoint: 'controlRooms',
      keyword: 'A座',
      asked: { unitId: '1001' },
      taker: 'setControlRoom',
      record: { id: '1001-1-C', firecontrolroomAddress: 'A座1层' },
    },
    {
      request: { type: 'model', sourceId: 'SA' },
      endpoint: 'videoModels',
      keyword: 'SA-IPC200',
      asked: { sourceId: 'SA' },
      taker: 'setModel',
      record: { model: 'SA-IPC200' },
    },
  ];

  for (const { request, endpoint, keyword, asked, taker, record } of kinds) {
    await test.step(request.type, async () => {
      const picker = await openPicker(phone, 'eqmSysSearchWin', request, taker);
      await expect(picker.locator('.van-cell').first()).toBeVisible();
      await keywordIn(picker).fill(keyword);
      await expectAsked(phone, endpoint, asked);
      await expect(picker.getByRole('button', { name: '新增' })).toBeHidden();
      await picker.locator('.van-cell', { hasText: keyword }).last().click();
      await expectHanded(phone, [taker, expect.objectContaining(record)]);
    });
  }
});

test('video purposes are ticked among those that the caller has', async ({ phone }) => {
  const [watch, exits, smoke] = [
    { purpose: '1', purposeDes: '消控室值守' },
    { purpose: '2', purposeDes: '消防通道占用' },
    { purpose: '3', purposeDes: '烟火识别' },
  ];
  const retired = { purpose: '99', purposeDes: '旧用途' };
  const notesData = JSON.stringify([exits, retired]);
  const open = (sourceId: string) =>
    openPicker(phone, 'eqmSysSearchWin', { type: 'notes', sourceId, notesData }, 'setNotes');

  let picker = await open('');
  await expect(phone.shown('请选择视频品牌')).toBeVisible();
  await expect(picker.getByRole('button', { name: '确定' })).toBeHidden();
  await phone.pressBack();

  picker = await open('SA');
  const tick = picker.locator('.van-icon-success');
  await picker.getByText(smoke.purposeDes).click();
  await expect(tick).toHaveCount(2);
  // A new search starts again from the caller's choice.
  await keywordIn(picker).fill('值');
  await expect(tick).toHaveCount(1);
  for (const { purposeDes } of [watch, exits, smoke, smoke]) {
    await picker.getByText(purposeDes).click();
  }
  await picker.getByRole('button', { name: '确定' }).click();
  await expectHanded(phone, ['setNotes', [retired, watch]]);

  picker = await open('YT');
  await expect(picker.getByText('暂无数据，请联系管理员添加')).toBeVisible();
  await picker.getByRole('button', { name: '确定' }).click();
  await expectHanded(phone, ['setNotes', []]);
});

test('makers are asked for once and searched on the phone, sign by sign', async ({ phone }) => {
  const makers = [
    { factory: '(甲) 电子', source_id: 'A' },
    { factory: '', source_id: 'B' },
  ];
  await phone.backend.answer('makers', { data: makers });
  const request = { type: 'factory' };
  const picker = await openPicker(phone, 'eqmSysSearchWin', request, 'factoryChangeRolad');
  const rows = picker.locator('.list .van-cell');
  await expect(rows).toHaveText(['(甲) 电子', '-']);
  await keywordIn(picker).fill('(甲');
  await expect(rows).toHaveText(['(甲) 电子']);
  await keywordIn(picker).fill('.');
  await expect(rows).toHaveText(['暂无数据']);
  await picker.getByRole('button', { name: '搜索' }).click();
  await picker.getByRole('button', { name: '清除' }).click();
  await rows.last().click();
  await expectHanded(phone, ['factoryChangeRolad', makers[1]]);
  expect(await askedFor(phone, 'makers')).toHaveLength(1);
});

test('a list stays after a failure, and the newest question wins', async ({ phone }) => {
  const request = { type: 'eqmBuild', unitId: '1001' };
  const picker = await openPicker(phone, 'eqmSysSearchWin', request, 'buildChangeRolad');
  const rows = picker.locator('.list .van-cell');
  await expect(rows).toHaveText(['A座', 'B座', '门卫室']);

  await phone.backend.answer('buildings', { hangUp: true, times: 1 });
  await keywordIn(picker).fill('座');
  await expect(phone.shown('查询楼栋发生错误')).toBeVisible();
  await expect(rows).toHaveCount(3);

  await phone.backend.answer('buildings', { late: 700, times: 1 });
  await keywordIn(picker).fill('门');
  await keywordIn(picker).fill('B');
  await expect(rows).toHaveText(['B座']);
  await phone.backend.answer('buildings', { data: {} });
  await keywordIn(picker).fill('');
  await expect(rows).toHaveText(['暂无数据']);
  await rows.click();

  await phone.screen('eqmSysSearchWin').getByRole('button', { name: '返回' }).click();
  await expectHanded(phone);
});

test('a unit goes to its caller, and its admin code is kept however late it comes', async ({
  phone,
}) => {
  const open = () => openPicker(phone, 'eqmUnitSearchWin', { type: 'hostUnit' }, 'selectUnitData');
  let picker = await open();
  const rows = picker.locator('.list .van-cell');
  await expect(rows.first()).toHaveText('全部');
  await expectAsked(phone, 'units', { status: '0,1,9', orgCode: '340100', unitName: '' });
  await keywordIn(picker).fill('没有');
  await expect(rows).toHaveText(['暂无数据']);
  await picker.getByRole('button', { name: '清除' }).click();
  await picker.getByText('全部').click();
  await expectHanded(phone, ['selectUnitData', { label: '全部', value: '', type: 'hostUnit' }]);

  await phone.backend.answer('/indoorMap/queryAdminCode', { late: 2500 });
  picker = await open();
  await picker.getByText('包河电子产业园').click();
  const unit = { label: '包河电子产业园', value: '1005', type: 'hostUnit', unitFlag: 0 };
  await expectHanded(phone, ['selectUnitData', expect.objectContaining(unit)]);
  const adminCode = () => localStorage.getItem('store:STATIC_AdminCode');
  await expect.poll(() => phone.page.evaluate(adminCode)).toBe('340111');
  expect(await phone.backend.received('/indoorMap/queryAdminCode')).toHaveLength(1);
});

test('brands and models are found and created in four modes', async ({ phone }) => {
  const monitor = { deviceTypeId: '19210000', sourceId: 'MS' };
  const pump = { deviceTypeId: '03030000', sourceId: 'MS' };
  const modes: {
    request: { type: string; data: string; deviceTypeId: string; sourceId: string };
    endpoint: EndpointName;
    asked: object;
    row: string;
    created: object;
  }[] = [
    {
      request: { type: 'brand', data: 'MS-YG200', ...monitor },
      endpoint: 'brands',
      asked: { brand: '安', ...monitor },
      row: '安居',
      created: { brand: ' 新 ', ...monitor },
    },
    {
      request: { type: 'model', data: '安居', ...monitor },
      endpoint: 'models',
      asked: { brand: '安居', model: '安', sourceId: 'MS', deviceTypeId: '19210000' },
      row: 'AJ-2',
      created: { model: ' 新 ', brand: '安居', ...monitor },
    },
    {
      request: { type: 'hostBrand', data: '', ...pump },
      endpoint: 'nonHostBrands',
      asked: { brand: '安', deviceTypeId: '03030000' },
      row: '中恒',
      created: { brand: ' 新 ', ...pump, sourceId: '' },
    },
    {
      request: { type: 'hotstModel', data: '中恒', ...pump },
      endpoint: 'nonHostModels',
      asked: { brand: '中恒', model: '安', deviceTypeId: '03030000' },
      row: 'ZH-0303A',
      created: { model: ' 新 ', brand: '中恒', ...pump, sourceId: '' },
    },
  ];

  for (const { request, endpoint, asked, row, created } of modes) {
    await test.step(request.type, async () => {
      const { type } = request;
      const open = () =>
        openPicker(
          phone,
          'hostEqmSearchWin',
          request,
          'reloadBrandAndModel',
          'newBrandAndModelReload',
        );
      let picker = await open();
      await keywordIn(picker).fill('安');
      await expectAsked(phone, endpoint, asked);
      await keywordIn(picker).fill('');
      await picker.getByText(row, { exact: true }).click();
      await expectHanded(phone, ['reloadBrandAndModel', { type, data: row }]);

      picker = await open();
      await picker.getByRole('button', { name: '新增' }).click();
      const creation = phone.screen('hostEqmNewBrandAndModelFrm');
      const create = creation.getByRole('button', { name: '创建并返回' });
      const label = 'model' in created ? '设备型号' : '设备品牌';
      await create.click();
      await expect(phone.shown(`${label}不能为空`)).toBeVisible();
      await creation.getByLabel(label).fill(' 新 ');
      await create.click();
      await expectHanded(phone, ['newBrandAndModelReload', { type, data: ' 新 ' }]);
      await expectAsked(phone, 'addBrandOrModel', created);
    });
  }
  expect(await phone.backend.received('addBrandOrModel')).toHaveLength(modes.length);
});

test('a shop is picked, or created with checked fields', async ({ phone }) => {
  const open = () =>
    openPicker(phone, 'hostSmallEqmSearchWin', { unitId: '1101' }, 'newLocationReload');
  let picker = await open();
  await keywordIn(picker).fill('室');
  await expectAsked(phone, 'locations', {
    locationName: '室',
    unitId: '1101',
    pageNo: '1',
    pageSize: '99999',
  });
  await picker.getByText('302室').click();
  const found = {
    locationId: '1101-L4',
    projectType: 3,
    locationName: '302室',
    locationAddress: '天鹅湖花园5幢3单元',
    userName: '陈建国',
    phone: '13855100004',
  };
  await expectHanded(phone, ['newLocationReload', found]);

  picker = await open();
  await picker.getByRole('button', { name: '新增' }).click();
  const creation = phone.screen('hostSmallEqmLocationFrm');
  const create = creation.getByRole('button', { name: '创建并返回' });
  const entries = [
    ['商铺名称/户号', '小店', '请输入商铺名称/户号'],
    ['商铺/住宅地址', '1号', '请输入商铺/住宅地址'],
    ['户主姓名', '王', '请输入户主姓名'],
    ['户主电话', '12-34 56', '请输入户主电话'],
    ['户主电话', '1234567', '手机号码/固话有误，请重填'],
  ] as const;
  for (const [label, text, message] of entries) {
    await create.click();
    await expect(phone.shown(message)).toBeVisible();
    await creation.getByLabel(label).fill(text);
  }
  await create.click();
  const shop = {
    projectType: '2',
    locationName: '小店',
    locationAddress: '1号',
    userName: '王',
    phone: '1234567',
  };
  await expectHanded(phone, [
    'newLocationReload',
    { ...shop, locationId: expect.stringMatching('1101-L') },
  ]);
  const { projectType, ...rest } = shop;
  const creator = { createUserId: expect.any(String), createUserName: 'demo' };
  await expectAsked(phone, 'addLocation', { unitId: '1101', projectType, ...creator, ...rest });
});

test('a building needs a point where the unit has an aerial view', async ({ phone }) => {
  const open = (unitId: string) =>
    openPicker(phone, 'eqmNewBuildWin', { type: 'eqmBuild', unitId }, 'buildChangeRolad');
  let creation = await open('1001');
  const create = () => creation.getByRole('button', { name: '创建并返回' }).click();
  await create();
  await expect(phone.shown('请输入楼栋名称')).toBeVisible();
  await creation.getByLabel('楼栋名称').fill('C座');
  await create();
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await creation.getByRole('button', { name: '图纸标点' }).click();
  const pointPage = phone.screen('eqmGisPointFrm');
  await pointPage.locator('canvas').first().click();
  await pointPage.getByRole('button', { name: '确认标点' }).click();
  await creation.getByLabel('室内/室外').selectOption('室外');
  await create();
  await expectHanded(phone, ['buildChangeRolad', expect.objectContaining({ buildName: 'C座' })]);
  const marked = Object.fromEntries((await askedFor(phone, 'addBuilding'))[0]);
  expect(marked).toMatchObject({ unitId: '1001', outFlag: '1', buildName: 'C座' });
  expect(Number(marked.longitude)).toBeGreaterThan(0);
  expect(Number(marked.latitude)).toBeGreaterThan(0);

  creation = await open('1004');
  await creation.getByRole('button', { name: '图纸标点' }).click();
  await expect(phone.shown('该单位鸟瞰图未采集')).toBeVisible();
  await creation.getByLabel('楼栋名称').fill(' ');
  await create();
  await expectHanded(phone, ['buildChangeRolad', expect.objectContaining({ buildName: ' ' })]);
  await expectAsked(phone, 'addBuilding', {
    longitude: '',
    latitude: '',
    unitId: '1004',
    outFlag: '0',
    buildName: ' ',
  });
});

test('a floor is created with its number, and with or without its plan', async ({ phone }) => {
  const building = { unitId: '1001', buildId: '1001-1', buildName: 'A座' };
  const open = () =>
    openPicker(phone, 'eqmNewFloorWin', { type: 'eqmFloor', ...building }, 'floorChangeRolad');
  let creation = await open();
  const create = () => creation.getByRole('button', { name: '创建并返回' }).click();
  await create();
  await expect(phone.shown('请输入楼层名称')).toBeVisible();
  await creation.getByLabel('楼层名称').fill('夹层');
  await create();
  await expect(phone.shown('请输入楼层编号')).toBeVisible();
  for (const number of ['0', '1000']) {
    await creation.getByLabel('楼层编号').fill(number);
    await create();
    await expect(phone.shown('请输入楼层编号在001~999之间')).toBeVisible();
  }
  await creation.getByLabel('楼层编号').fill('-7层');
  await create();
  await expectHanded(phone, ['floorChangeRolad', expect.objectContaining({ floorName: '夹层' })]);
  const asked = { buildId: '1001-1', floorFlag: 'U', unitId: '1001' };
  await expectAsked(phone, 'addFloor', { ...asked, floorName: '夹层', floorNo: '007' });

  creation = await open();
  await creation.getByLabel('楼层名称').fill('B3');
  await creation.getByLabel('地上/地下').selectOption('地下');
  await creation.getByLabel('楼层编号').fill('0120');
  await creation.getByRole('button', { name: '照片', exact: true }).click();
  const choosing = phone.page.waitForEvent('filechooser');
  await phone.shown('相册').click();
  const picture = {
    name: 'plan.png',
    mimeType: 'image/png',
    buffer: await phone.page.screenshot(),
  };
  await (await choosing).setFiles(picture);
  await expect(creation.getByRole('button', { name: '删除照片' })).toBeVisible();
  await create();
  await expectHanded(phone, ['floorChangeRolad', expect.objectContaining({ floorName: 'B3' })]);
  const [, { fields, file }] = await phone.backend.received('addFloor');
  expect(Object.fromEntries(fields)).toMatchObject({ floorFlag: 'D', floorNo: '120' });
  expect(file?.size).toBeGreaterThan(0);
  expect(await phone.backend.received('addPhoto')).toHaveLength(0);
});
