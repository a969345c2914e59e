import { flag, hidden, id, list, needed, number, oneOf, text } from '@/kernel/param';

/** What the result page says beside the payment. */
const kind = {
  /** Of the purchase's first order: 1 a timed deal, 2 a group buy. */
  orderType: number,
  /** The group of a group buy. */
  teamworkId: id,
};

/** The page's own note in a browser: a pay page took its place, and its result is to be asked for. */
const isPaying = flag;

export const paymentParams = {
  Cashier: {
    /** The purchase order to pay, or several that were merged. */
    orderId: needed(id),
    ...kind,
    /** The cashier's own note: a payment was started, its result is still to be asked for. */
    tradeNo: text,
  },
  /** Opened with the trade that was started, or with an order that is not paid online. */
  Checkout: {
    tradeNo: text,
    orderId: id,
    /** Of a presale; 1 the whole or the deposit. */
    stage: number,
    /** Paid in cash when the goods come. */
    payType: oneOf('delivery'),
    ...kind,
  },
  B2BPaySelectBankCard: { orderId: needed(id), subOrderIds: list(id) },
  FriendPay: {
    purchaseOrderId: needed(id),
    /** Who sees the page shares it; without it he is asked to pay. */
    isReadyShare: flag,
    /** A salesman reminds his customer, whose shop is named. */
    isFromOrdertrace: flag,
    storeName: hidden(text),
    isPaying,
  },
  /** `newCreate` asks for a voucher, else the one that was sent is shown. */
  OfflineCheckOut: { orderId: needed(id), newCreate: flag },
  PayQRCodeOrderDetail: { purchaseOrderId: needed(id), isPaying },
};

type PaymentParams = typeof paymentParams;
declare module '@/kernel/routes' {
  interface RouteParams extends PaymentParams {}
}
