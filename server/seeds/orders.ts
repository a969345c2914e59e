import { receive, ship } from '../rules/deliveries';
import { cancel, pay, refund } from '../rules/money';
import { ordersOf } from '../rules/orders';
import { type OrderAsk, placeOrder } from '../rules/placeOrder';
import { judgeVoucher, mergePurchases, sendVoucher } from '../rules/purchases';
import { quote } from '../rules/quote';
import { findSku } from '../rules/stock';
import type { PlatformState } from '../state';
import { nextId } from '../state/ids';
import type { Order } from '../state/orders';

const HOUR = 3_600_000;
const couriers = ['ZTO', 'YTO', 'SF', 'JD'];

/**
 * The orders that are there from the start. They are made as buyers make them, so that stock,
 * payments and sums agree. Purchase 4000NN holds order 5000NN, a second one is 5001NN.
 */
export function seedOrders(state: PlatformState, now: number) {
  const shelf = [...state.goods.values()].filter(
    ({ id, skus, vendorId, status }) =>
      id < 200000 && !vendorId && status === 1 && (skus[0]?.listings[1001]?.stock ?? 0) > 40,
  );
  /** A few goods from the shelf, others for each order. */
  const basket = (at: number, kinds = 1): Record<number, number> =>
    Object.fromEntries(
      Array.from({ length: kinds }, (_, each) => {
        const goods = shelf[(at * 5 + each * 11) % shelf.length];
        return [goods?.skus[0]?.id, goods?.minQuantity];
      }),
    );

  /** Placed `ago` hours back, by the first shop unless `more` says otherwise. */
  function place(
    nn: number,
    ago: number,
    goods: Record<number, number>,
    more: Partial<OrderAsk> = {},
    purchaseId = 400000 + nn,
  ) {
    const buyerId = more.buyerId ?? 20001;
    const shop = state.relations.find((each) => each.userId === buyerId && each.sellerId === 1001);
    const ask: OrderAsk = {
      buyerId,
      authId: shop?.authId,
      operatorId: 1001,
      lines: Object.entries(goods).map(([skuId, quantity], id) => ({
        id,
        skuId: +skuId,
        quantity,
      })),
      // The coupons wait for the buyer.
      areaCoupon: 'none',
      platformCoupon: 'none',
      addressId: 3001,
      ...more,
    };
    const ids = { purchaseId, orderId: (at: number) => 500000 + at * 100 + nn };
    const placedAt = now - ago * HOUR;
    const purchase = placeOrder(state, ask, placedAt, ids);
    const order = ordersOf(state, purchase.id)[0] as Order;
    /** What follows, spread over the time since: 0 is at once, 1 is now. */
    const after = (part: number) => placedAt + ago * HOUR * part;
    const steps = {
      order,
      purchase,
      pay: (channel = 'adapay-alipay-app', tradeNo?: string) => {
        pay(state, purchase.id, { channel, tradeNo }, after(0.01));
        return steps;
      },
      /** In so many parcels, one for each line, or with only the first ones on their way. */
      ship: (parcels = 1, { isWhole = true, byDriver = false } = {}) => {
        for (let at = 0; at < parcels; at++) {
          const courier = { courier: couriers[at % 4], trackingNumber: `75${order.id}${at}` };
          const isRest = isWhole && at === parcels - 1;
          const lineIds = isRest ? undefined : [order.lines[at]?.id ?? 0];
          ship(state, order.id, byDriver ? {} : courier, lineIds, after(0.3 + at / 100));
        }
        return steps;
      },
      receive: (parcels = order.parcels.length) => {
        const ids = order.parcels.slice(0, parcels).map(({ id }) => id);
        receive(state, order.id, ids, after(0.6));
        return steps;
      },
      refund: (pieces?: number) => {
        const lineId = order.lines[0]?.id ?? 0;
        refund(state, order.id, pieces ? [{ lineId, quantity: pieces }] : undefined, after(0.7));
        return steps;
      },
      cancel: () => {
        cancel(state, purchase.id, 'buyer', after(0.2));
        return steps;
      },
    };
    return steps;
  }
  type Placed = ReturnType<typeof place>;

  place(1, 2, { 100515: 1 });
  place(2, 3, { 2000011: 12, 100119: 20, 100514: 10 }, { payType: 'OFFLINE_PAY' });

  const deal = (dealId: number, skuId: number, quantity = 1) => ({
    lines: [{ id: 1, skuId, quantity, dealId }],
  });
  const team = ({ order }: Placed, joined: number, hoursLeft: number) => {
    order.team = { id: 9200 + (order.id % 100), joined, endsAt: now + hoursLeft * HOUR };
  };
  place(3, 4, {}, deal(9021, 100109));
  team(place(4, 5, {}, deal(9022, 100110, 2)), 1, 19);

  const transfer = place(5, 6, basket(5, 2), { payType: 'OFFLINE_PAY' });
  sendVoucher(state, transfer.purchase.id, ['/pictures/voucher.svg'], '已转账', now - 5 * HOUR);
  judgeVoucher(state, transfer.purchase.id, false, '转账金额与订单金额不符，请核对后重新上传');

  const parts = [place(6, 8, basket(6), {}, 400106), place(106, 7, basket(7), {}, 400107)];
  const merged = parts.map(({ purchase }) => purchase.id);
  mergePurchases(state, 20001, merged, now - 6 * HOUR, 400006);

  place(7, 4, { 200005: 1 }, { mobile: '13800000001' });
  place(8, 12, { 200005: 2 }, { mobile: '13800000001' }).pay();
  place(9, 22, { 200005: 1 }).pay().pay().ship().receive();

  const group = (nn: number, ago: number) => place(nn, ago, {}, deal(9022, 100110, 2)).pay();
  team(group(10, 10), 2, 14);
  team(group(11, 50), 3, -2);
  team(group(12, 60), 1, -12);

  place(13, 40, basket(13)).pay().ship();
  place(14, 45, basket(14, 4)).pay().ship(4);
  place(15, 48, basket(15, 6)).pay().ship(6);
  place(16, 30, basket(16, 2)).pay().ship(1, { byDriver: true });
  place(17, 90, basket(17, 2)).pay().ship().receive().refund(1);
  place(18, 100, basket(18)).cancel();

  place(19, 110, basket(19)).pay('coin').order.coins = 880;
  const [sku = 0, other = 0] = Object.keys(basket(20, 2)).map(Number);
  const changed = place(20, 20, { [sku]: 12, [other]: 1 }).pay();
  const [first] = changed.order.lines;
  if (first) changed.order.changes = [{ lineId: first.id, before: first.quantity, cancelled: 1 }];
  changed.refund(1);
  place(21, 26, basket(21, 2), { valetId: 20006 }).pay();
  place(22, 34, basket(22)).pay('adapay-wechatpay-wxapp', '4200002026010100022').ship();

  for (let nn = 23; nn <= 60; nn++) {
    const history = histories[nn % histories.length];
    // Who has not paid after a day finds his order closed.
    const placed = place(nn, history ? 60 + nn * 20 : nn / 4, basket(nn, 2 + (nn % 3)));
    history?.(placed);
    // Every kind of line that the client tells apart is among the newest.
    const [line] = placed.order.lines;
    if (line && nn < 31) line.masterId = nn - 21;
    if (history === commented) comment(state, placed.order, now - nn * 10 * HOUR);
  }

  // An easy order: it can join the next purchase.
  place(61, 3, basket(61, 3), { buyerId: 20011, addressId: undefined }).order.kind = 'easy';

  // Each of these has earned a draw at the wheel.
  for (const nn of [62, 63])
    place(nn, nn - 50, { 100515: 1 }, { buyerId: 20009, addressId: undefined }).pay();

  // One that the first shop has open: its goods fill more than a page.
  const lines = Object.entries(basket(64, 14)).map(([skuId, quantity], id) => ({
    id,
    skuId: +skuId,
    quantity,
  }));
  const ask: OrderAsk = { buyerId: 20001, operatorId: 1001, lines };
  const priced = quote(state, ask, now);
  state.renderedOrders.set('open-order', { readerId: 20001, ask, priced });

  for (let nn = 201; nn <= 255; nn++)
    place(nn, (nn - 200) / 3, basket(nn), { buyerId: 20002, addressId: undefined });
}

type Placed = {
  order: Order;
  pay: () => Placed;
  ship: (parcels?: number, how?: { isWhole?: boolean }) => Placed;
  receive: (parcels?: number) => Placed;
  refund: () => Placed;
  cancel: () => Placed;
};

const commented = (placed: Placed) => placed.pay().ship().receive();

/** Every state that an order can be in; the first one waits for its payment. */
const histories: (((placed: Placed) => unknown) | undefined)[] = [
  undefined,
  (placed) => placed.pay(),
  (placed) => placed.pay().ship(1, { isWhole: false }),
  (placed) => placed.pay().ship(2),
  (placed) => placed.pay().ship(2).receive(1),
  (placed) => placed.pay().ship().receive(),
  commented,
  (placed) => placed.cancel(),
  (placed) => placed.pay().refund(),
];

function comment(state: PlatformState, order: Order, at: number) {
  const [line] = order.lines;
  if (!line) return;
  order.commentedAt = at;
  state.comments.push({
    id: nextId(state),
    userId: order.buyerId,
    userName: state.accounts.find(({ id }) => id === order.buyerId)?.name ?? '',
    itemId: findSku(state, line.skuId)?.goods.id ?? 0,
    skuId: line.skuId,
    orderId: order.id,
    orderLineId: line.id,
    rate: 5,
    text: '货品新鲜，送得及时，已经第二次补货了。',
    images: [],
    at,
    // To every second one its buyer can still add something.
    replies:
      order.id % 2
        ? []
        : [
            { by: 'seller', text: '感谢支持，祝生意兴隆！', images: [], at: at + HOUR },
            { by: 'buyer', text: '补充一下：顾客反馈很好。', images: [], at: at + 3 * HOUR },
          ],
  });
}
