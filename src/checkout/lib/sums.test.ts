/*
 * Runs orders from price to placement against a platform started for each test, and checks that
 * the total the buyer reads is the total he owes. Each entry of the table sets buyer, lines and
 * choices, which go through `createConfirmation` one render at a time. The order that results is
 * added up by hand, then placed with `createOrder` and compared with what the platform's own state
 * holds. Choices travel through the shared `store`, so they have to be set up before the first
 * render. The last test compares the confirmed total with the cart's.
 */
import { getCartRenderData, getCommonParams } from '@/domain/buying/api';
import { type CouponKind, createOrder, type PreOrderData } from '@/domain/checkout/api';
import type { PreOrderLine } from '@/domain/checkout/handOver';
import {
  type Change,
  changeCoupon,
  changePoints,
  paymentOf,
  toCreateRequest,
} from '@/domain/checkout/request';
import { store } from '@/kernel/store';
import { dueFor } from '../../../server/rules/money/money';
import { ordersOf } from '../../../server/rules/orders/orders';
import { startPlatform } from '../../../tests/support/startPlatform';
import { createConfirmation } from './confirmation';

const [SHOP, MEMBER, FULL_CART, SAVER] = [20001, 20008, 20011, 20014];

const buy = (skuId: number, quantity: number, more: PreOrderLine = {}): PreOrderLine => ({
  skuId,
  quantity,
  ...more,
});
/**
 * Goods and gift are tied by the same `bundleId`: with too few of the goods, the gift line adds
 * nothing to the total.
 */
const gifted = { shopActivityId: 9002, bundleId: 9002 };
const gift = { bundleId: 9002, promotionTag: 'freeGift' };
const exchange = { marketingActivityId: 9004, marketingActivityType: 3 };
const group = { marketingActivityId: 9022, marketingActivityType: 8 };

/**
 * An 'area' coupon shows up in `platformCouponTotal`, a 'zb' one in `zbCouponTotal`.
 */
const noArea = changeCoupon('area', { forceUnuse: true });
const noPlatform = changeCoupon('zb', { forceUnuse: true });
const withCard: Change = (request) => ({
  ...request,
  benefitParams: [{ activityId: 7001, benefitId: 7001, benefitType: 'SHOPPING_CARD' }],
});

/** Chooses the saving shop's second copy of a coupon. */
const coupon = (kind: CouponKind, couponId: number) =>
  changeCoupon(kind, {
    coupon: { benefitId: couponId * 10 + 1, activity: { id: couponId } },
    forceUnuse: false,
  });
/**
 * The coupons chosen by `coupon` belong to this buyer, who orders from another operator than the
 * default 1001.
 */
const saver = { buyerId: SAVER, operatorId: 1004 };

type Case = {
  buyerId?: number;
  operatorId?: number;
  lines: PreOrderLine[];
  /**
   * Applied in order after a first plain render. `changeCoupon` may give undefined, which renders
   * without a change.
   */
  changes?: (Change | undefined)[];
  /** Adds the unpaid easy order. */
  isMerged?: boolean;
  /**
   * Checked only where given: `paid` is the shipping fee plus the logistics cost.
   */
  freight?: { paid: number; spared: number };
  /**
   * Only the fields named here are compared. Amounts are in hundredths of a yuan, so 273 yuan is
   * written 27300.
   */
  expected: Partial<PreOrderData['priceInfo']>;
};

/**
 * Sums are spelled out where that shows the rule. With 8 折 on four pieces at 5920, a fifth of
 * 23680 comes off, 4736; the piece at 7800 is outside the coupon and stays whole, which leaves
 * 26744.
 */
const cases: Record<string, Case> = {
  'plain goods with the best coupons': {
    lines: [buy(100101, 2), buy(100204, 6)],
    expected: { platformCouponTotal: 1000, zbCouponTotal: 1500 },
  },
  'no coupons, then points': {
    lines: [buy(100101, 2), buy(100204, 6)],
    changes: [noArea, noPlatform, changePoints(300)],
    expected: { platformCouponTotal: 0, zbCouponTotal: 0, memberPointDeductTotal: 300 },
  },
  'a gift card on top of coupons': {
    lines: [buy(100204, 6)],
    changes: [withCard],
    // 348 − 10 − 15 − 50.
    expected: { totalFee: 27300 },
  },
  'price cut above its limit, promotions of two kinds, gifts, exchange goods, two warehouses': {
    lines: [
      buy(200014, 8, { shopActivityId: 9001 }),
      buy(200016, 20, gifted),
      buy(200020, 2, gift),
      buy(200023, 1, exchange),
      buy(100101, 3),
    ],
    changes: [changePoints(600)],
    expected: {
      totalSimpleDiscount: 3400,
      totalFullReductionDiscount: 2000 + 18066,
      memberPointDeductTotal: 600,
      totalFee: 107104,
    },
  },
  'a gift that is no longer earned': {
    lines: [buy(200016, 4, gifted), buy(200020, 2, gift)],
    expected: { skuOriginTotalFee: 4 * 4580 },
  },
  'freight of a shop': {
    lines: [buy(200016, 2)],
    freight: { paid: 800, spared: 0 },
    expected: { totalFee: 2 * 4580 + 800 },
  },
  'a member, spared the freight': {
    buyerId: MEMBER,
    lines: [buy(200007, 2), buy(200016, 2)],
    freight: { paid: 0, spared: 800 },
    expected: {},
  },
  'a member who pays freight': {
    buyerId: MEMBER,
    operatorId: 1004,
    lines: [buy(200007, 1)],
    freight: { paid: 600, spared: 0 },
    expected: { memberOriginTotalFee: 11040, totalFee: 11640 },
  },
  'a group buy': { lines: [buy(100110, 2, group)], expected: { skuOriginTotalFee: 2 * 4180 } },
  'the deposit of a presale': { lines: [buy(200005, 3)], expected: { totalFee: 9000 } },
  'a coupon of 8.5 折 from ¥150': {
    ...saver,
    lines: [buy(100503, 2)],
    changes: [coupon('area', 91413), noPlatform],
    freight: { paid: 600, spared: 0 },
    expected: { platformCouponTotal: 2340, totalFee: 15600 - 2340 + 600 },
  },
  'a coupon of 8 折 from three pieces of some goods': {
    ...saver,
    lines: [buy(100202, 4), buy(100503, 1)],
    changes: [noArea, coupon('zb', 91414)],
    expected: { zbCouponTotal: 4736, totalFee: 4 * 5920 + 7800 - 4736 },
  },
  'a coupon for the freight': {
    ...saver,
    lines: [buy(100503, 2)],
    changes: [coupon('area', 91416), noPlatform],
    freight: { paid: 600, spared: 0 },
    expected: { platformCouponTotal: 600, totalFee: 15600 },
  },
  'an easy order that joins': {
    buyerId: FULL_CART,
    lines: [buy(100101, 2)],
    isMerged: true,
    expected: {},
  },
};

/** The total that a person gets by adding up the rows of the page. */
function addUp({
  priceInfo,
  shipFee,
  logisticsCost = 0,
  benefitInfo,
  isMemberPrice,
}: PreOrderData) {
  // Member prices replace the ordinary ones as the starting sum; they aren't a discount to
  // subtract. A member's 11040 plus 600 freight gives 11640.
  const goods =
    isMemberPrice === 1 ? priceInfo?.memberOriginTotalFee : priceInfo?.skuOriginTotalFee;
  // A discount that is missing counts as 0 through the default of `each`. Gift cards come off here
  // too, by the amount used of each.
  const off = [
    priceInfo?.totalSimpleDiscount,
    priceInfo?.totalFullReductionDiscount,
    priceInfo?.platformCouponTotal,
    priceInfo?.zbCouponTotal,
    priceInfo?.memberPointDeductTotal,
    ...(benefitInfo?.availableList ?? []).map(({ currentUse }) => currentUse),
  ].reduce<number>((sum, each = 0) => sum + each, 0);
  // For the 8.5 折 coupon: 15600 − 2340 + 600 = 13860.
  return (goods ?? 0) - off + (shipFee?.shipFeeTotal ?? 0) + logisticsCost;
}

test.each(Object.entries(cases))('what is read is what is paid: %s', async (_, one) => {
  const platform = await startPlatform('certified shop');
  const { state } = platform;
  const {
    buyerId = SHOP,
    operatorId = 1001,
    lines,
    changes = [],
    isMerged,
    freight,
    expected,
  } = one;
  state.visitor = buyerId;
  // The account has to point at the buyer's relation with this very operator, as one buyer may
  // have relations with several.
  const shop = state.relations.find(
    (each) => each.userId === buyerId && each.sellerId === operatorId,
  );
  const account = state.accounts.find(({ id }) => id === buyerId);
  if (account) account.relationId = shop?.id;

  const easyOrder = state.orders.find(({ kind }) => kind === 'easy');
  const redirectParams = {
    operatorId,
    orderSource: 'cart.default',
    orderLineList: lines,
    zupOrderId: isMerged ? easyOrder?.id : undefined,
  };
  // The store and the confirmation share this one object. `choicesFor` compares by identity, so an
  // equal copy would count as another order and lose its choices.
  store.set('preOrderCommonData', { redirectParams });
  const confirmation = createConfirmation({ redirectParams });
  await confirmation.render();
  // Awaited one by one: a newer render makes the answer of an older one be dropped, and each
  // change builds on the choices settled before it.
  for (const change of changes) await confirmation.render(change);

  // `render` doesn't throw when a request fails, so a missing order is caught here. After a failed
  // later change, this would still be the order before it.
  const { order } = confirmation.getState();
  if (!order) throw new Error('no order');
  expect(order.purchaseStatus).toEqual({ canBuy: true });
  expect(order.priceInfo).toMatchObject(expected ?? {});
  const paid = (order.shipFee?.shipFeeTotal ?? 0) + (order.logisticsCost ?? 0);
  if (freight) expect({ paid, spared: order.shipmentCostFree }).toEqual(freight);
  const read = order.priceInfo?.totalFee ?? 0;
  expect(addUp(order)).toBe(read);
  // The joined easy order must be part of the total, along with the new goods.
  if (isMerged) expect(read).toBeGreaterThan(easyOrder?.sums.total ?? 0);

  const choices = store.get('preOrderCommonData') ?? {};
  const request = toCreateRequest(redirectParams, order, choices, paymentOf(order, undefined));
  const { purchaseOrderId } = await createOrder(request);
  // The platform's own record of what is due, not the answer to the request, is compared with the
  // total on the page.
  expect(dueFor(state, Number(purchaseOrderId))?.amount).toBe(read);
  // One purchase may be split into several orders. Where an order has a deposit, only that is due
  // now, so it counts instead of the order's total.
  const placed = ordersOf(state, Number(purchaseOrderId));
  const parts = placed.map(({ deposit, sums }) => deposit ?? sums.total);
  expect(parts.reduce((sum, each) => sum + each, 0)).toBe(read);
  // Sent again, it is the same order.
  expect(await createOrder(request)).toMatchObject({ purchaseOrderId });
});

test('without coupons the order costs what the cart has told', async () => {
  const { state } = await startPlatform('certified shop');
  const { cartSummary } = await getCartRenderData({
    ...(await getCommonParams()),
    operatorId: 1001,
  });
  const redirectParams = {
    operatorId: 1001,
    orderSource: 'cart.default',
    orderLineList: state.cart.filter(({ userId }) => userId === SHOP),
  };
  store.set('preOrderCommonData', { redirectParams });
  const confirmation = createConfirmation({ redirectParams });
  // The plain render comes first, then each kind of coupon is given up in turn, as the cart's sum
  // is compared without coupons.
  for (const change of [undefined, noArea, noPlatform]) await confirmation.render(change);
  expect(confirmation.getState().order?.priceInfo?.totalFee).toBe(cartSummary?.summaryRealPrice);
});
