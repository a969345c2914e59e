import type { Screens } from '@/kernel/routes';

export default {
  PromotionActivityWithGoods: () => require('./screens/PromotionActivityWithGoods'),
  PromotionActivityWithSku: () => require('./screens/PromotionActivityWithSku'),
  PromotionActivityWithTime: () => require('./screens/PromotionActivityWithTime'),
  FlashSales: () => require('./screens/FlashSales'),
  GroupActivity: () => require('./screens/GroupActivity'),
} satisfies Screens;
