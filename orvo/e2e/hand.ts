import type { Page } from '@playwright/test';

type Place = [x: number, y: number];

/** Points at the page with a mouse or with a finger. */
export interface Hand {
  press(...places: Place[]): Promise<void>;
  drag(from: Place, to: Place): Promise<void>;
}

export const hands: Record<'mouse' | 'finger', (page: Page) => Hand> = {
  mouse: ({ mouse }) => ({
    async press(...places) {
      for (const place of places) await mouse.click(...place);
    },
    async drag(from, to) {
      await mouse.move(...from);
      await mouse.down();
      await mouse.move(...to, { steps: 4 });
      await mouse.up();
    },
  }),

  finger: page => ({
    async press(...places) {
      for (const place of places) await page.touchscreen.tap(...place);
    },
    async drag(from, to) {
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
