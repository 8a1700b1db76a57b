import { fileURLToPath } from 'node:url';
import vue from '@vitejs/plugin-vue';
import { defineConfig, type Plugin } from 'vite';
import { demoPlugin } from '../orvo/demo-plugin.ts';
import { shellPlugin } from '../platform/shell-plugin.ts';
import { forOldestBrowsers } from '../scripts/browsers.ts';
import { pageEntries, pagesPlugin } from './build/pagesPlugin.ts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

/** While developing, the stand-in back end answers on the same address. */
const backend: Plugin = {
  name: 'backend',
  async configureServer(server) {
    const { backendMiddleware } = await server.ssrLoadModule(path('../backend/index.ts'));
    server.middlewares.use(backendMiddleware());
  },
};

/** While developing, pages that load the built SDK get it from its sources. */
const sdk: Plugin = {
  name: 'sdk',
  configureServer(server) {
    server.middlewares.use((request, _, next) => {
      if (request.url?.startsWith('/widget/script/new_gis/orvo.js')) {
        request.url = `/@fs/${path('../orvo/index.ts')}`;
      }
      next();
    });
  },
};

const inEveryPage =
  /platform\/page|scripts\/missing|@oxc-project|preload-helper|common\/(windowPage|pages)\./;

export default defineConfig({
  root: path('.'),
  base: './',
  envPrefix: 'APP_',
  envDir: path('..'),
  publicDir: path('packaged'),
  plugins: [vue(), pagesPlugin(), forOldestBrowsers(), backend, sdk, demoPlugin(), shellPlugin()],
  define: { __VUE_OPTIONS_API__: 'false' },
  build: {
    outDir: path('../dist/widget'),
    emptyOutDir: false,
    modulePreload: false,
    rolldownOptions: {
      input: pageEntries,
      output: {
        // They end up in the pages' HTML files, and name others as seen from there.
        entryFileNames: 'html/[name].js',
        // On a slow line, many small files take longer than what a page loads for others.
        codeSplitting: {
          groups: [
            { name: 'window', test: inEveryPage, priority: 2 },
            { name: 'app', minShareCount: 14, priority: 1 },
          ],
        },
        chunkFileNames: 'script/shared/[name]-[hash].js',
        assetFileNames: info =>
          info.names[0]?.endsWith('.css')
            ? 'css/[name]-[hash][extname]'
            : 'image/[name]-[hash][extname]',
      },
    },
  },
});
