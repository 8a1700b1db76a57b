// Measures the built SDK (`npm run build` first): node orvo/bench.js
import { readdirSync } from 'node:fs';
import { performance } from 'node:perf_hooks';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { findChrome } from '../scripts/chrome.js';

/**
 * Takes synchronous work only: a promise returned by `run` isn't awaited.
 */
function time(run) {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/**
 * Sorts the array it is given in place, so callers pass a fresh one. Of 11 values it picks the
 * sixth.
 */
const median = values => values.sort((a, b) => a - b)[values.length >> 1];

/**
 * Benches in this process drop the first 4 of 15 results and keep 11; those in a browser run 9
 * rounds and keep 7. Both are odd, so the median is a measured value.
 */
const rounds = Array.from({ length: 15 });

// Each bench compares the SDK with a yardstick that does the same in the same run.
for (const file of readdirSync(import.meta.dirname, { recursive: true })) {
  // The separator before the name keeps this script itself out, as it is listed without a folder.
  if (!/[/\\]bench\.js$/.test(file)) continue;
  const { default: benches } = await import(`./${file}`);
  for (const bench of benches) {
    if (bench.inPage) await runInPage(bench);
    else report(bench, 'ms', rounds.map(() => [time(bench.sdk), time(bench.yardstick)]).slice(4));
  }
}

/**
 * Each pair holds the SDK first and the yardstick second. Medians of 30 and 20 ms print as 1.50
 * times, so below 1 the SDK is faster.
 */
function report({ name, goal }, unit, pairs) {
  const [own, other] = [0, 1].map(side => median(pairs.map(pair => pair[side])));
  const ratio = (own / other).toFixed(2);
  console.log(`${name}: ${ratio} times (${own.toFixed(0)} ${unit})${goal ? `, goal ${goal}` : ''}`);
}

/** Measures time and memory in a browser. */
async function runInPage(bench) {
  const browser = await chromium.launch({ executablePath: findChrome() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await openSdk(page);
    const devtools = await page.context().newCDPSession(page);
    const kilobytes = async () => {
      // Collecting first leaves only what is still reachable in the count.
      await devtools.send('HeapProfiler.collectGarbage');
      return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024;
    };
    const measure = async run => {
      // Empties the map and, as `replaceChildren` returns undefined, lets go of the previous
      // result before the starting value is taken.
      await page.evaluate("globalThis.kept = document.querySelector('#map').replaceChildren()");
      const before = await kilobytes();
      // `run` is inserted as source text, so it can't use variables of its bench file. `kept`
      // holds its result alive for the second heap reading, and the last expression is the time
      // returned.
      const time = await page.evaluate(`{
        const start = performance.now();
        globalThis.kept = (${run})();
        performance.now() - start;
      }`);
      return [time, (await kilobytes()) - before];
    };
    const pairs = [];
    for (const _ of rounds.slice(6))
      pairs.push([await measure(bench.sdk), await measure(bench.yardstick)]);
    // Part 0 of a measurement is the time, part 1 the growth of the heap.
    const of = part => pairs.slice(2).map(pair => pair.map(measured => measured[part]));
    report(bench, 'ms', of(0));
    report({ name: `memory of ${bench.name}` }, 'KB', of(1));
  } finally {
    await browser.close();
  }
}

/** A page with the SDK as `orvo`, the bare engine as `ol` and an element `map`. */
async function openSdk(page) {
  const sdk = fileURLToPath(new URL('../dist/widget/script/new_gis/', import.meta.url));
  const body = `<!doctype html><div id="map" style="height: 800px"></div>
    <script type="module">
      import orvo from '/orvo.js';
      globalThis.orvo = orvo;
    </script>`;
  // Answers requests for the made-up host from the build folder, so no server has to run.
  await page.route('http://sdk/**', route => {
    const { pathname } = new URL(route.request().url());
    return pathname === '/'
      ? route.fulfill({ contentType: 'text/html', body })
      : route.fulfill({ path: sdk + pathname });
  });
  await page.goto('http://sdk/');
  await page.addScriptTag({ path: fileURLToPath(import.meta.resolve('ol/dist/ol.js')) });
  // The module script sets `orvo` only after its import, and the benches need it.
  await page.waitForFunction('globalThis.orvo');
}
