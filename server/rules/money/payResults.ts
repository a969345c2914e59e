/*
 * Builds the answer to a payment query for one stage of a purchase, from the orders' money moves,
 * their closing and the recorded trades. A payment found for the stage outranks a closed order,
 * and without either the result stays UNPAID.
 */
import type { PayResult } from '@/domain/payment/api';
import type { PlatformState } from '../../state';
import { timeText } from '../../time';
import { isPayment, ordersOf } from '../orders/orders';
import { findPurchase } from '../orders/purchases';
import { dueFor } from './money';

/** The result of a payment, as far as the platform knows it. */
export function resultOf(state: PlatformState, purchaseId: number, stage: number): PayResult {
  const orders = ordersOf(state, purchaseId);
  const payments = orders.flatMap(({ moneyMoves }) =>
    moneyMoves.filter((move) => isPayment(move) && move.stage === stage),
  );
  const closed = orders.find((order) => order.closed)?.closed;
  const isPaid = payments.length > 0;
  // Where nothing is due any more, the sum of the order totals stands in.
  const due =
    dueFor(state, purchaseId)?.amount ?? orders.reduce((sum, { sums }) => sum + sums.total, 0);
  // Keyed by channel, so several attempts through one channel make one entry.
  const journal = new Map(
    state.trades
      .filter((trade) => trade.purchaseId === purchaseId && trade.stage === stage)
      .map(({ channel }) => [channel, 'UNPAID']),
  );
  // Must follow the trades, so that success overwrites UNPAID.
  for (const { channel } of payments) journal.set(channel, 'PAY_SUCCESS');
  return {
    orderId: purchaseId,
    subOrderIds: orders.map(({ id }) => id),
    orderTime: timeText(findPurchase(state, purchaseId).placedAt),
    payAmount: isPaid ? payments.reduce((sum, { amount }) => sum + amount, 0) : due,
    payStatus: isPaid
      ? 'PAY_SUCCESS'
      : closed
        ? closed.by === 'time'
          ? 'CLOSED_BY_TIMEOUT'
          : 'CLOSED_BY_CANCEL'
        : 'UNPAID',
    paidJournalList: [...journal].map(([payChannel, payStatus]) => ({ payChannel, payStatus })),
  };
}
