/*
 * Renders the cart for one activity, on behalf of a customer if one is given, and keeps the first
 * activity result of the answer.
 */
import { usePosition } from '@/domain/area/position';
import { getCartRenderData, getCommonParams } from '@/domain/buying/api';
import type { Customer } from '@/domain/session/customer';
import { useRecord } from '@/kernel/useRecord';

type Options = { activityId?: string; customer?: Customer; customerId?: number };

/** An exchange purchase, with how far the cart fulfils its condition; loaded again at each show. */
export function useExchange({ activityId, customer, customerId }: Options) {
  const { operatorId } = usePosition();
  return useRecord(
    async () => {
      if (!activityId) return undefined;
      // The customer's fields are spread last, so they replace common parameters of the same name;
      // `customerId` goes before `customer.authId`, but counts only together with a customer.
      const cart = await getCartRenderData({
        ...(await getCommonParams()),
        activityId,
        ...(customer && {
          userId: customer.buyerId,
          customerAuthId: customerId ?? customer.authId,
          operatorId,
        }),
      });
      return cart?.marketingActivityInfoResultList?.[0];
    },
    [activityId, customer?.buyerId, customer?.authId],
    { reloadOnShow: true, keepValue: true },
  );
}
