import type { Screens } from '@/kernel/routes';

/** Separate from the team's other pages, as they share the code of the catalogue's search. */
export default {
  GoodsData: () => require('./screens/GoodsData'),
  CustormList: () => require('./screens/CustormList'),
  SearchPagePop: () => require('./screens/SearchPagePop'),
  OrderShop: () => require('./screens/OrderShop'),
} satisfies Screens;
