export const SEARCH_CONFIG = {
  /** How many are asked for. */
  hotWordsNum: 10,
  /** How many are kept. */
  recentWordsNum: 10,
  /** The number of quick filters: one opens the drawer, the others are groups of attributes. */
  filterQuickOptionNum: 3,
  /** Parameters of the search page that are not sent with a search. */
  noSearchParams: [
    'activityDesc',
    'searchType',
    'activityType',
    'shopName',
    'buyerId',
    'isFromPromotionActivit',
    'promotionActivityId',
    'isSearchWithVendor',
    'vendorName',
  ],
  drawerWidthScale: 0.9,
  drawerItemNumInOneRow: 3,
  /** Options of a folded section. */
  drawerItemMaxInField: 6,
} as const;
