/*
 * Reshapes a filled area without a border in both builds and judges it by its pixels. Three clicks
 * draw a rectangle from 40 to 160 and 80 to 140 on the page, a fourth selects it, and a drag pulls
 * its upper side from 80 up to 50.
 */
import { expectColors, test } from './sdk';
import { openTools } from './tools';

for (const build of ['current', 'older'] as const) {
  test.describe(build, () => {
    test.use({ build });

    test('an area without a border stays whole when one of its points is dragged', async ({
      page,
    }) => {
      await openTools(page);
      await page.evaluate(() => {
        const { algm, cmds, ele, syms } = orvo;
        map.doubleClickZoom.setActive(false);
        register(new cmds.PlotEditTool({ id: 'PlotEdit', layer }));
        const fillColor = new syms.Color({ r: 255 });
        const symbol = new syms.SimpleFillsymbol({ fillColor, borderThickness: 0 });
        const elements = [new ele.Element({ symbol })];
        const algorithm = new algm.RectangleAlgorithm();
        use(new cmds.PlotTool({ algorithm, elements, plotLayer: layer }));
      });
      const { mouse } = page;
      await mouse.click(40, 140);
      await mouse.click(160, 140);
      await mouse.click(100, 80);
      await expectColors(page, { '44 84': '#ff0000', '44 54': '#ffffff' });
      // Selected, it has a handle at each of its points.
      await mouse.click(60, 120);
      // The handles have to be drawn before the button goes down on the one at 100 80.
      await page.evaluate(() => map.getMapControl().renderSync());
      await mouse.move(100, 80);
      await mouse.down();
      await mouse.move(100, 50, { steps: 4 });
      const whole = { '44 54': '#ff0000', '156 54': '#ff0000', '156 120': '#ff0000' } as const;
      // Sampled with the button still down and again after its release, since the shape has to be
      // whole in both states.
      await expectColors(page, whole, 'while it is dragged');
      await mouse.up();
      await expectColors(page, whole, 'afterwards');
    });
  });
}
