/*
 * Lets a supplier list, create and change campaigns, and find the operators and goods to make them
 * for. The routes that touch campaigns or goods start from `supplierOf`, whose id limits what is
 * found. Goods are narrowed to the SKUs that the chosen operator sells and priced for that
 * operator by `skusAt` and `priceOf`, which `drawGoods` and the SKU route share.
 */
import type {
  ActivityGoods,
  ActivityListRow,
  ActivityRecord,
  AreaOperator,
  PromotionSku,
} from '@/campaigns/api';
import type { Page } from '@/components/list/requestPage';
import type { Call, Routes } from '../call';
import type { Goods, Sku } from '../data/types';
import { findSku, listingOf, priceAt } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import {
  activityOperators,
  createCampaign,
  findCampaign,
  moveCampaign,
  recordOf,
  rowOf,
} from '../rules/suppliers/campaigns';
import { ownPriceOf } from '../rules/suppliers/supply';
import { supplierOf } from './supplierHub';

/** The activities that suppliers make for the shops of an operator. */
export const campaignRoutes: Routes = {
  'GET /api/promotion/activity/treeInfoPage': (call): Page<ActivityListRow> => {
    const { flowingStatus, toolId, name = '' } = call.query;
    const { id } = supplierOf(call);
    // Supplier and name are checked on the stored campaign, status and tool only on the finished
    // row, because they are read from what `rowOf` returns. The total counts the rows after all
    // filters.
    const rows = call.state.campaigns
      .filter(({ vendorId, body }) => vendorId === id && body.name.includes(name))
      .map((campaign) => rowOf(call.state, campaign))
      .filter(
        (row) =>
          (!flowingStatus || row.flowingStatus === Number(flowingStatus)) &&
          (!toolId || String(row.toolId) === toolId),
      );
    return { data: pageOf(rows, call.query, 10), total: rows.length };
  },

  'POST /api/promotion/activity/tree': create,
  'POST /api/promotion/activity/simple': create,

  'PUT /api/promotion/activity/tree/{id}': (call) => {
    const campaign = findCampaign(call.state, supplierOf(call).id, call.params.id);
    moveCampaign(call.state, campaign, Number(call.query.status));
    return true;
  },

  'GET /api/promotion/activity/tree/{id}': (call): ActivityRecord => {
    const campaign = findCampaign(call.state, supplierOf(call).id, call.params.id);
    // The stored image may be a path. `new URL` puts the origin before a path and leaves a full
    // address as it is; a campaign without an image skips this step, as an absent value can't be
    // made into an address.
    const { brandImage } = campaign.body;
    return {
      ...recordOf(call.state, campaign),
      brandImage: brandImage && new URL(brandImage, call.origin).href,
    };
  },

  'GET /api/item/shop/areaOperatorList': (call): AreaOperator[] =>
    activityOperators(call.state, supplierOf(call).id)
      .filter(({ sellerName }) => sellerName.includes(call.query.name ?? ''))
      .slice(0, Number(call.query.size) || 100)
      .map(({ sellerId, sellerName }) => ({ id: sellerId, name: sellerName })),

  /** Finds the goods for some keys of the form "operator:SKU". */
  'POST /api/promotion/item': (call): ActivityGoods[] => {
    // The map's key joins operator and goods. "7:501,7:502" gives one entry if both SKUs belong to
    // the same goods, while "7:501,8:501" gives two, each with the SKUs and prices of its
    // operator.
    const found = new Map<string, ActivityGoods>();
    for (const key of String(call.body.productKey || '').split(',')) {
      const [operatorId = 0, skuId = 0] = key.split(':').map(Number);
      const { goods } = findSku(call.state, skuId) ?? {};
      // SKUs that are unknown or belong to another supplier are passed over without a refusal, so
      // the answer may have fewer goods than the request has keys.
      if (goods?.vendorId === supplierOf(call).id)
        found.set(`${operatorId} ${goods.id}`, drawGoods(call, goods, operatorId));
    }
    return [...found.values()].filter(({ skus }) => skus.length);
  },

  'GET /api/promotion/item/list': (call) => {
    // Without an operator this is NaN, which is falsy: `skusAt` then gives all SKUs and `priceOf`
    // the supplier's own price. The goods without SKUs are dropped before paging, so the total
    // fits the pages.
    const operatorId = Number(call.query.operatorIds);
    const all = ownGoods(call)
      .map((goods) => drawGoods(call, goods, operatorId))
      .filter(({ skus }) => skus.length);
    return { data: pageOf(all, call.query), total: all.length };
  },

  'GET /api/promotion/sku': (call) => {
    const { operatorId, skuIds } = call.query;
    const all = ownGoods(call).flatMap((goods) =>
      skusAt(goods, Number(operatorId)).map(
        (sku): PromotionSku => ({
          skuId: sku.id,
          name: goods.name,
          attrInfo: attributesOf(goods, sku),
          price: priceOf(call, sku, Number(operatorId)),
        }),
      ),
    );
    // SKUs asked for by id come all at once, without paging, and the total is then their number.
    // The name filter in `ownGoods` applies to them as well.
    const wanted = skuIds?.split(',').map(Number);
    const data = wanted
      ? all.filter(({ skuId }) => wanted.includes(skuId))
      : pageOf(all, call.query);
    return { data, total: wanted ? data.length : all.length };
  },
};

/**
 * Serves both creating routes. It has to be a function declaration: `campaignRoutes` takes it as a
 * value while the module loads, before a `const` down here would be set.
 */
function create(call: Call): number {
  return createCampaign(call.state, supplierOf(call).id, call.body).id;
}

/**
 * The supplier's goods with status 1 whose name contains the query's `name`; without a name, all
 * with that status.
 */
const ownGoods = (call: Call) => {
  const { id } = supplierOf(call);
  return [...call.state.goods.values()].filter(
    ({ vendorId, status, name }) =>
      vendorId === id && status === 1 && name.includes(call.query.name ?? ''),
  );
};

/** The SKUs that an operator sells; without an operator, all. */
const skusAt = (goods: Goods, operatorId: number) =>
  goods.skus.filter((sku) => !operatorId || listingOf(sku, operatorId));

const priceOf = ({ state }: Call, sku: Sku, operatorId: number) =>
  operatorId ? priceAt(state, sku, operatorId) : ownPriceOf(sku);

/**
 * SKUs without values of their own are described by the specification of the goods.
 */
const attributesOf = (goods: Goods, { values }: Sku) => values.join(' ') || goods.spec;

function drawGoods(call: Call, goods: Goods, operatorId: number): ActivityGoods {
  const skus = skusAt(goods, operatorId).map((sku) => ({
    id: sku.id,
    attrInfo: attributesOf(goods, sku),
    price: priceOf(call, sku, operatorId),
  }));
  // Without SKUs, `Math.min()` gives Infinity and `Math.max()` -Infinity. Both callers therefore
  // drop goods with no SKUs from the answer, and a new caller has to do the same.
  const prices = skus.map(({ price }) => price);
  return {
    id: goods.id,
    name: goods.name,
    minPrice: Math.min(...prices),
    maxPrice: Math.max(...prices),
    operatorId,
    skus,
  };
}
