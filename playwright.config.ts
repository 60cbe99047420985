import { defineConfig, devices } from '@playwright/test';

import { launchOptions } from './scripts/chromium';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  fullyParallel: true,
  forbidOnly: true,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    ...devices['Pixel 7'],
    locale: 'ca-ES',
    timezoneId: 'Europe/Madrid',
    launchOptions: launchOptions(),
    screenshot: 'only-on-failure',
  },
});
