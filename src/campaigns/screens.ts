/*
 * Maps each campaign route to a function that requires its module, so a screen's code isn't
 * evaluated when this table is. The paths are literal strings because the bundler must resolve
 * them statically; `satisfies` checks the table but keeps its exact keys.
 */
import type { Screens } from '@/kernel/routes';

export default {
  TabSupplierMarketing: () => require('./screens/TabSupplierMarketing'),
  ActivityDetail: () => require('./screens/ActivityDetail'),
  CreateActivity: () => require('./screens/CreateActivity'),
  InputActivityDesc: () => require('./screens/InputActivityDesc'),
  ActivitySelectGoods: () => require('./screens/ActivitySelectGoods'),
  ActivityAddGoods: () => require('./screens/ActivityAddGoods'),
  ActivityGiftGoods: () => require('./screens/ActivityGiftGoods'),
  ActivityAddGiftGoods: () => require('./screens/ActivityAddGiftGoods'),
  CreateYJPDActivity: () => require('./screens/CreateYJPDActivity'),
  AwardSet: () => require('./screens/AwardSet'),
  YJPDActivityDetail: () => require('./screens/YJPDActivityDetail'),
  GoodsShelfPhoto: () => require('./screens/GoodsShelfPhoto'),
} satisfies Screens;
