import { defineConfig } from '@playwright/test';

import { launchOptions, PHONE } from './scripts/chromium';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  fullyParallel: true,
  forbidOnly: true,
  // A journey that would pass only the second time has a fault.
  retries: 0,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    ...PHONE,
    launchOptions: launchOptions(),
    screenshot: 'only-on-failure',
  },
});
