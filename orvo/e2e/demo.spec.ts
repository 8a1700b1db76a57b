/*
 * Serves the demo page with a Vite server of its own and uses it as a visitor would, checking
 * pixels, labels and the state of the tool bar. The steps build on each other in one page, so
 * their order matters: a finished drawing changes the active tool, and clearing removes what
 * earlier steps drew.
 */
import { fileURLToPath } from 'node:url';
import { expect, test } from '@playwright/test';
import { createServer } from 'vite';
import { expectColors } from './sdk';

/** The demo as `npm run dev` serves it. */
const root = fileURLToPath(new URL('..', import.meta.url));

test('one map shows each kind of layer and renderer, with a tool bar; a sheet is printed', async ({
  page,
}) => {
  // Port 0 lets the system choose a free port, so the address is known only after listen().
  const server = await createServer({
    root,
    configFile: `${root}vite.config.ts`,
    server: { port: 0 },
    logLevel: 'error',
  });
  await server.listen();
  // The server is closed in `finally`, so a failing check does not leave it running.
  try {
    await page.goto(`${server.resolvedUrls!.local[0]}orvo/`);
    await page.waitForFunction('globalThis.map');
    await expectColors(page, {
      '10 50': '#e9efdd', // tiles
      '117 120': '#444466', // a picture
      '240 120': '#66bb66', // vector tiles
      '305 120': '#ffcc66', // a group, below
      '330 120': '#cc6633', // and above
      '60 230': '#6699cc', // geometries
      '150 230': '#cc3333', // features of the service
      '40 340': '#339933', // elements
      '150 340': '#cc3366', // a plot symbol
      '40 450': '#77bb77', // one alarm
      '80 450': '#cc3333', // and three, by value
    });
    await expect(page.locator('#map').getByText('Site plan')).toBeVisible();
    await expect(page.locator('#print canvas')).toBeVisible();
    await page.mouse.click(40, 340);
    await expectColors(page, { '40 340': '#0000ff' });

    // A bar has every tool.
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    await expect(button('Clear drawings')).toBeDisabled();
    await button('Box').click();
    await expect(button('Box')).toHaveAttribute('aria-pressed', 'true');
    // Two presses give opposite corners of the box, from 20,440 to 120,520, and 70,480 is its
    // middle. The tool then hands over to the one that moves the map.
    await page.mouse.click(20, 440);
    await page.mouse.click(120, 520);
    await expectColors(page, { '70 480': '#ffcc66' });
    await expect(button('Move the map')).toHaveAttribute('aria-pressed', 'true');
    await page.getByRole('combobox').selectOption('BeelineArrowAlgorithm');
    await page.mouse.click(160, 440);
    await page.mouse.click(340, 520);
    await expect(button('Edit plot symbols')).toHaveAttribute('aria-pressed', 'true');
    await button('Find the nearest hydrant').click();
    await button('Incidents').click();
    await page.locator('#map').click({ position: { x: 110, y: 590 } });
    // The helper matches names exactly. Otherwise 'Find' would also match the button for the
    // nearest hydrant.
    await button('Find').click();
    // Clicking through locators can scroll the page, while pixel checks and mouse places count
    // from the top left of the window.
    await page.evaluate(() => scrollTo(0, 0));
    await expectColors(page, { '92 590': '#3366aa' });
    await button('Clear drawings').click();
    await expectColors(page, { '70 480': '#f4f7ee' });

    await button('Measure an area').click();
    await page.evaluate(() => scrollTo(0, 0));
    // The corners form a right triangle with sides of 100, so the area is 100 × 100 / 2 = 5000.
    // Pressing the last corner twice ends the measuring.
    for (const [x, y] of [
      [50, 440],
      [150, 440],
      [150, 540],
      [150, 540],
    ] as const) {
      await page.mouse.click(x, y);
    }
    await expect(page.getByText('面积:5000m²')).toBeVisible();
  } finally {
    await server.close();
  }
});
