import { NavigationService } from '@/kernel/navigation';

/** Opens the order that was paid, or the list if there were several. */
export function openOrder(subOrderIds: readonly number[] | undefined) {
  const [orderId, ...others] = subOrderIds ?? [];
  if (orderId && !others.length) NavigationService.replace('OrderDetail', { orderId });
  else NavigationService.replace('Orders', { tab: 'all' });
}
