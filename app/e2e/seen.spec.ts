/*
 * Checks forms whose services answer late, badly or not at all around the tap on the button. The
 * helpers fill in a form and hand it back unsent; two tables pair them with prepared answers, and
 * a loop makes one test of each row. In the first table something new arrives after the tap, so
 * the form has to show it and wait for another tap. In the second, a background question failed or
 * came back empty, so the tap has to ask again. The last two tests cover a lasting refusal and the
 * photos of a stored record.
 */
import { InstallForm } from './installForm.ts';
import { expect, type Phone, test } from './phone.ts';
import { openRecord, Records, regular } from './recordsPage.ts';
import { TagForm } from './tagForm.ts';
import { VideoForm } from './videoForm.ts';

/*
 * What a form sends is what it showed when the button was tapped, and what the services know.
 */

test.beforeEach(({ phone }) => phone.goHome());

/**
 * Goes through the entry page, where the unit is chosen, and returns the form behind it with
 * nothing filled in yet.
 */
async function openNonHost(phone: Phone) {
  await phone.openEntry('非主机设备');
  const entry = phone.screen('nonHostIndexFrm');
  await phone.pickUnit(entry, '望江商务大厦');
  await entry.getByRole('button', { name: '下一步' }).click();
  return new InstallForm(phone, 'hostEqmInsMessFrm');
}

/**
 * Fills in no video code. The row with a refused videoChoice relies on that: its tap must end in
 * the message that asks for the code.
 */
async function fillInCamera(phone: Phone) {
  const form = new VideoForm(phone);
  await form.open('望江商务大厦', '澄观云', '消控室值守');
  await form.choose('型号', 'CG-C6');
  await form.field('请输入播放路径').fill('rtsp://10.1.0.9/live/1');
  await form.pick({ 楼栋: 'A座', 楼层: '1层' });
  await form.field('具体位置').fill('消控室门口');
  await form.mark();
  return form;
}

/** A type of device, in a form that is complete but for what the type asks for. */
async function fillInExtinguisher(phone: Phone) {
  // The amount, 充装量, is left open on purpose: the form can ask for it only if it knows what the
  // type needs.
  const form = await openNonHost(phone);
  await form.pick({ 楼栋: 'A座', 楼层: '屋顶机房层', 设备所属系统: '灭火器' });
  await form.field('具体位置').fill('楼梯口');
  await form.pick({ 设备类型: '手提式干粉灭火器' });
  return form;
}

/**
 * Never marks the place on a plan. The unit and floor passed in decide what the form has to find
 * out, and a tap must then end in the request to mark.
 */
async function fillInSensor(phone: Phone, unit: string, place: Record<string, string>) {
  const form = new InstallForm(phone);
  await form.open(unit, '864120051000009');
  await form.pick({ 设备类型: '独立式感烟火灾探测器', 设备品牌: '明烁', 设备型号: 'MS-YG200' });
  await form.pick(place);
  await form.field('具体位置').fill('配电间');
  return form;
}

const caliber = {
  ...{ lable: '栓口口径', value: 'caliber', required: '1', title: '' },
  choice: [
    { code: '2', name: 'DN65' },
    { code: '3', name: 'DN80' },
  ],
};

// A row holds its title, the way to the filled-in form, the field that the message names, and the
// endpoint that would send the record.
for (const [what, fillIn, named, sends] of [
  [
    'the choices of a device type',
    async phone => {
      const form = await openNonHost(phone);
      await form.pick({ 楼栋: 'A座', 楼层: '屋顶机房层', 设备所属系统: '消火栓系统' });
      await form.field('具体位置').fill('楼梯口');
      const data = { dataAcquisitionItem: [caliber] };
      // Held answers wait for release, which comes after the tap. This is set before the type is
      // picked, since picking it asks for the items.
      await phone.backend.answer('dataItems', { held: true, data });
      await form.pick({ 设备类型: '室内消火栓' });
      return form;
    },
    '栓口口径',
    'batchAddInstallRecord',
  ],
  [
    'type, brand and model at a small place',
    async phone => {
      const type = { deviceTypeCode: '19150000', deviceTypeName: '独立式感烟火灾探测器' };
      // Type, brand and model come with one entry each, and the test picks none of them, so the
      // form has to fill them in by itself.
      await phone.backend.answer('iotTypes', { held: true, data: [type] });
      await phone.backend.answer('brands', { data: [{ brand: '明烁' }] });
      await phone.backend.answer('models', { data: ['MS-YG200'] });
      await phone.backend.answer('cardOfDevice', { held: true, late: 2000 });
      const form = new InstallForm(phone, 'eqmSmallInsMessFrm');
      await form.open('杏花里小区', '865330071000140');
      // Nothing here types this name. Once it stands there, the device's place has been loaded and
      // the tap can't come too early.
      await expect(form.field('请输入商铺/住宅名称')).not.toHaveValue('');
      await form.field('具体位置').fill('配电箱');
      return form;
    },
    '设备类型',
    'addInstallRecord',
  ],
  [
    'what a camera is asked for',
    async phone => {
      // The first question is lost while the form is filled in. A later one says isAerialView 1,
      // and with it the form has something new to show about the plan.
      await phone.backend.answer('videoChoice', { hangUp: true, times: 1 });
      await phone.backend.answer('videoChoice', { data: { isAerialView: 1 } });
      return fillInCamera(phone);
    },
    '图纸标点',
    'addVideo',
  ],
  [
    'the model of a stored label',
    async phone => {
      await phone.backend.answer('tagModels', { hangUp: true, times: 1 });
      const records = new Records(phone, 'finished_frm');
      await records.open('电子标签');
      await records.filter('标签用途', '设备标签');
      await records.edit('望江商务大厦');
      const form = new TagForm(phone, 'bleEditPollFrm');
      await expect(form.id).not.toHaveValue('');
      return form;
    },
    '标签型号',
    'updateLabel',
  ],
  [
    'the residence of a stored device',
    async phone => {
      await phone.backend.answer('location', { hangUp: true, times: 1 });
      await openRecord(phone, '未同步', /杏花里小区/);
      // The failure must have been reported before the form is handed back; otherwise the tap
      // could overtake the first question.
      await expect(phone.shown('查询设备商铺/住宅发生错误')).toBeVisible();
      return new InstallForm(phone, 'eqmSmallUpMessFrm');
    },
    '商铺/住宅',
    'updateInstallRecord',
  ],
] as const satisfies [
  string,
  (phone: Phone) => Promise<InstallForm>,
  string,
  Parameters<Phone['asked']>[0],
][]) {
  test(`what comes only after the tap is shown before it is sent: ${what}`, async ({ phone }) => {
    const form = await fillIn(phone);
    await Promise.all([
      // A toast goes by itself: who looks for it only after the tap may be too late.
      expect(phone.shown(`请核对${named}`)).toBeVisible(),
      form.submit().then(() => phone.backend.release()),
    ]);
    await expect(form.screen.locator('.missing')).toBeInViewport();
    // The first tap must send nothing. The second, with no field changed in between, sends exactly
    // one record.
    expect(await phone.asked(sends)).toHaveLength(0);
    await form.submit();
    await expect.poll(async () => (await phone.asked(sends)).length).toBe(1);
  });
}

/**
 * Both hold for one question: the one in the background gets them, and the one at the tap gets the
 * usual answer.
 */
const refused = { refuse: '服务维护', times: 1 };
const empty = { data: null, times: 1 };

for (const [what, order, fillIn, said] of [
  ...([refused, empty] as const).map(
    answer =>
      [
        `what a type asks for: ${JSON.stringify(answer)}`,
        (phone: Phone) => phone.backend.answer('dataItems', answer),
        fillInExtinguisher,
        /请输入充装量/,
      ] as const,
  ),
  [
    'what a camera is asked for',
    phone => phone.backend.answer('videoChoice', refused),
    fillInCamera,
    /请填写视频编码/,
  ],
  [
    'whether the indoor map has a floor',
    phone => phone.backend.answer('/indoorMap/haveIndoorAreaData', empty),
    phone => fillInSensor(phone, '滨湖国际广场', { 楼栋: '1号楼', 楼层: '2层' }),
    /请标点后在提交/,
  ],
  [
    'the plan of a floor',
    phone => phone.backend.answer('floor', refused),
    phone => fillInSensor(phone, '望江商务大厦', { 楼栋: 'A座', 楼层: '1层' }),
    /请标点后在提交/,
  ],
] as [string, (phone: Phone) => Promise<void>, (phone: Phone) => Promise<InstallForm>, RegExp][]) {
  test(`“none”, heard in the background, is asked again at the tap: ${what}`, async ({ phone }) => {
    // Comes before the form is opened, because forms already ask while they are being filled in.
    await order(phone);
    const form = await fillIn(phone);
    await form.submit();
    await expect(phone.page.getByText(said)).toBeVisible();
  });
}

test('a service that refuses for good keeps no record back', async ({ phone }) => {
  // Here the question at the tap is refused as well. The same form that had to ask for 充装量 above
  // is now saved without it.
  await phone.backend.answer('dataItems', { refuse: '服务维护' });
  const form = await fillInExtinguisher(phone);
  await form.submit();
  await expect(phone.screen('hostEqmInstallSuccFrm').getByText('设备登记保存成功')).toBeVisible();
});

test('photos that were refused once stay with their record', async ({ phone }) => {
  // The editor misses the photos when it opens. The update must still carry both addresses, each
  // with at least one character, or saving would drop them.
  await phone.backend.answer('recordPhotos', refused);
  await openRecord(phone, '未同步', regular);
  const editor = new InstallForm(phone, 'eqm24HInsMessFrm');
  await editor.field('具体位置').fill('锅炉房');
  await editor.submit();
  await expect(phone.screen('eqmUpdateSuccFrm').getByText('设备信息修改成功')).toBeVisible();
  expect(await phone.lastAsked('updateInstallRecord')).toMatchObject({
    fileUrl1: expect.stringMatching(/./),
    fileUrl2: expect.stringMatching(/./),
  });
});
