import { Refusal } from '../../call';
import type { GroupDeal } from '../../data/deals';
import type { PlatformState } from '../../state';
import type { Team } from '../../state/deals';
import { nextId } from '../../state/ids';
import type { Order } from '../../state/orders';
import { isPayment } from '../orders/orders';
import { type Deals, dealOf, isBy, runs, timesOf } from './deals';

type Teams = Deals & Pick<PlatformState, 'orders'>;

/** How long a team has to fill up after its first payment. */
const TEAM_HOURS = 24;
const TEAM_TIME = TEAM_HOURS * 3_600_000;

const FULL = '该团已满员，请参加其他团或重新发起拼团';

/** The paid orders of a team; unpaid ones don't belong to it yet. */
export const membersOf = ({ orders }: Teams, { id }: Team) =>
  orders.filter(
    ({ teamId, closed, moneyMoves }) => teamId === id && !closed && moneyMoves.some(isPayment),
  );

/** How full a team is; `status` is 0 forming, 1 formed, 2 failed. It ends with its deal at the latest. */
export function progressOf(state: Teams, team: Team, now = Date.now()) {
  const deal = dealOf(state, team.dealId);
  const size = deal?.kind === 'groupBuy' ? (deal.size ?? 0) : 0;
  const joined = membersOf(state, team).length + (team.others ?? 0);
  const endsAt = Math.min(team.endsAt, deal ? timesOf(state, deal).endAt : Infinity);
  const isFormed = team.isFormed || joined >= size;
  const status = isFormed ? 1 : endsAt > now ? 0 : 2;
  return { size, joined, missing: isFormed ? 0 : size - joined, endsAt, status } as const;
}

export const findTeam = ({ teams }: Pick<Teams, 'teams'>, id: number | undefined) =>
  id ? teams.find((team) => team.id === id) : undefined;

/** The team of an order, as the order's pages show it. */
export function teamOf(state: Teams, { teamId }: Order, now = Date.now()) {
  const team = findTeam(state, teamId);
  return team && { ...team, ...progressOf(state, team, now), hours: TEAM_HOURS };
}

/** Whether an order's team is not complete yet, or has failed. */
export const isWithoutTeam = (state: Teams, order: Order, now = Date.now()) =>
  (teamOf(state, order, now)?.status ?? 1) !== 1;

/** The teams for a SKU that this buyer can join, the one that ends first at the top. */
export const openTeams = (
  state: Teams,
  deal: GroupDeal,
  skuId: number,
  buyerId: number,
  now = Date.now(),
) =>
  state.teams
    .filter((team) => team.dealId === deal.id && team.skuId === skuId)
    .map((team) => ({ ...team, ...progressOf(state, team, now) }))
    .filter(({ joined, status }) => joined > 0 && status === 0)
    .filter((team) => !membersOf(state, team).some(isBy(buyerId)))
    .sort((one, other) => one.endsAt - other.endsAt);

/** Why a buyer can't join a team; undefined for a failed team, as he then starts a new one. */
export function whyNotJoin(
  state: Teams,
  teamId: number | undefined,
  buyerId: number,
  now = Date.now(),
) {
  const team = findTeam(state, teamId);
  const { status } = team ? progressOf(state, team, now) : { status: 2 };
  if (!team || status === 2) return undefined;
  if (membersOf(state, team).some(isBy(buyerId))) return '您已在该团中，邀请好友参团吧';
  return status === 1 ? FULL : undefined;
}

/** The team of a new order: the one that the buyer wants if it still forms, else a new one. */
export function chooseTeam(
  state: Teams & Pick<PlatformState, 'lastId' | 'certifications' | 'accounts'>,
  { dealId = 0, lines, buyerId, authId }: Pick<Order, 'dealId' | 'lines' | 'buyerId' | 'authId'>,
  teamId: number | undefined,
  now: number,
): number {
  const skuId = lines[0]?.skuId ?? 0;
  const asked = findTeam(state, teamId);
  const isSame = asked?.dealId === dealId && asked.skuId === skuId;
  if (isSame && progressOf(state, asked, now).status === 0) return asked.id;
  const shop = state.certifications.find(({ id }) => Number(id) === authId);
  const owner = state.accounts.find(({ id }) => id === buyerId);
  const team: Team = {
    id: nextId(state),
    dealId,
    skuId,
    shopName: shop?.shopName ?? owner?.name ?? '',
    endsAt: now + TEAM_TIME,
  };
  state.teams.push(team);
  return team.id;
}

/** Refuses to take money for a team that is full, or whose deal is over. */
export function refuseLonely(state: Teams, orders: readonly Order[], now = Date.now()) {
  for (const { teamId, dealId } of orders) {
    const team = findTeam(state, teamId);
    const deal = dealOf(state, dealId);
    if (!team || !deal) continue;
    if (!runs(state, deal, now)) throw new Refusal('拼团活动已结束，无法继续支付');
    if (progressOf(state, team, now).status === 1) throw new Refusal(FULL);
  }
}

/**
 * Puts a paid order into its team, whose time starts with the first payment. If the team was filled or ended
 * before the payment, the buyer starts a new one.
 */
export function enterTeam(state: Parameters<typeof chooseTeam>[0], order: Order, now: number) {
  const team = findTeam(state, order.teamId);
  if (!team) return;
  const { joined, missing, status } = progressOf(state, team, now);
  if (!joined) team.endsAt = now + TEAM_TIME;
  else if (status !== 0) order.teamId = chooseTeam(state, order, undefined, now);
  // A formed team stays formed, even if a member is refunded later.
  else if (missing === 1) team.isFormed = true;
}
