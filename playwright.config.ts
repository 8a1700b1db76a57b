import { defineConfig } from '@playwright/test';
import { findChrome } from './scripts/chrome.js';

// Where there is none, the test library takes a browser of its own.
process.env.CHROME_PATH ??= findChrome() ?? '';

const port = Number(process.env.TEST_PORT ?? 4599);

export default defineConfig({
  testDir: '.',
  testMatch: '{app,orvo,platform}/e2e/**/*.spec.ts',
  outputDir: 'test-results',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // A test walks through a dozen documents; on a busy machine that takes its time.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  // A machine that is busy with something else can upset a test once; what fails twice is broken.
  retries: process.env.CI ? 1 : 0,
  reporter: process.env.CI ? 'dot' : 'line',
  use: {
    baseURL: `http://127.0.0.1:${port}`,
    viewport: { width: 390, height: 844 },
    // Phones have several pixels for each of the page's; what mixes them up shows here.
    deviceScaleFactor: 3,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    // A test sees few of the pages; keeping them all would only keep the machine busy.
    serviceWorkers: 'block',
    // Windows slide in, and a tap would miss what still moves.
    contextOptions: { reducedMotion: 'reduce' },
    // Of its own browsers the test library would take a smaller one, which has no camera.
    channel: process.env.CHROME_PATH ? undefined : 'chromium',
    launchOptions: {
      executablePath: process.env.CHROME_PATH,
      args: process.env.CHROME_FLAGS?.split(' '),
    },
    // Traces would photograph every page of the stack at every step: `--trace on` when one is needed.
    screenshot: 'only-on-failure',
  },
  webServer: {
    command: 'node dist/backend/server.js',
    env: { PORT: String(port) },
    url: `http://127.0.0.1:${port}`,
    reuseExistingServer: !process.env.CI,
  },
});
