import type { FilterOption, MallGoodsItem, SearchResult } from '@/domain/goods/types';
import { brands } from '../../data/brands';
import { categories, categoryIdsBelow, shelfOf } from '../../data/goods';
import type { Goods } from '../../data/types';
import type { PlatformState } from '../../state';
import type { Buying } from '../carts/lines';
import { couponOf } from '../deals/coupons';
import { dealOf, goodsIn } from '../deals/deals';
import { pageOf } from '../pages';
import { cardMaker, isForSale } from './cards';

/** The parameters of a search, as in its URL. */
export type Query = Record<string, string | undefined>;

/** The goods found by words, bar code, deal or vendor, before any filter. */
function findGoods(state: PlatformState, query: Query, { operatorId }: Buying): Goods[] {
  const words = (query.keyword ?? '').toLowerCase().split(/\s+/).filter(Boolean);
  const { barcode, vendorIds, logisticsMode, childrenSkuId } = query;
  const inDeal = goodsOfDeal(state, query.activityId || query.marketingActivityKey);
  return [...state.goods.values()].filter((goods) => {
    const { skus, parts = [], vendorId } = goods;
    return (
      Boolean(goods.parts) === (query.combineItem === '1') &&
      Boolean(goods.isGift) === (query.prezzie === '1') &&
      isForSale(goods, operatorId) &&
      (!barcode || skus.some((sku) => sku.barcode === barcode)) &&
      (!vendorIds || String(vendorId ?? operatorId) === vendorIds) &&
      (!logisticsMode || (logisticsMode === '2') === Boolean(vendorId)) &&
      (!childrenSkuId || parts.some(({ skuId }) => String(skuId) === childrenSkuId)) &&
      (inDeal?.has(goods.id) ?? true) &&
      words.every((word) => textOf(goods).includes(word))
    );
  });
}

const texts = new WeakMap<Goods, string>();

/** The text that is searched: name, brand, category, size and flavours. */
function textOf(goods: Goods): string {
  const known = texts.get(goods);
  if (known) return known;
  const kinds = [goods.categoryId, shelfOf(goods.categoryId)].map(
    (id) => categories.find((category) => category.id === id)?.name,
  );
  const values = goods.attributes.flatMap((attribute) =>
    attribute.values.map((each) => each.value),
  );
  const text = [goods.name, goods.brand, ...kinds, goods.spec, ...values].join(' ').toLowerCase();
  texts.set(goods, text);
  return text;
}

/**
 * The goods of a promotion, an exchange purchase or a coupon; undefined if a coupon is for all goods, empty
 * if no deal has this key.
 */
function goodsOfDeal(state: PlatformState, key: string | undefined): Set<number> | undefined {
  if (!key) return undefined;
  const deal = dealOf(state, Number(key));
  if (deal) return goodsIn(state, deal);
  const coupon = couponOf(Number(key));
  return coupon && !coupon.goodsIds ? undefined : new Set(coupon?.goodsIds);
}

function shelfFilter({ frontCategoryId }: Query): (goods: Goods) => boolean {
  const shelf = Number(frontCategoryId);
  const below = shelf ? categoryIdsBelow(shelf) : undefined;
  return ({ categoryId }) => below?.has(categoryId) ?? true;
}

/** The filters of a search; those without a value let all goods pass. */
function filtersOf(query: Query): ((goods: Goods, card: MallGoodsItem) => boolean)[] {
  const brandIds = new Set((query.brandIds ?? '').split('_').filter(Boolean));
  const isOnShelf = shelfFilter(query);
  const groups = Object.entries(attributesIn(query.attributes)).filter(([, names]) => names.length);
  const [low, high] = [Number(query.lowPrice) || 0, Number(query.highPrice) || Infinity];
  return [
    ({ brandId }) => !brandIds.size || brandIds.has(String(brandId)),
    isOnShelf,
    ({ attributes }) =>
      groups.every(([group, names]) =>
        attributes.some(
          ({ name, values }) => name === group && values.some(({ value }) => names.includes(value)),
        ),
      ),
    (_, { lowPrice }) => low <= (lowPrice ?? 0) && (lowPrice ?? 0) <= high,
    (_, { inStock }) => query.inStock !== '1' || inStock === 1,
  ];
}

function attributesIn(text: string | undefined): Record<string, string[]> {
  try {
    return JSON.parse(text || '{}') ?? {};
  } catch {
    return {};
  }
}

/** A made-up number of pieces that were sold before the stand-in's first order. */
export const soldBefore = ({ id }: Goods) => (id * 7919) % 997;

/** How many pieces of some goods were sold, with those before the first order. */
export function salesOf(state: PlatformState): (goods: Goods) => number {
  const sold = new Map<number, number>();
  for (const { lines } of state.orders)
    for (const { skuId, quantity } of lines) sold.set(skuId, (sold.get(skuId) ?? 0) + quantity);
  return (goods) =>
    goods.skus.reduce((sum, sku) => sum + (sold.get(sku.id) ?? 0), soldBefore(goods));
}

export function search(
  state: PlatformState,
  query: Query,
  buying: Buying,
  origin: string,
): SearchResult & { found: Goods[] } {
  const toCard = cardMaker(state, buying, origin);
  const hits = findGoods(state, query, buying);
  const filters = filtersOf(query);
  const rows = hits
    .map((goods) => ({ goods, card: toCard(goods) }))
    .filter(({ goods, card }) => filters.every((keeps) => keeps(goods, card)));
  const sales = salesOf(state);
  const keys: Record<string, (row: (typeof rows)[number]) => number> = {
    10: ({ goods }) => -sales(goods),
    11: ({ goods }) => sales(goods),
    40: ({ card }) => card.lowPrice ?? 0,
    41: ({ card }) => -(card.lowPrice ?? 0),
    30: ({ goods }) => -goods.id,
  };
  const key = keys[query.sort ?? ''];
  if (key) rows.sort((one, other) => key(one) - key(other));
  const page = pageOf(rows, query);
  // In an exchange purchase, cards show how many pieces unlock it.
  const deal = dealOf(state, Number(query.marketingActivityKey));
  const conditionNum = deal?.kind === 'exchange' ? deal.quantity : undefined;
  return {
    entities: {
      data: page.map(({ card }) => ({
        ...card,
        conditionNum,
        nameWrapper: lightUp(card.name, query.keyword),
      })),
      total: rows.length,
      empty: !rows.length,
    },
    ...facets(hits, hits.filter(shelfFilter(query))),
    shop: null,
    displayVendorName: 1,
    found: page.map(({ goods }) => goods),
  };
}

/** Marks the searched words in a name. */
function lightUp(name: string, keyword = ''): string {
  const words = keyword.split(/\s+/).filter(Boolean);
  if (!words.length) return name;
  const pattern = words.map((word) => word.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&')).join('|');
  return name.replace(new RegExp(pattern, 'gi'), '<span class="lightTitle">$&</span>');
}

/**
 * The options of the filters: categories from all hits, brands and attributes from the hits in the chosen
 * category. Other filters don't narrow them, so that further values can be chosen.
 */
function facets(
  hits: Goods[],
  onShelf: Goods[],
): Pick<SearchResult, 'attributes' | 'frontCategories' | 'brands'> {
  const groups = new Map<string, Map<string, number>>();
  for (const { attributes } of onShelf)
    for (const { name, values } of attributes)
      for (const { value } of values) {
        const group = groups.get(name) ?? new Map<string, number>();
        groups.set(name, group.set(value, (group.get(value) ?? 0) + 1));
      }
  const options = (all: { id: number; name: string }[], ids: number[]): FilterOption[] => {
    const known = new Set(ids);
    return all.filter(({ id }) => known.has(id)).map(({ id, name }) => ({ key: id, name }));
  };
  return {
    attributes: [...groups].map(([group, counts]) => ({
      group,
      nameAndCounts: [...counts]
        .sort(([, one], [, other]) => other - one)
        .slice(0, 30)
        .map(([name, count]) => ({ name, count })),
    })),
    frontCategories: options(
      categories,
      hits.map(({ categoryId }) => shelfOf(categoryId)),
    ),
    brands: options(
      brands,
      onShelf.map(({ brandId }) => brandId),
    ),
  };
}
