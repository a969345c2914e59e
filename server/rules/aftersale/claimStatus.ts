import type { PlatformState } from '../../state';
import type { Claim } from '../../state/claims';

/** What the client knows claims by. */
export const CANCELLED = 101;
export const REJECTED = 102;
export const REPLACED = 180;
export const REFUNDED = 191;

export const claimStatusOf = ({ steps }: Claim) => steps.at(-1)?.status ?? 0;

export const isOpen = (claim: Claim) =>
  ![CANCELLED, REJECTED, REPLACED, REFUNDED].includes(claimStatusOf(claim));

export const claimsFor = ({ claims }: Pick<PlatformState, 'claims'>, orderId: number) =>
  claims.filter((claim) => claim.orderId === orderId);

/** Pieces that nobody else may claim. What was refunded stands in the order's own moves. */
export const heldPieces = (state: Pick<PlatformState, 'claims'>, orderId: number) =>
  claimsFor(state, orderId)
    .filter((claim) => isOpen(claim) || claimStatusOf(claim) === REPLACED)
    .flatMap(({ lines }) => lines);

/** The buyer wants his order cancelled, and waits for the merchant's word. */
export const waitsForCancel = (state: Pick<PlatformState, 'claims'>, orderId: number) =>
  claimsFor(state, orderId).some((claim) => claim.kind === 'cod_cancel' && isOpen(claim));
