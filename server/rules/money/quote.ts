import type { Warehouse } from '../../data/types';
import type { PlatformState } from '../../state';
import {
  type AskedLine,
  type Buying,
  counts,
  leftOf,
  linePricer,
  type QuotedLine,
  takeOff,
} from '../carts/lines';
import { type CouponChoice, type CouponOffers, offerCoupons } from '../deals/coupons';
import { dealsAt, isFor, runs } from '../deals/deals';
import { readCard } from '../deals/giftCards';
import { isMemberOf } from '../deals/memberships';
import { applyPromotions, type PromotionGroup } from '../deals/promotions';
import { isNotSent } from '../goods/stock';
import { dueOf } from '../orders/orders';
import { pointsOf } from './balances';
import { addUp, type Sums } from './sums';

export type Ask = Buying & {
  lines: AskedLine[];
  areaCoupon?: CouponChoice;
  platformCoupon?: CouponChoice;
  points?: number;
  cardIds?: number[];
  /** An unpaid easy order that is added to this one, at its agreed prices. */
  easyOrderId?: number;
};

export type Parcel = {
  warehouse: Warehouse;
  lines: QuotedLine[];
  sums: Sums;
  /** The part of its freight that a coupon pays. */
  freightOff: number;
  /** How much its goods are below the warehouse's minimum order value. */
  missing: number;
};

/** A reduction with its name, as the checkout lists it. */
export type Discount = { name: string; amount: number };

export type Quote = {
  /** The lines asked for, except gifts and exchange goods whose promotion is not reached any more. */
  lines: QuotedLine[];
  groups: PromotionGroup[];
  /** The exchange purchases open to the buyer; `missing` is in fen or in pieces. */
  exchanges: { id: number; isReached: boolean; missing: number }[];
  /** One for each warehouse; each becomes an order. */
  parcels: Parcel[];
  /** The single reductions that `sums.cuts` and `sums.promotions` consist of. */
  discounts: { cuts: Discount[]; promotions: Discount[] };
  coupons: { area: CouponOffers; platform: CouponOffers };
  points: { balance: number; step: number; max: number; chosen: number };
  cards: { id: number; used: number; isUsable: boolean }[];
  isMember: boolean;
  /** What somebody without a membership would save with one. */
  memberOffer: number;
  /** The freight that a member doesn't pay, thanks to his membership. */
  freightWaived: number;
  sums: Sums;
};

/** Points are used in hundreds; a point is worth one fen. */
const POINT_STEP = 100;

/**
 * The only place that calculates prices, for cart, checkout and order: goods, member price, price cuts,
 * promotions, coupons, points, gift cards, freight. Each reduces what the one before left, and is split over
 * the lines, so that the lines always add up to the total.
 */
export function quote(state: PlatformState, ask: Ask, now = Date.now()): Quote {
  const isMember = isMemberOf(state, ask.buyerId, now);
  const priceLine = linePricer(state, ask, now);
  const isExtra = ({ giftOf, exchangeOf }: AskedLine) => Boolean(giftOf ?? exchangeOf);

  const bought = ask.lines.filter((line) => !isExtra(line)).map(priceLine);
  const worth = (lines: QuotedLine[]) =>
    lines.reduce((sum, { sums }) => sum + sums.original - sums.member - sums.cuts, 0);
  const reachedExchanges = dealsAt(state, ask.operatorId, 'exchange')
    .filter((deal) => runs(state, deal, now) && isFor(state, deal, ask.buyerId))
    .map(({ id, fee = 0, quantity = 0, skuIds }) => {
      const main = bought.filter((line) => counts(line) && skuIds.includes(line.skuId));
      const pieces = main.reduce((sum, line) => sum + line.quantity, 0);
      const missing = quantity ? quantity - pieces : fee - worth(main);
      return { id, isReached: missing <= 0, missing: Math.max(0, missing) };
    });
  const groups = applyPromotions(bought, new Set(ask.lines.map(({ giftOf }) => giftOf)));

  const extras = ask.lines.filter(isExtra).filter(earned(groups, reachedExchanges));
  const easyOrder = ask.easyOrderId && easyOrderOf(state, ask);
  const lines = [
    ...bought,
    ...(easyOrder ? easyOrder.lines : []).map(({ id, skuId, quantity, price }) =>
      priceLine({ id, skuId, quantity, agreedPrice: price }),
    ),
    ...extras.map(priceLine),
  ];

  const counted = lines.filter(counts);
  const isDeposit = counted.some(({ presale }) => presale) && ask.stage !== 2;
  const packed = [...new Set(counted.map(({ warehouse }) => warehouse))].map((warehouse) => {
    const own = counted.filter((line) => line.warehouse === warehouse);
    return pack(warehouse, own, isMember);
  });
  const freight = packed.reduce((sum, { fee }) => sum + fee, 0);
  let freightCredit = 0;
  const offer = (issuer: 'area' | 'platform') => {
    const choice = isDeposit ? 'none' : ask[`${issuer}Coupon`];
    const offers = offerCoupons(state, ask, issuer, counted, freight, choice, now);
    const { chosen } = offers;
    if (chosen?.coupon.pays === 'freight') freightCredit += chosen.off;
    else if (chosen) takeOff(chosen.lines, `${issuer}Coupon`, chosen.off);
    return offers;
  };
  const coupons = { area: offer('area'), platform: offer('platform') };

  const balance = pointsOf(state, ask.buyerId);
  const whole = (points: number) => points - (points % POINT_STEP);
  const max = isDeposit ? 0 : whole(Math.min(balance, leftOf(counted)));
  const chosen = Math.max(0, whole(Math.min(ask.points ?? 0, max)));
  takeOff(counted, 'points', chosen);

  const cards = state.cards
    .filter(({ userId }) => userId === ask.buyerId)
    .map(({ id }) => {
      const { balance: inCard, status } = readCard(state, id, now);
      const isUsable = !isDeposit && status === 'available';
      const isAsked = isUsable && ask.cardIds?.includes(id);
      const used = isAsked ? Math.min(inCard, leftOf(counted)) : 0;
      takeOff(counted, 'cards', used);
      return { id, used, isUsable };
    });

  const parcels = packed.map(({ warehouse, own, fee, missing }): Parcel => {
    const sums = addUp(own.map((line) => line.sums));
    const freightOff = Math.min(fee, freightCredit);
    freightCredit -= freightOff;
    sums.freight = fee - freightOff;
    sums.total += sums.freight;
    return { warehouse, lines: own, sums, freightOff, missing };
  });

  return {
    lines,
    groups,
    exchanges: reachedExchanges,
    parcels,
    discounts: {
      cuts: gather(
        counted.map(({ cut, sums }) => ({ name: cut?.deal.name ?? '已付定金', amount: sums.cuts })),
      ),
      promotions: gather(
        groups.map(({ promotion, off }) => ({ name: promotion.describe, amount: off })),
      ),
    },
    coupons,
    points: { balance, step: POINT_STEP, max, chosen },
    cards,
    isMember,
    memberOffer: counted.reduce(
      (sum, { isMemberPrice, normalPrice, memberPrice = 0, quantity }) =>
        sum + (isMemberPrice === 2 ? (normalPrice - memberPrice) * quantity : 0),
      0,
    ),
    freightWaived: packed.reduce((sum, { waived }) => sum + waived, 0),
    sums: addUp(parcels.map(({ sums }) => sums)),
  };
}

/**
 * The goods from one warehouse, and their freight. Promotions and coupons don't count for free freight and
 * for the minimum order value, so that using them never makes an order too small.
 */
function pack(warehouse: Warehouse, own: QuotedLine[], isMember: boolean) {
  const { original, member, cuts } = addUp(own.map((line) => line.sums));
  const goodsWorth = original - member - cuts;
  const { fee, freeFrom, isCollect, isWaivedForMembers } = warehouse.freight;
  const isFree =
    isCollect ||
    !goodsWorth ||
    goodsWorth >= freeFrom ||
    own.some(({ presale, goods }) => presale || isNotSent(goods));
  const isWaived = isMember && isWaivedForMembers;
  return {
    warehouse,
    own,
    fee: isFree || isWaived ? 0 : fee,
    waived: isWaived && !isFree ? fee : 0,
    missing: Math.max(0, warehouse.minAmount - goodsWorth),
  };
}

/** The buyer's easy order, if it is still unpaid. */
export const easyOrderOf = ({ orders }: PlatformState, { buyerId, easyOrderId }: Ask) =>
  orders.find(
    (order) =>
      order.id === easyOrderId &&
      order.kind === 'easy' &&
      order.buyerId === buyerId &&
      dueOf(order),
  );

function gather(discounts: Discount[]): Discount[] {
  const amounts = new Map<string, number>();
  for (const { name, amount } of discounts)
    if (amount) amounts.set(name, (amounts.get(name) ?? 0) + amount);
  return [...amounts].map(([name, amount]) => ({ name, amount }));
}

/** Decides which gifts and exchange goods count: their promotion is reached, and gives that many. */
function earned(groups: PromotionGroup[], reached: Quote['exchanges']) {
  const left = new Map(
    groups
      .filter(({ isReached }) => isReached)
      .map(({ promotion }) => [promotion.id, promotion.gifts]),
  );
  const given = new Map<number, number>();
  return ({ giftOf, exchangeOf, skuId, quantity }: AskedLine) => {
    if (exchangeOf) return reached.some(({ id, isReached }) => id === exchangeOf && isReached);
    const gifts = left.get(giftOf ?? 0);
    const count = (given.get(giftOf ?? 0) ?? 0) + quantity;
    if (!gifts?.skuIds.includes(skuId) || count > gifts.count) return false;
    given.set(giftOf ?? 0, count);
    return true;
  };
}
