import {
  deals,
  type Exchange,
  type Period,
  type Presale,
  type PriceCut,
  type Promotion,
} from '../data/deals';
import type { PlatformState } from '../state';
import type { DealsState } from '../state/deals';

type Clock = Pick<PlatformState, keyof DealsState>;

/** When a deal begins and ends; one that waits for a visitor has not begun before he comes. */
export function timesOf(state: Clock, deal: Period & { id: number }, goodsId?: number) {
  const opened = deal.waitsForVisitor ? state.firstOpened.get(goodsId ?? 0) : state.startedAt;
  if (opened === undefined) return { startAt: Infinity, endAt: Infinity };
  const startAt = state.dealStarts.get(deal.id) ?? opened + deal.startsIn;
  return { startAt, endAt: startAt + deal.endsIn - deal.startsIn };
}

export function runs(state: Clock, deal: Period & { id: number }, now: number, goodsId?: number) {
  const { startAt, endAt } = timesOf(state, deal, goodsId);
  return startAt <= now && now < endAt;
}

/** Tells the deals that wait for a first visitor that he is there. */
export function openGoods(state: Pick<PlatformState, 'firstOpened'>, goodsId: number, now: number) {
  if (!state.firstOpened.has(goodsId)) state.firstOpened.set(goodsId, now);
}

export const dealOf = (id: number | undefined) => deals.find((deal) => deal.id === id);

/** The promotions that count these goods now: those of one shop before those of several. */
export const promotionsOf = (state: Clock, goodsId: number, now: number): Promotion[] =>
  deals.filter(
    (deal): deal is Promotion =>
      deal.kind === 'promotion' && deal.goodsIds.includes(goodsId) && runs(state, deal, now),
  );

export const exchanges = (state: Clock, now: number): Exchange[] =>
  deals.filter((deal): deal is Exchange => deal.kind === 'exchange' && runs(state, deal, now));

/** The lowest price cut that runs now. */
export function cutOf(state: Clock, skuId: number, goodsId: number, now: number) {
  const cuts = deals.filter(
    (deal): deal is PriceCut =>
      deal.kind === 'priceCut' && skuId in deal.prices && runs(state, deal, now, goodsId),
  );
  return cuts.reduce<PriceCut | undefined>(
    (best, cut) => (best && priceIn(best, skuId) <= priceIn(cut, skuId) ? best : cut),
    undefined,
  );
}

export const priceIn = (cut: PriceCut, skuId: number) => cut.prices[skuId] ?? Infinity;

/** A presale that can be ordered now; the rest of one is paid after that time. */
export function presaleOf(
  state: Clock,
  skuId: number,
  goodsId: number,
  now: number,
  stage?: 1 | 2,
): Presale | undefined {
  const deal = deals.find(
    (each): each is Presale => each.kind === 'presale' && each.skuId === skuId,
  );
  return deal && (stage === 2 || runs(state, deal, now, goodsId)) ? deal : undefined;
}
