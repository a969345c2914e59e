import { findTeam } from '../rules/deals/teams';
import { findSku } from '../rules/goods/stock';
import { refund } from '../rules/money/money';
import { quote } from '../rules/money/quote';
import type { OrderAsk } from '../rules/orders/placeOrder';
import { judgeVoucher, mergePurchases, sendVoucher } from '../rules/orders/purchases';
import type { PlatformState } from '../state';
import { nextId } from '../state/ids';
import type { Order } from '../state/orders';
import { claim } from './claims';
import { type Basket, baskets, type Placed, type Placing, place } from './place';

const HOUR = 3_600_000;

/**
 * The orders at the start. They are placed like those of buyers, so that stock, payments and sums agree.
 * Purchase 4000NN has order 5000NN; a second order is 5001NN.
 */
export function seedOrders(state: PlatformState, now: number) {
  const basket = baskets(state);
  const order = (n: number, ago: number, goods: Basket, more: Partial<Placing> = {}) =>
    place(state, { n, ago, goods, ...more });

  order(1, 2, { 100515: 1 });
  order(2, 3, { 2000011: 12, 100119: 20, 100514: 10 }, { payType: 'OFFLINE_PAY' });

  /** Adds some shops to the team of an order. */
  const team = ({ order }: Placed, others: number, hoursLeft: number) =>
    Object.assign(findTeam(state, order.teamId) ?? {}, { others, endsAt: now + hoursLeft * HOUR });
  order(3, 4, { 100109: 1 }, { dealId: 9021 });
  team(order(4, 5, { 100110: 2 }, { dealId: 9022 }), 0, 19);

  const transfer = order(5, 6, basket(5, 2), { payType: 'OFFLINE_PAY' });
  sendVoucher(state, transfer.purchase.id, ['/pictures/voucher.svg'], '已转账', now - 5 * HOUR);
  judgeVoucher(state, transfer.purchase.id, false, '转账金额与订单金额不符，请核对后重新上传');

  const parts = [
    order(6, 8, basket(6), { purchaseId: 400106 }),
    order(106, 7, basket(7), { purchaseId: 400107 }),
  ];
  const merged = parts.map(({ purchase }) => purchase.id);
  mergePurchases(state, 20001, merged, now - 6 * HOUR, 400006);

  order(7, 4, { 200005: 1 }, { mobile: '13800000001' });
  order(8, 12, { 200005: 2 }, { mobile: '13800000001' }).pay();
  order(9, 22, { 200005: 1 }).pay().pay().ship().receive();

  const group = (nn: number, ago: number) => order(nn, ago, { 100110: 2 }, { dealId: 9022 }).pay();
  team(group(10, 10), 1, 14);
  team(group(11, 50), 2, -2);
  // The team has failed, but its refund is still to come.
  team(group(12, 60), 0, -0.25);

  order(13, 40, basket(13)).pay().ship();
  order(14, 45, basket(14, 4)).pay().ship(4);
  order(15, 48, basket(15, 6)).pay().ship(6);
  order(16, 30, basket(16, 2)).pay().ship(1, { byDriver: true });
  claim(state, order(17, 90, basket(17, 2)).pay().ship().receive(), {
    id: 12100,
    quantity: 1,
    steps: 4,
  });
  order(18, 100, basket(18)).cancel();

  order(19, 110, basket(19)).pay('coin').order.coins = 880;
  const [sku = 0, other = 0] = Object.keys(basket(20, 2)).map(Number);
  const changed = order(20, 20, { [sku]: 12, [other]: 1 }).pay();
  const [first] = changed.order.lines;
  if (first) changed.order.changes = [{ lineId: first.id, before: first.quantity, cancelled: 1 }];
  if (first) refund(state, changed.order.id, [{ lineId: first.id, quantity: 1 }], now - 8 * HOUR);
  order(21, 26, basket(21, 2), { valetId: 20006 }).pay();
  order(22, 34, basket(22)).pay('adapay-wechatpay-wxapp', '4200002026010100022').ship();

  for (let nn = 23; nn <= 60; nn++) {
    const history = histories[nn % histories.length];
    // An unpaid order is closed after a day, so these are newer.
    const placed = order(nn, history ? 60 + nn * 20 : nn / 4, basket(nn, 2 + (nn % 3)));
    history?.(placed);
    // The newest orders have lines of every kind (`masterId`) that the client knows.
    const [line] = placed.order.lines;
    if (line && nn < 31) line.masterId = nn - 21;
    if (history === commented) comment(state, placed.order, now - nn * 10 * HOUR);
  }

  // An easy order, which the next purchase can join.
  order(61, 3, basket(61, 3), { buyerId: 20011 }).order.kind = 'easy';

  // Each of these orders has earned a draw at the prize wheel.
  for (const nn of [62, 63]) order(nn, nn - 50, { 100515: 1 }, { buyerId: 20009 }).pay();

  // An order confirmation that the first shop has open, with more goods than fit on a page.
  const lines = Object.entries(basket(64, 14)).map(([skuId, quantity], id) => ({
    id,
    skuId: +skuId,
    quantity,
  }));
  const ask: OrderAsk = { buyerId: 20001, operatorId: 1001, lines };
  const priced = quote(state, ask, now);
  state.renderedOrders.set('open-order', { readerId: 20001, ask, priced });

  for (let nn = 201; nn <= 255; nn++) order(nn, (nn - 200) / 3, basket(nn), { buyerId: 20002 });
}

const commented = (placed: Placed) => placed.pay().ship().receive();

/** What has become of the orders, in every state. The first one waits for its payment. */
const histories: (((placed: Placed) => unknown) | undefined)[] = [
  undefined,
  (placed) => placed.pay(),
  (placed) => placed.pay().ship(1, { isWhole: false }),
  (placed) => placed.pay().ship(2),
  (placed) => placed.pay().ship(2).receive(1),
  (placed) => placed.pay().ship().receive(),
  commented,
  (placed) => placed.cancel(),
  (placed) => placed.pay().cancelPaid(),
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
    // The buyer can still add something to every second comment.
    replies:
      order.id % 2
        ? []
        : [
            { by: 'seller', text: '感谢支持，祝生意兴隆！', images: [], at: at + HOUR },
            { by: 'buyer', text: '补充一下：顾客反馈很好。', images: [], at: at + 3 * HOUR },
          ],
  });
}
