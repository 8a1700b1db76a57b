// Runs the browser tests on the built app, in the Chromium that CHROME_PATH names or the PATH holds;
// where there is none, it is installed first.
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.js';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function findChrome() {
  if (process.env.CHROME_PATH) return process.env.CHROME_PATH;
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {}
    }
  }
}

async function install() {
  const debian =
    (await run('command -v apt-get', { quiet: true })) === 0 && process.getuid?.() === 0;
  if (debian) {
    await run('apt-get update && apt-get install -y chromium fonts-noto-cjk', { quiet: true });
    return findChrome();
  }
  // The test library then finds its own browser by itself.
  if ((await run('playwright install chromium')) === 0) return '';
}

const chrome = findChrome() ?? (await install());
if (chrome === undefined) {
  console.error('The browser tests need Chromium: install it, or name it in CHROME_PATH.');
  process.exit(1);
}
const built = process.env.SKIP_BUILD ? 0 : await run('node scripts/build.js');
const options = process.argv.slice(2).join(' ');
process.exit(built || (await run(`playwright test ${options}`, { env: { CHROME_PATH: chrome } })));
