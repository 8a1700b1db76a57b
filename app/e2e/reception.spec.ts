import { expect, test } from './phone.ts';

test.use({ serviceWorkers: 'allow' });

test('without reception, pages open as on a phone that holds the package', async ({ phone }) => {
  const { page } = phone;
  await phone.goHome();
  const isLastFileKept = async () => {
    const { files } = await (await fetch('widget/manifest.json')).json();
    return !!(await caches.match(`widget/${files.at(-1)}`));
  };
  await expect.poll(() => page.evaluate(isLastFileKept)).toBe(true);

  await page.context().setOffline(true);
  await phone.screen('home').getByRole('button', { name: '设备安装/登记' }).click();
  await phone.screen('eqmInstallFrm').getByText('物联网设备').click();
  const unit = phone.screen('iotIndexFrm').getByPlaceholder('请选择业主单位');
  await unit.click();
  await expect(phone.shown('发生未知错误')).toBeVisible();
  await phone.screen('eqmUnitSearchWin').getByRole('button', { name: '返回' }).click();

  await page.context().setOffline(false);
  await unit.click();
  await phone.screen('eqmUnitSearchFrm').getByText('望江商务大厦').click();
  await expect(unit).toHaveValue('望江商务大厦');
});
