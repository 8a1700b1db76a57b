/*
 * One test per script holds that script back until the other two have registered their modules,
 * then checks that classes from several namespaces work.
 */
import { expect, openPage, test } from '../sdk';
import type { OlderSdk } from './published';

test.use({ build: 'older' });

const scripts = ['gis', 'commands', 'services'];

for (const late of scripts) {
  test(`the scripts work together when ${late}.js arrives last`, async ({ page }) => {
    const others = scripts.filter(script => script !== late);
    // The route must stand before the page opens. With gis late, it is released once commands and
    // services are in `modules`.
    await page.route(`**/${late}.js`, async route => {
      // A loader looks for a script's module as soon as that has run.
      await page.waitForFunction(others => others.every(name => modules.has(name)), others);
      await route.continue();
    });
    await openPage(page, 'older');
    const published = await page.evaluate(() => {
      const { geom, cmds, cont } = orvo as OlderSdk;
      // A module is a function that returns its class, and it must be the very class the global
      // publishes, not a second copy.
      const isOne = modules.get('drawtool')!() === cmds.DrawTool;
      return [new geom.Point({ x: 1 }).x, isOne, new cont.TextMessage({ text: 'a' }).text];
    });
    expect(published).toEqual([1, true, 'a']);
  });
}
