/*
 * Plays through carts on a test platform and checks that the order confirmation asks for the same
 * sum as the cart. A case starts from a seed and runs its steps one after the other through the
 * cart's own actions. The cart is then loaded again and turned into a render request, and the
 * platform's price for that is compared with `payableOf`.
 */
import { changeGift } from '@/domain/buying/api';
import { getOrderRenderData } from '@/domain/checkout/api';
import {
  CANCEL_AREA_ACTIVITY_ID,
  CANCEL_PLATFORM_ACTIVITY_ID,
} from '@/domain/promotion/promotionCodes';
import type { SeedName } from '../../../server/state';
import { startPlatform } from '../../../tests/support/startPlatform';
import { type Cart, createCart } from './cartStore';
import { payableOf, toRedirectParams } from './settling';

/** Coupons are chosen later, at the checkout. */
const noCoupons = [
  { type: 'area' as const, activityId: CANCEL_AREA_ACTIVITY_ID },
  { type: 'zb' as const, activityId: CANCEL_PLATFORM_ACTIVITY_ID },
];

const choose =
  (promotionActivityId: number, ...selectedGiftSkuIdSet: number[]) =>
  (cart: Cart) =>
    cart.change(async (params) => {
      const gifts = { promotionActivityId, promotionActivityCode: '', selectedGiftSkuIdSet };
      await changeGift({ ...params, ...gifts, cartLineIdSet: [] });
      return undefined;
    });
const withoutEasyOrder = (cart: Cart) => cart.join(false);
const tickAll = (cart: Cart) => cart.tick(cart.getState().tree.validLines, true, true);

const atShop = async () => ({ operatorId: 1001, isLoggedIn: true });

type Step = (cart: Cart) => unknown;
/**
 * An empty list of steps prices the cart just as the seed and the first `settle` leave it.
 */
const cases: [name: string, seed: SeedName, buyer: number, steps: Step[]][] = [
  ['plain goods', 'certified shop', 20001, []],
  ['with other pieces', 'certified shop', 20001, [(cart) => cart.setQuantity(2000101, 7)]],
  ['cuts, promotions of two kinds', 'full cart', 20011, [withoutEasyOrder, tickAll]],
  [
    'gifts and exchange goods',
    'full cart',
    20011,
    [withoutEasyOrder, tickAll, choose(9002, 200020, 200021), choose(9004, 200023)],
  ],
  ['an easy order that joins', 'full cart', 20011, [(cart) => cart.join(true)]],
];

test.each(cases)('an order costs what its cart said: %s', async (_, seed, buyerId, steps) => {
  const { state } = await startPlatform(seed);
  // Nationwide goods have an order of their own.
  state.cart = state.cart.filter(({ skuId }) => skuId !== 200019);
  const cart = createCart();
  await cart.reload(atShop);
  await cart.settle();
  for (const step of steps) {
    await step(cart);
    // A step counts only once the platform has taken it, and the next one builds on that state.
    expect(await cart.settle()).toBe(true);
  }
  // Makes the compared sum that of a freshly loaded cart.
  await cart.reload(atShop);

  const { orderLineList, zupOrderId } = toRedirectParams(cart.getState(), {
    choice: undefined,
    divisionIds: '',
    user: { id: buyerId },
  });
  const order = await getOrderRenderData({
    deviceSource: 'ANDROID',
    buyConfig: { lineGrouped: true, multipleCoupon: true },
    source: 'ovane',
    isCache: 1,
    addressId: null,
    benefitParams: [],
    couponParams: noCoupons,
    orderLineList,
    zupOrderId,
  });
  // The cart's sum has no freight in it, so freight is taken off: a total of 110 with 10 for
  // freight leaves 100.
  const goods = (order.priceInfo?.totalFee ?? 0) - (order.shipFee?.shipFeeTotal ?? 0);
  expect(goods).toBe(payableOf(cart.getState()));
  // Keeps a case from passing with 0 on both sides, which the fallbacks above would allow.
  expect(goods).toBeGreaterThan(0);
});
