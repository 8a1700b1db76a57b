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

/** Puts fingers on the page, moves them and lifts them: it is told where all of them are now. */
export async function fingers(page: Page) {
  const browser = await page.context().newCDPSession(page);
  let count = 0;
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', places: Place[]) => {
    count = places.length;
    const touchPoints = places.map(([x, y], id) => ({ id, x, y }));
    return browser.send('Input.dispatchTouchEvent', { type, touchPoints });
  };
  const touch = (...places: Place[]) => {
    if (!places.length) return send('touchEnd', places);
    return send(places.length > count ? 'touchStart' : 'touchMove', places);
  };
  /** The browser takes them for gestures of its own. */
  const cancel = () => send('touchCancel', []);
  return Object.assign(touch, { cancel });
}

/** A pen, which the page also sees while it hovers. */
export async function pen(page: Page) {
  const browser = await page.context().newCDPSession(page);
  const send = (type: 'mouseMoved' | 'mousePressed' | 'mouseReleased', [x, y]: Place) => {
    const press = type === 'mouseMoved' ? {} : { button: 'left' as const, clickCount: 1 };
    return browser.send('Input.dispatchMouseEvent', { type, x, y, pointerType: 'pen', ...press });
  };
  return {
    hover: (place: Place) => send('mouseMoved', place),
    down: (place: Place) => send('mousePressed', place),
    up: (place: Place) => send('mouseReleased', place),
  };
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
      const touch = await fingers(page);
      await touch(from);
      for (const step of [0.25, 0.5, 0.75, 1]) {
        const [x, y] = from.map((start, axis) => start + (to[axis]! - start) * step);
        await touch([x!, y!]);
      }
      await touch();
    },
  }),
};
