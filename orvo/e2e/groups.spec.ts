import type { Element } from '../elements/element';
import { hands } from './hand';
import { expect, expectColors, test } from './sdk';
import { openTools } from './tools';

declare global {
  var left: Element;
  var right: Element;
  /** Takes away the half of an element that lies over others. */
  var narrow: (element: Element) => Element;
}

const [red, green, white] = ['#ff0000', '#00ff00', '#ffffff'];

for (const build of ['current', 'older'] as const) {
  test.describe(`${build} build`, () => {
    test.use({ build });

    test('an element that has left its group is itself again', async ({ page }) => {
      await openTools(page);
      await page.evaluate(() => {
        const { ele, geom, syms } = orvo;
        const box = (minx: number, maxx: number, color: string) => {
          const geometry = new geom.Envelope({ minx, maxx, miny: -20, maxy: 20 });
          const fillColor = syms.Color.fromHex(color);
          const symbol = new syms.SimpleFillsymbol({ fillColor, borderColor: fillColor });
          return new ele.Element({ geometry, symbol });
        };
        [globalThis.left, globalThis.right] = [box(-50, 10, '#f00'), box(-10, 50, '#0f0')];
        globalThis.narrow = element => {
          Object.assign(element.geometry!, { maxx: -20 });
          return element;
        };
        const group = new ele.CompositeElement();
        group.add(left);
        group.add(right);
        group.reset();
        layer.add(group);
        group.remove(left);
        layer.update(group);
        layer.add(left);
      });
      const steps: [run: () => void, left: string, between: string, right: string][] = [
        [() => layer.showElement(left, false), white, green, green],
        [() => layer.showElement(left, true), red, red, green],
        [() => layer.showElement(right, false), red, red, white],
        [() => layer.showElement(right, true), red, red, green],
        [() => layer.sendBottom(left), red, green, green],
        [() => layer.bringTop(left), red, red, green],
        [() => layer.update(narrow(left)), red, green, green],
      ];
      for (const [run, left, between, right] of steps) {
        await page.evaluate(run);
        const colors = { '60 100': left, '100 100': between, '140 100': right };
        await expectColors(page, colors, String(run));
      }

      await page.evaluate(() => {
        const { DeleteElementCommand, SelectElementTool } = {
          ...orvo.cmds,
          ...orvo.basic,
          ...orvo.interact,
        };
        register(new DeleteElementCommand({ id: 'Delete', layer }));
        use(new SelectElementTool());
      });
      const remove = async (x: number) => {
        await hands.finger(page).press([x, 100]);
        await page.evaluate(() => host.commandNotify!.activeCommand('Delete'));
      };
      await remove(60);
      await expectColors(page, { '60 100': white, '140 100': green });
      await remove(140);
      await expectColors(page, { '60 100': white, '140 100': white });
      expect(await page.evaluate('layer.getCount()')).toBe(0);
    });
  });
}
