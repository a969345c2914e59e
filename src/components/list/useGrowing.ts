import { startTransition, useEffect, useState } from 'react';

/**
 * How many parts of a long page or list to draw: first those in sight, then the rest bit by bit, while
 * nothing else is to do. Drawn parts stay, so that scrolling shows no gaps and each keeps its state.
 */
export function useGrowing(total: number, first: number, step = total): number {
  const [count, setCount] = useState(first);
  useEffect(() => {
    if (count < total) startTransition(() => setCount(count + step));
  }, [count, total]);
  return count;
}
