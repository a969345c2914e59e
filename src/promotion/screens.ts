/*
 * Maps each route to a function that requires its screen, so reading this table loads none of
 * them; a module is required when its function is called. `satisfies` checks the entries against
 * `Screens` but keeps their own types.
 */
import type { Screens } from '@/kernel/routes';

export default {
  PromotionActivityWithGoods: () => require('./screens/PromotionActivityWithGoods'),
  PromotionActivityWithSku: () => require('./screens/PromotionActivityWithSku'),
  PromotionActivityWithTime: () => require('./screens/PromotionActivityWithTime'),
  FlashSales: () => require('./screens/FlashSales'),
  GroupActivity: () => require('./screens/GroupActivity'),
  GiftList: () => require('./screens/GiftList'),
  PurchasedGifts: () => require('./screens/PurchasedGifts'),
  GiftDetails: () => require('./screens/GiftDetails'),
  SendGifts: () => require('./screens/SendGifts'),
  GiftRecord: () => require('./screens/GiftRecord'),
  Live: () => require('./screens/Live'),
} satisfies Screens;
