import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { forOldestBrowsers } from '../scripts/browsers.ts';
import { demoPlugin } from './demo-plugin.ts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  publicDir: false,
  plugins: [demoPlugin(), forOldestBrowsers()],
  // Lighter forms of what two libraries bring; phones load this module with every map page.
  resolve: {
    alias: {
      './WKTParser': path('build/wkt-parser.js'),
      '../projs': path('build/projections.js'),
      html2canvas: path('build/unused.js'),
      canvg: path('build/unused.js'),
    },
  },
  // Libraries ask for it, and a browser doesn't know it.
  define: { 'process.env.NODE_ENV': '"production"' },
  build: {
    outDir: path('../dist/widget/script/new_gis'),
    emptyOutDir: false,
    // Nobody bundles this module again, so that white space can go as well.
    rolldownOptions: { output: { minify: true } },
    lib: { entry: path('index.ts'), formats: ['es'], name: 'orvo', fileName: () => 'orvo.js' },
  },
});
