import { toCents } from '@/kernel/money';
import type { ClaimableLine, ClaimOffer } from '../applyApi';
import { CLAIM_KINDS, type ClaimKind, type ReasonKey } from '../constants';

/** The kind of claim and its reason, which belongs to the kind. */
export type Wish = { kind: ClaimKind; reason?: string };

type Left = Pick<ClaimableLine, 'availableApplyQuantity' | 'availableRefundAmount'>;

/** The highest refund for some of the pieces, in whole fen. */
export function largestRefund(left: Left, quantity: number): number {
  const { availableApplyQuantity: all, availableRefundAmount: amount } = left;
  return quantity < all ? Math.floor((amount * quantity) / all) : amount;
}

export type OfferedKind = { code: ClaimKind; desc: string; reasons: string[] };

/** The kinds of claims that the platform offers and the form can send, in the platform's order. */
export const offeredKinds = (
  offer: ClaimOffer | null,
  sendable: readonly ReasonKey[] = KINDS,
): OfferedKind[] =>
  (offer?.availableReverseTypes ?? []).flatMap(({ code, desc }) => {
    const kind = sendable.find((each) => CLAIM_KINDS[each] === code);
    if (!kind) return [];
    const reasons = offer?.reasonTypesByReverseType?.[kind]?.map((reason) => reason.desc) ?? [];
    return { code: CLAIM_KINDS[kind], desc, reasons };
  });

export const KINDS = Object.keys(CLAIM_KINDS) as ReasonKey[];

/** What a form begins with: the kind for which it was opened, if that is offered. */
export function firstWish(kinds: readonly OfferedKind[], onlyRefund: boolean): Wish {
  const wanted = onlyRefund ? CLAIM_KINDS.only_refund : CLAIM_KINDS.return;
  const { code = wanted, reasons = [] } =
    kinds.find((kind) => kind.code === wanted) ?? kinds[0] ?? {};
  return { kind: code, reason: reasons[0] };
}

const MONEY = /^[0-9]+[.]?[0-9]{0,2}$/;

/** What is wrong with a typed amount; `most` is the highest refund in fen. */
export function amountProblem(yuan: string, most: number): string | undefined {
  if (!MONEY.test(yuan)) return '请输入正确格式的数字，最多两位小数';
  return toCents(yuan) > most ? '退款金额不可超过实付金额' : undefined;
}
