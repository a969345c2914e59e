import type { ParamsOf, RouteName } from '@/kernel/routes';

/** An order whose prices a salesman can lower. */
const lowerable = {
  modifyPriceRecord: [
    {
      orderLineId: 51600100,
      goodsid: 100301,
      goodsname: '麦小匠 红烧牛肉面 桶装 110g',
      goodsUrl: '/pictures/goods/100301.svg',
      price: 4320,
      basePrice: 3460,
      qty: 5,
      changedUnitPrice: 3900,
    },
  ],
  payMoney: 21600,
  orderMoney: 21600,
};

/** A customer of the salesman. Its owner has five shops. */
const customer = {
  buyerId: 22001,
  authId: 220012,
  shopName: '福满便利店（东门店）',
  customerChannelId: 101,
} as const;

/** A task that a salesman can receive. */
const task = {
  id: 17206,
  taskName: '端午礼盒预订',
  taskDetails: '收集门店的礼盒预订数量，汇总后提报。',
};

/**
 * Parameters with which a route shows something in the stand-in platform. The page `/developer` opens the
 * screens with them, and so do the tests that look at every screen. Each route that would be empty without
 * parameters needs an entry.
 */
export const samples = {
  Activity: { path: '/topic/summer' },
  ActivityWeb: { url: 'https://example.com/' },
  Article: { articleId: 28, title: '用户协议' },
  AsApply: { tradeOrderId: 500023, tradeOrderLineId: 50002300 },
  AlreadyCommitInfo: { type: 1, userName: '沈嘉禾', mobile: '13900018001' },
  ActivityDetail: { item: { id: 92023, operatorId: 1004, shopId: 20005 } },
  ActivityAddGiftGoods: { operatorIds: 1004 },
  ActivityAddGoods: { operatorIds: 1004 },
  ASDetail: { asid: 12100 },
  B2BPaySelectBankCard: { orderId: 400002, subOrderIds: [500002, 500102] },
  BatchApply: { tradeOrderId: 500024 },
  BindAccount: { param: { nickname: '街角小店', headimgurl: '/pictures/avatar/unbound.svg' } },
  BindWXloginAccuntAndPassord: {
    param: { nickname: '街角小店', headimgurl: '/pictures/avatar/unbound.svg' },
  },
  Cashier: { orderId: 400001 },
  Checkout: { orderId: 400013 },
  ContectUser: { param: { authId: 30004 } },
  CreateActivity: { activitTitleName: '满减活动', toolId: '20101', applyType: 'PER_DEDUCTION' },
  CreateAddress: { id: 3002 },
  CreateComment: { orderLineIds: [50002300, 50002301] },
  CustomAuthData: {
    param: {
      shopName: '福满便利店（东门店）',
      license: '92110105MA01A2B3X4',
      contact: '王建华',
      tel: '13900022001',
      address: '北京北京市朝阳区建设路 1 号',
      salesManTel: '13800000006',
      salesManName: '王海涛',
    },
  },
  CurTaskHandle: { task },
  ExampleRecord: { articleId: 28 },
  ForgetPassword: { mobile: '13800000001' },
  FriendPay: { purchaseOrderId: 400001 },
  GiftDetails: { giftOrderId: 514062 },
  GiftRecord: { giftOrderId: 514062 },
  InviteShopVerify: {
    sellerId: 1001,
    salesManPhone: '13800000006',
    isFromInvateShop: 'true',
  },
  InvoiceSelect: { from: 'preorder', supportVAT: true },
  ItemDetail: { itemId: 200001, operatorId: 1001 },
  OfflineCheckOut: { orderId: 400005 },
  /** An application that was refused. Without it, the page shows that of the user. */
  PartnerRegist: {
    param: {
      model: 'edit',
      isEdit: true,
      status: '2',
      reason: '驳回原因: 头像不清晰，请上传本人近照',
      name: '林婉清',
      sex: '1',
      yqrMobleEdit: true,
    },
  },
  PicturePunchIn: { id: 15401 },
  PunchingCardRecord: { id: 15401 },
  PayQRCodeOrderDetail: { purchaseOrderId: 400001 },
  LocateSelectAddress: { isLocationPermissionGranted: true },
  LumoIntroduce: { title: '小禾集' },
  MessageList: { id: 1 },
  MyTaskDetails: { id: 15401, taskId: 15326 },
  /** Only the page `/developer` can pass these shops, as addresses don't hold them. */
  OperatorList: {
    params: [
      {
        id: 1,
        sellerId: 1001,
        sellerName: '禾丰供应链朝阳运营中心',
        shopname: '建国超市（望京店）',
        appId: '',
        authenticationStatus: '1',
      },
      {
        id: 2,
        sellerId: 1003,
        sellerName: '蜀禾商贸成都运营中心',
        shopname: '建国生鲜（武侯店）',
        appId: '',
        authenticationStatus: '2',
      },
    ],
  },
  MoreBusiness: { title: '融采汇开店', uri: 'https://example.com/' },
  OperatorAccountPage: { mobile: 'u13900000018' },
  OrderConfirm: { orderId: 500014 },
  OrderConfirmed: { olids: [50002300] },
  OrderDetail: { orderId: 500001 },
  OrderLogistics: { orderId: 500015 },
  PreOrder: { purchaseOrderId: 400008, orderSource: 'order' },
  PreorderDetailGoods: {
    cacheKey: 'open-order',
    warehouseCode: 'W1001',
    warehouseName: '禾丰供应链朝阳运营中心仓',
  },
  OrderShop: { itemId: 200001 },
  ReturnDelivery: { roid: 12100, t: 'return' },
  /** The link of a shop under review. */
  SaleInviteShopVerify: {
    sellerId: 1001,
    salesManPhone: '13800000001',
    isFromInvateShop: 'true',
    operatorId: 1001,
    oldUserId: 20001,
  },
  SalesmanUserAuth: { param: { authId: 220061 } },
  Search: { keyword: '牛奶' },
  SendGifts: { giftOrderId: 514061 },
  SupplierGoodsCreatePage: { sourcePage: 'edit', itemId: 100120 },
  SupplierGoodsDetail: { itemId: 100120 },
  SupplierSetStock: { skuId: 100120 },
  ShopGoodsDetail: { ...customer, itemId: 200001, operatorId: 1001 },
  ShopGoodsList: customer,
  ShopSearchPage: { isValetOrder: true },
  SupplierAreaDetail: {
    id: 1,
    status: 1,
    name: '粤禾供应链深圳运营中心',
    address: '广东省深圳市南山区创业路 29 号',
    salesAreaName: '广东省深圳市南山区',
    contactName: '黄晓燕',
    contactMobile: '13910001101',
    cooperationMode: '服务费模式',
    feeRate: 6,
    settlementPeriod: 'T+7',
    logisticsMode: '非集货模式',
  },
  SupplierAreaManagerCover: {
    statisticName: '赣禾商贸南昌运营中心',
    statisticType: 3,
    statisticId: 1120,
    status: 2,
    totalCount: 7,
    statisticDetailInfoList: [{ channelName: '便利店', totalCount: 7 }],
  },
  SupplierServiceInfo: { vendorPartnershipId: 19005, operatorId: 1101 },
  UserAuthSuccess: { sellerId: 1001 },
  SelectRegion: {
    param: {
      authId: 30004,
      locations: { provinceId: 110000, province: '北京', cityId: 110100, city: '北京市' },
    },
  },
  TaskDetail: { task },
  TasViewHandle: { param: { ...task, id: 17305, model: 'create' } },
  ValetGoodsSource: { ...customer, operatorId: 1001 },
  WebPage: { uri: 'https://example.com/', title: '支付宝支付' },
  YLQBPay: { orderId: 400001, payChannel: 'masgetpay' },
  YLQBDetailInfo: {
    param: {
      ordernumber: '2000100000026',
      waternum: 'W178200000025',
      walletnum: 'WX2000100001',
      raccountname: '银行转账充值',
      summary: '充值',
      chargeuptype: '1',
      amount: 84000,
      lastbalance: 612340,
      curbalance: 696340,
      watertype: '101',
      watertypename: '充值',
      businesstime: '2026-06-18 09:24:31',
    },
  },
  YLQBBankCodeList: { param: { bankaccounts: '6222000200020005678', banks: '华北商业银行' } },
  MyIntegral: { sourcePageType: 'userHub' },
  SellerShopSupport: { title: '招商入驻' },
  ShoppingCardRecord: { id: 14008 },
  PromotionActivityWithGoods: { id: 9001 },
  PromotionActivityWithSku: { id: 9004, type: 3 },
  /** Opens a wallet for a person, or for a company if the kind of account is changed. */
  YlqbAuth: {
    param: {
      model: 'create',
      isCreate: true,
      pushIndustrymapList: [
        { key: '501', value: '个体经营者' },
        { key: '502', value: '批发与零售服务人员' },
      ],
      pushEnterpriseIndustrymapList: [
        { key: 'F51', value: '批发业' },
        { key: 'F52', value: '零售业' },
      ],
      pushCompanycategorymapList: [{ key: '1', value: '有限责任公司' }],
    },
  },
  CustomAuthHandle: { param: { model: 'create', buyerId: 22009 } },
  CustomOrderList: { buyerid: 22001 },
  OrderTraceDetail: {
    orderId: 516002,
    orderSts: '待付款',
    authId: 220013,
    authName: '福满便利店（学院路店）',
  },
  OrderTraceSearch: { keyword: '福满', selectCategoryIdx: 1 },
  PayQRCode: { purchaseOrderId: 416002, authName: '福满便利店（学院路店）' },
  SalesmanModifyPrice: {
    ...lowerable,
    orderId: 516001,
    buyerId: 22001,
    purchaseOrderId: 416001,
  },
  SalesmanModifyPriceRecord: { ...lowerable, payMoney: 19500, changeBeforePaidAmount: 21600 },
} satisfies { [Name in RouteName]?: ParamsOf<Name> };
