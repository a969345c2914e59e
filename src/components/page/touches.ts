import { useEffect, useEffectEvent } from 'react';

const listeners = new Set<() => void>();

/** To be called when a finger touches a screen anywhere. */
export function tellTouch() {
  for (const listener of listeners) listener();
}

export function useTouches(onTouch: () => void) {
  const listen = useEffectEvent(onTouch);
  useEffect(() => {
    const listener = () => listen();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}
