/*
 * Plays two stories about grouped elements in the browser, for the builds 'current' and 'older'.
 * The setup leaves two overlapping boxes in page globals; the page then groups, hides, reorders or
 * deletes them, and the test judges the outcome by pixel colours and the layer's count. The map is
 * 200 pixels wide around the origin, so pixel 60,100 is map point -40,0. Functions given to
 * page.evaluate run in the page and can't see the test's variables, hence the sharing through
 * globalThis.
 */
import type { Page } from '@playwright/test';
import type { Element } from '../elements/element';
import type { ElementBase } from '../elements/element-base';
import { hands } from './hand';
import { expect, expectColors, test } from './sdk';
import { openTools } from './tools';

declare global {
  // It has to be var: TypeScript adds no let or const to the type of globalThis, to which
  // openBoxes assigns.
  var left: Element;
  var right: Element;
  /** What a host that can undo has heard of. */
  var deleted: ElementBase[];
  /** Takes away the half of an element that lies over others. */
  var narrow: (element: Element) => Element;
}

const [red, green, white] = ['#ff0000', '#00ff00', '#ffffff'];

/** Opens a map for a red box and a green one, which overlap. */
async function openBoxes(page: Page) {
  await openTools(page);
  await page.evaluate(() => {
    const { ele, geom, syms } = orvo;
    const box = (minx: number, maxx: number, color: string) => {
      const geometry = new geom.Envelope({ minx, maxx, miny: -20, maxy: 20 });
      const fillColor = syms.Color.fromHex(color);
      // The border has the colour of the fill, so a probe near an edge meets no third colour.
      const symbol = new syms.SimpleFillsymbol({ fillColor, borderColor: fillColor });
      return new ele.Element({ geometry, symbol });
    };
    // In pixels red covers 50 to 110 and green 90 to 150, so they share 90 to 110.
    [globalThis.left, globalThis.right] = [box(-50, 10, '#f00'), box(-10, 50, '#0f0')];
  });
}

for (const build of ['current', 'older'] as const) {
  test.describe(`${build} build`, () => {
    test.use({ build });

    test('an element that has left its group is itself again', async ({ page }) => {
      await openBoxes(page);
      await page.evaluate(() => {
        globalThis.narrow = element => {
          // With maxx at -20 the red box ends at pixel 80: 60 stays red, while 100 shows only what
          // lies below.
          Object.assign(element.geometry!, { maxx: -20 });
          return element;
        };
        const group = new orvo.ele.CompositeElement();
        group.add(left);
        group.add(right);
        group.reset();
        layer.add(group);
        // The group gives up the box and the layer hears of it before the box is added in its own
        // right; otherwise the layer would hold it twice.
        group.remove(left);
        layer.update(group);
        layer.add(left);
      });
      // The steps build on one another, and the colours are those after the step. Red was added
      // last, so it begins on top.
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
        // The step's source text serves as the message, which tells which step failed.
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
      // Zero means that the group is gone too, once its last member was deleted.
      expect(await page.evaluate('layer.getCount()')).toBe(0);
    });

    test('what was deleted from a group comes back once', async ({ page }) => {
      await openBoxes(page);
      await page.evaluate(() => {
        const { cmds, ele, interact, basic } = orvo;
        const { DeleteElementCommand, PlotEditTool, SelectMultiTool } = {
          ...cmds,
          ...interact,
          ...basic,
        };
        const group = new ele.CompositeElement();
        // Each box gets a plot symbol of its own, so there are two levels below the layer: group,
        // symbol, box.
        for (const box of [left, right]) {
          const symbol = new ele.PlotElement();
          symbol.add(box);
          group.add(symbol);
        }
        group.reset();
        layer.add(group);
        globalThis.deleted = [];
        const command = new DeleteElementCommand({ id: 'Delete', layer });
        command.onDeleteElement = (_, element) => deleted.push(element);
        register(command, new PlotEditTool({ id: 'PlotEdit', layer }));
        use(new SelectMultiTool({ layerTypes: [layer.getLayerType()] }));
        // Presses follow one another faster here than a reader's.
        map.stopDbClick();
      });
      const remove = () => page.evaluate(() => host.commandNotify!.activeCommand('Delete'));
      const undo = () =>
        page.evaluate(() => {
          // splice(0) empties the list while handing it over, so the next undo can't add the same
          // elements again.
          for (const element of deleted.splice(0)) {
            element.reset();
            layer.add(element);
          }
          return layer.getCount();
        });
      const { press } = hands.finger(page);
      await press([60, 100], [140, 100]);
      await remove();
      await expectColors(page, { '60 100': white, '140 100': white });
      // Two members were pressed, yet one element returns: the group is reported once.
      expect(await undo()).toBe(1);

      // A plot symbol that its tool has marked leaves the others of its group alone.
      await page.evaluate(() => host.commandNotify!.activeCommand('PlotEdit'));
      await press([60, 100]);
      await remove();
      await expectColors(page, { '60 100': white, '100 100': green, '140 100': green });
      // The group kept its green symbol, and the deleted red one returns beside it as an element
      // of the layer.
      expect(await undo()).toBe(2);
      // The builds differ in where the returned symbol lies: above the group in the older one,
      // below it in the current one.
      const between = build === 'older' ? red : green;
      await expectColors(page, { '60 100': red, '100 100': between, '140 100': green });
    });
  });
}
