/** What can be claimed, by the numbers that forms send; records have the names. */
export const CLAIM_KINDS = { return: 2, replacement: 3, only_refund: 4 } as const;
export type ReasonKey = keyof typeof CLAIM_KINDS;
export type ClaimKind = (typeof CLAIM_KINDS)[ReasonKey];
