import { hidden, id, needed, number, oneOf, text } from '@/kernel/param';

export const checkoutParams = {
  PreOrder: {
    /** Where the buyer decided: what he orders was handed over, as `openPreOrder` does. */
    from: text,
    /** The purchase of which the rest is paid. */
    purchaseOrderId: id,
    orderSource: text,
  },
  PreorderDetailGoods: {
    cacheKey: needed(text),
    warehouseCode: needed(text),
    /** A link could give the operator's warehouse the name of another. */
    warehouseName: hidden(text),
    arrayIndex: number,
    isGift: oneOf(0, 1),
  },
};

type CheckoutParams = typeof checkoutParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CheckoutParams {}
}
