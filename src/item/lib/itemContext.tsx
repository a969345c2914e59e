import { createContext, use } from 'react';
import { carryIntoLayers } from '@/components/overlay/layers';
import type { ItemDynamicData, ItemStaticData } from '@/domain/goods/shapeItem';
import type { Customer, PricedFor } from '@/domain/session/customer';

/** What all parts of a product's page know. */
export type ItemDetailValue = {
  staticData: ItemStaticData;
  /** Without an id in its `sku` until price and stock are there. */
  dynamicData: ItemDynamicData;
  /** For whom a salesman orders. */
  customer?: Customer;
  /** He, or whose prices a salesman looks up without ordering. */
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
