import { deviceEvents } from '@/kernel/events';
import { useOnShow } from '@/kernel/page';
import { COMMENTED } from '../constants';

/** Who leaves his comment while it is sent comes back before it is there, and was asked for it again. */
export function useReloadWhenCommented(reload: () => unknown) {
  useOnShow(() => {
    const listener = deviceEvents.addListener(COMMENTED, () => reload());
    return () => listener.remove();
  });
}
