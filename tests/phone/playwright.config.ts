import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { PHONE } from '../support/browser';

// The phone and its platform are in the same time zone.
process.env.TZ = PHONE.timezoneId;

/** Journeys on the Android bundle, which runs on the phone in `native`. */
export default defineConfig({
  testDir: '.',
  outputDir: '../../.cache/phone-results',
  globalSetup: './build.ts',
  fullyParallel: true,
  workers: Math.min(4, availableParallelism()),
  forbidOnly: !!process.env.CI,
  retries: process.env.CI ? 2 : 0,
  timeout: 600_000,
  reporter: 'list',
});
