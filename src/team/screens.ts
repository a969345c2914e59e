import type { Screens } from '@/kernel/routes';

export default {
  GoodsData: () => require('./screens/GoodsData'),
  CustormList: () => require('./screens/CustormList'),
  SearchPagePop: () => require('./screens/SearchPagePop'),
  OrderShop: () => require('./screens/OrderShop'),
} satisfies Screens;
