import vue from '@vitejs/plugin-vue';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  plugins: [vue()],
  test: {
    include: ['{app,platform,orvo,plansio,backend}/**/*.test.ts'],
    exclude: ['app/e2e/**', '**/node_modules/**'],
    // Their modules import styles or leave endings off, which Node can't load.
    server: { deps: { inline: ['vant', 'jsts'] } },
  },
});
