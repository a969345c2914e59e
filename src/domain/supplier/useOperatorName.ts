import { quietly } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';
import { getSupplierInfo } from './supplierApi';

/** What the platform calls an operator, once it has told: a link could give him any name. */
export function useOperatorName(sellerId: number | undefined): string | undefined {
  const shop = useRecord(
    () => (sellerId ? quietly(() => getSupplierInfo(sellerId)) : undefined),
    [sellerId],
  );
  return shop.value?.name;
}
