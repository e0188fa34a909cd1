import { defineConfig } from '@playwright/test';

// Tests, browser and backend share the schools' time, whatever clock this machine follows.
process.env.TZ = 'Asia/Singapore';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  fullyParallel: true,
  workers: process.env.CI ? 4 : undefined,
  retries: process.env.CI ? 1 : 0,
  timeout: 45_000,
  expect: { timeout: 10_000 },
  reporter: process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ? [['list'], ['json']] : 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-SG',
    timezoneId: 'Asia/Singapore',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM || undefined,
      args: [
        ...['--disable-background-networking', '--disable-component-update', '--disable-sync'],
        // Without a graphics card the browser would imitate one, which takes more than the app itself.
        ...['--disable-gpu', '--disable-software-rasterizer'],
      ],
    },
  },
});
