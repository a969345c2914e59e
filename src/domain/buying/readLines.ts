import type { Id } from '@/kernel/id';
import type { CartLine, CartNode } from './types';

/** A line of a cart with its pieces, as the buyer last saw it. */
export type ReadLine = { cartLineId: Id; quantity?: number };

export const findLine = <Line extends ReadLine>(lines: readonly Line[], { cartLineId }: ReadLine) =>
  lines.find((line) => String(line.cartLineId) === String(cartLineId));

/** Tells the buyer how a line's quantity has changed: somebody else may use the same cart. */
export const countChange = ({ title, buyLimit }: CartLine, before: unknown, after: number) =>
  `${title}：${before} → ${after}${buyLimit?.unit ?? ''}`;

/** All lines of a cart, also those that can't be ordered. */
export const linesOf = (cart: CartNode | null | undefined): CartLine[] =>
  cart?.cartLine ? [cart.cartLine] : (cart?.childGroups ?? []).flatMap(linesOf);
