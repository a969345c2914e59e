import type { Screens } from '@/kernel/routes';

/** Apart from the team's other screens: they search as the catalogue does, and come with it. */
export default {
  GoodsData: () => require('./screens/GoodsData'),
  CustormList: () => require('./screens/CustormList'),
  SearchPagePop: () => require('./screens/SearchPagePop'),
  OrderShop: () => require('./screens/OrderShop'),
} satisfies Screens;
