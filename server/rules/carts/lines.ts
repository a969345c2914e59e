import { Refusal } from '../../call';
import type {
  Exchange,
  GroupDeal,
  Limit,
  Offer,
  Presale,
  PriceCut,
  Promotion,
} from '../../data/deals';
import { warehouses } from '../../data/operators';
import type { Goods, Sku, Warehouse } from '../../data/types';
import type { PlatformState } from '../../state';
import {
  dealOf,
  dealsAt,
  giftsLeft,
  isBy,
  isGroupDeal,
  offerNow,
  orderedIn,
  priceIn,
  runningDeals,
  runs,
  soldInCut,
} from '../deals/deals';
import { isMemberOf } from '../deals/memberships';
import { channelAt, channelPricer } from '../goods/channelPrices';
import { findSku, listingOf, piecesOf, priceAt, stockOf } from '../goods/stock';
import { noSums, type Reduction, type Sums, share } from '../money/sums';
import { partnershipOf } from '../suppliers/partnerships';

/** A line that a cart or an order wants priced. */
export type AskedLine = {
  id: number;
  skuId: number;
  quantity: number;
  /** Whether the line is priced, but not added up, as its tick is missing. */
  isOff?: boolean;
  /** The shop promotion that the buyer chose for this line. */
  promotionId?: number;
  giftOf?: number;
  exchangeOf?: number;
  /** The timed deal or group buy whose own price this line has. */
  dealId?: number;
  /** The price agreed when it was ordered; its pieces are already taken from the stock. */
  agreedPrice?: number;
};

export type Problem = 'offSale' | 'soldOut' | 'short' | 'belowMinimum' | 'aboveLimit';

export type QuotedLine = AskedLine & {
  goods: Goods;
  sku: Sku;
  warehouse: Warehouse;
  /** The price of a piece as shown, and without member price and price cut. */
  price: number;
  normalPrice: number;
  /** 0 no member price, 1 the buyer pays it, 2 he would pay `memberPrice` as a member. */
  isMemberPrice: 0 | 1 | 2;
  memberPrice?: number;
  /** The price cut, which counts for `pieces` of the line; `limit` is the one that the buyer reads. */
  cut?: { deal: PriceCut; pieces: number; limit?: Limit };
  presale?: Presale;
  /** The deal that sets this line's price. */
  deal?: GroupDeal | Exchange;
  limits: { min: number; step: number; max?: number; stock: number };
  problem?: Problem;
  promotions: Promotion[];
  /** All zero for a line that doesn't count; `total` is what is still to be paid. */
  sums: Sums;
};

/** The buyer, and where he buys. */
export type Buying = {
  buyerId: number;
  /** The shop that he buys for. */
  authId?: number;
  operatorId: number;
  /** The channel whose prices a salesman looks up; by default that of the buyer's shop. */
  channelId?: number;
  /** The district of delivery; by default the operator's. */
  regionId?: number;
  /** The stage of a presale: 1 the deposit (default), 2 the rest. */
  stage?: 1 | 2;
  /** A purchase that is priced again, and may keep the coupons that it uses. */
  purchaseId?: number;
};

/** Prices single lines for one buyer at one operator, as carts, orders and goods cards show them. */
export function linePricer(
  state: PlatformState,
  { buyerId, authId, operatorId, channelId, regionId, stage }: Buying,
  now = Date.now(),
) {
  const shop = { buyerId, authId, operatorId };
  const toChannelPrice = channelPricer(channelId ?? channelAt(state, shop));
  const isMember = isMemberOf(state, buyerId, now);
  const running = runningDeals(state, operatorId, now);
  /** The pieces of each SKU that earlier lines use. */
  const taken = new Map<number, number>();

  function stockLeft(goods: Goods, skuId: number) {
    const parts = piecesOf(goods, skuId, 1);
    return Math.min(
      ...parts.map((part) =>
        Math.floor(
          (stockOf(state, operatorId, part.skuId, regionId) - (taken.get(part.skuId) ?? 0)) /
            part.quantity,
        ),
      ),
    );
  }

  return (line: AskedLine): QuotedLine => {
    const { id, skuId, quantity, isOff, promotionId, giftOf, exchangeOf, dealId, agreedPrice } =
      line;
    const found = findSku(state, skuId);
    if (!found) throw new Refusal('商品不存在');
    const { goods, sku } = found;
    const deal = ownDeal(line);
    const offer = isGroupDeal(deal) ? deal.offers[skuId] : undefined;
    const ownPrice = agreedPrice ?? (giftOf ? 0 : priceOf(state, deal, skuId));
    const isPlain = ownPrice === undefined;

    const listing = listingOf(sku, operatorId);
    const normalPrice = toChannelPrice(priceAt(state, sku, operatorId));
    const memberPrice = isPlain ? listing?.memberPrice : undefined;
    const isMemberPrice = memberPrice === undefined ? 0 : isMember ? 1 : 2;
    const cut = isPlain && isMemberPrice !== 1 ? cutFor(skuId, normalPrice) : undefined;
    const cutPrice = cut?.deal.prices[skuId];
    const price =
      ownPrice ?? (isMemberPrice === 1 ? memberPrice : undefined) ?? cutPrice ?? normalPrice;

    const inStock = agreedPrice === undefined ? stockLeft(goods, skuId) : quantity;
    const left = giftOf ? Math.min(inStock, giftsLeft(state, giftOf, skuId)) : inStock;
    const { minQuantity = 1, isMultiple } = isPlain ? goods : (offer ?? {});
    const limits = {
      min: minQuantity,
      step: isMultiple ? minQuantity : 1,
      max:
        (deal && offer && offerLeft(deal, offer, skuId)) ??
        (cut?.deal.limit?.per === 'order' ? cut.deal.limit.pieces : goods.orderLimit),
      stock: Math.max(0, left),
    };
    const isOpen = goods.status === 1 && (!goods.isHidden || Boolean(goods.membershipDays));
    const isOnSale = listing && (!isPlain || isOpen);
    const problem = isOnSale ? problemOf(quantity, limits) : 'offSale';
    // Not written with a spread, which would take as long as all other steps together.
    const quoted: QuotedLine = {
      id,
      skuId,
      quantity,
      isOff,
      promotionId,
      giftOf,
      exchangeOf,
      dealId,
      agreedPrice,
      goods,
      sku,
      warehouse: warehouseOf(state, goods, operatorId),
      price,
      normalPrice,
      isMemberPrice,
      memberPrice,
      cut: cut && { deal: cut.deal, pieces: Math.min(quantity, cut.left), limit: cut.limit },
      // The rest of a presale is paid after its end, when `running` no longer has it.
      presale:
        stage === 2
          ? dealsAt(state, operatorId, 'presale').find((each) => each.skuId === skuId)
          : isPlain
            ? running(skuId, 'presale')[0]
            : undefined,
      deal,
      limits,
      problem,
      promotions: isPlain ? running(skuId, 'promotion') : [],
      sums: noSums(),
    };
    if (!counts(quoted)) return quoted;

    for (const part of piecesOf(goods, skuId, quantity))
      taken.set(part.skuId, (taken.get(part.skuId) ?? 0) + part.quantity);
    const { sums, presale } = quoted;
    const isDeposit = presale && stage !== 2;
    sums.original = (isDeposit ? presale.deposit : isPlain ? normalPrice : price) * quantity;
    sums.total = sums.original;
    if (presale) takeOff([quoted], 'cuts', isDeposit ? 0 : presale.deposit * quantity);
    else if (isMemberPrice === 1) takeOff([quoted], 'member', (normalPrice - price) * quantity);
    else if (quoted.cut) takeOff([quoted], 'cuts', (normalPrice - price) * quoted.cut.pieces);
    return quoted;
  };

  /** The exchange purchase, timed deal or group buy that a line names, if it is running. */
  function ownDeal({ exchangeOf, dealId }: AskedLine) {
    const deal = dealOf(state, exchangeOf ?? dealId);
    const isOwn = deal?.kind === 'exchange' || isGroupDeal(deal);
    const counts = isOwn && (deal.operatorId ?? operatorId) === operatorId;
    return counts && runs(state, deal, now) ? deal : undefined;
  }

  /** How many pieces of an offer the buyer may still order: 0 is none, undefined no limit. */
  function offerLeft(deal: GroupDeal | Exchange, { limit }: Offer, skuId: number) {
    if (limit?.per !== 'deal') return limit?.pieces;
    return Math.max(0, limit.pieces - orderedIn(state, deal, skuId, isBy(buyerId)));
  }

  /** The best price cut, if it lowers the price, and how many pieces this buyer can still get at it. */
  function cutFor(skuId: number, normalPrice: number) {
    const [deal] = running(skuId, 'priceCut').sort(
      (one, other) => priceIn(one, skuId) - priceIn(other, skuId),
    );
    if (!deal || priceIn(deal, skuId) >= normalPrice) return undefined;
    const { limit } = deal;
    const left = Math.min(
      limit?.per === 'deal'
        ? limit.pieces - orderedIn(state, deal, skuId, isBy(buyerId))
        : Infinity,
      soldInCut(state, deal, skuId).left,
    );
    const told: Limit | undefined = deal.quotas?.[skuId] ? { pieces: left, per: 'deal' } : limit;
    return left > 0 ? { deal, left, limit: told } : undefined;
  }
}

/** The price of a SKU in a deal, which replaces the operator's price. */
const priceOf = (state: PlatformState, deal: GroupDeal | Exchange | undefined, skuId: number) =>
  deal?.kind === 'exchange' ? deal.prices[skuId] : deal && offerNow(state, deal, skuId)?.price;

export function warehouseOf(
  state: Pick<PlatformState, 'partnerships'>,
  goods: Goods,
  operatorId: number,
): Warehouse {
  const isConsolidated =
    goods.vendorId && partnershipOf(state, goods.vendorId, operatorId)?.logisticsMode === 1;
  const vendorId = isConsolidated ? undefined : goods.vendorId;
  const found = warehouses.find(
    (each) => each.operatorId === operatorId && each.vendorId === vendorId,
  );
  if (!found) throw new Error(`no warehouse of ${operatorId} for goods ${goods.id}`);
  return found;
}

function problemOf(quantity: number, { min, step, max, stock }: QuotedLine['limits']) {
  if (stock < min) return 'soldOut';
  if (stock < quantity) return 'short';
  if (max !== undefined && quantity > max) return 'aboveLimit';
  // Written so that NaN is refused too, and so are fractions.
  if (!(quantity >= min) || quantity % step !== 0) return 'belowMinimum';
  return undefined;
}

/** Ticked and available. Lines with a wrong quantity count too: the buyer is asked to correct it. */
export const counts = ({ isOff, problem }: QuotedLine) =>
  !isOff && problem !== 'offSale' && problem !== 'soldOut';

/** What is still to be paid for these lines. */
export const leftOf = (lines: QuotedLine[]) => lines.reduce((sum, { sums }) => sum + sums.total, 0);

/** Splits a reduction over lines, in proportion to their value. */
export function takeOff(lines: QuotedLine[], reduction: Reduction, amount: number) {
  if (!amount) return;
  const parts = share(
    amount,
    lines.map(({ sums }) => sums.total),
  );
  lines.forEach(({ sums }, at) => {
    sums[reduction] += parts[at] ?? 0;
    sums.total -= parts[at] ?? 0;
  });
}
