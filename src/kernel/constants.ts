import { Dimensions, StatusBar } from 'react-native';
import { isAndroid, isIOS, isIphoneXor12 } from './platform';
import { settings } from './settings';

// Screen, in points, as measured when the app starts

export const { width: deviceWidth, height: deviceHeight } = Dimensions.get('window');
export const androidStatusBarHeight = StatusBar.currentHeight ?? 0;
export const SafeTopInset = isAndroid
  ? androidStatusBarHeight
  : isIOS
    ? isIphoneXor12()
      ? 44
      : 20
    : 0;
export const SafeBottomInset = isIphoneXor12() ? 34 : 0;
/** Width of the menu button that a mini program's host draws; other builds have none. */
export const MenuButtonOffset = 0;

// What people type

export { MOBILE_NUMBER_REG } from './mobileNumber';
export const MOBILE_SMS_REG = /^\d{6}$/;
export const IMG_CAPTCHA_REG = /^\w{4}$/;
export const TAX_NUMBER_REG = /^[A-Z0-9]{15}$|^[A-Z0-9]{18}$|^[A-Z0-9]{20}$/;
export const USER_NAME_REG = /^[\d_a-zA-Z\u4E00-\u9FA5]{2,25}$/;
export const DETAIL_ADDRESS_REG = /^[\s\S]{5,120}$/;
export const ID_REG =
  /^[1-9]\d{5}(18|19|([23]\d))\d{2}((0[1-9])|(10|11|12))(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$/;
/** 6 to 16 characters of at least two kinds: digits, letters, others. */
export const PASSWORD_REG = /^(?![\d]+$)(?![a-zA-Z]+$)(?![^\da-zA-Z]+$).{6,16}$/;
export const NUMBER_REG = /^[0-9]+$/;
/** A positive amount in yuan with at most two decimals. */
export const MONEY_REG = /^(?!0+(\.0+)?$)(0|[1-9]\d*)(\.\d{1,2})?$/;
export const URL_REG =
  /^https?:\/\/(www\.)?[-a-zA-Z0-9@:%._+~#=]{2,256}\.[a-z]{2,6}\b([-a-zA-Z0-9@:%_+.~#?&/=]*)$/;

// Units and date formats

export const priceUnit = '元';
/** Shown after the amount of an order paid with virtual coins. */
export const virtualCoinUnit = '新豆';
export const FORMAT = {
  sDateMD: 'MM/dd',
  sDate: 'yyyy/MM/dd',
  dDate: 'yyyy-MM-dd',
  tDate: 'yyyy.MM.dd',
  hDate: 'yyyy-MM-dd HH',
  cnDate: 'yyyy年MM月dd日',
  cnTime: 'yyyy年MM月dd日 HH:mm:ss',
  time: 'yyyy/MM/dd HH:mm:ss',
  dTime: 'yyyy-MM-dd HH:mm:ss',
  timezone: 'Asia/Shanghai',
} as const;

// Delivery area

export const ADDRESS_STORAGE_KEY = 'addressObj';
/** The region whose children are the provinces. */
export const ADDRESS_PROVINCE_PARENT_ID = 1;
/** The levels of an area record: each has a name field, and an id field with "Id" appended. */
export const ADDRESS_PARAM_PREFIX = ['province', 'city', 'region', 'street'] as const;
export const DEFAULT_ADDRESS = {
  provinceId: 110000,
  cityId: 110100,
  regionId: 110105,
  streetId: 110105001,
  province: '北京',
  city: '北京市',
  region: '朝阳区',
  street: '建外街道',
  isDefaultAdd: true,
} as const;

// Start

export const forceShowPrivacy = true as boolean;
export const forceShowGuide = true as boolean;

// Storage keys; those that one feature alone uses stand in that feature

/** The current shop and its regional operator, as JSON text; blank after a logout. */
export const STORAGE_OPERATOR_INFO = 'storage_operator_info';
export const STORAGE_B_BIND_CATEGORY = 'storage_b_bind_category';
/** "n" after a shop certification was submitted, "y" once an operator relation was chosen. */
export const STORAGE_LITTLE_B_AUTH_COMMITTED = 'little_b_committed';
/** "1" once the member agreement in front of the partner page was accepted. */
export const STORAGE_PARTNER_PROTOCAL_AGREE = 'storage_partner_protocal_agree';
export const READ_PHONE_STATE_GRANTED = 'read_phone_state_granted';
/** The back-office account name shown after an operator registration, as JSON text. */
export const OperatorAccountKey = 'OperatorAccountKey';
/** `updatedTime` of the last activity pop-up shown. */
export const ACTIVITY_UPDATE_TIME = 'activity_update_time';
/** "1" once the privacy terms were accepted. */
export const AGREE_PRIVACY = 'agreePrivacy';
/** Where to go after a login: JSON text of {`routeName`, `params`}; blank once used. */
export const LOGIN_FROM = 'loginFrom';

// Codes exchanged with the servers

export const CART_TYPE = { online: 'cart.ovane.normal' } as const;
export const ORDER_SOURCE = { pdp: 'product.detail.page', cart: 'cart.default' } as const;
export const REVERSE_BIZTYPE = 'reverse.type.ovane';
export const DEVICE_TYPE = { h5: 'H5', ios: 'IOS', android: 'ANDROID', wechat: 'WECHAT' } as const;
/** `sourceType` of a user: salesman, partner, shop owner. */
export const sourceTypeEnum = { SalesMan: 'SalesMan', Partner: 'Partner', BUYER: 'BUYER' } as const;

/** `groupType` of the nested groups of a cart. */
export const CART_GROUP_TYPE = {
  valid: 'VALID',
  invalid: 'INVALID',
  shop: 'WAREHOUSE',
  activity: 'ACTIVITY',
  line: 'LINE',
} as const;
export const CART_INVALID_TYPE = { soldOut: 'SOLD_OUT', lockStock: 'INVENTORY_LACKING' } as const;
export const CART_GIFT_INVALID_TYPE = { lockStock: 'shortage' } as const;
export const CART_SUBMIT_TYPE = { normal: 'normal' } as const;
export const CART_BIZ_CODE_POSTFIX = { ebook: 'cart_line_ebook' } as const;
export const PREORDER_BIZ_CODE_PREFIX = { ebook: 'on_olpay_none_ebook' } as const;

/** `key` of a shop promotion as the cart receives it. */
export const ACTIVITY_KEY_TYPE = {
  deduction: 'deduction',
  perDeduction: 'per.deduction',
  stepDeduction: 'step.deduction',
  discount: 'percent.discount',
  emitCoupon: 'emit.coupon',
  freeGift: 'emit.free.gift',
  perFreeGift: 'per.free.gift',
  fixed: 'fixed.price.best',
  fixedPrice: 'fixed.price',
  stepCombo: 'vurovSteps',
} as const;
export const ACTIVITY_CODE = { emitFreeGift: 'emitFreeGift', freeGift: 'freeGift' } as const;
export const PRODUCT_ACTIVITY_TAG = { freeGift: 'emitFreeGift' } as const;
export const BENEFIT_TYPE = { card: 'SHOPPING_CARD', point: 'MEMBER_POINTS' } as const;
/** What the buyer changed before an order is worked out again. */
export const OPERATION_PROMOTION_TYPE = { coupon: 'coupon', card: 'card', point: 'point' } as const;
/** Sent in place of a coupon's activity when the buyer uses none. */
export const CANCEL_PLATFORM_ACTIVITY_ID = -2;
/** The same for coupons of the kind "area". */
export const CANCEL_AREA_ACTIVITY_ID = -1;
export const PAYMENT_TYPE = { online: 'ONLINE_PAY', offline: 'OFFLINE_PAY', cod: 'COD' } as const;
export const INVOICE_KIND = { electronic: 2, vat: 3 } as const;
export const INVOICE_TYPE = { person: 1, company: 2 } as const;

export const ITEM_BUSINESS_TYPE = {
  nonBook: 1,
  book: 2,
  ebook: 3,
  cxy: 4,
  knowledge: 5,
  entityCard: 6,
  virtualCard: 7,
  gift: 8,
} as const;
export const ITEM_BUSINESS_LABEL = {
  1: { label: '非图', key: 'nonBook' },
  2: { label: '图书', key: 'book' },
  3: { label: '电子书', key: 'ebook' },
  4: { label: '晨学苑', key: 'cxy' },
  5: { label: '知识付费', key: 'knowledge' },
  6: { label: '实体购物卡', key: 'entityCard' },
  7: { label: '电子购物卡', key: 'virtualCard' },
  8: { label: '赠品', key: 'gift' },
} as const;
export const PAY_CHANNEL = {
  0: '未知',
  1: '支付宝APP',
  2: '支付宝PC渠道',
  3: '支付宝H5',
  4: '微信扫码付',
  5: '微信APP支付',
  6: '微信JS支付',
  7: '微信JS支付',
  8: '银联APP支付',
  9: '银联H5支付',
  10: '银联PC支付',
  11: '未知',
  12: '虚拟币支付',
} as const;
export const TOOL_TYPE = { simple: 'simple', presell: 'presell', coupon: 'coupon' } as const;
export const CARD_CODE_LEN = 16;
/** A designed page below this path is laid out without a scroll container. */
export const RANKING_DESIGN_PAGE_PREFIX = '/ranking/';
export const PRODUCT_XUEXI_FEATURE = 'xuexi';
/** Opens a page address in the outside learning app. */
export const XUEXI_LINK_PREFIX = settings.learningAppLink;

/** The notes for people who want to open a shop; the other pictures stand in `pictureUrls`. */
export const OPEN_SHOP_NEED_URL = `${settings.pictureUrl}/open-shop-need.png`;

export type OrderStatusIcon = {
  notes: string;
  status: readonly number[];
  /** Name of a picture of the app, as `<Picture>` takes it. */
  path: string;
  size: { width: number; height: number };
};

export const ORDER_STATUS_ICONS: readonly OrderStatusIcon[] = [
  { notes: '待付款', status: [100], path: 'order/NOT_PAID', size: { width: 138, height: 112 } },
  { notes: '待付款', status: [101], path: 'order/NOT_PAID', size: { width: 138, height: 112 } },
  { notes: '待发货', status: [200], path: 'order/PAID', size: { width: 138, height: 120 } },
  {
    notes: '部分发货',
    status: [302],
    path: 'order/PART_SHIPPED',
    size: { width: 140, height: 116 },
  },
  { notes: '已发货', status: [300], path: 'order/SHIPPED', size: { width: 112, height: 116 } },
  {
    notes: '备货中',
    status: [301, 201],
    path: 'order/WAREHOUSE',
    size: { width: 118, height: 146 },
  },
  { notes: '已完成', status: [400, 0], path: 'order/CONFIRMED', size: { width: 153, height: 156 } },
  {
    notes: '部分确认收货',
    status: [401],
    path: 'order/PART_CONFIRMED',
    size: { width: 140, height: 116 },
  },
  {
    notes: '订单关闭',
    status: [500, 501, 502, 503, 504, 505, 506],
    path: 'order/CANCELLED',
    size: { width: 130, height: 126 },
  },
];
