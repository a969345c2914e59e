import type { PlatformState } from '../../state';
import type { Claim } from '../../state/claims';

/** Claim statuses, as the client numbers them. */
export const CANCELLED = 101;
export const REJECTED = 102;
export const REPLACED = 180;
export const REFUNDED = 191;

export const claimStatusOf = ({ steps }: Claim) => steps.at(-1)?.status ?? 0;

export const isOpen = (claim: Claim) =>
  ![CANCELLED, REJECTED, REPLACED, REFUNDED].includes(claimStatusOf(claim));

export const claimsFor = ({ claims }: Pick<PlatformState, 'claims'>, orderId: number) =>
  claims.filter((claim) => claim.orderId === orderId);

/** Pieces in open or replaced claims, which can't be claimed again. Refunds are in the order's moneyMoves. */
export const heldPieces = (state: Pick<PlatformState, 'claims'>, orderId: number) =>
  claimsFor(state, orderId)
    .filter((claim) => isOpen(claim) || claimStatusOf(claim) === REPLACED)
    .flatMap(({ lines }) => lines);

/** Whether the buyer has asked to cancel this order, and the merchant hasn't answered yet. */
export const waitsForCancel = (state: Pick<PlatformState, 'claims'>, orderId: number) =>
  claimsFor(state, orderId).some((claim) => claim.kind === 'cod_cancel' && isOpen(claim));
