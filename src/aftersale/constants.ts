/** Kinds of claims. Forms send these numbers, records have the names. */
export const CLAIM_KINDS = { return: 2, replacement: 3, only_refund: 4 } as const;
export type ReasonKey = keyof typeof CLAIM_KINDS;
export type ClaimKind = (typeof CLAIM_KINDS)[ReasonKey];

/** The tabs of the after-sales list. */
export const CLAIM_TABS = [
  { key: 'order', title: '售后申请' },
  { key: 'processing', title: '处理中' },
  { key: 'afterSale', title: '售后记录' },
] as const;
export type ClaimTab = (typeof CLAIM_TABS)[number]['key'];

export const NOTHING_LEFT = '没有可申请售后的商品';
