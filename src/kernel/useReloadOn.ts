import { useDeviceEvent } from './useDeviceEvent';
import { useInFront } from './useInFront';

/**
 * For a page with `reloadOnShow`: a user who leaves a form while it is sent is back before the platform
 * has stored it. The page loads again at `event`, which tells that it has.
 */
export function useReloadOn(event: string, reload: () => unknown) {
  const isInFront = useInFront();
  useDeviceEvent(event, () => {
    if (isInFront()) reload();
  });
}
