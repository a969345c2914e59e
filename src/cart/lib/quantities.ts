import { fitQuantity } from '@/domain/buying/quantity';
import type { CartLine } from '@/domain/buying/types';
import type { QuantityChange } from '../api';
import { type CartTree, lineIn } from './cartTree';
import { rulesOf, whyInvalid } from './lineRules';

/** What the user wants of a line: `more` than there is, or than he has typed. */
export type Wish = { typed?: number; more: number };
/** By line, until the platform has answered. */
export type Wishes = ReadonlyMap<number, Wish>;

/** A cart, and what its user wants of it. */
type Wanted = { tree: CartTree; quantities: Wishes };

/** How many the user wants of a line: his taps count on from what the platform holds by now. */
export function piecesOf({ quantities }: Pick<Wanted, 'quantities'>, line: CartLine): number {
  const wish = quantities.get(line.cartLineId);
  if (!wish) return line.quantity;
  const { typed = line.quantity, more } = wish;
  return fitQuantity(typed + more, rulesOf(line.buyLimit)).quantity;
}

/** The wishes once the user has set a line to a quantity: a typed one holds, a tap counts on. */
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

/** What the platform has to be sent: lines that hold other pieces than the user wants. */
export const piecesToSend = (state: Wanted): QuantityChange[] =>
  state.tree.validLines.flatMap((line) => {
    const quantity = piecesOf(state, line);
    return quantity === line.quantity ? [] : { cartLineId: line.cartLineId, quantity };
  });

/** What is still wanted once `sent` is answered: taps that came meanwhile count on from it. */
export function wishesAfter(sent: Wishes, wishes: Wishes): Wishes {
  const left = new Map<number, Wish>();
  for (const [id, wish] of wishes) {
    const before = sent.get(id);
    if (wish === before) continue;
    left.set(id, wish.typed === undefined ? { more: wish.more - (before?.more ?? 0) } : wish);
  }
  return left;
}

/** In words: what another phone has made of the lines whose quantity the user is changing. */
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
