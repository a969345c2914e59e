import { type ReactNode, useState } from 'react';
import { useSupplierShow } from '@/domain/supplier/useSupplierShow';
import { store } from '@/kernel/store';
import { ScreenCover } from './ScreenCover';

/** Holds a supplier's screen back until its calls go to the suppliers' server. */
export function SupplierScreen({ isTab, children }: { isTab: boolean; children: ReactNode }) {
  const [isReady, setReady] = useState(false);
  useSupplierShow(() => {
    // The home's tabs reload the supplier's shop, which all pages above them share.
    if (isTab && store.isKnown('supplierShop')) store.reload('supplierShop');
    else store.know('supplierShop');
    setReady(true);
  });
  return isReady ? children : <ScreenCover />;
}
