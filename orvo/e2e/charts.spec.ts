import { expectColors, openMap, test } from './sdk';

test('a chart stands over each feature, and tells which one is clicked', async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { ChartRenderer, PieChart } = orvo.render;
    const fields = [
      { name: 'open', alias: '未处理' },
      { name: 'done', alias: '已处理' },
    ];
    const options = { type: 0, radius: '100%', color: ['#ff0000', '#0000ff'] };
    const chartTemplate = new PieChart({
      fields,
      options,
      style: { width: '60px', height: '60px' },
    });
    chartTemplate.on('click', ({ name, feature }: { name: string; feature: object }) => {
      document.title = `${name} ${(feature as { id: number }).id}`;
    });
    const renderer = new ChartRenderer({ chartTemplate, map });
    for (const [id, x] of [-50, 50].entries()) {
      const geometry = new orvo.geom.Point({ x, y: 0 });
      renderer.render({ id, geometry, getValue: () => 1 } as never);
    }
  });
  // Half and half, beginning at the top.
  await expectColors(page, { '65 100': '#ff0000', '35 100': '#0000ff', '165 100': '#ff0000' });
  await page.mouse.click(135, 100);
  await page.waitForFunction(() => document.title === '已处理 1');
});
