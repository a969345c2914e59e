import { useRef, useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { within } from '@/kernel/utils';

const PATIENCE = 3_000;

/** Whether the next password login needs a captcha. `check` asks the platform for one account. */
export function useCaptchaNeed(ask: (account: string) => Promise<unknown>) {
  const [isNeeded, setNeeded] = useState(false);
  const newest = useRef<Promise<boolean>>(undefined);

  async function check(account: string) {
    if (!account) return;
    newest.current = ask(account).then(Boolean, () => false);
    if (await newest.current) setNeeded(true);
  }

  /** Waits for a check that is still running, as a login without the needed captcha would be refused. */
  async function awaitCheck() {
    const isWanted = await within(PATIENCE, Promise.resolve(newest.current)).catch(() => false);
    if (!isWanted || isNeeded) return;
    toast.fail('请输入验证码');
    throw new Error('The login needs a captcha');
  }

  return [isNeeded, check, awaitCheck] as const;
}
