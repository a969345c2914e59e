import { getOrderRenderData } from '@/domain/checkout/api';
import { reachesDeal } from '@/domain/checkout/extras';
import type { RedirectParams } from '@/domain/checkout/handOver';
import { toRenderRequest } from '@/domain/checkout/request';
import { quietly } from '@/kernel/request';
import type { Extra } from './settling';

/**
 * Tells which gifts and exchange goods one half of a split cart still earns: the platform knows once it has
 * priced that order.
 */
export async function reachedBy(
  order: RedirectParams,
  offered: Extra | undefined,
): Promise<(extra: Extra) => boolean> {
  const orderLineList = [...order.orderLineList, ...(offered ? [offered.line] : [])];
  const request = toRenderRequest({ redirectParams: { ...order, orderLineList } }, {});
  const answer = (await quietly(() => getOrderRenderData(request))) ?? {};
  return ({ dealId }) => reachesDeal(answer, dealId);
}
