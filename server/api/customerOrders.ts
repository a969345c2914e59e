/*
 * Lets a salesman see his customers and act on their orders: change prices, send, close or refund.
 * Every order comes from servedOrders, directly or through servedOrder, so an order outside that
 * list is treated as if it didn't exist. The two order lists share find, which filters by tab,
 * buyer, shop and keyword and differs only in the orders and the tab table it is given. The rules
 * for prices, deliveries and money are in other modules; the handlers turn the request into
 * numbers and pass the order on.
 */
import type { Page } from '@/components/list/requestPage';
import type { CustomerAnalysisRow, SalesmanOrderDetail, SalesmanOrderRow } from '@/customers/api';
import { type Call, Refusal, type Routes } from '../call';
import { claimsFor } from '../rules/aftersale/claimStatus';
import { cancelPaid } from '../rules/aftersale/claims';
import { findSku } from '../rules/goods/stock';
import { cancel, unclaimedOf } from '../rules/money/money';
import {
  drawServedOrder,
  drawServedRow,
  servedCustomers,
  servedOrders,
  servedShops,
} from '../rules/orders/customerOrders';
import { ship } from '../rules/orders/deliveries';
import { statusOf } from '../rules/orders/orders';
import { lowerPrices } from '../rules/orders/priceChange';
import { pageOf } from '../rules/pages';
import { joinedAtOf, salesmanOf, soldBy } from '../rules/people/salesmen';
import { groupSales } from '../rules/suppliers/sales';
import { moneyOf } from '../rules/suppliers/salesFigures';
import type { PlatformState } from '../state';
import type { Order } from '../state/orders';
import { timeText } from '../time';

const MANAGEMENT = '/api/trade/saleman/management';
const DAY = 86_400_000;

/** Older orders are found only in the history of their shop. */
const RECENT_DAYS = 90;

/** The customers of a salesman, and their orders. */
export const customerOrderRoutes: Routes = {
  [`GET ${MANAGEMENT}/getBuyerOrders`]: (call): Answer => {
    const { isQueryHistoryOrder, authId } = call.query;
    const since = Date.now() - RECENT_DAYS * DAY;
    // With the history flag, the orders are those of one shop, whatever their age. Without it they
    // are those of all shops, placed in the last 90 days.
    const isWanted =
      isQueryHistoryOrder === 'true'
        ? (order: Order) => order.authId === Number(authId)
        : ({ placedAt }: Order) => placedAt > since;
    // This page has no tabs for partly sent or received orders, so they are under this one.
    return find(call, isWanted, { ...STATES, WAIT_FOR_CONFIRM: [300, 302, 401] });
  },

  // Has no limit on age and uses the tabs as they are, with partly sent and partly received orders
  // apart.
  [`GET ${MANAGEMENT}/getBuyerOrderList`]: (call): Answer => find(call, () => true, STATES),

  [`GET ${MANAGEMENT}/getBuyerOrderInfo`]: (call): { data: SalesmanOrderDetail } => ({
    data: drawServedOrder(call.state, servedOrder(call, call.query.orderid), call.origin),
  }),

  [`GET ${MANAGEMENT}/getBuyerAnalyse`]: (call): Page<CustomerAnalysisRow> => {
    const { custName = '', shopName = '' } = call.query;
    // A customer without papers is kept as long as no shop name is searched for; with one, at
    // least one of his shops must contain it.
    const customers = customersFor(call).filter(
      ({ buyerName, userAuthenticationInfos }) =>
        buyerName.includes(custName) &&
        (!shopName || userAuthenticationInfos?.some((shop) => shop.shopName?.includes(shopName))),
    );
    return { data: pageOf(customers, call.query), total: customers.length };
  },

  [`PUT ${MANAGEMENT}/change/price`]: (call) => {
    const { orderId, orderLineChangePriceParams = [] } = call.body;
    const asked: { orderLineId: unknown; skuId: unknown; changedUnitPrice: unknown }[] =
      orderLineChangePriceParams;
    // The values from the body are of unknown type, so they are made numbers here. The user's id
    // goes along, with 0 if the session has none.
    lowerPrices(
      call.state,
      servedOrder(call, orderId),
      call.session.userId ?? 0,
      asked.map(({ orderLineId, skuId, changedUnitPrice }) => ({
        lineId: Number(orderLineId),
        skuId: Number(skuId),
        price: Number(changedUnitPrice),
      })),
    );
    return true;
  },

  /** The order is found by its lines, as the call doesn't name it. */
  [`POST ${MANAGEMENT}/send/order`]: (call) => {
    // A line counts as chosen if its quantity isn't zero or empty. The amount itself goes no
    // further, as ship gets only the line ids.
    const items: { orderLineId: unknown; quantity: unknown }[] = call.body.simpleItems ?? [];
    const ids = items
      .filter(({ quantity }) => quantity)
      .map(({ orderLineId }) => Number(orderLineId));
    // The first order that has any of the chosen lines is taken. With no lines chosen nothing
    // matches, and the call is refused.
    const order = servedOrders(call).find(({ lines }) => lines.some(({ id }) => ids.includes(id)));
    if (!order) throw new Refusal('请选择要发货的商品');
    ship(call.state, order.id, {}, ids);
    return true;
  },

  'PUT /api/trade/order/management/valets/close': (call) => {
    const id = Number(call.query.purchaseOrderId);
    // The id is that of a purchase and not of an order, so it is enough that one of the served
    // orders belongs to it.
    if (!servedOrders(call).some(({ purchaseId }) => purchaseId === id))
      throw new Refusal('订单不存在');
    cancel(call.state, id, 'buyer');
    return true;
  },

  'POST /api/trade/reverse/v2/only-refund/valets/order/initiate': (call) => {
    const { orderId, initiateReason } = call.body;
    const order = servedOrder(call, orderId);
    // Claims only what is still unclaimed: if 3 of a line's pieces are left, it asks for 3, and a
    // line with none left is skipped.
    const pieces = order.lines.flatMap((line) => {
      const quantity = unclaimedOf(call.state, order, line).pieces;
      return quantity ? { lineId: line.id, quantity } : [];
    });
    return cancelPaid(call.state, order, pieces, { reason: initiateReason }).id;
  },
};

type Answer = { data: Page<SalesmanOrderRow> };

/**
 * Gives the same refusal for an order that doesn't exist and for one the salesman doesn't serve.
 * An unreadable id becomes NaN and is refused too.
 */
function servedOrder(call: Call, id: unknown): Order {
  const order = servedOrders(call).find((each) => each.id === Number(id));
  if (!order) throw new Refusal('订单不存在');
  return order;
}

/**
 * The order statuses that each tab shows. Tabs that depend on claims or on who closed the order
 * aren't here, as isIn decides them.
 */
const STATES: Readonly<Record<string, number[]>> = {
  WAIT_FOR_PAY: [100, 201],
  WAIT_FOR_DELIVER: [200],
  WAIT_FOR_CONFIRM: [300],
  PARTIAL_DELIVERED: [302],
  PARTIAL_RECEIVED: [401],
  FINISH: [400],
};

/**
 * The tabs can overlap: an order with a claim is in the after-sale tab and also in the one for its
 * status.
 */
function isIn(state: PlatformState, order: Order, tab: string, states: typeof STATES): boolean {
  if (!tab) return true;
  if (tab === 'WAIT_FOR_IN_THE_AFTER_SALE') return claimsFor(state, order.id).length > 0;
  if (tab === 'CANCELED') return order.closed?.by === 'buyer';
  // An order that isn't closed has no closer, which also differs from 'buyer', so closed itself
  // must be tested first.
  if (tab === 'CLOSED') return Boolean(order.closed && order.closed.by !== 'buyer');
  // A tab that isn't in the table shows no orders, whereas an empty tab shows all.
  return states[tab]?.includes(statusOf(order)) ?? false;
}

function find(call: Call, isWanted: (order: Order) => boolean, states: typeof STATES): Answer {
  const { state, query, origin } = call;
  const { orderSts = '', buyerId, keyword = '', warehouseNameLike = '' } = query;
  // Kept as a map so that each order finds its shop's name without searching the list again.
  const shopNames = new Map(servedShops(call).map(({ authId, shopname }) => [authId, shopname]));
  // An order whose shop isn't among those served has no name here and is dropped, even when no
  // shop name is searched for. The keyword may be part of the order's number or of the name of any
  // goods in it.
  const found = servedOrders(call).filter(
    (order) =>
      isWanted(order) &&
      (!buyerId || order.buyerId === Number(buyerId)) &&
      isIn(state, order, orderSts, states) &&
      shopNames.get(order.authId)?.includes(warehouseNameLike) &&
      (String(order.id).includes(keyword) ||
        order.lines.some(({ skuId }) => findSku(state, skuId)?.goods.name.includes(keyword))),
  );
  // Only the orders on the page are drawn, while total counts all that were found.
  const data = pageOf(found, query).map((order) => drawServedRow(state, order, origin));
  return { data: { data, total: found.length } };
}

/** A salesman's customers, with what each has bought. */
function customersFor(call: Call): CustomerAnalysisRow[] {
  const { state, origin } = call;
  const orders = servedOrders(call);
  const shops = servedCustomers(call);
  // The sales are grouped by buyer once, before the loop, and each customer then takes his own
  // group.
  const sold = groupSales(soldBy(state, [salesmanOf(call)]), ({ order }) => order.buyerId);
  // A customer has an entry for each shop, so the Set keeps him from being listed once per shop.
  return [...new Set(shops.map(({ userId }) => userId))].map((buyerid) => {
    // The filter keeps the order of servedOrders. lastOrdertime is taken from the first of these,
    // so it relies on the newest order coming first.
    const own = orders.filter(({ buyerId }) => buyerId === buyerid);
    // A shop without a stored certification adds nothing, as flatMap drops the empty list.
    const papers = shops.flatMap(({ userId, authId }) =>
      userId === buyerid ? (state.certifications.find(({ id }) => id === authId) ?? []) : [],
    );
    const owner = state.accounts.find(({ id }) => id === buyerid);
    // A customer without an account still gets a row, with an empty name and date. If he has no
    // orders, lastOrdertime is undefined.
    return {
      buyerid,
      buyerName: owner?.name ?? '',
      registerDate: owner ? timeText(joinedAtOf(state, owner)) : '',
      money: moneyOf(sold.get(buyerid) ?? []),
      orderCount: own.length,
      lastOrdertime: own[0] && timeText(own[0].placedAt),
      userAuthenticationInfos: papers.map(({ images, location, ...shop }) => ({
        ...shop,
        province: location.province,
        city: location.city,
        region: location.region,
        images: images.map((path) => new URL(path, origin).href),
      })),
    };
  });
}
