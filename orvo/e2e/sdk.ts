import { test as base, expect, type Page } from '@playwright/test';
import type sdk from '..';

declare global {
  /** The built SDK, as hosts load it. */
  var orvo: typeof sdk;
  /** The map of `openMap`. */
  var map: InstanceType<typeof sdk.maps.Map>;
}

const html = `
  <!doctype html>
  <meta name="viewport" content="width=device-width">
  <style>body { margin: 0 }</style>
  <div id="map" style="width: 200px; height: 200px"></div>
  <script type="module">
    import orvo from '/widget/script/new_gis/orvo.js';
    globalThis.orvo = orvo;
  </script>`;

/** Tests whose page has the SDK as global `orvo`, and an element `map` of 200 × 200 pixels. */
export const test = base.extend({
  page: async ({ page }, use) => {
    await page.route('/sdk/', route => route.fulfill({ contentType: 'text/html', body: html }));
    await page.goto('/sdk/');
    await use(page);
  },
});

export { expect };

/** Opens a map as global `map`: its units are pixels, and 0 0 lies in the middle of the page's. */
export function openMap(page: Page) {
  return page.evaluate(() => {
    globalThis.map = new orvo.maps.Map({ defaultExtent: { center: [0, 0], maxZoom: 24 } });
    map.init({ targetId: 'map' });
    map.setResolution(1);
  });
}

/** Colours as `#rrggbb` by their place on the page, in pixels: `{ '100 20': '#ff0000' }`. */
export type Colors = Record<`${number} ${number}`, string>;

/** Waits until the page shows the colours. */
export async function expectColors(page: Page, colors: Colors, message?: string) {
  const places = Object.keys(colors);
  await expect.poll(() => colorsAt(page, places), message).toEqual(colors);
}

async function colorsAt(page: Page, places: string[]): Promise<Colors> {
  const picture = await page.screenshot({ scale: 'css' });
  return page.evaluate(
    async ([picture, places]) => {
      const answer = await fetch(`data:image/png;base64,${picture}`);
      const bitmap = await createImageBitmap(await answer.blob());
      const surface = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!;
      surface.drawImage(bitmap, 0, 0);
      const colorAt = (place: string) => {
        const [x, y] = place.split(' ').map(Number);
        const [r, g, b] = surface.getImageData(x!, y!, 1, 1).data;
        return `#${[r, g, b].map(part => part!.toString(16).padStart(2, '0')).join('')}`;
      };
      return Object.fromEntries(places.map(place => [place, colorAt(place)]));
    },
    [picture.toString('base64'), places] as const,
  );
}
