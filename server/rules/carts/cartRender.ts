/*
 * Builds the data of the cart page from one quote over the buyer's lines. Lines that can be bought
 * are nested by cross-shop promotion, then by warehouse, then by shop promotion; the others follow
 * in a flat list. The quote, the ticks and the time travel together in a view that the drawing
 * functions share, so it has to be complete before anything is drawn. The totals come from that
 * same quote, except when nationwide and regional goods are mixed: then each part is quoted again.
 * Exchange purchases are added last, each with its goods priced one by one.
 */
import type {
  CartCrossShopGroup,
  CartLineGroup,
  CartRenderData,
  CartSummary,
  CartWarehouse,
  CartWarehouseGroup,
  ExchangeActivity,
  SettlementGroup,
} from '@/domain/buying/types';
import { coupons, type Exchange } from '../../data/deals';
import type { Warehouse } from '../../data/types';
import type { PlatformState } from '../../state';
import { drawClaimable, isOffered } from '../deals/coupons';
import { bannerOf, termsOf } from '../deals/dealPages';
import {
  activityTypeOf,
  dealsAt,
  flowingStatusOf,
  isFor,
  isRegular,
  isUsedUp,
  runs,
  timesOf,
} from '../deals/deals';
import { groupOf } from '../deals/promotions';
import { type Quote, quote } from '../money/quote';
import type { Sums } from '../money/sums';
import {
  type CartView,
  drawChosenExchange,
  drawLine,
  drawOfferedExchange,
  drawOpenExchange,
  drawPromotion,
  invalidTypeOf,
  priceExtra,
} from './cartLines';
import { type CartOwner, cartOf } from './carts';
import { linePricer, type QuotedLine } from './lines';

/**
 * The cart for its page, priced like the order that follows; coupons, points and cards are only chosen at the
 * checkout. `exchangeId` asks for one exchange purchase, whatever is in the cart.
 */
export function renderCart(
  state: PlatformState,
  owner: CartOwner,
  origin: string,
  exchangeId?: number,
  now = Date.now(),
): CartRenderData {
  const cart = cartOf(state, owner);
  // Used with `isOff` set, so that no line takes stock from the next: each is checked against the
  // full stock, whatever its place in the cart.
  const priceAlone = linePricer(state, owner, now);
  const lines = cart.map((line) => ({
    ...line,
    // A line with too few pieces in stock only counts once the buyer has accepted those.
    isOff: !line.isTicked || priceAlone({ ...line, isOff: true }).problem === 'short',
  }));
  const priced = quote(state, { ...owner, lines, areaCoupon: 'none', platformCoupon: 'none' }, now);
  // Taken from the buyer's own ticks, not from `isOff`. A ticked line of 5 pieces with 3 in stock
  // is left out of the totals, yet still shows its tick among the invalid lines.
  const ticked = new Set(cart.filter(({ isTicked }) => isTicked).map(({ id }) => id));
  const view: CartView = { state, owner, origin, now, priced, ticked };

  // Gifts and exchange goods get no row of their own; they are drawn inside their promotion or
  // exchange purchase.
  const ordinary = priced.lines.filter(({ giftOf, exchangeOf }) => !giftOf && !exchangeOf);
  // Lines above their limit or below their minimum stay here, so the buyer can correct them.
  const valid = ordinary.filter((line) => !invalidTypeOf(line));
  const invalid = ordinary.filter(invalidTypeOf);
  // Lines without a cross-shop promotion share the key undefined, and their warehouses are placed
  // directly in the list. For lines A, B and C with A and C in one promotion, the result is that
  // promotion with A and C, then the warehouse of B. The same warehouse can thus appear both
  // inside and outside a promotion.
  const validGroups = [
    ...groupBy(valid, (line) => groupOf(priced.groups, line, 'crossShop')),
  ].flatMap(([group, members]): (CartWarehouseGroup | CartCrossShopGroup)[] => {
    const childGroups = warehousesOf(view, members);
    if (!group) return childGroups;
    const promotion = drawPromotion(view, group);
    return [{ groupType: 'ACTIVITY', promotion, childGroups, ...count(view, members) }];
  });
  // `checkedLines` has to follow the spread, which would otherwise overwrite it. With 4 lines, all
  // ticked, of which 1 is sold out, `totalLines` is 4 and `checkedLines` is 3. Ticked lines above
  // their limit are also listed in `toUpdateCartLines` with the quantity allowed: 5 pieces with a
  // limit of 3 give 3.
  return {
    cartGroup: {
      ...count(view, ordinary),
      checkedLines: count(view, valid).checkedLines,
      validLines: valid.length,
      childGroups: [
        ...(valid.length ? [{ groupType: 'VALID' as const, childGroups: validGroups }] : []),
        ...(invalid.length
          ? [{ groupType: 'INVALID' as const, childGroups: invalid.map(toRow(view)) }]
          : []),
      ],
    },
    cartSummary: summarise(view, valid),
    marketingActivityInfoResultList: dealsAt(state, owner.operatorId, 'exchange')
      .filter(({ id, skuIds }) =>
        exchangeId ? id === exchangeId : valid.some(({ skuId }) => skuIds.includes(skuId)),
      )
      // The page of one exchange purchase also shows it before its start, after its end, or to others.
      .filter((deal) => exchangeId || (runs(state, deal, now) && isFor(state, deal, owner.buyerId)))
      .map((deal) => drawExchangeActivity(view, deal)),
    toUpdateCartLines: valid
      .filter(({ id, problem }) => problem === 'aboveLimit' && ticked.has(id))
      .map(({ id, goods, limits }) => ({
        cartLineId: id,
        itemName: goods.name,
        limitType: 2,
        quantity: limits.max ?? 0,
        unit: goods.unit,
      })),
  };
}

const toRow =
  (view: CartView) =>
  (line: QuotedLine): CartLineGroup => ({ groupType: 'LINE', cartLine: drawLine(view, line) });

/**
 * Goes by the buyer's ticks, so a ticked line that can't be bought counts too if the caller passes
 * it in.
 */
const count = ({ ticked }: CartView, lines: QuotedLine[]) => ({
  totalLines: lines.length,
  checkedLines: lines.filter(({ id }) => ticked.has(id)).length,
});

/** Groups lines, in the order in which their keys first appear. */
function groupBy<Key>(lines: QuotedLine[], keyOf: (line: QuotedLine) => Key) {
  // A Map keeps the order of insertion and compares objects by identity, so `keyOf` must return
  // the same object for lines that belong together. Undefined is a key like any other and collects
  // the lines without a group.
  const groups = new Map<Key, QuotedLine[]>();
  for (const line of lines) {
    const key = keyOf(line);
    groups.set(key, [...(groups.get(key) ?? []), line]);
  }
  return groups;
}

/**
 * Grouping by the warehouse object works because the pricer takes each one from a shared list
 * instead of building it per line.
 */
const warehousesOf = (view: CartView, lines: QuotedLine[]): CartWarehouseGroup[] =>
  [...groupBy(lines, ({ warehouse }) => warehouse)].map(([warehouse, members]) => {
    const shopId = warehouse.vendorId ?? warehouse.operatorId;
    // Without a parcel in the quote the whole minimum counts as missing, so `satisfyMinAmount` is
    // then true only for a minimum of 0. With a parcel, it is true once nothing is missing.
    const missing = view.priced.parcels.find((parcel) => parcel.warehouse === warehouse)?.missing;
    return {
      groupType: 'WAREHOUSE',
      ...count(view, members),
      warehouse: drawWarehouse(warehouse),
      shopInfos: [{ shopId, shopName: warehouse.name }],
      shopCouponList: coupons
        .filter((coupon) => {
          const { operatorId, goodsIds } = coupon;
          // A vendor's warehouse lists no coupons; the operator's own lists his coupons that are
          // not tied to certain goods.
          const isOfShop = !warehouse.vendorId && operatorId === warehouse.operatorId;
          return isOfShop && !goodsIds && isOffered(coupon, operatorId);
        })
        .map((coupon) => drawClaimable(view.state, coupon, view.owner.buyerId)),
      satisfyMinAmount: (missing ?? warehouse.minAmount) === 0,
      childGroups: [
        ...groupBy(members, (line) => groupOf(view.priced.groups, line, 'shop')),
      ].flatMap(([group, inGroup]): CartWarehouseGroup['childGroups'] => {
        const rows = inGroup.map(toRow(view));
        // Lines without a shop promotion stand directly in the warehouse, beside the promotions
        // and not inside one.
        if (!group) return rows;
        const promotion = drawPromotion(view, group);
        return [{ groupType: 'ACTIVITY', promotion, childGroups: rows }];
      }),
    };
  });

/**
 * Vendor goods that are delivered through the operator have his warehouse, without a vendor id,
 * and so appear as his own.
 */
const drawWarehouse = (warehouse: Warehouse): CartWarehouse => ({
  isSelfSupport: !warehouse.vendorId,
  minAmount: warehouse.minAmount,
  vendorId: warehouse.vendorId,
  operatorId: warehouse.operatorId,
  shopId: warehouse.vendorId ?? warehouse.operatorId,
  shopName: warehouse.name,
  warehouseCode: warehouse.code,
  warehouseName: warehouse.name,
});

function summarise(view: CartView, valid: QuotedLine[]): CartSummary {
  const { priced, ticked } = view;
  const { sums, discounts, isMember, memberOffer, freightWaived, parcels } = priced;
  // Without gifts, exchange goods and invalid lines, so `checkedItems` counts ordinary lines that
  // can be ordered, not pieces.
  const chosen = valid.filter(({ id }) => ticked.has(id));
  const named = (parts: Quote['discounts']['cuts']) =>
    parts.map(({ name, amount }) => ({ name, discountAmount: amount }));
  const short = parcels.filter(({ missing }) => missing);
  const national = chosen.filter(({ goods }) => goods.isNationwide);
  const regional = chosen.filter(({ goods }) => !goods.isNationwide);
  // With one kind only, the cart's own total already is that of the order, and both parts stay
  // null.
  const isSplit = national.length > 0 && regional.length > 0;
  const isGiftShort = priced.lines.some(({ giftOf, problem }) => giftOf && problem);
  // Freight is shown to members alone, in the total and in `shipmentCost` alike. For a total of
  // 10600 with 600 freight, a member sees 10600 and 600, others 10000 and 0.
  return {
    summaryRealPrice: payableOf(sums, isMember),
    summaryOriginalPrice: sums.original,
    summaryShopDiscountPrice: sums.promotions,
    fullReductionDiscount: named(discounts.promotions),
    summaryItemDiscountPrice: sums.cuts,
    skuDiscount: named(discounts.cuts),
    checkedItems: chosen.length,
    isMemberPrice: isMember ? 1 : memberOffer ? 2 : 0,
    memberDiscountPrice: isMember ? sums.member : memberOffer,
    memberAmountPrice: sums.original - sums.member,
    shipmentCost: isMember ? sums.freight : 0,
    shipmentCostFree: freightWaived,
    footerCheckoutHintList: [
      {
        checkoutGroupType: 'normal',
        buttonText: '去结算',
        clickable: chosen.length,
        effectCheckedItems: chosen.length,
      },
    ],
    nationwideAgency: isSplit ? settle(view, national, true) : null,
    nonNationwideAgencyList: isSplit ? settle(view, regional, false) : null,
    warehouseLimitInfo: {
      satisfyAllMinAmount: !short.length,
      notSatisfyWarehouses: short.map(({ warehouse, missing }) => {
        const { warehouseCode, ...drawn } = drawWarehouse(warehouse);
        // The amount still missing, not the warehouse's minimum. Two warehouses that lack 1200 and
        // 300 add up to 1500 in `startingAmout`.
        return { ...drawn, startingAmount: missing };
      }),
      startingAmout: short.reduce((sum, { missing }) => sum + missing, 0),
    },
    extra: { hasSelectedGiftLineInventoryShortage: String(isGiftShort) },
  };
}

/** The nationwide or the regional lines: each become an order, with fewer promotions reached. */
function settle(view: CartView, chosen: QuotedLine[], isNational: boolean): SettlementGroup {
  const { state, owner, origin, now, priced } = view;
  // Filters all priced lines, not just `chosen`, so that gifts and exchange goods go along with
  // their part. Unticked lines come too, but keep their `isOff`.
  const lines = priced.lines.filter(({ goods }) => Boolean(goods.isNationwide) === isNational);
  const ask = { ...owner, lines, areaCoupon: 'none', platformCoupon: 'none' } as const;
  // Quoted anew because the first total can't be divided: a promotion from 10000 is reached by
  // 6000 and 6000 together, but by neither part alone.
  const { sums, isMember } = quote(state, ask, now);
  return {
    cartLineGroupInfos: chosen.map(({ id, sku }) => ({
      cartLineId: id,
      skuImageUrl: `${origin}/pictures/goods/${sku.id}.svg`,
    })),
    totalAmount: payableOf(sums, isMember),
  };
}

/** Only members see the freight in the cart; others see it at the checkout. */
const payableOf = ({ total, freight }: Sums, isMember: boolean) => total - (isMember ? 0 : freight);

function drawExchangeActivity(view: CartView, deal: Exchange): ExchangeActivity {
  const { state, owner, priced, now } = view;
  // Undefined if the quote has no entry for this deal; the purchase is then drawn as not valid and
  // without a missing amount.
  const reached = priced.exchanges.find(({ id }) => id === deal.id);
  const { startAt, endAt } = timesOf(state, deal);
  const chosen = priced.lines.filter(({ exchangeOf }) => exchangeOf === deal.id);
  // Object keys are strings, hence the conversion back to a number. Whole-number keys come in
  // ascending order, so the goods are listed by SKU id, not in the order in which the deal names
  // them.
  const offers = Object.keys(deal.prices).map((key) => {
    const skuId = Number(key);
    const isChosen = chosen.some((line) => line.skuId === skuId);
    const line = priceExtra(view, { skuId, exchangeOf: deal.id });
    return { line, price: deal.prices[skuId] ?? 0, isChosen };
  });
  // `exchangeAmount` is the lowest price in the deal: 990 for goods at 990 and 1990. The special
  // list is filled only once the condition is reached and while no goods of this deal are in the
  // cart; choosing one empties it.
  return {
    id: deal.id,
    activityType: activityTypeOf(deal),
    promotionActivityCode: 'exchangePurchase',
    isValid: Boolean(reached?.isReached),
    exchangePurchaseType: deal.quantity ? 2 : 1,
    diffAmount: reached?.missing,
    exchangeAmount: Math.min(...Object.values(deal.prices)),
    orderAmount: deal.fee,
    startAt,
    expireAt: endAt,
    currentDate: now,
    isNewUser: Boolean(deal.audience) && !isRegular(state, owner.buyerId),
    isReachedLimitCount: isUsedUp(state, deal, owner.buyerId),
    flowingStatus: flowingStatusOf(state, deal, now),
    desc: termsOf(deal),
    image: bannerOf(view, deal),
    selectMarkGiftSkuInfo: chosen.map((line) => drawChosenExchange(view, line)),
    markGiftSkuInfo: offers.map(({ line, price, isChosen }) =>
      drawOpenExchange(view, line, price, isChosen),
    ),
    markGiftSpecialSkuInfo:
      reached?.isReached && !chosen.length
        ? offers.map(({ line, price }) => drawOfferedExchange(view, line, price))
        : [],
  };
}
