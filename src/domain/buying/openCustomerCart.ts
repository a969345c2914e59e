import type { Customer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';

/** The cart of a salesman's customer, to look at, to change and to order from. */
export function openCustomerCart(customer: Customer): void {
  const { buyerId, authId, shopName, customerChannelId } = customer;
  const named = { buyerId, authId, shopName, customerChannelId };
  // All are given anew, the missing ones too: a cart that is open already may be another shop's.
  NavigationService.navigate('Cart', {
    ...named,
    customer: named,
    customerAuthId: authId,
    cartSourceType: 'proxyOrder',
  });
}
