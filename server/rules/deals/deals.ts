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

/** When a deal begins and ends: never, if it still waits for its first visitor. */
export function timesOf(state: Deals, { id, startsIn, endsIn, waitsForVisitor }: Timed) {
  const from = waitsForVisitor ? Infinity : state.startedAt;
  return state.movedDeals.get(id) ?? { startAt: from + startsIn, endAt: from + endsIn };
}

/** When the rest of a presale can be paid. */
export function balancePeriodOf(state: Deals, presale: Presale) {
  const startAt = timesOf(state, presale).startAt - presale.startsIn + presale.balanceIn;
  return { startAt, endAt: startAt + BALANCE_TIME };
}
const BALANCE_TIME = 3 * 24 * 3_600_000;

/** The client's status of a deal: 0 not begun, 1 running, 2 over, 3 stopped early. */
export function flowingStatusOf(state: Deals, deal: Timed, now: number): 0 | 1 | 2 | 3 {
  const { startAt, endAt } = timesOf(state, deal);
  if (deal.status) return deal.status === 'draft' ? 0 : 3;
  if (endAt <= now) return 2;
  return startAt <= now ? 1 : 0;
}

export const runs = (state: Deals, deal: Timed, now: number) =>
  flowingStatusOf(state, deal, now) === 1;

/** Moves a deal, a coupon or the wheel to times from now, in ms; without `endsIn` it keeps its length. */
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

/** Starts the deals that wait for the first visitor of these goods. */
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

/** Whether a deal's goods are ordered through it alone, at its own price. */
export const isGroupDeal = (deal: Deal | undefined): deal is GroupDeal =>
  deal?.kind === 'timedDeal' || deal?.kind === 'groupBuy';

/** The number that orders and pages use for a kind of deal. */
export function activityTypeOf(deal: GroupDeal | Exchange) {
  if (deal.kind === 'exchange') return deal.audience === 'new' ? 2 : 3;
  return deal.kind === 'timedDeal' ? 7 : 8;
}

/** The SKUs that take part in a deal. */
function skuIdsOf(deal: Deal): number[] {
  if ('skuIds' in deal) return deal.skuIds;
  if ('skuId' in deal) return [deal.skuId];
  return Object.keys('offers' in deal ? deal.offers : deal.prices).map(Number);
}

/** The ids of the goods that take part in a deal. */
export const goodsIn = (state: Pick<PlatformState, 'goods'>, deal: Deal): Set<number> =>
  new Set(skuIdsOf(deal).flatMap((skuId) => findSku(state, skuId)?.goods.id ?? []));

/** All deals of one kind for an operator's shops, whether they run or not. */
export const dealsAt = <One extends Kind>(state: Deals, operatorId: number, kind: One) =>
  state.deals
    .filter(isOfKind(kind))
    .filter((deal) => (deal.operatorId ?? operatorId) === operatorId);

/** Finds an operator's running deals by SKU; made once for all goods of a page, as that is faster. */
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

/** How many pieces of a SKU were ordered in a deal and not refunded; `isCounted` picks the orders. */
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

/** How many pieces of a SKU were sold in a price cut, and are left in it (Infinity without a quota). */
export function soldInCut(state: Pick<PlatformState, 'orders'>, cut: PriceCut, skuId: number) {
  const { pieces = Infinity, soldBefore = 0 } = cut.quotas?.[skuId] ?? {};
  const sold = soldBefore + orderedIn(state, cut, skuId);
  return { sold, left: Math.max(0, pieces - sold) };
}

/** How many pieces of a gift a promotion still has; Infinity if only the stock limits it. */
export function giftsLeft(state: Deals & Pick<PlatformState, 'orders'>, id: number, skuId: number) {
  const deal = dealOf(state, id);
  const pieces = deal?.kind === 'promotion' ? deal.gifts?.pieces?.[skuId] : undefined;
  return deal && pieces !== undefined ? pieces - orderedIn(state, deal, skuId) : Infinity;
}

/** The prices of an offer; each counts once `from` pieces are sold. */
export const levelsOf = ({ price, levels = [] }: Offer) => [{ from: 0, price }, ...levels];

/** The present price of an offer, which falls as more pieces are paid for. */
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

/** Whether a buyer has ordered before. */
export const isRegular = ({ orders }: Pick<PlatformState, 'orders'>, buyerId: number) =>
  orders.some((order) => order.buyerId === buyerId && !order.closed);

/** Whether a buyer has used an exchange purchase in as many orders as it allows. */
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

/** Whether a buyer may use an exchange purchase: it is meant for him, and not used up. */
export const isFor = (
  state: Pick<PlatformState, 'orders'>,
  deal: Exchange,
  buyerId: number,
): boolean =>
  (!deal.audience || (deal.audience === 'regular') === isRegular(state, buyerId)) &&
  !isUsedUp(state, deal, buyerId);

/** SKUs that promotions give away, which searches leave out. */
export const presents = new Set(
  seedDeals.flatMap((deal) => (deal.kind === 'promotion' ? (deal.gifts?.skuIds ?? []) : [])),
);
