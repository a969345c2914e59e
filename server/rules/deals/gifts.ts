import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import type { GiftPortion } from '../../state/gifts';
import { nextId } from '../../state/ids';
import type { Order } from '../../state/orders';
import { findSku } from '../goods/stock';
import { refund } from '../money/money';
import { isPayment } from '../orders/orders';

/** How long a gift can be claimed. */
const CLAIM_TIME = 30 * 24 * 3_600_000;

/** The gift sets of an order: always its only line, as they are ordered alone. */
export const giftIn = ({ goods }: Pick<PlatformState, 'goods'>, { lines }: Order) => {
  const [line] = lines;
  const found = line && findSku({ goods }, line.skuId);
  return line && found?.goods.isGift ? { line, goods: found.goods } : undefined;
};

export const portionsOf = ({ giftPortions }: PlatformState, orderId: number) =>
  giftPortions.filter((each) => each.orderId === orderId);

/** The gift orders that a buyer has paid for, the newest first. */
export const giftOrdersOf = (state: PlatformState, buyerId: number) =>
  state.orders
    .filter(
      (order) =>
        order.buyerId === buyerId &&
        !order.deletedAt &&
        order.moneyMoves.some(isPayment) &&
        giftIn(state, order),
    )
    .sort((one, other) => other.placedAt - one.placedAt);

/** The client's status numbers: 0 not claimed, 1 claimed, 2 cancelled. */
export function portionStatus(state: PlatformState, portion: GiftPortion): 0 | 1 | 2 {
  if (portion.claimedAt) return 1;
  const order = state.orders.find(({ id }) => id === portion.orderId);
  return portion.cancelledAt || order?.closed ? 2 : 0;
}

/** Whether all sets of a gift order are claimed or cancelled. */
export const isGiven = (state: PlatformState, order: Order) => {
  const portions = portionsOf(state, order.id);
  const isOver = portions.length > 0 && portions.every((each) => portionStatus(state, each) !== 0);
  return Boolean(order.closed) || isOver;
};

function checkMobile(mobile: string, others: string[]) {
  if (!MOBILE_NUMBER_REG.test(mobile)) throw new Refusal(`手机号${mobile}不正确`);
  if (others.includes(mobile)) throw new Refusal(`手机号${mobile}重复，每人限领一份`);
}

/** Saves the receivers' mobile numbers, one for each set; this is possible only once. */
export function nameReceivers(
  state: PlatformState,
  order: Order,
  { mobile, remark }: { mobile: string; remark: string },
  now = Date.now(),
) {
  const quantity = giftIn(state, order)?.line.quantity;
  if (!quantity || order.closed) throw new Refusal('礼品订单已关闭');
  if (portionsOf(state, order.id).length) throw new Refusal('领取人已保存，请勿重复提交');
  const mobiles = mobile
    .split('，')
    .map((each) => each.trim())
    .filter(Boolean);
  mobiles.forEach((each, at) => {
    checkMobile(each, mobiles.slice(0, at));
  });
  if (mobiles.length !== quantity)
    throw new Refusal(`请填写${quantity}个领取手机号，当前为${mobiles.length}个`);
  const common = { orderId: order.id, remark, availableAt: now + CLAIM_TIME, updatedAt: now };
  for (const each of mobiles)
    state.giftPortions.push({ ...common, id: nextId(state), mobile: each });
}

function checkOpen(state: PlatformState, portion: GiftPortion) {
  const status = portionStatus(state, portion);
  if (status) throw new Refusal(status === 1 ? '该礼品已被领取' : '该礼品已取消');
}

export function changeReceiver(
  state: PlatformState,
  portion: GiftPortion,
  mobile: string,
  now = Date.now(),
) {
  checkOpen(state, portion);
  const others = portionsOf(state, portion.orderId).filter((each) => each !== portion);
  checkMobile(
    mobile,
    others.map((each) => each.mobile),
  );
  portion.mobile = mobile;
  portion.updatedAt = now;
}

/** Cancels a set and refunds its price. */
export function cancelPortion(state: PlatformState, portion: GiftPortion, now = Date.now()) {
  checkOpen(state, portion);
  const order = state.orders.find(({ id }) => id === portion.orderId);
  const line = order && giftIn(state, order)?.line;
  if (line) refund(state, order.id, [{ lineId: line.id, quantity: 1 }], now);
  portion.cancelledAt = now;
  portion.updatedAt = now;
}

/** Sends a set to its receiver, who claims it in the mini program. */
export function claimGift(state: PlatformState, portion: GiftPortion, now = Date.now()) {
  checkOpen(state, portion);
  const order = state.orders.find(({ id }) => id === portion.orderId);
  const line = order && giftIn(state, order)?.line;
  if (!line) throw new Refusal('礼品订单不存在');
  order.parcels.push({
    id: nextId(state),
    lines: [{ lineId: line.id, quantity: 1 }],
    shippedAt: now,
    receivedAt: now,
  });
  // The buyer can't review a gift that others have received.
  order.commentedAt = now;
  portion.claimedAt = now;
  portion.updatedAt = now;
}

/** Cancels and refunds the sets that weren't claimed in time. */
export function endGifts(state: PlatformState, now: number) {
  for (const portion of state.giftPortions)
    if (portion.availableAt <= now && !portionStatus(state, portion))
      cancelPortion(state, portion, now);
}
