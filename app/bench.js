// Measures the built app (`npm run build` first): node app/bench.js
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { findChrome } from '../scripts/chrome.js';

const dist = fileURLToPath(new URL('../dist/', import.meta.url));
const html = join(dist, 'widget/html');

// Needs no running app: it reads the built files alone.
weighScripts();
// The order counts: timeScrolling opens its list from the home window that timeLists leaves open,
// on the processor that timeLists slowed. timeWindows runs before that, at full speed.
await inTheApp(async page => {
  await timeSlowLine(page);
  await timeWindows(page);
  await timeLists(page);
  await timeScrolling(page);
});

/** Compressed scripts of each page: its own, and those that its HTML file names. */
function weighScripts() {
  const pages = readdirSync(html, { recursive: true }).filter(name => name.endsWith('.html'));
  const weights = pages.map(page => {
    const file = join(html, page);
    const text = readFileSync(file, 'utf8');
    // The page's own script stands within its HTML, so it is cut out of the text; the s flag lets
    // it span lines.
    const [, own] = /<script type="module">(.*?)<\/script>/s.exec(text);
    // These are the preloaded modules; their addresses are relative to the HTML file, hence the
    // resolve from its folder.
    const shared = [...text.matchAll(/href="([^"]+\.js)"/g)].map(([, script]) =>
      readFileSync(resolve(dirname(file), script)),
    );
    const bytes = [own, ...shared].map(script => gzipSync(script).length);
    // The names of the map's chunks in the HTML mark a page with a map, which the goal leaves out.
    const hasMap = /PointMap-|plansio-/.test(text);
    return { page, hasMap, kb: bytes.reduce((sum, size) => sum + size, 0) / 1024 };
  });
  const [heaviest] = weights.filter(({ hasMap }) => !hasMap).sort((a, b) => b.kb - a.kb);
  console.log(
    `heaviest page without a map: ${heaviest.page}, ${heaviest.kb.toFixed(0)} KB of script (goal: under 120)`,
  );
}

/** Starts the built app with a back end, at a phone's size. */
async function inTheApp(measure) {
  // Port 0 asks the system for any free one, so the address must be read from the server's first
  // output below.
  const server = spawn(process.execPath, [join(dist, 'backend/server.js')], {
    env: { ...process.env, PORT: 0 },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [address] = await once(server.stdout, 'data');
  const browser = await chromium.launch({ executablePath: findChrome() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    // Runs before the scripts of each document, so the app already finds the flag at its start.
    await page.addInitScript(() => localStorage.setItem('isFirst', 'true'));
    await page.goto(String(address).trim());
    // The user name field shows that the main frame has drawn its content; measuring sooner would
    // count the start.
    await page.frameLocator('iframe[name="main"]').getByLabel('用户名').waitFor();
    await measure(page);
  } finally {
    // Also runs when a measurement throws; a server left running would keep this process alive.
    await browser.close();
    server.kill();
  }
}

/** The first start, and a further window, where reception is bad: 400 kbit/s, 400 ms for each answer. */
async function timeSlowLine(page) {
  // A page made by the browser gets a context of its own, with an empty cache; without service
  // workers its requests can't be answered from the stored package.
  const phone = await page.context().browser().newPage({ serviceWorkers: 'block' });
  await phone.addInitScript(() => localStorage.setItem('isFirst', 'true'));
  const line = await phone.context().newCDPSession(phone);
  let files = 0;
  line.on('Network.responseReceived', ({ response }) => {
    // Leaves out what came from the disk cache, and data or blob addresses, which cost no round
    // trip.
    if (!response.fromDiskCache && response.url.startsWith('http')) files++;
  });
  await line.send('Network.enable');
  // In bytes per second: 50,000 × 8 = 400,000 bits, the 400 kbit/s promised above.
  const speed = { downloadThroughput: 50_000, uploadThroughput: 50_000 };
  await line.send('Network.emulateNetworkConditions', { offline: false, latency: 400, ...speed });
  const start = performance.now();
  // Returns as soon as the document begins to arrive; the wait for the field sets the end of the
  // measured time.
  await phone.goto(page.url(), { waitUntil: 'commit' });
  await phone.frameLocator('iframe[name="main"]').getByLabel('用户名').waitFor();
  const time = (performance.now() - start) / 1000;
  console.log(
    `first start on a slow line: ${time.toFixed(1)} s, ${files} files (goal: under 3.5 s, at most 15)`,
  );
  // Lets the first start's remaining requests end, or they would count among the files of the
  // further window.
  await phone.waitForLoadState('networkidle');
  files = 0;
  const opening = (await phone.evaluate(openOnce)) / 1000;
  console.log(
    `a further window there: ${opening.toFixed(1)} s, ${files} files (its two documents and one more round trip: 1.2 s)`,
  );
  await phone.context().close();
}

/** From the call that opens a window to the frame in which its content was painted. */
async function timeWindows(page) {
  const times = [];
  for (let round = 0; round < 21; round++) times.push(await page.evaluate(openOnce));
  // Of 21 sorted times, 21 >> 1 = 10 is the index of the middle one, so a single slow round
  // doesn't move the result.
  const median = times.sort((a, b) => a - b)[times.length >> 1];
  console.log(`opening a window to painted content: ${median.toFixed(0)} ms (goal: under 150)`);
}

/** Types into the search of a list of thousands, with the processor of a cheap phone. */
async function timeLists(page) {
  const units = Array.from({ length: 10_000 }, (_, index) => ({
    label: `第${index}号商业综合体`,
    value: String(index),
    subCenterCode: '340100',
    unitFlag: 0,
  }));
  // Must stand before the window opens, since its list asks for the units at its start.
  await page.evaluate(answerWith, { path: '/getBaseInfoByOrgCode', data: units });
  // Waits until the app has stored its package, so that this work doesn't mix with the typing.
  await page.evaluate(packageIsKept);
  await page.evaluate(() => {
    const root = globalThis.bridgeOf(document.querySelector('iframe[name="main"]').contentWindow);
    root.openWindow({ name: 'home', page: 'homeWin' });
  });
  const list = page.frameLocator('iframe[name="homeFrm"]');
  await list.getByText('第0号').waitFor();
  const phone = await page.context().newCDPSession(page);
  // A quarter of the speed, set after the list has loaded. The session stays open, so it holds for
  // timeScrolling too.
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await list.getByPlaceholder('请输入公司名称').focus();
  await page.evaluate(watchTasks);
  const longest = [];
  for (const key of 'supermarket') {
    await page.evaluate(() => {
      // Starts each key afresh, and gives the maximum its first number: while it is undefined,
      // Math.max yields NaN.
      globalThis.longestTask = 0;
    });
    await page.keyboard.press(key);
    // Leaves time for work that the key sets off later, which counts as well.
    await page.waitForTimeout(500);
    longest.push(await page.evaluate(() => globalThis.longestTask));
  }
  // Sorts in place, so the last element below is the longest block.
  const median = longest.sort((a, b) => a - b)[longest.length >> 1];
  console.log(
    `a key typed over 10,000 rows blocks for ${median.toFixed(0)} ms, at most ${longest.at(-1).toFixed(0)} ms (goal: under 50)`,
  );
}

/** Scrolls through thousands of devices as a thumb does, still with that processor, then past their end. */
async function timeScrolling(page) {
  const devices = count =>
    Array.from({ length: count }, (_, index) => ({
      id: String(index),
      deviceName: `第${index}号感烟火灾探测器`,
      model: 'YG-200',
      controlHost: String(864120051000000 + index),
    }));
  const path = '/findDeviceByBrandOrType';
  await page.evaluate(answerWith, { path, data: { rows: devices(2000) } });
  await page.evaluate(() => {
    const home = globalThis.bridgeOf(document.querySelector('iframe[name="home"]').contentWindow);
    const pageParam = { deviceTypeId: '19210000', status: 0, isFree: true };
    home.openWindow({ name: 'eqmDetailListWin', page: 'eqmDetailListWin', pageParam });
  });
  const list = page.frameLocator('iframe[name="eqmDetailListFrm"]');
  await list.getByText('第0号').waitFor();
  await page.waitForTimeout(1000);
  const frames = await framesOfScrolling(page);
  // The share of dropped frames refers to those within the scroll, as framesOfScrolling leaves out
  // the others.
  const dropped = frames.filter(({ state }) => state === 'STATE_DROPPED').length;
  console.log(`scrolling 2,000 devices drops ${dropped} of ${frames.length} frames (goal: none)`);

  // The next question gets 25 rows more than the list has, which growOnce needs in order to end.
  await page.evaluate(answerWith, { path, data: { rows: devices(2025) } });
  const growth = await list.locator('body').evaluate(growOnce);
  console.log(`25 more rows take ${growth.toFixed(0)} ms from the end of the list to the screen`);
}

/** Scrolls for four seconds. Gives what the browser tells of each frame. */
async function framesOfScrolling(page) {
  const browser = page.context().browser();
  const finger = await page.context().newCDPSession(page);
  await browser.startTracing(page, { categories: ['benchmark'] });
  // 12,000 pixels at 3,000 a second make the four seconds; the negative distance moves down the
  // list.
  const way = { x: 195, y: 600, yDistance: -12_000, speed: 3000 };
  await finger.send('Input.synthesizeScrollGesture', { ...way, gestureSourceType: 'mouse' });
  const { traceEvents } = JSON.parse(await browser.stopTracing());
  // Trace events of other kinds have no frame_reporter, and frames outside the scroll would dilute
  // the count.
  return traceEvents
    .map(({ args }) => args?.frame_reporter)
    .filter(frame => frame && frame.scroll_state !== 'SCROLL_NONE');
}

/** Runs in the page of a list. */
async function growOnce() {
  const { scrollHeight } = document.body;
  const start = performance.now();
  scrollTo(0, scrollHeight);
  // Ends only once the document has grown, so the service must have more rows to give. The frame
  // after it lets them be painted.
  while (document.body.scrollHeight <= scrollHeight) await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  return performance.now() - start;
}

/** Runs in the shell's document. Answers that come by the network are read once more by the test's own tools. */
function answerWith({ path, data }) {
  // One Blob serves repeated calls, each in a new Response, because the body of a Response can be
  // read just once.
  const answer = new Blob([JSON.stringify({ code: 'success', data })]);
  const { fetch } = globalThis;
  globalThis.fetch = async (url, options) =>
    `${url}`.endsWith(path) ? new Response(answer) : fetch(url, options);
}

/** Runs in the shell's document: after its first start, the app stores its package for a while. */
async function packageIsKept() {
  const count = async () => {
    const names = await caches.keys();
    const stores = await Promise.all(names.map(async name => (await caches.open(name)).keys()));
    return stores.flat().length;
  };
  // Ends when two counts 1.5 seconds apart are equal: 0, 40, 90, 90 takes three waits. The start
  // with -1 makes it wait at least once.
  for (let before = -1, now = 0; now !== before; now = await count()) {
    before = now;
    await new Promise(resolve => setTimeout(resolve, 1500));
  }
}

/** Runs in the shell's document, whose pages all share one thread. */
function watchTasks() {
  // A message to itself comes back as a new task, so the gap between two of them is about as long
  // as other work held the thread. Timers would add their own minimum delay.
  const { port1, port2 } = new MessageChannel();
  let last = performance.now();
  port1.onmessage = () => {
    const now = performance.now();
    globalThis.longestTask = Math.max(globalThis.longestTask, now - last);
    last = now;
    port2.postMessage(null);
  };
  port2.postMessage(null);
}

/** Runs in the shell's document. */
async function openOnce() {
  const bridge = globalThis.bridgeOf(document.querySelector('iframe[name="main"]').contentWindow);
  // Looks the frame up anew each time, as it doesn't exist before the opening and has to be gone
  // after the closing.
  const frame = () => document.querySelector('iframe[name="iotIndexFrm"]');
  const start = performance.now();
  bridge.openWindow({ name: 'iotIndexWin', page: 'iotInstall/iotIndexWin' });
  // The document may not be there yet, or its app still empty; the first child of #app counts as
  // content.
  while (!frame()?.contentDocument?.querySelector('#app > *'))
    await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  const time = performance.now() - start;
  bridge.closeToWindow('root');
  // Stands outside the measured time: the next round must not find the old frame and stop at once.
  while (frame()) await new Promise(requestAnimationFrame);
  return time;
}
