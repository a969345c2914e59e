/** The sections of a product's page, as its header names them. */
export const TAB_CONFIG = [
  { key: 'item', title: '商品' },
  { key: 'detail', title: '详情' },
  { key: 'comment', title: '评价' },
] as const;
export type ItemTab = (typeof TAB_CONFIG)[number]['key'];

/** The links in the header's menu. Their keys are routes, except for "share". */
export const HEADER_MORE_CONFIG = [
  [
    { key: 'MessageCenter', name: '消息', icon: 'ic-zorva-xiaoxi' },
    { key: 'HomeBusiness', name: '首页', icon: 'ic-zorva-shouye' },
    { key: 'SearchPop', name: '搜索', icon: 'ic-zorva-search' },
    { key: 'MyCollection', name: '我的收藏', icon: 'ic-zorva-shoucang' },
  ],
  [
    { key: 'BrowseRecord', name: '浏览足迹', icon: 'ic-zorva-liulanjilu' },
    { key: 'share', name: '分享', icon: 'ic-zorva-fenxiang' },
  ],
] as const;

/** The promotions that set a SKU's price, each with its name and the article that has its rules. */
export const SINGLE_PROMOTIONS = {
  presell: { name: '预售', article: 'presellArticle' },
  simple: { name: '直降', article: 'simpleArticle' },
} as const;

/** Kinds of goods that are never for sale here. There are none yet. */
export const DISABLED_ITEM_TYPE: readonly number[] = [];
