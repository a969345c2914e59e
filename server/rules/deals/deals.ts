import { Refusal } from '../../call';
import {
  coupons,
  type Deal,
  type Exchange,
  type GroupDeal,
  type Offer,
  type Period,
  type Presale,
  type PriceCut,
  seedDeals,
  wheel,
} from '../../data/deals';
import type { PlatformState } from '../../state';
import type { DealsState } from '../../state/deals';
import type { Order } from '../../state/orders';
import { findSku } from '../goods/stock';
import { isPayment, refundedOf } from '../orders/orders';

export type Deals = Pick<PlatformState, keyof DealsState>;
type Timed = Period & { id: number; status?: Deal['status'] };

/** When a deal begins and ends; one that waits for a visitor has not begun before he comes. */
export function timesOf(state: Deals, { id, startsIn, endsIn, waitsForVisitor }: Timed) {
  const from = waitsForVisitor ? Infinity : state.startedAt;
  return state.movedDeals.get(id) ?? { startAt: from + startsIn, endAt: from + endsIn };
}

/** When the rest of a presale is due. */
export function balancePeriodOf(state: Deals, presale: Presale) {
  const startAt = timesOf(state, presale).startAt - presale.startsIn + presale.balanceIn;
  return { startAt, endAt: startAt + BALANCE_TIME };
}
const BALANCE_TIME = 3 * 24 * 3_600_000;

/** As buyers are told: 0 not begun, 1 running, 2 over, 3 ended before its time. */
export function flowingStatusOf(state: Deals, deal: Timed, now: number): 0 | 1 | 2 | 3 {
  const { startAt, endAt } = timesOf(state, deal);
  if (deal.status) return deal.status === 'draft' ? 0 : 3;
  if (endAt <= now) return 2;
  return startAt <= now ? 1 : 0;
}

export const runs = (state: Deals, deal: Timed, now: number) =>
  flowingStatusOf(state, deal, now) === 1;

/** Lets a deal, a coupon or the wheel begin and end in so many ms; with a start alone it keeps its length. */
export function moveDeal(
  state: Deals,
  id: number,
  { startsIn, endsIn }: Partial<Period>,
  now = Date.now(),
) {
  const deal = [...state.deals, ...coupons, wheel].find((each) => each.id === id);
  if (!deal) throw new Refusal('活动不存在');
  const startAt = startsIn === undefined ? timesOf(state, deal).startAt : now + startsIn;
  const endAt = endsIn === undefined ? startAt + deal.endsIn - deal.startsIn : now + endsIn;
  state.movedDeals.set(id, { startAt, endAt });
}

/** Tells the deals that wait for a first visitor of these goods that he is there. */
export function openGoods(
  state: Deals & Pick<PlatformState, 'goods'>,
  goodsId: number,
  now: number,
) {
  for (const deal of state.deals)
    if (deal.waitsForVisitor && !state.movedDeals.has(deal.id) && goodsIn(state, deal).has(goodsId))
      moveDeal(state, deal.id, deal, now);
}

export const dealOf = ({ deals }: Pick<Deals, 'deals'>, id: number | undefined) =>
  id ? deals.find((deal) => deal.id === id) : undefined;

type Kind = Deal['kind'];
const isOfKind =
  <One extends Kind>(kind: One) =>
  (deal: Deal): deal is Extract<Deal, { kind: One }> =>
    deal.kind === kind;

/** Sold by itself, at a price of its own. */
export const isGroupDeal = (deal: Deal | undefined): deal is GroupDeal =>
  deal?.kind === 'timedDeal' || deal?.kind === 'groupBuy';

/** The code that orders and pages have for a kind of deal. */
export function activityTypeOf(deal: GroupDeal | Exchange) {
  if (deal.kind === 'exchange') return deal.audience === 'new' ? 2 : 3;
  return deal.kind === 'timedDeal' ? 7 : 8;
}

/** The SKUs that a deal counts. */
function skuIdsOf(deal: Deal): number[] {
  if ('skuIds' in deal) return deal.skuIds;
  if ('skuId' in deal) return [deal.skuId];
  return Object.keys('offers' in deal ? deal.offers : deal.prices).map(Number);
}

/** The goods to which they belong. */
export const goodsIn = (state: Pick<PlatformState, 'goods'>, deal: Deal): Set<number> =>
  new Set(skuIdsOf(deal).flatMap((skuId) => findSku(state, skuId)?.goods.id ?? []));

/** Everything of one kind that counts at an operator, whether it runs or not. */
export const dealsAt = <One extends Kind>(state: Deals, operatorId: number, kind: One) =>
  state.deals
    .filter(isOfKind(kind))
    .filter((deal) => (deal.operatorId ?? operatorId) === operatorId);

/** What runs at an operator, by SKU: looked up once for all goods of a page. */
export function runningDeals(state: Deals, operatorId: number, now: number) {
  const bySku = new Map<number, Deal[]>();
  for (const deal of state.deals) {
    if ((deal.operatorId ?? operatorId) !== operatorId || !runs(state, deal, now)) continue;
    for (const skuId of skuIdsOf(deal)) bySku.set(skuId, [...(bySku.get(skuId) ?? []), deal]);
  }
  return <One extends Kind>(skuId: number, kind: One) =>
    bySku.get(skuId)?.filter(isOfKind(kind)) ?? [];
}

export const priceIn = (cut: PriceCut, skuId: number) => cut.prices[skuId] ?? Infinity;

/** Pieces of a SKU that were ordered in a deal and have not come back: by all, or by some. */
export const orderedIn = (
  { orders }: Pick<PlatformState, 'orders'>,
  { id, kind }: Deal,
  skuId: number,
  isCounted: (order: Order) => boolean = () => true,
) =>
  orders
    .filter((order) => !order.closed && isCounted(order))
    .flatMap((order) =>
      order.lines
        .filter((line) => line.skuId === skuId)
        .map((line) => {
          const kept = line.quantity - refundedOf(order, line);
          if (kind === 'promotion') return line.giftOf === id ? kept : 0;
          if (kind !== 'priceCut') return order.dealId === id ? kept : 0;
          return line.cut?.dealId === id ? Math.min(line.cut.pieces, kept) : 0;
        }),
    )
    .reduce((sum, pieces) => sum + pieces, 0);

export const isBy = (buyerId: number) => (order: Order) => order.buyerId === buyerId;

/** Pieces of a SKU that were sold in a price cut, and of how many; without a quota the stock counts. */
export function soldInCut(state: Pick<PlatformState, 'orders'>, cut: PriceCut, skuId: number) {
  const { pieces = Infinity, soldBefore = 0 } = cut.quotas?.[skuId] ?? {};
  const sold = soldBefore + orderedIn(state, cut, skuId);
  return { sold, left: Math.max(0, pieces - sold) };
}

/** Pieces of a gift that a promotion still gives; most give whatever is in stock. */
export function giftsLeft(state: Deals & Pick<PlatformState, 'orders'>, id: number, skuId: number) {
  const deal = dealOf(state, id);
  const pieces = deal?.kind === 'promotion' ? deal.gifts?.pieces?.[skuId] : undefined;
  return deal && pieces !== undefined ? pieces - orderedIn(state, deal, skuId) : Infinity;
}

/** The prices of an offer, each with the sales from which it counts. */
export const levelsOf = ({ price, levels = [] }: Offer) => [{ from: 0, price }, ...levels];

/** What an offer costs now: the more of it is paid for, the less. */
export function offerNow(
  state: Pick<PlatformState, 'orders'>,
  deal: GroupDeal,
  skuId: number,
): { price: number; sold: number } | undefined {
  const offer = deal.offers[skuId];
  if (!offer) return undefined;
  const paid = orderedIn(state, deal, skuId, ({ moneyMoves }) => moneyMoves.some(isPayment));
  const sold = (offer.soldBefore ?? 0) + paid;
  const level = levelsOf(offer).findLast(({ from }) => from <= sold);
  return { price: level?.price ?? offer.price, sold };
}

/** Has ordered before, anything at all. */
export const isRegular = ({ orders }: Pick<PlatformState, 'orders'>, buyerId: number) =>
  orders.some((order) => order.buyerId === buyerId && !order.closed);

/** A buyer has used an exchange purchase in as many orders as he may. */
export const isUsedUp = (
  { orders }: Pick<PlatformState, 'orders'>,
  { id, times = Infinity }: Exchange,
  buyerId: number,
) =>
  orders.filter(
    (order) =>
      order.buyerId === buyerId &&
      !order.closed &&
      order.lines.some(({ exchangeOf }) => exchangeOf === id),
  ).length >= times;

/** Whether an exchange purchase is open to a buyer, as far as it depends on him. */
export const isFor = (
  state: Pick<PlatformState, 'orders'>,
  deal: Exchange,
  buyerId: number,
): boolean =>
  (!deal.audience || (deal.audience === 'regular') === isRegular(state, buyerId)) &&
  !isUsedUp(state, deal, buyerId);

/** Presents of the seeds' promotions: nobody finds them by searching. */
export const presents = new Set(
  seedDeals.flatMap((deal) => (deal.kind === 'promotion' ? (deal.gifts?.skuIds ?? []) : [])),
);
