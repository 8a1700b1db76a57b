/*
 * Checks that lists keep telling the truth when network answers get lost or are refused. Two
 * tables drive most of it: one names lists with something to delete, the other pickers from which
 * something new is created, and a loop turns each entry into a test of its own. An entry's `open`
 * brings up the screen, and its frame names and button texts let the shared steps find their way.
 * Answers of the backend are replaced between steps, so a replacement's place relative to opening
 * and submitting matters. A last test counts the requests that follow a lost change.
 */
import type { EndpointName } from '../services/index.ts';
import { endpoints } from '../services/index.ts';
import { InstallForm } from './installForm.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';
import { openPicker } from './picker.ts';
import { openRecord, Records, regular } from './recordsPage.ts';

test.beforeEach(({ phone }) => phone.goHome());

const floor = {
  ...{ unitId: '1003', unitName: '庐州第一医院', buildId: '1003-1', buildName: '门诊楼' },
  ...{ floorId: '1003-1-2', floorName: '2层' },
};

/** The lists from which something can be deleted. */
const deletions: {
  /**
   * Becomes the end of the test's title, so it has to differ from entry to entry.
   */
  name: string;
  open: (phone: Phone) => Promise<void>;
  /**
   * The frame in which both the rows and their delete buttons are looked up. The confirming button
   * is looked up on the page itself instead.
   */
  frame: string;
  /**
   * Selector of one entry in the list. Left out, it is `article`, and the two button texts below
   * have defaults in the loop as well.
   */
  row?: string;
  button?: string;
  confirm?: string;
  deletion: EndpointName;
  /**
   * The endpoint that fills the list. Its path also serves to recognise the list's failed
   * requests, so a wrong name here would leave the test waiting for an event that doesn't come.
   */
  list: EndpointName;
  /** An administrator has to agree first. */
  stays?: boolean;
}[] = [
  {
    name: 'records of devices',
    open: phone => new Records(phone).open(),
    frame: 'eqmInstallRecordIn12hFrm',
    deletion: 'deleteInstallRecord',
    list: 'installRecords',
  },
  {
    name: 'records of tags',
    open: phone => new Records(phone).open('电子标签'),
    frame: 'finished_frm',
    deletion: 'deletePatrolTag',
    list: 'patrolTagRecords',
  },
  {
    name: 'records of cameras',
    open: phone => new Records(phone).open('视频设备'),
    frame: 'videoInstallRecordFrm',
    deletion: 'deleteVideo',
    list: 'videoRecords',
  },
  {
    name: 'tags found by their ID',
    open: phone =>
      new Opener(phone).open('selectBleForID', undefined as never, 'blueTooth/selectBleForID'),
    frame: 'selectBleForIDFrm',
    deletion: 'deletePatrolTag',
    list: 'findTags',
  },
  {
    name: 'alarms',
    open: phone => new Opener(phone).open('alarmRecord', { unitId: '1003' }),
    frame: 'unfinished_frm',
    row: '.row',
    button: '删除报警记录',
    confirm: '确定',
    deletion: 'deleteAlarm',
    list: 'alarms',
  },
  {
    name: 'devices of a host',
    open: phone => new Opener(phone).open('eqmVerifyFloorWin', floor as never),
    frame: 'eqmVerifyFloorFrm',
    row: '.row',
    button: '删除',
    confirm: '确认',
    deletion: 'deleteHostDevice',
    list: 'hostDevices',
    stays: true,
  },
];

// Whatever isn't named here ends up in `texts`, from which the next line takes the button texts
// with their defaults.
for (const { name, open, frame, row = 'article', deletion, list, stays, ...texts } of deletions) {
  const { button = '删除记录', confirm = '确认删除' } = texts;

  test(`what was deleted goes, whatever the list hears then: ${name}`, async ({ phone }) => {
    await open(phone);
    // Counts rows with and without a delete button, while `deletable` narrows them to those that
    // can be removed. A list may therefore hold entries the test can't touch and still be counted
    // correctly.
    const rows = phone.screen(frame).locator(row);
    const deletable = rows.filter({
      has: phone.screen(frame).getByRole('button', { name: button }),
    });
    await expect(deletable.first()).toBeVisible();
    // `count()` doesn't wait for anything, which is why a deletable row must be visible first.
    // Otherwise a list still loading could give 0.
    const before = await rows.count();
    const remove = async () => {
      await deletable.first().getByRole('button', { name: button }).click();
      await phone.page.getByRole('button', { name: confirm, exact: true }).click();
    };
    /** The list has asked unseen, and got no answer. */
    const lost = () =>
      phone.page.waitForEvent('requestfailed', request =>
        request.url().endsWith(endpoints[list].path),
      );
    // Set after the list has loaded, so the rows are there to begin with. Unlike the refusal below
    // it has no `times`, because both rounds need the list to fail.
    await phone.backend.answer(list, { hangUp: true });

    await phone.backend.answer(deletion, { refuse: '删除失败', times: 1 });
    let unseen = lost();
    await remove();
    // A toast goes by itself.
    await expect(phone.shown('删除失败')).toBeVisible();
    await unseen;
    // A refused deletion must leave the rows alone, even though the list was asked again and got
    // no answer.
    await expect(rows).toHaveCount(before);

    unseen = lost();
    await remove();
    await expect(phone.shown('删除成功')).toBeVisible();
    await unseen;
    // With 5 rows before, 4 must remain, though the list itself never answered: the row has to go
    // without its help. Where an administrator must agree first, 5 stay.
    await expect(rows).toHaveCount(stays ? before : before - 1);
    // The list's own failure must not reach the user, who has just been told that the deletion
    // worked.
    await expect(phone.shown('发生未知错误')).toHaveCount(0);
  });
}

/**
 * Leaves out the unit, because the two entries that spread it pass the unit under different names,
 * `unitId` and `value`.
 */
const ground = { buildId: '1001-1', buildName: 'A座', floorId: '1001-1-2', floorName: '1层' };

/**
 * Takes the form and its entries first and returns the function that a table entry needs, so
 * nothing is filled until the test calls it with its phone. Labels are filled in the order they
 * are written.
 */
const fill = (form: string, entries: Record<string, string>) => async (phone: Phone) => {
  for (const [label, text] of Object.entries(entries)) {
    await phone.screen(form).getByLabel(label).fill(text);
  }
};

/** What installers create from a list, which must have it when nobody knows whether it was taken. */
const creations: {
  name: string;
  open: (phone: Phone) => Promise<unknown>;
  /**
   * The frame of the list that stays beneath the form while something is created.
   */
  picker: string;
  form: string;
  fill: (phone: Phone) => Promise<void>;
  creation: EndpointName;
  list: EndpointName;
  /**
   * Text by which the new entry is recognised in the picker. It must match what `fill` enters and
   * must not be there beforehand, as the test expects none of it after the first try.
   */
  row: string;
}[] = [
  {
    name: 'a brand',
    open: phone =>
      openPicker(
        phone,
        'hostEqmSearchWin',
        { type: 'brand', data: '', deviceTypeId: '19210000', sourceId: 'MS' },
        'newBrandAndModelReload',
      ),
    picker: 'hostEqmSearchFrm',
    form: 'hostEqmNewBrandAndModelFrm',
    fill: fill('hostEqmNewBrandAndModelFrm', { 设备品牌: '新牌' }),
    creation: 'addBrandOrModel',
    list: 'brands',
    row: '新牌',
  },
  {
    name: 'a shop',
    open: phone =>
      openPicker(phone, 'hostSmallEqmSearchWin', { unitId: '1101' }, 'newLocationReload'),
    picker: 'hostSmallEqmSearchFrm',
    form: 'hostSmallEqmLocationFrm',
    fill: fill('hostSmallEqmLocationFrm', {
      '商铺名称/户号': '小店',
      '商铺/住宅地址': '1号',
      户主姓名: '王',
      户主电话: '13855100004',
    }),
    creation: 'addLocation',
    list: 'locations',
    row: '小店',
  },
  {
    name: 'a device that a sensor watches',
    open: phone =>
      new Opener(phone).open(
        'monitorSelectWin',
        { ...ground, unitId: '1001', deviceTypeId: '19020000', deviceAddress: '新梯口' } as never,
        'monitorSelect/monitorSelectWin',
      ),
    picker: 'monitorSelectFrm',
    form: 'addNewMonitorFrm',
    // The type must have arrived before anything is chosen. Brand and model use the same search
    // frame one after the other, so each choice has to show in its field before the next search is
    // opened.
    async fill(phone) {
      const form = phone.screen('addNewMonitorFrm');
      await expect(form.getByLabel('设备类型')).toHaveValue('室内消火栓');
      for (const [label, choice] of [
        ['设备品牌', '中恒'],
        ['设备型号', 'ZH-0601B'],
      ]) {
        await form.getByLabel(label).click();
        await phone.screen('hostEqmSearchFrm').getByText(choice).click();
        await expect(form.getByLabel(label)).toHaveValue(choice);
      }
    },
    creation: 'addDevice',
    list: 'monitoredObjects',
    row: '新梯口',
  },
  {
    name: 'a device that gets a label',
    open: phone =>
      new Opener(phone).open(
        'selectRelevancyEqm',
        { ...ground, value: '1001', label: '望江商务大厦' } as never,
        'blueTooth/selectRelevancyEqm',
      ),
    picker: 'selectRelevancyEqmFrm',
    form: 'hostEqmInsMessFrm',
    async fill(phone) {
      const form = new InstallForm(phone, 'hostEqmInsMessFrm');
      const place = { 楼栋: ground.buildName, 楼层: ground.floorName };
      await form.pick({ ...place, 设备所属系统: '消火栓系统', 设备类型: '室内消火栓' });
      await form.field('具体位置').fill('新梯口');
    },
    creation: 'batchAddInstallRecord',
    list: 'nonHostDevices',
    row: '新梯口',
  },
];

// Inside this loop `fill` is the entry's own function and hides the helper of the same name above.
for (const { name, open, picker, form, fill, creation, list, row } of creations) {
  test(`what may have been taken is in the list beneath: ${name}`, async ({ phone }) => {
    // Both answers are set before the screen is opened, so that its first requests already get
    // them.
    await phone.backend.answer('dataItems', { data: {} });
    // Without a plan of the floor, nothing there needs a point.
    await phone.backend.answer('floor', { data: {} });
    await open(phone);
    const rows = phone.screen(picker).getByText(row);
    await phone
      .screen(picker)
      .getByRole('button', { name: /^(新增|添加新设备并关联)$/ })
      .click();
    await fill(phone);
    const submit = phone.screen(form).getByRole('button', { name: /^(创建并返回|提交)$/ });
    const listed = async () => (await phone.asked(list)).length;
    // Taken after the form is filled, so that requests made on the way there don't count.
    const before = await listed();

    await test.step('its answer got lost, and that of the list, too', async () => {
      const path = `**${endpoints[creation].path}`;
      // `fetch` lets the backend carry out the creation, then `abort` keeps the answer from the
      // page. The entry exists from here on, but the form can't know it.
      await phone.page.route(path, async route => {
        await route.fetch();
        await route.abort();
      });
      await phone.backend.answer(list, { hangUp: true, times: 1 });
      await submit.click();
      await expect(phone.shown('提交结果未知，请先查看记录')).toBeVisible();
      // Exactly one more request than before: the unknown outcome makes the picker ask again,
      // although it lies beneath the form.
      await expect.poll(listed).toBe(before + 1);
      // The next try must reach the backend, whose refusal would otherwise be swallowed by this
      // route.
      await phone.page.unroute(path);
      // The picker's one new answer was lost too, so it shows its failure instead of the entry.
      await expect(rows).toHaveCount(0);
      await expect(phone.screen(picker).getByText('加载失败')).toHaveCount(1);
    });

    await test.step('the next try is refused', async () => {
      await phone.backend.answer(creation, { refuse: '已存在', times: 1 });
      await submit.click();
      await expect(phone.shown('已存在')).toBeVisible();
      await phone.pressBack();
      // The entry comes from the first try, as the second was refused. The picker must have loaded
      // again since its failure, and the entry may appear only once, because the check fails on
      // several matches.
      await expect(rows).toBeVisible();
    });
  });
}

test('a change that got lost asks for each list once, and counts what failed for home alone', async ({
  phone,
}) => {
  await openRecord(phone, '未同步', regular);
  const editor = new InstallForm(phone, 'eqm24HInsMessFrm');
  await editor.field('具体位置').fill('锅炉房');
  // Gives both counts as a pair, so the poll below compares them together: [1, 1] before has to
  // become [2, 2].
  const asked = async () =>
    Promise.all(
      (['installRecords', 'failedRecordCount'] as const).map(
        async endpoint => (await phone.asked(endpoint)).length,
      ),
    );
  const [records = 0, counts = 0] = await asked();
  await phone.backend.answer('updateInstallRecord', { hangUp: true, times: 1 });
  await editor.submit();
  await expect(phone.shown('提交结果未知，请先查看记录')).toBeVisible();
  await expect.poll(asked).toEqual([records + 1, counts + 1]);
});
