import type { Customer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';

/** The cart of a salesman's customer, to look at, to change and to order from. */
export const openCustomerCart = (customer: Customer): void =>
  NavigationService.navigate('Cart', {
    ...customer,
    customerAuthId: customer.authId,
    cartSourceType: 'proxyOrder',
  });
