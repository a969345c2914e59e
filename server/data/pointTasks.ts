/** The daily tasks that earn points. */
export const pointTasks = [
  { code: 1001, name: '逛首页', line: '每天来首页看看', points: 5 },
  { code: 1002, name: '逛活动会场', line: '逛一逛正在进行的活动', points: 5 },
  { code: 1003, name: '逛分类', line: '看看分类里的好货', points: 5 },
  { code: 1004, name: '加购商品', line: '把要补的货加入购物车', points: 10 },
  { code: 1005, name: '搜索商品', line: '搜一搜店里缺什么', points: 10 },
  { code: 1006, name: '下单支付', line: '完成一笔订单支付', points: 30 },
  { code: 1007, name: '确认收货', line: '收到货后确认收货', points: 25 },
  { code: 1008, name: '分享商品', line: '把好货分享给朋友', points: 10 },
];
