/*
 * Lets a salesman lower unit prices once per order, before it is paid. `lowerPrices` first asks
 * `whyKeepsPrices` about the order as a whole, then checks each asked line against the terms from
 * `termsOf`. It writes to the order only after the last check, so a refusal leaves the sums
 * untouched.
 */
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import type { Order, OrderLine, Purchase } from '../../state/orders';
import { findSku } from '../goods/stock';
import { isBeingPaid } from '../money/money';
import { partnershipOf } from '../suppliers/partnerships';
import { basePriceOf } from '../suppliers/supply';
import { statusOf } from './orders';
import { findPurchase } from './purchases';

/** How the operator sells a line: `cooperationMode` 1 above a base price, 2 for a service fee. */
export function termsOf(state: PlatformState, { operatorId }: Order, { skuId }: OrderLine) {
  // For an unknown sku the base price is 0; in mode 1, any reduction exceeds that and is refused.
  const { goods, sku } = findSku(state, skuId) ?? {};
  return {
    cooperationMode:
      partnershipOf(state, goods?.vendorId ?? 0, operatorId)?.cooperationMode ?? (1 as const),
    basePrice: sku ? basePriceOf(sku) : 0,
  };
}

/** Why a salesman can't lower an order's prices now; undefined if he can. */
export function whyKeepsPrices(
  state: PlatformState,
  order: Order,
  { id, vouchers }: Purchase,
): string | undefined {
  if (statusOf(order) !== 100) return '订单已支付或已关闭，不能修改价格';
  if (order.priceChange) return '每个订单只能修改一次价格';
  if (order.kind !== 'normal') return '活动订单不能修改价格';
  // Only the last voucher counts: a rejected one doesn't block a change.
  const isInTransfer = vouchers.at(-1)?.status === 'WAIT_AUDIT';
  return isInTransfer || isBeingPaid(state, id) ? '订单正在支付，不能修改价格' : undefined;
}

export type NewPrice = { lineId: number; skuId: number; price: number };

/** Lowers the prices of some lines; their other reductions stay as they are. */
export function lowerPrices(
  state: PlatformState,
  order: Order,
  salesmanId: number,
  asked: NewPrice[],
  now = Date.now(),
) {
  const reason = whyKeepsPrices(state, order, findPurchase(state, order.purchaseId));
  if (reason) throw new Refusal(reason);
  if (!asked.length) throw new Refusal('您未修改价格，请修改');
  // A line named twice would have both reductions subtracted, while `prices` could keep only one
  // of them.
  if (new Set(asked.map(({ lineId }) => lineId)).size < asked.length)
    throw new Refusal('同一商品不能重复修改');
  const changes = asked.map(({ lineId, skuId, price }) => {
    const line = order.lines.find((each) => each.id === lineId && each.skuId === skuId);
    if (!line || line.giftOf || line.masterId === 2) throw new Refusal('该商品不能修改价格');
    if (!Number.isInteger(price) || price < 1) throw new Refusal('改后单价不能小于1');
    if (price >= line.price) throw new Refusal('改后单价必须比改前单价低');
    const { cooperationMode, basePrice } = termsOf(state, order, line);
    // The reduction per piece may equal the base price, but not exceed it: from 4320 with base
    // price 3460, 860 passes and 859 doesn't.
    if (cooperationMode === 1 && line.price - price > basePrice)
      throw new Refusal('改后单价必须>改前单价-底价');
    return { line, price, off: (line.price - price) * line.quantity };
  });
  const off = changes.reduce((sum, each) => sum + each.off, 0);
  // A line may drop to 0, but the order must keep at least 1 fen to pay.
  if (changes.some(({ line, off }) => off > line.sums.total) || off >= order.sums.total)
    throw new Refusal('改价与原优惠之和超过了商品金额，请调高单价');

  for (const { line, off } of changes) {
    // `line.price` keeps the old price; the new one is recorded only in `priceChange`.
    line.sums.lowered += off;
    line.sums.total -= off;
  }
  order.sums.lowered += off;
  order.sums.total -= off;
  const prices = Object.fromEntries(changes.map(({ line, price }) => [line.id, price]));
  // Once set, this makes `whyKeepsPrices` refuse a second change.
  order.priceChange = { at: now, salesmanId, prices };
}
