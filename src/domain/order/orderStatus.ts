/*
 * Turns an order's numeric status into the buyer's text and a scaled picture, and tells virtual
 * orders by their `bizCode`. The text comes from a plain table, after the cases that depend on
 * more than the status. Unknown codes give an empty text and an empty picture rather than an
 * error.
 */
import { ORDER_STATUS_ICONS, type OrderStatusIcon } from './orderCodes';

export const orderStatusMap: Readonly<Record<number | string, string>> = {
  100: '待付款',
  101: '已收货未支付',
  200: '待发货',
  201: '待支付尾款',
  300: '待收货',
  301: '配货中',
  302: '部分发货',
  400: '已完成',
  401: '部分收货',
  500: '已关闭',
  501: '已关闭',
  502: '已取消',
  503: '已取消',
  504: '订单已删除',
  505: '已取消',
  506: '退款中',
};

type OrderExtra = {
  bizCode?: string;
  isPreSale?: boolean;
  isEffective?: boolean;
  orderType?: number;
  teamworkStatus?: number;
};

/** The state of an order in the buyer's words. */
export function getBuyerOrderStatus(
  status: number | string | null | undefined,
  { bizCode, isPreSale, isEffective, orderType, teamworkStatus }: OrderExtra = {},
): string {
  // `Number(null)` and `Number('')` are 0, which would read as completed below.
  if (status === null || status === undefined || status === '') return '';
  const code = Number(status);
  if (code === 0) return '已完成';
  // Only 200 and 400 differ here; other codes go on to the checks below, so 300 still gives '待收货'.
  if (bizCode === 'on_olpay_pick') {
    if (code === 200) return '待核销';
    if (code === 400) return '已核销';
  }
  if (isPreSale && code === 100) return '待支付定金';
  // With `orderType` 1 the group is not looked at. A missing `teamworkStatus` is not 0, so such an
  // order gets the table's text.
  if (isEffective && code === 200) {
    if (orderType === 1) return '活动进行中，尚不能发货';
    if (teamworkStatus === 0) return '拼团中 尚不能发货';
  }
  return orderStatusMap[code] ?? '';
}

/**
 * The width follows in proportion: 118 by 146 becomes 91 by 113.
 */
const ICON_HEIGHT = 113;

/** The picture of an order's state, sized to the height at which all of them are shown. */
export function getOrderStatusIcon(status: number): OrderStatusIcon {
  const icon = ORDER_STATUS_ICONS.find((entry) => entry.status.includes(status));
  if (!icon) return { notes: '', status: [], path: '', size: { width: 0, height: 0 } };
  const { width, height } = icon.size;
  return {
    ...icon,
    size: { width: Math.round((width / height) * ICON_HEIGHT), height: ICON_HEIGHT },
  };
}

const VIRTUAL_ORDERS = [
  'on_olpay_none_ebook',
  'on_olpay_none_ebook_ios',
  'virtual_shopping_card',
  'on_olpay_none_course',
  'on_olpay_none_course_ios',
  'on_olpay_none_dawnTutor',
];

/** True for an order of which nothing is delivered. */
export const isVirtualOrder = (bizCode?: string) =>
  bizCode !== undefined && VIRTUAL_ORDERS.includes(bizCode);
