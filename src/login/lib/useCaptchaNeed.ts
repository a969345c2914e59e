import { useState } from 'react';

/** Whether the next password login must come with a solved picture, once an account is checked. */
export function useCaptchaNeed(ask: (account: string) => Promise<unknown>) {
  const [isNeeded, setNeeded] = useState(false);
  async function check(account: string) {
    if (account && (await ask(account).catch(() => false))) setNeeded(true);
  }
  return [isNeeded, check] as const;
}
