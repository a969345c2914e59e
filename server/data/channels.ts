export type Channel = { id: number; name: string; pid: number };

/** Customer channels, all below channel 1. Shops belong to one of the second level, their kind of store. */
export const channels: Channel[] = [
  { id: 11, name: '流通渠道', pid: 1 },
  { id: 12, name: '特通渠道', pid: 1 },
  { id: 101, name: '便利店', pid: 11 },
  { id: 102, name: '超市', pid: 11 },
  { id: 103, name: '食杂店', pid: 11 },
  { id: 104, name: '烟酒店', pid: 12 },
  { id: 105, name: '餐饮店', pid: 12 },
];

export const storeTypes = channels.filter(({ pid }) => pid !== 1);
