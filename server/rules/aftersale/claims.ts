import type { ReasonKey } from '@/aftersale/constants';
import { Refusal } from '../../call';
import {
  type ClaimOffers,
  exchanged,
  fresh,
  frozen,
  frozenAmongOthers,
  usual,
} from '../../data/claimReasons';
import { shelfOf } from '../../data/goods';
import type { PlatformState } from '../../state';
import type { Claim, ClaimKind } from '../../state/claims';
import { nextId } from '../../state/ids';
import type { Order, OrderLine } from '../../state/orders';
import { findSku } from '../goods/stock';
import { mostFor, refund, unclaimedOf } from '../money/money';
import { dueOf, receivedOf, statusOf } from '../orders/orders';
import { CANCELLED, claimStatusOf, REFUNDED, REJECTED, REPLACED } from './claimStatus';

/** The statuses that each kind of claim goes through if nothing is refused. */
const ROADS: Record<ClaimKind, number[]> = {
  return: [110, 120, 130, 160, REFUNDED],
  replacement: [110, 120, 130, 170, 200, REPLACED],
  only_refund: [110, 160, REFUNDED],
  cod_cancel: [110, REFUNDED],
};

/**
 * What can still be claimed of a line: the pieces that have arrived or, for a refund without return, all
 * pieces once a parcel was sent. `worth` is the most that is refunded for all of them.
 */
export function claimableOf(
  state: PlatformState,
  order: Order,
  line: OrderLine,
  isRefundOnly: boolean,
): { pieces: number; worth: number } {
  const isPaid = !dueOf(order) && !order.closed && !order.deletedAt;
  if (!isPaid || line.giftOf || findSku(state, line.skuId)?.goods.isNotReturnable)
    return { pieces: 0, worth: 0 };
  const rest = unclaimedOf(state, order, line);
  const there = isRefundOnly && order.parcels.length ? line.quantity : receivedOf(order, line);
  const pieces = Math.min(there, rest.pieces);
  return { pieces, worth: mostFor(rest, pieces) };
}

/** Whether the order page offers a claim: before all has arrived, only for a refund. */
export const canClaim = (state: PlatformState, order: Order, line: OrderLine) =>
  claimableOf(state, order, line, statusOf(order) !== 400).pieces > 0;

/** The kinds of claim for goods that have arrived; for several lines, only those that all of them allow. */
export function offersFor(state: PlatformState, lines: OrderLine[]): ClaimOffers {
  const shelves = lines.map(({ skuId }) => shelfOf(findSku(state, skuId)?.goods.categoryId ?? 0));
  const isFrozen = (shelf: number) => shelf === 1009;
  if (shelves.every(isFrozen)) return frozen;
  if (shelves.some(isFrozen)) return frozenAmongOthers;
  if (shelves.includes(1012)) return exchanged;
  return shelves.includes(1010) ? fresh : usual;
}

type Asked = { lineId: number; quantity: number; amount?: number };
type Complaint = { reason: string; notes?: string; pictures?: string[]; id?: number };

/** Opens a claim for some pieces; refuses more than can still be claimed. */
function open(
  state: PlatformState,
  order: Order,
  kind: ClaimKind,
  asked: Asked[],
  { id = nextId(state), reason, notes = '', pictures = [] }: Complaint,
  leftOf: (line: OrderLine) => { pieces: number; worth: number },
  now: number,
): Claim {
  if (!asked.length) throw new Refusal('请选择售后商品');
  if (new Set(asked.map(({ lineId }) => lineId)).size < asked.length)
    throw new Refusal('同一商品不能重复申请');
  if (!reason) throw new Refusal('请选择售后原因');
  const lines = asked.map(({ lineId, quantity, amount }) => {
    const line = order.lines.find((each) => each.id === lineId);
    if (!line) throw new Refusal('商品不在该订单中');
    const left = leftOf(line);
    if (!left.pieces) throw new Refusal('该商品已没有可申请售后的数量');
    if (!Number.isInteger(quantity) || quantity < 1 || quantity > left.pieces)
      throw new Refusal(`该商品最多还可申请${left.pieces}件`);
    const worth = mostFor(left, quantity);
    const wanted = amount ?? worth;
    if (!Number.isInteger(wanted) || wanted < 0 || wanted > worth)
      throw new Refusal('退款金额不可超过实付金额');
    return { lineId, quantity, amount: wanted, worth };
  });
  const steps = [{ id: nextId(state), at: now, status: 110 }];
  const claim = { id, orderId: order.id, kind, lines, reason, notes, pictures, steps };
  state.claims.push(claim);
  return claim;
}

/** Opens a shop's claim for a refund, a return or a replacement of some pieces. */
export function openClaim(
  state: PlatformState,
  order: Order,
  kind: ReasonKey,
  asked: Asked[],
  complaint: Complaint,
  now = Date.now(),
): Claim {
  const lines = order.lines.filter(({ id }) => asked.some(({ lineId }) => lineId === id));
  if (lines.length && !offersFor(state, lines)[kind]) throw new Refusal('该商品不支持此售后类型');
  const leftOf = (line: OrderLine) => claimableOf(state, order, line, kind === 'only_refund');
  return open(state, order, kind, asked, complaint, leftOf, now);
}

/**
 * Cancels a paid order that wasn't sent yet, and refunds it at once. An order that is paid on delivery waits
 * for the merchant's answer.
 */
export function cancelPaid(
  state: PlatformState,
  order: Order,
  asked: Asked[],
  complaint: Complaint,
  now = Date.now(),
): Claim {
  if (statusOf(order) !== 200) throw new Refusal('订单当前不能取消');
  const kind = order.payType === 'COD' ? 'cod_cancel' : 'only_refund';
  const leftOf = (line: OrderLine) => unclaimedOf(state, order, line);
  const claim = open(state, order, kind, asked, complaint, leftOf, now);
  if (kind === 'only_refund')
    for (const status of [160, REFUNDED]) enter(state, claim, status, now);
  return claim;
}

function enter(state: PlatformState, claim: Claim, status: number, now: number) {
  if (status === REFUNDED) refund(state, claim.orderId, claim.lines, now, claim.id);
  claim.steps.push({ id: nextId(state), at: now, status });
}

/** Moves a claim to its next status, if `isHere` accepts the present one. */
function goOn(
  state: PlatformState,
  claim: Claim,
  now: number,
  isHere: (status: number) => boolean,
) {
  const road = ROADS[claim.kind];
  const status = claimStatusOf(claim);
  const next = road[road.indexOf(status) + 1];
  if (!next || !road.includes(status) || !isHere(status))
    throw new Refusal('售后单当前不能进行此操作');
  enter(state, claim, next, now);
}

/** The statuses in which the shop must act: send the goods back, or confirm that the new ones arrived. */
const SEND_BACK = 120;
const CONFIRM = 200;

export function withdraw(state: PlatformState, claim: Claim, now = Date.now()) {
  if (!canWithdraw(claim)) throw new Refusal('售后单当前不能撤销');
  enter(state, claim, CANCELLED, now);
}

export const canWithdraw = (claim: Claim) => [110, SEND_BACK].includes(claimStatusOf(claim));

type By = { courier: string; trackingNumber: string };

export function sendBack(state: PlatformState, claim: Claim, by: By, now = Date.now()) {
  goOn(state, claim, now, (status) => status === SEND_BACK);
  claim.sentBack = { ...by, shippedAt: now };
}

export function confirmReplacement(state: PlatformState, claim: Claim, now = Date.now()) {
  goOn(state, claim, now, (status) => status === CONFIRM);
  if (claim.replaced) claim.replaced.receivedAt = now;
}

/**
 * The merchant's next step: he accepts the claim, receives the goods, refunds them or sends new ones. He may
 * also refuse, or refund instead of sending new goods.
 */
export function answerClaim(
  state: PlatformState,
  claim: Claim,
  step: 'next' | 'refund' | 'reject',
  reason = '',
  now = Date.now(),
) {
  const status = claimStatusOf(claim);
  if (step === 'reject') {
    if (status !== 110 && status !== 130) throw new Refusal('售后单当前不能拒绝');
    claim.rejectReason = reason || '凭证不足，请补充照片后重新申请';
    return enter(state, claim, REJECTED, now);
  }
  if (step === 'refund' && status === 170) return enter(state, claim, REFUNDED, now);
  goOn(state, claim, now, (here) => here !== SEND_BACK && here !== CONFIRM);
  if (status === 130 && claim.sentBack) claim.sentBack.receivedAt = now;
  if (claimStatusOf(claim) === CONFIRM)
    claim.replaced = { courier: 'SF', trackingNumber: `SF${claim.id}`, shippedAt: now };
}
