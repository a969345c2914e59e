import {
  INVESTMETN_ATTRACTION,
  MAJORSUIT_MANUFACTOR_SETTLED,
  OPEN_SHOP_NEED_URL,
  SHOP_SUPPORT_URL,
} from './pictures';

/** The two kinds of applications: to open a shop, or to be called by a consultant for brands. */
export const ApplicationKind = { shop: 0, brand: 1 } as const;
export type ApplicationKind = (typeof ApplicationKind)[keyof typeof ApplicationKind];

/** The pages that explain selling here, by their title, with the application that each offers. */
export const SUPPORT_PAGES = {
  开店需知: { imgUrl: OPEN_SHOP_NEED_URL, kind: ApplicationKind.shop },
  大牌厂家入驻: { imgUrl: MAJORSUIT_MANUFACTOR_SETTLED, kind: ApplicationKind.shop },
  招商入驻: { imgUrl: INVESTMETN_ATTRACTION, kind: ApplicationKind.brand },
  如何获取更多流量: { imgUrl: SHOP_SUPPORT_URL, kind: undefined },
} as const;
export type SupportTitle = keyof typeof SUPPORT_PAGES;
