import type { PriceGrade } from '@/domain/promotion/priceTrend';
import type { Id } from '@/kernel/id';

/** What may be done with an order or a line now, and who may do it. */
export type OrderOperation = { text: string; operator?: string[] | null };

export type OrderPaymentInfo = {
  /** 1 the whole or a deposit, 2 the rest of a presale. */
  stage?: number;
  /** 0 online, 1 when the goods come, 2 by bank transfer. */
  paymentMethod?: number;
  /** 3: paid. */
  status?: number;
  paymentChannelText?: string | null;
  payAt?: string | null;
  externalTradeNo?: string | null;
  /** Fen, before what was taken off, and after it. */
  originAmount?: number;
  paymentAmount?: number;
};

export type SkuAttr = { attrVal?: string };

export type OrderLine = {
  orderLineId: number;
  skuInfo?: {
    itemId?: number;
    skuId?: number;
    skuName?: string;
    skuImage?: string;
    /** A list, or the list as JSON text. */
    skuAttr?: SkuAttr[] | string | null;
    barcode?: string | null;
    extra?: { selling_price?: number | string } | null;
    skuExtra?: {
      /** One of `ITEM_BUSINESS_TYPE`. */
      businessType?: number;
      /** 1: goods of a brand that are sold together. */
      sourceType?: number;
    } | null;
  };
  quantity?: number;
  availableShipmentQuantity?: number;
  /** Fen for a piece. */
  displayFee?: number;
  payPriceDetail?: { paidMoney?: number } | null;
  /** A timed deal on the first line: its lowest price, price steps, pieces sold, and the refund. */
  activityPrice?: number;
  priceGrades?: PriceGrade[] | null;
  sales?: number;
  refundAmount?: number;
  /** The platform's clock, when it answered. */
  currentTime?: number;
  isGift?: number;
  /** 2 surprise goods, 3 and 4 exchanges, 5 a group buy, 6 a timed deal, 7 a prize, 8 and 9 presents. */
  masterId?: number;
  status?: number;
  bizCode?: string;
  isPreSale?: boolean;
  unit?: string | null;
  supportReturn?: boolean | null;
  shopId?: number;
  shopName?: string;
  operations?: OrderOperation[] | null;
  extraInfo?: { courseType?: string; isFreightCollect?: string } | null;
  /** When its deal ends. */
  expireAt?: number;
};

export type DeliveryInfo = {
  addressId?: number;
  receiverName?: string | null;
  receiverMobile?: string | null;
  receiverTelephone?: string | null;
  provinceId?: Id | null;
  cityId?: Id | null;
  regionId?: Id | null;
  provinceName?: string | null;
  cityName?: string | null;
  districtName?: string | null;
  streetName?: string | null;
  detailAddress?: string | null;
};

export type OrderInvoice = {
  isNeedInvoice?: number;
  invoiceKind?: number;
  invoiceReceiverType?: number;
  title?: string | null;
  taxPayerCode?: string | null;
  registerBankName?: string | null;
  registerPhone?: string | null;
  registerBankAccount?: string | null;
  registerAddress?: string | null;
  content?: string | null;
};

/** Goods of which the operator could not send all. */
export type ModifiedLine = {
  skuDetail?: { skuName?: string } | null;
  quantity?: number;
  modifyQuantity?: number;
};

/** The fields that parcels and salesmen's records have, too; each of them has only some. */
export type OrderHead = {
  orderId: number;
  /** The payment that it belongs to; orders that were merged share it. */
  purchaseOrderId?: number;
  status?: number;
  /** 0 or none an ordinary one, 1 a timed deal, 2 a group buy, 5 never merged with others. */
  orderType?: number | null;
  bizCode?: string;
  isPreSale?: boolean;
  /** 1 while its deal runs. */
  isEffective?: number;
  /** 1: paid and cancelled together with others. */
  isInGroup?: number;
  isForcePayment?: number;
  /** 1: the rest of a presale can be paid. */
  canPayLast?: number;
  paymentInfos?: OrderPaymentInfo[] | null;
  operations?: OrderOperation[] | null;
  extraInfo?: {
    /** Its price in the platform's own coin. */
    virtualCoinAmount?: number | string | null;
    /** The payment's number in WeChat, where its receipt is confirmed too. */
    outTransId?: string | null;
    marketingActivityId?: Id | null;
    activityType?: Id | null;
    promotionTag?: string | null;
    teamworkId?: Id | null;
    isSupportVATInvoice?: string | number | null;
    derateMemberShipmentCost?: number | null;
    presale_paynotice_phone?: string | null;
  } | null;
  shipmentInfoId?: number;
  shipmentInfoIds?: number[] | null;
  latestReverseOrderId?: number | null;
  /** By how many days the buyer can put off the confirmation of his receipt. */
  postponeConfirmPeriod?: number;
  teamworkStatus?: number | null;
  differenceTeamworkNum?: number | null;
  operatorId?: number;
  operatorName?: string;
  buyerId?: number;
  shopId?: number;
  shopName?: string;
  logisticsMode?: string;
};

export type Order = OrderHead & {
  /** Fen, as all sums here. */
  paidFee?: number;
  /** Before the operator changed the order. */
  oldPaidFee?: number;
  isModifyOrder?: boolean;
  modifyOrderLineInfoList?: ModifiedLine[] | null;
  totalQuantity?: number;
  valetId?: number | null;
  valetName?: string | null;
  createdAt?: string;
  autoCancelTime?: string | null;
  autoConfirmTime?: string | null;
  /** Waits for another order to join. */
  isWaitFill?: boolean;
  /** 1: some of its money went back. */
  reverseFlag?: number;
  deliveryInfo?: DeliveryInfo | null;
  invoiceInfo?: OrderInvoice | null;
  buyerNotes?: string | null;
  buyerMobile?: string | null;
  /** The goods alone. */
  totalFee?: number;
  originalShippingFee?: number;
  shippingFeeDiscount?: number;
  shopDiscount?: number;
  platformDiscount?: number;
  benefitDiscount?: number;
  memberPointsDiscount?: number;
  presaleDepositAmount?: number;
  presaleDepositOriginAmount?: number;
  presaleLastPayAmount?: number;
  presaleLastPayStartTime?: string | null;
  presaleLastPayEndTime?: string | null;
  shippingAt?: string | null;
  mergeBeforeOrderId?: Id | null;
  mergeAfterOrderId?: Id | null;
  payCertificateRefuseReason?: string | null;
  /** Of a group buy: when it ends, and how many it needs in how many hours. */
  endTime?: number;
  teamworkNum?: number;
  teamworkHour?: number;
};

/** One row of the order list, and the whole of an order's page. */
export type OrderRecord = { order: Order; orderLines: OrderLine[] };

export type MergePayOrder = {
  orderId: number;
  purchaseOrderId: number;
  shop?: { shopName?: string } | null;
  totalQuantity?: number;
  paidFee?: number;
  orderLines?: { skuInfo?: { skuId?: number; skuImage?: string }; quantity?: number }[] | null;
  logisticsMode?: string;
  operatorName?: string;
};

/** Orders that are paid at once. */
export type MergePayInfo = {
  purchaseOrderId?: number | null;
  orders?: MergePayOrder[] | null;
  orderCount?: number;
  skuCount?: number;
  purchaseCount?: number;
  paidFee?: number;
};

/** Some of the kinds of an order's line, which its `masterId` tells. */
export const SURPRISE = 2;
export const GIFT_SET = 8;
export const GIFT_RECEIVING = 9;

/** The values of a SKU's attributes; none where their text can't be read. */
export function skuAttributes(skuAttr: SkuAttr[] | string | null | undefined): string[] {
  let list: unknown = skuAttr;
  if (typeof skuAttr === 'string')
    try {
      list = JSON.parse(skuAttr);
    } catch {
      return [];
    }
  if (!Array.isArray(list)) return [];
  return list.flatMap((one: SkuAttr | null) => one?.attrVal || []);
}

export const mayBuyer = ({ operator }: OrderOperation) => Boolean(operator?.includes('buyer'));

/** All lines but the gifts. */
export const boughtLines = (lines: readonly OrderLine[]) => lines.filter(({ isGift }) => !isGift);

/** The operator stocks and delivers, or the vendor sends the goods himself. */
export const OPERATOR_DELIVERS = '集货模式';
export const VENDOR_DELIVERS = '非集货模式';

export type Seller = Pick<OrderHead, 'logisticsMode' | 'operatorName' | 'shopName'>;

/** Who sells an order, as far as its buyer may know: some operators keep their vendors to themselves. */
export function sellerNameOf(
  { logisticsMode, operatorName, shopName }: Seller,
  showsVendors: boolean,
): string | undefined {
  if (logisticsMode === OPERATOR_DELIVERS) return operatorName;
  return showsVendors ? shopName : undefined;
}
