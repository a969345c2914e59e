import { useEffect, useEffectEvent, useState } from 'react';
import { useOnHide } from '@/kernel/page';

/** Runs an action once, `wait` ms after the last of several taps, unless the screen is left before. */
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
