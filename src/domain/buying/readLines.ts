import type { Id } from '@/kernel/id';
import type { CartLine, CartNode } from './types';

/** A line of a cart with its pieces, as somebody has read it. */
export type ReadLine = { cartLineId: Id; quantity?: number };

export const findLine = <Line extends ReadLine>(lines: readonly Line[], { cartLineId }: ReadLine) =>
  lines.find((line) => String(line.cartLineId) === String(cartLineId));

/**
 * Two people may change one cart, and it may be ordered from on two phones: the lines that are no
 * longer there as they were read.
 */
export function changedLines(
  read: readonly ReadLine[],
  now: readonly ReadLine[],
): readonly ReadLine[] {
  return read.filter((line) => Number(findLine(now, line)?.quantity) !== Number(line.quantity));
}

/** All lines of a cart, also those that can't be ordered. */
export const linesOf = (cart: CartNode | null | undefined): CartLine[] =>
  cart?.cartLine ? [cart.cartLine] : (cart?.childGroups ?? []).flatMap(linesOf);
