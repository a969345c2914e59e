import { toCents } from '@/kernel/money';
import type { ClaimableLine, ClaimOffer } from '../applyApi';
import { CLAIM_KINDS, type ClaimKind, type ReasonKey } from '../constants';

type Left = Pick<ClaimableLine, 'availableApplyQuantity' | 'availableRefundAmount'>;

/** The most that comes back for some of the pieces, in whole fen. */
export function largestRefund(left: Left, quantity: number): number {
  const { availableApplyQuantity: all, availableRefundAmount: amount } = left;
  return quantity < all ? Math.floor((amount * quantity) / all) : amount;
}

export type OfferedKind = { code: ClaimKind; desc: string; reasons: string[] };

/** What the platform offers of what a form can send, in its order. */
export function offeredKinds(
  { availableReverseTypes, reasonTypesByReverseType }: ClaimOffer,
  sendable: readonly ClaimKind[],
): OfferedKind[] {
  return (availableReverseTypes ?? []).flatMap(({ code, desc }) => {
    const kind = sendable.find((each) => each === code);
    const key = KEYS.find((name) => CLAIM_KINDS[name] === kind);
    if (!kind || !key) return [];
    const reasons = reasonTypesByReverseType?.[key]?.map((reason) => reason.desc) ?? [];
    return { code: kind, desc, reasons };
  });
}

const KEYS = Object.keys(CLAIM_KINDS) as ReasonKey[];

const MONEY = /^[0-9]+[.]?[0-9]{0,2}$/;

/** What is wrong with a typed amount, of which no more than `most` fen can come back. */
export function amountProblem(yuan: string, most: number): string | undefined {
  if (!MONEY.test(yuan)) return '请输入正确格式的数字，最多两位小数';
  return toCents(yuan) > most ? '退款金额不可超过实付金额' : undefined;
}
