/*
 * Maps each route name to a function that requires the screen's module only when called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  ShopSearchPage: () => require('./screens/ShopSearchPage'),
  ValetGoodsSource: () => require('./screens/ValetGoodsSource'),
  ShopGoodsList: () => require('./screens/ShopGoodsList'),
  ShopGoodsDetail: () => require('./screens/ShopGoodsDetail'),
} satisfies Screens;
