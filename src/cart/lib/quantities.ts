import { fitQuantity } from '@/domain/buying/quantity';
import type { CartLine } from '@/domain/buying/types';
import type { QuantityChange } from '../api';
import { type CartTree, lineIn } from './cartTree';
import { rulesOf, whyInvalid } from './lineRules';

/** How many are wanted: `more` than was `typed` or, if nothing was, than the cart holds. */
export type Wish = { typed?: number; more: number };
/** The wishes by `cartLineId`, until the platform has answered. */
export type Wishes = ReadonlyMap<number, Wish>;

/** A cart, and the quantities that its user wants. */
type Wanted = { tree: CartTree; quantities: Wishes };

/** How many of a line the user wants: his taps add to what the platform holds by now. */
export function piecesOf({ quantities }: Pick<Wanted, 'quantities'>, line: CartLine): number {
  const wish = quantities.get(line.cartLineId);
  if (!wish) return line.quantity;
  const { typed = line.quantity, more } = wish;
  return fitQuantity(typed + more, rulesOf(line.buyLimit)).quantity;
}

/** The wishes after the user has set a line's quantity: a typed one is kept, taps add to what is there. */
export function wishFor(
  { tree, quantities }: Wanted,
  cartLineId: number,
  quantity: number,
  isTyped: boolean,
): Wishes {
  const typed = isTyped ? quantity : quantities.get(cartLineId)?.typed;
  const more = quantity - (typed ?? lineIn(tree, cartLineId)?.quantity ?? quantity);
  return new Map(quantities).set(cartLineId, { typed, more });
}

/** The quantities to send: those of lines that hold another one than the user wants. */
export const piecesToSend = (state: Wanted): QuantityChange[] =>
  state.tree.validLines.flatMap((line) => {
    const quantity = piecesOf(state, line);
    return quantity === line.quantity ? [] : { cartLineId: line.cartLineId, quantity };
  });

/** The wishes that are left once `sent` is answered: those from taps that came meanwhile. */
export function wishesAfter(sent: Wishes, wishes: Wishes): Wishes {
  const left = new Map<number, Wish>();
  for (const [id, wish] of wishes) {
    const before = sent.get(id);
    if (wish === before) continue;
    left.set(id, wish.typed === undefined ? { more: wish.more - (before?.more ?? 0) } : wish);
  }
  return left;
}

/** Tells the user how another phone has changed the lines whose quantity he is changing. */
export function othersChanges(former: CartTree, state: Wanted): string[] {
  return former.validLines.flatMap(({ cartLineId, quantity, title }) => {
    if (!state.quantities.has(cartLineId)) return [];
    const line = lineIn(state.tree, cartLineId);
    if (line?.quantity === quantity) return [];
    const unit = line?.buyLimit?.unit ?? '';
    if (line)
      return `购物车中已有${line.quantity}${unit}${title}，现改为${piecesOf(state, line)}${unit}`;
    const invalid = state.tree.invalidLines.find((each) => each.cartLineId === cartLineId);
    return invalid
      ? `${title}${whyInvalid(invalid) ?? '已失效'}`
      : `${title}已不在购物车中，可能已经下单`;
  });
}
