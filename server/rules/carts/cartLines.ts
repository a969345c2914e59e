/*
 * Turns priced cart lines and promotion groups into the objects that the cart and its exchange
 * purchases show. The amounts come from a quote made beforehand, or from a line priced on its own;
 * drawing picks between them. Lines, gifts and exchange goods share one path: the full cart line
 * is drawn first, then parts of it are picked out or overridden. Gifts and exchange goods on
 * offer, whether chosen or not, are priced for one piece before they enter that path.
 */
import type { CART_GIFT_INVALID_TYPE, CART_INVALID_TYPE } from '@/domain/buying/cartCodes';
import type {
  CartLine,
  CartPromotion,
  ChosenExchangeSku,
  ExchangeSku,
  OpenExchangeSku,
  ShopPromotion,
} from '@/domain/buying/types';
import type { ACTIVITY_CODE } from '@/domain/promotion/promotionCodes';
import type { Promotion } from '../../data/deals';
import type { PlatformState } from '../../state';
import { dealsAt, isFor, runs, timesOf } from '../deals/deals';
import { groupOf, type PromotionGroup } from '../deals/promotions';
import type { Quote } from '../money/quote';
import type { CartOwner } from './carts';
import { type AskedLine, linePricer, type QuotedLine } from './lines';

// Only the types of the client's constants: their values import React Native, which Node.js can't load.
const invalid: typeof CART_INVALID_TYPE = { soldOut: 'SOLD_OUT', lockStock: 'INVENTORY_LACKING' };
const giftInvalid: typeof CART_GIFT_INVALID_TYPE = { lockStock: 'shortage' };
const freeGift: (typeof ACTIVITY_CODE)['freeGift'] = 'freeGift';

/** A priced cart, and what is needed to draw it for a page. */
export type CartView = {
  state: PlatformState;
  owner: CartOwner;
  origin: string;
  /**
   * One moment for the whole page. With a second reading of the clock, a deal could be running in
   * the quote but over when it is drawn.
   */
  now: number;
  priced: Quote;
  /** The ids of ticked lines, also of those that can't be bought any more. */
  ticked: ReadonlySet<number>;
};

/** Why a line is listed as invalid; one that only breaks a minimum or a limit is not. */
export function invalidTypeOf({ problem }: QuotedLine): string | undefined {
  // Short means that the stock covers the minimum but not the quantity: with a minimum of 2 and 5
  // pieces wanted, a stock of 3 is short, while a stock of 1 is sold out.
  if (problem === 'short') return invalid.lockStock;
  const isGone = problem === 'offSale' || problem === 'soldOut';
  return isGone ? invalid.soldOut : undefined;
}

/**
 * Also draws goods that are not in the cart, whose `id` is then a SKU id. As `checked` is looked
 * up by line id, whoever draws such goods has to set or drop it.
 */
export function drawLine(view: CartView, line: QuotedLine): CartLine {
  const { goods, sku, quantity, limits, cut, presale, warehouse } = line;
  // A presale begins with its deposit.
  const price = presale?.deposit ?? line.price;
  // The presale goes first, as in the pricer, which takes off nothing for a price cut once a line
  // has a presale.
  const promotion = presale ?? cut?.deal;
  // This limit goes before the line's own. If a cut allows 2 pieces per deal and the goods 10 per
  // order, the buyer reads a maximum of 2 and `limitType` is 1; without the cut he reads 10 and 2.
  const limit = cut?.limit;
  // True for exchange goods too. Such lines leave `invalidType` undefined and report whatever
  // problem they have as a gift shortage.
  const isGift = Boolean(line.giftOf ?? line.exchangeOf);
  // A line that doesn't count has zero sums, so its amount is worked out from the price: an
  // unticked line of 3 pieces at 500 still shows 1500.
  return {
    cartLineId: line.id,
    itemId: goods.id,
    skuId: sku.id,
    operatorId: warehouse.operatorId,
    shopId: warehouse.vendorId ?? warehouse.operatorId,
    title: goods.name,
    skuImageUrl: `${view.origin}/pictures/goods/${sku.id}.svg`,
    barcode: sku.barcode,
    attributes: goods.attributes.map(({ name }, at) => ({
      attrKey: name,
      attrVal: sku.values[at] ?? '',
    })),
    price: {
      unitRealPrice: price,
      summaryRealPrice: line.sums.original ? line.sums.total : price * quantity,
    },
    quantity,
    checked: view.ticked.has(line.id),
    qtyLocked: false,
    checkBoxLocked: false,
    buyLimit: {
      min: limits.min,
      max: limit?.pieces ?? limits.max ?? limits.stock,
      skuMinimumQuantity: limits.min,
      unit: goods.unit,
      inventoryMaxQuantity: limits.stock,
      allowLimit: limit?.per === 'deal',
      limitType: limit?.per === 'deal' ? 1 : limits.max ? 2 : 0,
      purchaseLimitPerOrder: goods.orderLimit,
      supportOverlay: limits.step > 1,
    },
    itemPromotion: promotion
      ? { activityId: promotion.id, activityCode: presale ? 'presell' : 'simple' }
      : null,
    candidateShopPromotions: shopPromotions(view, line),
    itemAttributes: {
      supportReturn: goods.isNotReturnable ? 0 : 1,
      itemBusinessType: goods.isEbook ? 3 : 1,
    },
    isMemberPrice: line.isMemberPrice,
    oldCostPrice: line.isMemberPrice === 1 ? line.normalPrice : line.memberPrice,
    sourceType: goods.parts ? 1 : 0,
    comboItem: goods.parts ? 1 : 0,
    minQuantity: goods.minQuantity,
    conditionNum: isGift ? undefined : piecesForExchange(view, sku.id),
    extra: {
      invalidType: isGift ? undefined : invalidTypeOf(line),
      giftLineInventoryStatus: isGift && line.problem ? giftInvalid.lockStock : '',
    },
    isNational: Boolean(goods.isNationwide),
    itemType: 1,
    bizCode: goods.isEbook ? 'ovane.cart_line_ebook' : 'ovane.cart_line',
  };
}

/** How many pieces of this SKU unlock an exchange purchase for the buyer. */
const piecesForExchange = ({ state, owner, now }: CartView, skuId: number) =>
  dealsAt(state, owner.operatorId, 'exchange').find(
    (deal) =>
      deal.quantity &&
      deal.skuIds.includes(skuId) &&
      runs(state, deal, now) &&
      isFor(state, deal, owner.buyerId),
  )?.quantity;

/**
 * The client has its own code for free gifts; other keys pass unchanged. `displayOf` keeps the
 * untranslated key.
 */
export const codeOf = ({ key }: Promotion) => (key === 'emit.free.gift' ? freeGift : key);

function shopPromotions({ state, priced }: CartView, line: QuotedLine): ShopPromotion[] {
  // Compared by identity below, so the groups must hold the same promotion objects as the lines.
  // Without a group, every promotion of the line is UNCHECKED.
  const inForce = groupOf(priced.groups, line, 'shop')?.promotion;
  return line.promotions
    .filter(({ scope }) => scope === 'shop')
    .map((promotion) => {
      const { startAt, endAt } = timesOf(state, promotion);
      return {
        activityId: promotion.id,
        activityCode: codeOf(promotion),
        activityLabel: promotion.label,
        activityDescribe: promotion.describe,
        startAt,
        expiredAt: endAt,
        extra: { status: promotion === inForce ? 'CHECKED' : 'UNCHECKED' },
      };
    });
}

/** A promotion's condition and benefit, with the number of chosen gifts. */
export const displayOf = (
  { promotion, isReached, step, off }: PromotionGroup,
  giftPieces: number,
): CartPromotion['display'] => ({
  key: promotion.key,
  details: {
    fee: step.fee,
    quantity: step.quantity,
    percent: step.percent,
    discount: isReached ? off : step.off,
    limitedQuantity: promotion.gifts?.count,
    validGiftQuantity: giftPieces,
  },
});

export function drawPromotion(view: CartView, group: PromotionGroup): CartPromotion {
  const { promotion, isReached, lineIds } = group;
  const { gifts } = promotion;
  const chosen = view.priced.lines.filter(({ giftOf }) => giftOf === promotion.id);
  // Pieces, not lines: two gift lines with 1 and 2 pieces make 3, to be compared with the count
  // that the promotion allows.
  const pieces = chosen.reduce((sum, { quantity }) => sum + quantity, 0);
  const chosenSkus = new Set(chosen.map(({ skuId }) => skuId));
  return {
    activityId: promotion.id,
    activityCode: codeOf(promotion),
    activityLabel: promotion.label,
    activityDescribe: promotion.describe,
    satisfied: isReached,
    display: displayOf(group, pieces),
    candidateGiftCartLines: gifts?.skuIds.map((skuId) => {
      // Each gift on offer gets a pricer of its own, so pieces that other cart lines use are not
      // subtracted from its stock. The minimum for a gift is 1, so with none left it is sold out
      // and its box is locked.
      const gift = drawLine(view, priceExtra(view, { skuId, giftOf: promotion.id }));
      const isShort = Boolean(gift.extra?.giftLineInventoryStatus);
      // Overrides the tick from `drawLine`, which searched the ticked line ids for what is a SKU
      // id here.
      return { ...gift, checked: chosenSkus.has(skuId), checkBoxLocked: isShort };
    }),
    selectedGiftCartLines: gifts && chosen.map((line) => drawLine(view, line)),
    selectedGiftLineQuantities: pieces,
    giftLimitLineQuantities: gifts?.count,
    matchCartLineIds: lineIds,
  };
}

/**
 * Splits a drawn line into what all exchange shapes share and the rest, from which each picks. The
 * attributes stand apart because goods in the cart carry them as `skuAttributes`.
 */
function drawExchange(view: CartView, line: QuotedLine) {
  const { cartLineId, skuId, skuImageUrl, title, attributes, ...rest } = drawLine(view, line);
  return { goods: { cartLineId, skuId, skuImageUrl, title }, attributes, rest };
}

/** Exchange goods that are in the cart. */
export function drawChosenExchange(view: CartView, line: QuotedLine): ChosenExchangeSku {
  const { goods, attributes, rest } = drawExchange(view, line);
  const { itemId, operatorId, quantity, itemAttributes, extra } = rest;
  return {
    ...{ ...goods, itemId, operatorId, quantity, itemAttributes, extra },
    skuAttributes: attributes,
    switchPrice: line.price,
  };
}

/** Exchange goods that the checkout offers. */
export function drawOfferedExchange(
  view: CartView,
  line: QuotedLine,
  switchPrice: number,
): ExchangeSku {
  const { goods, attributes } = drawExchange(view, line);
  // The exchange price is handed in because `line.price` is the deal's price only while the deal
  // runs; before or after that, the line is priced like ordinary goods.
  return { ...goods, attributes, switchPrice, price: { unitRealPrice: line.normalPrice } };
}

/** Exchange goods on the page where they are chosen. */
export function drawOpenExchange(
  view: CartView,
  line: QuotedLine,
  switchPrice: number,
  isChosen: boolean,
): OpenExchangeSku {
  const { itemId, extra } = drawExchange(view, line).rest;
  // `drawLine` leaves `invalidType` undefined for exchange goods, so it is set again after the
  // spread; in the other order the undefined value would win.
  return {
    ...drawOfferedExchange(view, line, switchPrice),
    itemId,
    checked: isChosen,
    extra: { ...extra, invalidType: invalidTypeOf(line) },
  };
}

/** Prices a gift or exchange SKU that isn't in the cart yet; its SKU id stands in for a line id. */
export const priceExtra = (
  { state, owner, now }: CartView,
  extra: Pick<AskedLine, 'skuId' | 'giftOf' | 'exchangeOf'>,
) => linePricer(state, owner, now)({ id: extra.skuId, quantity: 1, isOff: true, ...extra });
