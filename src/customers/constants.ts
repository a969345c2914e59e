/** The tabs of a salesman's orders; '' stands for all. */
export const ORDER_STATES = [
  { key: '', title: '全部' },
  { key: 'WAIT_FOR_PAY', title: '待付款' },
  { key: 'WAIT_FOR_DELIVER', title: '待发货' },
  { key: 'WAIT_FOR_CONFIRM', title: '已发货' },
  { key: 'FINISH', title: '已签收' },
  { key: 'WAIT_FOR_IN_THE_AFTER_SALE', title: '售后' },
] as const;
