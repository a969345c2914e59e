import { customerParams } from '@/domain/session/customer';
import { flag, hidden, id, needed, number, text } from '@/kernel/param';

/** The customer for whom a salesman fills the cart. */
const valetOrderParams = {
  ...customerParams,
  /** The owner once more, as searches name him. */
  customerId: id,
};

export const valetParams = {
  /** With `isValetOrder` he orders for the shop, or sees its old orders; else its papers. */
  ShopSearchPage: { isValetOrder: flag, isQueryHistoryOrder: flag },
  /** `operatorId`: who serves the shop. */
  ValetGoodsSource: { ...valetOrderParams, operatorId: id },
  ShopGoodsList: {
    ...valetOrderParams,
    barcode: text,
    /** From the customer's cart: what makes up a minimum or a promotion. */
    vendorIds: text,
    operatorId: id,
    logisticsMode: number,
    makeupType: text,
    activityId: text,
    activityDesc: hidden(text),
  },
  ShopGoodsDetail: { ...valetOrderParams, itemId: needed(id), operatorId: id },
};

type ValetParams = typeof valetParams;
declare module '@/kernel/routes' {
  interface RouteParams extends ValetParams {}
}
