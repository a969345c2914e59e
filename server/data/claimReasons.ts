import type { ReasonKey } from '@/aftersale/constants';

/** The kinds of claims that goods allow, in the order in which they are offered, with their reasons. */
export type ClaimOffers = { [Kind in ReasonKey]?: string[] };

const moneyBack = ['少件或漏发', '商品破损', '临期或过期', '与商家协商一致'];
const returned = ['商品质量问题', '与商品描述不符', '发错商品', '临期或过期', '不想要了'];
const replaced = ['商品破损', '发错规格', '临期或过期'];

export const usual: ClaimOffers = {
  return: returned,
  replacement: replaced,
  only_refund: moneyBack,
};
/** For fresh goods a refund comes first, as they shouldn't be sent back. */
export const fresh: ClaimOffers = {
  only_refund: moneyBack,
  return: returned,
  replacement: replaced,
};
export const frozen: ClaimOffers = { only_refund: ['收到时已化冻'] };
export const frozenAmongOthers: ClaimOffers = { only_refund: moneyBack };
/** Toys and pens can only be exchanged. */
export const exchanged: ClaimOffers = { replacement: replaced };
export const onItsWay: ClaimOffers = {
  only_refund: ['不想要了', '买错商品或数量', '长时间未收到货', '与商家协商一致'],
};
