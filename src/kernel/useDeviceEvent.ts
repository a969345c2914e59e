import { useEffect, useEffectEvent } from 'react';
import { deviceEvents } from './events';

/** Listens while the component is mounted, also when other screens lie over its own. */
export function useDeviceEvent<Payload>(name: string, listener: (payload: Payload) => void) {
  const listen = useEffectEvent(listener);
  useEffect(() => {
    const subscription = deviceEvents.addListener(name, (payload: Payload) => listen(payload));
    return () => subscription.remove();
  }, [name]);
}
