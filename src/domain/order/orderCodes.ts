/**
 * Holds the order codes that other modules compare or send, and a table that gives each order
 * status its picture. A status list can group several codes under one picture.
 */
export const REVERSE_BIZTYPE = 'reverse.type.ovane';
export const INVOICE_KIND = { electronic: 2, vat: 3 } as const;
export const INVOICE_TYPE = { person: 1, company: 2 } as const;
export type OrderStatusIcon = {
  notes: string;
  status: readonly number[];
  /** Name of a picture of the app, as `<Picture>` takes it. */
  path: string;
  /**
   * Only the ratio of the two sides counts for `getOrderStatusIcon`, which scales every picture to
   * one height.
   */
  size: { width: number; height: number };
};
/**
 * A status stands in one entry only, since the lookup takes the first match. 0 shares the entry of
 * 400, as both read as completed.
 */
export const ORDER_STATUS_ICONS: readonly OrderStatusIcon[] = [
  { notes: '待付款', status: [100], path: 'order/NOT_PAID', size: { width: 138, height: 112 } },
  { notes: '待付款', status: [101], path: 'order/NOT_PAID', size: { width: 138, height: 112 } },
  { notes: '待发货', status: [200], path: 'order/PAID', size: { width: 138, height: 120 } },
  {
    notes: '部分发货',
    status: [302],
    path: 'order/PART_SHIPPED',
    size: { width: 140, height: 116 },
  },
  { notes: '已发货', status: [300], path: 'order/SHIPPED', size: { width: 112, height: 116 } },
  {
    notes: '备货中',
    status: [301, 201],
    path: 'order/WAREHOUSE',
    size: { width: 118, height: 146 },
  },
  { notes: '已完成', status: [400, 0], path: 'order/CONFIRMED', size: { width: 153, height: 156 } },
  {
    notes: '部分确认收货',
    status: [401],
    path: 'order/PART_CONFIRMED',
    size: { width: 140, height: 116 },
  },
  {
    notes: '订单关闭',
    status: [500, 501, 502, 503, 504, 505, 506],
    path: 'order/CANCELLED',
    size: { width: 130, height: 126 },
  },
];
