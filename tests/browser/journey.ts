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
  baseURL: async ({ platform, behaviour, browser }, use) => {
    const { url, close } = await serve({
      platform,
      site: SITE,
      settings: { environment: 'development', behaviour, standIns: behaviour !== 'web' },
    });
    await use(url);
    // Phones that a journey has opened besides its own would go on, and slow down the next ones.
    for (const phone of browser.contexts()) await phone.close();
    await close();
  },
});

export { expect };
