/*
 * Maps each route name to a function that requires its screen, so this table doesn't load a
 * screen's module until that function is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  MyCoupon: () => require('./screens/MyCoupon'),
  couponsReceive: () => require('./screens/couponsReceive'),
  ShoppingCard: () => require('./screens/ShoppingCard'),
  ShoppingCardRecord: () => require('./screens/ShoppingCardRecord'),
  SelectCard: () => require('./screens/SelectCard'),
  MyIntegral: () => require('./screens/MyIntegral'),
  ScoreInfo: () => require('./screens/ScoreInfo'),
  VIPIntroduce: () => require('./screens/VIPIntroduce'),
  VIPBuyRecord: () => require('./screens/VIPBuyRecord'),
} satisfies Screens;
