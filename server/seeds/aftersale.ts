import type { ReasonKey } from '@/aftersale/constants';
import { answerClaim, withdraw } from '../rules/aftersale/claims';
import { findSku } from '../rules/goods/stock';
import type { PlatformState } from '../state';
import { claim } from './claims';
import { type Basket, type Placing, place } from './place';

const HOUR = 3_600_000;
const SHOP = 20012;
/** A member who buys from two operators. One of them collects returned goods himself. */
const MEMBER = 20008;
const water = 100111;
const shelf = [
  100105, 100106, 100107, 100114, 100201, 100202, 100302, 100304, 100305, 100308, 100401, 100402,
  100404, 100405, 100501, 100502,
];

/** A shop with much to claim for, and a claim in each state. */
export function seedAftersale(state: PlatformState, now: number) {
  /** Goods that can be returned, exchanged or refunded, three pieces of each. */
  const basket = (n: number, kinds: number): Basket =>
    Object.fromEntries(
      Array.from({ length: kinds }, (_, at) => [shelf[(n * 3 + at * 5) % shelf.length], 3]),
    );
  const order = (n: number, goods: Basket, more: Partial<Placing> = {}) =>
    place(state, { n: 12000 + n, ago: 30 + n * 5, buyerId: SHOP, goods, ...more });
  const received = (...of: Parameters<typeof order>) =>
    order(...of)
      .pay()
      .ship()
      .receive();

  /** An order of which a gift card pays all but `sum`. */
  const paidWith = (n: number, quantity: number, sum: number) => {
    const price = findSku(state, water)?.sku.listings[1001]?.price ?? 0;
    const cardId = 971200 + n;
    state.cards.push({ id: cardId, userId: SHOP, name: '小禾礼品卡', secret: `XH${cardId}` });
    state.cardMoves.push({ at: now - 900 * HOUR, cardId, amount: price * quantity - sum });
    return received(n, { [water]: quantity }, { cardIds: [cardId] });
  };
  paidWith(1, 9, 1200);
  paidWith(2, 3, 1000);
  received(
    3,
    {},
    {
      lines: [
        { id: 1, skuId: 200014, quantity: 8, promotionId: 9002 },
        { id: 2, skuId: 100301, quantity: 2 },
        { id: 3, skuId: 200020, quantity: 1, giftOf: 9002 },
      ],
    },
  );
  received(4, { 100101: 2 });
  // Frozen goods can only be refunded, for one reason. For fresh goods a refund is offered first.
  received(5, { 100901: 3 });
  received(6, { 101009: 4, 101016: 2 });
  received(7, { 200017: 3 });
  for (let n = 8; n <= 22; n++) received(n, basket(n, 1 + (n % 3)));

  const claimed = (n: number, more: Parameters<typeof claim>[2]) =>
    claim(state, received(n, basket(n, 1 + (n % 2))), { id: 12000 + n, ...more });
  // These orders can still be claimed for: a part is left, or the claim was withdrawn or refused.
  claimed(23, { quantity: 1, steps: 4 });
  withdraw(state, claimed(24, { kind: 'replacement' }), now - 9 * HOUR);
  answerClaim(
    state,
    claimed(25, {}),
    'reject',
    '照片看不清破损处，请补拍后重新申请',
    now - 8 * HOUR,
  );

  const roads: [kind: ReasonKey, length: number][] = [
    ['return', 4],
    ['replacement', 5],
    ['only_refund', 2],
  ];
  let n = 30;
  for (const [kind, length] of roads)
    for (let steps = 0; steps <= length; steps++)
      claimed(n++, {
        kind,
        steps,
        ...(!steps && {
          notes: '外箱被压扁，有两瓶漏液，货架上没法卖。',
          pictures: [1, 2, 3].map((at) => `/pictures/goods/10011${at}.svg`),
        }),
      });
  // This exchange ended with a refund, as there were no new goods.
  answerClaim(state, claimed(n, { kind: 'replacement', steps: 3 }), 'refund', '', now - 7 * HOUR);

  order(51, { 100301: 3 }).pay().ship();
  order(52, { 100301: 2, 100309: 4 }).pay().ship(2, { isWhole: false });
  order(53, basket(53, 2), { payType: 'COD' }).cancelPaid();
  order(54, basket(54, 2)).pay().cancelPaid();
  order(55, basket(55, 2), { payType: 'COD' });

  const fetched = place(state, {
    n: 12061,
    ago: 90,
    buyerId: MEMBER,
    operatorId: 1004,
    goods: { 100301: 2 },
  });
  claim(state, fetched.pay().ship().receive(), { id: 12061, steps: 2 });
}
