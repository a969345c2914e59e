import { test as base, expect } from '@playwright/test';
import { createPlatform, type Platform } from '../../server/platform';
import { checkBooks } from '../../server/rules/books';

type Journey = {
  /** The platform of this journey alone. */
  platform: Platform;
};

export const test = base.extend<Journey>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names from the pattern
  platform: async ({}, use) => {
    const platform = createPlatform();
    await use(platform);
    // Whatever the journey was about: goods and money must add up afterwards.
    expect(checkBooks(platform.state)).toEqual([]);
  },
});
