/*
 * Walks the tabbed form of the install hub and checks that a unit picked in one tab neither shows
 * in another nor is lost on the way back. The test first swaps the plain hub for the tabbed page,
 * then moves between the tabs for IoT devices, tags and video devices. The searches are counted at
 * the end.
 */
import type { Bridge } from 'platform';
import { expect, test } from './phone.ts';

test('the install hub with tabs keeps a unit for each kind of registration', async ({ phone }) => {
  await phone.goHome();
  const home = phone.screen('home');
  await home.getByRole('button', { name: '设备安装/登记' }).click();
  await expect(phone.screen('eqmInstallFrm').getByText('物联网设备')).toBeVisible();
  // Runs inside the home page and reaches the bridge through its parent. The new page takes over
  // the frame name of the old one, so the old one has to be closed first.
  await home.locator('body').evaluate(() => {
    const { bridgeOf } = parent as unknown as { bridgeOf(page: Window): Bridge };
    const bridge = bridgeOf(window);
    bridge.closeFrame('eqmInstallFrm');
    const place = { top: 48, bottom: 62 };
    bridge.openFrame({ name: 'eqmInstallFrm', page: 'eqmInstallFrm1', place });
  });

  const hub = phone.screen('eqmInstallFrm');
  // More than one tab can hold such a field; this finds the one on show, whichever tab is open.
  const unit = hub.getByPlaceholder('请选择业主单位').locator('visible=true');
  const devices = hub.locator('.list .van-cell');
  const tab = (name: string) => hub.getByRole('tab', { name, exact: true });
  const pickUnit = async (name: string) => {
    await unit.click();
    await phone.screen('eqmUnitSearchFrm').getByText(name, { exact: true }).click();
    await expect(unit).toHaveValue(name);
  };

  await hub.getByLabel('IMEI/序列号').fill('862701');
  await devices.first().click();
  await expect(phone.shown('请先选择业主单位')).toBeVisible();
  await pickUnit('杏花里小区');
  await expect(hub.getByLabel('安装类型')).toHaveValue('1');

  await tab('电子标签').click();
  await expect(devices).toHaveCount(0);
  await expect(unit).toHaveValue('');
  await pickUnit('望江商务大厦');
  await hub.getByRole('button', { name: '添加标签' }).click();
  await expect(phone.shown('请先选择标签用途')).toBeVisible();

  // Video devices have a window of their own: the tags stay in view behind it.
  await tab('视频设备').click();
  await phone.screen('indexWin').getByRole('button', { name: '返回' }).click();
  await expect(tab('视频设备')).toHaveAttribute('aria-selected', 'true');
  await expect(hub.getByRole('button', { name: '添加标签' })).toBeVisible();

  await tab('物联网设备').click();
  await expect(unit).toHaveValue('杏花里小区');
  await devices.first().click();
  await expect(phone.screen('eqmSmallInsMessWin').getByRole('heading')).toBeVisible();
  // The first search ran before a unit was picked, the second after the residence was chosen,
  // which turned unitFlag from 0 to 1. Picking a unit for the tags and coming back to this tab
  // added none.
  const searches = await phone.backend.received('findIotDevices');
  expect(searches.map(({ fields }) => Object.fromEntries(fields))).toEqual([
    { unitFlag: '0', controlHost: '862701', pageNO: '1', pageSize: '25' },
    { unitFlag: '1', controlHost: '862701', pageNO: '1', pageSize: '25' },
  ]);
});
