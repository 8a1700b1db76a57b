// Writes dist/widget/, the packaged app as the platform opens it.
import { readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { root, runAll } from './run.js';

const dist = join(root, 'dist');

await rm(dist, { recursive: true, force: true });
await runAll(
  ['platform', 'app', 'orvo', 'orvo/older', 'plansio', 'backend'].map(
    room => `vite build --config ${room}/vite.config.ts`,
  ),
);
await completeStartPage();

/** The start page brings the manifest along, and asks at once for what the first screen will need. */
async function completeStartPage() {
  const manifest = await readFile(join(dist, 'widget/manifest.json'), 'utf8');
  const inPage = manifest.replaceAll('<', '\\u003c');
  const login = await readFile(join(dist, 'widget/html/login.html'), 'utf8');
  const kinds = { css: 'style', js: 'script' };
  const hints = Array.from(
    login.matchAll(/<link .*?href="[./]*(.+?(css|js))">/g),
    ([, file, ending]) => `<link rel="preload" as="${kinds[ending]}" href="widget/${file}">\n`,
  );
  const page = join(dist, 'index.html');
  const text = await readFile(page, 'utf8');
  await writeFile(
    page,
    text
      .replace(
        '<head>',
        () => `<head><script type="application/json" id="manifest">${inPage}</script>`,
      )
      // What the platform itself needs comes first.
      .replace('</head>', () => `${hints.join('')}</head>`),
  );
}
