import type { Page } from '@playwright/test';
import './sdk';

type Place = [x: number, y: number];

/** Points at the map with a mouse or with a finger. */
export interface Hand {
  press(...places: Place[]): Promise<void>;
  drag(from: Place, to: Place): Promise<void>;
}

/**
 * Only what the map has drawn can be met. And the engine takes two presses within 250 ms for a double
 * click, wherever they are: it would zoom.
 */
async function look(page: Page) {
  await page.waitForTimeout(300);
  await page.evaluate(() => map.getMapControl().renderSync());
}

export const hands: Record<'mouse' | 'finger', (page: Page) => Hand> = {
  mouse: page => ({
    async press(...places) {
      await look(page);
      for (const place of places) await page.mouse.click(...place);
    },
    async drag(from, to) {
      await look(page);
      await page.mouse.move(...from);
      await page.mouse.down();
      await page.mouse.move(...to, { steps: 4 });
      await page.mouse.up();
    },
  }),

  finger: page => ({
    async press(...places) {
      await look(page);
      for (const place of places) await page.touchscreen.tap(...place);
    },
    async drag(from, to) {
      await look(page);
      const browser = await page.context().newCDPSession(page);
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: Place) =>
        browser.send('Input.dispatchTouchEvent', {
          type,
          touchPoints: at ? [{ x: at[0], y: at[1] }] : [],
        });
      await touch('touchStart', from);
      for (const step of [0.25, 0.5, 0.75, 1]) {
        const [x, y] = from.map((start, axis) => start + (to[axis]! - start) * step);
        await touch('touchMove', [x!, y!]);
      }
      await touch('touchEnd');
    },
  }),
};
