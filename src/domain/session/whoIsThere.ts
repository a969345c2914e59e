import { toast } from '@/components/overlay/toast';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';

/** A user who waits for a tap to take effect gives up soon. */
const PATIENCE = 8_000;

/** False while the platform has not told who is there: a guest, or the owner of a shop. */
export const isSessionKnown = (): boolean =>
  store.isKnown('user') && (!store.get('user')?.id || store.isKnown('authUser'));

/**
 * For a guard that has to decide before that is known: asks first. Resolves with false when there
 * is no answer, which the user is told.
 */
export async function learnSession(): Promise<boolean> {
  const close = toast.loading('', 0, undefined, false);
  await within(PATIENCE, askWho()).catch(() => {});
  close();
  const isKnown = isSessionKnown();
  if (!isKnown)
    toast.info('网络似乎有点慢 \n 请尝试刷新页面或检查您的网络连接', 2, undefined, false);
  return isKnown;
}

async function askWho() {
  if ((await store.know('user'))?.id) await store.know('authUser');
}
