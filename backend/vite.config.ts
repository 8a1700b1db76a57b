/*
 * Bundles start.ts and its dependencies into the single file dist/backend/server.js, leaving
 * whatever else is in that folder in place.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  root: path('.'),
  publicDir: false,
  ssr: { noExternal: true },
  build: {
    ssr: 'start.ts',
    outDir: path('../dist/backend'),
    emptyOutDir: false,
    rolldownOptions: { output: { entryFileNames: 'server.js' } },
  },
});
