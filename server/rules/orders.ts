/*
 * Answers what an order still owes, what of it is sent or refunded, and which status that makes.
 * Nothing here is stored: the status is worked out anew from the order's dates, its parcels and
 * the money moves, so these must be right before it is asked for.
 */
import type { PlatformState } from '../state';
import type { Order, OrderLine } from '../state/orders';
import type { MoneyMove } from '../state/payments';

/** What an order is, read from its steps and from the moves. */
type Books = Pick<PlatformState, 'orders' | 'purchases' | 'moneyMoves'>;

export const ordersOf = ({ orders }: Pick<PlatformState, 'orders'>, purchaseId: number) =>
  orders.filter((order) => order.purchaseId === purchaseId);

/**
 * Undefined if the purchase is not in the state.
 */
export const purchaseOf = ({ purchases }: Pick<PlatformState, 'purchases'>, order: Order) =>
  purchases.find(({ id }) => id === order.purchaseId);

export const movesOf = ({ moneyMoves }: Pick<PlatformState, 'moneyMoves'>, orderId: number) =>
  moneyMoves.filter((move) => move.orderId === orderId);

/** What is left of all payments after all refunds. */
export const paidFor = (books: Pick<PlatformState, 'moneyMoves'>, orderId: number) =>
  movesOf(books, orderId).reduce((sum, { amount }) => sum + amount, 0);

export const isPayment = ({ kind }: MoneyMove) => kind === 'payment';

/** What a buyer must pay next, or nothing when all is paid or closed. */
export function dueOf(books: Books, order: Order): { stage: 1 | 2; amount: number } | undefined {
  if (order.closed) return undefined;
  // The number of payments tells the stage, so each stage must be paid in a single move.
  const stages = movesOf(books, order.id).filter(isPayment).length;
  // Without a deposit there is one stage. A deposit of 0 still makes two, as only undefined is
  // tested.
  if (order.deposit === undefined)
    return stages ? undefined : { stage: 1, amount: order.sums.total };
  if (stages === 0) return { stage: 1, amount: order.deposit };
  return stages === 1 ? { stage: 2, amount: order.sums.total } : undefined;
}

export const shippedOf = (order: Order, lineId: number) =>
  order.parcels
    .flatMap(({ lines }) => lines)
    .reduce((sum, line) => sum + (line.lineId === lineId ? line.quantity : 0), 0);

/**
 * Moves without pieces, such as plain payments, add 0.
 */
export const refundedOf = (books: Pick<PlatformState, 'moneyMoves'>, line: OrderLine) =>
  books.moneyMoves.reduce(
    (sum, { lineId, pieces = 0 }) => sum + (lineId === line.id ? pieces : 0),
    0,
  );

/** Pieces that are still to be sent. */
export const openPieces = (books: Books, order: Order, line: OrderLine) =>
  Math.max(0, line.quantity - refundedOf(books, line) - shippedOf(order, line.id));

/** The status codes that the client knows. */
export function statusOf(books: Books, order: Order): number {
  // The order of the checks matters: deletion hides everything else, and closing comes before any
  // debt.
  if (order.deletedAt) return 504;
  const isPaid = movesOf(books, order.id).some(isPayment);
  // A refund doesn't remove the payment move, so a paid order stays 505 after its money went back.
  if (order.closed) return isPaid ? 505 : 500;
  const due = dueOf(books, order);
  const paysOnDelivery = purchaseOf(books, order)?.payType === 'COD';
  // Cash on delivery skips the unpaid codes, or such an order could never reach shipping.
  if (due && !paysOnDelivery) return due.stage === 1 ? 100 : 201;
  const { parcels } = order;
  if (!parcels.length) return 200;
  const received = parcels.filter(({ receivedAt }) => receivedAt).length;
  // Refunded pieces need no parcel: of 5 pieces with 2 refunded and 3 sent none is open. With 5
  // ordered and 3 sent, 2 are open, which gives 302, or 401 once a parcel was received.
  if (order.lines.some((line) => openPieces(books, order, line))) return received ? 401 : 302;
  if (received === parcels.length) return 400;
  return received ? 401 : 300;
}
