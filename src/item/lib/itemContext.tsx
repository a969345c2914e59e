import { createContext, use } from 'react';
import { carryIntoLayers } from '@/components/overlay/layers';
import type { ItemDynamicData, ItemStaticData } from '@/domain/goods/shapeItem';
import type { Customer, PricedFor } from '@/domain/session/customer';

/** The data that all parts of a product's page share. */
export type ItemDetailValue = {
  staticData: ItemStaticData;
  /** Its `sku` has no id until price and stock have loaded. */
  dynamicData: ItemDynamicData;
  /** The customer for whom a salesman orders. */
  customer?: Customer;
  /** The shop whose prices are shown: that customer, or one for whom a salesman only looks them up. */
  pricedFor?: PricedFor;
  /** A supplier looks at his own goods. */
  isFromVendor: boolean;
};

const ItemDetailContext = carryIntoLayers(createContext<ItemDetailValue | undefined>(undefined));

export const ItemDetailProvider = ItemDetailContext;

export function useItemDetail(): ItemDetailValue {
  const value = use(ItemDetailContext);
  if (!value) throw new Error('Only a product page knows its goods');
  return value;
}
