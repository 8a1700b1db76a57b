/*
 * Feeds the app answers with numbers, nulls and gaps where text or records belong, and checks that
 * its pages still work. Each entry of the table holds the answers to prepare and a function that
 * walks to the page concerned. The loop at the end makes one test of each entry: it sets the
 * answers, goes to the home window and then runs the walk with a fresh Opener. Many of the values
 * are 0 or null, which a plain test for truth would confuse.
 */
import type { EndpointName } from '../services/index.ts';
import { InstallForm, registerAtHome } from './installForm.ts';
import { Opener } from './opener.ts';
import { expect, type Phone, test } from './phone.ts';
import { openRecord, Records, regular } from './recordsPage.ts';

/** What services send now and then: codes and names of digits as numbers, and nothing where something belongs. */
const cases: {
  name: string;
  /**
   * The data that an endpoint sends instead of its usual answer. The values are unknown because
   * they break the declared types on purpose.
   */
  answers: Partial<Record<EndpointName, unknown>>;
  /**
   * Runs when the home window is already open. A walk that starts from the app's own menus leaves
   * the opener out.
   */
  works: (phone: Phone, opener: Opener) => Promise<void>;
}[] = [
  {
    name: 'a device whose id and name are numbers opens',
    answers: {
      devicesOfCentre: { rows: [null, { id: 0, deviceName: 360, controlHost: 864120051000009 }] },
    },
    // The null entry may not make a row, while the device with id 0 has to stay. Its id then goes
    // out as the text 0 and is not taken for a missing one.
    async works(phone, opener) {
      await opener.open('eqmDetailListWin', { status: 0, deviceTypeId: '19210000', isFree: true });
      const devices = phone.screen('eqmDetailListFrm').locator('.row');
      await expect(devices).toHaveText(['360型号:-ID/SN/序列号:864120051000009']);
      await devices.click();
      await expect(phone.screen('eqmDetailsWin').getByRole('heading')).toHaveText('360');
      await expect.poll(() => phone.lastAsked('hardwareDetail')).toEqual({ id: '0' });
    },
  },
  {
    name: 'a type whose name is a number stops no search',
    answers: {
      hardwareTypes: [
        { deviceTypeName: 360 },
        { deviceTypeName: null },
        { deviceTypeName: '水压' },
      ],
    },
    // A number is shown as its digits and a missing name as a dash. Searching for 6 has to compare
    // text with each of the three: 360 contains it, and the null name must not stop the search.
    async works(phone, opener) {
      await opener.open('freeMainFrm', undefined, 'main');
      const older = phone.screen('freeMainFrm');
      await expect(older.locator('.list .van-cell')).toHaveText(['360', '-', '水压']);
      await older.getByRole('searchbox').fill('6');
      await expect(older.locator('.list .van-cell')).toHaveText(['360']);
    },
  },
  {
    name: 'an install time that is a number leaves the list',
    answers: { recentInstalls: [{ id: 7, install_time: 1714953000000 }, { id: 8 }] },
    // One time is a number and the other is absent. Both rows have to stand, as one bad value must
    // not empty the list.
    async works(phone, opener) {
      await opener.open('installaDayWin', undefined);
      await expect(phone.screen('installaDayFrm').locator('.row')).toHaveCount(2);
    },
  },
  {
    name: 'a device is added on host 0',
    answers: { controlHosts: [{ hostInfo: '消控室主机', laMake: 0, channelNum: 0 }] },
    // The host's number is 0. The field has to show it, and the submit has to accept it: the
    // complaint is about the building, the next thing missing, and no longer about the host.
    async works(phone, opener) {
      await opener.open('eqmAddVerifyWin', { value: '1003', label: '庐州第一医院' });
      const form = phone.screen('eqmAddVerifyFrm');
      await form.getByPlaceholder('请选择设备类型').click();
      await phone.screen('eqmSysSearchFrm').getByText('点型感烟火灾探测器').click();
      await form.getByPlaceholder('请选择主机号').click();
      const hosts = phone.screen('selectHostFrm');
      await hosts.getByText('消控室主机').click();
      await hosts.getByRole('button', { name: '保存并返回' }).click();
      await expect(form.getByPlaceholder('请选择主机号')).toHaveValue('0');
      await form.getByRole('button', { name: '提交' }).click();
      await expect(phone.shown('请选择设备楼栋')).toBeVisible();
    },
  },
  {
    name: 'a tag of digits keeps its place and its photo',
    answers: {
      tagDetail: {
        bluetoothInfo: {
          id: 5,
          unitId: 1001,
          buildId: 1,
          buildName: 1,
          floorId: 2,
          floorName: 2,
          viewBluetoothId: 12345678,
          deviceAddress: 101,
        },
        installAttachment: '1001/1.jpg',
      },
    },
    // Ids, names and the place arrive as numbers and have to appear in the fields as text. The
    // delete button proves that the photo was taken over from the answer.
    async works(phone, opener) {
      await opener.open('bleEditEqm', { recordId: 'R1' });
      const editor = phone.screen('bleEditEqmFrm');
      await expect(editor.getByPlaceholder('电子标签编码/ID')).toHaveValue('12345678');
      await expect(editor.getByPlaceholder('请输入楼层')).toHaveValue('2');
      await expect(editor.getByPlaceholder('具体位置')).toHaveValue('101');
      await expect(editor.getByRole('button', { name: '删除照片' })).toBeVisible();
    },
  },
  {
    name: 'a floor whose counts are null has no devices to check',
    answers: { hostDeviceCounts: { notReviewcount: null, reviewCount: null } },
    // Null counts are shown as 0 on both tabs.
    async works(phone, opener) {
      const building = { buildId: '1003-1', buildName: '门诊楼' };
      const floor = {
        floorId: '1003-1-2',
        floorName: '2层',
        unitId: '1003',
        unitName: '庐州第一医院',
      };
      await opener.open('eqmVerifyFloorWin', { ...building, ...floor });
      const tabs = phone.screen('eqmVerifyFloorFrm').getByRole('tab');
      await expect(tabs).toHaveText(['待核对(0)', '已核对(0)']);
    },
  },
  {
    name: 'a card for 0 years is none',
    answers: { cardOfDevice: { cardNo: 8986, yearLimit: 0 } },
    // The card number goes out as text. A limit of 0 years is left out of the request altogether,
    // and lastAsked gives undefined for a field that wasn't sent.
    async works(phone) {
      await registerAtHome(phone);
      const { cardno, cardYearLimit } = await phone.lastAsked('addInstallRecord');
      expect([cardno, cardYearLimit]).toEqual(['8986', undefined]);
    },
  },
  {
    name: 'a device that moves to a shop without a householder leaves the former one',
    answers: {
      locations: {
        records: [{ locationId: 7, locationName: '空铺', userName: null, phone: null }],
      },
    },
    // The new shop has neither a name nor a phone for its householder. Both have to be sent empty,
    // or the device would keep those of the shop it leaves.
    async works(phone) {
      await openRecord(phone, '未同步', /收银台上方/);
      const editor = new InstallForm(phone, 'eqmSmallUpMessFrm');
      // Waits until the record has filled the form, so that there is a former shop to replace.
      await expect(editor.field('请输入商铺/住宅名称')).not.toHaveValue('');
      await editor.field('请输入商铺/住宅名称').click();
      await phone.screen('hostSmallEqmSearchFrm').getByText('空铺').click();
      await editor.submit();
      await expect(phone.screen('eqmUpdateSuccFrm').getByText('设备信息修改成功')).toBeVisible();
      const householder = { locationId: '7', userName: '', alarmCall: '' };
      expect(await phone.lastAsked('updateInstallRecord')).toMatchObject(householder);
    },
  },
  {
    name: 'a record without photos gets one at the first tap',
    answers: {},
    // The answers above are empty because the late one is prepared here, after the way to the home
    // window.
    async works(phone) {
      // An impatient thumb is quicker.
      await phone.backend.answer('recordPhotos', { data: null, late: 300 });
      await openRecord(phone, '未同步', regular);
      const editor = new InstallForm(phone, 'eqm24HInsMessFrm');
      // Two quick taps may open one menu. A single cancel has to leave none behind; a second menu
      // would still be there afterwards.
      await editor.screen.getByRole('button', { name: '照片', exact: true }).first().dblclick();
      await phone.shown('取消').click();
      await expect(phone.shown('上传照片')).toHaveCount(0);
    },
  },
  {
    name: 'a record without its camera stands in the list, and opens',
    answers: {
      videoRecords: {
        records: [
          { id: 1, unitId: '1001', unitName: '甲', recordStatus: 0, videoDeviceInfo: null },
          { id: 2, unitId: '1001', unitName: '乙', recordStatus: 0, videoDeviceInfo: { notes: 3 } },
        ],
      },
    },
    // A missing camera and a missing purpose must not break the list: the first card shows a dash,
    // the second the number 3 as text. The record without a camera opens too, asked for by its id
    // as text.
    async works(phone) {
      const records = new Records(phone, 'videoInstallRecordFrm');
      await records.open('视频设备');
      await expect(records.cards).toHaveText([/甲创建.*视频用途:-/, /乙创建.*视频用途:3/]);
      await records.edit('甲');
      await expect.poll(() => phone.lastAsked('videoDetail')).toEqual({ recordId: '1' });
    },
  },
];

for (const { name, answers, works } of cases) {
  test(name, async ({ phone }) => {
    // The answers are set before the app starts, so that pages met on the way home don't load the
    // usual ones first.
    for (const [endpoint, data] of Object.entries(answers)) {
      // The cast lets data through that the endpoint's type forbids, which is the point of these
      // cases.
      await phone.backend.answer(endpoint as EndpointName, { data: data as never });
    }
    await phone.goHome();
    await works(phone, new Opener(phone));
  });
}
