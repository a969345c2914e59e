/*
 * Turns an order and the buyer's choices into the requests that render it, place it or pay the
 * rest of a presale, and turns a rendered answer back into choices. toRenderRequest makes the
 * first request, and a Change derives the next one from it without altering it. settledBy then
 * reads what the platform has ticked, and its result feeds toCreateRequest or toBalanceRequest.
 * Coupons carry a `type` while they are in a render request and lose it when the order is placed.
 * No call is sent from here.
 */
import { addressLine } from '@/domain/area/addressLine';
import {
  BENEFIT_TYPE,
  CANCEL_AREA_ACTIVITY_ID,
  CANCEL_PLATFORM_ACTIVITY_ID,
  OPERATION_PROMOTION_TYPE,
} from '@/domain/promotion/promotionCodes';
import { getClientType } from '@/kernel/platform';
import { isValidObject } from '@/kernel/utils';
import type {
  BalanceConfirmParams,
  BalanceRenderParams,
  Benefits,
  CouponKind,
  OrderAddress,
  OrderCommonParams,
  OrderCoupon,
  OrderCreateParams,
  OrderRenderParams,
  PreOrderData,
} from './api';
import type {
  CardParam,
  CouponParam,
  PaymentType,
  PointParam,
  PreOrderCommonData,
  RedirectParams,
} from './handOver';

/** What is ordered: new goods, or the rest of a presale is paid. */
export type Ordering =
  | { redirectParams: RedirectParams }
  | { redirectParams?: undefined; purchaseOrderId: number; orderSource?: string };

export type RenderRequest = OrderRenderParams | BalanceRenderParams;

/** Changes the request for a rendered order, as the buyer has chosen on the page. */
export type Change = (request: RenderRequest) => RenderRequest;

/**
 * Shared by the render, create and balance requests. When the rest of a presale is paid there are
 * no redirectParams, so operatorId is undefined and the source comes from sourceOf.
 */
const commonParams = (ordering: Ordering): OrderCommonParams => ({
  deviceSource: getClientType(),
  orderSource: ordering.redirectParams?.orderSource ?? sourceOf(ordering),
  buyConfig: { lineGrouped: true, multipleCoupon: true },
  operatorId: ordering.redirectParams?.operatorId,
  source: 'ovane',
});

/**
 * The `in` test narrows the union before the field is read. A missing or empty source both end as
 * 'order'.
 */
const sourceOf = (ordering: Ordering) =>
  ('orderSource' in ordering && ordering.orderSource) || 'order';

/**
 * The defaults cover a new order, whose choices hold nothing yet: the result is then an empty
 * list, not undefined.
 */
const benefitParams = ({ selectedCards = [], selectedPoint = [] }: PreOrderCommonData) => [
  ...selectedCards,
  ...selectedPoint,
];

/**
 * Tells callers who have redirectParams that they get an OrderRenderParams, so they can read its
 * benefitParams without narrowing first.
 */
export function toRenderRequest(
  ordering: { redirectParams: RedirectParams },
  choices: PreOrderCommonData,
): OrderRenderParams;
export function toRenderRequest(ordering: Ordering, choices: PreOrderCommonData): RenderRequest;
export function toRenderRequest(ordering: Ordering, choices: PreOrderCommonData): RenderRequest {
  // A new order has no address yet, and its request then says null for addressId.
  const { selectedAreaCoupon, selectedCoupon, selectedAddressId = null } = choices;
  // The `type` is what changeCoupon and settledBy recognise a kind by. A coupon that is null or
  // undefined adds no entry, whereas a refusal is an entry with a cancel id.
  const request = {
    ...commonParams(ordering),
    couponParams: [
      ...(selectedAreaCoupon ? [{ ...selectedAreaCoupon, type: 'area' as const }] : []),
      ...(selectedCoupon ? [{ ...selectedCoupon, type: 'zb' as const }] : []),
    ],
    isCache: 1 as const,
  };
  // A balance request gets no benefitParams key at all. The Changes test for that key, so it must
  // not be added here as an empty list.
  if (!ordering.redirectParams) return { ...request, purchaseOrderId: ordering.purchaseOrderId };
  const { orderLineList, divisionIds, buyerId, authId, zupOrderId } = ordering.redirectParams;
  return {
    ...request,
    orderLineList,
    divisionIds,
    buyerId,
    authId,
    zupOrderId,
    addressId: selectedAddressId,
    benefitParams: benefitParams(choices),
  };
}

/**
 * The keys are the `type`s of the coupon entries, so a kind finds the id that stands for "none
 * wanted".
 */
const cancelIds = { area: CANCEL_AREA_ACTIVITY_ID, zb: CANCEL_PLATFORM_ACTIVITY_ID } as const;

/** The coupon for a request; undefined if the buyer has neither chosen one nor refused them all. */
export function getCouponParamForRender(
  coupon: OrderCoupon | undefined,
  forceUnuse: boolean,
  cancelId: number,
): CouponParam | undefined {
  // A given coupon wins over forceUnuse. Without one, true gives an entry that holds just the
  // cancel id, and false gives undefined.
  if (!coupon) return forceUnuse ? { activityId: cancelId } : undefined;
  const { activity, benefitId } = coupon;
  return { activityId: activity.id, benefitId, shopId: activity.shopId };
}

/** `forceUnuse`: the buyer wants no coupon of the kind. */
export type CouponChoice = { coupon?: OrderCoupon; forceUnuse: boolean };

/** Chooses a coupon. As that changes the amount to pay, the points start at 0 again. */
export function changeCoupon(
  kind: CouponKind,
  { coupon, forceUnuse }: CouponChoice,
): Change | undefined {
  const param = getCouponParamForRender(coupon, forceUnuse, cancelIds[kind]);
  // Neither a coupon nor a refusal leaves nothing to change, so callers have to expect undefined
  // instead of a Change.
  if (!param) return undefined;
  return (request) => {
    // With another regional coupon, another coupon of the platform may be the best: it is chosen anew.
    const others = kind === 'zb' ? request.couponParams.filter(({ type }) => type !== kind) : [];
    // With [area A, zb B], choosing zb C gives [A, C], but choosing area D gives [D] alone. Points
    // of 500 become 0 and stay in the list, and cards are untouched. A balance request has no
    // benefits and gets none.
    return {
      ...request,
      couponParams: [...others, { ...param, type: kind }],
      ...('benefitParams' in request && {
        benefitParams: request.benefitParams.map((benefit) =>
          isPoints(benefit) ? { ...benefit, amount: 0 } : benefit,
        ),
      }),
      extraParam: { currentPromotionType: OPERATION_PROMOTION_TYPE.coupon },
    };
  };
}

const isPoints = (benefit: CardParam | PointParam): benefit is PointParam =>
  benefit.benefitType === BENEFIT_TYPE.point;

/**
 * Drops the former points before adding the new ones, so a request never holds two deductions
 * after it. An amount of 0 still leaves an entry. Cards and coupons stay.
 */
export const changePoints =
  (amount: number): Change =>
  (request) => ({
    ...request,
    ...('benefitParams' in request && {
      benefitParams: [
        ...request.benefitParams.filter((benefit) => !isPoints(benefit)),
        { amount, benefitType: BENEFIT_TYPE.point },
      ],
    }),
    extraParam: { currentPromotionType: OPERATION_PROMOTION_TYPE.point },
  });

/** Where the order goes: the address that was asked for, else the first one. */
export const addressOf = (
  { addressInfoList }: PreOrderData,
  selectedId: PreOrderCommonData['selectedAddressId'],
): OrderAddress | undefined =>
  addressInfoList?.find(({ id }) => isValidObject(id) && String(id) === String(selectedId)) ??
  addressInfoList?.[0];

/** Who gets an order, and where. */
export const addressText = (address: OrderAddress = {}): string =>
  [address.receiveUserName, address.mobile, addressLine(address)].filter(Boolean).join(' ');

/**
 * The second test reads the address without `?.`, so it relies on the first one to turn a missing
 * address away.
 */
export const isUsable = (address: OrderAddress | undefined): boolean =>
  isValidObject(address?.id) && isValidObject(address.mobile);

/** The payment that the buyer has picked, if it is still offered; else the platform's default. */
export const paymentOf = (
  { payTypes }: PreOrderData,
  picked: string | undefined,
): PaymentType | undefined =>
  payTypes?.find(({ code }) => code === picked) ?? payTypes?.find(({ checked }) => checked);

/** The choices that a rendered order contains, for the next request about it. */
export function settledBy(
  order: PreOrderData,
  address: OrderAddress | undefined,
  request: RenderRequest,
): PreOrderCommonData {
  const { couponInfo, memberPointsDeductionInfo: points, visibleInfo, benefitInfo } = order;
  // Both flags are needed: points that are hidden or not available yield an empty list below, not
  // an amount of 0.
  const isPaidWithPoints = visibleInfo?.memberPointsIsVisible && points?.available;
  const coupon = (kind: CouponKind, offered: Benefits<OrderCoupon> | null | undefined) => {
    // The rendered coupon list has no tick for "none wanted", so a refusal is looked up in the
    // request that led to this order. Without it, the next request would no longer carry the
    // refusal.
    const wasUnwanted = request.couponParams.some(
      ({ type, activityId }) => type === kind && activityId === cancelIds[kind],
    );
    const chosen = offered?.availableList?.find(({ activity }) => activity.checked);
    // A ticked coupon wins over the refusal. With neither, null makes the next request leave this
    // kind out.
    return getCouponParamForRender(chosen, wasUnwanted, cancelIds[kind]) ?? null;
  };
  // Invoice, notes and presale mobile are left out, so spreading this result over earlier choices
  // keeps them.
  return {
    selectedAddressId: address?.id ?? undefined,
    selectedPayment: order.payTypes?.find(({ checked }) => checked),
    selectedAreaCoupon: coupon('area', couponInfo?.platformBuyCouponInfo),
    selectedCoupon: coupon('zb', couponInfo?.zbBuyCouponInfo),
    selectedPoint: isPaidWithPoints
      ? [{ amount: points.chosenIntegral ?? 0, benefitType: BENEFIT_TYPE.point }]
      : [],
    selectedCards: (benefitInfo?.availableList ?? [])
      .filter(({ activity }) => activity.checked)
      .map(({ activity, benefitId }) => ({
        activityId: activity.id,
        benefitId,
        shopId: activity.shopId,
        benefitType: BENEFIT_TYPE.card,
      })),
  };
}

/**
 * Drops null and undefined and puts the regional coupon first; cancel ids stay in, so a refusal
 * also reaches the placed order.
 */
const plainCoupons = ({ selectedAreaCoupon, selectedCoupon }: PreOrderCommonData): CouponParam[] =>
  [selectedAreaCoupon, selectedCoupon].flatMap((coupon) => coupon ?? []);

/** The request that places the order as the page shows it. */
export function toCreateRequest(
  redirectParams: RedirectParams,
  order: PreOrderData,
  choices: PreOrderCommonData,
  payment: PaymentType | undefined,
): OrderCreateParams {
  const { buyerId, authId, zupOrderId, valetId, valetName, cartLineIds } = redirectParams;
  const { selectedInvoice, buyerNotes = {}, presaleMobile } = choices;
  // Empty values are sent as null: an invoice without an id, a mobile outside a presale, an empty
  // list of cart lines. Line ids 11 and 12 become "11,12". Notes are matched by warehouse code,
  // and an order without a warehouse gets no warehouseInfo key. The salesman is named only when
  // there is a buyerId.
  return {
    ...commonParams({ redirectParams }),
    mobile: (order.isPreSale && presaleMobile) || null,
    invoice: selectedInvoice?.id == null ? null : selectedInvoice,
    addressId: choices.selectedAddressId ?? null,
    couponParams: plainCoupons(choices),
    benefitParams: benefitParams(choices),
    orderList: (order.orderList ?? []).map(({ warehouseInfo, ...each }) => ({
      ...each,
      ...(warehouseInfo && {
        warehouseInfo: {
          ...warehouseInfo,
          buyerNote: buyerNotes[warehouseInfo.warehouseCode] ?? null,
        },
      }),
    })),
    payType: payment?.code ?? null,
    extraParam: { cartLineIds: cartLineIds?.length ? cartLineIds.join(',') : null },
    buyerId,
    authId,
    zupOrderId,
    valetId: (buyerId && valetId) || null,
    valetName: (buyerId && valetName) || null,
    cacheKey: order.cacheKey,
  };
}

/**
 * Takes over the coupons alone: cards and points among the choices are not part of a balance
 * request.
 */
export const toBalanceRequest = (
  ordering: Ordering & { purchaseOrderId: number },
  choices: PreOrderCommonData,
): BalanceConfirmParams => ({
  ...commonParams(ordering),
  couponParams: plainCoupons(choices),
  purchaseOrderId: ordering.purchaseOrderId,
});
