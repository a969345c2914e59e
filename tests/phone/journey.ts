import { expect } from '@playwright/test';
import { addresses, serve } from '../../server/serve';
import { test as base } from '../support/journey';
import { createPhone, type Opening, type Phone } from './phone';

type Journey = {
  /** How the app is opened on the new phone. */
  opening: Opening;
  /** A new phone, on which the app was just installed. */
  phone: Phone;
};

export const test = base.extend<Journey>({
  opening: [{}, { option: true }],
  phone: async ({ platform, opening }, use) => {
    const { url, close } = await serve({ platform });
    const settings = addresses(url);
    // The suppliers' server gets another host, so that it has cookies of its own.
    const supplierUrl = settings.supplierUrl?.replace('//localhost', '//vendor.localhost');
    const phone = createPhone({ ...settings, supplierUrl });
    await phone.start(opening);
    await use(phone);
    const faults = await phone.readFaults();
    await phone.end();
    await close();
    if (faults.length) throw new Error(`Inside the app went wrong:\n\n${faults.join('\n\n')}`);
  },
});

export { expect };
