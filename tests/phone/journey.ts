import { expect } from '@playwright/test';
import { addresses, serve } from '../../server/serve';
import { test as base } from '../support/journey';
import { createPhone, type Opening, type Phone } from './phone';

type Journey = {
  /** How the phone is when the app is opened for the first time. */
  opening: Opening;
  /** A new phone, on which the app has just been installed. */
  phone: Phone;
};

export const test = base.extend<Journey>({
  opening: [{}, { option: true }],
  phone: async ({ platform, opening }, use) => {
    const { url, close } = await serve({ platform });
    const settings = addresses(url);
    // Suppliers have a server of their own: its cookies are not for that of the buyers.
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
