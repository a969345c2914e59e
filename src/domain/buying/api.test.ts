/*
 * Sends the cart's requests to a simulated platform, started for each scenario, and checks the
 * answers as well as the platform's own state. `render` fetches the priced cart, `line` builds
 * what is added, and `outline` shortens the nested groups until a whole cart can be compared at a
 * glance. The last test needs no platform and hands `linesOf` a tree of its own.
 */
import { startPlatform } from '../../../tests/support/startPlatform';
import { getCartRenderData, getCommonParams, postAddCart } from './api';
import { linesOf } from './readLines';
import type { CartGroup, CartLine } from './types';

const render = async (more = {}) => {
  const { cartSummary, ...cart } = await getCartRenderData({
    ...(await getCommonParams()),
    ...more,
  });
  // Fails early and narrows the type, so that the tests can read the sums without checking for
  // them.
  if (!cartSummary) throw new Error('no sums');
  return { ...cart, cartSummary };
};

/** The tree in short: promotions by their id, warehouses by their code, lines by their SKU. */
const outline = (group: CartGroup): unknown => {
  if (group.groupType === 'LINE') return group.cartLine.skuId;
  const children = (group.childGroups ?? []).map(outline);
  // Has to come before the fallback: a promotion is shown by its id, other groups by a warehouse
  // code or, without one, by their type, such as `VALID`.
  if ('promotion' in group) return { [group.promotion.activityId]: children };
  return {
    [('warehouse' in group && group.warehouse?.warehouseCode) || group.groupType]: children,
  };
};

test('a cart that meets every case is told with its promotions, and its rows add up', async () => {
  await startPlatform('full cart');
  const cart = await render();
  expect(cart.cartGroup?.childGroups.map(outline)).toEqual([
    {
      VALID: [
        {
          9003: [
            { W1001: [{ 9001: [200014, 200015, 200019] }] },
            { 'W1001-20005': [{ 9002: [200016, 200017] }] },
          ],
        },
      ],
    },
    { INVALID: [200018, 200024] },
  ]);
  const { cartSummary: sums } = cart;
  expect(sums.summaryRealPrice).toBe(
    sums.summaryOriginalPrice - sums.summaryItemDiscountPrice - sums.summaryShopDiscountPrice,
  );
  // Each half becomes an order of its own, which misses the ¥29.70 that only both reach together.
  const parts = [sums.nationwideAgency, sums.nonNationwideAgencyList];
  expect(parts.reduce((sum, part) => sum + (part?.totalAmount ?? 0), 0)).toBe(
    sums.summaryRealPrice + 2970,
  );
  // Equals the five lines under `VALID` above; the two under `INVALID` don't count.
  expect(sums.checkedItems).toBe(5);
  expect(cart.marketingActivityInfoResultList).toMatchObject([{ id: 9004, isValid: true }]);
});

test('members read what they save, and pay the freight where nobody spares them', async () => {
  const { state } = await startPlatform();
  const shop = state.relations.find(
    ({ userId, sellerId }) => userId === 20008 && sellerId === 1004,
  );
  // Sets the visitor and his shop directly in the state, which spares this test the login.
  Object.assign(state, { visitor: 20008 });
  Object.assign(state.accounts.find(({ id }) => id === 20008) ?? {}, { relationId: shop?.id });
  await postAddCart(line(200007, 1));
  const { cartSummary: sums } = await render();
  expect(sums).toMatchObject({ isMemberPrice: 1, shipmentCost: 600, shipmentCostFree: 0 });
  // Without this the two sums below would also hold for a member who saves nothing.
  expect(sums.memberDiscountPrice).toBeGreaterThan(0);
  expect(sums.memberAmountPrice).toBe(sums.summaryOriginalPrice - sums.memberDiscountPrice);
  // The freight of 600 fen comes on top of the member price, as `shipmentCostFree` is 0.
  expect(sums.summaryRealPrice).toBe(sums.memberAmountPrice + 600);
});

const line = (skuId: number, quantity: number) => ({ skuId, itemId: skuId, quantity });
/**
 * With 28 in stock and steps of 6, 30 is too many, 3 is below the minimum, and 8 is above it but
 * no multiple.
 */
const refusals: [what: string, skuId: number, quantity: number, reason: string][] = [
  ['more than there is', 2000011, 30, '库存不足，仅剩28箱'],
  ['less than the smallest order', 2000011, 3, '6箱起订，按倍数叠加'],
  ['no multiple of it', 2000011, 8, '6箱起订，按倍数叠加'],
  ['sold out', 200018, 1, '商品已售罄'],
  ['off the shelves', 200031, 1, '商品已下架'],
  ['no pieces', 100101, 0, '2箱起订'],
];

test.each(refusals)('the cart refuses %s', async (_, skuId, quantity, reason) => {
  const { state } = await startPlatform('certified shop');
  // A deep copy, as comparing the live cart with itself would hide a change made in place.
  const before = structuredClone(state.cart);
  await expect(postAddCart(line(skuId, quantity))).rejects.toThrow(reason);
  expect(state.cart).toEqual(before);
});

test('a presale lies in the cart for its deposit', async () => {
  const { state } = await startPlatform('certified shop');
  // Empties the cart that the scenario brings, so that the sum is the presale's alone: 2 pieces at
  // a deposit of 3000 fen make 6000.
  state.cart = [];
  await postAddCart(line(200005, 2));
  const { cartGroup, cartSummary } = await render();
  expect(cartSummary.summaryRealPrice).toBe(6000);
  expect(cartGroup && linesOf(cartGroup)).toMatchObject([
    { quantity: 2, itemPromotion: { activityCode: 'presell' }, price: { unitRealPrice: 3000 } },
  ]);
});

test('what is added joins the line of its SKU, and the stock counts for both', async () => {
  await startPlatform('certified shop');
  const { quantity = 0 } = await postAddCart(line(2000011, 24));
  // 6 would be fine on their own, but with the 24 in the cart they make 30, over the stock of 28.
  await expect(postAddCart(line(2000011, 6))).rejects.toThrow('库存不足，仅剩28箱');
  // The answer counts the pieces of the whole cart, so another SKU raises it by 2, and the refused
  // 6 have left no trace.
  expect(await postAddCart(line(100101, 2))).toMatchObject({ quantity: quantity + 2 });
  expect((await render()).cartGroup?.totalLines).toBe(3);
});

test("a salesman fills his customers' carts, nobody else's", async () => {
  const { state } = await startPlatform('salesman');
  const shop = state.certifications.find(
    ({ buyerId, sellerId }) => buyerId === 20001 && sellerId === 1001,
  );
  // The id of the certification names the customer's shop; the same customer with another id is
  // refused below.
  await postAddCart(line(100102, 2), 20001, shop?.id);
  const { cartGroup } = await render({ userId: 20001, customerAuthId: shop?.id });
  expect(cartGroup?.totalLines).toBe(3);
  await expect(postAddCart(line(100102, 2), 20001, 1)).rejects.toThrow('您不能操作该店铺的购物车');

  // Starts anew as a user who is no salesman; the customer's shop id from the first scenario is
  // used again.
  await startPlatform('new shop');
  await expect(postAddCart(line(100102, 2), 20001, shop?.id)).rejects.toThrow();
  await expect(postAddCart(line(100102, 2))).rejects.toThrow('尚未通过认证');
});

test('lines are found also where a group says by null what it has not', () => {
  const none = { cartLine: null, promotion: null, childGroups: null };
  const cartLine = { cartLineId: 7, quantity: 2 } as CartLine;
  // The line lies two levels down, next to a group in which everything is null: `linesOf` has to
  // pass over that one and still find the line.
  const shop = { ...none, childGroups: [{ ...none, cartLine }, none] };
  expect(linesOf({ ...none, childGroups: [shop] })).toEqual([cartLine]);
});
