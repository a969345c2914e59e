import { hidden, id, needed, number, oneOf, text } from '@/kernel/param';

export const checkoutParams = {
  PreOrder: {
    /** The page that ordered: it has handed the goods over by `openPreOrder`. */
    from: text,
    /** The presale purchase whose rest is to be paid. */
    purchaseOrderId: id,
    orderSource: text,
  },
  PreorderDetailGoods: {
    cacheKey: needed(text),
    warehouseCode: needed(text),
    /** Not from links: they could give a warehouse a false name. */
    warehouseName: hidden(text),
    arrayIndex: number,
    isGift: oneOf(0, 1),
  },
};

type CheckoutParams = typeof checkoutParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CheckoutParams {}
}
