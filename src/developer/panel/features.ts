/*
 * Gathers the route tables into a list of features, each with its screens and their paths, and
 * searches that list. `feature` merges route rows into entries once, when the module loads, and
 * `searchScreens` makes ranked copies without touching the list. Tabs are picked out of their tab
 * sets and put with the feature they belong to, so they are listed next to its other screens.
 */
import {
  authRoutes,
  developerRoutes,
  featureRoutes,
  pathOf,
  type RouteRow,
  type ScreenName,
  startRoutes,
  type TabRow,
  tabSets,
} from '@/kernel/routes';

/**
 * `path` starts with a slash, whether or not the route table wrote one.
 */
export type Entry = { name: ScreenName; path: string };
export type Feature = { id: string; title: string; entries: Entry[] };

/**
 * Passed on below as `{ HomeBusiness }` and the like, where the variable's name becomes the
 * screen's name. Renaming one here would list a screen that can't be opened.
 */
const { HomeBusiness, GoodsSource, TabCartV2, UserCenterV2 } = tabSets.MainForBusiness;
/**
 * The supplier's tabs are split up: three go with `supplier`, and one each with `campaigns` and
 * `dashboard`.
 */
const {
  TabSupplierHome,
  TabSupplierGoods,
  TabSupplierBrandEngine,
  TabSupplierMarketing,
  TabSupplierInfo,
} = tabSets.MainForSupplier;

/**
 * Merges the rows from left to right, so entries keep that order and a name given twice appears
 * once, with the later row. The slash is taken off before one is added: 'userAuth' and '/userAuth'
 * both become '/userAuth'.
 */
const feature = (id: string, title: string, ...rows: Record<string, RouteRow | TabRow>[]) => ({
  id,
  title,
  entries: Object.entries(Object.assign({}, ...rows) as Record<string, RouteRow>).map(
    ([name, row]): Entry => ({
      name: name as ScreenName,
      path: `/${pathOf(row).replace(/^\//, '')}`,
    }),
  ),
});

/** All screens that can be opened, by feature. */
export const features: Feature[] = [
  feature('start', '启动', startRoutes),
  feature('login', '登录注册', authRoutes, featureRoutes.login),
  feature('certification', '认证', { UserAuth: 'userAuth' }, featureRoutes.certification),
  feature('account', '账户', featureRoutes.account),
  feature('home', '首页', { HomeBusiness }),
  feature('articles', '看点', featureRoutes.articles),
  feature('catalog', '分类搜索', { GoodsSource }, featureRoutes.catalog),
  feature('item', '商品', featureRoutes.item),
  feature('cart', '购物车', { TabCartV2 }, featureRoutes.cart),
  feature('checkout', '下单', featureRoutes.checkout),
  feature('payment', '支付', { Cashier: 'cashier' }, featureRoutes.payment),
  feature('wallet', '钱包', featureRoutes.wallet),
  feature('orders', '订单', featureRoutes.orders),
  feature('aftersale', '售后', featureRoutes.aftersale),
  feature('usercenter', '我的', { UserCenterV2 }, featureRoutes.usercenter),
  feature('promotion', '活动优惠', featureRoutes.promotion),
  feature('benefits', '优惠权益', featureRoutes.benefits),
  feature('displaytasks', '陈列任务', featureRoutes.displaytasks),
  feature('exchange', '易货', featureRoutes.exchange),
  feature('customers', '业务员客户', featureRoutes.customers),
  feature('valet', '代客下单', featureRoutes.valet),
  feature('income', '收入任务', featureRoutes.income),
  feature('team', '团队数据', featureRoutes.team),
  feature('invitation', '邀请', featureRoutes.invitation),
  feature('introduction', '产品介绍', featureRoutes.introduction),
  feature('partner', '合伙人', featureRoutes.partner),
  feature('seller', '店铺', tabSets.MainForSeller, featureRoutes.seller),
  feature(
    'supplier',
    '供应商',
    { TabSupplierGoods, TabSupplierBrandEngine, TabSupplierInfo },
    featureRoutes.supplier,
  ),
  feature('campaigns', '供应商活动', { TabSupplierMarketing }, featureRoutes.campaigns),
  feature('dashboard', '供应商数据', { TabSupplierHome }, featureRoutes.dashboard),
  feature('coverage', '区域覆盖', featureRoutes.coverage),
  feature('design', '装修页面', featureRoutes.design),
  feature('developer', '开发者', developerRoutes),
];

/** The screens whose name, path or feature contains the word. Those with the closest name come first. */
export function searchScreens(word: string): Feature[] {
  // An empty word would be contained in every name and match all screens. `Screens` therefore
  // calls this for words that aren't blank.
  const wanted = word.trim().toLowerCase();
  // Lower is closer. A match in the name ranks by the name's length, since the word fills more of
  // a short name: 'cart' gives `TabCartV2` rank 9. A match in the path, id or title ranks 100,
  // behind names shorter than that, and no match gives undefined.
  const rankOf = (entry: Entry, of: Feature) => {
    const name = entry.name.toLowerCase();
    if (name.includes(wanted)) return name.length;
    // The feature's id and title count for each of its screens, so 购物车 finds all of that feature
    // and not just screens with the word in their path.
    return `${entry.path} ${of.id} ${of.title}`.toLowerCase().includes(wanted) ? 100 : undefined;
  };
  return features
    .map((found) => {
      // Returning an empty list drops a screen without a match, and a list of one keeps it with
      // its rank.
      const ranked = found.entries.flatMap((entry) => {
        const rank = rankOf(entry, found);
        return rank === undefined ? [] : [{ entry, rank }];
      });
      // Sorts the new array, so the order in `features` stays as it is. Equal ranks keep their
      // listed order, as the sort is stable.
      ranked.sort((a, b) => a.rank - b.rank);
      // Has to follow the sort, because the first entry's rank is taken as the feature's own. It
      // is undefined for a feature without matches, and those are filtered out before the features
      // are sorted.
      return { ...found, rank: ranked[0]?.rank, entries: ranked.map(({ entry }) => entry) };
    })
    .filter(({ entries }) => entries.length > 0)
    .sort((a, b) => Number(a.rank) - Number(b.rank));
}
