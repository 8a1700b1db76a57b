import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  publicDir: false,
  build: {
    outDir: path('../dist/widget/script/new_gis'),
    emptyOutDir: false,
    // Nobody bundles this module again, so that white space can go as well.
    rolldownOptions: { output: { minify: true } },
    lib: { entry: path('index.ts'), formats: ['es'], name: 'orvo', fileName: () => 'orvo.js' },
  },
});
