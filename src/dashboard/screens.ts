import type { Screens } from '@/kernel/routes';

const ranking = () => require('./screens/SupplierSalesRank');

export default {
  TabSupplierHome: () => require('./screens/TabSupplierHome'),
  SupplierSalesRankArea: ranking,
  SupplierSalesRankService: ranking,
  SupplierSalesRankStore: ranking,
  SupplierSalesRankBrand: ranking,
  SupplierSalesRankCategory: ranking,
  SupplierSalesRankGoods: ranking,
} satisfies Screens;
