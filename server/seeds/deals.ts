/*
 * Sets up the deals of one operator, together with the orders and teams that make them look used.
 * Deal prices are derived from the operator's own listings, so the goods must be in the state
 * before this runs. The deals are pushed first; after that two orders are placed under the timed
 * deal, and open teams are added for the group buy. Both refer to their deal by its fixed id, so
 * those ids must change together.
 */
import type { Deal, Offer, PriceCut } from '../data/deals';
import { findSku } from '../rules/goods/stock';
import type { PlatformState } from '../state';
import { nextId } from '../state/ids';
import { place } from './place';

const HOUR = 3_600_000;
const OPERATOR = 1004;
const BUYER = 20014;
/**
 * Start and end are signed offsets in milliseconds, not dates: begun two days ago, ending in five.
 */
const running = { operatorId: OPERATOR, startsIn: -48 * HOUR, endsIn: 120 * HOUR };

/**
 * `count` includes the ids that are left out: 22 from 100301 without two of them gives 20 ids.
 */
const range = (first: number, count: number, ...without: number[]) =>
  Array.from({ length: count }, (_, at) => first + at).filter((id) => !without.includes(id));

/** Different goods for each deal, so that no two deals meet. */
const cleaning = [...range(100701, 24), ...range(100801, 21)];
/**
 * `cut` reads these as goods ids, while the quotas use them as SKU ids, so goods added here need a
 * SKU with the same number. The last entry is the one shown as sold out.
 */
const snacks = [...range(100401, 24, 100411, 100414, 100420), 100425, 100427, 100428, 100429];
const instant = [...range(100301, 22, 100306, 100315), 100510, 100512, 100502];
const dairy = [100202, 100203, 100205, 100207, 100209, 100210];
const drinks = [100101, 100102, 100103, 100104, 100105, 100107, 100108];

const shops =
  '福满多 鑫旺 好又来 四季鲜 天天乐 万客来 东升 惠民 金桥 吉祥 康宁 顺发 同和 家和 宏源'.split(' ');

/** One deal of each kind at one operator. All of them are running. */
export function seedDealPages(state: PlatformState, now: number) {
  // Gives 0 for a SKU that is unknown or not listed at this operator, and `off` then gives 0 as
  // well.
  const priceAt = (skuId: number) => findSku(state, skuId)?.sku.listings[OPERATOR]?.price ?? 0;
  // Rounds to a multiple of ten, which is 0.1 yuan: 3990 less 12% is 3511.2 and becomes 3510.
  const off = (skuId: number, percent: number) =>
    Math.round((priceAt(skuId) * (100 - percent)) / 1000) * 10;
  // Goods that aren't in the state add nothing to the list.
  const skusOf = (goodsIds: number[]) =>
    goodsIds.flatMap((id) => state.goods.get(id)?.skus.map((sku) => sku.id) ?? []);
  const cut = (goodsIds: number[], percent: number): PriceCut['prices'] =>
    Object.fromEntries(skusOf(goodsIds).map((skuId) => [skuId, off(skuId, percent)]));
  // Returns an object with a single key, so that offers can be spread or assigned into one record.
  const offer = (skuId: number, percent: number, more: Partial<Offer> = {}) => ({
    [skuId]: { price: off(skuId, percent), ...more },
  });
  /** The prices of a timed deal. Each level is another 5% lower. */
  const levels = (skuId: number, percent: number, ...from: number[]) =>
    from.map((sold, at) => ({ from: sold, price: off(skuId, percent + 5 * (at + 1)) }));

  // In the timed deal, `levels(100601, 5, 100, 200, 400)` takes 10%, 15% and 20% off from 100, 200
  // and 400 pieces. In the group buy the offers after the `instant` ones must stay last: they
  // replace the whole offer of 100302, 100303 and 100304, not just single fields. The quotas of
  // the sale period use `(at * 17) % 58`, which is at most 57 and so leaves some of the 60 pieces
  // for all goods but the last.
  const deals: Deal[] = [
    {
      ...running,
      id: 91401,
      kind: 'priceCut',
      name: '特爆抢GO',
      prices: cut(cleaning, 12),
      banner: 'bargains',
      rules:
        '1. 活动期间，活动商品直降12%，加入购物车后按活动价结算。\n2. 活动商品可与优惠券、积分同时使用。\n3. 活动结束后恢复原价，请在活动结束前提交订单。',
    },
    {
      ...running,
      id: 91402,
      kind: 'exchange',
      label: '新人换购',
      audience: 'new',
      skuIds: skusOf(drinks),
      fee: 15000,
      prices: { 100430: 990, 100603: 9900, 101110: 1990 },
      banner: 'newcomer',
      rules: '首次下单的店铺，水饮满150元，可加价换购1件商品。',
    },
    {
      ...running,
      id: 91403,
      kind: 'exchange',
      label: '换购',
      audience: 'regular',
      skuIds: skusOf(dairy),
      quantity: 10,
      prices: { 100430: 9900, 1004311: 8800, 100432: 12900, 100433: 19900 },
      times: 3,
      banner: 'exchange',
      rules: '1. 活动乳品满10箱，可加价换购1件商品。\n2. 每家店铺限换购3次。',
    },
    {
      ...running,
      id: 91404,
      kind: 'timedDeal',
      name: '定时约惠',
      banner: 'timedDeal',
      offers: {
        ...offer(100601, 5, { levels: levels(100601, 5, 100, 200, 400), soldBefore: 164 }),
        ...offer(100608, 10, { soldBefore: 35 }),
        ...offer(100609, 5, {
          levels: levels(100609, 5, 60, 120),
          soldBefore: 42,
          minQuantity: 6,
          isMultiple: true,
        }),
        ...offer(100610, 5, {
          levels: levels(100610, 5, 30, 80),
          soldBefore: 20,
          limit: { pieces: 10, per: 'deal' },
        }),
        ...offer(100611, 8, {
          levels: levels(100611, 8, 50),
          limit: { pieces: 6, per: 'deal' },
        }),
        ...offer(100607, 8, {
          levels: levels(100607, 8, 40, 90),
          soldBefore: 88,
          limit: { pieces: 5, per: 'order' },
        }),
        // Goods with two attributes.
        ...offer(2000011, 5),
      },
    },
    {
      ...running,
      id: 91405,
      kind: 'groupBuy',
      name: '拼团',
      size: 3,
      banner: 'groupBuy',
      offers: Object.assign(
        {},
        ...instant.map((skuId) => offer(skuId, 15, { minQuantity: priceAt(skuId) < 6000 ? 2 : 1 })),
        offer(100302, 15, { minQuantity: 6, isMultiple: true, limit: { pieces: 5, per: 'order' } }),
        offer(100303, 15, { minQuantity: 6, isMultiple: true }),
        offer(100304, 15, { minQuantity: 2, limit: { pieces: 10, per: 'order' } }),
      ),
    },
    {
      ...running,
      // Begins today, so that its tab shows the time instead of the date.
      startsIn: -HOUR / 2,
      id: 91406,
      kind: 'priceCut',
      name: '限时特惠',
      isSalePeriod: true,
      prices: cut(snacks, 18),
      quotas: Object.fromEntries(
        // The last goods are sold out.
        snacks.map((skuId, at) => [
          skuId,
          { pieces: 60, soldBefore: at === snacks.length - 1 ? 60 : (at * 17) % 58 },
        ]),
      ),
    },
  ];
  state.deals.push(...deals);
  // One presale for each SKU of these goods.
  for (const [at, skuId] of skusOf([100437]).entries())
    state.deals.push({
      ...running,
      id: 91411 + at,
      kind: 'presale',
      name: '预售',
      skuId,
      deposit: 2000,
      balanceIn: 120 * HOUR,
    });

  // Placed 30 and 28 hours ago, after the deal began. With a limit of 10 pieces per deal, 8 leave
  // this buyer 2 of the first goods; the next order takes all 6 allowed of the second.
  place(state, { n: 14001, ago: 30, buyerId: BUYER, goods: { 100610: 8 }, dealId: 91404 }).pay();
  place(state, { n: 14002, ago: 28, buyerId: BUYER, goods: { 100611: 6 }, dealId: 91404 }).pay();

  // The first eight teams share SKU 100301, so one product has many teams to join. The others take
  // the entry of `instant` at their own position, one SKU each.
  shops.forEach((name, at) => {
    const ofFirst = at < 8;
    // The teams end 2.7 hours apart, from 1 hour to 38.8 hours from now. The eighth would end
    // after 19.9 hours but gets 30, so one team for 100301 lasts longer than a day.
    state.teams.push({
      id: nextId(state),
      dealId: 91405,
      skuId: ofFirst ? 100301 : (instant[at] ?? 0),
      shopName: `${name}便利店`,
      endsAt: now + (at === 7 ? 30 : 1 + at * 2.7) * HOUR,
      // Alternately, a team needs one more shop, or two.
      others: at % 2 ? 1 : 2,
    });
  });
}
