/*
 * Turns a priced quote into the checkout's price rows, freight, coupons, points, cards, presale
 * terms and ways to pay, and prepares the address. `drawSums` and `drawBenefits` each assemble a
 * part of the page from the smaller functions below them; `drawPresale`, `payTypesFor` and
 * `drawAddress` stand alone. Amounts rest on the quote, while coupon details, card balances and
 * the presale's payment period are read from the state. Nothing is changed in either.
 */
import type {
  Benefits,
  OrderAddress,
  OrderCard,
  OrderCoupon,
  PreOrderData,
} from '@/domain/checkout/api';
import type { PaymentType } from '@/domain/checkout/handOver';
import { PLATFORM_OPERATOR } from '../../data/operators';
import type { PlatformState } from '../../state';
import type { PayType } from '../../state/orders';
import { type CouponOffers, drawCoupon, type Offer } from '../deals/coupons';
import { balancePeriodOf } from '../deals/deals';
import { cardNumber, readCard } from '../deals/giftCards';
import { isNotSent } from '../goods/stock';
import type { Discount, Quote } from '../money/quote';

/** The price rows of the checkout. */
export function drawSums(priced: Quote, origin: string): Partial<PreOrderData> {
  const { sums, discounts, isMember, memberOffer, freightWaived, lines, parcels } = priced;
  // Freight coupons are listed among the coupons, so the freight row shows the full freight.
  const freightOff = parcels.reduce((sum, parcel) => sum + parcel.freightOff, 0);
  // If a coupon takes 5 off a freight of 12, `sums.freight` is 7: the freight shows as 7 + 5 = 12
  // and the 5 goes into `platformCouponTotal`. Leaving out either side would make the rows
  // disagree with the total. `isMemberPrice` is 1 for members, 2 for others who have a member
  // offer and 0 without one.
  return {
    totalSkuNum: parcels
      .flatMap((parcel) => parcel.lines)
      .reduce((sum, { quantity }) => sum + quantity, 0),
    isMemberPrice: isMember ? 1 : memberOffer ? 2 : 0,
    memberDiscountPrice: isMember ? sums.member : memberOffer,
    priceInfo: {
      totalFee: sums.total,
      skuOriginTotalFee: sums.original,
      memberOriginTotalFee: sums.original - sums.member,
      totalSimpleDiscount: sums.cuts,
      skuDiscount: named(discounts.cuts),
      totalFullReductionDiscount: sums.promotions,
      fullReductionDiscount: named(discounts.promotions),
      platformCouponTotal: sums.areaCoupon + freightOff,
      zbCouponTotal: sums.platformCoupon,
      memberPointDeductTotal: sums.points,
    },
    // Members have a freight row of their own.
    logisticsCost: isMember ? sums.freight + freightOff : 0,
    shipmentCostFree: freightWaived,
    shipFee: isMember ? null : drawFreight(priced, freightOff, origin),
    isPreSale: lines.some(({ presale }) => presale),
  };
}

const named = (parts: Discount[]) =>
  parts.map(({ name, amount }) => ({ name, discountAmount: amount }));

/**
 * Each warehouse adds its own `freightOff` back just as the total does, so the details add up to
 * `shipFeeTotal`. A warehouse has a single template, named by its code.
 */
const drawFreight = (
  { parcels, sums }: Quote,
  freightOff: number,
  origin: string,
): PreOrderData['shipFee'] => ({
  shipFeeTotal: sums.freight + freightOff,
  tipOfShipFeeDetail: '运费按仓库分别计算，达到包邮金额的仓库免运费',
  shipFeeDetailList: parcels.map(({ warehouse, lines, sums: own, freightOff: off }) => ({
    warehouseCode: warehouse.code,
    warehouseName: warehouse.name,
    shipFeeTemplateList: [
      {
        templateId: warehouse.code,
        fee: own.freight + off,
        lineQuantitySum: lines.reduce((sum, { quantity }) => sum + quantity, 0),
        freightCollect: Boolean(warehouse.freight.isCollect),
        shipFeeLineList: lines.map(({ id, sku }) => ({
          lineId: id,
          skuImg: `${origin}/pictures/goods/${sku.id}.svg`,
        })),
      },
    ],
  })),
});

/** The coupons, points and cards that the buyer can use, with the chosen ones marked. */
export function drawBenefits(state: PlatformState, priced: Quote): Partial<PreOrderData> {
  const { coupons, points, sums } = priced;
  // Points can be used once the maximum reaches a full step: with steps of 100, a maximum of 80
  // gives the remark and 100 makes them available.
  const isUsable = points.max >= points.step;
  return {
    couponInfo: {
      platformBuyCouponInfo: drawCoupons(state, coupons.area),
      zbBuyCouponInfo: drawCoupons(state, coupons.platform),
    },
    memberPointsDeductionInfo: {
      available: isUsable,
      displayRemark: isUsable ? '' : `满${points.step}积分可用`,
      chosenIntegral: points.chosen,
      deductAmount: sums.points,
      point: points.balance,
      minExchangeValue: points.step,
      maxExchangeValue: points.max,
      exchangeUnit: points.step,
    },
    benefitInfo: drawCards(state, priced),
  };
}

function drawCoupons(state: PlatformState, offers: CouponOffers): Benefits<OrderCoupon> {
  const draw = ({ mine, coupon }: Offer): OrderCoupon => {
    // `activity` is taken out so that the shop and the mark can be added to it without changing
    // what `drawCoupon` returned.
    const { activity, ...drawn } = drawCoupon(state, coupon);
    const shopId = coupon.operatorId ?? PLATFORM_OPERATOR;
    // Compares the id that also becomes the `benefitId`, so of two coupons with the same activity
    // just the chosen one is marked.
    const checked = offers.chosen?.mine.id === mine.id;
    return { ...drawn, benefitId: mine.id, activity: { ...activity, shopId, checked } };
  };
  // Unusable coupons are drawn alike, with the reason added for the buyer.
  return {
    availableList: offers.usable.map(draw),
    unavailableList: offers.unusable.map((offer) => ({ ...draw(offer), errorMsg: offer.reason })),
  };
}

function drawCards(state: PlatformState, { cards }: Quote): Benefits<OrderCard> {
  const draw = ({ id, used }: Quote['cards'][number]): OrderCard => {
    // Value, balance and dates come from the state at this moment; the quote adds how much of the
    // card this order uses. A card counts as chosen when that amount is above 0.
    const { faceValue, balance, startAt, expiredAt } = readCard(state, id, Date.now());
    return {
      benefitId: id,
      resourceId: cardNumber(id),
      activity: {
        id,
        shopId: PLATFORM_OPERATOR,
        checked: used > 0,
        startAt,
        expiredAt,
        extra: { useRemark: '全场商品' },
      },
      display: { details: { discount: faceValue } },
      available: balance,
      currentUse: used,
    };
  };
  return {
    availableList: cards.filter(({ isUsable }) => isUsable).map(draw),
    unavailableList: cards.filter(({ isUsable }) => !isUsable).map(draw),
  };
}

export function drawPresale(
  state: PlatformState,
  { lines, sums }: Quote,
  stage: 1 | 2,
  mobile: string | undefined,
): PreOrderData['preSale'] {
  // Looks at the first line alone; an empty quote or an ordinary first line gives null.
  const [line] = lines;
  if (!line?.presale) return null;
  const { presale, normalPrice, price, quantity } = line;
  // The first stage works from the line itself and falls back to the normal price if `price` is 0.
  // At 200 for each of 2 pieces and a deposit of 30 each, the balance is 400 − 60 = 340. The
  // second stage starts from `sums.original` instead.
  const whole = stage === 2 ? sums.original : (price || normalPrice) * quantity;
  const deposit = presale.deposit * quantity;
  return {
    stage,
    deposit,
    balanceDue: whole - deposit,
    balanceDueEndDate: balancePeriodOf(state, presale).endAt,
    mobile,
  };
}

/** The ways to pay: cash on delivery only if the operator's own drivers bring everything. */
export function payTypesFor({ lines, parcels, sums }: Quote): PaymentType[] {
  // A single line from a presale or a deal, or with goods that aren't sent, rules out both cash on
  // delivery and offline payment for the whole order, as does a total of 0.
  const isPlain =
    sums.total > 0 &&
    !lines.some(({ presale, dealId, goods }) => presale || dealId || isNotSent(goods));
  const isOwn = parcels.every(({ warehouse }) => !warehouse.vendorId);
  const offered: [code: PayType, name: string, isOffered: boolean][] = [
    ['ONLINE_PAY', '在线支付', true],
    ['COD', '货到付款', isPlain && isOwn],
    ['OFFLINE_PAY', '线下支付', isPlain],
  ];
  // The mark is set after filtering, on whatever comes first. Online payment leads the list and is
  // offered every time, so it is the one preselected; keep it first.
  return offered
    .filter(([, , isOffered]) => isOffered)
    .map(([code, name], at) => ({ code, name, checked: at === 0 }));
}

export const drawAddress = (
  address: OrderAddress & { userId?: number },
  isInDeliveryRange: boolean,
): OrderAddress => {
  // Takes `userId` out, so the account's id isn't passed on with the address; the stored address
  // stays as it is.
  const { userId: _, ...drawn } = address;
  return { ...drawn, isInDeliveryRange };
};
