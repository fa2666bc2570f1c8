import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  // Roads wait more than they compute.
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  // A busy machine may be late once; what fails twice is broken.
  retries: 1,
  reporter: 'list',
  // The longest walk takes a minute where eight others go on beside it.
  timeout: 180_000,
  expect: { timeout: 10_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    launchOptions: { executablePath: process.env.CHROMIUM_PATH },
    trace: process.env.TRACE ? 'on' : 'off',
  },
});
