import { NavigationService } from '@/kernel/navigation';

/** Goes from a payment to its order, or to the list where there are several. */
export function openOrder(subOrderIds: readonly number[] | undefined) {
  const [orderId, ...others] = subOrderIds ?? [];
  if (orderId && !others.length) NavigationService.replace('OrderDetail', { orderId });
  else NavigationService.replace('Orders', { tab: 'all' });
}
