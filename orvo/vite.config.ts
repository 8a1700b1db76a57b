import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  publicDir: false,
  build: {
    outDir: path('../dist/widget/script/new_gis'),
    emptyOutDir: false,
    lib: { entry: path('index.ts'), formats: ['es'], name: 'orvo', fileName: () => 'orvo.js' },
  },
});
