/*
 * Answers the report requests of salesmen by choosing sales, grouping them and adding them up anew
 * for each request. The reports under REPORT start from the salesman of the call and mostly go
 * through soldFor, monthOf and either groupsOf or rank. The pages under MANAGEMENT cover the
 * user's team, his customers or, for readers with the right, the salesmen and customers of the
 * whole platform. Rows are sorted before pageOf cuts out the requested page, and where a total is
 * given it counts the rows before that cut.
 */
import type { Page } from '@/components/list/requestPage';
import type {
  CustomerCounts,
  CustomerRow,
  CustomerSales,
  CustomerTotals,
  MemberRow,
  MemberTotals,
  SalesGroup,
  SalesSummary,
  TeamMember,
  TeamOrders,
} from '@/team/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { categories, shelfOf } from '../data/goods';
import { servedOrders, servedShops } from '../rules/orders/customerOrders';
import { pageOf } from '../rules/pages';
import { commissionsOf, sumOf } from '../rules/people/income';
import { customersOf, joinedAtOf, salesmanOf, soldBy } from '../rules/people/salesmen';
import { groupSales, type Sale, sales } from '../rules/suppliers/sales';
import {
  figuresOf,
  moneyOf,
  monthAt,
  orderedIn,
  progressOf,
  rankingOf,
  teamWith,
} from '../rules/suppliers/salesFigures';
import type { Account } from '../state/people';
import { timeText } from '../time';

const MANAGEMENT = '/api/trade/saleman/management';
const REPORT = '/api/trade/web/salerreport';
const DAY = 86_400_000;

/** A customer is active if he has ordered within so many days. */
const ACTIVE_DAYS = 30;

/** The figures that salesmen see about their sales, customers and team. */
export const salesFigureRoutes: Routes = {
  [`GET ${MANAGEMENT}/getTeamOrder`]: (call): Page<TeamOrders> => {
    const ranking = rankingOf(call.state, teamWith(call.state, userOf(call)));
    // Paging comes before the mapping, so rows are drawn for the requested page alone.
    const data = pageOf(ranking, call.query).map(({ salesman, money, orderCount }) => ({
      name: salesman.name,
      money,
      order: orderCount,
    }));
    return { data, total: ranking.length };
  },
  // Ranks the same people as getTeamOrder. The recruiter's name stays undefined if no account has
  // the id in recruitedBy.
  [`GET ${MANAGEMENT}/getTeamIncome`]: (call): Page<TeamMember> => {
    const { state, query } = call;
    const ranking = rankingOf(state, teamWith(state, userOf(call)));
    const data = pageOf(ranking, query).map(({ salesman, money }) => ({
      name: salesman.name,
      refreeName: state.accounts.find(({ id }) => id === salesman.recruitedBy)?.name,
      createTime: timeText(joinedAtOf(state, salesman)),
      money,
    }));
    return { data, total: ranking.length };
  },

  // Covers the salesman alone, whatever type the query gives, since it doesn't go through soldFor.
  [`GET ${REPORT}/getSaleOrderStatistics`]: (call): { result: SalesSummary } => ({
    result: progressOf(orderedIn(soldBy(call.state, [salesmanOf(call)]), monthOf(call))),
  }),
  [`GET ${REPORT}/getSellerSell`]: (call) =>
    groupsOf(call, ({ shop }) => shop?.channelName ?? '其他渠道'),
  [`GET ${REPORT}/getCategorySell`]: (call) =>
    groupsOf(call, ({ goods }) => {
      // Goods carry the id of a category that may lie deeper, so shelfOf first leads to the id
      // that is looked up among the categories.
      const shelf = shelfOf(goods.categoryId);
      return categories.find(({ id }) => id === shelf)?.name ?? '其他品类';
    }),
  [`GET ${REPORT}/getBrandSell`]: (call) =>
    rank(
      call,
      ({ goods }) => goods.brand,
      (brandName) => ({ brandName }),
    ),
  [`GET ${REPORT}/getGoodsSell`]: (call) =>
    rank(
      call,
      ({ goods }) => goods,
      ({ name }) => ({ goodsName: name }),
    ),
  [`GET ${REPORT}/getSellsRank`]: (call) =>
    rank(
      call,
      ({ salesman }) => salesman,
      ({ name }) => ({ name }),
    ),

  [`GET ${MANAGEMENT}/getAuthAnalyseCount`]: (call): { data: CustomerCounts } => {
    const customers = customersFor(call);
    // Type 0 has no entry in groups, so the fallback lets everyone through and gives the full
    // count. The other two overlap: someone who joined this month and ordered yesterday is counted
    // in both.
    const count = (type: string) => customers.filter(groups[type] ?? (() => true)).length;
    return { data: { all: count('0'), active: count('1'), newCount: count('2') } };
  },
  [`GET ${MANAGEMENT}/getAuthAnalyse`]: (call): { data: Page<CustomerSales> } => {
    // A missing or unknown type filters nothing. The total below is that of the filtered list, so
    // the client can page within a group.
    const found = customersFor(call).filter(groups[call.query.type ?? ''] ?? (() => true));
    const data = pageOf(found, call.query).map(
      ({ shop, money, orderCount, lastAt }): CustomerSales => ({
        shopName: shop?.shopName,
        channelName: shop?.channelName,
        money,
        orderCount,
        lastOrdertime: lastAt ? timeText(lastAt) : null,
      }),
    );
    return { data: { data, total: found.length } };
  },

  [`GET ${MANAGEMENT}/getSalemanTotalInfo`]: (call): { data: MemberTotals } => {
    const members = membersFor(call);
    // Orders are counted over the joined sales, not by adding up the members' own counts.
    const sold = members.flatMap((member) => member.sold);
    // Comes after membersFor, which refuses users without the right before commissions are worked
    // out.
    const earned = earnings(call);
    return {
      data: {
        salesmanCount: members.length,
        sumOrderCount: figuresOf(sold).orderCount,
        sumCommissionAmount: members.reduce((sum, { salesman }) => sum + earned(salesman), 0),
        sumMonthAmount: moneyOf(orderedIn(sold, monthAt(Date.now()))),
        sumTotalAmount: moneyOf(sold),
      },
    };
  },
  [`GET ${MANAGEMENT}/getSalemanInfo`]: (call): { data: Page<MemberRow> } => {
    const members = membersFor(call);
    const { accounts } = call.state;
    const earned = earnings(call);
    // Counts users, not shops: the set keeps a user once, even if he has two shops or belongs to
    // two of the given salesmen. The second count below applies it to those whom the salesman
    // recruited himself, one level down and no further.
    const customerCount = (salesmen: typeof accounts) =>
      new Set(salesmen.flatMap((each) => customersOf(call.state, each)).map(({ userId }) => userId))
        .size;
    const data = pageOf(members, call.query).map(
      ({ salesman, sold, money }): MemberRow => ({
        mobilePhone: salesman.mobile,
        reMobilePhone: accounts.find(({ id }) => id === salesman.recruitedBy)?.mobile,
        commissionAmount: earned(salesman),
        monthAmount: moneyOf(orderedIn(sold, monthAt(Date.now()))),
        totalAmount: money,
        firstCustomerCount: customerCount([salesman]),
        secondCustomerCount: customerCount(
          accounts.filter(({ recruitedBy }) => recruitedBy === salesman.id),
        ),
      }),
    );
    return { data: { data, total: members.length } };
  },
  [`GET ${MANAGEMENT}/getCustomerTotalInfo`]: (call): { data: CustomerTotals } => {
    const buyers = buyersFor(call);
    // Each buyer brings his own sales, and buyersFor lists a buyer once, so no sale is added
    // twice.
    const sold = buyers.flatMap((buyer) => buyer.sold);
    return {
      data: {
        buyerCount: buyers.length,
        sumOrderCount: figuresOf(sold).orderCount,
        sumMonthAmount: moneyOf(orderedIn(sold, monthAt(Date.now()))),
        sumTotalAmount: moneyOf(sold),
      },
    };
  },
  [`GET ${MANAGEMENT}/getCustomerInfo`]: (call): { data: Page<CustomerRow> } => {
    const buyers = buyersFor(call);
    // Gives text with two decimals: 12345 fen become "123.45".
    const yuan = (fen: number) => (fen / 100).toFixed(2);
    const data = pageOf(buyers, call.query).map(
      ({ owner, sold, money, orderCount }): CustomerRow => ({
        name: owner?.name,
        mobilePhone: owner?.mobile.slice(0, 11) ?? '',
        orderCount,
        // Here the client expects yuan, everywhere else in this report fen.
        monthAmount: yuan(moneyOf(orderedIn(sold, monthAt(Date.now())))),
        totalAmount: yuan(money),
      }),
    );
    return { data: { data, total: buyers.length } };
  },
};

/** Reads a month like "202701". */
function monthOf({ query }: Call, away = 0) {
  // Without a match the empty array leaves year undefined, so a missing month and a malformed one
  // such as "2027-01" are both refused.
  const [, year, month] = /^(\d{4})(\d\d)$/.exec(query.month ?? '') ?? [];
  if (!year) throw new Refusal('请选择月份');
  // Date counts months from 0: "202701" gives new Date(2027, 0), and with away at -1 the period is
  // December 2026.
  return monthAt(new Date(Number(year), Number(month) - 1), away);
}

/** The sales of a salesman or, with type 1, of his team too. */
function soldFor(call: Call) {
  const salesman = salesmanOf(call);
  // Query values are text, hence the comparison with '1'. An empty team falls back to the salesman
  // himself.
  const team = call.query.type === '1' ? teamWith(call.state, salesman) : [];
  return soldBy(call.state, team.length ? team : [salesman]);
}

/**
 * Divides a month's sales by name and compares each group with the month before. Rows come from
 * the groups of the chosen month, so a group that sold only in the month before doesn't appear.
 */
function groupsOf(call: Call, nameOf: (sale: Sale) => string): { data: SalesGroup[] } {
  const all = soldFor(call);
  const before = groupSales(orderedIn(all, monthOf(call, -1)), nameOf);
  const data = [...groupSales(orderedIn(all, monthOf(call)), nameOf)].map(([name, sold]) => {
    const figures = figuresOf(sold);
    const last = moneyOf(before.get(name) ?? []);
    // The change in whole percent: 15000 after 12000 gives 3000 / 12000, so 25. Without money in
    // the month before there is nothing to divide by, and the change is null.
    const chain = last ? Math.round(((figures.money - last) / last) * 100) : null;
    return { name, ...figures, chain };
  });
  return { data: pageOf(sorted(data), call.query) };
}

/**
 * Like groupsOf but without the comparison. The key can be an object, such as the goods or the
 * salesman, from which draw then takes the field that names the row.
 */
function rank<Key, Named extends object>(
  call: Call,
  keyOf: (sale: ReturnType<typeof soldFor>[number]) => Key,
  draw: (key: Key) => Named,
) {
  const sold = groupSales(orderedIn(soldFor(call), monthOf(call)), keyOf);
  const rows = [...sold].map(([key, some]) => ({ ...draw(key), money: moneyOf(some) }));
  return { data: pageOf(sorted(rows), call.query) };
}

/**
 * Drops rows whose money is 0, for example after a full refund. The filter makes a new array, so
 * sorting leaves the given one as it was.
 */
const sorted = <Row extends { money: number }>(rows: Row[]) =>
  rows.filter(({ money }) => money).sort((one, other) => other.money - one.money);

/** The customers of a salesman; the one who has bought most comes first. */
function customersFor(call: Call) {
  const { state } = call;
  // Grouped by shop, not by user, because the rows below are shops.
  const sold = groupSales(soldBy(state, [salesmanOf(call)]), ({ order }) => order.authId);
  // The search below takes the first order of a shop as its latest, so this list has to begin with
  // the newest.
  const orders = servedOrders(call);
  return servedShops(call)
    .map(({ authId, userId }) => {
      // Without an owner joinedAt becomes 0, and without an order lastAt does; both then fail the
      // tests in groups, so such a customer is neither new nor active.
      const owner = state.accounts.find(({ id }) => id === userId);
      return {
        shop: state.certifications.find(({ id }) => Number(id) === authId),
        ...figuresOf(sold.get(authId) ?? []),
        // Unpaid orders count too, as in the list of customers.
        lastAt: orders.find((order) => order.authId === authId)?.placedAt ?? 0,
        joinedAt: owner ? joinedAtOf(state, owner) : 0,
      };
    })
    .sort((one, other) => other.money - one.money);
}

type Customer = ReturnType<typeof customersFor>[number];

/**
 * Keyed by the type in the query. Active looks back 30 times 24 hours from now, while new starts
 * with the current calendar month, so on its first day only those who joined that day are new.
 */
const groups: Readonly<Record<string, (customer: Customer) => boolean>> = {
  1: ({ lastAt }) => lastAt > Date.now() - ACTIVE_DAYS * DAY,
  2: ({ joinedAt }) => joinedAt >= monthAt(Date.now()).from,
};

/** Refuses users without the right to see reports, which contain phone numbers from the whole platform. */
function checkReader(call: Call) {
  if (!userOf(call).mayReadReports) throw new Refusal('您没有查看该报表的权限');
}

/**
 * Takes the salesmen of the whole platform, not just the reader's team, which is why the right is
 * checked first.
 */
function membersFor(call: Call) {
  checkReader(call);
  const salesmen = call.state.accounts.filter(({ kind }) => kind === 'salesman');
  return rankingOf(call.state, salesmen);
}

/**
 * Collects the sales once and keeps them for the returned function, so that a call for each member
 * doesn't collect them again.
 */
function earnings({ state }: Call) {
  const all = sales(state);
  return (salesman: Account) => sumOf(commissionsOf(state, salesman, false, all));
}

/** All customers of all salesmen; the one who has bought most comes first. */
function buyersFor(call: Call) {
  checkReader(call);
  const { accounts } = call.state;
  const salesmen = accounts.filter(({ kind }) => kind === 'salesman');
  const sold = groupSales(soldBy(call.state, salesmen), ({ order }) => order.buyerId);
  const ids = salesmen.flatMap((each) => customersOf(call.state, each)).map(({ userId }) => userId);
  // The set leaves one row for a user who has several shops or salesmen. Customers who have bought
  // nothing keep a row, with the figures of an empty list.
  return [...new Set(ids)]
    .map((buyerId) => {
      const own = sold.get(buyerId) ?? [];
      return { owner: accounts.find(({ id }) => id === buyerId), sold: own, ...figuresOf(own) };
    })
    .sort((one, other) => other.money - one.money);
}
