import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import { nextId } from '../../state/ids';
import type { MoneyMove, Order, OrderLine } from '../../state/orders';
import { heldPieces } from '../aftersale/claimStatus';
import { daysIn } from '../deals/memberships';
import { enterTeam } from '../deals/teams';
import { findSku, piecesOf } from '../goods/stock';
import { dueOf, isPayment, openPieces, ordersOf, refundedOf } from '../orders/orders';
import { walletBalance } from './balances';
import { share } from './sums';

/** The payment channel of the in-app wallet. */
export const WALLET_CHANNEL = 'masgetpay';

/** What is due now for all orders of a purchase. */
export function dueFor(state: PlatformState, purchaseId: number) {
  const due = ordersOf(state, purchaseId).flatMap((order) => dueOf(order) ?? []);
  const [first] = due;
  return first && { stage: first.stage, amount: due.reduce((sum, { amount }) => sum + amount, 0) };
}

/** Whether a purchase was paid in an outside wallet, but the platform doesn't know yet. */
export const isBeingPaid = ({ trades }: PlatformState, purchaseId: number) =>
  trades.some((trade) => trade.purchaseId === purchaseId && trade.paidAt && !trade.isBooked);

/**
 * Records a payment; nothing else makes a purchase paid, and it can't be paid twice. Orders that are paid on
 * delivery are paid one by one, with `orderId`.
 */
export function pay(
  state: PlatformState,
  purchaseId: number,
  { channel, tradeNo, orderId }: { channel: string; tradeNo?: string; orderId?: number },
  now = Date.now(),
) {
  const orders = ordersOf(state, purchaseId).filter(({ id }) => id === (orderId ?? id));
  if (!orders.length) throw new Refusal('订单不存在');
  if (isBeingPaid(state, purchaseId)) throw new Refusal('订单已支付，正在确认结果');
  const whole = dueFor(state, purchaseId);
  if (!whole) throw new Refusal(orders.every(({ closed }) => closed) ? '订单已关闭' : '订单已支付');
  if (channel === WALLET_CHANNEL) {
    const userId = orders[0]?.buyerId ?? 0;
    if (walletBalance(state, userId) < whole.amount) throw new Refusal('钱包余额不足');
    state.walletMoves.push({ at: now, userId, amount: -whole.amount, type: 'payment', purchaseId });
  }
  for (const order of orders) {
    const due = dueOf(order);
    if (!due) continue;
    enterTeam(state, order, now);
    order.moneyMoves.push({ at: now, kind: 'payment', ...due, channel, tradeNo });
    if (daysIn(state, order)) handOver(state, order, now);
  }
}

/** Completes a membership order as soon as it is paid, as nothing is sent or reviewed. */
function handOver(state: PlatformState, order: Order, now: number) {
  const lines = order.lines.map(({ id, quantity }) => ({ lineId: id, quantity }));
  order.parcels.push({ id: nextId(state), lines, shippedAt: now, receivedAt: now });
  order.commentedAt = now;
}

/** Closes unpaid orders, and returns their goods, points and gift cards. */
export function cancel(
  state: PlatformState,
  purchaseId: number,
  by: 'buyer' | 'time' | 'seller',
  now = Date.now(),
) {
  const open = ordersOf(state, purchaseId).filter(({ closed }) => !closed);
  if (!open.length) throw new Refusal('订单已关闭');
  if (isBeingPaid(state, purchaseId) || open.some(({ moneyMoves }) => moneyMoves.length))
    throw new Refusal('订单已支付，不能取消');
  if (open.some(({ parcels }) => parcels.length)) throw new Refusal('订单已发货，不能取消');
  for (const order of open) {
    for (const line of order.lines) giveBack(state, order, line, line.quantity, now);
    order.closed = { at: now, by };
  }
}

type Refunded = { lineId: number; quantity: number; amount?: number; worth?: number };

/**
 * Refunds money, points and gift cards for some pieces, by default for all that no claim holds. With
 * `claimId`, the amounts are those of the claim. Unsent pieces return to the stock; an order is closed if all
 * of it is refunded before anything was sent.
 */
export function refund(
  state: PlatformState,
  orderId: number,
  asked?: Refunded[],
  now = Date.now(),
  claimId?: number,
) {
  const order = state.orders.find(({ id }) => id === orderId);
  if (!order || order.closed) throw new Refusal('订单已关闭');
  const left = (line: OrderLine) => unclaimedOf(state, order, line);
  const pieces: Refunded[] =
    asked ?? order.lines.map((line) => ({ lineId: line.id, quantity: left(line).pieces }));

  const payments = order.moneyMoves.filter(isPayment);
  const last = payments.at(-1);
  if (!last && order.payType !== 'COD') throw new Refusal('订单尚未支付');
  if (isBeingPaid(state, order.purchaseId)) throw new Refusal('订单正在支付，请稍后再试');
  const back = (amount: number, of: Partial<MoneyMove> = {}) => {
    const { stage = 1, channel = '' } = last ?? {};
    const move = { at: now, kind: 'refund', stage, channel, claimId } as const;
    // A subtraction, as a minus sign would turn 0 into -0 (when a gift card paid for everything).
    order.moneyMoves.push({ ...move, ...of, amount: 0 - amount });
    if (channel === WALLET_CHANNEL && amount)
      state.walletMoves.push({ at: now, userId: order.buyerId, amount, type: 'refund', orderId });
  };

  for (const { lineId, quantity, amount, worth } of pieces) {
    const line = order.lines.find(({ id }) => id === lineId);
    if (!line || !(quantity >= 0 && (claimId || quantity <= left(line).pieces)))
      throw new Refusal('退款数量超出可退数量');
    if (!quantity && !amount) continue;
    const sum = amount ?? mostFor(left(line), quantity);
    giveBack(state, order, line, quantity, now);
    back(sum, { lineId, pieces: quantity, worth });
  }
  if (order.parcels.length || order.lines.some((line) => refundedOf(order, line) < line.quantity))
    return;
  if (last && order.sums.freight) back(order.sums.freight);
  order.closed = { at: now, by: 'buyer' };
}

/** The pieces of a line that are neither refunded nor claimed, and what was paid for them. */
export function unclaimedOf(
  state: Pick<PlatformState, 'claims'>,
  order: Order,
  line: OrderLine,
): { pieces: number; worth: number } {
  const rest = { pieces: line.quantity, worth: paidByLine(order)[order.lines.indexOf(line)] ?? 0 };
  const take = (pieces: number, worth: number) => {
    rest.pieces -= pieces;
    rest.worth -= worth;
  };
  for (const { lineId, pieces = 0, amount, worth = -amount } of order.moneyMoves)
    if (lineId === line.id) take(pieces, worth);
  for (const { lineId, quantity, worth } of heldPieces(state, order.id))
    if (lineId === line.id) take(quantity, worth);
  return rest;
}

/**
 * The most that is refunded for some of these pieces, rounded down as in the client. The last piece gets the
 * rest.
 */
export const mostFor = ({ pieces, worth }: { pieces: number; worth: number }, some: number) =>
  pieces ? Math.floor((worth * some) / pieces) : 0;

/** What was paid for each line, without the freight. */
export function paidByLine({ lines, moneyMoves, sums }: Order): number[] {
  const payments = moneyMoves.filter(isPayment);
  const paid = payments.reduce((sum, { amount }) => sum + amount, 0);
  return share(
    payments.length ? paid - sums.freight : 0,
    lines.map((line) => line.sums.total),
  );
}

/** What more pieces get back of the points or cards that paid for a line; the last piece gets the rest. */
function portion(amount: number, order: Order, line: OrderLine, pieces: number) {
  const before = refundedOf(order, line);
  const upTo = (count: number) => Math.floor((amount * count) / line.quantity);
  return upTo(before + pieces) - upTo(before);
}

/** Returns the stock, points and gift-card money that `placeOrder` took for some pieces of a line. */
function giveBack(
  state: PlatformState,
  order: Order,
  line: OrderLine,
  pieces: number,
  now: number,
) {
  const { id: orderId, buyerId: userId, operatorId } = order;
  const goods = findSku(state, line.skuId)?.goods;
  const unsent = Math.min(pieces, openPieces(order, line));
  if (goods && unsent)
    for (const { skuId, quantity } of piecesOf(goods, line.skuId, unsent))
      state.stockMoves.push({ at: now, operatorId, skuId, quantity, orderId });

  const points = portion(line.sums.points, order, line, pieces);
  if (points) state.pointMoves.push({ at: now, userId, points, reason: '订单退回', orderId });

  let onCards = portion(line.sums.cards, order, line, pieces);
  for (const cardId of new Set(state.cardMoves.map((move) => move.cardId))) {
    const spent = state.cardMoves.reduce(
      (sum, move) => sum - (move.cardId === cardId && move.orderId === orderId ? move.amount : 0),
      0,
    );
    const amount = Math.min(onCards, spent);
    onCards -= amount;
    if (amount) state.cardMoves.push({ at: now, cardId, amount, orderId });
  }
}
