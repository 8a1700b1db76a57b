/*
 * Follows the way into the app: consent, login, the choice of a centre, and the tabs of the home
 * window. The first test loads the page itself, as it needs the question for consent; the others
 * begin with phone.start, which ends at the login, or with phone.goHome. Where order matters, the
 * tests hold back, delay or replace answers of the backend, then look at the windows and at what
 * was sent.
 */
import { expect, test } from './phone.ts';

test('the first run asks for consent, and closes the app without it', async ({ phone }) => {
  await phone.page.goto('/');
  const start = phone.screen('root');
  await start.getByRole('button', { name: '暂不使用' }).click();
  await expect(start.getByRole('button', { name: '暂不使用' })).toHaveCount(0);
  await expect(phone.screen('main').getByLabel('用户名')).toHaveCount(0);

  // A reload stands for the next start. A refusal isn't remembered, so the question comes back;
  // after the consent below, a reload leads straight to the login.
  await phone.page.reload();
  await start.getByRole('button', { name: '《隐私政策》' }).click();
  await expect(phone.screen('privacyPolicy').getByRole('heading')).toHaveText('隐私政策');
  await phone.screen('privacyPolicy').getByRole('button', { name: '返回' }).click();
  await start.getByRole('button', { name: '同意' }).click();
  await expect(phone.screen('main').getByLabel('用户名')).toBeVisible();

  await phone.page.reload();
  await expect(phone.screen('main').getByLabel('用户名')).toBeVisible();
});

test('a login that fails says why and keeps what was typed', async ({ phone }) => {
  await phone.start();
  const login = phone.screen('main');
  await login.getByRole('button', { name: '登录' }).click();
  await expect(phone.shown('用户名或密码不能为空')).toBeVisible();

  await phone.login('demo', 'wrong');
  await expect(phone.shown('用户名或密码错误')).toBeVisible();

  // The name and the wrong password from the attempt before are still in their fields, so the key
  // sends them again, and this time no answer comes.
  await phone.backend.answer('login', { hangUp: true });
  // The keyboard may cover the button; its own key logs in, too.
  await login.locator('#password').press('Enter');
  await expect(phone.shown('网络异常，请设置网络连接！')).toBeVisible();
  await expect(login.getByLabel('用户名')).toHaveValue('demo');
});

test('the login keeps no password in clear, and fills it in the next time', async ({ phone }) => {
  await phone.start();
  await phone.login('solo');
  await expect(phone.screen('home').getByRole('heading')).toHaveText('芜湖运营中心');
  const [sent] = await phone.backend.received('login');
  // The whole list is compared, in order, so a further field that gave the password away would
  // fail here.
  expect(sent.fields).toEqual([
    ['loginName', 'solo'],
    // The digest of "solodemo".
    ['password', '530cb587c6a73bdffb4314c74b6909b0'],
    ['sysCode', 'eLedger'],
    ['client', 'APP'],
  ]);
  // The opening quote makes this look for names, not values. It finds a key that begins with
  // password in the storage itself and, since escaped quotes still contain a quote, also inside
  // JSON stored as text.
  expect(await phone.page.evaluate(() => JSON.stringify(localStorage))).not.toContain('"password');

  await phone.page.reload();
  await expect(phone.screen('main').locator('#password')).toHaveValue('solo');
});

test('who reads the agreement while the login runs gets to his centre', async ({ phone }) => {
  await phone.start();
  // The login can't finish while the centres are held, so the agreement is certain to be open when
  // they arrive. The home window must come up all the same.
  await phone.backend.answer('centres', { held: true });
  await phone.login('solo');
  await phone.screen('main').getByRole('button', { name: '《服务协议》' }).click();
  await expect(phone.screen('userAgreement').getByRole('heading')).toBeVisible();
  await phone.backend.release();
  await expect(phone.screen('home').getByRole('heading')).toHaveText('芜湖运营中心');
});

test('an installer of several centres chooses one, and comes back by the back key', async ({
  phone,
}) => {
  await phone.start();
  await phone.login('demo');
  const chooser = phone.screen('childCentreFrm');
  await expect(chooser.getByText('芜湖运营中心')).toBeVisible();
  await chooser.getByRole('searchbox').fill('合肥');
  await expect(chooser.getByText('芜湖运营中心')).toHaveCount(0);
  await chooser.getByText('合肥运营中心').click();
  await expect(phone.screen('home').getByRole('heading')).toHaveText('合肥运营中心');

  // The first press leaves home for the chooser, the second leaves that for the login. A third, at
  // the login, asks whether to close the app.
  await phone.pressBack();
  await phone.pressBack();
  await expect(phone.screen('main').getByRole('button', { name: '登录' })).toBeVisible();
  await phone.pressBack();
  const exit = phone.screen('frm_exit');
  await exit.getByRole('button', { name: '取消' }).click();
  // Each window is an iframe, and cancelling must remove this one, not just hide it.
  await expect(phone.page.locator('iframe[name="frm_exit"]')).toHaveCount(0);
});

test('the units tab finds units and shows their names as they are', async ({ phone }) => {
  await phone.goHome();
  const units = phone.screen('homeFrm');
  await expect(units.getByText('城南建材市场<A&B>区')).toBeVisible();

  // The answer for "商" comes after the one for "医院" and must not replace it.
  await phone.backend.answer('units', { late: 1500, times: 1 });
  await units.getByRole('searchbox').fill('商');
  await units.getByRole('searchbox').fill('医院');
  await expect(units.getByText('庐州第一医院')).toBeVisible();
  await expect(units.getByText('望江商务大厦')).toHaveCount(0);
  // The second field of each question is the name searched for. The empty one is the list on
  // opening; fill sets a word in one go, so each word makes one question.
  await expect
    .poll(async () => (await phone.backend.received('units')).map(({ fields }) => fields[1]))
    .toEqual([
      ['unitName', ''],
      ['unitName', '商'],
      ['unitName', '医院'],
    ]);
});

test('of thousands of units, the page holds those near the screen, and the last can be tapped', async ({
  phone,
}) => {
  // Every fortieth name, from the first on (1, 41, 81), is long enough to wrap, so the rows differ
  // in height and a position can't be worked out from one fixed height.
  const data = Array.from({ length: 3000 }, (_, index) => ({
    label: `${index + 1}号楼${index % 40 ? '' : '，名称很长，在手机上要占两行才写得下，甚至三行'}`,
    value: String(index),
  }));
  await phone.backend.answer('units', { data });
  await phone.goHome();
  const units = phone.screen('homeFrm');
  const rows = units.locator('.van-cell--clickable');
  await expect(rows.first()).toHaveText(/^1号楼/);
  for (const [part, near] of [
    [0.5, /^1[45]\d\d号楼/],
    [1, /^29\d\d号楼/],
  ] as const) {
    // Runs in the frame of the units, so it scrolls that frame. Half of the height must land near
    // unit 1500, and all of it in the last hundred.
    await units.locator('html').evaluate((page, to) => scrollTo(0, page.scrollHeight * to), part);
    await expect(rows.filter({ hasText: near }).first()).toBeAttached();
    expect(await rows.count()).toBeLessThan(200);
  }
  // A trial click checks that the last row is visible and not covered, without opening the unit.
  await rows.filter({ hasText: '3000号楼' }).click({ trial: true });
});

test('the records icon shows on the install tab, with a dot while audits have failed', async ({
  phone,
}) => {
  await phone.goHome();
  const home = phone.screen('home');
  const records = home.getByRole('button', { name: '操作记录' });
  await expect(records).toHaveCount(0);
  await home.getByRole('button', { name: '设备安装/登记' }).click();
  await expect(home.locator('#chakanjilu-dot')).toBeVisible();
  await expect(phone.screen('eqmInstallFrm').getByText('物联网设备')).toBeVisible();

  // The dot is brought up to date on coming back to the tab, so the test leaves it and returns
  // after changing the count.
  await phone.backend.answer('failedRecordCount', { data: 0 });
  await home.getByRole('button', { name: '快速查询' }).click();
  await expect(phone.screen('fastSelectFrm').getByLabel('设备序列号')).toBeVisible();
  await expect(records).toHaveCount(0);
  await home.getByRole('button', { name: '设备安装/登记' }).click();
  // A missing dot counts as hidden too, so the icon has to be there before the dot is checked.
  await expect(records).toBeVisible();
  await expect(home.locator('#chakanjilu-dot')).toBeHidden();
});
