import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: 4,
  // Generous, for a machine under load: only a failing journey waits this long.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  // A machine under load may miss a second of the camera's video.
  retries: 1,
  reporter: 'line',
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'en-GB',
    trace: 'on-first-retry',
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
});
