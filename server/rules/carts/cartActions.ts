/*
 * Carries out what an owner does with the cart: ticking, changing quantities, removing, saving as
 * favourites, and choosing promotions, gifts or exchange goods. `state.cart` is one array for all
 * owners, so `linesOf` and `cartOf` first narrow it to the lines that may be touched. Ids arrive
 * as unknown values and are turned into numbers here. Actions that can refuse do so before their
 * first change, so a refusal leaves the cart as it was.
 */
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import type { CartLine } from '../../state/carts';
import { nextId } from '../../state/ids';
import { dealOf } from '../deals/deals';
import { findSku } from '../goods/stock';
import { type CartOwner, cartOf, checkQuantity, isOrdinary, priceOne } from './carts';

/** The lines with these ids in the owner's cart; other ids are ignored. */
const linesOf = (state: PlatformState, owner: CartOwner, ids: readonly unknown[]) => {
  // The ids "12" and 12 mean the same line, and a text that is no number matches none.
  const wanted = new Set(ids.map(Number));
  return cartOf(state, owner).filter(({ id }) => wanted.has(id));
};

/** Ticks or unticks lines; without ids, the whole cart. */
export function tick(
  state: PlatformState,
  owner: CartOwner,
  ids: readonly unknown[],
  isTicked: boolean,
): void {
  // Without ids only lines that pass `isOrdinary` change; a line named by its id changes in either
  // case.
  const lines = ids.length ? linesOf(state, owner, ids) : cartOf(state, owner).filter(isOrdinary);
  for (const line of lines) line.isTicked = isTicked;
}

/** Changes all quantities, or none if one of them is not possible. */
export function setQuantities(
  state: PlatformState,
  owner: CartOwner,
  wanted: readonly { cartLineId?: unknown; quantity?: unknown }[],
): void {
  // Each line is priced with the wanted quantity, not the stored one. Writing starts only in the
  // loop below, after the last check has passed.
  const changes = wanted.map(({ cartLineId, quantity }) => {
    const [line] = linesOf(state, owner, [cartLineId]);
    if (!line) throw new Refusal('商品已不在购物车中');
    checkQuantity(priceOne(state, owner, line.skuId, Number(quantity)));
    return { line, quantity: Number(quantity) };
  });
  for (const { line, quantity } of changes) line.quantity = quantity;
}

/**
 * Returns the removed lines, which `moveToFavourites` needs afterwards. `state.cart` becomes a new
 * array, so don't hold on to the old one across this call.
 */
export function removeLines(
  state: PlatformState,
  owner: CartOwner,
  ids: readonly unknown[],
): CartLine[] {
  const gone = new Set(linesOf(state, owner, ids));
  state.cart = state.cart.filter((line) => !gone.has(line));
  return [...gone];
}

export function moveToFavourites(
  state: PlatformState,
  owner: CartOwner,
  ids: readonly unknown[],
): void {
  const { buyerId: userId, operatorId } = owner;
  for (const { skuId } of removeLines(state, owner, ids)) {
    const itemId = findSku(state, skuId)?.goods.id;
    // Favourites are kept per item, not per SKU. Looking again for each line means that two SKUs
    // of one item add a single favourite.
    const isThere = state.favourites.some(
      (each) => each.userId === userId && each.itemId === itemId,
    );
    if (itemId && !isThere) state.favourites.push({ userId, itemId, operatorId, at: Date.now() });
  }
}

export function switchPromotion(
  state: PlatformState,
  owner: CartOwner,
  cartLineId: unknown,
  promotionId: unknown,
): void {
  const [line] = linesOf(state, owner, [cartLineId]);
  const offered = line && priceOne(state, owner, line.skuId, line.quantity).promotions;
  // Only promotions of scope "shop" that are offered for the line at its present quantity can be
  // chosen.
  const chosen = offered?.find(({ id, scope }) => scope === 'shop' && id === Number(promotionId));
  if (!line || !chosen) throw new Refusal('该促销已结束，请重新选择');
  line.promotionId = chosen.id;
}

/**
 * Replaces the chosen gifts of a promotion, or the chosen goods of an exchange purchase. The lines in
 * `lineIds`, which earn the gifts, are fixed to this promotion.
 */
export function chooseExtras(
  state: PlatformState,
  owner: CartOwner,
  dealId: unknown,
  skuIds: readonly unknown[],
  lineIds: readonly unknown[],
): void {
  const deal = dealOf(state, Number(dealId));
  // Repeated ids count once: [7, 7, 9] makes two gifts against `gifts.count`.
  const chosen = [...new Set(skuIds.map(Number))];
  let mark: Pick<CartLine, 'giftOf' | 'exchangeOf'>;
  if (deal?.kind === 'promotion' && deal.gifts) {
    const { gifts } = deal;
    if (chosen.length > gifts.count) throw new Refusal(`最多只能选择${gifts.count}件赠品`);
    if (!chosen.every((skuId) => gifts.skuIds.includes(skuId))) throw new Refusal('赠品已更新');
    mark = { giftOf: deal.id };
    // An empty choice leaves the promotion of the earning lines as it is and only clears the gifts
    // below.
    if (chosen.length)
      for (const line of linesOf(state, owner, lineIds)) line.promotionId = deal.id;
  } else if (deal?.kind === 'exchange') {
    if (!chosen.every((skuId) => skuId in deal.prices)) throw new Refusal('换购商品已更新');
    mark = { exchangeOf: deal.id };
  } else throw new Refusal('该活动已结束');

  // The former extras of this deal go before the new ones are added, so choosing again replaces
  // them. Extras of other deals stay.
  const former = new Set(
    cartOf(state, owner).filter((line) => (line.giftOf ?? line.exchangeOf) === deal.id),
  );
  state.cart = state.cart.filter((line) => !former.has(line));
  for (const skuId of chosen)
    state.cart.push({
      id: nextId(state),
      userId: owner.buyerId,
      authId: owner.authId,
      operatorId: owner.operatorId,
      skuId,
      quantity: 1,
      isTicked: true,
      ...mark,
    });
}
