import { flag, hidden, id, list, needed, number, oneOf, text } from '@/kernel/param';

/** The kind of order, which changes the page of the result. */
const kind = {
  /** 1 for a timed deal, 2 for a group buy. It is that of the purchase's first order. */
  orderType: number,
  /** The team of a group buy. */
  teamworkId: id,
};

/** Set in browsers before a pay page replaces this one: after the return, it asks for the result. */
const isPaying = flag;

export const paymentParams = {
  Cashier: {
    /** The purchase order to pay, or several that were merged. */
    orderId: needed(id),
    ...kind,
    /** Set by the cashier itself: the number of a payment that was started, whose result isn't known yet. */
    tradeNo: text,
  },
  /** Opened with `tradeNo` after a payment, or with `orderId` for an order that isn't paid online. */
  Checkout: {
    tradeNo: text,
    orderId: id,
    /** Of a presale: 1 for the deposit or the whole price, 2 for the rest. */
    stage: number,
    /** "delivery": paid in cash when the goods come. */
    payType: oneOf('delivery'),
    ...kind,
  },
  B2BPaySelectBankCard: { orderId: needed(id), subOrderIds: list(id) },
  FriendPay: {
    purchaseOrderId: needed(id),
    /** The page is opened by somebody who shares it. Without it, the reader is asked to pay. */
    isReadyShare: flag,
    /** A salesman reminds his customer. The page names the customer's shop. */
    isFromOrdertrace: flag,
    storeName: hidden(text),
    isPaying,
  },
  /** `newCreate` opens the form for a voucher. Without it, the one that was sent is shown. */
  OfflineCheckOut: { orderId: needed(id), newCreate: flag },
  PayQRCodeOrderDetail: { purchaseOrderId: needed(id), isPaying },
};

type PaymentParams = typeof paymentParams;
declare module '@/kernel/routes' {
  interface RouteParams extends PaymentParams {}
}
