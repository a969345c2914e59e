import type { Screens } from '@/kernel/routes';

export default {
  TabSupplierGoods: () => require('./screens/TabSupplierGoods'),
  SupplierGoodsDetail: () => require('./screens/SupplierGoodsDetail'),
} satisfies Screens;
