/*
 * Holds the tables that tie route names to URL paths, and derives the route types from them. The
 * tables are plain data built when the module loads; the one outside input is the environment
 * variable that adds the developer pages. Names flow from the tables into `TabName`, `ScreenName`
 * and `RouteName`, so a new row in a tab, login, start or feature table is a valid route name at
 * once. Parameters take another way: features add them to `RouteParams`, from which the types for
 * callers and for screens are worked out. Rows come in two shapes, which `pathOf` and `wrappingOf`
 * even out.
 */
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { ParamsGiven, ParamsRead } from './param';

/**
 * Every route of the app with its URL path. The paths stand in shared links, in push notices
 * and on the platform's designed pages: they are a contract, letter for letter.
 *
 * A segment such as ":itemId" is a parameter; a colon inside a segment ("sqjsh:param") is plain
 * text. The keys of a link's query become parameters too.
 *
 * While the operator's position loads, a cover hides every screen that isn't marked `bare`.
 */
export type Wrapping = 'page' | 'bare';
/**
 * A plain string is short for an object with that path and no wrapping: 'search' and { path:
 * 'search' } give the same results in `pathOf` and `wrappingOf`. Code that walks through the
 * tables should go through these two functions, as `.path` on a string row is undefined.
 */
export type RouteRow = string | { readonly path: string; readonly wrapping?: Wrapping };

/**
 * `as const` keeps the type of `wrapping` at the literal 'bare'. Without it the type would widen
 * to `string`, and the tables below would fail their `satisfies` check. The path itself is typed
 * as `string` here, so types can read the exact path of a plain row such as 'items/:itemId' but
 * not that of a bare one. As a constant, this function must stay above the tables, which call it
 * while the module loads.
 */
const bare = (path: string) => ({ path, wrapping: 'bare' }) as const;

/**
 * Has the `path` and the optional `wrapping` of a route row plus fields of its own. A tab can
 * therefore be handed to `pathOf` and `wrappingOf` as it is, and `supplierRoutes` can mix tabs
 * with ordinary rows.
 */
export type TabRow = {
  readonly title: string;
  /**
   * Not unique across the tables: 'index' belongs to both `Home` and `HomeBusiness`, 'buyer/cart'
   * to `TabCart` and `TabCartV2`, and 'seller/order' to the tab `SellerOrder` and the feature
   * route `WaitForHanlderOrder`. To find a route by its path, one has to know which home mode or
   * table is meant.
   */
  readonly path: string;
  /** Name of the icon or picture: at rest, and while the tab is focused. */
  readonly icons: readonly [string, string];
  /**
   * Left out by `tab`, in which case `wrappingOf` answers 'page'. A bare tab adds it by spreading
   * the result of `tab`, as `HomeBusiness` and `SellerRelease` do; the `as const` there keeps the
   * literal type.
   */
  readonly wrapping?: Wrapping;
};

/** The bottom tabs of each home mode, from left to right. */
export const tabSets = {
  /** No navigator shows this set: it keeps old names and paths alive. */
  Main: {
    Home: tab('首页', 'index', 'ic-zorva-shouye', 'ic-zorva-shouyexuanzhong'),
    Category: tab('分类', 'category', 'ic-zorva-fenlei', 'ic-zorva-fenleixuanzhong'),
    TabHotPoint: tab('看点', 'hotPoint', 'ic-zorva-hot', 'ic-zorva-hotxuanzhong'),
    TabCart: tab('购物车', 'buyer/cart', 'ic-zorva-jinhuodan', 'ic-zorva-jinhuodanxuanzhong'),
    UserCenter: tab('我的', 'buyer/index', 'ic-zorva-wode', 'ic-zorva-wodexuanzhong'),
  },
  MainForBusiness: {
    // Bare, as the home has an outline of its own to show while it loads.
    HomeBusiness: { ...tab('首页', 'index', 'home_nor', 'home_sel'), wrapping: 'bare' as const },
    GoodsSource: tab('分类', 'CommonUse', 'sort_nor', 'sort_sel'),
    TabCartV2: tab('进货', 'buyer/cart', 'restock_nor', 'restock_sel'),
    UserCenterV2: tab('我的', 'buyer/index', 'me_nor', 'me_sel'),
  },
  MainForSeller: {
    SellerHome: tab('客源', 'indexForSeller', 'home-unselected', 'home-selected'),
    SellerExtension: tab(
      '推广',
      'seller/extension',
      'seller-extention-unselected',
      'seller-extention-selected',
    ),
    SellerRelease: {
      ...tab('发布', 'seller/release', 'good-source-unselected', 'good-source-selected'),
      wrapping: 'bare' as const,
    },
    SellerOrder: tab('订单', 'seller/order', 'seller-order-unselected', 'seller-order-seledted'),
    SellerShop: tab('店铺', 'seller/shop', 'seller-shop-unselected', 'seller-shop-selected'),
  },
  MainForSupplier: {
    TabSupplierHome: tab(
      '数据看板',
      'indexForSupplier',
      'brand_data_show',
      'brand_data_show_select',
    ),
    TabSupplierGoods: tab('商品', 'supplier/goods', 'supplier-goods', 'supplier-goods-select'),
    TabSupplierBrandEngine: tab('', 'supplier/TabSupplierBrandEngine', '', ''),
    TabSupplierMarketing: tab(
      '营销',
      'supplier/areaSales',
      'supplier-areaSeals',
      'supplier-areaSeals-select',
    ),
    TabSupplierInfo: tab(
      '服务商',
      'supplier/supplierService',
      'supplier-user-info',
      'supplier-user-info-select',
    ),
  },
} as const satisfies Record<string, Record<string, TabRow>>;

/**
 * Must stay a function declaration as long as it stands below `tabSets`: declarations are hoisted,
 * whereas a constant arrow function would not be initialised yet when the table calls it, and
 * loading the module would throw. `as const` makes `icons` a tuple of exactly two, which `TabRow`
 * asks for, instead of a `string[]`. All four arguments are strings, so the compiler does not
 * notice swapped ones: tab('首页', 'index', 'home_nor', 'home_sel') gives the icons ['home_nor',
 * 'home_sel'], the one at rest first.
 */
function tab(title: string, path: string, icon: string, focusedIcon: string) {
  return { title, path, icons: [icon, focusedIcon] } as const;
}

/** The pages of the login; they leave the stack once the user is in. */
export const authRoutes = {
  Login: 'login',
  SupplierLogin: 'login/SupplierLogin',
  SignUp: 'sign-up',
  SignUpForShop: 'sign-up-for-shop',
  BindAccount: 'account/bind',
  ForgetPassword: 'forget-password',
} as const satisfies Record<string, RouteRow>;

/** Screens that come before the home modes, in native builds only. */
export const startRoutes = {
  Privacy: bare('privacy'),
  Guide: bare('guide'),
  Advertisement: bare('advertisement'),
} as const satisfies Record<string, RouteRow>;

/** The other routes, by the feature that shows them. */
export const featureRoutes = {
  login: {
    BindWXloginAccuntAndPassord: 'auth/bind-wx-pwd:param',
    BindWXloginOneKey: 'auth/bind-wx-one-key:param',
    OneKeyLoginWeb: 'one-key-login',
    OperatorList: 'operator-list',
    InviteShopVerify: 'auth/InviteShopVerify',
    SaleInviteShopVerify: 'auth/SaleInviteShopVerify',
  },
  certification: {
    UserAuthSuccess: 'account/user-auth-success',
    UserAuthDefaultSuccess: 'account/user-auth-default-success',
    UserAuthenticate: bare('account/authenticate'),
    SelectRegion: 'myshop/selectregion:param',
    MyShop: 'myshop',
    ContectUser: 'myshop/contectuser:param',
    AuthenticationInformation: bare('supplier/SupplierAreaManage/AuthenticationInformation'),
  },
  account: {
    AddressManage: 'address/manage',
    SelectAddress: 'address/select',
    CreateAddress: 'address/create',
    UserSetting: 'account/setting',
    UpdateName: 'account/update-name',
    UpdatePhone: 'account/update-phone',
    DestroyAccount: 'account/destroy',
    UpdatePassword: 'account/update-password',
    LocateSelectAddress: 'address/locate-select-address',
    InvoiceList: 'invoice/manage',
    InvoiceSelect: 'invoice/select',
    InvoiceCreate: 'invoice/create',
    UserInfo: 'buyer/profile',
    AppSetting: 'app/setting',
    About: 'about',
    BindAccountManage: 'account/bind/manage',
    SwitchPosition: 'address/switch',
    CopyRight: 'copyright',
    WriteOff: bare('account/setting/writeoff'),
  },
  design: {
    Activity: 'activity',
    ActivityWeb: 'ActivityWeb',
    Article: bare('article/:articleId'),
    WebPage: 'web-page',
  },
  articles: {
    HotPoint: 'hotPoint/index',
    HotSearch: bare('hotPoint/search'),
  },
  catalog: {
    Search: 'search',
    SearchPop: 'search/pop',
    SalesPromotion: 'buyer/SalesPromotion',
    ScanPage: bare('scan-page'),
    BrandsWall: 'pages/BrandsWall',
  },
  item: {
    ItemDetail: 'items/:itemId',
  },
  cart: {
    Cart: 'cart/index',
    ChooseGift: 'buyer/gifts',
  },
  checkout: {
    PreOrder: 'buyer/preorder',
    PreorderDetailGoods: 'buyer/PreorderDetailGoods',
    ChangeMobile: 'preorder/change-mobile',
  },
  payment: {
    FriendPay: 'pay/friendPay/:purchaseOrderId',
    B2BPaySelectBankCard: 'pay/B2BPaySelectBankCard',
    Checkout: 'checkout',
    OfflineCheckOut: 'offlinecheckout',
    PayQRCodeOrderDetail: bare('mine/minecustom/PayQRCodeOrderDetail'),
  },
  wallet: {
    YLQBPay: 'ylqbay:orderId:payChannel',
    YLQBWithDraw: 'ylqbwithdraw',
    YLQBDetail: 'ylqbdetail:param',
    YlqbAuth: 'ylqbauth:param',
    YLQBRechargeHowto: bare('YLQBRechargeHowto:param'),
    YLQBBankCodeList: bare('YLQBBankCodeList:param'),
    Sqjsh: 'sqjsh:param',
    BankModify: 'bankmodify:param',
    ViewSqjsh: 'viewsqjsh',
    YLQBDetailInfo: 'ylqbpay/detail-info/ylqbdetailinfo',
  },
  orders: {
    CommentList: 'buyer/comments',
    CreateComment: 'buyer/comments/create',
    Orders: 'buyer/orders/list',
    ManageSearchPop: 'buyer/orders/ManageSearchPop',
    SearchOrders: 'buyer/orders/search',
    OrderDetail: 'buyer/order/detail/:orderId',
    OrderConfirm: 'buyer/order-confirm',
    OrderConfirmed: 'buyer/confirmed',
    OrderLogistics: 'buyer/logistics',
  },
  aftersale: {
    AsApply: 'buyer/as-apply',
    AfterSales: 'buyer/after-sales',
    ResultAfterSales: 'buyer/result-after-sales',
    ASDetail: 'buyer/as/detail/:asid',
    SearchAfterSales: 'buyer/after-sales/search',
    ReturnDelivery: 'buyer/return-delivery',
    BatchApply: 'batch-apply',
  },
  usercenter: {
    UserSalesMan: 'account/salesman',
    BrowseRecord: 'buyer/history',
    MyCollection: 'buyer/collection',
    MessageList: 'messagess/:id',
    MessageCenter: 'message/index',
    CustomerService: 'customerservice/index',
    weComPoster: 'mine/weComPoster',
    MoreBusiness: 'mine/MoreBusiness',
    Test0: 'test0',
    Test1: 'test1',
    Test2: 'test2:params',
    Test3: 'test3:params',
  },
  displaytasks: {
    MyTaskList: '/displayTask',
    MyTaskDetails: 'mine/MyTaskDetails',
    PunchingCardRecord: 'mine/PunchingCardRecord',
    PicturePunchIn: 'task/PicturePunchIn',
  },
  exchange: {
    ExchangeGoods: 'pages/exchange_goods',
    ExchangePublish: 'pages/exchange_publish',
  },
  promotion: {
    PromotionActivityWithGoods: 'buyer/PromotionActivityWithGoods',
    PromotionActivityWithSku: 'buyer/PromotionActivityWithSku',
    PromotionActivityWithTime: 'buyer/PromotionActivityWithTime',
    GiftList: 'buyer/GiftList',
    PurchasedGifts: 'buyer/PurchasedGifts',
    GiftDetails: 'buyer/GiftDetails',
    GiftRecord: 'buyer/GiftRecord',
    SendGifts: 'buyer/SendGifts',
    FlashSales: 'buyer/FlashSales',
    GroupActivity: 'buyer/GroupActivity',
    Live: 'mine/Live',
  },
  benefits: {
    MyCoupon: 'buyer/coupons',
    MyIntegral: 'buyer/integral',
    SelectCard: 'card/select',
    ShoppingCard: 'buyer/cards',
    ShoppingCardRecord: 'buyer/cards/record/:id',
    couponsReceive: 'buyer/couponsReceive',
    ScoreInfo: 'mine/ScoreInfo',
    VIPIntroduce: 'mine/VIPIntroduce',
    VIPBuyRecord: 'mine/VIPBuyRecord',
  },
  customers: {
    CustomAuth: bare('mine/minecustom/customauth'),
    SalesmanUserAuth: 'mine/minecustom/salesmanUserAuth',
    CustomAuthHandle: bare('mine/minecustom/customauthhandle:param'),
    CustomAuthData: bare('mine/minecustom/customauthdata:param'),
    CustomList: bare('mine/minecustom/customlist'),
    CustomOrderList: bare('mine/minecustom/customorderlist/:buyerid'),
    OrderTrace: bare('mine/minecustom/ordertrace'),
    OrderTraceSearch: bare('mine/minecustom/orderdetail:orderId:orderCode'),
    OrderTraceSearchPop: bare('mine/minecustom/OrderTraceSearchPop'),
    OrderTraceDetail: bare('mine/minecustom/ordertracesearch'),
    PayQRCode: bare('mine/minecustom/PayQRCode'),
    SalesmanModifyPriceRecord: 'salesmanModifyPriceRecord',
    SalesmanModifyPrice: 'SalesmanModifyPrice',
  },
  valet: {
    ShopSearchPage: bare('mine/minecustom/shopsearch'),
    ValetGoodsSource: 'valetOrder/ValetGoodsSource',
    ShopGoodsList: 'valetOrder/ShopGoodsList',
    ShopGoodsDetail: 'valetOrder/ShopGoodsDetail',
  },
  income: {
    IncomeDetail: bare('mine/mineincome'),
    Withdrawal: bare('mine/withdrawal:total'),
    WithdrawalAccount: bare('mine/withdrawalaccount'),
    AccountDetail: bare('mine/accountdetail:account'),
    WithdrawalTrace: bare('mine/withdrawaltrace'),
    Task: 'task/task',
    CurMonthTask: bare('mine/minetask/curmonthtask'),
    CurTaskHandle: bare('mine/minetask/curtaskhandle:task'),
    TaskList: bare('mine/minetask/tasklist'),
    TasViewHandle: bare('mine/minetask/taskviewhandle:param'),
    TaskDetail: bare('task/taskdetail:task'),
    PreBonus: bare('prebonus'),
    MarketingPlans: 'buyer/MarketingPlans',
  },
  team: {
    TeamList: bare('mine/mineteam/teamlist'),
    OrderDynamic: bare('mine/mineteam/orderdynamic'),
    SalesData: 'data/salesdata',
    BuyerData: bare('data/buyerdata'),
    BossPartner: 'data/bosspartner',
    BossCustomer: bare('data/bosscustomer'),
    GoodsData: 'data/goodsdata',
    CustormList: 'data/CustormList',
    SearchPagePop: 'SearchPagePop',
    OrderShop: 'OrderShop',
  },
  invitation: {
    SalesmanShare: 'salesman/share',
    InviteShop: 'buyer/InviteShop',
    SaleInviteShop: 'buyer/SaleInviteShop',
    InviteReward: 'buyer/InviteReward',
    InviteMember: 'buyer/InviteMember',
    MemberInviteLog: 'buyer/MemberInviteLog',
  },
  introduction: {
    LumoIntroduce: 'home/lumo-introduce',
    LumoGroupIntroduce: 'supplier/LumoGroupIntroduce',
    OperatorAccountPage: 'home/OperatorAccountPage',
  },
  partner: {
    PartnerArticle: 'partner/article:param',
    PartnerArticle2: 'partner/article2:param',
    PartnerRegist: 'partner/regist:param',
    PartnerShare: 'partner/index:param',
    Popularize: 'partner/popularize',
  },
  seller: {
    AlreadyCommitInfo: 'seller/shop/alreadyCommitInfo',
    IntegrityPage: 'seller/home/integrity',
    IntegrityH5Page: bare('web/H5/seller/integrityH5Page'),
    OpenVipPage: 'seller/extension/openVip',
    WaitForHanlderOrder: 'seller/order',
    SellerShopManage: 'seller/shop/manage',
    SellerAllGoods: 'seller/shop/all-goods',
    QueryCustom: 'seller/shop/query-custom',
    SellerProperty: 'seller/shop/seller-property',
    SellerAllData: 'seller/shop/seller-all-data',
    EasyCRM: 'seller/shop/seller-easy-crm',
    CommentManage: 'seller/shop/seller-comment-manage',
    SellerMessage: 'seller/shop/seller-message',
    SellerShopSupport: 'seller/shop/seller-shop-support',
  },
  supplier: {
    SupplierGoodsDetail: bare('supplier/SupplierAreaManage/SupplierGoodsDetail'),
    SupplierSetStock: bare('supplier/SupplierSetStock'),
    SupplierCategorySelection: bare('supplier/GoodsManagement/CategorySelection'),
    SupplierGoodsCreatePage: bare('supplier/GoodsManagement/GoodsCreate'),
    SupplierService: 'supplier/SupplierService',
    SupplierInfo: 'supplier/SupplierInfo',
    SupplierBrandInfo: 'supplier/SupplierBrandInfo',
  },
  campaigns: {
    CreateActivity: 'supplier/CreateActivity',
    CreateYJPDActivity: 'supplier/CreateYJPDActivity',
    InputActivityDesc: 'supplier/CreateActivity/InputActivityDesc',
    ActivitySelectGoods: 'supplier/ActivitySelectGoods',
    ActivityAddGoods: 'supplier/ActivityAddGoods',
    ActivityGiftGoods: 'supplier/ActivityGiftGoods',
    ActivityAddGiftGoods: 'supplier/ActivityAddGiftGoods',
    ActivityDetail: 'supplier/ActivityDetail',
    YJPDActivityDetail: 'supplier/YJPDActivityDetail',
    GoodsShelfPhoto: 'supplier/GoodsShelfPhoto',
    AwardSet: 'supplier/AwardSet',
  },
  dashboard: {
    SupplierOrderTrend: 'supplier/SupplierOrderTrend',
    SupplierCitySalesStatistics: 'supplier/SupplierCitySalesStatistics',
    SupplierAreaSalesStatistics: 'supplier/SupplierAreaSalesStatistics',
    SupplierShopOrderStatistics: 'supplier/SupplierShopOrderStatistics',
    SupplierGoodsSalesStatistics: 'supplier/SupplierGoodsSalesStatistics',
    SupplierGoodsRefundStatistics: 'supplier/SupplierGoodsRefundStatistics',
    SupplierCategorySalesStatistics: 'supplier/SupplierCategorySalesStatistics',
    SupplierGoodsinventoryStatistics: 'supplier/SupplierGoodsinventoryStatistics',
    SupplierSalesRankArea: 'supplier/SupplierSalesRankArea',
    SupplierSalesRankBrand: 'supplier/SupplierSalesRankBrand',
    SupplierSalesRankCategory: 'supplier/SupplierSalesRankCategory',
    SupplierSalesRankGoods: 'supplier/SupplierSalesRankGoods',
    SupplierSalesRankService: 'supplier/SupplierSalesRankService',
    SupplierSalesRankStore: 'supplier/SupplierSalesRankStore',
  },
  coverage: {
    SupplierServiceInfo: 'supplier/SupplierServiceInfo',
    SupplierAreaManager: 'supplier/SupplierAreaManager',
    SupplierAreaManagerCover: 'supplier/SupplierAreaManagerCover',
    SupplierAreaManage: 'supplier/SupplierAreaManage',
    SupplierAreaDetail: 'supplier/SupplierAreaManage/SupplierAreaDetail',
    SupplierAreaBindShow: 'supplier/SupplierAreaManage/SupplierAreaBindShow',
  },
} as const satisfies Record<string, Record<string, RouteRow>>;

/**
 * The union of the route names in all features, made in two steps: the mapped type puts the names
 * of each feature under its key, and the index at the end joins them. `cart` adds 'Cart' |
 * 'ChooseGift', `item` adds 'ItemDetail', and so on. Taking `keyof` of the joined feature tables
 * directly would leave just the names that all features share, which is none.
 */
type BusinessRoute = {
  [Feature in keyof typeof featureRoutes]: keyof (typeof featureRoutes)[Feature];
}[keyof typeof featureRoutes];
/**
 * Flattens the features into one table: `featureRoutes.cart.Cart` becomes
 * `businessRouterConfig.Cart`, still 'cart/index'. The empty object is the target, so the feature
 * tables themselves stay unchanged. A route name may stand in one feature only: with a duplicate,
 * the row of the later feature would silently replace the earlier one. The compiler would not
 * report it, since `Object.assign` with spread arguments returns `any` and the type given here is
 * taken on trust.
 */
export const businessRouterConfig: Readonly<Record<BusinessRoute, RouteRow>> = Object.assign(
  {},
  ...Object.values(featureRoutes),
);

/** Pages for suppliers only: their calls go to the supplier server. */
export const supplierRoutes = {
  ...tabSets.MainForSupplier,
  ...featureRoutes.supplier,
  ...featureRoutes.campaigns,
  ...featureRoutes.dashboard,
  ...featureRoutes.coverage,
  AuthenticationInformation: featureRoutes.certification.AuthenticationInformation,
};

/** Pages for developers: shipped builds have no route to them. */
export const developerRoutes: Record<string, RouteRow> =
  process.env.EXPO_PUBLIC_DEVELOPER === '1'
    ? {
        Developer: bare('developer'),
        DeveloperKit: bare('developer/kit'),
        ExampleForm: bare('developer/example-form'),
        ExampleGoods: bare('developer/example-goods'),
        ExampleList: bare('developer/examples'),
        ExampleRecord: bare('developer/examples/:articleId'),
        GeneralTabs: bare('developer/general-tabs'),
      }
    : {};

/**
 * Written out by hand rather than taken from the keys of `tabSets`, because `Main` is not among
 * them: its tabs are route names, but the set itself can't be opened. A new home mode has to be
 * entered here as well as in `tabSets`; otherwise its tabs are known as routes while the mode is
 * not.
 */
export type HomeMode = 'MainForBusiness' | 'MainForSeller' | 'MainForSupplier';
/**
 * Built in the same two steps as `BusinessRoute`. It takes in the tabs of `Main` too, so old names
 * such as 'TabCart' still pass as route names beside 'TabCartV2'.
 */
export type TabName = {
  [Set in keyof typeof tabSets]: keyof (typeof tabSets)[Set];
}[keyof typeof tabSets];
/**
 * The developer pages are listed by name because `developerRoutes` is typed as a record with
 * `string` keys: its `keyof` would be `string` and would swallow the whole union, so that a
 * misspelt route name would compile. These names stay valid for the compiler even in a build where
 * that table is empty, so the type alone doesn't prove that a route is there. 'UserAuth' and
 * 'Cashier' have no row in the tables above either; a lookup of their path must reckon with
 * finding nothing.
 */
export type ScreenName =
  | TabName
  | keyof typeof authRoutes
  | keyof typeof startRoutes
  | keyof typeof businessRouterConfig
  | 'Developer'
  | 'DeveloperKit'
  | 'ExampleForm'
  | 'ExampleGoods'
  | 'ExampleList'
  | 'ExampleRecord'
  | 'GeneralTabs'
  | 'UserAuth'
  | 'Cashier';
/**
 * Everything that can be navigated to. Home modes are kept apart from screens since they hold tabs
 * instead of showing a page: they take `HomeModeParams`, and neither `ScreenProps` nor the
 * `Screens` table accepts them.
 */
export type RouteName = ScreenName | HomeMode;

/**
 * What each route is opened with, as the `params.ts` of the features declare it:
 * `declare module '@/kernel/routes' { interface RouteParams extends OrderParams {} }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface RouteParams {}
/**
 * The form in which React Navigation addresses a screen inside a nested navigator: { screen:
 * 'TabCartV2', params: {} } given to 'MainForBusiness' opens that tab with these parameters.
 * `screen` is a plain string, so the compiler does not check that the tab belongs to the mode. As
 * `undefined` is allowed, `ParamsFor` makes the argument optional for home modes.
 */
export type HomeModeParams = { screen?: string; params?: object } | undefined;

/** What callers pass to a route; one that is not declared takes anything. */
export type ParamsOf<Name extends RouteName> = Name extends HomeMode
  ? HomeModeParams
  : Name extends keyof RouteParams
    ?
        | ParamsGiven<RouteParams[Name]>
        | (Partial<ParamsGiven<RouteParams[Name]>> extends ParamsGiven<RouteParams[Name]>
            ? undefined
            : never)
    : // biome-ignore lint/suspicious/noExplicitAny: nobody has said yet what the route takes
      Record<string, any> | undefined;

/** The parameters as an argument, which is optional unless the route needs some. */
export type ParamsFor<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/** What every screen gets: its parameters have been read by then. */
export type ScreenProps<Name extends ScreenName> = {
  /**
   * Typed with the general parameter list, so names and parameters passed to this object are not
   * checked against `RouteName` and `RouteParams`. A misspelt name compiles here.
   */
  navigation: NavigationProp<ParamListBase>;
  route: {
    /**
     * React Navigation gives every entry of a stack its own key. The same route opened twice has
     * one name but two keys, so state that belongs to one opened page goes by the key.
     */
    key: string;
    name: Name;
    /**
     * The read form of what the route declares, whereas callers pass the given form of `ParamsOf`;
     * the two types may differ for the same parameter. A route that declares nothing gets a bare
     * `object`, whose fields can't be used without a cast. `undefined` is not part of the type,
     * although callers may often leave the parameters out, so whoever renders a screen has to fill
     * in an object.
     */
    params: Name extends keyof RouteParams ? ParamsRead<RouteParams[Name]> : object;
  };
};

// biome-ignore lint/suspicious/noExplicitAny: screens differ in their properties
type ScreenModule = { default: ComponentType<any> };
/**
 * What a feature supplies in its `screens.ts`: a module with a default export for each route, taken
 * with `require`. `src/app/screens.ts` says which file of the web build they come in.
 */
export type Screens = { readonly [Name in ScreenName]?: () => ScreenModule };
/** Brings a screen when it is first shown. */
export type ScreenLoader = () => Promise<ScreenModule | undefined>;
/**
 * The same names as in `Screens`, but each entry answers with a promise instead of returning the
 * module at once. Two gaps have to be handled by whoever uses it: a name may have no loader, and a
 * loader may resolve with `undefined` instead of a module.
 */
export type ScreenLoaders = { readonly [Name in ScreenName]?: ScreenLoader };

/**
 * Returns the path as it is written, without adding or removing a slash: '/displayTask' keeps its
 * leading one, while 'search' has none. Placeholders such as ":itemId" stay in the text too, so
 * the result is a pattern and not yet an address. Code that joins it to a prefix has to cope with
 * both spellings.
 */
export const pathOf = (row: RouteRow) => (typeof row === 'string' ? row : row.path);
/**
 * Gives 'page' unless the row says otherwise: 'search' is a string and has no place for a
 * wrapping, and a tab made by `tab` alone has the field missing, which `??` turns into 'page'.
 * `bare('guide')` gives 'bare'. A row that forgets its mark is therefore treated as an ordinary
 * page and is hidden by the cover while the position loads.
 */
export const wrappingOf = (row: RouteRow): Wrapping =>
  typeof row === 'string' ? 'page' : (row.wrapping ?? 'page');
