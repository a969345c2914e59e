/*
 * Plays deals through from ordering to refund and checks that what their pages show is what buyers
 * are charged. Before each test, a newly seeded state replaces the shared one; after it, the books
 * must balance. Tests move time in two ways: they shift a deal's start or end around the present,
 * or hand the settling step a later moment. Orders go through the real placing, paying and
 * refunding rules, so the order of those calls decides who gets a price, a quota or a place in a
 * team.
 */
import type { Deal } from '../../data/deals';
import { startState } from '../../seeds';
import type { PlatformState } from '../../state';
import type { Order } from '../../state/orders';
import { checkBooks } from '../books';
import { renderCart } from '../carts/cartRender';
import { addToCart } from '../carts/carts';
import { linePricer } from '../carts/lines';
import { cardMaker, isForSale, skuPricer } from '../goods/cards';
import { dynamicRender } from '../goods/items';
import { search } from '../goods/search';
import { dueFor, pay, refund } from '../money/money';
import { ship } from '../orders/deliveries';
import { drawOrder } from '../orders/orderRecords';
import { ordersOf, paidFor } from '../orders/orders';
import { placeOrder } from '../orders/placeOrder';
import { catchUp, openTrade, payTrade } from '../trades';
import {
  type DealView,
  drawBuyNow,
  drawGroupGoods,
  drawSaleGoods,
  drawTeamwork,
  drawTimedGoods,
  findOffer,
  offeredNow,
} from './dealPages';
import { dealOf, isGroupDeal, moveDeal } from './deals';
import { openTeams, teamOf } from './teams';

const BUYER = 20014;
const OPERATOR = 1004;
const buying = { buyerId: BUYER, operatorId: OPERATOR };
/**
 * Without a choice, the best usable coupon would be taken by itself. Refusing both kinds leaves
 * the deals as the only reason for a lower total.
 */
const none = { areaCoupon: 'none', platformCoupon: 'none' } as const;
const online = { channel: 'wechatpay-app' };
const HOUR = 3_600_000;

let state: PlatformState;
beforeEach(() => {
  state = startState('guest');
});
// Also holds for tests that edit the state by hand: whatever they leave behind must still add up.
afterEach(() => expect(checkBooks(state)).toEqual([]));

/**
 * Takes the time anew at each call, so ask for a new view after moving a deal instead of keeping
 * an old one.
 */
const view = (): DealView => ({ state, buying, origin: '', now: Date.now() });
/**
 * A wrong id or kind stops the test here, not in a later expectation. The cast is needed because
 * comparing with a generic kind doesn't narrow the type.
 */
const find = <Kind extends Deal['kind']>(id: number, kind: Kind) => {
  const deal = dealOf(state, id);
  if (deal?.kind !== kind) throw new Error(`no ${kind} ${id}`);
  return deal as Extract<Deal, { kind: Kind }>;
};
const findGroup = (id: number) => {
  const deal = dealOf(state, id);
  if (!isGroupDeal(deal)) throw new Error(`no group deal ${id}`);
  return deal;
};
/**
 * Orders a single line and returns the first order of the purchase. `more` is spread last, so it
 * can replace the buyer as well as add a team.
 */
const place = (skuId: number, quantity: number, dealId?: number, more = {}) => {
  const lines = [{ id: 1, skuId, quantity, dealId }];
  const purchase = placeOrder(state, { ...buying, authId: 1, ...none, lines, ...more });
  return ordersOf(state, purchase.id)[0] as Order;
};

type Case = [
  what: string,
  dealId: number,
  skuId: number,
  /** Whether these goods can only be ordered through the deal. */
  isOwn: boolean,
  /** The price of a piece as the deal's page shows it. */
  shown: () => (number | null | undefined)[],
];

// The last entry of each case is a function because this table is built before any state exists,
// and because prices may only be read once the test has started the deal.
test.each<Case>([
  [
    'a goods activity',
    91401,
    100701,
    false,
    () => {
      const goods = state.goods.get(100701);
      return [goods && cardMaker(state, buying, 'http://localhost')(goods).lowPrice];
    },
  ],
  [
    'a sale period',
    91406,
    100401,
    false,
    () => {
      const rows = drawSaleGoods(view(), find(91406, 'priceCut'));
      return [rows.find(({ itemId }) => itemId === 100401)?.minPrice];
    },
  ],
  [
    'a timed deal',
    91404,
    100601,
    true,
    () => {
      // Two views show this price, the list and the box for buying now. Both are returned so that
      // the test can hold them against each other.
      const deal = findGroup(91404);
      const offer = findOffer(view(), deal, 100601);
      return [
        drawTimedGoods(view(), deal).find(({ skuId }) => skuId === 100601)?.price,
        offer && drawBuyNow(view(), deal, offer).price,
      ];
    },
  ],
  [
    'a group buy',
    91405,
    100304,
    true,
    () => {
      const deal = findGroup(91405);
      const offer = findOffer(view(), deal, 100304);
      return [
        drawGroupGoods(view(), deal).find(({ skuId }) => skuId === 100304)?.teamworkPrice,
        offer && drawTeamwork(view(), deal, offer).price,
      ];
    },
  ],
])(
  'the page of %s shows the price that cart, confirmation, cashier and order ask',
  (_, dealId, skuId, isOwn, shown) => {
    // The same number serves as the id of the goods and of the SKU ordered. If there were no
    // listing, this would be 0 and the check for a lower deal price below would fail.
    const normal = state.goods.get(skuId)?.skus[0]?.listings[OPERATOR]?.price ?? 0;
    // Only goods tied to a deal name it in their order; the others must get the reduced price
    // without being told of it.
    const order = () => place(skuId, 2, isOwn ? dealId : undefined);

    // The deal begins in a minute. Ordering through it is refused with the same words as after its
    // end, while goods that are sold anyway still cost the normal price.
    moveDeal(state, dealId, { startsIn: 60_000 });
    if (isOwn) expect(order).toThrow('活动已结束');
    else expect(order().sums.total).toBe(2 * normal);

    moveDeal(state, dealId, { startsIn: -1 });
    const prices = shown();
    const price = prices[0] ?? 0;
    // A price that is missing became 0 above and so can't equal itself here: a page without the
    // goods fails instead of passing unnoticed.
    expect(prices).toEqual(prices.map(() => price));
    expect(price).toBeLessThan(normal);
    if (!isOwn) {
      addToCart(state, buying, [{ skuId, quantity: 2 }]);
      expect(renderCart(state, buying, '').cartSummary?.summaryRealPrice).toBe(2 * price);
    }
    const placed = order();
    expect(dueFor(state, placed.purchaseId)?.amount).toBe(2 * price + placed.sums.freight);
    expect(drawOrder(state, placed, '').order.paidFee).toBe(2 * price + placed.sums.freight);

    // The end is exclusive: a deal that ends now is already over.
    moveDeal(state, dealId, { endsIn: 0 });
    // Each call places another order, so the two sums come from two equal orders.
    if (isOwn) expect(order).toThrow('活动已结束');
    else expect(order().sums.original - order().sums.cuts).toBe(2 * normal);
    // The order placed while the deal ran keeps its price after the end.
    expect(dueFor(state, placed.purchaseId)?.amount).toBe(2 * price + placed.sums.freight);
  },
);

test('exchange goods cost what their page says, for whom and as often as it says', () => {
  const exchange = find(91403, 'exchange');
  const [main = 0] = exchange.skuIds;
  const page = () => renderCart(state, buying, '', 91403).marketingActivityInfoResultList?.[0];
  const order = (quantity: number) => {
    const lines = [
      { id: 1, skuId: main, quantity },
      { id: 2, skuId: 100430, quantity: 1, exchangeOf: 91403 },
    ];
    const purchase = placeOrder(state, { ...buying, ...none, lines });
    // Undefined when the exchange line was left out of the order, which is how the test sees that
    // the exchange was not granted.
    return ordersOf(state, purchase.id)[0]?.lines.find(({ exchangeOf }) => exchangeOf)?.sums.total;
  };
  expect(page()).toMatchObject({ flowingStatus: 1, isValid: false, isNewUser: false });
  // With too few goods, the exchange purchase stays locked, and its goods are not ordered.
  expect(order(8)).toBeUndefined();
  const price = page()?.markGiftSkuInfo?.find(({ skuId }) => skuId === 100430)?.switchPrice;
  // Three exchanges use up the limit. The earlier order of 8 pieces got no exchange goods and
  // doesn't count towards it.
  expect([order(10), order(10), order(10)]).toEqual([price, price, price]);
  expect(page()).toMatchObject({ isReachedLimitCount: true });
  expect(order(10)).toBeUndefined();

  const newcomers = renderCart(state, buying, '', 91402).marketingActivityInfoResultList?.[0];
  expect(newcomers).toMatchObject({ activityType: 2, isNewUser: false });
  // The buyer counted as an old customer even before this test ordered anything, so the seeded
  // history has to go too.
  state.orders = [];
  state.claims = [];
  expect(page()).toMatchObject({ isNewUser: true });
});

test('a timed deal gets cheaper with what is paid, not with what is ordered', () => {
  const deal = findGroup(91404);
  // 4 pieces count as sold before. The order of 6 brings that to 10, just enough for the lower
  // price, but only once it is paid.
  deal.offers = { 100601: { price: 900, levels: [{ from: 10, price: 800 }], soldBefore: 4 } };
  const row = () => drawTimedGoods(view(), deal)[0];
  const first = place(100601, 6, 91404);
  expect(row()).toMatchObject({ price: 900, salesVolume: 4 });
  pay(state, first.purchaseId, online);
  expect(row()).toMatchObject({ price: 800, salesVolume: 10 });
  expect(place(100601, 1, 91404).sums.original).toBe(800);
  // The 6 pieces were bought at 900 and now cost 800, so 6 × 100 = 600 is due back. The unpaid
  // order just placed adds nothing to the 10 sold.
  expect(drawOrder(state, first, '').orderLines[0]).toMatchObject({ sales: 10, refundAmount: 600 });
  const lineId = first.lines[0]?.id ?? 0;
  // One piece returned leaves 9 sold, below the level of 10, so the price rises again.
  refund(state, first.id, [{ lineId, quantity: 1 }]);
  expect(row()).toMatchObject({ price: 900, salesVolume: 9 });
  expect(drawOrder(state, first, '').order.isEffective).toBe(1);
  // An order whose goods are all refunded no longer waits for the deal's end.
  refund(state, first.id);
  expect(drawOrder(state, first, '').order.isEffective).toBe(0);
});

test('who bought a timed deal early gets the difference back once it is over, and once only', () => {
  const deal = findGroup(91404);
  deal.offers = { 100601: { price: 900, levels: [{ from: 10, price: 800 }], soldBefore: 4 } };
  const order = place(100601, 6, 91404);
  pay(state, order.purchaseId, online);
  // While the deal runs, its price may still change, so nothing is paid back yet.
  catchUp(state, 0);
  expect(paidFor(order)).toBe(order.sums.total);
  moveDeal(state, 91404, { endsIn: -1 });
  // Run twice on purpose: the first run refunds 600 with a money move of 0 pieces, and that move
  // keeps the second from refunding again.
  catchUp(state, 0);
  catchUp(state, 0);
  expect(paidFor(order)).toBe(order.sums.total - 600);
  // Returning everything now pays back only what is left after the 600, down to exactly 0.
  refund(state, order.id);
  expect(paidFor(order)).toBe(0);
});

test('a sale period sells out: what is above its quota costs the normal price', () => {
  const cut = find(91406, 'priceCut');
  cut.quotas = { 100401: { pieces: 10, soldBefore: 7 } };
  const row = () => drawSaleGoods(view(), cut).find(({ itemId }) => itemId === 100401);
  // Read before ordering, because the row shows the normal price once the quota is gone.
  const price = row()?.minPrice ?? 0;
  expect(row()).toMatchObject({ residueCount: 3, orderGoodsCount: 7, totalCount: 10 });
  const inCart = linePricer(state, { buyerId: BUYER, operatorId: OPERATOR });
  expect(inCart({ id: 1, skuId: 100401, quantity: 5 }).cut?.limit).toMatchObject({ pieces: 3 });
  // Of 5 pieces, 3 still fit the quota of 10 and 2 cost the normal price. The order is never paid:
  // unlike the sales of a timed deal, a quota is used up by ordering.
  const { sums } = place(100401, 5);
  const normal = state.goods.get(100401)?.skus[0]?.listings[OPERATOR]?.price ?? 0;
  expect(sums.original - sums.cuts).toBe(3 * price + 2 * normal);
  expect(row()).toMatchObject({ residueCount: 0, minPrice: normal });
});

test('paying takes a shop into a team; full ones are closed, failed ones begin anew', () => {
  const deal = findGroup(91405);
  const open = (buyerId = BUYER) => openTeams(state, deal, 100301, buyerId);
  const [team] = open();
  if (!team) throw new Error('no team');
  expect([open().length, team.missing]).toEqual([8, 1]);

  const order = place(100301, 2, 91405, { teamId: team.id });
  // An unpaid order takes no place, so the team is still open and a second buyer can order for the
  // same last place.
  expect(open()).toHaveLength(8);
  // Another buyer pays first: whoever pays for a full team starts one of his own.
  const other = place(100301, 2, 91405, { teamId: team.id, buyerId: 20008 });
  pay(state, order.purchaseId, online);
  expect(teamOf(state, order)).toMatchObject({ id: team.id, missing: 0, status: 1 });
  pay(state, other.purchaseId, online);
  // He is the first of a new team and 2 are missing: teams for these goods have three members.
  expect(teamOf(state, other)).toMatchObject({ missing: 2, status: 0 });
  expect(other.teamId).not.toBe(team.id);
  expect(() => place(100301, 2, 91405, { teamId: team.id, buyerId: 20008 })).toThrow('满员');

  // Buyers can't join their own team, or one for other goods.
  expect(open(20008).some(({ id }) => id === other.teamId)).toBe(false);
  expect(() => place(100301, 2, 91405, { teamId: other.teamId, buyerId: 20008 })).toThrow('已在');
  // For other goods the team isn't refused but passed over.
  expect(place(100303, 6, 91405, { teamId: other.teamId }).teamId).not.toBe(other.teamId);

  // Once his team has run out, the same request that was refused above is accepted and leads to
  // another team.
  const ended = state.teams.find(({ id }) => id === other.teamId);
  if (ended) ended.endsAt = Date.now() - 1;
  const again = place(100301, 2, 91405, { teamId: other.teamId, buyerId: 20008 });
  expect(again.teamId).not.toBe(other.teamId);
});

test('a group buy takes no money for a full team or after its end; what comes late comes back', () => {
  const [team] = openTeams(state, findGroup(91405), 100301, BUYER);
  const join = (buyerId: number) => place(100301, 2, 91405, { teamId: team?.id, buyerId });
  // All three order while one place is free; who gets it is decided by paying.
  const [first, late, slow] = [join(20008), join(20009), join(BUYER)];
  const open = ({ purchaseId }: Order) => openTrade(state, purchaseId, online.channel);
  // This trade is opened before the team fills up, so its payment can still arrive after the
  // deal's end.
  const underWay = open(late);
  pay(state, first.purchaseId, online);
  expect(() => open(slow)).toThrow('满员');

  moveDeal(state, 91405, { endsIn: -1 });
  expect(() => open(slow)).toThrow('活动已结束');
  payTrade(state, underWay.tradeNo);
  catchUp(state, 0);
  expect([first, late].map((order) => teamOf(state, order)?.status)).toEqual([1, 2]);
  expect(() => ship(state, late.id)).toThrow('不能发货');
  // The hour until the refund counts from the later of the team's end and the payment. Half of it
  // is too early; a millisecond past it is enough.
  catchUp(state, 0, Date.now() + HOUR / 2);
  expect(paidFor(late)).toBe(late.sums.total);
  catchUp(state, 0, Date.now() + HOUR + 1);
  expect([first, late].map(paidFor)).toEqual([first.sums.total, 0]);
  ship(state, first.id);
});

test('a team ends with its deal; one that was complete stays so when a shop leaves it', () => {
  const begin = (buyerId: number, teamId?: number) => {
    const order = place(100303, 6, 91405, { buyerId, teamId });
    pay(state, order.purchaseId, online);
    return order;
  };
  const alone = begin(20009);
  const first = begin(BUYER);
  const [leaving, last] = [begin(20008, first.teamId), begin(20001, first.teamId)];
  // The deal now ends before its teams would, and both the open and the complete team must show
  // that earlier end.
  moveDeal(state, 91405, { endsIn: HOUR });
  const { endTime, teamworkStatus } = drawOrder(state, alone, '').order;
  expect([teamworkStatus, endTime]).toEqual([0, drawOrder(state, first, '').order.endTime]);
  expect(endTime).toBeLessThanOrEqual(Date.now() + HOUR);

  refund(state, leaving.id);
  // One hour to the deal's end and one more until the refund: three hours are past both.
  catchUp(state, 0, Date.now() + 3 * HOUR);
  const orders = [alone, first, last];
  expect(orders.map(paidFor)).toEqual([0, first.sums.total, last.sums.total]);
});

test('an operator’s own deal goes before the platform’s, also when it is over', () => {
  const ids = () =>
    ['timedDeal', 'groupBuy'].map((kind) => offeredNow(view(), kind as 'timedDeal')?.id);
  expect(ids()).toEqual([91404, 91405]);
  moveDeal(state, 91404, { endsIn: 0 });
  expect(ids()).toEqual([91404, 91405]);
  // Only when the operator's deal is gone altogether does the platform's take its place.
  state.deals = state.deals.filter(({ id }) => id !== 91404);
  expect(ids()).toEqual([9021, 91405]);
});

test('a deal that nobody knows has no goods', () => {
  // An unknown key must find nothing, not drop the filter and return all goods.
  const found = (key: string) => search(state, { marketingActivityKey: key }, buying, '').found;
  expect(found('91401')).toHaveLength(20);
  expect(found('gone')).toEqual([]);
});

test('the page of goods opens with the SKU whose price their card shows', () => {
  const draw = cardMaker(state, buying, 'http://localhost');
  // Goods with one SKU couldn't open with the wrong one, so they would prove nothing.
  const several = [...state.goods.values()].filter(
    (goods) => isForSale(goods, OPERATOR) && goods.skus.length > 1,
  );
  expect(several.length).toBeGreaterThan(1);
  for (const goods of several) {
    const opened = dynamicRender(state, goods, buying)?.selectedSkuId;
    const sku = skuPricer(state, buying)(goods).find((each) => each.sku.id === opened);
    // The id is compared along with the price only so that a failure names the goods.
    expect([goods.id, sku?.line.price]).toEqual([goods.id, draw(goods).lowPrice]);
  }
});
