/*
 * Serves what a supplier sees of his goods and does with them: categories and brands to choose
 * from, statistics, details, releases to operators, stopped sales and stock. Apart from the
 * operator's answer, routes for single goods find them through ownGoods, which ties them to the
 * supplier who asks, and then leave the rules to functions such as release, switchSale and
 * setInventory. Two versions can exist: ownGoods gives the supplier's own, state.goods the one in
 * the shops.
 */
import type { Page } from '@/components/list/requestPage';
import { type BackCategory, type GoodsStatisticsRow, ItemStatus } from '@/domain/supplier/goodsApi';
import type {
  AreaSkuGroup,
  Brand,
  CategoryAttributeGroup,
  InventoryRow,
  OperatorPublishList,
  PublishOperator,
  SupplierItemDetail,
} from '@/supplier/goodsApi';
import { type Call, Refusal, type Routes } from '../call';
import { brands } from '../data/brands';
import { attributesOf } from '../data/categoryAttributes';
import { categories } from '../data/goods';
import type { Goods, Sku } from '../data/types';
import {
  backCategoriesBelow,
  backCategoriesOf,
  backCategoryPath,
} from '../rules/goods/backCategories';
import { inventoryOf, quantitiesOf, setInventory } from '../rules/goods/inventory';
import { listingOf, priceAt } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import { figuresOf, groupSales, sales } from '../rules/suppliers/sales';
import {
  answerRelease,
  basePriceOf,
  findOwnGoods,
  goodsOfVendor,
  listersOf,
  ownPriceOf,
  release,
  releasesOf,
  switchSale,
  versionOf,
  whyBound,
} from '../rules/suppliers/supply';
import { supplierOf } from './supplierHub';

const dashboard = '/api/trade/order/vendor/dashboard';

/** A supplier's own goods, with his latest changes. */
export const supplierGoodsRoutes: Routes = {
  'GET /api/seller/backCategories/children': ({ query }): BackCategory[] =>
    backCategoriesBelow(Number(query.pid)),

  'GET /api/backCategories/ancestors': ({ query }): BackCategory[] =>
    backCategoryPath(Number(query.categoryId)),

  'GET /api/seller/item/category-attribute/{id}': ({ params }): CategoryAttributeGroup[] => {
    const path = backCategoryPath(Number(params.id)).map(({ id }) => id);
    // The path can go deeper than the categories known here, so the last of them that lies on it
    // decides. If there is none, the answer is an empty list.
    const known = categories.findLast(({ id }) => path.includes(id));
    const attributes = known ? attributesOf(known.id) : [];
    // The Set keeps each group once, in order of first appearance: attributes of the groups A, B,
    // A give two entries, A with two attributes and then B.
    return [...new Set(attributes.map(({ group }) => group))].map((group) => ({
      categoryAttributes: attributes.filter((each) => each.group === group),
    }));
  },

  'GET /api/brands': ({ query }): Brand[] =>
    brands
      .filter(({ name }) => name.includes((query.name ?? '').trim()))
      .slice(0, Number(query.count) || 20)
      .map(({ id, name }) => ({ id, name })),

  'GET /api/item/item/searchItemStatistics': (
    call,
  ): Page<GoodsStatisticsRow> & { empty: boolean } => {
    // Filters that are missing or empty don't restrict anything, and without sortField the largest
    // amount comes first.
    const { name = '', status, categoryId, sortField = '1' } = call.query;
    const rows = goodsOfVendor(call.state, supplierOf(call).id)
      .filter(
        (goods) =>
          goods.name.includes(name) &&
          (!status || statusOf(goods) === Number(status)) &&
          (!categoryId ||
            backCategoriesOf(goods.categoryId).some(({ id }) => id === Number(categoryId))),
      )
      .map(rowMaker(call));
    // Two numbers belong to each key, the odd one descending and the even one ascending. 3 gives
    // ceil(1.5) - 1 = 1, so orderCount from the top; 4 gives the same key from the bottom. Numbers
    // outside 1 to 6 fall back to totalAmount.
    const key = sortKeys[Math.ceil(Number(sortField) / 2) - 1] ?? 'totalAmount';
    const direction = Number(sortField) % 2 ? -1 : 1;
    rows.sort((one, other) => (one[key] - other[key]) * direction);
    // The total counts the filtered rows of all pages, so it must not be taken from the page.
    return { data: pageOf(rows, call.query, 10), total: rows.length, empty: !rows.length };
  },

  [`GET ${dashboard}/itemDetail`]: (call): SupplierItemDetail => {
    const goods = ownGoods(call, call.query.itemId);
    return {
      id: goods.id,
      name: goods.name,
      mainImage: mainPicture(call, goods),
      status: statusOf(goods),
      group: goods.group,
      version: versionOf(goods),
      categoryName: backCategoriesOf(goods.categoryId)
        .map(({ name }) => name)
        .join('/'),
      brandName: goods.brand,
      supportReturn: !goods.isNotReturnable,
      skuInfos: goods.skus.map((sku) => ({
        id: sku.id,
        shopId: goods.vendorId ?? 0,
        attributes: attributesIn(goods, sku),
        extraPrice: {
          defaultBasePrice: basePriceOf(sku),
          defaultPrice: ownPriceOf(sku),
          defaultOriginalPrice: sku.retailPrice,
        },
      })),
    };
  },

  [`GET ${dashboard}/operatorPublishList`]: (call): OperatorPublishList => {
    // All three lists exist from the start, so an empty one is sent as an empty array.
    const lists: Required<OperatorPublishList> = {
      unPushOperators: [],
      auditingOperators: [],
      pushedOperators: [],
    };
    const goods = ownGoods(call, call.query.itemId);
    for (const found of releasesOf(call.state, goods)) {
      const { operator, partnership, isAsked, isListed, isOnShelf, isOutdated } = found;
      // The status is 1 only if three things hold: the goods are on the operator's shelf, his
      // release is the current one, and the supplier hasn't stopped the sale.
      const row: PublishOperator = {
        operatorId: operator.sellerId,
        operatorName: operator.sellerName,
        cooperationMode: partnership?.cooperationMode ?? 2,
        logisticsMode: partnership?.logisticsMode ?? 2,
        areaItemStatus: isOnShelf && !isOutdated && goods.status === 1 ? 1 : -1,
      };
      // The order of the cases matters. An operator who is asked again while an older release is
      // still listed belongs to auditing, and one whose listing is outdated falls through to
      // unPush, where he can get the new release.
      if (isAsked) lists.auditingOperators.push(row);
      else if (isListed && !isOutdated) lists.pushedOperators.push(row);
      else lists.unPushOperators.push(row);
    }
    return lists;
  },

  [`GET ${dashboard}/publishedAreaSkus`]: (call): AreaSkuGroup[] => {
    const { state, query } = call;
    // The supplier's own version proves that the goods are his and tells who lists them; SKUs and
    // prices below come from the released one.
    const written = ownGoods(call, query.itemId);
    // The version that the operators' shops see.
    const goods = state.goods.get(written.id) ?? written;
    return releasesOf(state, written)
      .filter(({ isListed }) => isListed)
      .map(({ operator: { sellerId, sellerName } }) => {
        // A SKU with an entry for this operator stays in the list even when it isn't on sale. Its
        // status is then -1, and onShelfCount leaves it out.
        const areaSkuList = goods.skus
          .filter(({ listings }) => listings[sellerId])
          .map((sku) => ({
            operatorId: sellerId,
            attributes: attributesIn(goods, sku),
            status: goods.status === 1 && listingOf(sku, sellerId) ? 1 : -1,
            basePrice: basePriceOf(sku),
            originalPrice: sku.retailPrice,
            defaultPrice: priceAt(state, sku, sellerId),
            ...quantitiesOf(state, sellerId, sku.id),
          }));
        const onShelfCount = areaSkuList.filter(({ status }) => status === 1).length;
        return { operatorName: sellerName, onShelfCount, areaSkuList };
      });
  },

  'POST /api/item/item/batch-publish-items': (call) => {
    const goods = ownGoods(call, call.body.itemId);
    // A refusal for one operator ends the loop, so those after him get no release.
    for (const operatorId of call.body.operatorIdSet)
      release(call.state, goods, Number(operatorId));
    return true;
  },

  /** An operator agrees to a release or refuses it, or takes the goods off his shelves: {itemId, operatorId, passed}. */
  'POST /dev/publication': ({ state, body }) => {
    answerRelease(state, {
      itemId: Number(body.itemId),
      operatorId: Number(body.operatorId),
      isPassed: Boolean(body.passed),
    });
    return true;
  },

  'POST /api/item/vendor/offShelfCheck': (call) => ({
    error: whyBound(call.state, ownGoods(call, call.body.itemIdSet?.[0])),
  }),
  'POST /api/item/vendor/stop-selling': (call) => changeSale(call, -2),
  'POST /api/item/vendor/resume-selling': (call) => changeSale(call, 1),

  'GET /api/user/web/login/vendor/query/isInitialPassword': (call) =>
    Boolean(supplierOf(call).hasFirstPassword),

  'GET /api/ipm/vendor/inventory/queryBySkuId': (call): InventoryRow[] => {
    // goodsWith first looks for goods with this very id and otherwise drops the last digit: SKU
    // 1001203 leads to goods 100120. The lookup also refuses goods of other suppliers.
    const skuId = Number(call.query.skuId);
    return inventoryOf(call.state, goodsWith(call, skuId), skuId);
  },
  'POST /api/ipm/vendor/inventory/adjust': (call) => {
    // Goods are looked up for each row, so one request may adjust SKUs of different goods. The
    // first refusal ends the loop.
    for (const row of call.body.params) setInventory(call.state, goodsWith(call, row.skuId), row);
    return true;
  },
};

/**
 * The order is part of the interface, as sortField reaches these keys by position.
 */
const sortKeys = ['totalAmount', 'orderCount', 'quantity'] as const;

const ownGoods = (call: Call, id: unknown) => findOwnGoods(call.state, supplierOf(call).id, id);

/** A SKU's goods: they have the same id or, if there are several SKUs, the id without its last digit. */
const goodsWith = (call: Call, skuId: number) =>
  ownGoods(call, call.state.goods.has(skuId) ? skuId : Math.floor(skuId / 10));

/**
 * Stops a sale with -2 or resumes it with 1. The version that the page last saw is passed on, so
 * that a page with an older state is refused instead of undoing a newer change.
 */
function changeSale(call: Call, status: 1 | -2) {
  const { itemId, version } = call.body;
  const goods = ownGoods(call, itemId);
  // The page can ask offShelfCheck beforehand, but that binds nobody. The same reason is therefore
  // looked up again here and does stop the change, for resuming too.
  const reason = whyBound(call.state, goods);
  if (reason) throw new Refusal(reason);
  switchSale(call.state, goods, version, status);
  return true;
}

/**
 * Two states are told apart: -2 is frozen, and every other status counts as in sale.
 */
const statusOf = ({ status }: Goods) => (status === -2 ? ItemStatus.Freeze : ItemStatus.InSales);

/**
 * Goods without pictures of their own get the drawn one that carries their id.
 */
export const mainPicture = ({ origin }: Call, { id, pictures }: Goods) =>
  origin + (pictures?.[0] ?? `/pictures/goods/${id}.svg`);

/**
 * Attribute ids are made from the goods' id and the position: those of goods 100120 are 1001200,
 * 1001201 and so on. Values belong to names by position as well, and a missing value becomes empty
 * text.
 */
export const attributesIn = ({ id, attributes }: Goods, { values }: Sku) =>
  attributes.map(({ name }, at) => ({
    id: id * 10 + at,
    attrKey: name,
    attrVal: values[at] ?? '',
  }));

/**
 * Groups all sales once and returns the function that makes a row, so that a long list doesn't go
 * through the sales again for each of the goods.
 */
function rowMaker(call: Call) {
  const { state } = call;
  const byGoods = groupSales(sales(state), ({ goods }) => goods.id);
  return (goods: Goods): GoodsStatisticsRow => {
    // Goods that were never sold have no group, but still get a row, with a quantity of 0.
    const own = byGoods.get(goods.id) ?? [];
    const { salesAmount, orderCount } = figuresOf(own);
    return {
      id: goods.id,
      name: goods.name,
      mainImage: mainPicture(call, goods),
      isPublish: listersOf(state, goods).length > 0,
      status: statusOf(goods),
      orderCount,
      quantity: own.reduce((sum, { pieces }) => sum + pieces, 0),
      totalAmount: salesAmount,
    };
  };
}
