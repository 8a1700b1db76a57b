// Draws the textures of water that the SDK carries: run it after a change.
import { writeFile } from 'node:fs/promises';
import { chromium } from '@playwright/test';

const browser = await chromium.launch({ executablePath: process.env.CHROME_PATH });
const page = await browser.newPage();
const pictures = await page.evaluate(() => {
  const SIZE = 128;
  // Whole numbers of waves across the picture: it can be laid side by side.
  const waves = Array.from({ length: 24 }, (_, n) => ({
    across: ((n * 7) % 13) - 6,
    down: ((n * 5) % 11) + 1,
    phase: n * n,
  }));
  const sum = (x, y, value) =>
    waves.reduce((total, { across, down, phase }) => {
      const angle = ((across * x + down * y) / SIZE) * 2 * Math.PI + phase;
      return total + value(angle, across, down) / Math.hypot(across, down);
    }, 0);

  function draw(colorAt) {
    const surface = document.createElement('canvas').getContext('2d');
    surface.canvas.width = surface.canvas.height = SIZE;
    const picture = surface.createImageData(SIZE, SIZE);
    for (let y = 0; y < SIZE; y++) {
      for (let x = 0; x < SIZE; x++) picture.data.set([...colorAt(x, y), 255], 4 * (y * SIZE + x));
    }
    surface.putImageData(picture, 0, 0);
    return surface.canvas.toDataURL('image/jpeg', 0.7).split(',')[1];
  }

  return {
    /** Bright where the crests shine. */
    'water-specular': draw((x, y) => {
      const shine = Math.max(0, sum(x, y, Math.sin)) ** 2 * 60;
      return [shine, shine, shine];
    }),
    /** How the surface leans: to the right in red, down in green. */
    'water-normal': draw((x, y) => [
      128 + 12 * sum(x, y, (angle, across) => across * Math.cos(angle)),
      128 + 12 * sum(x, y, (angle, _, down) => down * Math.cos(angle)),
      240,
    ]),
  };
});
await browser.close();
for (const [name, picture] of Object.entries(pictures)) {
  const file = new URL(`../symbols/textures/${name}.jpg`, import.meta.url);
  await writeFile(file, Buffer.from(picture, 'base64'));
}
