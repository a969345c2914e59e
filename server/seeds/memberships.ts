/*
 * Puts three membership cards on sale as hidden goods with every operator, starts price cuts on
 * two of them, and gives one shop a long run of card orders. The orders come last, since they buy
 * the cards by id. Each card's id is also that of its only SKU, so one number serves for goods,
 * baskets and deal prices.
 */
import { operators } from '../data/operators';
import { cancel, pay } from '../rules/money/money';
import type { PlatformState } from '../state';
import { place } from './place';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const BUYER = 20014;
const SALESMAN = 20006;

const MONTH = 201401;
const QUARTER = 201402;
const YEAR = 201403;
const cards: [id: number, name: string, days: number, price: number][] = [
  [MONTH, '会员月卡', 30, 1990],
  [QUARTER, '会员季卡', 90, 4990],
  [YEAR, '会员年卡', 365, 16800],
];

/** The paid memberships, and a shop that has bought them again and again until recently. */
export function seedMemberships(state: PlatformState) {
  for (const [id, name, membershipDays, price] of cards)
    state.goods.set(id, {
      id,
      categoryId: 0,
      brandId: 0,
      brand: '小禾',
      name,
      spec: `${membershipDays}天`,
      unit: '张',
      attributes: [{ name: '有效期', values: [{ value: `${membershipDays}天` }] }],
      skus: [
        {
          id,
          values: [`${membershipDays}天`],
          barcode: '',
          retailPrice: price,
          listings: Object.fromEntries(
            operators.map(({ sellerId }) => [sellerId, { price, stock: 1_000_000 }]),
          ),
        },
      ],
      minQuantity: 1,
      orderLimit: 1,
      status: 1,
      isHidden: true,
      isNotReturnable: true,
      membershipDays,
      look: { packing: 'card', motif: 'star', colour: '#C99A52' },
    });

  const running = { operatorId: 1004, startsIn: -2 * DAY, endsIn: 30 * DAY };
  state.deals.push(
    {
      ...running,
      id: 91461,
      kind: 'priceCut',
      name: '年卡首购优惠',
      prices: { [YEAR]: 12800 },
      limit: { pieces: 1, per: 'deal' },
    },
    { ...running, id: 91462, kind: 'priceCut', name: '季卡限时特惠', prices: { [QUARTER]: 3990 } },
  );

  const order = (n: number, ago: number, card: number) =>
    place(state, { n: 14010 + n, ago, buyerId: BUYER, goods: { [card]: 1 } });
  // Every second order wasn't paid.
  for (let at = 40; at > 0; at--) {
    // Orders lie 16 days apart, from 662 to 38 days ago. Odd ones are paid month cards, 32 days
    // apart, so a 30-day card has run out before the next.
    const isPaid = at % 2 === 1;
    const { purchase, order: placed } = order(
      41 - at,
      (at * 16 + 22) * 24,
      isPaid ? MONTH : at % 4 ? QUARTER : YEAR,
    );
    const { id, placedAt } = purchase;
    // Calls the rules directly, because the steps of `place` scale with the order's age: 1% of 662
    // days would pay it almost a week late. Here payment comes after three minutes.
    if (isPaid) pay(state, id, { channel: 'adapay-alipay-app' }, placedAt + HOUR / 20);
    else cancel(state, id, 'time', placedAt + DAY);
    // Matches 35, 25, 15 and 5, which are all paid.
    if (at % 10 === 5) placed.invitedBy = SALESMAN;
  }
  // Left unpaid, two hours old.
  order(41, 2, QUARTER);
}
