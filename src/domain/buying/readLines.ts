import type { CartLine } from './cart';

/** A line of a cart with its pieces, as somebody has read it. */
export type ReadLine = Pick<CartLine, 'cartLineId' | 'quantity'>;

/**
 * Two people may change one cart, and it may be ordered from on two phones: the lines that are no
 * longer there as they were read.
 */
export const changedLines = <Line extends ReadLine>(
  read: readonly Line[],
  now: readonly ReadLine[],
): Line[] => {
  const pieces = new Map(now.map(({ cartLineId, quantity }) => [String(cartLineId), quantity]));
  return read.filter(
    ({ cartLineId, quantity }) => pieces.get(String(cartLineId)) !== Number(quantity),
  );
};
