import { useEffect } from 'react';
import { LoaderItemDetail } from '@/components/skeleton/loaders';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';

/** Only an address: it opens the product's page, which can order for a customer, too. */
export default function ShopGoodsDetail({ route: { params } }: ScreenProps<'ShopGoodsDetail'>) {
  useEffect(() => NavigationService.replace('ItemDetail', params), []);
  return <LoaderItemDetail />;
}
