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

/** When the rest of a presale is due. */
export function balancePeriodOf(state: Clock, presale: Presale, goodsId?: number) {
  const startAt = timesOf(state, presale, goodsId).startAt - presale.startsIn + presale.balanceIn;
  return { startAt, endAt: startAt + BALANCE_TIME };
}
const BALANCE_TIME = 3 * 24 * 3_600_000;

export function runs(state: Clock, deal: Period & { id: number }, now: number, goodsId?: number) {
  const { startAt, endAt } = timesOf(state, deal, goodsId);
  return startAt <= now && now < endAt;
}

/** Tells the deals that wait for a first visitor that he is there. */
export function openGoods(state: Pick<PlatformState, 'firstOpened'>, goodsId: number, now: number) {
  if (!state.firstOpened.has(goodsId)) state.firstOpened.set(goodsId, now);
}

const byId = new Map(deals.map((deal) => [deal.id, deal]));
export const dealOf = (id: number | undefined) => (id ? byId.get(id) : undefined);

type Deal = (typeof deals)[number];
const ofKind = <Kind extends Deal['kind']>(kind: Kind) =>
  deals.filter((deal): deal is Extract<Deal, { kind: Kind }> => deal.kind === kind);

/** Most goods have no deal: a look at their id must tell. */
function index<Each>(all: Each[], idsOf: (each: Each) => number[]): Map<number, Each[]> {
  const found = new Map<number, Each[]>();
  for (const each of all)
    for (const id of idsOf(each)) found.set(id, [...(found.get(id) ?? []), each]);
  return found;
}
const promotions = index(ofKind('promotion'), ({ goodsIds }) => goodsIds);
const priceCuts = index(ofKind('priceCut'), ({ prices }) => Object.keys(prices).map(Number));
const presales = index(ofKind('presale'), ({ skuId }) => [skuId]);

/** The promotions that count these goods now. */
export const promotionsOf = (state: Clock, goodsId: number, now: number): Promotion[] =>
  promotions.get(goodsId)?.filter((deal) => runs(state, deal, now)) ?? [];

export const exchanges = (state: Clock, now: number): Exchange[] =>
  ofKind('exchange').filter((deal) => runs(state, deal, now));

/** The lowest price cut that runs now. */
export const cutOf = (state: Clock, skuId: number, goodsId: number, now: number) =>
  priceCuts
    .get(skuId)
    ?.filter((deal) => runs(state, deal, now, goodsId))
    .sort((one, other) => priceIn(one, skuId) - priceIn(other, skuId))[0];

export const priceIn = (cut: PriceCut, skuId: number) => cut.prices[skuId] ?? Infinity;

/** A presale that can be ordered now; the rest of one is paid after that time. */
export const presaleOf = (
  state: Clock,
  skuId: number,
  goodsId: number,
  now: number,
  stage?: 1 | 2,
): Presale | undefined =>
  presales.get(skuId)?.find((deal) => stage === 2 || runs(state, deal, now, goodsId));
