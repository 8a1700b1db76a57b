/*
 * Checks which point the marking page hands back for plan pictures and for the indoor map, and
 * when it takes none. Tests open the page through PointPage, wait until the ground shows at its
 * expected width, tap relative to the drawn edges and read the answer. Plans answer in thousandths
 * of a picture pixel, the indoor map in metres. Where loading is held up or fails, the empty
 * coordinates of the request must come back unchanged.
 */
import type { MapPoint, PlanPoint } from '../services/index.ts';
import { Opener } from './opener.ts';
import { expect, test } from './phone.ts';
import { PointPage } from './pointPage.ts';

test.beforeEach(({ phone }) => phone.goHome());

// Latitude grows upwards, so the upper left corner of the 800 × 600 picture is 0, 600,000 and the
// lower right one 800,000, 0.
for (const { corner, zoomOut, longitude, latitude } of [
  { corner: 'upper left', zoomOut: false, longitude: 0, latitude: 600_000 },
  { corner: 'upper left', zoomOut: true, longitude: 0, latitude: 600_000 },
  { corner: 'lower right', zoomOut: false, longitude: 800_000, latitude: 0 },
  { corner: 'lower right', zoomOut: true, longitude: 800_000, latitude: 0 },
]) {
  const zoom = zoomOut ? 'one level out' : 'as it opens';
  test(`the ${corner} corner of a plan gives its pixels, ${zoom}`, async ({ phone }) => {
    const page = new PointPage(phone);
    await page.open();
    await page.expectWidth(327);
    if (zoomOut) {
      await page.screen.getByTitle('缩小').click();
      // One zoom level halves the scale: 327 / 2 = 163.5.
      await page.expectWidth(163.5);
    }
    const { left, top, right, bottom } = await page.drawn();
    // A zero coordinate picks the left or the bottom edge, any other the right or the top.
    await page.tap(longitude ? right : left, latitude ? top : bottom);
    const { name, point } = await page.answer<PlanPoint>();
    expect(name).toBe('addNewMonitorPointChangeRolad');
    // What one screen pixel covers is the tolerance: 800,000 / 327 is about 2,446, and one level
    // out about 4,893.
    const pixel = 800_000 / (right - left);
    expect(Math.abs(Number(point.longitude) - longitude)).toBeLessThan(pixel);
    expect(Math.abs(Number(point.latitude) - latitude)).toBeLessThan(pixel);
  });
}

test('a picture wider than the world shows whole and takes points', async ({ phone }) => {
  // The white fill makes the picture opaque, which drawn() needs to find its edges.
  const body = `<svg xmlns="http://www.w3.org/2000/svg" width="50000" height="30000"><path fill="#fff" d="M0 0h50000v30000H0z"/></svg>`;
  await phone.page.route('**/wide.svg*', route =>
    route.fulfill({ contentType: 'image/svg+xml', body }),
  );
  const page = new PointPage(phone);
  // The request is spread over the defaults of open(), so the undefined floorId replaces the usual
  // floor.
  await page.open({ imgUrl: '/wide.svg', floorId: undefined });
  await page.expectWidth(319);
  const { right, top } = await page.drawn();
  await page.tap(right, top);
  const { point } = await page.answer<PlanPoint>();
  expect(Number(point.longitude) / 50e6).toBeCloseTo(1, 2);
  expect(Number(point.latitude) / 30e6).toBeCloseTo(1, 2);
});

test('no point is taken before the plan has come', async ({ phone }) => {
  let arrive = () => {};
  const arrival = new Promise<void>(resolve => {
    arrive = resolve;
  });
  // The request is held until arrive() is called. The promise has set arrive by then, as its
  // executor runs at once.
  await phone.page.route('**/1001-1-2.jpg*', async route => {
    await arrival;
    await route.continue();
  });
  // The clock has to be replaced before the page opens, or the page's timers would run on real
  // time and fastForward would not reach them.
  await phone.page.clock.install();
  const page = new PointPage(phone);
  await page.open();
  await page.map.tap({ position: { x: 100, y: 300 }, force: true });
  // In a cellar a large one takes long: one can try anew, or go on waiting.
  await phone.page.clock.fastForward('01:00');
  await expect(page.screen.getByRole('button', { name: '点击重试' })).toBeVisible();
  arrive();
  await page.expectWidth(327);
  // Nobody pressed the retry button, so the first request still brings the plan. The coordinates
  // are as empty as open() sent them: the early tap left no point behind.
  expect((await page.answer()).point).toEqual({ longitude: '', latitude: '' });
});

test('a tap on another device tells about it and leaves the point', async ({ phone }) => {
  const page = new PointPage(phone);
  await page.open({ flag: true, longitude: 400_000, latitude: 100_000 });
  await page.expectWidth(327);
  const { left, top } = await page.drawn();
  // The smoke detector at a fifth of the width and a quarter of the height.
  const [x, y] = [left + 327 * 0.2, top + 245 * 0.25];
  await expect(async () => {
    await page.tap(x, y);
    await expect(page.panel).toContainText('1-2-1', { timeout: 300 });
  }).toPass();
  await expect(page.panel).toContainText('A座 101室顶部');

  await page.confirm.click();
  await expect(phone.shown('确认修改点位信息？')).toBeVisible();
  // Cancelling keeps the page open, so another point can be tapped and confirmed afterwards.
  await phone.page.getByRole('button', { name: '取消' }).click();
  await page.tap(x + 40, y);
  await expect(page.panel).toHaveCount(0);
  await page.confirm.click();
  await phone.page.getByRole('button', { name: '确定' }).click();
  const [, point] = await new Opener(phone).answer();
  // The second tap lies a quarter of the height below the upper edge, which is latitude 450,000;
  // the former point had 100,000.
  expect(Number((point as PlanPoint).latitude)).toBeGreaterThan(400_000);
});

test('a point to look at only can’t be handed back', async ({ phone }) => {
  const page = new PointPage(phone);
  await page.open({ updateViewFlag: true });
  await expect(page.map).toBeVisible();
  await expect(page.confirm).toHaveCount(0);
});

test('the indoor map follows an admin code that comes late', async ({ phone }) => {
  await phone.backend.answer('/queryAdminCode', { late: 300 });
  const page = new PointPage(phone);
  await page.openIndoors();
  const asked = async (path: `/${string}`, field: string) =>
    (await phone.backend.received(path)).map(({ fields }) => new Map(fields).get(field));
  // The first request goes out without a code, and a second one follows once the code is there.
  await expect
    .poll(() => asked('/queryIndoorAreaExtent', 'adminCode'))
    .toEqual([undefined, '0551']);
  // Pictures may have been asked for before the code came, so the last request counts.
  await expect
    .poll(async () => (await asked('/geoserver/QZ/wms', 'CQL_FILTER')).at(-1))
    .toBe("floor_id = '1002-1-2' AND admincode = '0551'");
  await page.expectWidth(387);
  await expect(phone.shown('服务异常')).toHaveCount(0);

  const { width, height } = (await page.map.boundingBox()) ?? { width: 0, height: 0 };
  await page.tap(width / 2, height / 2);
  const { name, point } = await page.answer<MapPoint & { askedBy: string }>();
  expect(name).toBe('eqmGisPointFrm');
  expect(point.askedBy).toBe('home');
  // The middle of a floor whose upper left corner is at 13057200, 3710450.
  expect(Number(point.mapx)).toBeCloseTo(13_057_260, -1);
  expect(Number(point.mapy)).toBeCloseTo(3_710_410, -1);
});

test('the indoor map comes while the phone is put away', async ({ phone }) => {
  // What is out of sight gets no frames to draw.
  await phone.page.addInitScript(() => {
    // Init scripts run in every frame, and the other frames must go on drawing.
    if (!location.pathname.includes('eqmGisPointFrm')) return;
    Object.defineProperty(document, 'hidden', { value: true });
    // The callback is dropped, so whatever waits for a frame never goes on; the confirm button has
    // to be enabled without one.
    window.requestAnimationFrame = () => 0;
  });
  const page = new PointPage(phone);
  await page.openIndoors();
  await expect(page.confirm).toBeEnabled();
});

test('no point is taken before the floor of the indoor map shows', async ({ phone }) => {
  // Its corners are lost, then code that reads them, then its picture; what is tapped meanwhile would be
  // 1.5 km away.
  await phone.backend.answer('/queryIndoorAreaExtent', { late: 1000, refuse: '', times: 2 });
  await phone.page.route('**/plansio-*.js', route => route.abort(), { times: 1 });
  await phone.backend.answer('/geoserver/QZ/wms', { hangUp: true, times: 1 });
  const page = new PointPage(phone);
  await page.openIndoors();
  // With force, Playwright taps without waiting for the map to be ready for it.
  const tapEarly = () => page.map.tap({ position: { x: 100, y: 300 }, force: true });
  await tapEarly();
  const again = page.screen.getByRole('button', { name: '点击重试' });
  // Each round meets the next loss: the message shows, confirming stays disabled, a tap is tried
  // and the retry leads on. The names serve the test report alone.
  for (const lost of ['corners', 'code', 'picture']) {
    await test.step(lost, async () => {
      await expect(phone.shown('服务异常')).toBeVisible();
      await expect(page.confirm).toBeDisabled();
      await tapEarly();
      await again.click();
    });
  }
  await page.expectWidth(387);
  const { point } = await page.answer<MapPoint>();
  // The answer may hold further fields such as askedBy, so just the coordinates are compared.
  expect(point).toMatchObject({ mapx: '', mapy: '' });
});
