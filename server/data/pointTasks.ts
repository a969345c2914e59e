/** What a shop can do each day for points. */
export const pointTasks = [
  { code: 1001, name: '逛首页', points: 5 },
  { code: 1002, name: '逛活动会场', points: 5 },
  { code: 1003, name: '逛分类', points: 5 },
  { code: 1004, name: '加购商品', points: 10 },
  { code: 1005, name: '搜索商品', points: 10 },
  { code: 1006, name: '下单支付', points: 30 },
  { code: 1007, name: '确认收货', points: 25 },
  { code: 1008, name: '分享商品', points: 10 },
];
