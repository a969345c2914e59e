import { expect } from '@playwright/test';
import { addresses, serve } from '../../server/serve';
import { test as base } from '../support/journey';
import { createPhone, type Phone } from './phone';

type Journey = {
  /** A new phone, on which the app has just been installed. */
  phone: Phone;
};

export const test = base.extend<Journey>({
  phone: async ({ platform }, use) => {
    const { url, close } = await serve({ platform });
    const phone = createPhone(addresses(url));
    await phone.start();
    await use(phone);
    const faults = await phone.readFaults();
    await phone.end();
    await close();
    if (faults.length) throw new Error(`Inside the app went wrong:\n\n${faults.join('\n\n')}`);
  },
});

export { expect };
