/*
 * Checks that pages stay legible and usable: contrast of texts, enlarged text, and a list whose
 * request fails. Screens are frames with documents of their own, so both the contrast check and
 * the enlargement are applied to them by name, after they have opened.
 */
import { paleTexts } from './contrast.ts';
import { InstallForm } from './installForm.ts';
import { expect, type Phone, test } from './phone.ts';
import { Records } from './recordsPage.ts';

/** Every text of these pages has a contrast of at least 4.5, the disabled ones and placeholders too. */
async function expectReadable(phone: Phone, ...screens: string[]) {
  for (const name of screens) {
    const body = phone.screen(name).locator('body');
    // paleTexts runs inside the frame and returns the texts that are too pale; the screen's name
    // is the message when the list isn't empty.
    expect(await body.evaluate(paleTexts), name).toEqual([]);
  }
}

test('every text can be read in sunlight', async ({ phone }) => {
  await phone.start();
  await phone.screen('main').getByLabel('用户名').waitFor();
  await expectReadable(phone, 'main');
  await phone.login('demo');
  await phone.screen('childCentreFrm').getByText('合肥运营中心').click();
  await expect(phone.screen('homeFrm').getByText('望江商务大厦')).toBeVisible();
  await expectReadable(phone, 'home', 'homeFrm');

  const form = new InstallForm(phone);
  await phone.openEntry('物联网设备');
  await expectReadable(phone, 'eqmInstallFrm', 'iotIndexFrm');
  await form.enter('望江商务大厦', '864120051000009');
  await expectReadable(phone, 'iotIndexFrm', 'eqmInsMessWin', 'eqmInsMessFrm');
  await form.pick({ 设备类型: '独立式感烟火灾探测器' });
  await form.submit();
  // The form is submitted incomplete on purpose, so that the marks of missing fields are on the
  // page when it is checked.
  await expect(form.screen.locator('.missing')).toBeInViewport();
  await expectReadable(phone, 'eqmInsMessFrm');
  await form.field('请输入楼栋').click();
  await expect(phone.screen('eqmSysSearchFrm').getByText('A座')).toBeVisible();
  await expectReadable(phone, 'eqmSysSearchFrm');
  // Closes the search, the form and the install page, one window each.
  for (let window = 0; window < 3; window++) await phone.pressBack();

  const records = new Records(phone);
  await records.open();
  for (const state of ['审核未通过', '已同步', '未同步']) {
    await records.choose(state);
    // Without a card the check would pass on a list that is still empty.
    await expect(records.cards.first()).toBeVisible();
    await expectReadable(phone, 'eqmInstallRecord', 'eqmInstallRecordIn12hFrm');
  }
});

test('with the phone’s text enlarged, the first row can be tapped and labels end before their values', async ({
  phone,
}) => {
  // As web views do it: texts and their lines grow, all other lengths stay.
  const enlarge = (name: string) =>
    phone
      .screen(name)
      .locator('html')
      .evaluate(page => page.style.setProperty('text-size-adjust', '180%'));
  await phone.start();
  // The style reaches one frame alone, so the later screens need calls of their own.
  await enlarge('main');
  const login = phone.screen('main');
  const [field = 0, name] = await Promise.all(
    [login.getByLabel('用户名'), login.getByText('用户名')].map(async part => {
      const { y, height } = (await part.boundingBox()) ?? { y: 0, height: 0 };
      // The middles are compared because field and label may differ in height; the precision of -1
      // below allows 5 pixels.
      return y + height / 2;
    }),
  );
  // A field's text stands beside its label.
  expect(field).toBeCloseTo(name ?? 0, -1);
  await phone.login('demo');
  await enlarge('childCentreFrm');
  await phone.screen('childCentreFrm').getByText('合肥运营中心').click();
  await phone.screen('homeFrm').getByText('望江商务大厦').click();
  await phone.screen('reviewFrm').getByText('硬件查询').click();
  await enlarge('mainFrm');
  const byCode = phone.screen('mainFrm').getByRole('button', { name: '用传编码搜索' });
  // A ratio of 1 demands that the whole button is in view, not just its edge.
  await expect(byCode).toBeInViewport({ ratio: 1 });
  for (let window = 0; window < 2; window++) await phone.pressBack();

  const records = new Records(phone);
  await records.open();
  await enlarge('eqmInstallRecordIn12hFrm');
  const label = records.cards.first().getByText('设备类型:');
  // A label whose text runs out of its box has a scrollWidth above its clientWidth, so 0 means
  // that it fits.
  expect(await label.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
});

test('a list whose answer got lost says so, and asks again', async ({ phone }) => {
  // Just the first request is cut off, so the retry gets the real list.
  await phone.backend.answer('units', { hangUp: true, times: 1 });
  await phone.goHome();
  const units = phone.screen('homeFrm');
  const retry = units.getByRole('button', { name: '点击重试' });
  await expect(units.getByText('加载失败')).toBeVisible();
  await retry.click();
  await expect(units.getByText('望江商务大厦')).toBeVisible();
  await expect(retry).toHaveCount(0);
});
