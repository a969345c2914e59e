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

/** One line as a cart or an order asks for it. */
export type AskedLine = {
  id: number;
  skuId: number;
  quantity: number;
  /** Priced, but not counted: a line without its tick. */
  isOff?: boolean;
  /** The shop promotion chosen for it, of those that it may join. */
  promotionId?: number;
  giftOf?: number;
  exchangeOf?: number;
  /** A timed deal or a group buy, with a price of its own. */
  dealId?: number;
  /** Agreed when it was ordered; its pieces are set aside already. */
  agreedPrice?: number;
};

export type Problem = 'offSale' | 'soldOut' | 'short' | 'belowMinimum' | 'aboveLimit';

export type QuotedLine = AskedLine & {
  goods: Goods;
  sku: Sku;
  warehouse: Warehouse;
  /** What a piece costs on its row, and what it costs without member price and price cut. */
  price: number;
  normalPrice: number;
  /** 0 there is none, 1 he buys at the member price, 2 members would pay `memberPrice`. */
  isMemberPrice: 0 | 1 | 2;
  memberPrice?: number;
  /** `pieces` of the line cost less, and `limit` is what the buyer is told of it. */
  cut?: { deal: PriceCut; pieces: number; limit?: Limit };
  presale?: Presale;
  /** The deal that gives it a price of its own. */
  deal?: GroupDeal | Exchange;
  limits: { min: number; step: number; max?: number; stock: number };
  problem?: Problem;
  promotions: Promotion[];
  /** Zero for a line that does not count; `total` is what is still to pay for it. */
  sums: Sums;
};

/** Who buys where. */
export type Buying = {
  buyerId: number;
  /** The shop for which he buys. */
  authId?: number;
  operatorId: number;
  /** A salesman looks up what such stores pay; by default it is the channel of the buyer's own. */
  channelId?: number;
  /** The district of the delivery; the operator's own unless another one is named. */
  regionId?: number;
  /** Of a presale: 1 the deposit, which is what a buyer begins with, 2 the rest. */
  stage?: 1 | 2;
  /** A purchase that is priced again: what it has used is still its own. */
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
  /** Pieces that the lines before have taken. */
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
    // Named one by one: a spread here takes as long as all the rest.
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
      // The rest of a presale is paid when it is over.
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

  /** The exchange, timed deal or group buy through which a line is asked for, while it runs. */
  function ownDeal({ exchangeOf, dealId }: AskedLine) {
    const deal = dealOf(state, exchangeOf ?? dealId);
    const isOwn = deal?.kind === 'exchange' || isGroupDeal(deal);
    const counts = isOwn && (deal.operatorId ?? operatorId) === operatorId;
    return counts && runs(state, deal, now) ? deal : undefined;
  }

  /** What a buyer may still have of an offer; nothing is not the same as no limit. */
  function offerLeft(deal: GroupDeal | Exchange, { limit }: Offer, skuId: number) {
    if (limit?.per !== 'deal') return limit?.pieces;
    return Math.max(0, limit.pieces - orderedIn(state, deal, skuId, isBy(buyerId)));
  }

  /** The lowest price cut, if it lowers the price, with the pieces that this buyer may still have for it. */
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

/** What a SKU costs in a deal, whatever the price list says. */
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
  // Also what is no whole number.
  if (!(quantity >= min) || quantity % step !== 0) return 'belowMinimum';
  return undefined;
}

/** Ticked, and can be had: lines whose quantity is wrong count, as their buyer is asked to mend it. */
export const counts = ({ isOff, problem }: QuotedLine) =>
  !isOff && problem !== 'offSale' && problem !== 'soldOut';

/** What is still to pay for some lines. */
export const leftOf = (lines: QuotedLine[]) => lines.reduce((sum, { sums }) => sum + sums.total, 0);

/** Takes an amount off some lines, each by its value. */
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
