import { useDeviceEvent } from './useDeviceEvent';
import { useInFront } from './useInFront';

/**
 * For a page with `reloadOnShow`: who leaves a form while it is sent is back there before the platform
 * has what he typed. It loads again when `event` tells that it has.
 */
export function useReloadOn(event: string, reload: () => unknown) {
  const isInFront = useInFront();
  useDeviceEvent(event, () => {
    if (isInFront()) reload();
  });
}
