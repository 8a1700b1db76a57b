import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { forOldestBrowsers } from '../scripts/browsers.ts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  publicDir: false,
  plugins: [forOldestBrowsers()],
  build: {
    outDir: path('../dist/widget/script/gis_common'),
    emptyOutDir: false,
    lib: {
      entry: path('script.ts'),
      // One closed function: it runs as a script and as a module alike, and leaves only the globals.
      formats: ['iife'],
      name: 'plansio',
      fileName: () => 'plansio.js',
    },
  },
});
