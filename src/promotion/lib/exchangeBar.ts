/*
 * Turns the state of an exchange purchase into what its button says and does, and words the hint
 * above the search for goods that count towards it. The checks in `exchangeStep` run in a fixed
 * order and the first that applies wins: who the purchase is for, whether it is running, whether
 * its limit is reached, and last whether goods are missing.
 */
import type { ExchangeActivity } from '@/domain/buying/types';
import { formatPrice } from '@/kernel/format';
import { FLOWING } from './activityState';

/** `activityType` of an exchange purchase. */
export const EXCHANGE = { forNewCustomers: 2, forRegulars: 3 } as const;

/** What the button below an exchange purchase does: nothing, search for more goods, or confirm the choice. */
export type ExchangeStep =
  { kind: 'closed'; text: string } | { kind: 'makeUp'; text: string } | { kind: 'choose' };

const closed = (text: string): ExchangeStep => ({ kind: 'closed', text });

export function exchangeStep(activity: ExchangeActivity): ExchangeStep {
  const { activityType, flowingStatus, isNewUser, isValid, diffAmount = 0 } = activity;
  const isForNew = activityType === EXCHANGE.forNewCustomers;
  const isForRegulars = activityType === EXCHANGE.forRegulars;
  if (isForNew && !isNewUser) return closed('仅限首次下单用户');
  if (isForRegulars && isNewUser) return closed('仅限已下单老用户');
  if (flowingStatus === FLOWING.over) return closed('活动已结束');
  if (flowingStatus === FLOWING.invalid) return closed('活动已失效');
  // Any status left over, a missing one too, reads as not yet started.
  if (flowingStatus !== FLOWING.running) return closed('活动未开始');
  if (activity.isReachedLimitCount) return closed('已达换购次数上限');

  const missing = `还差${formatPrice(diffAmount)}元可换购，去凑单`;
  if (isForNew && diffAmount > 0) return { kind: 'makeUp', text: missing };
  // Only a purchase for regulars depends on `isValid`; one for new customers gets here once
  // `diffAmount` is 0 or less.
  if (!isForRegulars || isValid) return { kind: 'choose' };
  const text = activity.exchangePurchaseType === 1 ? missing : '请先添加主商品 再换购';
  return { kind: 'makeUp', text };
}

/** The text above a search for goods that count towards the exchange purchase. */
export function makeUpDescription(activity: ExchangeActivity): string | number {
  // `orderAmount` counts hundredths, so 5000 gives a threshold of 50; without an amount it is 0.
  const threshold = (activity.orderAmount ?? 0) / 100;
  if (activity.activityType === EXCHANGE.forNewCustomers) return threshold;
  return activity.exchangePurchaseType === 1
    ? `活动商品满${threshold}元，可换购商品`
    : '请按换购提示数量，添加主商品';
}
