import type { Id } from '@/kernel/id';
import type { PreOrderData } from './api';
import type { PreOrderLine } from './handOver';

/** Whether a rendered order fulfils the conditions of a deal. */
export const reachesDeal = (
  { orderList }: Pick<PreOrderData, 'orderList'>,
  dealId: Id | undefined,
): boolean =>
  (orderList ?? [])
    .flatMap(({ activityOrderList }) => activityOrderList ?? [])
    .map(({ activityMatchedLine }) => activityMatchedLine?.activity)
    .some((deal) => deal?.satisfied && String(deal.id) === String(dealId));

/** `marketingActivityType` of what an exchange purchase adds. */
const EXCHANGES = ['2', '3'];

/** Names the gifts and exchange goods that are lost, as the order no longer fulfils their deals. */
export function lostExtras(lines: readonly PreOrderLine[], order: PreOrderData): string[] {
  const isLost = (dealId: Id | undefined) => !reachesDeal(order, dealId);
  const gifts = lines.filter(({ bundleId, promotionTag }) => bundleId && promotionTag);
  const exchanges = lines.filter(({ marketingActivityType }) =>
    EXCHANGES.includes(String(marketingActivityType)),
  );
  return [
    ...(gifts.some(({ bundleId }) => isLost(bundleId)) ? ['赠品'] : []),
    ...(exchanges.some(({ marketingActivityId }) => isLost(marketingActivityId))
      ? ['换购商品']
      : []),
  ];
}
