/*
 * Checks the cart's rules on quantities, easy orders, minimums, offers, the hand-over to the order
 * confirmation and the layout of rows. The builders between the tests make carts with little more
 * than the fields that the rules read, hence the casts. `stateWith` puts placed lines straight
 * into a tree without rows, so the tests of settling don't depend on `layOut`; only the last test
 * lays out a whole cart.
 */
import { fitQuantity } from '@/domain/buying/quantity';
import type { CartLine, CartPromotion, CartRenderData } from '@/domain/buying/types';
import { type CartState, NO_CART, refusalOf } from './cartState';
import { type CartTree, layOut, type PlacedLine } from './cartTree';
import { keepSame } from './keepSame';
import { rulesOf, sellableOf, shrunkLines } from './lineRules';
import {
  minimumProblem,
  offerQuestion,
  payableOf,
  type SettlementChoice,
  toRedirectParams,
} from './settling';

const limits = { min: 1, skuMinimumQuantity: 1, inventoryMaxQuantity: 100, supportOverlay: false };

// Each case has a name, changes to `limits`, the quantity wanted and the one expected. With a
// floor of 8 in steps of 6, `rulesOf` rounds the minimum up to 12, so even 6 wanted gives 12.
// `allowLimit` with `limitType` 1 lifts the `max` of 5, but a `purchaseLimitPerOrder` of 8 still
// holds.
test.each([
  ['in sixes', { skuMinimumQuantity: 6, supportOverlay: true }, 15, 12],
  ['from six', { skuMinimumQuantity: 6 }, 15, 15],
  ['a higher floor of the line', { min: 8, skuMinimumQuantity: 6, supportOverlay: true }, 6, 12],
  ['no more than the limit', { max: 10 }, 12, 10],
  ['beyond a limit at the normal price', { max: 5, allowLimit: true, limitType: 1 }, 12, 12],
  [
    'never beyond the limit of an order',
    { max: 5, allowLimit: true, limitType: 1, purchaseLimitPerOrder: 8 },
    12,
    8,
  ],
  ['by the thousands', { inventoryMaxQuantity: 20000 }, 11999, 11999],
  ['no more than there is', { inventoryMaxQuantity: 25, max: 40 }, 30, 25],
])('a quantity is ordered %s', (_, buyLimit, wanted, ordered) => {
  expect(fitQuantity(wanted, rulesOf({ ...limits, ...buyLimit })).quantity).toBe(ordered);
});

test('of goods that have run short, what is left can be ordered', () => {
  const line = (inventoryMaxQuantity: number, supportOverlay: boolean) =>
    ({
      cartLineId: 1,
      extra: { invalidType: 'INVENTORY_LACKING' },
      buyLimit: { ...limits, min: 6, inventoryMaxQuantity, supportOverlay },
    }) as CartLine;
  // With `supportOverlay`, 25 in stock and a minimum of 6 leave 25 - 25 % 6 = 24; without it, all
  // 25 can be sold.
  expect(sellableOf(line(25, true)).quantity).toBe(24);
  expect(sellableOf(line(25, false)).quantity).toBe(25);
  // A stock of 5 is below the minimum of 6, so the second line is left out.
  expect(shrunkLines([line(25, true), line(5, true)])).toHaveLength(1);
});

const own = { isSelfSupport: true, warehouseCode: 'own' };
const supplier = { isSelfSupport: false, warehouseCode: 'supplier' };

const lineWith = (skuId: number, more: Partial<CartLine> = {}): CartLine => ({
  cartLineId: skuId * 10,
  itemId: skuId,
  skuId,
  operatorId: 1001,
  title: '',
  price: { unitRealPrice: 100, summaryRealPrice: 100 },
  quantity: 1,
  checked: true,
  ...more,
});
/**
 * By default the promotion is earned and has a gift to choose but none chosen, which is what
 * `offerQuestion` asks about.
 */
const giftPromotion = (activityId: number, gifts: CartLine[] = []): CartPromotion => ({
  activityId,
  activityCode: 'freeGift',
  satisfied: true,
  display: { key: 'emit.free.gift', details: {} },
  candidateGiftCartLines: [lineWith(90)],
  selectedGiftCartLines: gifts,
});

type Summary = CartRenderData['cartSummary'];
/**
 * The exchange activities belong to the platform's data, so they are taken out of `more`; its
 * other fields override the state itself.
 */
function stateWith(
  validLines: PlacedLine[],
  summary: Partial<Summary> = {},
  more: Partial<CartState> & Pick<CartRenderData, 'marketingActivityInfoResultList'> = {},
): CartState {
  const tree: CartTree = { rows: [], validLines, invalidLines: [] };
  const { marketingActivityInfoResultList, ...state } = more;
  const data = { cartSummary: summary as Summary, marketingActivityInfoResultList };
  return { ...NO_CART, data, tree, ...state };
}
const easyOrder = {
  order: { orderId: 5, paidFee: 5000 },
  orderLines: [{ quantity: 2, displayFee: 2500, skuInfo: { itemId: 7, skuId: 7 } }],
};
const joined = { easyOrder, easyOrderChecked: true };

test('what can not go along with an easy order says why', () => {
  const state = stateWith([], {}, joined);
  const line = (skuId: number, cartShop: object) => ({ ...lineWith(skuId), cartShop });
  expect(refusalOf(state, [line(1, own)])).toBeUndefined();
  // Sku 7 is in the easy order already. The next check shows that one line that can join is enough
  // to lift the refusal.
  expect(refusalOf(state, [line(7, own)])).toBe('商品规格都已在待补单订单中，不能选择');
  expect(refusalOf(state, [line(7, own), line(1, own)])).toBeUndefined();
  expect(refusalOf(state, [line(1, supplier)])).toBe('不支持此供应商商品补单');
  expect(refusalOf({ ...state, isEdit: true }, [line(1, supplier)])).toBeUndefined();
});

const short = (isSelfSupport: boolean, startingAmount: number) => ({
  warehouseLimitInfo: {
    satisfyAllMinAmount: false,
    notSatisfyWarehouses: [{ isSelfSupport, startingAmount }],
    startingAmout: startingAmount,
  },
});
// The easy order's `paidFee` is 5000, so an operator's minimum of 5000 is just reached and one of
// 5001 is not. A supplier's 5001 doesn't count once the easy order joins. Without any limit info
// no warehouse can be named, which leaves the toast.
test.each([
  ['reached', { warehouseLimitInfo: { satisfyAllMinAmount: true } }, {}, undefined],
  ['missed', short(false, 100), {}, 'warehouses'],
  ['missed at a supplier, with an easy order', short(false, 5001), joined, undefined],
  ['made up by an easy order', short(true, 5000), joined, undefined],
  ['missed in spite of an easy order', short(true, 5001), joined, 'warehouses'],
  ['unknown', {}, {}, 'toast'],
] as const)('a minimum that is %s', (_, summary, more, problem) => {
  expect(minimumProblem(stateWith([], summary as Partial<Summary>, more))).toBe(problem);
});

const shortage = { extra: { giftLineInventoryStatus: 'shortage' } };
const exchange = (selected: object[], isValid = true) =>
  [
    { id: 3, activityType: 3, isValid, selectMarkGiftSkuInfo: selected },
  ] as unknown as CartRenderData['marketingActivityInfoResultList'];
const giftShort = { extra: { hasSelectedGiftLineInventoryShortage: 'true' } };

// The columns are the line's promotions, the summary, the exchange activities and the expected
// text. In "gifts that ran out" no gift is chosen either, but a shortage of gifts keeps
// `offerQuestion` from calling them unclaimed. The `^` matters: the text for both shortages
// contains the one for exchange goods alone.
test.each([
  ['nothing', {}, {}, undefined, undefined],
  ['gifts of the shop', { groupActivityData: giftPromotion(1) }, {}, undefined, /未领取/],
  ['gifts of a promotion over shops', { crossActivity: giftPromotion(1) }, {}, undefined, /未领取/],
  ['exchange goods', {}, {}, exchange([]), /未领取/],
  ['exchange goods not earned', {}, {}, exchange([], false), undefined],
  [
    'gifts that ran out',
    { groupActivityData: giftPromotion(1) },
    giftShort,
    undefined,
    /^赠品库存不足/,
  ],
  ['exchange goods that ran out', {}, {}, exchange([shortage]), /^换购商品库存不足/],
  ['both out', {}, giftShort, exchange([shortage]), /^赠品和换购商品/],
])('before the order the buyer is asked about %s', (_, promotions, summary, exchanges, text) => {
  const line = { ...lineWith(1), ...promotions };
  const more = { marketingActivityInfoResultList: exchanges };
  const question = offerQuestion(stateWith([line], summary, more));
  if (text) expect(question).toMatch(text);
  else expect(question).toBeUndefined();
});

const handOver = (state: CartState, choice?: SettlementChoice) =>
  toRedirectParams(state, { choice, divisionIds: '1,2,3', user: undefined });

test('gifts of both promotions of a line are ordered, once, and none that has run out', () => {
  // Both lines count for both promotions, yet each gift may appear just once, since `extrasOf`
  // collects promotions by `activityId`. Gift 92 is short and drops out. The lines carry bundle 1,
  // because the shop's promotion comes before the one over shops.
  const inShop = giftPromotion(1, [lineWith(91), lineWith(92, shortage)]);
  const overShops = giftPromotion(2, [lineWith(93)]);
  const promotions = { groupActivityData: inShop, crossActivity: overShops };
  const lines = [1, 2].map((skuId) => ({ ...lineWith(skuId), ...promotions }));
  const { orderLineList, cartLineIds } = handOver(stateWith(lines));
  expect(cartLineIds).toEqual([10, 20]);
  expect(orderLineList.map(({ skuId, bundleId }) => [skuId, bundleId])).toEqual([
    [1, 1],
    [2, 1],
    [91, 1],
    [93, 2],
  ]);
});

test('a kind of goods is ordered alone, and an easy order goes with the regional ones', () => {
  const lines = [lineWith(1, { isNational: true }), lineWith(2), lineWith(3, { checked: false })];
  const state = stateWith(
    lines.map((line) => ({ ...line, cartShop: own })),
    {},
    joined,
  );
  expect(handOver(state, 'nationwide')).toMatchObject({ cartLineIds: [10], zupOrderId: undefined });
  const regional = handOver(state, 'regional');
  expect(regional).toMatchObject({ cartLineIds: [20], zupOrderId: 5 });
  // Sku 7 comes from the easy order: it is among the order lines, but has no cart line whose id
  // could be sent.
  expect(regional.orderLineList.map(({ skuId }) => skuId)).toEqual([2, 7]);

  // Nationwide goods alone need no split, and the easy order doesn't join them.
  const [nationwide] = state.tree.validLines;
  const alone = stateWith(nationwide ? [nationwide] : [], { summaryRealPrice: 100 }, joined);
  expect(handOver(alone)).toMatchObject({ cartLineIds: [10], zupOrderId: undefined });
  // With the easy order's fee it would be 100 + 5000 = 5100.
  expect(payableOf(alone)).toBe(100);
});

test('rows keep the order of the platform, and stay the same where nothing changed', () => {
  const line = (skuId: number) => ({ groupType: 'LINE' as const, cartLine: lineWith(skuId) });
  const promotion = giftPromotion(1, [lineWith(91)]);
  // Each call builds new groups and lines, so rows can only stay the same objects if `keepSame`
  // compares their contents.
  const root = (quantity: number) => ({
    totalLines: 3,
    checkedLines: 3,
    validLines: 3,
    childGroups: [
      {
        groupType: 'VALID' as const,
        childGroups: [
          {
            groupType: 'WAREHOUSE' as const,
            totalLines: 2,
            checkedLines: 2,
            warehouse: own,
            childGroups: [
              { groupType: 'ACTIVITY' as const, promotion, childGroups: [line(1)] },
              { groupType: 'LINE' as const, cartLine: lineWith(2, { quantity }) },
            ],
          },
        ],
      },
      { groupType: 'INVALID' as const, childGroups: [line(3)] },
    ],
  });
  const before = layOut(root(1));
  expect(before.rows.map(({ kind }) => kind).join(' ')).toBe(
    'shop promotion gift line divider line end invalidHeader invalidLine end',
  );
  const after = keepSame(before, layOut(root(5)));
  const changed = after.rows.filter((row, at) => row !== before.rows[at]);
  expect(changed.map(({ id }) => id)).toEqual(['shop  own', 'line 20']);
});
