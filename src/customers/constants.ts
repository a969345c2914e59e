/**
 * The states of customers' orders; '' stands for all. They have a title on the tabs of all customers' orders,
 * of one customer's, or of both.
 */
const STATES: readonly { key: string; ofAll?: string; ofOne?: string }[] = [
  { key: '', ofAll: '全部', ofOne: '全部订单' },
  { key: 'WAIT_FOR_PAY', ofAll: '待付款', ofOne: '待付款' },
  { key: 'WAIT_FOR_DELIVER', ofAll: '待发货', ofOne: '待发货' },
  { key: 'WAIT_FOR_CONFIRM', ofAll: '已发货', ofOne: '待收货' },
  { key: 'PARTIAL_DELIVERED', ofOne: '部分发货' },
  { key: 'PARTIAL_RECEIVED', ofOne: '部分收货' },
  { key: 'CLOSED', ofOne: '订单已关闭' },
  { key: 'CANCELED', ofOne: '订单已取消' },
  { key: 'FINISH', ofAll: '已签收', ofOne: '已完成' },
  { key: 'WAIT_FOR_IN_THE_AFTER_SALE', ofAll: '售后' },
];

const tabsOf = (list: 'ofAll' | 'ofOne') =>
  STATES.flatMap(({ key, [list]: title }) => (title ? [{ key, title }] : []));
export const TABS_OF_ALL = tabsOf('ofAll');
export const TABS_OF_ONE = tabsOf('ofOne');
