import { useEffect, useRef } from 'react';

/**
 * Does what was asked for last, once nothing was asked for during `pause` ms; nothing any more when
 * the component is gone by then.
 */
export function useAfterPause(pause: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (action: () => unknown) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(action, pause);
  };
}
