import { useEffect, useRef } from 'react';

/**
 * Calls back every `delay` milliseconds, at most `maxCount` times when that is given. Without a
 * delay there is no timer. A new delay or limit starts it afresh, a new callback doesn't.
 */
export function useInterval(
  callback: () => void,
  delay: number | null,
  maxCount: number | null = null,
) {
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  });

  useEffect(() => {
    if (delay === null || maxCount === 0) return;
    let count = 0;
    const timer = setInterval(() => {
      count += 1;
      if (count === maxCount) clearInterval(timer);
      latest.current();
    }, delay);
    return () => clearInterval(timer);
  }, [delay, maxCount]);
}
