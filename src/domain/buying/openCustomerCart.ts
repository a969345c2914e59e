import type { Customer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';

/** The cart of a salesman's customer, to look at, to change and to order from. */
export function openCustomerCart(customer: Customer): void {
  const { buyerId, authId, shopName, customerChannelId } = customer;
  const named = { buyerId, authId, shopName, customerChannelId };
  // Missing values are passed, too: they replace those of another shop whose cart is still open.
  NavigationService.navigate('Cart', {
    ...named,
    customer: named,
    customerAuthId: authId,
    cartSourceType: 'proxyOrder',
  });
}
