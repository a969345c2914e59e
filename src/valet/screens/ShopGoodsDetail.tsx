import { useEffect } from 'react';
import { LoaderItemDetail } from '@/components/skeleton/loaders';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';

/** An address of its own for goods that a salesman orders for a shop: their page knows both. */
export default function ShopGoodsDetail({ route: { params } }: ScreenProps<'ShopGoodsDetail'>) {
  useEffect(() => NavigationService.replace('ItemDetail', params), []);
  return <LoaderItemDetail />;
}
