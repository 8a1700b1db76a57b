import { expect, test } from './phone.ts';

test('the first run asks for consent, and closes the app without it', async ({ phone }) => {
  await phone.page.goto('/');
  const start = phone.screen('root');
  await start.getByRole('button', { name: '暂不使用' }).click();
  await expect(phone.screen('main').getByLabel('用户名')).toHaveCount(0);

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

  await phone.backend.answer('login', { refuse: { code: 'error', message: '用户名或密码错误' } });
  await phone.login('demo', 'wrong');
  await expect(phone.shown('用户名或密码错误')).toBeVisible();

  await phone.backend.answer('login', { hangUp: true });
  await login.getByRole('button', { name: '登录' }).click();
  await expect(phone.shown('网络异常，请设置网络连接！')).toBeVisible();
  await expect(login.getByLabel('用户名')).toHaveValue('demo');
});
