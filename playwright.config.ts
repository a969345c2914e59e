import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findChromium, LAUNCH_ARGS, PHONE } from './tests/support/browser';

// The platform of the journeys writes its times for phones in this place.
process.env.TZ = PHONE.timezoneId;

export default defineConfig({
  testDir: 'tests/browser',
  outputDir: '.cache/browser-results',
  globalSetup: './tests/browser/build.ts',
  fullyParallel: true,
  workers: Math.min(4, availableParallelism()),
  forbidOnly: !!process.env.CI,
  // A machine that stands still for seconds must not keep a change from landing; the report names what failed first.
  retries: process.env.CI ? 2 : 0,
  // A busy machine takes its time, and a journey that passes never waits to the end.
  timeout: 600_000,
  expect: { timeout: 60_000 },
  reporter: 'list',
  use: {
    ...PHONE,
    actionTimeout: 60_000,
    launchOptions: { executablePath: findChromium(), args: LAUNCH_ARGS },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
