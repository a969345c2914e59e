/*
 * Adds gift sets to the goods of one operator and gives a shop three paid orders of them. The
 * pieces go into `state.goods` first, because each set takes its price from their listings and its
 * other data from its first part. The orders come last and are then taken through naming
 * receivers, claiming and cancelling by the gift rules, at times that have to follow each other.
 */
import type { Goods } from '../data/types';
import { cancelPortion, claimGift, nameReceivers, portionsOf } from '../rules/deals/gifts';
import type { PlatformState } from '../state';
import { place } from './place';

const HOUR = 3_600_000;
const OPERATOR = 1004;
const BUYER = 20014;

/** The goods in gift sets: single pieces of goods that shops buy by the box. */
const pieces: [id: number, of: number, unit: string, price: number, stock?: number][] = [
  [201411, 200013, '盒', 7800],
  [201412, 100416, '罐', 2900],
  [201413, 100605, '瓶', 3800],
  [201414, 100603, '瓶', 5800],
  [201415, 200011, '个', 120],
  [201416, 100804, '瓶', 1790],
  [201417, 100801, '支', 600],
  [201418, 100802, '卡', 550],
  [201419, 101241, '盒', 1150],
  [201420, 100430, '罐', 2750],
  // Only few of these are in stock.
  [201421, 200021, '条', 250, 8],
];

type GiftSet = { name: string; parts: [id: number, quantity: number][] } & Partial<
  Pick<Goods, 'minQuantity' | 'isMultiple'>
>;

const sets: GiftSet[] = [
  {
    name: '团圆坚果礼品组：坚果礼盒＋曲奇＋礼品袋',
    parts: [
      [201411, 1],
      [201412, 1],
      [201415, 1],
    ],
  },
  {
    name: '洗漱焕新礼品组：沐浴露＋牙膏＋牙刷＋方巾',
    parts: [
      [201416, 1],
      [201417, 1],
      [201418, 1],
      [201421, 1],
    ],
    minQuantity: 3,
    isMultiple: true,
  },
  {
    name: '西坡红酒双支礼品组',
    parts: [
      [201413, 2],
      [201415, 1],
    ],
    minQuantity: 2,
  },
  {
    name: '老仓白酒坚果礼品组',
    parts: [
      [201414, 1],
      [201411, 1],
      [201415, 1],
    ],
  },
  {
    name: '开学礼品组：文具礼盒＋棒棒糖',
    parts: [
      [201419, 1],
      [201420, 1],
    ],
    minQuantity: 5,
  },
  {
    name: '下午茶礼品组：曲奇＋棒棒糖＋坚果',
    parts: [
      [201412, 1],
      [201420, 1],
      [201411, 1],
    ],
  },
];
/**
 * A set's id is 201431 plus its position, so NUTS is 201431 and WINE, the third, 201433.
 * Reordering `sets` changes what the orders below buy.
 */
const [NUTS, , WINE] = sets.map((_, at) => 201431 + at) as [number, number, number];

/** Goods that only one operator sells, in one size. */
const soldAs = (goods: Goods, price: number, stock = 0): Goods => ({
  ...goods,
  attributes: [{ name: '规格', values: [{ value: goods.spec }] }],
  skus: goods.skus.slice(0, 1).map((sku) => ({
    ...sku,
    id: goods.id,
    values: [goods.spec],
    listings: { [OPERATOR]: { price, stock } },
  })),
});

/** The gift sets of one operator, and the orders of a shop that has given some away. */
export function seedGifts(state: PlatformState, now: number) {
  for (const [id, of, unit, price, stock = 600] of pieces) {
    const found = state.goods.get(of);
    if (!found) throw new Error(`no goods ${of} for gifts`);
    // The copy keeps the source's category and pictures, but gets its own id, which `soldAs` also
    // gives to its only SKU. That is why a part's `skuId` can be looked up in `state.goods`.
    const piece = { ...found, id, unit, spec: `1${unit}`, minQuantity: 1, isHidden: true };
    state.goods.set(id, soldAs(piece, price, stock));
  }
  sets.forEach(({ name, parts, ...more }, at) => {
    const id = 201431 + at;
    const priced = parts.map(([skuId, quantity]) => {
      const listing = state.goods.get(skuId)?.skus[0]?.listings[OPERATOR];
      return (listing?.price ?? 0) * quantity;
    });
    const worth = priced.reduce((sum, price) => sum + price, 0);
    // The first part lends the set all fields not replaced below, so the order of the parts
    // matters. `isHidden` has to be reset, as the pieces are hidden, and `more` comes last so that
    // a set's own `minQuantity` wins over the piece's 1.
    const goods = state.goods.get(parts[0]?.[0] ?? 0);
    if (!goods) throw new Error(`an empty gift set: ${id}`);
    const set: Goods = {
      ...goods,
      id,
      name,
      advertise: undefined,
      unit: '份',
      spec: '1份',
      isHidden: false,
      isNotReturnable: true,
      isGift: true,
      pictureCount: parts.length,
      parts: parts.map(([skuId, quantity]) => ({ skuId, quantity })),
      ...more,
    };
    // A set costs 88% of its parts, rounded to a multiple of 100. For the nuts set, 7800 + 2900 +
    // 120 = 10820 gives 95.216, then 95, then 9500.
    state.goods.set(id, soldAs(set, Math.round((worth * 88) / 10000) * 100));
  });

  const buy = (n: number, daysAgo: number, skuId: number, quantity: number) =>
    place(state, { n, ago: daysAgo * 24, buyerId: BUYER, goods: { [skuId]: quantity } }).pay()
      .order;
  const name = (order: ReturnType<typeof buy>, count: number, daysAgo: number) => {
    const mobile = Array.from({ length: count }, (_, at) => `1390001${1001 + at}`).join('，');
    nameReceivers(state, order, { mobile, remark: '凭手机号领取' }, now - daysAgo * 24 * HOUR);
    return portionsOf(state, order.id);
  };
  buy(14061, 1, NUTS, 3);
  // Ordered six days ago, named five, claimed four and cancelled three days ago. The second and
  // fourth portions stay as naming left them.
  const [taken, , spared] = name(buy(14062, 6, WINE, 4), 4, 5);
  if (taken) claimGift(state, taken, now - 4 * 24 * HOUR);
  if (spared) cancelPortion(state, spared, now - 3 * 24 * HOUR);
  // 480 hours are 20 days, so these are claimed four days after naming.
  for (const each of name(buy(14063, 25, NUTS, 2), 2, 24)) claimGift(state, each, now - 480 * HOUR);
}
