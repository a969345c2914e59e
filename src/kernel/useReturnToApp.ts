import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

/**
 * Gives a mark to set when something goes on in another app. When the user comes back from there,
 * `onReturn` is called, once.
 */
export function useReturnToApp(onReturn: () => unknown) {
  const isAway = useRef(false);
  const follow = useEffectEvent((state: string) => {
    if (state !== 'active' || !isAway.current) return;
    isAway.current = false;
    onReturn();
  });
  useEffect(() => {
    const watch = AppState.addEventListener('change', (state) => follow(state));
    return () => watch.remove();
  }, []);
  return (isGone: boolean) => {
    isAway.current = isGone;
  };
}
