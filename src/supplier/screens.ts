/*
 * Maps the names of routes to functions that load their screens. Each `require` runs only when its
 * function is called, so reading this table loads no screen.
 */
import type { Screens } from '@/kernel/routes';

/**
 * Shared by two routes, which therefore open the same module under different names.
 */
const service = () => require('./screens/SupplierService');

export default {
  TabSupplierInfo: service,
  SupplierService: service,
  TabSupplierBrandEngine: () => require('./screens/TabSupplierBrandEngine'),
  TabSupplierGoods: () => require('./screens/TabSupplierGoods'),
  SupplierGoodsDetail: () => require('./screens/SupplierGoodsDetail'),
  SupplierSetStock: () => require('./screens/SupplierSetStock'),
  SupplierCategorySelection: () => require('./screens/SupplierCategorySelection'),
  SupplierGoodsCreatePage: () => require('./screens/SupplierGoodsCreatePage'),
  SupplierInfo: () => require('./screens/SupplierInfo'),
  SupplierBrandInfo: () => require('./screens/SupplierBrandInfo'),
} satisfies Screens;
