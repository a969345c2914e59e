import { canBeHad, type QuantityRules, quantityRules } from '@/domain/buying/quantity';
import type { BuyNowInfo, ProductTeamworkInfo } from '../api';

const ACTIVITY_LIMIT = 1;

/** How many pieces the customer's quota still allows. Without a quota there is no limit. */
const restOf = ({ quotaNum, orderQuantity }: BuyNowInfo) =>
  quotaNum ? Math.max(0, quotaNum - (orderQuantity ?? 0)) : Infinity;

export const timedDealRules = (info: BuyNowInfo): QuantityRules =>
  quantityRules({
    min: info.minQuantity,
    isMultiple: info.supportOverlay === 1,
    stock: Math.min(info.stock ?? 0, restOf(info)),
    limits: [info.limitType === ACTIVITY_LIMIT ? info.purchaseLimitPerOrder : undefined],
  });

/** Why a timed deal's goods can't be ordered; undefined if they can. */
export function whyNotTimedDeal(info: BuyNowInfo): string | undefined {
  const { minQuantity, quotaNum, unit } = info;
  if (canBeHad(timedDealRules(info))) return undefined;
  return restOf(info) < minQuantity
    ? `下单失败，活动商品单客累计仅可够买${quotaNum}${unit || 'pcs'}`
    : `该商品最少需购买${minQuantity}${unit || 'pcs'}`;
}

export const groupBuyRules = (info: ProductTeamworkInfo): QuantityRules =>
  quantityRules({
    min: info.minNum,
    isMultiple: info.supportOverlay,
    stock: info.stock ?? 999,
    limits: [info.purchaseNumLimit],
  });

/** The same for a group buy. The message names the greatest quantity of an order. */
export function whyNotGroupBuy(info: ProductTeamworkInfo): string | undefined {
  const { stock = 999, purchaseNumLimit } = info;
  if (canBeHad(groupBuyRules(info))) return undefined;
  return `当前活动商品最大可购买数量为${Math.min(stock, purchaseNumLimit || stock)}`;
}
