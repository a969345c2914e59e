/*
 * Leads from the cart to pages with more goods or offers, by turning a warehouse, promotion or
 * exchange into navigation parameters. With a `customer`, the two functions that find more goods
 * open `ShopGoodsList` for him instead of `Search`, while the others keep their page and add him
 * to its parameters.
 */
import type { CartPromotion, CartWarehouse, ExchangeActivity } from '@/domain/buying/types';
import type { Customer } from '@/domain/session/customer';
import { formatMoney } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';

export const minimumText = (minAmount = 0) => `起售金额${formatMoney(minAmount)}元`;

/**
 * The buyer's id goes out as `customerId`; as it stands last, it wins over a field of that name in
 * `customer`.
 */
const customerParams = (customer: Customer) => ({ ...customer, customerId: customer.buyerId });

/** Leads to more goods of a warehouse, which make up its minimum. */
export function findMoreOf(
  { vendorId, operatorId, minAmount }: Partial<CartWarehouse>,
  customer?: Customer,
): void {
  // `operatorId` is sent only where there is no vendor id, never together with one.
  const seller = vendorId ? { vendorIds: vendorId } : { operatorId, logisticsMode: 1 };
  if (customer) NavigationService.push('ShopGoodsList', { ...customerParams(customer), ...seller });
  else
    NavigationService.push('Search', {
      makeupType: 'wander',
      activityDesc: minimumText(minAmount),
      ...seller,
    });
}

/** Leads to the goods that a promotion counts. */
export function findMoreFor(
  { activityId, activityDescribe: activityDesc }: CartPromotion,
  customer?: Customer,
): void {
  // The promotion's own description is shown as the text here, where a warehouse's minimum needs
  // `minimumText`.
  const goods = { makeupType: 'makeup', activityId, activityDesc };
  if (customer) NavigationService.push('ShopGoodsList', { ...customerParams(customer), ...goods });
  else NavigationService.push('Search', goods);
}

/** Opens the page of an exchange purchase. */
export const openExchange = (
  { id, activityType: type }: Pick<ExchangeActivity, 'id' | 'activityType'>,
  customer?: Customer,
): void =>
  NavigationService.navigate('PromotionActivityWithSku', {
    type,
    id,
    ...(customer && { ...customer, cartSourceType: 'proxyOrder' }),
  });

/** Leads to all goods of a supplier's shop. */
export const visitVendor = (
  { shopId, shopName }: Partial<CartWarehouse>,
  customer?: Customer,
): void =>
  NavigationService.push('Search', {
    ...(customer && customerParams(customer)),
    makeupType: 'wander',
    vendorIds: shopId,
    isSearchWithVendor: true,
    vendorName: shopName,
  });
