/*
 * Checks the sales figures against seeded states, from single orders up to the answers of the
 * supplier's hub. The first four tests call the rules directly on a state from `startState`; the
 * last sends requests through `createPlatform`, one platform per visitor. Each test builds its own
 * state, because paying, shipping and refunding change it in place. Expected counts and amounts
 * come from the seeds, so a change there can break them. Money is in fen.
 */
import { providers } from '../../data/operators';
import { createPlatform } from '../../platform';
import { startState } from '../../seeds';
import type { PlatformState } from '../../state';
import { checkBooks } from '../books';
import { pay, refund } from '../money/money';
import { ship } from '../orders/deliveries';
import { ordersOf, paidFor } from '../orders/orders';
import { placeOrder } from '../orders/placeOrder';
import { catchUp } from '../trades';
import { figuresOf, sales } from './sales';

const LVYUAN = 20005;
const sum = (amounts: number[]) => amounts.reduce((all, amount) => all + amount, 0);
/**
 * Flattens the result, since one purchase can be split into several orders.
 */
const placed = (state: PlatformState, ...ask: Parameters<typeof placeOrder>[1][]) =>
  ask.flatMap((each) => ordersOf(state, placeOrder(state, each).id));

test('the history of sales keeps the books true, and every paid order is in the figures', () => {
  const state = startState('guest', { hasHistory: true });
  expect(checkBooks(state)).toEqual([]);
  const all = sales(state);

  // With a deposit, the first money move is only that deposit, so it takes a second one to count
  // as paid.
  const paidOrders = state.orders.filter(
    ({ moneyMoves, deposit }) => moneyMoves.length > (deposit === undefined ? 0 : 1),
  );
  const left = all.map(({ paid, refunded }) => paid - refunded.amount);
  const freight = paidOrders.map(({ closed, sums }) => (closed ? 0 : sums.freight));
  // Sales hold goods only, so freight is added back before comparing with what the orders took in;
  // closed orders add none.
  expect(sum(left) + sum(freight)).toBe(sum(paidOrders.map(paidFor)));
  expect(figuresOf(all).orderCount).toBe(paidOrders.length);

  const today = new Date().setHours(0, 0, 0, 0);
  const own = all.filter(({ vendorId }) => vendorId === LVYUAN);
  expect(new Set(all.map(({ provider }) => provider.sellerId)).size).toBe(25);
  expect(new Set(providers.map(({ location }) => location.provinceId)).size).toBe(17);
  // `getMonth` ignores the year, so 12 means that each calendar month has a sale.
  expect(new Set(own.map(({ paidAt }) => new Date(paidAt).getMonth())).size).toBe(12);
  expect(own.some(({ paidAt }) => paidAt >= today)).toBe(true);
  const juice = own.filter(({ goods, provider }) => goods.id + provider.sellerId === 200001 + 1001);
  expect(new Set(juice.map(({ order }) => order.authId)).size).toBe(120);

  // Copied first, because `catchUp` changes orders in place. With a delay of 0 it would book any
  // waiting payment at once, so equality shows that the history leaves nothing to book or cancel.
  const orders = structuredClone(state.orders);
  catchUp(state, 0);
  expect(state.orders).toEqual(orders);
});

test('a sale counts once it is paid, at its price before deals; refunds stand beside it', () => {
  const state = startState('guest');
  const before = sales(state).length;
  const ask = {
    buyerId: 20001,
    operatorId: 1001,
    lines: [{ id: 1, skuId: 2000011, quantity: 12 }],
  };
  const [order] = placed(state, { ...ask, points: 500, areaCoupon: 'none' });
  if (!order) throw new Error('no order');
  // Placed but unpaid, the order adds no sale.
  expect(sales(state)).toHaveLength(before);

  pay(state, order.purchaseId, { channel: 'adapay-alipay-app' });
  // A function, because `sales` builds its list anew on each call: a stored sale would miss the
  // later refund.
  const sale = () => sales(state).find((each) => each.order === order);
  // 12 pieces at 1200 make 14400; the 500 points lower only `paid`, to 13900.
  expect(sale()).toMatchObject({
    vendorId: LVYUAN,
    pieces: 12,
    amount: 14400,
    paid: 13900,
    refunded: { pieces: 0, amount: 0 },
  });

  ship(state, order.id);
  refund(state, order.id, [{ lineId: order.lines[0]?.id ?? 0, quantity: 3 }]);
  // The refund follows what was paid, not the price: 13900 × 3 / 12 = 3475. `amount` stays.
  expect(sale()).toMatchObject({ amount: 14400, refunded: { pieces: 3, amount: 3475 } });
});

test('of a presale the deposit alone is no sale yet', () => {
  const state = startState('guest');
  const saleOf = (id: number) => sales(state).find(({ order }) => order.id === id);
  expect(saleOf(500008)).toBeUndefined();
  // Here `paid` equals the full price, not just one instalment.
  expect(saleOf(500009)).toMatchObject({ pieces: 1, amount: 10000, paid: 10000 });
});

test('operators who keep a supplier’s goods send them from their own warehouse', () => {
  const state = startState('guest');
  const lines = [{ id: 1, skuId: 100120, quantity: 2 }];
  const codes = [1002, 1004].map(
    (operatorId) => placed(state, { buyerId: 20008, operatorId, lines })[0]?.warehouseCode,
  );
  // Operator 1004's code ends in the supplier's id, 20005; operator 1002's has only his own.
  expect(codes).toEqual(['W1002', 'W1004-20005']);
});

test('the supplier’s hub: his own figures, his own papers', async () => {
  const platforms = {
    supplier: createPlatform('supplier', { hasHistory: true }),
    'certified shop': createPlatform('certified shop'),
  };
  // Hands the request straight to the platform's handler, so no server has to listen. A body makes
  // it a POST.
  const ask = async (visitor: keyof typeof platforms, path: string, body?: object) => {
    const request = new Request(`http://localhost/vendor/api${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    return (await platforms[visitor].handle(request)).json();
  };
  const { affiliations } = (await ask('supplier', '/user/web/current-user')).data;
  const shop = `/item/shop/single/${affiliations[0].shopId}`;
  expect((await ask('supplier', shop)).data).toMatchObject({ businessMode: 1, name: '绿源' });
  // Another visitor can read the same shop, but gets no `tin`.
  expect((await ask('certified shop', shop)).data).not.toHaveProperty('tin');

  const group = '/trade/order/vendor/cockpit/sales/group/0';
  // Wide enough to hold all seeded sales, whatever day the test runs.
  const year = { startTime: '2020-01-01 00:00:00', endTime: '2099-01-01 23:59:59' };
  const figures = async (areaId: number) =>
    (await ask('supplier', group, { ...year, areaIdList: [areaId] })).data.data[0];
  const [country, beijing, sichuan] = [
    await figures(1),
    await figures(110000),
    await figures(510000),
  ];
  // Strictly greater, so there must also be sales outside these two provinces.
  expect(country.salesAmount).toBeGreaterThan(beijing.salesAmount + sichuan.salesAmount);
  expect(beijing.orderCount).toBeGreaterThan(sichuan.orderCount);
  expect((await ask('certified shop', group, year)).success).toBe(false);

  const { data } = await ask(
    'supplier',
    '/trade/order/vendor/cockpit/sales/statistic/terminalCoverage',
  );
  const { coverageCompleted, coverageTotal, storeTypeCoverages } = data;
  expect(coverageCompleted).toBeLessThan(coverageTotal);
  // Every shop must fall under exactly one type: a shop whose type is not listed would make this
  // sum too small.
  expect(sum(storeTypeCoverages.map((type: typeof data) => type.coverageTotal))).toBe(
    coverageTotal,
  );
});
