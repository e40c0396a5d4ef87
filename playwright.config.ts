import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';

const LONGEST = '**/everyRoute.test.ts';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  // A journey keeps more than one core busy.
  workers: Math.min(6, Math.ceil(availableParallelism() * 0.75)),
  // The longest go first, so that no core waits for them at the end.
  projects: [
    { name: 'tours', testMatch: LONGEST },
    { name: 'journeys', testIgnore: LONGEST },
  ],
  // Generous, for a machine under load: only a failing journey waits this long.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  // A machine under load may miss a second of the camera's video.
  retries: 1,
  reporter: 'line',
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'en-GB',
    // What is pressed has arrived.
    contextOptions: { reducedMotion: 'reduce' },
    trace: 'on-first-retry',
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
});
