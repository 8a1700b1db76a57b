/*
 * Walks through the pickers and forms with which installers find or create brands, models, shops,
 * buildings and floors. A test opens a screen through `openPicker`, naming the messages it may
 * hand back, and then works in the frame it gets. `expectHanded` checks what the opener receives,
 * `expectAsked` what the backend was asked. Forms are first submitted incomplete, so that each
 * complaint shows before the field it concerns is filled. Several tests open a second form and go
 * on with the same variable.
 */
import type { EndpointName } from '../services/index.ts';
import { expect, test } from './phone.ts';
import { expectAsked, expectHanded, keywordIn, openPicker } from './picker.ts';
import { PointPage } from './pointPage.ts';

test.beforeEach(({ phone }) => phone.goHome());

test('brands and models are found and created in four modes', async ({ phone }) => {
  const monitor = { deviceTypeId: '19210000', sourceId: 'MS' };
  const pump = { deviceTypeId: '03030000', sourceId: 'MS' };
  // Each mode lists what the picker is opened with, the endpoint and parameters its search must
  // use, a row to pick, and the parameters of the creation. The two host modes search without
  // `sourceId`, although they are opened with one.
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
      // Names two messages, because a picked row is handed back with the first and a created entry
      // with the second.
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
      // Clearing the keyword brings back the whole list. The row picked next needn't contain 安, as
      // 中恒 doesn't.
      await keywordIn(picker).fill('');
      await picker.getByText(row, { exact: true }).click();
      await expectHanded(phone, ['reloadBrandAndModel', { type, data: row }]);

      picker = await open();
      await picker.getByRole('button', { name: '新增' }).click();
      const creation = phone.screen('hostEqmNewBrandAndModelFrm');
      const create = creation.getByRole('button', { name: '创建并返回' });
      // The parameters tell which field the form shows: those with a `model` create a model, the
      // others a brand.
      const label = 'model' in created ? '设备型号' : '设备品牌';
      await create.click();
      await expect(phone.shown(`${label}不能为空`)).toBeVisible();
      // The spaces around the name are there on purpose. They must come back unchanged in the
      // message and in the request, so nothing may trim them.
      await creation.getByLabel(label).fill(' 新 ');
      await create.click();
      await expectHanded(phone, ['newBrandAndModelReload', { type, data: ' 新 ' }]);
      await expectAsked(phone, 'addBrandOrModel', created);
    });
  }
  // One creation per mode, which shows that the attempts with an empty field never reached the
  // backend.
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
  // A picked shop is handed back with its address, owner and phone, not just its ID and name.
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
  // A row's message is the one shown before its own text goes in. The complaint about `12-34 56`
  // therefore stands in the row after it, and the last row's number isn't submitted at all, only
  // looked at below.
  const entries = [
    ['商铺名称/户号', '小店', '请输入商铺名称/户号'],
    ['商铺/住宅地址', '1号', '请输入商铺/住宅地址'],
    ['户主姓名', '王', '请输入户主姓名'],
    ['户主电话', '12-34 56', '请输入户主电话'],
    ['户主电话', '0551-62345678', '手机号码/固话有误，请重填'],
    ['户主电话', '+86 138 0013 8000', '手机号码/固话有误，请重填'],
  ] as const;
  for (const [label, text, message] of entries) {
    await create.click();
    await expect(phone.shown(message)).toBeVisible();
    await creation.getByLabel(label).fill(text);
  }
  // The form cleans the number while it is entered: the country code and the spaces are gone.
  await expect(creation.getByLabel('户主电话')).toHaveValue('13800138000');
  // Seven digits without an area code are accepted, so the form can finally be submitted.
  await creation.getByLabel('户主电话').fill('1234567');
  await create.click();
  const shop = {
    projectType: '2',
    locationName: '小店',
    locationAddress: '1号',
    userName: '王',
    phone: '1234567',
  };
  // The ID is given by the backend, so only its beginning with the unit is known here. The rest
  // must be what was typed.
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
  // Looks up `creation` at the moment of the call, so the same function presses the button of the
  // second form once the variable has been reassigned.
  const create = () => creation.getByRole('button', { name: '创建并返回' }).click();
  await create();
  await expect(phone.shown('请输入楼栋名称')).toBeVisible();
  await creation.getByLabel('楼栋名称').fill('C座');
  await create();
  // The name is checked before the point, so this complaint appears only now that a name is there.
  await expect(phone.shown('请标点后在提交')).toBeVisible();
  await creation.getByRole('button', { name: '图纸标点' }).click();
  await new PointPage(phone).mark();
  await creation.getByLabel('室内/室外').selectOption('室外');
  await create();
  await expectHanded(phone, ['buildChangeRolad', expect.objectContaining({ buildName: 'C座' })]);
  const marked = Object.fromEntries((await phone.asked('addBuilding'))[0]);
  expect(marked).toMatchObject({ unitId: '1001', outFlag: '1', buildName: 'C座' });
  // Coordinates arrive as text. An empty one would become 0 and fail here, so this also proves
  // that the point was sent.
  expect(Number(marked.longitude)).toBeGreaterThan(0);
  expect(Number(marked.latitude)).toBeGreaterThan(0);

  // This unit has no aerial view. Marking is answered with a message, and the building is created
  // with empty coordinates. A single space is enough as a name and is sent as it is.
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
  // The nearest numbers outside the range on either side, which must be refused.
  for (const number of ['0', '1000']) {
    await creation.getByLabel('楼层编号').fill(number);
    await create();
    await expect(phone.shown('请输入楼层编号在001~999之间')).toBeVisible();
  }
  // Only the digits count, and they are padded to three: `-7层` is sent as `007`. The minus doesn't
  // make it a basement, as the flag remains `U`.
  await creation.getByLabel('楼层编号').fill('-7层');
  await create();
  await expectHanded(phone, ['floorChangeRolad', expect.objectContaining({ floorName: '夹层' })]);
  const asked = { buildId: '1001-1', floorFlag: 'U', unitId: '1001' };
  await expectAsked(phone, 'addFloor', { ...asked, floorName: '夹层', floorNo: '007' });

  creation = await open();
  await creation.getByLabel('楼层名称').fill('B3');
  await creation.getByLabel('地上/地下').selectOption('地下');
  // Surplus leading zeros are dropped before the number is brought to three digits, so `0120` is
  // sent as `120`.
  await creation.getByLabel('楼层编号').fill('0120');
  await creation.getByRole('button', { name: '照片', exact: true }).click();
  // The wait begins before the tap that opens the chooser and is awaited after it, or the event
  // could be missed.
  const choosing = phone.page.waitForEvent('filechooser');
  await phone.shown('相册').click();
  // A screenshot serves as the plan, which gives a real PNG without a file kept for the test.
  const picture = {
    name: 'plan.png',
    mimeType: 'image/png',
    buffer: await phone.page.screenshot(),
  };
  await (await choosing).setFiles(picture);
  await expect(creation.getByRole('button', { name: '删除照片' })).toBeVisible();
  await create();
  await expectHanded(phone, ['floorChangeRolad', expect.objectContaining({ floorName: 'B3' })]);
  // The first entry is the floor without a plan, so it is skipped.
  const [, { fields, file }] = await phone.backend.received('addFloor');
  expect(Object.fromEntries(fields)).toMatchObject({ floorFlag: 'D', floorNo: '120' });
  expect(file?.size).toBeGreaterThan(0);
  // The plan travels within the request for the floor and must not be uploaded separately as a
  // photo.
  expect(await phone.backend.received('addPhoto')).toHaveLength(0);
});
