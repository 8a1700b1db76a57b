// Runs the browser tests marked "@oldest" on the built app, in the oldest Chromium that it supports.
import { access, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import { root, run } from './run.js';

if (process.platform !== 'linux' || process.arch !== 'x64') {
  console.log('Chromium 92 exists for Linux on x64 alone: the tests in it are left out here.');
  process.exit();
}

// A test library of its own: the current one no longer drives browsers of that age.
const tools = join(root, '.cache/chromium-92');
const chrome = join(tools, 'chromium');

async function install() {
  console.log('Installing Chromium 92');
  const packages = '@sparticuz/chromium@92.0.0 @playwright/test@1.48.2';
  if (
    await run(`npm install --no-audit --no-fund --prefix "${tools}" ${packages}`, { quiet: true })
  ) {
    process.exit(1);
  }
  const packed = await readFile(join(tools, 'node_modules/@sparticuz/chromium/bin/chromium.br'));
  await writeFile(chrome, brotliDecompressSync(packed), { mode: 0o755 });
}

await access(chrome).catch(install);
const library = join(tools, 'node_modules/@playwright/test');
const config = { compilerOptions: { paths: { '@playwright/test': [join(library, 'index.mjs')] } } };
await writeFile(join(tools, 'tsconfig.json'), JSON.stringify(config));
process.exit(
  await run(
    `node "${library}/cli.js" test app/e2e --grep @oldest --tsconfig "${join(tools, 'tsconfig.json')}"`,
    // With the graphics card it now and then hangs at its first page.
    { env: { CHROME_PATH: chrome, CHROME_FLAGS: '--disable-gpu' } },
  ),
);
