/*
 * Turns deals and the buyer's prices into the rows and details that the deal pages show, for timed
 * deals, group buys and sale periods. A view carries one state, buyer and moment through the
 * drawing, so status, price and counts on a page belong together. For timed deals and group buys,
 * `offersOf` joins the line priced outside the deal with the offer's present price and sales, and
 * the draw functions reshape that result. A sale period has plain prices instead of offers, so
 * `drawSaleGoods` prices its SKUs itself and folds them into one row per goods.
 */
import type { ActivityTimes } from '@/domain/promotion/activityTimes';
import type {
  BuyNowInfo,
  FlashSaleGoods,
  GroupBuyGoods,
  MarketingActivityTheme,
  ProductTeamworkInfo,
  TeamworkRecord,
  TimedDealSku,
} from '@/promotion/api';
import type { Deal, GroupDeal, Offer, PriceCut } from '../../data/deals';
import type { PlatformState } from '../../state';
import { type Buying, linePricer, type QuotedLine } from '../carts/lines';
import { pieceOf } from '../goods/items';
import { drawLevels } from '../orders/orderRecords';
import {
  dealsAt,
  flowingStatusOf,
  isBy,
  offerNow,
  orderedIn,
  priceIn,
  runs,
  soldInCut,
  timesOf,
} from './deals';
import { openTeams } from './teams';

/** What the deal pages are drawn from; `buying` gives them the same prices as an order. */
export type DealView = { state: PlatformState; buying: Buying; origin: string; now: number };

/**
 * Status and `currentTime` come from the same `now`, so a countdown fits the status. A deal that
 * waits for its first visitor has Infinity for both times until it is moved.
 */
export function drawTimes({ state, now }: DealView, deal: Deal) {
  const { startAt, endAt } = timesOf(state, deal);
  const flowingStatus = flowingStatusOf(state, deal, now);
  return { flowingStatus, startAt, expireAt: endAt, currentTime: now } satisfies ActivityTimes;
}

/**
 * Only missing `rules` fall back to the promotion's text; an empty string is kept.
 */
export const termsOf = (deal: Deal) =>
  deal.rules ?? (deal.kind === 'promotion' ? deal.describe : '');

/**
 * Without a banner the empty or missing value itself is returned, so no address is built from it.
 */
export const bannerOf = ({ origin }: Pick<DealView, 'origin'>, { banner }: Deal) =>
  banner && `${origin}/pictures/head/${banner}.svg`;

export const drawTheme = (view: DealView, deal: Deal): MarketingActivityTheme => ({
  ...drawTimes(view, deal),
  desc: termsOf(deal),
  marketingActivityKey: String(deal.id),
  image: bannerOf(view, deal),
});

/**
 * The one deal of a kind that an operator offers: a running one, else the next one, else the last one; his
 * own before the platform's.
 */
export function offeredNow({ state, buying, now }: DealView, kind: GroupDeal['kind']) {
  // The statuses in order of preference: running, not begun, over, stopped. The index in this list
  // is the rank.
  const order = [1, 0, 2, 3];
  // The platform's deals start at 4, above the highest rank of an own deal, so ownership outweighs
  // status: an own deal that is over gets 0 + 2 = 2 and beats a running one of the platform at 4 +
  // 0 = 4.
  const place = (deal: GroupDeal) =>
    (deal.operatorId ? 0 : order.length) + order.indexOf(flowingStatusOf(state, deal, now));
  // The sort is stable, so deals of equal rank keep their order in the state, and it works on a
  // filtered copy. If only drafts or no deals are found, the result is undefined.
  return dealsAt(state, buying.operatorId, kind)
    .filter(({ status }) => status !== 'draft')
    .sort((one, other) => place(one) - place(other))[0];
}

/**
 * `line` is priced as if there were no deal; `price` and `sold` are those of `offerNow`.
 */
type Offered = { skuId: number; offer: Offer; line: QuotedLine; price: number; sold: number };

/** The SKUs of a deal that this operator sells, each with its price outside the deal and in it. */
function offersOf({ state, buying, now }: DealView, deal: GroupDeal): Offered[] {
  const priceAlone = linePricer(state, buying, now);
  return Object.entries(deal.offers).flatMap(([id, offer]) => {
    const skuId = Number(id);
    // The line names no deal, which is what makes this the price outside it. One piece is enough,
    // and the SKU's id serves as line id.
    const line = priceAlone({ id: skuId, skuId, quantity: 1, isOff: true });
    const current = offerNow(state, deal, skuId);
    // An empty array makes `flatMap` drop the SKU, so goods that are off sale vanish from the
    // page, while sold-out ones stay.
    return current && line.problem !== 'offSale' ? [{ skuId, offer, line, ...current }] : [];
  });
}

/**
 * Undefined if the deal has no such SKU or if it is off sale, so callers need to handle both
 * alike.
 */
export const findOffer = (view: DealView, deal: GroupDeal, skuId: number) =>
  offersOf(view, deal).find((each) => each.skuId === skuId);

/**
 * Names belong to the goods and values to the SKU; they are paired by position, so both lists must
 * keep the same order.
 */
const valuesOf = ({ goods, sku }: QuotedLine) =>
  goods.attributes.map(({ name }, at) => ({ attrKey: name, attrVal: sku.values[at] ?? '' }));

const pictureOf = ({ origin }: DealView, skuId: number) => `${origin}/pictures/goods/${skuId}.svg`;

export const drawTimedGoods = (view: DealView, deal: GroupDeal): TimedDealSku[] =>
  offersOf(view, deal).map(({ skuId, offer, line, price, sold }) => {
    // No stock means SOLD_OUT alone. With stock 3 and a minimum of 5 the SKU is a shortage
    // instead: there are pieces, but too few for the smallest order.
    const { stock } = line.limits;
    return {
      skuId,
      skuName: line.goods.name,
      mainImage: pictureOf(view, skuId),
      attributes: valuesOf(line),
      salesVolume: sold,
      channelPrice: line.normalPrice,
      price,
      priceGrades: drawLevels(offer),
      extra: {
        invalidType: stock ? '' : 'SOLD_OUT',
        giftLineInventoryStatus: stock && stock < (offer.minQuantity ?? 1) ? 'shortage' : '',
      },
    };
  });

export function drawBuyNow(
  view: DealView,
  deal: GroupDeal,
  { skuId, offer, line, price }: Offered,
): BuyNowInfo {
  const { goods, sku, limits } = line;
  // Only a limit for the whole deal needs the buyer's earlier orders; otherwise `orderQuantity`
  // stays 0. `limitType` is 0 without a limit, 1 for the whole deal and 2 for any other.
  const isOfDeal = offer.limit?.per === 'deal';
  // `skuAttributes` is added only if the goods have a single attribute, since then one value is
  // enough to name the SKU.
  const values = valuesOf(line);
  return {
    skuId,
    mainImage: pictureOf(view, skuId),
    barcode: sku.barcode,
    stock: limits.stock,
    price,
    originalPrice: sku.retailPrice,
    originalPriceUnit: pieceOf(goods),
    unit: goods.unit,
    minQuantity: offer.minQuantity ?? 1,
    supportOverlay: offer.isMultiple ? 1 : 0,
    quotaNum: offer.limit?.pieces ?? 0,
    orderQuantity: isOfDeal ? orderedIn(view.state, deal, skuId, isBy(view.buying.buyerId)) : 0,
    limitType: offer.limit ? (isOfDeal ? 1 : 2) : 0,
    priceGrades: drawLevels(offer),
    attributes: values.map(({ attrKey, attrVal }) => ({
      attrKey,
      attributes: [{ attrVal }],
      ...(values.length === 1 && { skuAttributes: values }),
    })),
  };
}

export const drawGroupGoods = (view: DealView, deal: GroupDeal): GroupBuyGoods[] =>
  offersOf(view, deal).map(({ skuId, offer, line, price }) => ({
    skuId,
    itemId: line.goods.id,
    name: line.goods.name,
    mainImage: pictureOf(view, skuId),
    attributes: valuesOf(line),
    teamworkNum: deal.size ?? 0,
    minNum: offer.minQuantity ?? 1,
    unit: line.goods.unit,
    channelPrice: line.normalPrice,
    teamworkPrice: price,
  }));

/** If a limit counts for the whole deal, `stock` is at most what the buyer may still order. */
export function drawTeamwork(
  view: DealView,
  deal: GroupDeal,
  { skuId, offer, line, price }: Offered,
): ProductTeamworkInfo & { teamworkRecordList: TeamworkRecord[] } {
  const { state, buying, now } = view;
  const { limit } = offer;
  const isOfDeal = limit?.per === 'deal';
  // Infinity leaves the stock as the only bound in `Math.min` below. With a limit of 10, 8 pieces
  // ordered and 50 in stock, the page gets 2; `Math.max` keeps the result from falling below 0.
  const rest = isOfDeal
    ? limit.pieces - orderedIn(state, deal, skuId, isBy(buying.buyerId))
    : Infinity;
  return {
    mainImage: pictureOf(view, skuId),
    price,
    unit: line.goods.unit,
    barcode: line.sku.barcode,
    minNum: offer.minQuantity ?? 1,
    supportOverlay: Boolean(offer.isMultiple),
    stock: Math.max(0, Math.min(line.limits.stock, rest)),
    purchaseNumLimit: limit?.pieces ?? 0,
    limitType: limit ? (isOfDeal ? 1 : 2) : 0,
    teamworkRecordList: openTeams(state, deal, skuId, buying.buyerId, now).map((team) => ({
      id: team.id,
      buyShopName: team.shopName,
      teamworkNum: team.size,
      offeredNum: team.joined,
      endTime: team.endsAt,
    })),
  };
}

/** The goods of a sale period; if the deal has a quota for them, `residueCount` is what is left of it. */
export function drawSaleGoods(view: DealView, deal: PriceCut): FlashSaleGoods[] {
  const { state, buying, now } = view;
  const { quotas, prices } = deal;
  const priceAlone = linePricer(state, buying, now);
  const rows = new Map<number, FlashSaleGoods>();
  for (const skuId of Object.keys(prices).map(Number)) {
    const line = priceAlone({ id: skuId, skuId, quantity: 1, isOff: true });
    const { goods, price, normalPrice, limits, isMemberPrice, problem } = line;
    // The first SKU on sale stands for its goods and gives the row its picture, price and counts.
    // Being off sale is tested before a row is made, so such a SKU doesn't take the place of a
    // later one.
    if (problem === 'offSale' || rows.has(goods.id)) continue;
    const { sold, left } = soldInCut(state, deal, skuId);
    // While the deal isn't running, the line's price doesn't contain the cut, so the row takes it
    // from the deal: 900 instead of 1000, for example. A line whose `isMemberPrice` is 1 keeps its
    // own price.
    const isCutLater = !runs(state, deal, now) && isMemberPrice !== 1;
    // With a quota of 100, 30 sold and 50 in stock, 70 are left in the quota but only 50 can be
    // delivered, so `residueCount` is 50 and `totalCount` 80. Without a quota `left` is Infinity
    // and the stock decides.
    rows.set(goods.id, {
      itemId: goods.id,
      name: goods.name,
      mainImage: pictureOf(view, skuId),
      minPrice: isCutLater ? priceIn(deal, skuId) : price,
      maxPrice: normalPrice,
      orderGoodsCount: sold,
      totalCount: sold + Math.min(left, limits.stock),
      isNotQuota: quotas?.[skuId] ? 0 : 1,
      residueCount: quotas?.[skuId] ? Math.min(left, limits.stock) : limits.stock,
      inventoryCount: limits.stock,
    });
  }
  return [...rows.values()];
}
