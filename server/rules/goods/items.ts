/*
 * Builds the answers behind a goods page: the fixed part, the introduction, the SKUs for the cart,
 * a bundle's parts, and the price, stock and deals of one SKU. Prices come from skuPricer, which
 * is made for a state and a buyer and then applied to goods. skuEntries turns its quotes into the
 * entries that the fixed part, the cart choice and the bundle parts share. dynamicRender works on
 * the quotes directly and hands the chosen line on to singleDeal and activitiesOf.
 */
import type {
  AttributeGroup,
  ItemDynamicRender,
  ItemStaticRender,
  MakeUpSkuData,
  MultiPromotion,
  SkuEntry,
} from '@/domain/goods/types';
import type { ItemMoreInfo } from '@/item/api';
import { coupons, type Presale, type PriceCut, type Promotion } from '../../data/deals';
import { sellerOf } from '../../data/operators';
import type { Goods, Sku } from '../../data/types';
import type { PlatformState } from '../../state';
import type { Buying, QuotedLine } from '../carts/lines';
import { drawClaimable, isOffered } from '../deals/coupons';
import { balancePeriodOf, dealsAt, priceIn, runs, timesOf } from '../deals/deals';
import { shownSku, skuPricer, skusAt } from './cards';
import { findSku } from './stock';

/** How long before its start a deal is announced. */
const ANNOUNCED = 24 * 3_600_000;

/** The fixed part of a goods page, with all SKUs that the operator sells. */
export function staticRender(
  state: PlatformState,
  goods: Goods,
  buying: Buying,
  origin: string,
): ItemStaticRender {
  const { operatorId } = buying;
  const seller = sellerOf(goods.vendorId, operatorId);
  const picture = `${origin}/pictures/goods/${goods.id}`;
  const entries = skuEntries(state, goods, buying, origin);
  // The goods themselves are part of their series. Without the first test on seriesId, goods that
  // have no series would match all others without one, as undefined equals undefined.
  const series = [...state.goods.values()].filter(
    ({ seriesId }) => seriesId && seriesId === goods.seriesId,
  );
  // The two statuses can differ: the outer one is that of the goods, the one in areaItem turns to
  // -1 if skusAt finds no SKU for this operator. With a pictureCount of 3, the further pictures
  // end in -2, -3 and -4; without a count there is one, ending in -2.
  return {
    item: {
      id: goods.id,
      name: goods.name,
      businessType: 1,
      status: goods.status,
      lowPrice: Math.min(...entries.map(({ price }) => price)),
      categoryId: goods.categoryId,
      mainImage: `${picture}.svg`,
      advertise: goods.advertise,
      unit: goods.unit,
      videoUrl: goods.video && origin + goods.video,
      shopId: seller.id,
      shopName: seller.name,
      skuAttributes: attributeGroups(goods, operatorId),
      skuIdList: entries.map(({ id }) => id),
      areaItem: {
        name: goods.name,
        mainImage: `${picture}.svg`,
        status: skusAt(goods, operatorId).length ? goods.status : -1,
        isNationwideAgencyItem: goods.isNationwide ? 1 : 0,
        operatorId,
        supportReturn: goods.isNotReturnable ? 0 : 1,
        logisticsMode: seller.logisticsMode,
      },
      extra: extraOf(goods),
    },
    skuList: entries,
    // Further pictures, after the main one.
    images: Array.from({ length: goods.pictureCount ?? 1 }, (_, at) => ({
      url: `${picture}-${at + 2}.svg`,
    })),
    itemRelation: series.length
      ? {
          itemRelationDetailInfoList: series.map(({ id, name, spec }) => ({
            itemId: id,
            itemName: name,
            alias: name.split(' ').at(-1) ?? spec,
            icon: `${origin}/pictures/goods/${id}.svg`,
          })),
        }
      : null,
    displaySkuRemark: hasRemarks(goods) ? 1 : 0,
    displayVendorName: seller.logisticsMode === 2 ? 1 : 0,
  };
}

/** The parameter tables and the introduction on a goods page. */
export function introduce(goods: Goods, origin: string): ItemMoreInfo {
  const { introduction, parameters, brand, spec, unit, skus } = goods;
  const basic = {
    group: BASIC,
    rows: [
      ['品牌', brand],
      ['规格', spec],
      ['订货单位', unit],
    ],
  };
  const packing = { group: '包装', rows: [['条形码', skus[0]?.barcode ?? '']] };
  // One group with the basic title is enough to replace both generated tables, including the
  // packing one with the bar code.
  const isWhole = parameters?.some(({ group }) => group === BASIC);
  // A supplier's parameters come in addition to the basic ones, unless he wrote those himself.
  const groups = isWhole && parameters ? parameters : [basic, ...(parameters ?? []), packing];
  // Groups and rows become objects keyed by their names, so of two rows with the same name in one
  // group the later wins. The basic group gets the fixed key BASIC instead of its title.
  return {
    itemDetailInfo: {
      wapDetail: [
        { content: introduction ?? `<img src="${origin}/pictures/goods/${goods.id}/detail.svg">` },
      ],
    },
    otherAttributeMap: Object.fromEntries(
      groups.map(({ group, rows }) => [
        group === BASIC ? 'BASIC' : group,
        Object.fromEntries(
          rows.map(([attrKey = '', attrVal = '']) => [attrKey, { attrKey, attrVal }]),
        ),
      ]),
    ),
  };
}

/**
 * Serves both as the title of the generated table and as the mark by which introduce recognises a
 * supplier's own. Suppliers' parameters must use exactly this title to replace the generated
 * tables.
 */
const BASIC = '基本信息';

/** The production date and shelf life of some goods, if their supplier states them. */
export function datesOf({ parameters = [] }: Goods, now = Date.now()) {
  const rows = parameters.flatMap((group) => group.rows);
  // The first row of that name in any group counts. Without one, or with an empty value, the
  // result is an empty object and no date field is set.
  const overday = rows.find(([name]) => name === '保质期')?.[1];
  if (!overday) return {};
  // This date isn't read from the parameters, but reckoned back from now: 3 × 24 hours × 7 makes
  // 21 days, and the first 10 characters of the ISO string are the date in UTC. ANNOUNCED merely
  // serves as the length of a day here.
  const beginDate = new Date(now - 3 * ANNOUNCED * 7).toISOString().slice(0, 10);
  return { displayItemDate: 1, beginDate, overday };
}

/** The SKUs that can be put into the cart now. */
export function makeUpSkus(
  state: PlatformState,
  goods: Goods,
  buying: Buying,
  origin: string,
): MakeUpSkuData {
  // Keyed by SKU id, because the entries from skuEntries don't carry the limits of their line, so
  // these have to be looked up again below.
  const lines = new Map(skuPricer(state, buying)(goods).map(({ sku, line }) => [sku.id, line]));
  return {
    itemInfo: {
      skuAttributes: attributeGroups(goods, buying.operatorId),
      unit: goods.unit,
      extra: extraOf(goods),
    },
    withStockSku: skuEntries(state, goods, buying, origin)
      .map((skuInfo) => {
        // Stock below the smallest quantity that can be ordered counts as none: with min 6 and
        // stock 4 the count is 0, and the filter below drops the SKU. Missing limits lead to stock
        // 0 and the same result.
        const { min = 1, stock = 0 } = lines.get(skuInfo.id)?.limits ?? {};
        return { skuInfo, stockCount: stock >= min ? stock : 0 };
      })
      .filter(({ stockCount }) => goods.status === 1 && stockCount > 0)
      // For suppliers' goods, only the chosen SKU shows how many are left.
      .map(({ skuInfo, stockCount }) => (goods.vendorId ? { skuInfo } : { skuInfo, stockCount })),
    displaySkuRemark: hasRemarks(goods) ? 1 : 0,
  };
}

/** The goods in a bundle, and how many of each. */
export const componentsOf = (
  state: PlatformState,
  { parts = [] }: Goods,
  buying: Buying,
  origin: string,
) =>
  parts.flatMap(({ skuId, quantity }) => {
    const part = findSku(state, skuId);
    const entry =
      part && skuEntries(state, part.goods, buying, origin).find(({ id }) => id === skuId);
    // Leaves out a part whose SKU is unknown or isn't quoted for this buyer. flatMap turns the
    // empty array into no element, so the result can be shorter than parts.
    if (!entry) return [];
    return {
      id: skuId,
      itemId: part.goods.id,
      skuId,
      image: entry.areaSku?.image ?? '',
      name: part.goods.name,
      price: entry.price,
      originalPrice: entry.originalPrice,
      originalPriceUnit: pieceOf(part.goods),
      barCode: part.sku.barcode,
      attributes: entry.attributes,
      number: quantity,
      unit: part.goods.unit,
    };
  });

const extraOf = ({ isMultiple }: Goods) => ({ supportOverlay: isMultiple ? 1 : 0 });

const hasRemarks = ({ attributes }: Goods) =>
  attributes.some(({ values }) => values.some(({ remark }) => remark));

/** The attribute values that at least one of the operator's SKUs has. */
const attributeGroups = (goods: Goods, operatorId: number): AttributeGroup[] =>
  goods.attributes.map(({ name, values }, at) => ({
    attrKey: name,
    skuAttributes: values
      .filter(({ value }) => skusAt(goods, operatorId).some((sku) => sku.values[at] === value))
      .map(({ value, remark }) => ({ attrKey: name, attrVal: value, enable: true, remark })),
  }));

/**
 * Turns quotes into page entries. The price is normalPrice, so a running price cut doesn't show in
 * it. Attribute values are matched by position: sku.values must follow the order of
 * goods.attributes, and a missing value becomes an empty string.
 */
function skuEntries(
  state: PlatformState,
  goods: Goods,
  buying: Buying,
  origin: string,
): SkuEntry[] {
  return skuPricer(
    state,
    buying,
  )(goods).map(({ sku, line }) => ({
    id: sku.id,
    itemId: goods.id,
    price: line.normalPrice,
    originalPrice: sku.retailPrice,
    enable: true,
    shopId: goods.vendorId ?? buying.operatorId,
    attributes: goods.attributes.map(({ name }, at) => ({
      attrKey: name,
      attrVal: sku.values[at] ?? '',
    })),
    areaSku: {
      name: goods.name,
      image: `${origin}/pictures/goods/${sku.id}.svg`,
      minQuantity: goods.minQuantity,
      defaultPrice: line.normalPrice,
      operatorId: buying.operatorId,
      itemId: goods.id,
      skuId: sku.id,
    },
  }));
}

/** Price, stock and promotions of one SKU; by default the one that cards show. */
export function dynamicRender(
  state: PlatformState,
  goods: Goods,
  buying: Buying,
  skuId?: number,
  now = Date.now(),
): ItemDynamicRender | undefined {
  // The first test keeps a buyer without a region from matching goods without a closed region, as
  // both could be undefined.
  if (buying.regionId && buying.regionId === goods.closedRegionId) return undefined;
  const skus = skuPricer(state, buying, now)(goods);
  // An id that isn't among the quoted SKUs is treated like a missing one and falls back to the SKU
  // that cards show.
  const chosen = skus.find(({ sku }) => sku.id === skuId) ?? shownSku(skus);
  if (!chosen) return undefined;
  const { sku, line } = chosen;
  // Decides what is shown as the other price in oldCostPrice: a buyer who gets the member price
  // sees the normal one there, while others see the member price.
  const isMember = line.isMemberPrice === 1;
  // The price without price cuts, which are shown apart from it.
  const channelPriceOf = ({ isMemberPrice, price, normalPrice }: QuotedLine) =>
    isMemberPrice === 1 ? price : normalPrice;
  const prices = skus.map((each) => channelPriceOf(each.line));
  // The map has made a new array, so sorting it leaves skus in its order. Afterwards the first SKU
  // has the lowest retail price and the last the highest, on which the two retailInfo calls below
  // rely.
  const retail = skus.map((each) => each.sku).sort((a, b) => a.retailPrice - b.retailPrice);
  // A running cut's limit goes before the goods' own one, and 0 is sent if there is neither. With
  // a cut limited to 5 pieces and an orderLimit of 20, purchaseNumLimit is 5 while
  // purchaseLimitPerOrder stays 20.
  const limit = line.cut?.limit;
  // A bundle has no retail price, as shops don't sell it by the piece.
  const retailInfo = (of?: Sku) =>
    goods.parts ? null : { price: of?.retailPrice, unit: pieceOf(goods) };
  return {
    selectedSkuId: sku.id,
    currentTime: now,
    channelPrice: channelPriceOf(line),
    channelMinPrice: Math.min(...prices),
    channelMaxPrice: Math.max(...prices),
    stock: line.limits.stock,
    selectedSkuStock: line.limits.stock,
    // A bundle's limit also counts pieces in the cart, so it is checked when the bundle is added.
    ...(!goods.parts && {
      purchaseNumLimit: limit?.pieces ?? goods.orderLimit ?? 0,
      limitType: limit?.per === 'deal' ? 1 : 2,
      purchaseLimitPerOrder: goods.orderLimit,
      buyOriginalPrice: limit?.per === 'deal' ? 1 : 0,
    }),
    isMemberPrice: line.isMemberPrice,
    oldCostPrice: isMember ? line.normalPrice : line.memberPrice,
    activityForSku: singleDeal(state, buying, line, now),
    activities: activitiesOf(state, line, buying, now),
    itemUserBlack: 0,
    ispromotion: Boolean(line.cut),
    originalPrice: goods.parts ? null : sku.retailPrice,
    originalPriceUnit: pieceOf(goods),
    originalMinPriceInfo: retailInfo(retail[0]),
    originalMaxPriceInfo: retailInfo(retail.at(-1)),
    minSkuInfo: goods.parts ? bundleInfo(state, goods, buying, sku.id, now) : null,
    comboItem: goods.parts ? 1 : 0,
    sourceType: goods.parts ? 1 : 0,
    displayItemImpl: 1,
    selectedSkuBarcode: sku.barcode,
    visible: goods.isHidden ? 0 : 1,
  };
}

/** The total price of a bundle's goods if they are bought one by one. */
function bundleInfo(
  state: PlatformState,
  { id, parts = [] }: Goods,
  buying: Buying,
  skuId: number,
  now: number,
): SkuEntry {
  // Made once and used for all parts, so that they are quoted for the same buyer and the same
  // moment.
  const priceAll = skuPricer(state, buying, now);
  const priceOf = (partId: number) => {
    const part = findSku(state, partId);
    return part ? (priceAll(part.goods).find(({ sku }) => sku.id === partId)?.line.price ?? 0) : 0;
  };
  // Two pieces at 30 and one at 45 give 105. A part that can't be found or isn't quoted adds 0.
  const originalPrice = parts.reduce((sum, part) => sum + priceOf(part.skuId) * part.quantity, 0);
  return { id: skuId, itemId: id, price: originalPrice, areaSku: { originalPrice } };
}

/** The unit in which a shop sells on the goods that it bought by the box. */
export const pieceOf = ({ spec, unit, skus }: Goods) =>
  skus[0]?.retailUnit ?? /[^\d×*.\s]+$/.exec(spec.trim())?.[0] ?? unit;

/** The presale or price cut that runs for a line, else the next one that is announced. */
function singleDeal(state: PlatformState, buying: Buying, line: QuotedLine, now: number) {
  const deal = line.presale ?? line.cut?.deal ?? nextDeal(state, buying, line, now);
  if (!deal) return null;
  const { startAt, endAt } = timesOf(state, deal);
  const common = { id: deal.id, name: deal.name, startAt, expiredAt: endAt };
  // The reduced price is asked from the deal and not taken from the line, since a cut that is
  // merely announced isn't in the line's price yet.
  if (deal.kind === 'priceCut')
    return { activity: { ...common, code: 'simple' }, activityPrice: priceIn(deal, line.skuId) };
  // What remains is a presale, paid as a deposit first and a balance later, in a period of its
  // own. Its activityPrice is the normal price, not the deposit.
  const balance = balancePeriodOf(state, deal);
  const extra = {
    deposit: deal.deposit,
    remainStartAt: String(balance.startAt),
    remainEndAt: String(balance.endAt),
  };
  return { activity: { ...common, code: 'presell', extra }, activityPrice: line.normalPrice };
}

function nextDeal(
  state: PlatformState,
  { operatorId }: Buying,
  { skuId, normalPrice, isMemberPrice }: QuotedLine,
  now: number,
): PriceCut | Presale | undefined {
  const presales = dealsAt(state, operatorId, 'presale').filter((deal) => deal.skuId === skuId);
  // A cut must beat the normal price to be announced, and none is announced to a buyer who gets
  // the member price.
  const cuts = dealsAt(state, operatorId, 'priceCut').filter(
    (deal) => isMemberPrice !== 1 && priceIn(deal, skuId) < normalPrice,
  );
  const startOf = (deal: PriceCut | Presale) => timesOf(state, deal).startAt;
  // Both ends are exclusive: a deal that starts right now or in exactly 24 hours is left out. The
  // earliest start wins; on a tie a presale goes before a cut, as it is listed first and sorting
  // is stable. If nothing is left, the result is undefined.
  return [...presales, ...cuts]
    .filter((deal) => !deal.status && startOf(deal) > now && startOf(deal) < now + ANNOUNCED)
    .sort((one, other) => startOf(one) - startOf(other))[0];
}

/** The promotions and coupons for these goods, by kind. */
function activitiesOf(
  state: PlatformState,
  { goods, promotions }: QuotedLine,
  { operatorId, buyerId }: Buying,
  now: number,
) {
  const kinds: Record<string, MultiPromotion[]> = {};
  for (const deal of promotions) {
    const { startAt, endAt } = timesOf(state, deal);
    // Promotions that share a key are gathered in one list, in the order in which the line has
    // them.
    kinds[deal.key] = [
      ...(kinds[deal.key] ?? []),
      {
        activity: {
          id: deal.id,
          name: deal.label,
          satisfied: false,
          startAt,
          expiredAt: endAt,
        },
        display: { key: deal.key, details: detailsOf(deal) },
      },
    ];
  }
  // Set even if no coupon fits, so this key then holds an empty list, whereas a kind of promotion
  // without deals is absent. A coupon without goodsIds, which is for all goods, fails the first
  // filter and isn't listed here.
  kinds.coupon = coupons
    .filter((coupon) => coupon.goodsIds?.includes(goods.id) && runs(state, coupon, now))
    .filter((coupon) => isOffered(coupon, operatorId))
    .map((coupon) => drawClaimable(state, coupon, buyerId));
  return kinds;
}

/**
 * Takes just the first step of a promotion. If there are no steps or gifts, the fields taken from
 * them stay undefined.
 */
function detailsOf({ steps: [step], gifts }: Promotion) {
  return {
    fee: step?.fee,
    quantity: step?.quantity,
    discount: step?.off,
    percent: step?.percent,
    limitedQuantity: gifts?.count,
    validGiftQuantity: 0,
  };
}
