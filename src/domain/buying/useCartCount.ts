/*
 * Takes the user's own count from the shared store, but loads a customer's with a request of its
 * own; both are asked for again when the page shows.
 */
import type { Customer } from '@/domain/session/customer';
import { useOnShow } from '@/kernel/page';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';
import { queryCartCount } from './api';
import { REFRESH_CART_PAGE } from './events';

/** How many pieces are in the cart: the user's own, which all badges share, or his customer's. */
export function useCartCount(customer: Customer | undefined): number {
  const userId = useCommonData(({ user }) => user?.id);
  const own = useCommonData(({ cartCount }) => cartCount?.quantity);
  const { buyerId, authId } = customer ?? {};

  useOnShow(() => {
    if (userId && !buyerId) store.reload('cartCount');
  }, [userId, buyerId]);

  const { value, reload } = useRecord(
    () => (buyerId ? queryCartCount(buyerId, authId) : undefined),
    [buyerId, authId],
    { reloadOnShow: true },
  );
  useReloadOn(REFRESH_CART_PAGE, reload);

  if (!userId) return 0;
  // While a customer's count is still loading the badge shows 0: `own` never stands in for it.
  return (buyerId ? value?.quantity : own) ?? 0;
}
