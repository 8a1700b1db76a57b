/*
 * Taps the plan page at places worked out from what its canvas shows and compares the point handed
 * back. PointPage opens the page and measures the drawn plan, and Opener gets the answer.
 * Longitudes and latitudes here are thousandths of a picture pixel, with latitudes counted from
 * the lower edge.
 */
import type { PlanPoint } from '../services/index.ts';
import { Opener } from './opener.ts';
import { expect, test } from './phone.ts';
import { PointPage } from './pointPage.ts';

test.beforeEach(({ phone }) => phone.goHome());

test('a point on a plan that the GIS SDK draws', async ({ phone }) => {
  const page = new PointPage(phone, 'eqmMarkPointWin');
  await page.open();
  // The whole plan at a whole zoom level.
  await page.expectWidth(327);
  const { left, top, right, bottom } = await page.drawn();
  await page.tap((left + right) / 2, top - 20);
  await expect(phone.shown('请在图纸内标点')).toBeVisible();
  // A quarter of the 800 pixels from the left gives longitude 200,000, and a quarter of the 600
  // from the bottom latitude 150,000.
  await page.tap(left + 327 * 0.25, bottom - 245 * 0.25);
  const { name, point } = await page.answer<PlanPoint>();
  expect(name).toBe('addNewMonitorPointChangeRolad');
  expect(Number(point.longitude) / 800_000).toBeCloseTo(0.25, 1);
  expect(Number(point.latitude) / 600_000).toBeCloseTo(0.25, 1);
});

test('its devices tell about themselves, and a former point is changed on request', async ({
  phone,
}) => {
  const page = new PointPage(phone, 'eqmMarkPointWin');
  await page.open({ flag: true, longitude: 400_000, latitude: 100_000 });
  await page.expectWidth(327);
  const { left, top } = await page.drawn();
  // The upper left corner of an icon lies on the device's place.
  const [x, y] = [left + 327 * 0.2 + 7, top + 245 * 0.25 + 10];
  // A tap shows no panel until the device can be hit, so tap and check are repeated together.
  await expect(async () => {
    await page.tap(x, y);
    await expect(page.panel).toContainText('1-2-1', { timeout: 300 });
  }).toPass();
  await page.tap(x + 60, y);
  await expect(page.panel).toHaveCount(0);
  await page.confirm.click();
  await expect(phone.shown('确认修改点位信息？')).toBeVisible();
  await phone.page.getByRole('button', { name: '确定' }).click();
  // PointPage.answer() would press the confirm button again, so the answer is read from the opener
  // directly.
  const [, point] = await new Opener(phone).answer();
  // 71 of 245 pixels below the upper edge is latitude 425,000, well above the former 100,000.
  expect(Number((point as PlanPoint).latitude)).toBeGreaterThan(400_000);
});

test('without the SDK or the plan nothing is marked, and both are asked for again', async ({
  phone,
}) => {
  await phone.page.route('**/new_gis/orvo.js*', route => route.abort(), { times: 1 });
  const page = new PointPage(phone, 'eqmMarkPointWin');
  await phone.page.route('**/1001-1-2.jpg*', route => route.abort(), { times: 1 });
  await page.open();
  const again = page.screen.getByRole('button', { name: '点击重试' });
  await again.click();
  await expect(again).toBeVisible();
  await expect(page.confirm).toBeDisabled();
  await page.tap(100, 100);
  await expect(phone.shown('请在图纸内标点')).toBeVisible();
  await again.click();
  await page.expectWidth(327);
});
