import { cancel, refund } from '../rules/money/money';
import { lowerPrices } from '../rules/orders/priceChange';
import { mergePurchases } from '../rules/orders/purchases';
import type { PlatformState } from '../state';
import { claim } from './claims';
import { type Basket, baskets, type Placed, type Placing, place } from './place';

const HOUR = 3_600_000;
const OWNER = 22001;
const SALESMAN = 20006;
/** A customer who has registered this month, and hasn't ordered yet. */
const NEWEST = 22009;
/** Four shops of an owner who has five. The fifth hasn't ordered yet. */
const SHOPS = [220011, 220012, 220013, 220014];

/** Orders in every state, for the shops of one owner. */
export function seedCustomers(state: PlatformState, now: number) {
  const basket = baskets(state);
  const order = (n: number, ago: number, goods: Basket, more: Partial<Placing> = {}) =>
    place(state, {
      n: 16000 + n,
      ago,
      goods,
      buyerId: OWNER,
      authId: SHOPS[n % SHOPS.length],
      ...more,
    });
  /** Lowers the price of the first line by 10%. */
  const lower = ({ order }: Placed, at: number) => {
    const [line] = order.lines;
    if (!line) return;
    const price = Math.round(line.price * 0.9);
    lowerPrices(state, order, SALESMAN, [{ lineId: line.id, skuId: line.skuId, price }], at);
  };

  const newest = state.accounts.find(({ id }) => id === NEWEST);
  if (newest) newest.joinedAt = now;

  order(1, 1, { 100301: 5 });
  order(2, 2, basket(2, 3), {
    notes: { W1001: '请在上午十点前送到，店里只有一个人' },
  }).order.remark = '老客户，优先配货';
  // These goods are sold for a service fee, not above a base price.
  order(3, 3, { 200016: 4 });
  order(4, 4, basket(4), { valetId: SALESMAN });
  order(5, 5, basket(5)).order.isByFactory = true;
  const parts = [
    order(6, 8, basket(6), { purchaseId: 416106 }),
    order(106, 7, basket(7), { purchaseId: 416107, authId: SHOPS[2] }),
  ];
  const merged = parts.map(({ purchase }) => purchase.id);
  mergePurchases(state, OWNER, merged, now - 6 * HOUR, 416006);
  lower(order(7, 9, basket(8, 2)), now - 8 * HOUR);

  const lowered = order(8, 26, basket(9, 2));
  lower(lowered, now - 25.9 * HOUR);
  lowered.pay();
  order(9, 27, basket(10, 2), { valetId: SALESMAN }).pay();
  order(10, 28, basket(11), { payType: 'COD' });
  order(
    11,
    29,
    {},
    {
      lines: [
        { id: 1, skuId: 200014, quantity: 8, promotionId: 9002 },
        { id: 2, skuId: 200020, quantity: 1, giftOf: 9002 },
      ],
    },
  ).pay();
  const changed = order(12, 30, { 100301: 6, 100302: 2 }).pay();
  const [short] = changed.order.lines;
  if (short) {
    changed.order.changes = [{ lineId: short.id, before: 6, cancelled: 2 }];
    refund(state, changed.order.id, [{ lineId: short.id, quantity: 2 }], now - 20 * HOUR);
  }

  order(13, 40, basket(13, 2)).pay().ship();
  order(14, 44, basket(14, 3)).pay().ship(2, { isWhole: false });
  order(15, 60, basket(15, 2)).pay().ship(2).receive(1);
  for (const n of [16, 17])
    order(n, n * 5, basket(n, 2))
      .pay()
      .ship()
      .receive();
  claim(state, order(18, 90, { 100301: 3 }).pay().ship().receive(), { quantity: 1, id: 16018 });
  order(19, 50, basket(19)).cancel();
  cancel(state, order(20, 52, basket(20)).purchase.id, 'time', now - 28 * HOUR);
  // Old orders, which only show in the history of their shops.
  for (const n of [21, 22, 23, 24])
    order(n, n * 130, basket(n, 2), { authId: SHOPS[n % 2] })
      .pay()
      .ship()
      .receive();
}
