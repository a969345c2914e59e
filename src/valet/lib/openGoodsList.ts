import type { Customer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';

/** All goods that a salesman can order for his customer, to be searched. */
export const openGoodsList = (customer: Customer): void =>
  NavigationService.push('ShopGoodsList', { ...customer, customerId: customer.buyerId });
