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
} satisfies Screens;
