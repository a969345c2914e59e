import { toast } from '@/components/overlay/toast';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';

/** A call that runs already may hang on a network that is gone: then a new one has its chance. */
const PATIENCE_WITH_RUNNING = 2_000;
/** A user who waits for a tap to take effect gives up soon. */
const PATIENCE = 6_000;

const WHO = ['user', 'authUser'] as const;

/** False while the platform has not told who is there: a guest, or the owner of a shop. */
export const isSessionKnown = (): boolean =>
  store.isKnown('user') && (!store.get('user')?.id || store.isKnown('authUser'));

/**
 * For a guard that has to decide before that is known: asks first. Resolves with false when there
 * is no answer, which the user is told.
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

/** A tap that is for everybody: an earlier one that still waits is forgotten. */
export const forgetWaiting = (): void => {
  taps++;
};

/**
 * What a tap does that is not the same for guests: at once, or else as soon as the platform has told
 * who is there, for somebody who still waits for it on the same page.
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
