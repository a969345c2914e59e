import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

/** Runs the task whenever the user comes back to the app. */
export function useOnAppReturn(task: () => unknown) {
  const follow = useEffectEvent((state: string) => {
    if (state === 'active') task();
  });
  useEffect(() => {
    const watch = AppState.addEventListener('change', (state) => follow(state));
    return () => watch.remove();
  }, []);
}

/**
 * Calls `onReturn` once when the user comes back from another app. Returns the function by which the
 * caller says that he has gone there.
 */
export function useReturnToApp(onReturn: () => unknown) {
  const isAway = useRef(false);
  useOnAppReturn(() => {
    if (!isAway.current) return;
    isAway.current = false;
    onReturn();
  });
  return (isGone: boolean) => {
    isAway.current = isGone;
  };
}
