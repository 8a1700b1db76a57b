// Measures the built app (`npm run build` first): node app/bench.js
import { spawn } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { findChrome } from '../scripts/chrome.js';

const dist = fileURLToPath(new URL('../dist/', import.meta.url));
const html = join(dist, 'widget/html');

weighScripts();
await timeWindows();

/** Compressed scripts of each page, as its HTML file names them. */
function weighScripts() {
  const pages = readdirSync(html, { recursive: true }).filter(name => name.endsWith('.html'));
  const weights = pages.map(page => {
    const file = join(html, page);
    const scripts = readFileSync(file, 'utf8').matchAll(/(?:src|href)="([^"]+\.js)"/g);
    const bytes = [...scripts].map(
      ([, script]) => gzipSync(readFileSync(resolve(dirname(file), script))).length,
    );
    return { page, kb: bytes.reduce((sum, size) => sum + size, 0) / 1024 };
  });
  const [heaviest] = weights
    .filter(({ page }) => !page.startsWith('eqmGisPoint'))
    .sort((a, b) => b.kb - a.kb);
  console.log(
    `heaviest page without a map: ${heaviest.page}, ${heaviest.kb.toFixed(0)} KB of script (goal: under 120)`,
  );
}

/** From the call that opens a window to the frame in which its content was painted. */
async function timeWindows() {
  const port = 4598;
  const server = spawn(process.execPath, [join(dist, 'backend/server.js')], {
    env: { ...process.env, PORT: port },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  await new Promise(ready => server.stdout.once('data', ready));
  const browser = await chromium.launch({ executablePath: findChrome() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.addInitScript(() => localStorage.setItem('isFirst', 'true'));
    await page.goto(`http://127.0.0.1:${port}`);
    await page.frameLocator('iframe[name="main"]').getByLabel('用户名').waitFor();
    const times = [];
    for (let round = 0; round < 21; round++) times.push(await page.evaluate(openOnce));
    const median = times.sort((a, b) => a - b)[times.length >> 1];
    console.log(`opening a window to painted content: ${median.toFixed(0)} ms (goal: under 150)`);
  } finally {
    await browser.close();
    server.kill();
  }
}

/** Runs in the shell's document. */
async function openOnce() {
  const bridge = globalThis.bridgeOf(document.querySelector('iframe[name="main"]').contentWindow);
  const frame = () => document.querySelector('iframe[name="iotIndexFrm"]');
  const start = performance.now();
  bridge.openWindow({ name: 'iotIndexWin', page: 'iotInstall/iotIndexWin' });
  while (!frame()?.contentDocument?.querySelector('#app > *'))
    await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  const time = performance.now() - start;
  bridge.closeToWindow('root');
  while (frame()) await new Promise(requestAnimationFrame);
  return time;
}
