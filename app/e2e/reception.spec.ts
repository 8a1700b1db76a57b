/*
 * Checks what the browser's cache does for the app: start it offline, and hold an open app to one
 * build while the next is stored. Both tests first wait in isKept for the stored start page to
 * carry the expected name, because going offline or swapping the build earlier would find nothing
 * to fall back on.
 */
import { expect, type Phone, test } from './phone.ts';

test.use({ serviceWorkers: 'allow' });

/** Waits until the browser keeps the whole app, under the name that it has then. */
async function isKept({ page }: Phone, name: string) {
  // Runs inside the page, so it can use nothing from this module. While no start page is stored it
  // gives undefined, and the poll goes on for up to a minute.
  const keptName = async () => {
    const startPage = await caches.match('./');
    return /"name": "(.+?)"/.exec((await startPage?.text()) ?? '')?.[1];
  };
  await expect.poll(() => page.evaluate(keptName), { timeout: 60_000 }).toBe(name);
}

test('without reception, the app starts and its pages open as on a phone that holds the package', async ({
  phone,
}) => {
  const { page } = phone;
  await phone.start();
  await isKept(phone, 'Korvel硬件助手');
  await page.context().setOffline(true);
  await page.reload();
  await phone.login('demo');
  await expect(phone.shown('网络异常，请设置网络连接！')).toBeVisible();

  await page.context().setOffline(false);
  await phone.goHome();
  await page.context().setOffline(true);
  await phone.openEntry('物联网设备');
  const unit = phone.screen('iotIndexFrm').getByPlaceholder('请选择业主单位');
  await unit.click();
  await expect(phone.shown('发生未知错误')).toBeVisible();
  await phone.screen('eqmUnitSearchWin').getByRole('button', { name: '返回' }).click();

  // The same field is tapped again after the failure, so the units must be asked for afresh.
  await page.context().setOffline(false);
  await unit.click();
  await phone.screen('eqmUnitSearchFrm').getByText('望江商务大厦').click();
  await expect(unit).toHaveValue('望江商务大厦');
});

test('an open app goes on with the build that it started with; the next start has the new one', async ({
  phone,
}) => {
  const { page } = phone;
  await phone.start();
  await isKept(phone, 'Korvel硬件助手');

  await page.context().route('**/widget/manifest.json', async route => {
    const answer = await route.fetch();
    const manifest = { ...(await answer.json()), name: '新版', version: 'new' };
    await route.fulfill({ body: JSON.stringify(manifest, null, 2) });
  });
  await page.context().route('**/privacyPolicy.html*', route =>
    route.fulfill({
      contentType: 'text/html',
      body: '<script type="module" src="new.js"></script>',
    }),
  );
  // The reload still shows the old build, as the title further down proves, while the new one is
  // being stored. The replaced privacy page has no heading, so an open app that took it would fail
  // there.
  await page.reload();
  await phone.screen('main').getByLabel('用户名').click();
  await isKept(phone, '新版');
  await phone.screen('main').getByText('隐私政策').click();
  await expect(phone.screen('privacyPolicy').getByRole('heading')).toHaveText('隐私政策');
  await expect(page).toHaveTitle('Korvel硬件助手');
  await page.reload();
  await expect(page).toHaveTitle('新版');
});
