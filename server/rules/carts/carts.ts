import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import type { CartLine } from '../../state/carts';
import { nextId } from '../../state/ids';
import { findSku } from '../goods/stock';
import { type Buying, linePricer, type Problem, type QuotedLine } from './lines';

/** A cart belongs to one shop at one operator, as each operator has his own goods and prices. */
export type CartOwner = Buying;

export const cartOf = (
  { cart }: PlatformState,
  { buyerId, authId, operatorId }: CartOwner,
): CartLine[] =>
  cart.filter(
    (line) =>
      line.userId === buyerId &&
      line.operatorId === operatorId &&
      // A line without a shop is in the carts of all shops of its owner.
      (line.authId ?? authId) === authId,
  );

export const isOrdinary = ({ giftOf, exchangeOf }: CartLine) => !giftOf && !exchangeOf;

/** The number on the cart's badge: pieces, not lines. */
export const piecesInCart = (state: PlatformState, owner: CartOwner) =>
  cartOf(state, owner)
    .filter(isOrdinary)
    .reduce((sum, { quantity }) => sum + quantity, 0);

/** Adds pieces to the line of this SKU, or adds a line. Throws if they can't be bought. */
export function addToCart(
  state: PlatformState,
  owner: CartOwner,
  added: { skuId: number; quantity: number }[],
): CartLine[] {
  if (!added.length) throw new Refusal('请选择商品');
  const present = cartOf(state, owner).filter(isOrdinary);
  const lines = added.map(({ skuId, quantity }) => {
    const line = present.find((each) => each.skuId === skuId);
    // A cart may hold more than a purchase limit allows: the buyer is asked before he orders.
    checkQuantity(priceOne(state, owner, skuId, quantity));
    const all = (line?.quantity ?? 0) + quantity;
    checkQuantity(priceOne(state, owner, skuId, all));
    return { line, skuId, quantity: all };
  });
  return lines.map(({ line, skuId, quantity }) =>
    line
      ? Object.assign(line, { quantity, isTicked: true })
      : beginLine(state, owner, skuId, quantity),
  );
}

function beginLine(state: PlatformState, owner: CartOwner, skuId: number, quantity: number) {
  const { buyerId: userId, authId, operatorId } = owner;
  const line: CartLine = {
    id: nextId(state),
    userId,
    authId,
    operatorId,
    skuId,
    quantity,
    isTicked: true,
  };
  state.cart.push(line);
  return line;
}

/**
 * Puts the goods of an earlier order into the cart again. Sold-out goods are added too, so that the cart
 * tells the buyer about them; but if none can be bought, nothing is added.
 */
export function addAgain(
  state: PlatformState,
  owner: CartOwner,
  before: { skuId: number; quantity: number }[],
) {
  const ordered = before.flatMap(({ skuId, quantity }) => {
    if (!findSku(state, skuId)) return [];
    const { min, step } = priceOne(state, owner, skuId, quantity).limits;
    return { skuId, quantity: Math.max(min, Math.ceil(quantity / step) * step) };
  });
  const refused = ordered.flatMap((line) => {
    try {
      addToCart(state, owner, [line]);
      return [];
    } catch (reason) {
      return { ...line, reason };
    }
  });
  if (refused.length === ordered.length) {
    // The reason of a single line says more, for example where memberships are sold.
    if (refused.length === 1) throw refused[0]?.reason;
    throw new Refusal('订单中的商品已下架或售罄，请重新选择商品');
  }
  const present = new Set(cartOf(state, owner).map(({ skuId }) => skuId));
  for (const { skuId, quantity } of refused) {
    const { goods, problem = '' } = priceOne(state, owner, skuId, quantity);
    if (present.has(skuId) || goods.membershipDays || goods.isGift) continue;
    if (['offSale', 'soldOut', 'short'].includes(problem)) beginLine(state, owner, skuId, quantity);
  }
}

export const priceOne = (state: PlatformState, owner: CartOwner, skuId: number, quantity: number) =>
  linePricer(state, owner)({ id: skuId, skuId, quantity, isOff: true });

export function checkQuantity({ goods, problem, limits }: QuotedLine) {
  const { unit } = goods;
  if (goods.membershipDays) throw new Refusal('会员卡请在会员中心开通');
  if (goods.isGift) throw new Refusal('礼品请在礼品购送中购买');
  const reasons: Partial<Record<Problem, string>> = {
    offSale: '商品已下架',
    soldOut: '商品已售罄',
    short: `库存不足，仅剩${limits.stock}${unit}`,
    belowMinimum: `${limits.min}${unit}起订${limits.step > 1 ? '，按倍数叠加' : ''}`,
  };
  const reason = problem && reasons[problem];
  if (reason) throw new Refusal(reason);
}

/** Whether these pieces, with those already in the cart, exceed the purchase limit. */
export function isOverLimit(
  state: PlatformState,
  owner: CartOwner,
  goodsId: number,
  wanted: number,
  joinsCart: boolean,
): boolean {
  const goods = state.goods.get(goodsId);
  if (!goods?.orderLimit) return false;
  const skuIds = goods.skus.map(({ id }) => id);
  const inCart = cartOf(state, owner)
    .filter((line) => isOrdinary(line) && skuIds.includes(line.skuId))
    .reduce((sum, { quantity }) => sum + quantity, 0);
  return wanted + (joinsCart ? inCart : 0) > goods.orderLimit;
}
