import { customerParams } from '@/domain/session/customer';
import { flag, hidden, id, number, passed, text } from '@/kernel/param';

export const catalogParams = {
  /** Whatever else a link brings goes to the platform with the search: see `initialArgs`. */
  Search: {
    keyword: text,
    barcode: text,
    specialId: text,
    /** One brand; the search can't leave it. */
    brandIds: text,
    frontCategoryId: text,
    /** Why it was opened: "makeup" to reach a promotion, "wander" a vendor's minimum, "coupon". */
    makeupType: text,
    activityId: text,
    marketingActivityKey: text,
    /** What is offered, told above the goods: a link could promise anything. */
    activityDesc: hidden(text),
    /** Goods that open an exchange purchase, whose state a bar at the bottom shows. */
    isFromPromotionActivit: flag,
    promotionActivityId: text,
    /** 2 for new customers, 3 for all. */
    activityType: number,
    /** Goods of one vendor. */
    isSearchWithVendor: flag,
    vendorIds: text,
    vendorId: text,
    /** Where a link has led there, his goods tell it. */
    vendorName: hidden(text),
    operatorId: text,
    logisticsMode: number,
    /** "cartSearch": with a bar that shows the cart's total. */
    searchType: text,
    ...customerParams,
    customerId: id,
    /** "proxyOrder": the state is that of the customer's cart. */
    cartSourceType: text,
  },
  /** "MY_LIST" with `buySelect` opens what the shop has bought. */
  GoodsSource: { frontCategoryId: text, buySelect: flag },
  SearchPop: { keyword: text, specialId: text, brandIds: text },
  ScanPage: {
    ...customerParams,
    /** The camera was refused before: it is not asked for again. */
    neverAskAgain: flag,
    setNeverAskAgain: passed<(isRefused: boolean) => void>(),
  },
};

type CatalogParams = typeof catalogParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CatalogParams {}
}
