/*
 * Maps each catalog route to a function that requires its screen module only once it is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  GoodsSource: () => require('./screens/GoodsSource'),
  Search: () => require('./screens/Search'),
  SearchPop: () => require('./screens/SearchPop'),
  ScanPage: () => require('./screens/ScanPage'),
  BrandsWall: () => require('./screens/BrandsWall'),
  SalesPromotion: () => require('./screens/SalesPromotion'),
} satisfies Screens;
