/*
 * Builds the order records that the buyer reads in the list, on an order's page and when paying
 * several orders together. `drawOrder` gathers status, deal, team and payments, then joins in the
 * parts made by `sumsOf`, `shopOfOrder`, `addressAndInvoice` and, for the lines, `drawLine`.
 * `drawMergePay` makes a shorter record for a set of orders. The records are worked out anew from
 * the state at each call and nothing is written back, so deadlines and running deals depend on the
 * moment of the call.
 */
import type {
  OrderLine as LineRecord,
  MergePayInfo,
  OrderPaymentInfo,
  OrderRecord,
} from '@/domain/order/orderRecord';
import type { Offer } from '../../data/deals';
import { sellerOf, warehouses } from '../../data/operators';
import type { PlatformState } from '../../state';
import type { Order, OrderLine, Purchase } from '../../state/orders';
import { timeText } from '../../time';
import { claimsFor } from '../aftersale/claimStatus';
import { differenceFor } from '../deals/dealEnds';
import {
  activityTypeOf,
  dealOf,
  isGroupDeal,
  levelsOf,
  offerNow,
  runs,
  timesOf,
} from '../deals/deals';
import { giftIn } from '../deals/gifts';
import { teamOf } from '../deals/teams';
import { findSku } from '../goods/stock';
import { dueFor } from '../money/money';
import { lineOperations, orderOperations } from './orderOperations';
import { dueOf, isPayment, lineStatusOf, openPieces, ordersOf, paidFor, statusOf } from './orders';
import { findPurchase } from './purchases';

const DAY = 86_400_000;
/** Parcels count as received after so many days; the buyer can extend that by `POSTPONE_DAYS`. */
const RECEIPT_DAYS = 10;
/**
 * Goes to the buyer as `postponeConfirmPeriod`. The deadline itself counts the parcel's own
 * `postponedDays`, through `daysOf`.
 */
export const POSTPONE_DAYS = 3;
/** How many days the buyer has to pay the rest of a presale. */
const BALANCE_DAYS = 3;

/**
 * Presales share 0 with normal orders; `isPreSale` in the record tells them apart.
 */
const ORDER_TYPES = { normal: 0, timedDeal: 1, groupBuy: 2, presale: 0, easy: 5 };
const METHODS = { ONLINE_PAY: 0, COD: 1, OFFLINE_PAY: 2 };
/**
 * The first pattern found anywhere in the channel's name wins. `paymentsOf` shows a channel that
 * matches none under its raw name.
 */
const CHANNELS: [RegExp, string][] = [
  [/alipay/, '支付宝'],
  [/wechat/, '微信支付'],
  [/masget/, '银联钱包'],
  [/b2b/, '企业网银'],
  [/offline/, '线下转账'],
  [/cash/, '现金'],
  [/coin/, '新豆支付'],
  [/free/, '无需支付'],
];

/** WeChat's payment numbers begin with 42. The receipt of such an order is confirmed in WeChat too. */
export const wechatPaymentOf = ({ moneyMoves }: Order) =>
  moneyMoves.find(({ tradeNo }) => tradeNo?.startsWith('42'))?.tradeNo;

/** The seller of an order's goods: a vendor who sends them himself, or the operator. */
export function shopOfOrder({ warehouseCode, operatorId }: Order) {
  // An unknown warehouse leaves `vendorId` undefined, and the seller is then looked up just as for
  // the operator's own goods.
  const { vendorId } = warehouses.find(({ code }) => code === warehouseCode) ?? {};
  const { id, name, logisticsMode } = sellerOf(vendorId, operatorId);
  return {
    shopId: id,
    shopName: name,
    logisticsMode: logisticsMode === 2 ? '非集货模式' : '集货模式',
    operatorId,
    operatorName: sellerOf(undefined, operatorId).name,
  };
}

/** How many pieces the operator took out of an order, as he couldn't send them. */
const cancelledOf = ({ changes }: Order, { id }: OrderLine) =>
  changes?.find(({ lineId }) => lineId === id)?.cancelled ?? 0;

/**
 * The quantity that counts for amounts and totals: a line of 5 with 2 cancelled counts as 3. Lines
 * without a recorded change keep their full quantity.
 */
const quantityOf = (order: Order, line: OrderLine) => line.quantity - cancelledOf(order, line);

/**
 * The checkout uses the same constant for its goods, so a line has the same code before and after
 * the order is placed.
 */
export const EBOOK_ORDER = 'on_olpay_none_ebook';
const PARCEL_ORDER = 'on_olpay_express';
/** The `masterId` of a line that belongs to no deal. */
export const ORDINARY = 1;

export function drawLine(
  state: PlatformState,
  order: Order,
  line: OrderLine,
  origin: string,
): LineRecord {
  // If the goods can't be found any more, `?? {}` leaves name, barcode and attributes undefined,
  // while price and quantity still come from the order line.
  const { goods, sku } = findSku(state, line.skuId) ?? {};
  const { shopId, shopName } = shopOfOrder(order);
  return {
    orderLineId: line.id,
    skuInfo: {
      itemId: goods?.id,
      skuId: line.skuId,
      skuName: goods?.name,
      skuImage: `${origin}/pictures/goods/${line.skuId}.svg`,
      skuAttr: sku?.values.map((attrVal) => ({ attrVal })),
      barcode: sku?.barcode,
      extra: { selling_price: line.price },
      skuExtra: { businessType: goods?.isEbook ? 3 : 1, sourceType: goods?.parts ? 1 : 0 },
    },
    quantity: quantityOf(order, line),
    availableShipmentQuantity: openPieces(order, line),
    displayFee: line.price,
    isGift: line.giftOf ? 1 : 0,
    masterId: line.masterId ?? ORDINARY,
    bizCode: goods?.isEbook ? EBOOK_ORDER : PARCEL_ORDER,
    extraInfo: {},
    status: lineStatusOf(order, line),
    isPreSale: order.kind === 'presale',
    unit: goods?.unit,
    supportReturn: !goods?.isNotReturnable,
    shopId,
    shopName,
    operations: lineOperations(state, order, line),
    currentTime: Date.now(),
    ...timedDealOf(state, order, line),
  };
}

/** The present state of a line's timed deal; a buyer who paid more than its final price is refunded. */
function timedDealOf(state: PlatformState, order: Order, line: OrderLine): Partial<LineRecord> {
  const deal = dealOf(state, order.dealId);
  // Becomes `false` for other kinds of deals and `undefined` for goods outside the deal; either
  // way the line gets no deal fields.
  const offer = deal?.kind === 'timedDeal' && deal.offers[line.skuId];
  const current = offer && offerNow(state, deal, line.skuId);
  if (!current) return {};
  // `activityPrice` is the price of the last level whatever has been sold so far; `sales` tells
  // how far the deal has come.
  return {
    activityPrice: levelsOf(offer).at(-1)?.price,
    priceGrades: drawLevels(offer),
    sales: current.sold,
    refundAmount: differenceFor(state, order, line),
    expireAt: timesOf(state, deal).endAt,
  };
}

export const drawLevels = (offer: Offer) =>
  levelsOf(offer).map(({ from, price }) => ({ price, salesVolume: from }));

/** An order as its buyer sees it in the list and on its page. */
export function drawOrder(state: PlatformState, order: Order, origin: string): OrderRecord {
  const purchase = findPurchase(state, order.purchaseId);
  const status = statusOf(order);
  const deal = dealOf(state, order.dealId);
  const team = teamOf(state, order);
  const { changes, parcels } = order;
  // A closed order doesn't count as running, even if its deal goes on for others.
  const runsStill = !order.closed && deal?.kind === 'timedDeal' && runs(state, deal, Date.now());
  const payments = paymentsOf(order);
  const paidAt = order.moneyMoves.find(isPayment)?.at;
  // The time for the rest starts with the first payment found: paid at noon on the 1st, it ends at
  // noon on the 4th.
  const balanceEndsAt = status === 201 && paidAt ? paidAt + BALANCE_DAYS * DAY : undefined;
  // An unpaid order closes when its purchase expires. An unpaid cash-on-delivery order takes the
  // other branch, where `balanceEndsAt` is undefined at status 100, so it shows no closing time.
  const closesAt = status === 100 && order.payType !== 'COD' ? purchase.expiresAt : balanceEndsAt;
  const coming = parcels.filter(({ receivedAt }) => !receivedAt);
  // Shows the earliest deadline among the parcels on their way. One sent on the 1st and extended
  // by 3 days is due on the 14th, another sent on the 2nd on the 12th, so the 12th is shown. The
  // length is checked first because `Math.min` of nothing is `Infinity`.
  const confirmsAt = coming.length
    ? Math.min(...coming.map((each) => each.shippedAt + daysOf(each) * DAY))
    : undefined;
  // Missing times stay undefined, so the field is left without a value instead of showing a wrong
  // date.
  const text = (at: number | undefined) => (at ? timeText(at) : undefined);
  // Removed goods, lower prices and cancelled gifts are shown elsewhere, so they don't count as refunds.
  const isToldThere = Boolean(changes ?? giftIn(state, order));
  // A refund that belongs to a claim counts even if the order has changes or is a gift; one
  // without a claim counts only if it has and is neither. `pieces` of 0 rules a refund out, but
  // missing `pieces` don't.
  const isRefunded = order.moneyMoves.some(
    ({ kind, claimId, pieces }) => kind === 'refund' && pieces !== 0 && (claimId || !isToldThere),
  );
  const valet = state.accounts.find(({ id }) => id === order.valetId);

  // `isEffective` is 1 while a timed deal runs or while a team with status 0 holds a paid order at
  // 200. `isForcePayment` and `canPayLast` are opposites that turn on status 201. `bizCode` has
  // the parcel code even for e-books, whose own code is on their lines. `shippingAt` takes the
  // first parcel, which is the earliest added, as `ship` appends them.
  return {
    order: {
      orderId: order.id,
      purchaseOrderId: purchase.id,
      status,
      orderType: ORDER_TYPES[order.kind],
      bizCode: PARCEL_ORDER,
      isPreSale: order.kind === 'presale',
      isEffective: runsStill || (team?.status === 0 && status === 200) ? 1 : 0,
      isInGroup: ordersOf(state, purchase.id).length > 1 ? 1 : 0,
      isForcePayment: status === 201 ? 0 : 1,
      canPayLast: status === 201 ? 1 : 0,
      paymentInfos: payments,
      operations: orderOperations(state, order, purchase),
      extraInfo: {
        virtualCoinAmount: order.coins,
        outTransId: wechatPaymentOf(order),
        marketingActivityId: deal?.id,
        activityType: isGroupDeal(deal) ? activityTypeOf(deal) : undefined,
        promotionTag: deal && `${deal.kind}_${deal.id}`,
        teamworkId: team?.id,
        isSupportVATInvoice: '1',
        presale_paynotice_phone: purchase.mobile,
      },
      ...shopOfOrder(order),
      shipmentInfoIds: parcels.map(({ id }) => id),
      postponeConfirmPeriod: POSTPONE_DAYS,
      buyerId: order.buyerId,
      valetId: order.valetId ?? 0,
      valetName: valet?.name,
      createdAt: timeText(order.placedAt),
      autoCancelTime: text(closesAt),
      autoConfirmTime: text(confirmsAt),
      isWaitFill: order.kind === 'easy' && status === 100,
      reverseFlag: isRefunded && !order.closed ? 1 : 0,
      latestReverseOrderId: claimsFor(state, order.id).at(-1)?.id,
      totalQuantity: order.lines.reduce((sum, line) => sum + quantityOf(order, line), 0),
      isModifyOrder: Boolean(changes),
      modifyOrderLineInfoList: changes?.map(({ lineId, before, cancelled }) => ({
        skuDetail: { skuName: nameOf(state, order, lineId) },
        quantity: before,
        modifyQuantity: cancelled,
      })),
      ...addressAndInvoice(purchase),
      buyerNotes: order.note,
      buyerMobile: state.accounts.find(({ id }) => id === order.buyerId)?.mobile,
      shippingAt: text(parcels[0]?.shippedAt),
      payCertificateRefuseReason: purchase.vouchers.at(-1)?.reason,
      teamworkStatus: team?.status,
      differenceTeamworkNum: team?.missing,
      teamworkNum: team?.size,
      teamworkHour: team?.hours,
      endTime: team?.endsAt,
      ...sumsOf(order),
      presaleDepositAmount: order.deposit,
      presaleDepositOriginAmount: order.deposit,
      presaleLastPayAmount: order.deposit && order.sums.total,
      presaleLastPayStartTime: status === 201 ? text(paidAt) : undefined,
      presaleLastPayEndTime: text(balanceEndsAt),
    },
    orderLines: order.lines.map((line) => drawLine(state, order, line, origin)),
  };
}

/**
 * Takes anything with `postponedDays`: 10 days for a parcel without an extension, 13 for one
 * extended by 3.
 */
export const daysOf = ({ postponedDays = 0 }: { postponedDays?: number }) =>
  RECEIPT_DAYS + postponedDays;

const nameOf = (state: PlatformState, { lines }: Order, lineId: number) =>
  findSku(state, lines.find(({ id }) => id === lineId)?.skuId ?? 0)?.goods.name;

/** `totalFee` + `originalShippingFee` − discounts = `paidFee`, except for the unpaid part of a presale. */
function sumsOf(order: Order) {
  const { sums, deposit = 0, changes, lines } = order;
  // With a deposit, the shop's discount is reduced by it; other orders subtract 0.
  const shopDiscount = sums.cuts + sums.promotions - deposit;
  const platformDiscount = sums.areaCoupon + sums.platformCoupon + sums.lowered;
  const totalFee = lines.reduce((sum, line) => sum + line.price * quantityOf(order, line), 0);
  const discounts = shopDiscount + platformDiscount + sums.cards + sums.points;
  // Goods for 130 with freight of 10, a cut of 5 and 20 paid by cards give 130 + 10 − 25 = 115.
  // The goods are summed after cancelled pieces are taken off, so this falls when a line shrinks.
  const whole = totalFee + sums.freight - discounts;
  // A presale shows what is due now, or else what has been paid, or else the deposit. The last
  // step needs `||`, because a paid sum of 0 would pass through `??`. `oldPaidFee` appears only if
  // the order was changed, so the buyer can compare.
  return {
    totalFee,
    originalShippingFee: sums.freight,
    shippingFeeDiscount: 0,
    shopDiscount,
    platformDiscount,
    benefitDiscount: sums.cards,
    memberPointsDiscount: sums.points,
    paidFee: deposit ? (dueOf(order)?.amount ?? (paidFor(order) || deposit)) : whole,
    oldPaidFee: changes ? sums.total : undefined,
  };
}

function paymentsOf({ deposit, moneyMoves, payType, sums }: Order): OrderPaymentInfo[] {
  // Compared with `undefined`, not by truth, so a deposit of 0 would still give two stages.
  const stages = deposit === undefined ? [1] : [1, 2];
  return stages.map((stage) => {
    const paid = moneyMoves.find((move) => isPayment(move) && move.stage === stage);
    const isDeposit = stage === 1 && deposit !== undefined;
    // Money really paid goes before the planned amount. A later change of the sums therefore
    // doesn't alter the amount of a stage that is already paid.
    const amount = paid?.amount ?? (isDeposit ? deposit : sums.total);
    // The deposit is taken without discounts; they are shown with the other stage or with the
    // single payment.
    const discounts = isDeposit
      ? 0
      : sums.promotions +
        sums.areaCoupon +
        sums.platformCoupon +
        sums.points +
        sums.cards +
        sums.lowered;
    // `originAmount` works back from the payment to the goods: 95 paid with discounts of 15 and
    // freight of 10 gives 95 + 15 − 10 = 100. `sums.cuts` isn't among the discounts added back. A
    // payment without a trade number gets one made of `P` and its time, which stays the same at
    // each call.
    return {
      stage,
      paymentMethod: METHODS[payType],
      status: paid ? 3 : 1,
      paymentChannelText:
        paid && (CHANNELS.find(([channel]) => channel.test(paid.channel))?.[1] ?? paid.channel),
      payAt: paid && timeText(paid.at),
      externalTradeNo: paid && (paid.tradeNo ?? `P${paid.at}`),
      originAmount: amount + discounts - (isDeposit ? 0 : sums.freight),
      paymentAmount: amount,
    };
  });
}

function addressAndInvoice({ address, invoiceTitle }: Purchase) {
  // An invoice of kind 3 sets the receiver type to 3 whatever `invoiceType` says. Without a title
  // the buyer is shown as needing no invoice, and without an address `deliveryInfo` has no value.
  return {
    deliveryInfo: address && {
      addressId: address.id,
      receiverName: address.receiveUserName,
      receiverMobile: address.mobile,
      provinceId: address.provinceId,
      cityId: address.cityId,
      regionId: address.regionId,
      provinceName: address.province,
      cityName: address.city,
      districtName: address.region,
      streetName: address.street,
      detailAddress: address.detail,
    },
    invoiceInfo: invoiceTitle
      ? {
          isNeedInvoice: 1,
          invoiceKind: invoiceTitle.invoiceKind,
          invoiceReceiverType: invoiceTitle.invoiceKind === 3 ? 3 : invoiceTitle.invoiceType,
          title: invoiceTitle.title,
          taxPayerCode: invoiceTitle.taxpayerCode,
          registerBankName: invoiceTitle.regBankName,
          registerPhone: invoiceTitle.regPhone,
          registerBankAccount: invoiceTitle.regBankAccount,
          registerAddress: invoiceTitle.regAddress,
          content: '商品明细',
        }
      : { isNeedInvoice: 0 },
  };
}

/** Orders that are paid or cancelled together, and their total. */
export function drawMergePay(state: PlatformState, orders: Order[], origin: string): MergePayInfo {
  // A set, because `dueFor` gives the amount for a whole purchase: two orders of one purchase must
  // add it once, not twice.
  const purchaseIds = new Set(orders.map(({ purchaseId }) => purchaseId));
  const lines = orders.flatMap((order) => order.lines);
  const pieces = (all: OrderLine[]) => all.reduce((sum, { quantity }) => sum + quantity, 0);
  // The purchase is named only if all the orders share it. `skuCount` counts different goods and
  // `purchaseCount` pieces: 2 and 3 pieces of the same goods in two orders give 1 and 5. No orders
  // give totals of 0.
  return {
    purchaseOrderId: purchaseIds.size === 1 ? orders[0]?.purchaseId : undefined,
    orders: orders.map((order) => {
      const { shopName, logisticsMode, operatorName } = shopOfOrder(order);
      // Once nothing is due for the order, its total is shown instead.
      return {
        orderId: order.id,
        purchaseOrderId: order.purchaseId,
        shop: { shopName },
        logisticsMode,
        operatorName,
        totalQuantity: pieces(order.lines),
        paidFee: dueOf(order)?.amount ?? order.sums.total,
        orderLines: order.lines.map(({ skuId, quantity }) => ({
          skuInfo: { skuId, skuImage: `${origin}/pictures/goods/${skuId}.svg` },
          quantity,
        })),
      };
    }),
    orderCount: orders.length,
    skuCount: new Set(lines.map(({ skuId }) => skuId)).size,
    purchaseCount: pieces(lines),
    paidFee: [...purchaseIds].reduce((sum, id) => sum + (dueFor(state, id)?.amount ?? 0), 0),
  };
}
