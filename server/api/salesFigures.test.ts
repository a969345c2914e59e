/*
 * Checks the sales reports against sums added up straight from the orders of one platform. Each
 * request goes directly to platform.handle, and the answers are compared with paidTo, which works
 * from money moves instead of the rules behind the reports. The tests share one state and change
 * it: the second refunds part of an order, and the last takes away a right that the second needs
 * for its management pages, so their order matters.
 */
import { createPlatform } from '../platform';
import { refund } from '../rules/money/money';
import { customersOf, teamOf } from '../rules/people/salesmen';
import { monthAt } from '../rules/suppliers/salesFigures';
import type { Account } from '../state/people';

const platform = createPlatform('salesman', { hasHistory: true });
const { state } = platform;
const personOf = (wanted: number) => state.accounts.find(({ id }) => id === wanted) as Account;
/**
 * Has to be the account that the requests are signed in as, since the answers are compared with
 * his customers' orders.
 */
const leader = personOf(20006);
const team = [leader, ...teamOf(state, leader)];

async function ask(path: string, query: Record<string, string | number> = {}) {
  const address = new URL(`http://localhost/api/trade/${path}`);
  for (const [key, value] of Object.entries(query)) address.searchParams.set(key, String(value));
  return (await platform.handle(new Request(address))).json();
}
/**
 * The large page size keeps the rows on one page; sums over the rows would miss those on a later
 * page.
 */
const report = async (path: string, query: object) =>
  (await ask(`web/salerreport/${path}`, { pageSize: 999, ...query })).data;
const management = async (path: string, query = {}) =>
  (await ask(`saleman/management/${path}`, { pageSize: 999, ...query })).data;
const sumOf = (rows: { money: number }[]) => rows.reduce((sum, { money }) => sum + money, 0);

/** The money paid for orders, less their freight, added up directly from the money moves. */
function paidTo(salesmen: Account[], from = 0, until = Infinity) {
  // Orders are picked by membership in this set, so a customer shared by two salesmen doesn't
  // count twice.
  const shops = new Set(
    salesmen.flatMap((each) => customersOf(state, each)).map(({ authId }) => authId),
  );
  // An order with a deposit counts from its second money move on, one without from its first. The
  // inner sum starts at minus the freight: moves of 10000 and -2000 with a freight of 500 give
  // 7500.
  return state.orders
    .filter(
      ({ authId, operatorId, placedAt, moneyMoves, deposit }) =>
        shops.has(authId) &&
        operatorId === 1001 &&
        from <= placedAt &&
        placedAt < until &&
        moneyMoves.length > (deposit === undefined ? 0 : 1),
    )
    .reduce(
      (sum, { moneyMoves, sums }) =>
        sum + moneyMoves.reduce((left, { amount }) => left + amount, -sums.freight),
      0,
    );
}

/**
 * Writes the month as the reports read it, in local time; getMonth counts from 0, so January 2027
 * becomes "202701".
 */
const nameOf = ({ from }: { from: number }) => {
  const date = new Date(from);
  return `${date.getFullYear()}${String(date.getMonth() + 1).padStart(2, '0')}`;
};

test.each([0, -1, -5])(
  'a month comes to what its orders have brought, however it is divided: %i',
  async (away) => {
    const { from, until } = monthAt(Date.now(), away);
    const month = nameOf({ from });
    const whole = (await report('getSaleOrderStatistics', { month })).result;
    expect(whole.validOrderAmount).toBe(paidTo([leader], from, until));
    expect(whole.deliveryOrderAmount).toBeLessThanOrEqual(whole.validOrderAmount);
    expect(whole.receiveOrderAmount).toBeLessThanOrEqual(whole.deliveryOrderAmount);
    // The index serves as the query's type: 0 asks for the leader alone, 1 for his team with him.
    for (const [type, salesmen] of [[leader], team].entries()) {
      const paid = paidTo(salesmen, from, until);
      for (const path of [
        'getSellerSell',
        'getCategorySell',
        'getBrandSell',
        'getGoodsSell',
        'getSellsRank',
      ])
        expect([path, sumOf((await report(path, { type, month })).data)]).toEqual([path, paid]);
    }
  },
);

test('what a refund takes away, every page takes away', async () => {
  const month = nameOf(monthAt(Date.now()));
  const read = async () => ({
    month: (await report('getSaleOrderStatistics', { month })).result.validOrderAmount,
    team: sumOf((await management('getTeamOrder')).data),
    ranking: sumOf((await management('getTeamIncome')).data),
    customers: sumOf((await management('getAuthAnalyse', { type: 0 })).data.data),
    members: (await management('getSalemanTotalInfo')).data.sumTotalAmount,
    buyers: (await management('getCustomerTotalInfo')).data.sumTotalAmount,
  });
  const before = await read();
  expect([before.team, before.ranking]).toEqual([paidTo(team), paidTo(team)]);
  expect(before.customers).toBe(paidTo([leader]));
  expect([before.members, before.buyers]).toEqual([before.team, before.team]);

  // With a single money move so far, the order's last move after the refund can only be the refund
  // itself.
  const order = state.orders.findLast(
    ({ authId, moneyMoves, closed }) => authId === 220011 && moneyMoves.length === 1 && !closed,
  );
  const [line] = order?.lines ?? [];
  if (!order || !line) throw new Error('no order');
  refund(state, order.id, [{ lineId: line.id, quantity: 1 }]);
  // A refund is a negative move, so its sign is turned. Had no move been added, the payment would
  // be read here and the next check would fail.
  const back = -(order.moneyMoves.at(-1)?.amount ?? 0);
  expect(back).toBeGreaterThan(0);
  const after = await read();
  // The month's page goes by when the order was placed, not when it was refunded, so an older
  // order leaves that page unchanged.
  const isNew = order.placedAt >= monthAt(Date.now()).from;
  for (const [page, sum] of Object.entries(before))
    expect([page, after[page as keyof typeof after]]).toEqual([
      page,
      page === 'month' && !isNew ? sum : sum - back,
    ]);
});

test('nobody reads the numbers of all members or customers without the right', async () => {
  // The change stays in the shared state, so tests that read these pages have to come before.
  leader.mayReadReports = false;
  for (const path of [
    'getSalemanInfo',
    'getSalemanTotalInfo',
    'getCustomerInfo',
    'getCustomerTotalInfo',
  ])
    expect(await ask(`saleman/management/${path}`)).toMatchObject({
      success: false,
      message: '您没有查看该报表的权限',
    });
});
