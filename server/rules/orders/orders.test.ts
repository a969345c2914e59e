/*
 * Runs orders through payment, parcels, refunds, presales, merging and vouchers, and checks
 * statuses, sums in fen, stock, points and cards after the steps. The tests share `state`, which
 * is replaced before each of them, so the helpers read it when they are called. `place` builds an
 * ask, places it and hands back the purchase with its first order; the rules then change that
 * order in place, so a test can go on reading it. Times are passed in where a deadline matters, so
 * no test has to wait.
 */
import { MEMBER, market, OPERATOR, SHOP } from '../../../tests/support/market';
import type { Deal } from '../../data/deals';
import type { PlatformState } from '../../state';
import { checkBooks } from '../books';
import { stockOf } from '../goods/stock';
import { cardBalance, pointsOf } from '../money/balances';
import { cancel, dueFor, pay, refund } from '../money/money';
import { quote } from '../money/quote';
import { catchUp, openTrade, payTrade } from '../trades';
import { receive, ship } from './deliveries';
import { ordersOf, paidFor, statusOf } from './orders';
import { type OrderAsk, PAY_TIME, placeOrder } from './placeOrder';
import { judgeVoucher, mergePurchases, sendVoucher, settleBalance } from './purchases';

let state: PlatformState;
beforeEach(() => {
  state = market();
});
// Runs after the refusals too, so a rule that throws halfway through its changes fails here even
// if its message was right.
afterEach(() => expect(checkBooks(state)).toEqual([]));

/**
 * Object.entries puts integer keys in ascending order, however they were written: `{ 200014: 7, 1:
 * 1 }` asks for SKU 1 first. Each line takes its SKU as its id.
 */
const ask = (goods: Record<number, number>, more: Partial<OrderAsk> = {}): OrderAsk => ({
  buyerId: SHOP,
  operatorId: OPERATOR,
  lines: Object.entries(goods).map(([id, quantity]) => ({ id: +id, skuId: +id, quantity })),
  ...more,
});
/**
 * Returns the first order only. Goods from several warehouses make more orders, which a test has
 * to get with `ordersOf`.
 */
const place = (goods: Record<number, number>, more?: Partial<OrderAsk>) => {
  const purchase = placeOrder(state, ask(goods, more));
  const [order] = ordersOf(state, purchase.id);
  if (!order) throw new Error('no order');
  return { purchase, order };
};
const stock = (skuId: number) => stockOf(state, OPERATOR, skuId);
const online = { channel: 'wechatpay-app' };

test('an order goes from its payment to the last parcel', () => {
  const { purchase, order } = place({ 1: 3, 200016: 2 });
  const states = [statusOf(order)];
  // Records the status after the act, so the list has one more entry than there are steps.
  const step = (act: () => void) => {
    act();
    states.push(statusOf(order));
  };
  step(() => pay(state, purchase.id, online));
  // Sends one of two lines: pieces are still open, hence 302. The next call names no lines and
  // sends the rest, hence 300.
  step(() => ship(state, order.id, {}, [order.lines[0]?.id ?? 0]));
  step(() => ship(state, order.id));
  step(() => receive(state, order.id, [order.parcels[0]?.id ?? 0]));
  step(() => receive(state, order.id));
  expect(states).toEqual([100, 200, 302, 300, 401, 400]);
  // 100 - 3: the goods left the stock when the order was placed, so shipping must not take them
  // again.
  expect(stock(1)).toBe(97);
});

test('a cancelled order gives back its goods, points and gift card', () => {
  const { purchase, order } = place({ 1: 40 }, { points: 300, cardIds: [7001] });
  expect([stock(1), pointsOf(state, SHOP)]).toEqual([60, 300]);
  // 40 pieces at 1000 fen, less 300 points at one fen each and a gift card of 5000, leave 34700.
  expect(dueFor(state, purchase.id)?.amount).toBe(40000 - 300 - 5000);
  cancel(state, purchase.id, 'buyer');
  expect([stock(1), pointsOf(state, SHOP), statusOf(order)]).toEqual([100, 600, 500]);
  expect(() => pay(state, purchase.id, online)).toThrow('订单已关闭');
});

test('refunds piece by piece give back what was paid, to the fen', () => {
  const { purchase, order } = place({ 200014: 7, 1: 1 }, { points: 100 });
  pay(state, purchase.id, online);
  // SKU 1 comes first because `ask` sorts by SKU, so `many` is the line of seven pieces.
  const [other, many] = order.lines;
  const refundOne = () => refund(state, order.id, [{ lineId: many?.id ?? 0, quantity: 1 }]);
  for (let piece = 0; piece < 7; piece++) refundOne();
  // The 100 points needn't divide evenly among the pieces. After seven single refunds exactly the
  // other line's total must remain, so no rounding may be lost or paid twice.
  expect(paidFor(order)).toBe(other?.sums.total);
  expect(refundOne).toThrow('可退');
  refund(state, order.id);
  expect(paidFor(order)).toBe(0);
  expect([statusOf(order), pointsOf(state, SHOP), stock(200014)]).toEqual([505, 600, 100]);
});

test('one rendered order buys once, and not at a price that nobody has read', () => {
  const { purchase } = place({ 1: 2 }, { cacheKey: 'a', read: { total: 2000 } });
  // The same key returns the very same purchase, before anything is quoted.
  expect(placeOrder(state, ask({ 1: 2 }, { cacheKey: 'a' }))).toBe(purchase);
  state.priceChanges.push({ at: 0, operatorId: OPERATOR, skuId: 1, price: 1100 });
  // Needs a new key, as 'a' would return the first purchase. Two pieces now cost 2200, not the
  // 2000 that was read.
  expect(() => place({ 1: 2 }, { cacheKey: 'b', read: { total: 2000 } })).toThrow('有变化');
  expect(() => place({ 1: 99 })).toThrow('仅剩98');
  expect(state.orders).toHaveLength(1);
});

test('a purchase is paid once, however many windows try; the platform learns of it later', () => {
  const { purchase, order } = place({ 1: 2 });
  // Both payments are opened while the purchase is unpaid; once one has succeeded, opening another
  // is refused, as the last line shows.
  const [one, other] = [1, 2].map(() => openTrade(state, purchase.id, online.channel));
  payTrade(state, one?.tradeNo ?? '', 1000);
  expect(() => payTrade(state, other?.tradeNo ?? '', 1100)).toThrow('请勿重复付款');
  expect(() => cancel(state, purchase.id, 'buyer')).toThrow('订单已支付');
  // Paid at 1000 with a delay of 1500, the payment arrives at 2500: one millisecond earlier the
  // order still counts as unpaid, although cancelling it is already refused.
  catchUp(state, 1500, 2499);
  expect(statusOf(order)).toBe(100);
  catchUp(state, 1500, 2500);
  expect(statusOf(order)).toBe(200);
  expect(() => openTrade(state, purchase.id, online.channel)).toThrow('订单已支付');
});

test('an unpaid purchase closes by itself', () => {
  const { purchase, order } = place({ 1: 2 });
  catchUp(state, 0, purchase.expiresAt - 1);
  expect(statusOf(order)).toBe(100);
  // The same moment as `expiresAt`, which already counts as too late.
  catchUp(state, 0, purchase.placedAt + PAY_TIME);
  expect([statusOf(order), stock(1)]).toEqual([500, 100]);
});

test('a presale is paid in two parts, which are its price', () => {
  const { purchase, order } = place({ 200005: 2 }, { points: 300, cardIds: [7001] });
  const parts = [0, 1].map(() => {
    // Must be read before `pay`, after which the next part is due. The parts are 6000 and 14000 of
    // 20000: neither the points nor the card lowers them.
    const due = dueFor(state, purchase.id);
    pay(state, purchase.id, online);
    return [due?.amount, statusOf(order)];
  });
  expect(parts).toEqual([
    [6000, 201],
    [14000, 200],
  ]);
  refund(state, order.id);
  expect(paidFor(order)).toBe(0);
});

test('a presale is ordered alone: its rest would ask for the other goods again', () => {
  expect(() => place({ 200005: 2, 1: 4 })).toThrow('需要单独下单');
});

test('an order has the reductions that its buyer has read, not others of the same worth', () => {
  const { sums } = quote(state, ask({ 1: 40 }, { points: 300 }));
  // Both versions come to 39700, so comparing totals alone would let this pass; `placeOrder`
  // compares each sum that was read.
  expect(() => place({ 1: 40 }, { read: { ...sums, points: 0, cards: 300 } })).toThrow('有变化');
});

test('what has left the cart is not ordered from it a second time', () => {
  const line = { id: 7, userId: SHOP, operatorId: OPERATOR, skuId: 1, quantity: 2, isTicked: true };
  state.cart.push(line);
  place({ 1: 2 }, { cartLineIds: [7], cacheKey: 'one phone' });
  expect(() => place({ 1: 2 }, { cartLineIds: [7], cacheKey: 'another' })).toThrow('可能已经下单');
});

test('a coupon lowers the rest of a presale', () => {
  state.coupons = [{ id: 1, userId: SHOP, couponId: 9101, claimedAt: 0 }];
  const { purchase, order } = place({ 200005: 2 });
  pay(state, purchase.id, online);
  // With no choice made, the best coupon is taken: 14000 - 1000. The choice can be changed until
  // the rest is paid.
  settleBalance(state, purchase.id, {});
  expect(dueFor(state, purchase.id)?.amount).toBe(13000);
  settleBalance(state, purchase.id, { areaCoupon: 'none' });
  expect(dueFor(state, purchase.id)?.amount).toBe(14000);
  // The 1 is the id of the buyer's own coupon, not its `couponId` 9101.
  settleBalance(state, purchase.id, { areaCoupon: 1 });
  pay(state, purchase.id, online);
  expect(paidFor(order)).toBe(19000);
  expect(() => settleBalance(state, purchase.id, {})).toThrow('尾款');
});

test('merged purchases are paid together', () => {
  const [one, other] = [place({ 1: 2 }), place({ 2: 1 })];
  const merged = mergePurchases(state, SHOP, [one.purchase.id, other.purchase.id]);
  // 2000 and 3333. From here on the sum is due for the merged purchase, and no longer for its
  // parts.
  expect(dueFor(state, merged.id)?.amount).toBe(5333);
  expect(dueFor(state, one.purchase.id)).toBeUndefined();
  pay(state, merged.id, online);
  expect([one, other].map(({ order }) => statusOf(order))).toEqual([200, 200]);
});

test('a refused voucher can be sent again; a passed one pays', () => {
  const { purchase, order } = place({ 1: 2 }, { payType: 'OFFLINE_PAY' });
  sendVoucher(state, purchase.id, ['/pictures/voucher.svg']);
  judgeVoucher(state, purchase.id, false, '金额不符');
  expect(statusOf(order)).toBe(100);
  sendVoucher(state, purchase.id, ['/pictures/voucher.svg']);
  judgeVoucher(state, purchase.id, true);
  expect(statusOf(order)).toBe(200);
});

test('a voucher under review keeps a purchase open', () => {
  const { purchase, order } = place({ 1: 2 }, { payType: 'OFFLINE_PAY' });
  sendVoucher(state, purchase.id, ['/pictures/voucher.svg']);
  // Past the deadline, an order without a voucher would have status 500 here.
  catchUp(state, 0, purchase.expiresAt + 1);
  expect(statusOf(order)).toBe(100);
});

// The acts are functions because the table is built before `beforeEach` has set `state`.
test.each<[string, () => unknown, string]>([
  [
    'an address of somebody else',
    () => place({ 1: 1 }, { buyerId: MEMBER, addressId: 3001 }),
    '收货地址',
  ],
  ['an easy order that is none', () => place({ 1: 1 }, { easyOrderId: 500001 }), '待补单'],
  ['nationwide goods among others', () => place({ 1: 1, 200019: 1 }), '分开结算'],
  ['goods below what a shop sends', () => place({ 2000011: 6 }), '还差8元起送'],
  ['a refund before a payment', () => refund(state, place({ 1: 1 }).order.id), '尚未支付'],
])('refuses %s, and changes nothing', (_, act, message) => {
  const before = state.stockMoves.length;
  expect(act).toThrow(message);
  // The last case has to place an order before its refund can be refused, and that order moves
  // stock once.
  expect(state.stockMoves.length - before).toBe(message === '尚未支付' ? 1 : 0);
});

test('who pays on delivery pays each order with its last parcel', () => {
  const { purchase, order } = place({ 1: 2, 200017: 1 }, { payType: 'COD' });
  // The payment is still due, but `statusOf` passes over this for COD, so the order can be
  // shipped.
  expect(statusOf(order)).toBe(200);
  ship(state, order.id);
  receive(state, order.id);
  expect(statusOf(order)).toBe(400);
  // The goods come from two warehouses. Only the first order was received, so only its 2000 is
  // paid.
  expect(ordersOf(state, purchase.id).map(paidFor)).toEqual([2000, 0]);
});

const [TIMED, GROUP, EXCHANGE] = [1, 2, 3];
const now = { startsIn: -1000, endsIn: 60_000 };
/**
 * Orders below have 1 to 9 pieces a line, so they fall on both sides of the level from 5 pieces
 * and the quota of 5.
 */
const deals: Deal[] = [
  {
    id: TIMED,
    ...now,
    kind: 'timedDeal',
    name: '定时约惠',
    offers: { 1: { price: 900, levels: [{ from: 5, price: 777 }], soldBefore: 2 } },
  },
  { id: GROUP, kind: 'groupBuy', ...now, name: '拼团', offers: { 1: { price: 850 } }, size: 3 },
  {
    id: EXCHANGE,
    ...now,
    kind: 'exchange',
    label: '换购',
    skuIds: [1, 2],
    quantity: 4,
    prices: { 200021: 99 },
  },
  {
    id: 4,
    ...now,
    kind: 'priceCut',
    name: '限时特惠',
    prices: { 2: 2999 },
    quotas: { 2: { pieces: 5 } },
  },
];

test('what was read is what is paid and can come back, however an order is mixed', () => {
  // A fixed seed gives the same 60 orders in each run, so a failure can be repeated. Adding,
  // removing or moving a `pick` changes the orders that follow.
  let seed = 7;
  const pick = (below: number) => {
    // The product stays below 2^53, so it is exact. The modulus is prime, so the seed can't become
    // 0 and get stuck there.
    seed = (seed * 16807) % 2147483647;
    return seed % below;
  };
  for (let round = 0; round < 60; round++) {
    // `afterEach` sees only the last round's state, which is why the books are also checked inside
    // the loop.
    state = market();
    state.coupons = [9101, 9102].map((id) => ({ id, userId: SHOP, couponId: id, claimedAt: 0 }));
    state.deals.push(...deals);
    const goods = [1, 2, 200014, 200016, 200017].filter(() => pick(3));
    // Timed deals and group buys can only be ordered alone.
    const dealId = [undefined, undefined, TIMED, GROUP][pick(4)];
    // SKU 1 is in each order, and twice if `goods` has it too, so two lines of one SKU are
    // covered. Ids are positions, at most 5, and stay clear of the extras' 90 to 92.
    const lines = (dealId ? [1] : [...goods, 1]).map((skuId, id) => ({
      id,
      skuId,
      quantity: 1 + pick(9),
      dealId,
    }));
    const extras = dealId
      ? []
      : [
          { id: 90, skuId: 200020, quantity: 1, giftOf: 9002 },
          { id: 91, skuId: 200023, quantity: 1, exchangeOf: 9004 },
          { id: 92, skuId: 200021, quantity: 1, exchangeOf: EXCHANGE },
        ];
    // Up to 699 points are asked for, though the shop has 600, so the quote must also cope with
    // too many.
    const mixed: OrderAsk = {
      buyerId: pick(4) ? SHOP : MEMBER,
      operatorId: OPERATOR,
      lines: [...lines, ...extras.filter(() => pick(2))].map((line) => ({
        ...line,
        promotionId: pick(2) ? 9002 : undefined,
      })),
      points: pick(700),
      cardIds: pick(2) ? [7001] : [],
    };
    const { total } = quote(state, mixed).sums;
    const purchase = placeOrder(state, { ...mixed, read: { total } });
    // Nothing is due if points and cards pay for everything.
    expect(dueFor(state, purchase.id)?.amount ?? 0).toBe(total);
    // An order that costs nothing was already paid by `placeOrder`.
    if (total) pay(state, purchase.id, online);
    expect(checkBooks(state)).toEqual([]);

    const orders = ordersOf(state, purchase.id);
    for (const order of orders) {
      const [line] = order.lines;
      if (line) refund(state, order.id, [{ lineId: line.id, quantity: 1 }]);
      // If the order had a single piece, the first refund has already closed it.
      if (!order.closed) refund(state, order.id);
    }
    expect(orders.map(paidFor)).toEqual(orders.map(() => 0));
    expect(cardBalance(state, 7001)).toBe(5000);
    // SKU 1 was in the order, so 100 shows that its pieces came back.
    expect([pointsOf(state, SHOP), stock(1)]).toEqual([600, 100]);
  }
});
