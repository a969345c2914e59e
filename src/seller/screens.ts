/*
 * Maps the seller routes to functions that require their screens, so a screen's module is loaded
 * when its function runs, not when this table is imported. `satisfies` checks the table against
 * Screens and yet keeps its exact keys in the exported type.
 */
import type { Screens } from '@/kernel/routes';

/**
 * Serves two route names below. Both reach the same module, which `require` caches after the first
 * call.
 */
const integrity = () => require('./screens/IntegrityPage');

export default {
  SellerHome: () => require('./screens/SellerHome'),
  SellerExtension: () => require('./screens/SellerExtension'),
  SellerRelease: () => require('./screens/SellerRelease'),
  SellerOrder: () => require('./screens/SellerOrder'),
  SellerShop: () => require('./screens/SellerShop'),

  SellerShopSupport: () => require('./screens/SellerShopSupport'),
  AlreadyCommitInfo: () => require('./screens/AlreadyCommitInfo'),
  IntegrityPage: integrity,
  // The address of the web version, for links.
  IntegrityH5Page: integrity,
  OpenVipPage: () => require('./screens/OpenVipPage'),

  WaitForHanlderOrder: () => require('./screens/WaitForHanlderOrder'),
  SellerShopManage: () => require('./screens/SellerShopManage'),
  SellerAllGoods: () => require('./screens/SellerAllGoods'),
  QueryCustom: () => require('./screens/QueryCustom'),
  SellerProperty: () => require('./screens/SellerProperty'),
  SellerAllData: () => require('./screens/SellerAllData'),
  EasyCRM: () => require('./screens/EasyCRM'),
  CommentManage: () => require('./screens/CommentManage'),
  SellerMessage: () => require('./screens/SellerMessage'),
} satisfies Screens;
