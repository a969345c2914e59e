import type { Screens } from '@/kernel/routes';

export default {
  TabSupplierGoods: () => require('./screens/TabSupplierGoods'),
  SupplierGoodsDetail: () => require('./screens/SupplierGoodsDetail'),
  SupplierSetStock: () => require('./screens/SupplierSetStock'),
  SupplierCategorySelection: () => require('./screens/SupplierCategorySelection'),
  SupplierGoodsCreatePage: () => require('./screens/SupplierGoodsCreatePage'),
} satisfies Screens;
