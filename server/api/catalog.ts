/*
 * Answers the reading routes around goods: search, suggestions, categories, brands, lists for
 * restocking and recommendations. `buyingOf` tells for which buyer and operator a call asks, and
 * the cards, prices and stock follow from that. Lists are gathered as plain goods first and cut to
 * a page, and only then turned into cards, by `sourceOf` for restocking and `toPage` for
 * recommendations. `bestSellers` is the common base of the recommendations and the platform's
 * lists, and its order decides which goods they show.
 */
import type { CommonWords, SentRecommendations } from '@/domain/goods/api';
import type { OperatorCategoryNode, UserCategoryTree } from '@/domain/goods/categoryTree';
import type { GoodsWithSkus, OwnListEntry } from '@/domain/goods/goodsListItem';
import type { SentFound, SentGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem, SearchResult, SkuAttribute } from '@/domain/goods/types';
import type { SourceAnswer } from '@/domain/source/api';
import { type Call, type Routes, userOf } from '../call';
import { brands } from '../data/brands';
import { categories, shelfOf } from '../data/goods';
import { warehouses } from '../data/operators';
import type { Goods } from '../data/types';
import { dealsAt, goodsIn } from '../rules/deals/deals';
import { byItemId, cardMaker, isForSale, shownSku, skuPricer } from '../rules/goods/cards';
import { componentsOf, makeUpSkus } from '../rules/goods/items';
import { salesOf, search } from '../rules/goods/search';
import { priceAt } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';
import { linkCommission } from '../rules/people/income';
import type { Interest } from '../state/interests';

/** Search, categories, brands, goods groups, restocking lists. */
export const catalogRoutes: Routes = {
  'GET /api/item/mall/search': (call): SearchResult => {
    // `found` holds the goods behind the cards at the same positions, which is how `found[at]`
    // gets the goods of a card. Cards mustn't be filtered or sorted before the two are joined.
    const { found, ...result } = searchFor(call);
    const { combineItem, rchFlag } = call.query;
    // Extras are added only on request: spreading false adds nothing. For a bundle, the fields of
    // `groupOf` replace those of the same name on the card.
    const more = (card: MallGoodsItem, goods?: Goods) => ({
      ...(combineItem === '1' && groupOf(call, goods)),
      ...(rchFlag === 'true' && { rchCommission: linkCommission(card.lowPrice ?? 0) }),
    });
    const data = result.entities.data.map((card, at) => ({ ...card, ...more(card, found[at]) }));
    return { ...result, entities: { ...result.entities, data } };
  },

  /** The same search, with the SKUs in stock of each result. */
  'GET /api/item/mall/search-with-sku': (call): SentFound<SearchResult<GoodsWithSkus>> => {
    const { found, ...result } = searchFor(call);
    const data = result.entities.data.map((card, at) => withSkus(call, card, found[at]));
    return { ...result, entities: { ...result.entities, data } };
  },

  /** Lists made by the platform: reduced goods, best sellers, and what the shop has bought before. */
  'GET /api/item/activity/queryCommonActivityItemList': (
    call,
  ): { result: SourceAnswer<Listed> } => {
    const own = new Set(boughtBy(call).map(({ id }) => id));
    // Collected into a set before filtering, so goods that are in several price cuts count once
    // and each lookup is quick.
    const cheaper = new Set(
      dealsAt(call.state, buyingOf(call).operatorId, 'priceCut').flatMap((deal) => [
        ...goodsIn(call.state, deal),
      ]),
    );
    // The tests run over the best sellers, so `at` is a rank and `at < 60` takes the 60 that sell
    // best. The other lists come out in the order of sales as well. An unknown type gives an empty
    // list.
    const isListed: Record<string, (goods: Goods, at: number) => boolean> = {
      FEATURED_DEAL: ({ id }) => cheaper.has(id),
      RECOMMEND_TO_YOU: (_, at) => at < 60,
      RECOMMEND_SMART: ({ id }) => own.has(id),
    };
    const { commonType = '' } = call.query;
    return {
      result: sourceOf(call, bestSellers(call).filter(isListed[commonType] ?? (() => false))),
    };
  },

  /** A shop's favourites, purchases and footprints, in this order; goods in several of them come once. */
  'GET /api/item/clear/list/commonItemList': (
    call,
  ): { result: SourceAnswer<OwnListEntry<Listed>> } => {
    userOf(call);
    const { buyerId, operatorId } = buyingOf(call);
    const { source, createdAt } = call.query;
    // `createdAt` is the earliest time for favourites and footprints; without it, all count.
    // Purchases aren't limited by it.
    const isOwn = (interest: Interest) =>
      interest.userId === buyerId && interest.at >= Number(createdAt ?? 0);
    const idsOf = (interests: Interest[]) => interests.filter(isOwn).map(({ itemId }) => itemId);
    // The numbers are those of the answer: 2 for favourites, 1 for purchases, 3 for footprints. In
    // the query, source 1 means favourites and 2 purchases. With no source but a `createdAt`, only
    // footprints are taken; with neither, all three.
    const lists: [number, number[]][] = [
      [2, idsOf(call.state.favourites)],
      [1, boughtBy(call).map(({ id }) => id)],
      [3, idsOf(call.state.footprints)],
    ];
    // The query numbers the sources differently from the answer.
    const wanted = source ? { 1: 2, 2: 1 }[source] : createdAt ? 3 : undefined;
    // A map keeps the last value set for a key, so the entries go in backwards to let the first
    // list win. With favourites 5 and 8 and purchases 8 and 9, the keys go in as 9, 8, 5, and 8
    // ends up as a favourite. The second reversal below brings back 5, 8, 9.
    const sources = new Map(
      lists
        .filter(([own]) => !wanted || own === wanted)
        .flatMap(([own, ids]) => ids.map((id) => [id, own] as const))
        .reverse(),
    );
    // Ids whose goods no longer exist are dropped here, and goods not for sale at this operator
    // below, both before paging, so the total counts only what can be shown.
    const listed = [...sources.keys()].reverse().flatMap((id) => call.state.goods.get(id) ?? []);
    const { entities, ...shared } = sourceOf(
      call,
      listed.filter((goods) => isForSale(goods, operatorId)),
    );
    const data = entities.data.map((frontItemWithSkuDTO) => ({
      frontItemWithSkuDTO,
      source: sources.get(frontItemWithSkuDTO.itemId ?? 0),
    }));
    return { result: { ...shared, entities: { ...entities, data } } };
  },

  /** The operator's categories, three levels of them. */
  'GET /api/item/operator/category/binding/user-category-tree': ({ origin }): UserCategoryTree => ({
    result: { operatorCategoryWithChildrenInfoList: categoriesBelow(undefined, origin) },
  }),

  'GET /api/item/mall/suggest': ({ query, state }): { name: string }[] => {
    // Case and outer spaces don't matter. A blank word has to stop here, because every name
    // contains the empty text.
    const word = (query.keyword ?? '').trim().toLowerCase();
    if (!word) return [];
    const names = [
      ...categories.map(({ name }) => name),
      ...brands.map(({ name }) => name),
      ...[...state.goods.values()].filter(({ status }) => status === 1).map(({ name }) => name),
    ];
    // The set removes names that occur twice and keeps the order, so categories come before brands
    // and brands before goods when the list is cut to 10.
    const hits = new Set(names.filter((name) => name.toLowerCase().includes(word)));
    return [...hits].slice(0, 10).map((name) => ({ name }));
  },

  'GET /api/misc/app/img/findWords': ({ query }): CommonWords => ({
    hotWords: hotWords.slice(0, Number(query.size) || hotWords.length),
    defaultWord: '牛奶',
  }),

  'GET /api/item/mall/recommend/browse/search': (call) => recommend(call, nearby),
  'GET /api/item/mall/recommend/purchase/search': (call) => recommend(call, matching),

  'GET /api/item/mall/brandsWall': ({ query, origin }) => ({
    data: pageOf(brands, query).map(({ id, name, hasLogo }) => ({
      id,
      name,
      logo: hasLogo ? `${origin}/pictures/brand/${id}.svg` : '',
    })),
    total: brands.length,
  }),

  'GET /api/item/vendor/partnership/searchVendorMinAmount': (call) => {
    const { operatorId } = buyingOf(call);
    // The minimum belongs to a pair of operator and vendor, so both must match. Without such a
    // warehouse the answer is 0.
    const vendor = warehouses.find(
      (each) => each.operatorId === operatorId && each.vendorId === Number(call.query.vendorId),
    );
    return { result: { minAmount: vendor?.minAmount ?? 0 } };
  },

  'GET /api/web/areaSku/queryChildrenList': (call) => {
    const goods = call.state.goods.get(Number(call.query.itemId));
    return goods ? componentsOf(call.state, goods, buyingOf(call), call.origin) : [];
  },

  /** Recommendations on pages without goods of their own: cart, user centre, payment result. */
  'GET /api/extend/recommend/findRecommendPageByTargetType': (call): SentRecommendations => {
    // Deals the best sellers out in turn, so that the pages don't show the same goods: "my" is at
    // 1 and gets ranks 1, 5, 9 and so on. An unknown page has turn -1 and gets none. A new entry
    // here changes the share of every page.
    const targets = ['cart', 'my', 'settlement', 'addedCart'];
    const turn = targets.indexOf(call.query.targetType ?? '');
    const shown = bestSellers(call).filter((_, at) => at % targets.length === turn);
    return toPage(call, shown, asRecommended);
  },

  'GET /api/extend/recommend/findCategoryRecommend': (call) => {
    const itemId = Number(call.query.itemId);
    const goods = call.state.goods.get(itemId);
    const toCard = cardMaker(call.state, buyingOf(call), call.origin);
    // Only goods from the same shelf, best sellers first; unknown goods give an empty list.
    const found = goods ? bestSellers(call).filter((each) => nearby(goods, each)) : [];
    return {
      itemRecommendDetails: found
        .slice(0, 12)
        .map((each) => ({ ...asRecommended(toCard(each)), status: 1 })),
    };
  },
};

/**
 * Goods of which the buyer has ordered at least one SKU, whatever the status of the order. They
 * come in the order of the catalogue, not of purchase, and each once, however often they were
 * ordered.
 */
function boughtBy(call: Call): Goods[] {
  const { buyerId } = buyingOf(call);
  const skuIds = new Set(
    call.state.orders
      .filter((order) => order.buyerId === buyerId)
      .flatMap(({ lines }) => lines.map(({ skuId }) => skuId)),
  );
  return [...call.state.goods.values()].filter(({ skus }) => skus.some(({ id }) => skuIds.has(id)));
}

type Listed = SentGoods<GoodsWithSkus>;

/**
 * Only the goods on the asked page are turned into cards and given SKUs, while `total` counts the
 * whole list.
 */
function sourceOf(call: Call, all: Goods[]): SourceAnswer<Listed> {
  const toCard = cardMaker(call.state, buyingOf(call), call.origin);
  const data = pageOf(all, call.query).map((goods) => withSkus(call, toCard(goods), goods));
  return { entities: { data, total: all.length }, displaySkuRemark: 1, displayVendorName: 1 };
}

const hotWords = [
  '牛奶',
  '可乐',
  '矿泉水',
  '方便面',
  '薯片',
  '大米',
  '抽纸',
  '啤酒',
  '酸奶',
  '火锅底料',
];

const searchFor = (call: Call) => search(call.state, call.query, buyingOf(call), call.origin);

/** Adds the SKUs in stock to a card, so that restocking lists needn't ask for them. */
function withSkus(
  call: Call,
  card: SearchResult['entities']['data'][number],
  goods?: Goods,
): Listed {
  // Without goods there are no SKUs to add, so the card goes out with nothing more than the fields
  // of `byItemId`.
  if (!goods) return byItemId(card);
  const buying = buyingOf(call);
  const { withStockSku } = makeUpSkus(call.state, goods, buying, call.origin);
  /** The operator's list price, which doesn't depend on the channel. */
  const listedPrice = (skuId: number) => {
    const sku = goods.skus.find(({ id }) => id === skuId);
    return sku && priceAt(call.state, sku, buying.operatorId);
  };
  // `areaSku` is replaced by the two fields that the lists need, so its image is first copied up
  // to `skuInfo`. The minimum quantity is that of the goods and is the same for all their SKUs.
  return {
    ...byItemId(card),
    withStockSku: withStockSku.map(({ skuInfo, ...entry }) => ({
      ...entry,
      skuInfo: {
        ...skuInfo,
        image: skuInfo.areaSku?.image,
        areaSku: { minQuantity: goods.minQuantity, defaultPrice: listedPrice(skuInfo.id) },
        attributes: skuInfo.attributes?.map((attribute) => ({
          ...attribute,
          remark: remarkOf(goods, attribute),
        })),
      },
    })),
    selectedSkuId: shownSku(skuPricer(call.state, buying)(goods))?.sku.id,
    supportOverlay: goods.isMultiple ? 1 : 0,
  };
}

/**
 * Finds the remark by the attribute's name and then its value; if either doesn't match, there is
 * none.
 */
const remarkOf = ({ attributes }: Goods, { attrKey, attrVal }: SkuAttribute) =>
  attributes.find(({ name }) => name === attrKey)?.values.find(({ value }) => value === attrVal)
    ?.remark;

/** A bundle in a list, with its goods and what they cost one by one. */
function groupOf(call: Call, goods?: Goods) {
  // With no goods or no parts, the sum is 0 and the list of parts empty. Two pieces at 300 and one
  // at 500 make an original price of 1100.
  const parts = goods ? componentsOf(call.state, goods, buyingOf(call), call.origin) : [];
  return {
    itemId: goods?.id,
    // Marks a bundle whose goods are from several brands.
    sourceType: 1,
    selectedSkuId: goods?.skus[0]?.id,
    supportOverlay: goods?.isMultiple ? 1 : 0,
    originalPrice: parts.reduce((sum, { price, number }) => sum + price * number, 0),
    comboSubItemInfos: parts.map(({ image, price, number }) => ({
      mainImage: image,
      price,
      quantity: number,
    })),
  };
}

/**
 * Goods for sale at the operator, the most sold first, without bundles. Sales are worked out once
 * for each of the goods before sorting, not at each comparison. Goods with equal sales keep the
 * order of the catalogue, so ranks stay the same between calls as long as sales do.
 */
function bestSellers(call: Call): Goods[] {
  const { operatorId } = buyingOf(call);
  const sales = salesOf(call.state);
  return [...call.state.goods.values()]
    .filter((goods) => !goods.parts && isForSale(goods, operatorId))
    .map((goods) => ({ goods, sold: sales(goods) }))
    .sort((one, other) => other.sold - one.sold)
    .map(({ goods }) => goods);
}

/** Goods from the same shelf as `to` are similar; those from other shelves go well with it. */
const nearby = (to: Goods, { id, categoryId }: Goods) =>
  id !== to.id && shelfOf(categoryId) === shelfOf(to.categoryId);
/**
 * Needs no check of the id, since goods are on the same shelf as themselves and so never match.
 */
const matching = (to: Goods, { categoryId }: Goods) =>
  shelfOf(categoryId) !== shelfOf(to.categoryId);

/**
 * `fits` decides which best sellers go with the goods in the query. If these aren't known, the
 * answer is an empty page. The cards keep their `id` and `name`, unlike those of `asRecommended`,
 * and preselect the first SKU.
 */
function recommend(call: Call, fits: (to: Goods, goods: Goods) => boolean): SentRecommendations {
  const to = call.state.goods.get(Number(call.query.itemIds));
  const shown = to ? bestSellers(call).filter((goods) => fits(to, goods)) : [];
  return toPage(call, shown, (card, goods) => ({
    ...card,
    itemId: card.id,
    selectedSkuId: goods.skus[0]?.id,
  }));
}

/**
 * `name` gives a card the field names that the page expects. It runs after paging, so cards are
 * made only for the goods that are sent.
 */
function toPage(
  call: Call,
  all: Goods[],
  name: (card: MallGoodsItem, goods: Goods) => SentGoods,
): SentRecommendations {
  const toCard = cardMaker(call.state, buyingOf(call), call.origin);
  return {
    data: pageOf(all, call.query).map((goods) => name(toCard(goods), goods)),
    total: all.length,
  };
}

/** Pages without goods of their own call the name `itemName`. */
const asRecommended = ({ id, name, ...card }: MallGoodsItem) => ({
  ...card,
  itemId: id,
  itemName: name,
});

/**
 * Calls itself for the children of each category and ends at categories without any. An undefined
 * parent selects the top level, which is sent with `pid` 0. A category is reached only through its
 * parent, so one whose parent isn't in the list doesn't appear.
 */
export const categoriesBelow = (
  parentId: number | undefined,
  origin: string,
): OperatorCategoryNode[] =>
  categories
    .filter((category) => category.parentId === parentId)
    .map(({ id, name }) => ({
      operatorCategoryInfo: {
        id,
        pid: parentId ?? 0,
        name,
        logo: `${origin}/pictures/category/${id}.svg`,
      },
      childrenList: categoriesBelow(id, origin),
    }));
