import { developerScreens } from '@/developer/screens';
import {
  authRoutes,
  featureRoutes,
  type ScreenLoaders,
  type ScreenName,
  type Screens,
  startRoutes,
  supplierRoutes,
  tabSets,
} from '@/kernel/routes';

/** The screens of these routes come in one file of the web build, with all that only they use. */
function oneFile(
  load: () => Promise<{ default: Screens }>,
  ...routes: { [Name in ScreenName]?: unknown }[]
): ScreenLoaders {
  const names = routes.flatMap(Object.keys) as ScreenName[];
  return Object.fromEntries(
    names.map((name) => [name, async () => (await load()).default[name]?.()]),
  );
}

const { GoodsSource, TabCartV2, UserCenterV2 } = tabSets.MainForBusiness;
const { Home, Category, TabHotPoint, TabCart } = tabSets.Main;

/**
 * Every screen, by the file that brings it. What two files share lies in a third one, for which all
 * later screens wait: so all that salesmen open comes in one file, and all that suppliers open.
 */
export const screens: ScreenLoaders = {
  // Required at once: this puts the first screen into the web's first script.
  HomeBusiness: async () => require('@/home/screens/HomeBusiness'),
  ...oneFile(() => import('./salesmanScreens'), featureRoutes.customers, featureRoutes.team),
  // Shops that share goods or invite others open these too.
  ...oneFile(() => import('@/income/screens'), featureRoutes.income),
  ...oneFile(() => import('@/invitation/screens'), featureRoutes.invitation),
  ...oneFile(() => import('@/seller/screens'), featureRoutes.seller, tabSets.MainForSeller),
  ...oneFile(() => import('@/partner/screens'), featureRoutes.partner),
  ...oneFile(() => import('@/introduction/screens'), featureRoutes.introduction),

  ...oneFile(() => import('@/start/screens'), startRoutes),
  ...oneFile(() => import('@/login/screens'), authRoutes, featureRoutes.login),
  ...oneFile(() => import('@/account/screens'), featureRoutes.account),
  ...oneFile(() => import('@/payment/screens'), featureRoutes.payment, { Cashier: '' }),
  ...oneFile(() => import('@/orders/screens'), featureRoutes.orders),
  ...oneFile(() => import('@/aftersale/screens'), featureRoutes.aftersale),
  ...oneFile(() => import('@/wallet/screens'), featureRoutes.wallet),
  ...oneFile(() => import('@/usercenter/screens'), featureRoutes.usercenter, { UserCenterV2 }),
  ...oneFile(() => import('./dealScreens'), featureRoutes.promotion, featureRoutes.benefits),
  ...oneFile(() => import('@/displaytasks/screens'), featureRoutes.displaytasks),
  ...oneFile(() => import('@/exchange/screens'), featureRoutes.exchange),
  ...oneFile(() => import('@/home/screens'), { Home, Category }),
  ...oneFile(() => import('@/articles/screens'), featureRoutes.articles, { TabHotPoint }),
  ...oneFile(() => import('@/cart/screens'), featureRoutes.cart, { TabCart, TabCartV2 }),
  ...oneFile(() => import('./catalogScreens'), featureRoutes.catalog, featureRoutes.valet, {
    GoodsSource,
    GoodsData: '',
    CustormList: '',
    SearchPagePop: '',
    OrderShop: '',
  }),
  ...oneFile(() => import('@/certification/screens'), featureRoutes.certification, {
    UserAuth: '',
  }),
  ...oneFile(() => import('@/checkout/screens'), featureRoutes.checkout),
  ...oneFile(() => import('@/item/screens'), featureRoutes.item),
  ...oneFile(() => import('@/design/screens'), featureRoutes.design),
  // These include the page for a supplier's papers, which stands in another feature; nobody else opens it.
  ...oneFile(() => import('./supplierScreens'), supplierRoutes),
  ...developerScreens,
};
