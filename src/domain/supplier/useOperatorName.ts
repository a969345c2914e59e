import { quietly } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';
import { getSupplierInfo } from './supplierApi';

/** An operator's name, which is loaded, as a link could bring a false one. */
export function useOperatorName(sellerId: number | undefined): string | undefined {
  const shop = useRecord(
    () => (sellerId ? quietly(() => getSupplierInfo(sellerId)) : undefined),
    [sellerId],
  );
  return shop.value?.name;
}
