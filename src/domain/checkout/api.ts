import type { NamedDiscount } from '@/domain/buying/types';
import type { MemberPriceMode, SkuAttribute } from '@/domain/goods/types';
import { getArticle } from '@/domain/session/api';
import { readCodes } from '@/kernel/codes';
import type { Id } from '@/kernel/id';
import { type RequestOptions, request } from '@/kernel/request';
import type { UserCoupon } from '../buying/userCoupon';
import type { CardParam, CouponParam, PaymentType, PointParam, PreOrderLine } from './handOver';

/** A regional operator's coupons, or the platform's. */
export type CouponKind = 'area' | 'zb';

/** What every request about an order says. */
export type OrderCommonParams = {
  /** The client's channel. */
  deviceSource: string;
  /** One of `ORDER_SOURCE`, or "order" when the rest of a presale is paid. */
  orderSource?: string;
  buyConfig: { lineGrouped: true; multipleCoupon: true };
  operatorId?: Id;
  source: 'ovane';
};

type ForWhom = {
  /** A salesman's customer, with his shop. */
  buyerId?: Id | null;
  authId?: Id;
  /** An unpaid order from the easy-ordering service that joins this one. */
  zupOrderId?: Id;
};

type RenderChoices = {
  /** For a kind that is missing here, the platform takes the best coupon. */
  couponParams: (CouponParam & { type: CouponKind })[];
  isCache: 1;
  /** What the buyer has changed: one of `OPERATION_PROMOTION_TYPE`. */
  extraParam?: { currentPromotionType: string };
};

export type OrderRenderParams = OrderCommonParams &
  ForWhom &
  RenderChoices & {
    orderLineList?: PreOrderLine[];
    divisionIds?: string;
    addressId: Id | null;
    benefitParams: (CardParam | PointParam)[];
  };

export type BalanceRenderParams = OrderCommonParams & RenderChoices & { purchaseOrderId: Id };

export type OrderCreateParams = OrderCommonParams &
  ForWhom & {
    /** Gets the notice when the rest of a presale is due. */
    mobile: string | null;
    invoice: { id: Id } | null;
    addressId: Id | null;
    couponParams: CouponParam[];
    benefitParams: (CardParam | PointParam)[];
    /** The `orderList` of the rendered order, with the buyer's notes. */
    orderList: WarehouseOrder[];
    payType: string | null;
    /** Lines of the cart that go with the order, joined by ",". */
    extraParam: { cartLineIds: string | null };
    valetId: Id | null;
    valetName: string | null;
    /** Of the rendered order. The platform places one order for a key, however often it is sent. */
    cacheKey?: string;
  };

export type BalanceConfirmParams = OrderCommonParams & {
  purchaseOrderId: Id;
  couponParams: CouponParam[];
};

/** Whether the order can be placed. If not, `operation` "0" lets the buyer only go back. */
export type PurchaseStatus = { canBuy?: boolean; content?: string; operation?: string };

/** Whether the platform refuses the order: it may leave out `canBuy` and only give the reason. */
export const isRefused = (status: PurchaseStatus | null | undefined): boolean =>
  Boolean(status && !status.canBuy);

/** The order as the platform has worked it out. All money is in fen. */
export type PreOrderData = {
  cacheKey?: string;
  purchaseStatus?: PurchaseStatus | null;
  addressInfoList?: OrderAddress[] | null;
  visibleInfo?: VisibleInfo | null;
  orderList?: WarehouseOrder[] | null;
  /** Pieces. */
  totalSkuNum?: number;
  priceInfo?: PriceInfo | null;
  isMemberPrice?: MemberPriceMode;
  /** What a membership would save. */
  memberDiscountPrice?: number;
  /** The delivery fee for members, and how much of it is waived for now. */
  logisticsCost?: number;
  shipmentCostFree?: number;
  /** The delivery fee for everybody else. */
  shipFee?: ShipFee | null;
  couponInfo?: {
    /** The regional operator's. */
    platformBuyCouponInfo?: Benefits<OrderCoupon> | null;
    /** The platform's. */
    zbBuyCouponInfo?: Benefits<OrderCoupon> | null;
  } | null;
  /** Gift cards. */
  benefitInfo?: Benefits<OrderCard> | null;
  memberPointsDeductionInfo?: PointsDeduction | null;
  /** The buyer has to choose a coupon of the platform if one of them is a return subsidy. */
  hdSync?: boolean | number | null;
  payTypes?: PaymentType[] | null;
  isPreSale?: boolean;
  preSale?: PreSale | null;
  /** The order may go to any address of the buyer. */
  isTemp?: boolean;
  shippingAddressLocked?: boolean;
  supportVATInvoice?: boolean;
};

export type OrderAddress = {
  id?: Id | null;
  receiveUserName?: string;
  mobile?: string | null;
  province?: string | null;
  city?: string | null;
  region?: string | null;
  street?: string | null;
  detail?: string | null;
  isInDeliveryRange?: boolean;
};

export type VisibleInfo = {
  addressInfoIsVisible?: boolean;
  buyerNoteIsVisible?: boolean;
  nonCouponTotalVisible?: boolean;
  platformCouponInfoIsVisible?: boolean;
  zbCouponInfoIsVisible?: boolean;
  memberPointsIsVisible?: boolean;
  invoiceInfoIsVisible?: boolean;
  invoiceIsEnable?: boolean;
  invoiceText?: string | null;
};

export type PriceInfo = {
  /** What is to be paid now. */
  totalFee: number;
  skuOriginTotalFee: number;
  /** The goods at the prices for members. */
  memberOriginTotalFee?: number;
  totalSimpleDiscount?: number;
  skuDiscount?: NamedDiscount[] | null;
  totalFullReductionDiscount?: number;
  fullReductionDiscount?: NamedDiscount[] | null;
  /** The regional operator's coupon. */
  platformCouponTotal?: number;
  zbCouponTotal?: number;
  memberPointDeductTotal?: number;
};

export type ShipFee = {
  shipFeeTotal?: number;
  tipOfShipFeeDetail?: string | null;
  shipFeeDetailList?:
    | {
        warehouseCode: string;
        warehouseName?: string;
        shipFeeTemplateList?:
          | {
              templateId: Id;
              fee?: number;
              lineQuantitySum?: number;
              /** Paid to the driver. */
              freightCollect?: boolean;
              shipFeeLineList?: { lineId: Id; skuImg?: string }[] | null;
            }[]
          | null;
      }[]
    | null;
};

export type Benefits<Benefit> = {
  availableList?: Benefit[] | null;
  unavailableList?: Benefit[] | null;
};

/** A coupon of the buyer's. */
export type OrderCoupon = UserCoupon & {
  benefitId: Id;
  activity: {
    shopId?: Id;
    /** Used by this order. */
    checked?: boolean;
    label?: string | null;
  };
};

export type OrderCard = {
  benefitId: Id;
  resourceId?: string;
  activity: {
    id: number;
    shopId?: Id;
    checked?: boolean;
    startAt?: number;
    expiredAt?: number;
    /** Where it may be used. */
    extra?: { useRemark?: string | null } | null;
  };
  display?: { details?: { discount?: number } | null } | null;
  available?: number;
  /** What this order takes from it. */
  currentUse?: number;
  /** Replaces the fields of the same names above. */
  benefitUsageInfo?: { available?: number; currentUse?: number } | null;
};

export type PointsDeduction = {
  available?: boolean;
  /** Why none can be used. */
  displayRemark?: string | null;
  chosenIntegral?: number;
  deductAmount?: number;
  /** What the buyer has. */
  point?: number;
  minExchangeValue?: number;
  maxExchangeValue?: number;
  exchangeUnit?: number;
};

export type PreSale = {
  /** 1 the deposit, 2 the rest. */
  stage?: number;
  deposit?: number;
  balanceDue?: number;
  balanceDueEndDate?: number | string | null;
  mobile?: string | null;
};

/** What one warehouse sends. */
export type WarehouseOrder = {
  /** Missing where nothing is sent, as for a membership. */
  warehouseInfo?: {
    warehouseCode: string;
    warehouseName?: string;
    /** The operator's own. */
    isSelfSupport?: boolean;
    buyerNote?: string | null;
  };
  activityOrderList?: ActivityOrder[] | null;
};

/** The goods that one promotion counts together, or all goods without a promotion. */
export type ActivityOrder = {
  activityExist?: boolean;
  activityMatchedLine?: {
    activity?: { id?: Id; code?: string; label?: string | null; satisfied?: boolean } | null;
    display?: {
      key?: string;
      details?: {
        fee?: number;
        quantity?: number;
        discount?: number;
        percent?: number;
        limitedQuantity?: number | string;
        validGiftQuantity?: number | string;
      } | null;
    } | null;
  } | null;
  orderLineGroups?:
    | { orderLineList?: OrderGoods[] | null; giftOrderLineList?: OrderGoods[] | null }[]
    | null;
  /** Kinds of goods, and pieces. */
  orderLineGroupSize?: number;
  orderLineQuantitySize?: number;
  giftOrderLineQuantitySize?: number;
};

export type OrderGoods = {
  /** Missing in the answer of `getOrderGoodsList`. */
  lineId?: Id;
  skuName?: string;
  mainImage?: string;
  brandImage?: string | null;
  supportReturn?: boolean | number;
  barcode?: string | null;
  attrs?: SkuAttribute[] | null;
  extra?: { sourceType?: number; comboItem?: number } | null;
  /** 3 and 4 exchanges, 5 a group buy, 6 a timed deal, 8 and 9 presents. */
  masterId?: number;
  /** 2 and 3 exchanges, 7 a timed deal, 8 a group buy. */
  marketingActivityType?: number;
  isMemberPrice?: MemberPriceMode;
  preferSalePrice?: number;
  oldCostPrice?: number | null;
  unit?: string | null;
  quantity?: number;
  bizCode?: string | null;
};

export type OrderCreateResult = {
  purchaseOrderId?: Id | null;
  /** `orderType` 1 is a timed deal, 2 a group buy. */
  orderInfos?: { orderType?: number; teamworkId?: Id | null }[] | null;
  /** 1: there is nothing to pay. */
  extra?: { isFreeOrder?: number } | null;
  /** There when nothing was ordered, and says why. */
  purchaseStatus?: PurchaseStatus | null;
};

const post = <Answer>(path: string, data: object, options?: RequestOptions) =>
  request<Answer>(path, { ...options, method: 'POST', data });

/** `onRefused` is called when the platform says no; not when it could not be asked. */
export async function getOrderRenderData(order: OrderRenderParams, onRefused?: () => unknown) {
  const options = { errorCB: onRefused, keepsNulls: true };
  // Orders that a salesman places for a customer have their own paths.
  const path = order.buyerId ? '/api/trade/buy/valets/render-order' : '/api/trade/buy/render-order';
  const answer = await post<PreOrderData>(path, order, options);
  if (!answer) return answer;
  // `createOrder` sends the goods back: they have to stay exactly as they came.
  const { orderList, ...rest } = answer;
  return { ...readCodes(rest), orderList };
}

export const createOrder = (order: OrderCreateParams) =>
  post<OrderCreateResult>(
    order.buyerId ? '/api/trade/buy/valets/create-order' : '/api/trade/buy/create-order',
    order,
  );

/** The rules of the points, as an article. */
export const getPointRule = getArticle;

/** The rendered order for the gift card page, which renders it again with the chosen card. */
export type CardCommonData = {
  preOrderData?: PreOrderData;
  renderParams: OrderRenderParams | BalanceRenderParams;
};

declare module '@/kernel/storeItems' {
  interface CommonItems {
    cardCommonData: CardCommonData | null;
  }
}

export const ORDER_SOURCE = { pdp: 'product.detail.page', cart: 'cart.default' } as const;
export const PAYMENT_TYPE = { online: 'ONLINE_PAY', offline: 'OFFLINE_PAY', cod: 'COD' } as const;
