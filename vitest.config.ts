import vue from '@vitejs/plugin-vue';
import { defineConfig } from 'vitest/config';

const testsOf = (...rooms: string[]) => rooms.map(room => `${room}/**/*.test.ts`);

export default defineConfig({
  plugins: [vue()],
  test: {
    exclude: ['app/e2e/**', '**/node_modules/**'],
    // Their modules import styles or leave endings off, which Node can't load.
    server: { deps: { inline: ['vant', 'jsts'] } },
    // On a busy machine a test may take long without a fault.
    testTimeout: 30_000,
    projects: [
      { extends: true, test: { name: 'app', include: testsOf('app', 'platform', 'backend') } },
      // The libraries keep nothing between calls, so that their tests can share loaded modules.
      {
        extends: true,
        test: {
          name: 'libraries',
          include: testsOf('orvo', 'plansio'),
          isolate: false,
        },
      },
    ],
  },
});
