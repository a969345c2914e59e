import { useRef, useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { within } from '@/kernel/utils';

const PATIENCE = 3_000;

/** Whether the next password login must come with a solved picture, once an account is checked. */
export function useCaptchaNeed(ask: (account: string) => Promise<unknown>) {
  const [isNeeded, setNeeded] = useState(false);
  const newest = useRef<Promise<boolean>>(undefined);

  async function check(account: string) {
    if (!account) return;
    newest.current = ask(account).then(Boolean, () => false);
    if (await newest.current) setNeeded(true);
  }

  /** For a login sent before the check has its answer: it would be refused for want of a picture. */
  async function awaitCheck() {
    const isWanted = await within(PATIENCE, Promise.resolve(newest.current)).catch(() => false);
    if (!isWanted || isNeeded) return;
    toast.fail('请输入验证码');
    throw new Error('The login needs a captcha');
  }

  return [isNeeded, check, awaitCheck] as const;
}
