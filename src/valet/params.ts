import { customerParams } from '@/domain/session/customer';
import { flag, hidden, id, needed, number, text } from '@/kernel/param';

/** The customer for whom a salesman fills the cart. */
const valetOrderParams = {
  ...customerParams,
  /** The owner's id again (`buyerId`), under the name that searches use. */
  customerId: id,
};

export const valetParams = {
  /** With `isValetOrder`, a tap on a shop starts an order for it or opens its old orders; else its papers. */
  ShopSearchPage: { isValetOrder: flag, isQueryHistoryOrder: flag },
  /** `operatorId`: the operator who serves the shop. */
  ValetGoodsSource: { ...valetOrderParams, operatorId: id },
  ShopGoodsList: {
    ...valetOrderParams,
    barcode: text,
    /** Set by the customer's cart: searches goods that reach a vendor's minimum or a promotion. */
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
