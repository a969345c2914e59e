/** The tabs of the order list. */
export const ORDER_TABS = [
  { key: 'all', title: '全部' },
  { key: 'unpaid', title: '待付款' },
  { key: 'unshipped', title: '待发货' },
  { key: 'unreceived', title: '待收货' },
  { key: 'finished', title: '已完成' },
] as const;

export type OrderTab = (typeof ORDER_TABS)[number]['key'];

/** The status that each tab asks for. It stands for all statuses of the tab. */
export const ORDER_TAB_QUERY_MAP: Record<OrderTab, number | undefined> = {
  all: undefined,
  unpaid: 100,
  unshipped: 200,
  unreceived: 300,
  finished: 400,
};

/** Storage key of the texts that the buyer has searched for. */
export const ORDER_SEARCH_KEY = 'order-search-his';

/** Device event with the order lines on which their buyer has just commented. */
export const COMMENTED = 'order_lines_commented';
