import { useEffect, useEffectEvent } from 'react';

const listeners = new Set<() => void>();

/** A finger has come down somewhere on a screen. */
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
