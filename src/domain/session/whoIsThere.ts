import { toast } from '@/components/overlay/toast';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';

/** How long to wait for a call that runs already: it may hang, so another one is sent then. */
const PATIENCE_WITH_RUNNING = 2_000;
/** How long to wait for the new call: users who wait for a tap to take effect give up soon. */
const PATIENCE = 6_000;

const WHO = ['user', 'authUser'] as const;

/** False while the platform has not told who is there: a guest, or the owner of a shop. */
export const isSessionKnown = (): boolean =>
  store.isKnown('user') && (!store.get('user')?.id || store.isKnown('authUser'));

/**
 * Asks the platform who is there, for code that has to know it now. Without an answer it tells the user,
 * and resolves with false.
 */
export async function learnSession(): Promise<boolean> {
  const close = toast.loading('', 0, undefined, false);
  await within(PATIENCE_WITH_RUNNING, Promise.all(WHO.map(store.know))).catch(() => {});
  if (!isSessionKnown()) await within(PATIENCE, Promise.all(WHO.map(store.reload))).catch(() => {});
  close();
  const isKnown = isSessionKnown();
  if (!isKnown) toast.info('网络似乎有点慢 \n 请尝试刷新页面或检查您的网络连接');
  return isKnown;
}

let taps = 0;

/** For a tap that does the same for all users: an earlier tap that still waits is dropped. */
export const forgetWaiting = (): void => {
  taps++;
};

/**
 * Runs the `task` of a tap that is not the same for guests. If it isn't known yet who is there, it runs as
 * soon as the platform has told, provided that the user still waits on the same page.
 */
export async function whenKnown(task: () => unknown): Promise<void> {
  const tap = ++taps;
  if (!isSessionKnown()) {
    const page = NavigationService.getPageKey();
    const isTold = await learnSession();
    if (!isTold || tap !== taps || page !== NavigationService.getPageKey()) return;
  }
  task();
}
