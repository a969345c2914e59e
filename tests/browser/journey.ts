import { expect } from '@playwright/test';
import type { Settings } from '@/kernel/settings';
import { serve } from '../../server/serve';
import { test as base } from '../support/journey';
import { SITE } from './build';

type Journey = {
  /** Whose behaviour the client shows: the Android app's, unless a journey asks for the web's. */
  behaviour: Settings['behaviour'];
};

export const test = base.extend<Journey>({
  behaviour: ['android', { option: true }],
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
