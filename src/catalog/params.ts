import { customerParams } from '@/domain/session/customer';
import { flag, hidden, id, number, passed, text } from '@/kernel/param';

export const catalogParams = {
  /** Whatever else a link brings goes to the platform with the search: see `initialArgs`. */
  Search: {
    keyword: text,
    barcode: text,
    specialId: text,
    /** The search is limited to this brand. */
    brandIds: text,
    frontCategoryId: text,
    /** Why it was opened: "makeup" for a promotion, "wander" for a vendor's minimum, or "coupon". */
    makeupType: text,
    activityId: text,
    marketingActivityKey: text,
    /** The offer, shown above the goods. Links can't set it, as they could promise anything. */
    activityDesc: hidden(text),
    /** The goods count towards an exchange purchase, whose state a bar at the bottom shows. */
    isFromPromotionActivit: flag,
    promotionActivityId: text,
    /** 2 for new customers, 3 for all. */
    activityType: number,
    /** Goods of one vendor. */
    isSearchWithVendor: flag,
    vendorIds: text,
    vendorId: text,
    /** Links can't set it: then the vendor's goods bring his name. */
    vendorName: hidden(text),
    operatorId: text,
    logisticsMode: number,
    /** "cartSearch": with a bar that shows the cart's total. */
    searchType: text,
    ...customerParams,
    customerId: id,
    /** "proxyOrder": the bars are about the customer's cart. */
    cartSourceType: text,
  },
  /** `frontCategoryId` "MY_LIST" with `buySelect` opens the goods that the shop has bought before. */
  GoodsSource: { frontCategoryId: text, buySelect: flag },
  SearchPop: { keyword: text, specialId: text, brandIds: text },
  ScanPage: {
    ...customerParams,
    /** The user has refused the camera for good, so he is not asked again. */
    neverAskAgain: flag,
    setNeverAskAgain: passed<(isRefused: boolean) => void>(),
  },
};

type CatalogParams = typeof catalogParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CatalogParams {}
}
