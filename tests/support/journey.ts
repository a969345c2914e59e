import { test as base, expect } from '@playwright/test';
import { createPlatform, type Platform } from '../../server/platform';
import { checkBooks } from '../../server/rules/books';

type Journey = {
  /** A stand-in platform for this journey only. */
  platform: Platform;
};

export const test = base.extend<Journey>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names from the pattern
  platform: async ({}, use) => {
    const platform = createPlatform();
    await use(platform);
    // Whatever the journey has done, goods and money must add up afterwards.
    expect(checkBooks(platform.state)).toEqual([]);
  },
});
