import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

/** The wheels that turn at present, each by an object of its own. */
const turning = new Set<object>();
const listeners = new Set<() => void>();
const isAnyTurning = () => turning.size > 0;
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export function setTurning(wheel: object, isTurning: boolean) {
  if (turning.has(wheel) === isTurning) return;
  if (isTurning) turning.add(wheel);
  else turning.delete(wheel);
  for (const listener of listeners) listener();
}

/**
 * Delays what a sheet's "确定" does until its wheels have come to rest and told their rows: people tap it
 * while a wheel still runs on. With `isReady` the caller can delay it, too.
 */
export function useOnceAtRest(task: () => unknown, isReady = true): () => void {
  const isTurning = useSyncExternalStore(subscribe, isAnyTurning);
  const [isWanted, setWanted] = useState(false);
  const run = useEffectEvent(task);
  useEffect(() => {
    if (!isWanted || isTurning || !isReady) return;
    setWanted(false);
    run();
  }, [isWanted, isTurning, isReady]);
  return () => setWanted(true);
}
