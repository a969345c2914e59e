import { useEffect, useRef } from 'react';

/**
 * Returns a function that runs an action after `pause` ms. A newer action replaces it, and nothing runs
 * once the component is gone.
 */
export function useAfterPause(pause: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (action: () => unknown) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(action, pause);
  };
}
