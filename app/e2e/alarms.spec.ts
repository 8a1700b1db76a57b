/*
 * Drives the alarm list and the editor for stock devices through the phone fixture, with a backend
 * whose replies can be scripted and whose requests can be read back. The page object at the top
 * opens the list, pushes alarms and scrolls or pulls; the tests combine it with the shared install
 * form. Row and request counts build on the steps before them within a test, so steps can't be
 * reordered or dropped without recounting.
 */
import type { Bridge } from 'platform';
import { InstallForm } from './installForm.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';

/** The alarms that a unit's control hosts have given lately. */
class Alarms {
  readonly window = this.phone.screen('alarmRecord');
  readonly list = this.phone.screen('unfinished_frm');
  readonly rows = this.list.locator('.row');
  readonly notice = this.list.getByText('接收到最新报警,请下拉刷新!');

  /**
   * The fields above read this.phone in their initializers, so it has to be assigned before they
   * run; native class fields would be set up too early for that.
   */
  constructor(private readonly phone: Phone) {}

  /** From the home window, by the check of the unit's host devices. */
  async open(unit: string) {
    await this.phone.openEntry('主机设备');
    const entry = this.phone.screen('hostIndexFrm');
    await this.phone.pickUnit(entry, unit);
    await entry.getByRole('button', { name: '主机设备核对' }).click();
    await this.phone
      .screen('eqmVerifyPointFrm')
      .getByRole('button', { name: '主机报警记录' })
      .click();
    // Ten rows are one full page, so callers go on only once the first page has loaded.
    await expect(this.rows).toHaveCount(10);
  }

  /** Tells of a new alarm. The line for push messages stands a moment after the list. */
  async tell(unitId: string) {
    // A push sent too early may reach nobody, so sending and checking are repeated together. The
    // short timeout lets a missed push be followed soon by another; more than one may go out.
    await expect(async () => {
      await this.phone.backend.push({ contentType: 0, content: JSON.stringify({ unitId }) });
      await expect(this.notice).toBeInViewport({ timeout: 500 });
    }).toPass();
  }

  /** Pulls down the upper edge of the page, where the notice stands. */
  async pullNotice() {
    await this.list.locator('.view').evaluate(view => view.scrollTo(0, 0));
    // Touches are given in coordinates of the whole page, while the list sits in a frame, so its
    // upper edge has to be added.
    const { y = 0 } = (await this.list.locator('body').boundingBox()) ?? {};
    const finger = await this.phone.page.context().newCDPSession(this.phone.page);
    // Distances count from the list's upper edge: with y at 60, a distance of 20 touches at 80.
    // Without a distance the array is empty, as the end of a touch requires.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...down: number[]) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: down.map(distance => ({ x: 100, y: y + distance })),
      });
    await touch('touchStart', 20);
    await touch('touchMove', 50);
    await touch('touchMove', 200);
    await touch('touchEnd');
  }

  /** Scrolls to the end until the list has asked for so many pages. */
  async askMore(pages: number) {
    // The count covers all alarm requests since the start, the first page included: askMore(2)
    // after open() waits for one more. It must match exactly, so a request too many fails the
    // test.
    await expect
      .poll(async () => {
        const { length } = await this.phone.asked('alarms');
        if (length < pages) {
          await this.list.locator('.view').evaluate(view => {
            view.scrollTo(0, view.scrollHeight);
            // At the end of the list scrollTo moves nothing and fires no scroll event, so a wheel
            // event is sent as well.
            view.dispatchEvent(new Event('wheel'));
          });
        }
        return length;
      })
      .toBe(pages);
  }
}

test('alarms are told by push messages, deleted, and handled by correcting their device', async ({
  phone,
}) => {
  await phone.goHome();
  const alarms = new Alarms(phone);
  const { list, rows, window, notice } = alarms;
  await alarms.open('滨湖国际广场');
  // Only an empty page tells that exactly ten were all.
  await expect(list.getByText('没有更多了')).toHaveCount(0);
  await alarms.askMore(2);
  await expect(list.getByText('没有更多了')).toBeVisible();
  await expect(rows).toHaveCount(10);
  const page = [
    ['dealFlag', '0'],
    ['pageNo', '2'],
    ['pageSize', '10'],
    ['unitId', '1002'],
  ];
  // Fields are compared as ordered pairs, so their order counts as well as their values.
  expect((await phone.asked('alarms')).at(-1)).toEqual(page);

  await expect.poll(() => phone.asked('addAlarmPhone')).toHaveLength(1);
  expect(await phone.asked('addAlarmPhone')).toEqual([
    [
      ['phoneId', expect.stringMatching(/./)],
      ['unitId', '1002'],
    ],
  ]);
  await alarms.tell('1002');
  await window.getByRole('tab', { name: '已完成' }).click();
  await expect(phone.screen('finished_frm').locator('.row')).toHaveCount(3);
  await expect(phone.screen('finished_frm').getByRole('button')).toHaveCount(0);
  await window.getByRole('tab', { name: '未完成' }).click();
  await expect(notice).toHaveCount(0);

  await expect(rows.getByRole('button', { name: '添加主机设备' })).toHaveCount(3);
  // Where the phone enlarges texts, they stay within their buttons.
  await list.locator('html').evaluate(page => page.style.setProperty('text-size-adjust', '180%'));
  // A locator is resolved anew at each use: after the deletion below, this is the first such
  // button among the rows that are left.
  const edit = rows.getByRole('button', { name: '修改设备信息' }).first();
  const text = await edit.getByText('修改设备信息').boundingBox();
  // If the text has no box, Infinity makes the comparison fail instead of passing by accident.
  expect((await edit.boundingBox())?.height).toBeGreaterThan(text?.height ?? Infinity);
  // Cancelling must change nothing: after both rounds there are nine rows, not eight, and a single
  // deletion request.
  for (const answer of ['取消', '确定']) {
    await rows.first().getByRole('button', { name: '删除报警记录' }).click();
    await phone.page.getByRole('button', { name: answer, exact: true }).click();
  }
  await expect(phone.shown('删除成功')).toBeVisible();
  await expect(rows).toHaveCount(9);
  expect(await phone.asked('deleteAlarm')).toEqual([
    [
      ['deleteUserId', '10001'],
      ['id', expect.stringMatching(/./)],
    ],
  ]);

  await edit.click();
  const form = new InstallForm(phone, 'updataAlarmEqmFrm');
  await expect(form.field('请输入主机号')).toHaveValue('1');
  await form.field('具体位置').fill('消控室门口');
  await form.submit();
  await expect(rows).toHaveCount(8);
  expect(await phone.asked('handleAlarm')).toHaveLength(1);
  // The default keeps Object.fromEntries from throwing when no change was sent; the comparison
  // below then reports it.
  const [change = []] = await phone.asked('changeHostDevice');
  // On the indoor map, too, the device stays where it was.
  expect(Object.fromEntries(change)).toMatchObject({
    deviceAddress: '消控室门口',
    fromType: '',
    mapx: expect.stringMatching(/^\d/),
    mapy: expect.stringMatching(/^\d/),
  });
  await window.getByRole('tab', { name: '已完成' }).click();
  // Three were finished before; the corrected alarm makes four, while the deleted one doesn't turn
  // up here.
  await expect(phone.screen('finished_frm').locator('.row')).toHaveCount(4);
});

// Each step leaves the form at a different moment of a submission, and the number of change
// requests shows that the device was sent once per alarm.
test('an alarm whose device was taken is never offered a second one', async ({ phone }) => {
  await phone.goHome();
  const alarms = new Alarms(phone);
  await alarms.open('滨湖国际广场');
  const correct = alarms.rows.getByRole('button', { name: '修改设备信息' }).first();
  const form = new InstallForm(phone, 'updataAlarmEqmFrm');
  const changes = async () => (await phone.asked('changeHostDevice')).length;
  const leave = () =>
    phone.screen('updataAlarmEqmWin').getByRole('button', { name: '返回' }).click();

  await test.step('the form is left while the change is under way, and opened anew', async () => {
    await correct.click();
    await expect(form.field('请输入主机号')).toHaveValue('1');
    // The reply is held back until release(), so the form can be left and reopened while the
    // change is still under way.
    await phone.backend.answer('changeHostDevice', { data: null, held: true, times: 1 });
    await form.submit();
    await expect.poll(changes).toBe(1);
    await leave();
    await correct.click();
    await expect(form.field('请输入主机号')).toHaveValue('1');
    // The late reply belongs to the form that was left, yet it takes the row off the list, from
    // ten to nine. Submitting the reopened form then only shows a message: the count of changes
    // stays at one.
    await phone.backend.release();
    await expect(phone.shown('操作成功')).toBeVisible();
    await expect(alarms.rows).toHaveCount(9);
    await form.submit();
    await expect(phone.shown('该警情的设备已提交')).toBeVisible();
    expect(await changes()).toBe(1);
    await leave();
  });

  await test.step('the form is left since the marking fails', async () => {
    const missing = phone.shown('设备已提交，仅警情标记失败');
    // Only the marking loses its connection; the device change before it goes through.
    await phone.backend.answer('handleAlarm', { hangUp: true, times: 1 });
    await correct.click();
    await expect(form.field('请输入主机号')).toHaveValue('1');
    await form.submit();
    await expect(missing).toBeVisible();
    await leave();
    await correct.click();
    // Opening the alarm again is enough to clear it: the rows go from nine to eight without
    // another submission, and changes stay at two, one for each step.
    await expect(alarms.rows).toHaveCount(8);
    expect(await changes()).toBe(2);
  });
});

test('a page of alarms that was refused or lost is asked for again, and the rows stay', async ({
  phone,
}) => {
  await phone.goHome();
  const alarms = new Alarms(phone);
  await alarms.open('庐州第一医院');
  // The two failures are used up in this order, one request each, and the loop below expects their
  // messages in the same order.
  await phone.backend.answer('alarms', { refuse: '查询超时', times: 1 });
  await phone.backend.answer('alarms', { hangUp: true, times: 1 });
  for (const [index, reason] of ['查询超时', '发生未知错误'].entries()) {
    await alarms.askMore(index + 2);
    await expect(phone.shown(reason)).toBeVisible();
    await expect(alarms.rows).toHaveCount(10);
  }
  await alarms.askMore(4);
  await expect(alarms.rows).toHaveCount(20);
  const pages = (await phone.asked('alarms')).map(fields => Object.fromEntries(fields).pageNo);
  // The failed page is asked for again rather than skipped: page 2 appears three times, twice
  // failed and once loaded.
  expect(pages).toEqual(['1', '2', '2', '2']);

  // A notice stays until its alarm can be in the list.
  await alarms.tell('1003');
  await phone.backend.answer('alarms', { hangUp: true, times: 1 });
  const reload = () =>
    alarms.list.locator('body').evaluate(() => {
      // This runs inside the list's frame; the bridge for that page is fetched from the parent
      // window.
      const { bridgeOf } = parent as unknown as { bridgeOf(page: Window): Bridge };
      bridgeOf(window).sendEvent('updataAlarmEqmFrm');
    });
  // The wait has to begin before the reload, or the failure could pass unnoticed. Checking the
  // notice only after the failure keeps the check from succeeding before the request has ended.
  const lost = phone.page.waitForEvent('requestfailed');
  await reload();
  await lost;
  await expect(alarms.notice).toBeVisible();
  await reload();
  await expect(alarms.notice).toHaveCount(0);
  await alarms.tell('1003');
  await expect(async () => {
    // A list that has just been loaded can't be pulled yet.
    await alarms.pullNotice();
    await expect(alarms.notice).toHaveCount(0, { timeout: 500 });
  }).toPass();
});

test('where a device from the stock is installed is corrected, or told for the first time', async ({
  phone,
}) => {
  await phone.goHome();
  const opener = new Opener(phone);
  await opener.open('installaDayWin', undefined);
  await phone.screen('installaDayFrm').locator('.row').first().click();
  const record = phone.screen('eqmFreeDetailsFrm');
  const edit = record.getByRole('button', { name: '编辑安装信息' });
  const editor = phone.screen('eqmEditInstallaFrm');
  const address = editor.getByPlaceholder('具体位置');
  await edit.click();
  await address.fill('二层走廊');
  await editor.getByRole('button', { name: '确认修改' }).click();
  await expect(phone.shown('修改成功')).toBeVisible();
  // The editor closes by itself; the next one begins with what was saved.
  await expect(record.getByText('二层走廊')).toBeVisible();
  await expect(phone.page.locator('iframe[name="eqmEditInstallaWin"]')).toHaveCount(0);
  await edit.click();
  await expect(address).toHaveValue('二层走廊');
  // Goes back from the reopened editor and then from the record, to the list beneath.
  for (let window = 0; window < 2; window++) await phone.pressBack();

  // A record without a unit has no installation yet, so the same editor offers to add one. The
  // cast is needed because the record is incomplete.
  await phone.backend.answer('stockRecord', { data: [{ id: '7', unitId: null }] as never });
  // The refusal serves the first request alone. The attempt without a unit must not send one, or
  // it would use up the refusal and the failure message expected later wouldn't come.
  await phone.backend.answer('addInstallation', { refuse: '设备已停用', times: 1 });
  await phone.backend.answer('addInstallation', { data: null });
  await phone.screen('installaDayFrm').locator('.row').nth(1).click();
  await edit.click();
  const save = editor.getByRole('button', { name: '确认上传' });
  await save.click();
  await expect(phone.shown('安装单位不能为空')).toBeVisible();
  await editor.getByLabel('安装单位').selectOption('翠微路小学');
  await address.fill('门厅');
  await editor.getByPlaceholder('请输入IMEI/SN/序列号').fill('SN-7');
  await save.click();
  await expect(phone.shown('新增失败')).toBeVisible();
  await save.click();
  await expect(phone.shown('新增成功')).toBeVisible();
  // The last request is the retry after the refusal: it shows that the form kept what was entered,
  // with the chosen unit sent as its id.
  expect((await phone.asked('addInstallation')).at(-1)).toEqual(
    Object.entries({
      deviceId: '7',
      unitId: '1004',
      installAddress: '门厅',
      serialNumber: 'SN-7',
      userId: '10001',
    }),
  );
});
