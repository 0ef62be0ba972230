import { defineConfig } from '@playwright/test';

import { findBrowser } from './scripts/browser.mjs';

/** Journeys run in the release build of the app, at the size of a phone. */
export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.test.ts',
  fullyParallel: true,
  workers: 4,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    launchOptions: { executablePath: findBrowser() },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
