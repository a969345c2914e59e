/** Device event: a listing was saved, so the board loads again. */
export const PUBLISH_SUCCEED = 'publish_succeed';

/** The status of a listing that is on the board. */
export const LISTED = 1;
export const DELISTED = 2;
export type ListingStatus = typeof LISTED | typeof DELISTED;

/** The tabs "发现", "收藏" and "我的". */
export type TabNumber = 0 | 1 | 2;

type TabEvent = 'exchange_goods' | 'remark';
export type OperateEvent =
  | `table_${'detect' | 'collect' | 'user'}_${TabEvent}`
  | `table_${'detect' | 'collect'}_examine_contact_way`
  | 'table_detect_goods_want_confirm';

export const UNITS = ['个', '包', '袋', '瓶', '盒', '罐', '斤', '件', '支', '箱'] as const;

export const SHELF_LIVES = ['3个月内', '3-6个月', '6个月以上', '9个月以上'] as const;
