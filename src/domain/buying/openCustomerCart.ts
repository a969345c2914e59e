import type { Customer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';

/** The cart of a salesman's customer, to look at, to change and to order from. */
export const openCustomerCart = ({
  buyerId,
  authId,
  shopName,
  customerChannelId,
}: Customer): void =>
  // All are given anew, the missing ones too: a cart that is open already may be another shop's.
  NavigationService.navigate('Cart', {
    buyerId,
    authId,
    shopName,
    customerChannelId,
    customerAuthId: authId,
    cartSourceType: 'proxyOrder',
  });
