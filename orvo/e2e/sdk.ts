import { fileURLToPath } from 'node:url';
import { test as base, expect, type Page } from '@playwright/test';
import type sdk from '..';

declare global {
  /** The built SDK, as hosts load it. */
  var orvo: typeof sdk;
  /** The map of `openMap`. */
  var map: InstanceType<typeof sdk.maps.Map>;
  /** The loader of the older build's page: makes a module, or answers it. */
  var modules: Map<string, () => unknown>;
}

const engine = fileURLToPath(new URL('../../node_modules/ol/dist/ol.js', import.meta.url));

const scripts = {
  current: `
    <script type="module">
      import orvo from '/widget/script/new_gis/orvo.js';
      globalThis.orvo = orvo;
    </script>`,
  // With a small loader of named modules, which is given the map engine.
  older: `
    <script>
      const modules = new Map();
      function define(name, needs, make) {
        if (modules.has(name)) return;
        modules.set(name, () => {
          const value = make(...needs.map(need => modules.get(need)()));
          modules.set(name, () => value);
          return value;
        });
      }
    </script>
    <script src="ol.js"></script>
    <script>define('ol', [], () => ol)</script>
    <script async src="/widget/script/new_gis/gis.js"></script>
    <script async src="/widget/script/new_gis/commands.js"></script>
    <script async src="/widget/script/new_gis/services.js"></script>`,
};

/** Opens a page that has the SDK. */
export async function openPage(page: Page, build: keyof typeof scripts) {
  await page.goto('/sdk/');
  if (build === 'current') return;
  await page.evaluate(() => {
    for (const name of ['gis', 'commands', 'services']) modules.get(name)!();
  });
}

/**
 * Tests whose page has the SDK as global `orvo`, and an element `map` of 200 × 200 pixels; after
 * `test.use({ build: 'older' })`, the SDK's older build.
 */
export const test = base.extend<{ build: keyof typeof scripts }>({
  build: ['current', { option: true }],
  page: async ({ page, build }, use) => {
    const body = `
      <!doctype html>
      <meta name="viewport" content="width=device-width">
      <style>body { margin: 0 }</style>
      <div id="map" style="width: 200px; height: 200px"></div>
      ${scripts[build]}`;
    const context = page.context();
    await context.route('/sdk/', route => route.fulfill({ contentType: 'text/html', body }));
    await context.route('/sdk/ol.js', route => route.fulfill({ path: engine }));
    const errors: Error[] = [];
    page.on('pageerror', error => errors.push(error));
    await openPage(page, build);
    await use(page);
    expect(errors).toEqual([]);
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

/** A drawing as icon sets have them, without a size: red and blue above, lime and yellow below. */
export const quarters = `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2">
    <path fill="red" d="M0 0h1v1h-1z"/><path fill="blue" d="M1 0h1v1h-1z"/>
    <path fill="lime" d="M0 1h1v1h-1z"/><path fill="yellow" d="M1 1h1v1h-1z"/>
  </svg>`;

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
