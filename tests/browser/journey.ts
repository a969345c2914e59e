import { test as base, expect } from '@playwright/test';
import type { Settings } from '@/kernel/settings';
import { createPlatform, type Platform } from '../../server/platform';
import { checkBooks } from '../../server/rules/books';
import { serve } from '../../server/serve';
import { SITE } from './build';

type Journey = {
  /** Whose behaviour the client shows: the Android app's, unless a journey asks for the web's. */
  behaviour: Settings['behaviour'];
  /** The platform of this journey alone. */
  platform: Platform;
};

export const test = base.extend<Journey>({
  behaviour: ['android', { option: true }],
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names from the pattern
  platform: async ({}, use) => {
    const platform = createPlatform();
    await use(platform);
    // Whatever the journey was about: goods and money must add up afterwards.
    expect(checkBooks(platform.state)).toEqual([]);
  },
  baseURL: async ({ platform, behaviour }, use) => {
    const { url, close } = await serve({
      platform,
      site: SITE,
      settings: { environment: 'development', behaviour, standIns: behaviour !== 'web' },
    });
    await use(url);
    await close();
  },
});

export { expect };
