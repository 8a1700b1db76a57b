// Builds the app and runs the browser tests on it. Where there is no Chromium, it is installed first.
import { findChrome, findProgram } from './chrome.js';
import { run } from './run.js';

async function install() {
  if (findProgram('apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium for the browser tests');
    await run('apt-get update && apt-get install -y chromium fonts-noto-cjk', { quiet: true });
    return findChrome();
  }
  // The test library then finds its own browser by itself.
  if ((await run('playwright install chromium --no-shell')) === 0) return '';
}

const chrome = findChrome() ?? (await install());
if (chrome === undefined) {
  console.error('The browser tests need Chromium: install it, or name it in CHROME_PATH.');
  process.exit(1);
}
const failed =
  (await run('node scripts/build.js')) ||
  (await run('playwright test', { env: { CHROME_PATH: chrome } })) ||
  (await run('node scripts/oldest-browser.js'));
process.exit(failed);
