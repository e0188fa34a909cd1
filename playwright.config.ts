import { defineConfig } from '@playwright/test';

// Tests, browser and backend share the schools' time, whatever clock this machine follows.
process.env.TZ = 'Asia/Singapore';

// What decides whether a change lands runs on machines of any speed.
const isDeciding = !!process.env.CI;

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  fullyParallel: true,
  workers: isDeciding ? 4 : undefined,
  retries: isDeciding ? 2 : 0,
  timeout: isDeciding ? 90_000 : 45_000,
  expect: { timeout: isDeciding ? 20_000 : 10_000 },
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
