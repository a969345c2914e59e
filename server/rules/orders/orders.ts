import type { PlatformState } from '../../state';
import type { MoneyMove, Order, OrderLine, Parcel } from '../../state/orders';

/** The orders of a purchase. */
export const ordersOf = ({ orders }: Pick<PlatformState, 'orders'>, purchaseId: number) =>
  orders.filter((order) => order.purchaseId === purchaseId);

export const isPayment = ({ kind }: MoneyMove) => kind === 'payment';

/** What was paid for an order, minus its refunds. */
export const paidFor = ({ moneyMoves }: Order) =>
  moneyMoves.reduce((sum, { amount }) => sum + amount, 0);

/** The buyer's next payment for an order; undefined if it is fully paid or closed. */
export function dueOf({
  closed,
  deposit,
  moneyMoves,
  sums,
}: Order): { stage: 1 | 2; amount: number } | undefined {
  const payments = moneyMoves.filter(isPayment).length;
  if (closed || payments === (deposit === undefined ? 1 : 2)) return undefined;
  return payments || deposit === undefined
    ? { stage: payments ? 2 : 1, amount: sums.total }
    : { stage: 1, amount: deposit };
}

const piecesIn = (parcels: Parcel[], line: OrderLine) =>
  parcels
    .flatMap(({ lines }) => lines)
    .reduce((sum, { lineId, quantity }) => sum + (lineId === line.id ? quantity : 0), 0);

export const shippedOf = ({ parcels }: Order, line: OrderLine) => piecesIn(parcels, line);

export const receivedOf = ({ parcels }: Order, line: OrderLine) =>
  piecesIn(
    parcels.filter(({ receivedAt }) => receivedAt),
    line,
  );

export const refundedOf = ({ moneyMoves }: Order, line: OrderLine) =>
  moneyMoves.reduce((sum, { lineId, pieces = 0 }) => sum + (lineId === line.id ? pieces : 0), 0);

/** Pieces that are still to be sent. */
export const openPieces = (order: Order, line: OrderLine) =>
  Math.max(0, line.quantity - refundedOf(order, line) - shippedOf(order, line));

/** An order's status, as the client numbers it. */
export function statusOf(order: Order): number {
  const { closed, deletedAt, lines, moneyMoves, parcels, payType } = order;
  if (deletedAt) return 504;
  if (closed) return moneyMoves.some(isPayment) ? 505 : 500;
  const due = dueOf(order);
  if (due && payType !== 'COD') return due.stage === 1 ? 100 : 201;
  if (!parcels.length) return 200;
  const received = parcels.filter(({ receivedAt }) => receivedAt).length;
  if (lines.some((line) => openPieces(order, line))) return received ? 401 : 302;
  if (received === parcels.length) return 400;
  return received ? 401 : 300;
}

/** The status of a single line, as the lines of an order can be sent one by one. */
export function lineStatusOf(order: Order, line: OrderLine): number {
  const status = statusOf(order);
  if (status < 300 || status > 401) return status;
  if (openPieces(order, line)) return 200;
  const shipped = shippedOf(order, line);
  // The line was refunded before it was sent.
  if (!shipped) return 501;
  return receivedOf(order, line) < shipped ? 300 : 400;
}

/** Whether all has arrived; orders that the buyer deleted from his list count too. */
export const isComplete = (order: Order): boolean =>
  statusOf({ ...order, deletedAt: undefined }) === 400;
