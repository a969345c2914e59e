/*
 * Maps each route to a function that requires its screen, so that a module is loaded only when
 * that function is called. Several routes share the ranking screen and several the statistics
 * screen; `SupplierSalesRank` tells its routes apart by `route.name`.
 */
import type { Screens } from '@/kernel/routes';

const ranking = () => require('./screens/SupplierSalesRank');
const statistics = () => require('./screens/SupplierStatistics');

export default {
  TabSupplierHome: () => require('./screens/TabSupplierHome'),
  SupplierSalesRankArea: ranking,
  SupplierSalesRankService: ranking,
  SupplierSalesRankStore: ranking,
  SupplierSalesRankBrand: ranking,
  SupplierSalesRankCategory: ranking,
  SupplierSalesRankGoods: ranking,
  SupplierOrderTrend: statistics,
  SupplierCitySalesStatistics: statistics,
  SupplierAreaSalesStatistics: statistics,
  SupplierShopOrderStatistics: statistics,
  SupplierGoodsSalesStatistics: statistics,
  SupplierGoodsRefundStatistics: statistics,
  SupplierCategorySalesStatistics: statistics,
  SupplierGoodsinventoryStatistics: statistics,
} satisfies Screens;
