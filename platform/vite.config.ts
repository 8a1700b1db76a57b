/*
 * Builds the platform's page into dist and its assets into dist/shell, leaving dist unemptied
 * because scripts/build.js runs other builds that write there at the same time.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { forOldestBrowsers } from '../scripts/browsers.ts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  root: path('.'),
  base: './',
  publicDir: path('public'),
  plugins: [forOldestBrowsers()],
  build: {
    outDir: path('../dist'),
    assetsDir: 'shell',
    emptyOutDir: false,
    modulePreload: { polyfill: false },
    // Tells `shell/packaged.ts` what the shell consists of.
    manifest: 'shell/files.json',
  },
});
