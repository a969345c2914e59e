import { openStorePapers } from '@/domain/papers/openStorePapers';
import { NavigationService } from '@/kernel/navigation';
import type { AreaShop } from '../api';

type Purpose = { isValetOrder?: boolean; isQueryHistoryOrder?: boolean };

/** Opens a shop for the salesman's purpose: to order for it, to see its old orders, or its papers. */
export function openShop(shop: AreaShop, { isValetOrder, isQueryHistoryOrder }: Purpose): void {
  const { id: authId, buyerId, shopName } = shop;
  if (!isValetOrder) openStorePapers(shop);
  else if (isQueryHistoryOrder)
    NavigationService.navigate('OrderTrace', { isQueryHistoryOrder: true, authId, shopName });
  else
    NavigationService.navigate('ValetGoodsSource', {
      buyerId,
      authId,
      operatorId: shop.sellerId,
      shopName,
      customerId: buyerId,
      customerChannelId: shop.channelId ?? undefined,
    });
}
