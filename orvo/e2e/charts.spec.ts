/*
 * Checks how charts are drawn over point features by opening a map, building a chart template and
 * a ChartRenderer inside the page, and comparing single pixels from outside. Page and map places
 * convert simply: map 0,0 lies at page 100,100 and one unit is one pixel, so a point at x 50 has
 * its chart around 150,100. Code given to page.evaluate runs in the browser, so what it learns
 * must come back through the page itself.
 */
import { expect, expectColors, openMap, test } from './sdk';

test('a chart stands over each feature, and tells which one is clicked and its value', async ({
  page,
}) => {
  await openMap(page);
  await page.evaluate(() => {
    const { ChartRenderer, PieChart } = orvo.render;
    const fields = [
      { name: 'open', alias: '未处理' },
      { name: 'done', alias: '已处理' },
    ];
    // The position counts from the corner of the chart. The second chart is 60 pixels wide around
    // 150,100, so it starts at 120,70 and its tooltip at 20,90, which is why 26,96 is checked at
    // the end.
    const tooltip = { position: [-100, 20], backgroundColor: '#00ff00' };
    const options = { type: 0, radius: '100%', color: ['#ff0000', '#0000ff'], tooltip };
    const chartTemplate = new PieChart({
      fields,
      options,
      style: { width: '60px', height: '60px' },
    });
    chartTemplate.on('click', ({ name, feature }: { name: string; feature: object }) => {
      document.title = `${name} ${(feature as { id: number }).id}`;
    });
    const renderer = new ChartRenderer({ chartTemplate, map });
    // entries() gives the index first, so the ids are 0 and 1, and the chart at x 50 is the one
    // that reports 1.
    for (const [id, x] of [-50, 50].entries()) {
      const geometry = new orvo.geom.Point({ x, y: 0 });
      renderer.render({ id, geometry, getValue: () => 1 } as never);
    }
  });
  // Half and half, beginning at the top.
  await expectColors(page, { '65 100': '#ff0000', '35 100': '#0000ff', '165 100': '#ff0000' });
  // This is 15 pixels left of the second chart's centre, in the half of the second field.
  await page.mouse.click(135, 100);
  await page.waitForFunction(() => document.title === '已处理 1');
  // The value lies over the other chart.
  await expectColors(page, { '26 96': '#00ff00' });
});

test('bars fill a small chart', async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { BarChart, ChartRenderer } = orvo.render;
    const fields = ['open', 'done'].map(name => ({ name, alias: name }));
    const style = { width: '80px', height: '80px' };
    const chartTemplate = new BarChart({
      fields,
      style,
      options: { color: ['#ff0000', '#0000ff'] },
    });
    // The higher bar takes the full 80 pixels, from 60 to 140 down the page. A value of 2 against
    // 4 therefore starts at 100: white at 95, blue at 105.
    const getValue = (name: string) => (name === 'open' ? 4 : 2);
    const renderer = new ChartRenderer({ chartTemplate, map });
    renderer.render({ geometry: new orvo.geom.Point({ x: 0, y: 0 }), getValue });
  });
  // The second one is half as high.
  await expectColors(page, {
    ...{ '80 65': '#ff0000', '80 135': '#ff0000' },
    ...{ '120 95': '#ffffff', '120 105': '#0000ff', '120 135': '#0000ff' },
  });
});

test('a chart grows with the zoom level, around its place', async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { ChartRenderer, PieChart } = orvo.render;
    const fields = [{ name: 'open', alias: '未处理' }];
    const style = { width: '40px', height: '20px' };
    const chartTemplate = new PieChart({ fields, style, options: { type: 0 } });
    const renderer = new ChartRenderer({ chartTemplate, map, resize: true });
    const geometry = new orvo.geom.Point({ x: 0, y: 0 });
    renderer.render({ geometry, getValue: () => 1 } as never);
  });
  const chart = page.locator('#map canvas').last();
  // 12 % of its size for each level, whatever it was before.
  await page.evaluate(() => map.zoomTo(15));
  await expect.poll(() => chart.boundingBox()).toEqual({ x: 64, y: 82, width: 72, height: 36 });
  await expectColors(page, { '100 100': '#c23531' });
  // Going down from 15 shows that sizes do not build on each other. The width is 40 × 0.12 × 5 =
  // 24, while scaling the 72 of level 15 would give about 43.
  await page.evaluate(() => map.zoomTo(5));
  await expect.poll(() => chart.boundingBox()).toEqual({ x: 88, y: 94, width: 24, height: 12 });
});
