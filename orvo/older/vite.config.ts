/*
 * Derives the older build from the current Vite configuration: the spread comes first, so the keys
 * below it replace the current values whole. Putting `.older.ts` first among the extensions makes
 * an import without an extension pick the older variant where one exists. Modules used by at least
 * two entries go into one `shared` chunk.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { forOldestBrowsers } from '../../scripts/browsers.ts';
import current from '../vite.config.ts';
import { asScripts, engineFromLoader } from './plugins.ts';

/**
 * Resolves against this configuration file, so the working directory does not matter.
 */
const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

/** The older build: three scripts of named modules, made of the same files as the current one. */
export default defineConfig({
  ...current,
  plugins: [engineFromLoader(), asScripts('gis'), forOldestBrowsers()],
  resolve: { ...current.resolve, extensions: ['.older.ts', '.ts', '.mjs', '.js', '.json'] },
  build: {
    outDir: current.build?.outDir,
    emptyOutDir: false,
    lib: {
      entry: { gis: path('gis.ts'), commands: path('commands.ts'), services: path('services.ts') },
      formats: ['cjs'],
    },
    rolldownOptions: {
      output: {
        entryFileNames: '[name].js',
        chunkFileNames: '[name].js',
        exports: 'named',
        minify: true,
        codeSplitting: { groups: [{ name: 'shared', minShareCount: 2 }] },
      },
    },
  },
});
