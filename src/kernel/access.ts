import { authRoutes, type ScreenName } from './routes';

/**
 * Forms that only logged-in users can send: guests log in first. After the login the form opens again,
 * as it can't be reached from the home, or what was typed there would be lost.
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
   * Are opened again after a login: goods and topics that were read before it, an order, the shop for
   * which a salesman orders, and the forms of suppliers.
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
   * Are read by guests, too. Calls that a page makes by itself never lead to the login; a call after a
   * tap does, and the page stays below.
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
  /** Stay open below the login, which replaces all other pages. */
  stayBelow: ['UserCenterV2', 'TabCartV2'],
  /** Open before the platform has told who is logged in. */
  needNoUser: ['Activity', 'Guide', 'Privacy', 'Advertisement'],
  /** Belong to the login itself: a refused call doesn't lead away from them, and what was typed stays. */
  logIn: [
    ...(Object.keys(authRoutes) as ScreenName[]),
    'OneKeyLoginWeb',
    'OperatorList',
    'BindWXloginAccuntAndPassord',
    'BindWXloginOneKey',
  ],
  /** Register invited shops. */
  register: ['InviteShopVerify', 'SaleInviteShopVerify'],
} satisfies Record<string, readonly ScreenName[]>;

export const screensThat: { readonly [Question in keyof typeof lists]: readonly string[] } = lists;
