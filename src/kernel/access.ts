import { authRoutes, type ScreenName } from './routes';

/**
 * Guests could fill these in, and send nothing: they log in first. So does whoever has to log in anew,
 * and both come back then: no way leads there from the home, or it would cost what was typed.
 */
const formsOfUsers: readonly ScreenName[] = [
  'UserAuth',
  'UserAuthenticate',
  'MyShop',
  'SelectRegion',
  'ContectUser',
  'CreateAddress',
  'InvoiceCreate',
  'UserSetting',
  'UserInfo',
  'UpdateName',
  'UpdatePhone',
  'MessageList',
  'CreateComment',
  'AsApply',
  'BatchApply',
  'ReturnDelivery',
  'OfflineCheckOut',
  'ExchangePublish',
  'SendGifts',
  'PicturePunchIn',
  'PartnerRegist',
  'YlqbAuth',
  'YLQBWithDraw',
  'BankModify',
  'Withdrawal',
  'AccountDetail',
  'TasViewHandle',
  'CustomAuthHandle',
  'SalesmanUserAuth',
  'InviteShop',
  'SaleInviteShop',
  'ValetGoodsSource',
  'ShopGoodsList',
];

/** What a screen may do where nobody is logged in, a line for each question. */
const lists = {
  /** Ask for the login by themselves. */
  needLogin: [...formsOfUsers, 'UpdatePassword', 'WriteOff', 'DestroyAccount'],
  /**
   * Are opened again by a login: also what is read before it, goods and topics among it, an order, the
   * shop for which a salesman orders, and the forms of suppliers.
   */
  comeBack: [
    ...formsOfUsers,
    'ItemDetail',
    'Activity',
    'Cart',
    'PreOrder',
    'Cashier',
    'ShopGoodsDetail',
    'PartnerArticle',
    'SalesmanModifyPrice',
    'SellerShopSupport',
    'SupplierGoodsCreatePage',
    'SupplierSetStock',
    'CreateActivity',
    'SupplierAreaManagerCover',
    'AuthenticationInformation',
  ],
  /**
   * Are read by guests, too. What loads behind them never leads to the login; what a tap has sent does,
   * and the page stays below.
   */
  guestsRead: [
    'Search',
    'SearchPop',
    'WebPage',
    'ItemDetail',
    'Activity',
    'HomeBusiness',
    'Category',
    'SellerHome',
    'SellerShopSupport',
  ],
  /** Stay below the login, which opens in the place of all others. */
  stayBelow: ['UserCenterV2', 'TabCartV2'],
  /** Open before the platform has told who is there. */
  needNoUser: ['Activity', 'Guide', 'Privacy', 'Advertisement'],
  /** Lead in: whoever is on his way stays there, with what was typed. */
  logIn: [
    ...(Object.keys(authRoutes) as ScreenName[]),
    'OneKeyLoginWeb',
    'OperatorList',
    'BindWXloginAccuntAndPassord',
    'BindWXloginOneKey',
  ],
  /** Are where invited shops register. */
  register: ['InviteShopVerify', 'SaleInviteShopVerify'],
} satisfies Record<string, readonly ScreenName[]>;

export const screensThat: { readonly [Question in keyof typeof lists]: readonly string[] } = lists;
