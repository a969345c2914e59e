import { PLATFORM_OPERATOR } from '../data/operators';
import { cancelPaid } from '../rules/aftersale/claims';
import { cancel, pay } from '../rules/money/money';
import { receive, ship } from '../rules/orders/deliveries';
import { ordersOf } from '../rules/orders/orders';
import { type OrderAsk, placeOrder } from '../rules/orders/placeOrder';
import type { PlatformState } from '../state';

const HOUR = 3_600_000;
const couriers = ['ZTO', 'YTO', 'SF', 'JD'];

/** Quantities by the id of the SKU. */
export type Basket = Record<number, number>;

export type Placing = Partial<OrderAsk> & {
  /** The number of the order: purchase 400000 + n has order 500000 + n, and a second order is 100 higher. */
  n?: number;
  purchaseId?: number;
  /** How many hours before the start it was placed. */
  ago: number;
  goods?: Basket;
  /** The id of the timed deal or group buy through which the goods are bought. */
  dealId?: number;
};

/**
 * Places an order before the start, as buyers do, so that stock, payments and sums agree. By default it
 * belongs to the first shop. Without an operator, that of the buyer's shop is used. The next steps follow:
 * `place(state, …).pay().ship().receive()`.
 */
export function place(
  state: PlatformState,
  { n, purchaseId, ago, goods, dealId, ...ask }: Placing,
) {
  const { buyerId = 20001 } = ask;
  const shop = state.relations.find(
    ({ userId, sellerId, authenticationStatus }) =>
      userId === buyerId &&
      authenticationStatus === '1' &&
      (ask.operatorId ? sellerId === ask.operatorId : sellerId !== PLATFORM_OPERATOR),
  );
  if (n !== undefined && state.orders.some(({ id }) => id === 500000 + n))
    throw new Error(`The order ${500000 + n} is there already: \`n\` has to be a free number`);
  const placedAt = state.startedAt - ago * HOUR;
  const purchase = placeOrder(
    state,
    {
      buyerId,
      authId: shop?.authId,
      operatorId: shop?.sellerId ?? PLATFORM_OPERATOR,
      lines: Object.entries(goods ?? {}).map(([skuId, quantity], id) => ({
        id,
        skuId: Number(skuId),
        quantity,
        dealId,
      })),
      // Leaves the coupons to the buyer.
      areaCoupon: 'none',
      platformCoupon: 'none',
      addressId: state.addresses.find((each) => each.userId === buyerId && each.isDefault)?.id,
      ...ask,
    },
    placedAt,
    n === undefined
      ? undefined
      : { purchaseId: purchaseId ?? 400000 + n, orderId: (at) => 500000 + at * 100 + n },
  );
  const orders = ordersOf(state, purchase.id);
  const [order] = orders;
  if (!order) throw new Error(`purchase ${purchase.id} has no order`);

  /** The time of a later step: 0 is that of the order, 1 is now. */
  const after = (part: number) => placedAt + ago * HOUR * part;
  const steps = {
    purchase,
    /** The first order, if the goods come from several warehouses. */
    order,
    pay(channel = 'adapay-alipay-app', tradeNo?: string) {
      pay(state, purchase.id, { channel, tradeNo }, after(0.01));
      return steps;
    },
    /** Sends the order in this many parcels, one line in each. With `isWhole` the last one has the rest. */
    ship(parcels = 1, { isWhole = true, byDriver = false } = {}) {
      for (const { id, lines } of orders)
        for (let at = 0; at < parcels; at++) {
          const courier = { courier: couriers[at % 4], trackingNumber: `75${id}${at}` };
          const isRest = isWhole && at === parcels - 1;
          const lineIds = isRest ? undefined : [lines[at]?.id ?? 0];
          ship(state, id, byDriver ? {} : courier, lineIds, after(0.3 + at / 100));
        }
      return steps;
    },
    /** Receives this many parcels, or all. */
    receive(parcels?: number) {
      for (const each of orders) {
        const ids = each.parcels.slice(0, parcels).map(({ id }) => id);
        receive(state, each.id, ids, after(0.6));
      }
      return steps;
    },
    /** Cancels a paid order that wasn't sent yet. */
    cancelPaid() {
      const reason = '买家支付后申请取消';
      for (const each of orders) {
        const pieces = each.lines.map(({ id, quantity }) => ({ lineId: id, quantity }));
        cancelPaid(state, each, pieces, { reason }, after(0.1));
      }
      return steps;
    },
    cancel() {
      cancel(state, purchase.id, 'buyer', after(0.2));
      return steps;
    },
  };
  return steps;
}

export type Placed = ReturnType<typeof place>;

/** Makes baskets of ordinary goods of an operator. Each number gives another one. */
export function baskets(state: PlatformState, operatorId = 1001) {
  const shelf = [...state.goods.values()].filter(
    ({ id, skus, vendorId, status }) =>
      id < 200000 && !vendorId && status === 1 && (skus[0]?.listings[operatorId]?.stock ?? 0) > 40,
  );
  return (at: number, kinds = 1): Basket =>
    Object.fromEntries(
      Array.from({ length: kinds }, (_, each) => {
        const goods = shelf[(at * 5 + each * 11) % shelf.length];
        return [goods?.skus[0]?.id, goods?.minQuantity];
      }),
    );
}
