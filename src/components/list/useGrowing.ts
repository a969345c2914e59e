import { startTransition, useEffect, useState } from 'react';

/**
 * How many of a list to draw: at first what is in sight, then bit by bit the rest, while nothing else is
 * to do. All of it stays: it scrolls without a blank, and its parts keep what was chosen in them.
 */
export function useGrowing(total: number, first: number, step = total): number {
  const [count, setCount] = useState(first);
  useEffect(() => {
    if (count < total) startTransition(() => setCount(count + step));
  }, [count, total]);
  return count;
}
