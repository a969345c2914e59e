import { useEffect, useEffectEvent, useState } from 'react';
import { useOnHide } from '@/kernel/page';

/** Runs a tap's action once, `wait` ms after the last of several taps; not when the screen is left. */
export function useTrailingTap(action: () => unknown, wait: number) {
  const [taps, setTaps] = useState(0);
  const run = useEffectEvent(action);
  const cancel = () => setTaps(0);
  useEffect(() => {
    if (!taps) return;
    const timer = setTimeout(() => {
      cancel();
      run();
    }, wait);
    return () => clearTimeout(timer);
  }, [taps]);
  useOnHide(cancel);
  return [() => setTaps((before) => before + 1), { isWaiting: taps > 0, cancel }] as const;
}
