import { useEffect, useEffectEvent } from 'react';
import { deviceEvents } from './events';

/** Listens for as long as the screen is there, under other ones too. */
export function useDeviceEvent<Payload>(name: string, listener: (payload: Payload) => void) {
  const listen = useEffectEvent(listener);
  useEffect(() => {
    const subscription = deviceEvents.addListener(name, (payload: Payload) => listen(payload));
    return () => subscription.remove();
  }, [name]);
}
