import { useRecord } from '@/kernel/useRecord';
import { queryByAuthid } from './api';

/** The name of a customer's shop. Where a link has led to it, the platform tells. */
export function useShopName({ authId, shopName }: { authId?: number; shopName?: string } = {}) {
  const isAsked = !shopName && authId !== undefined;
  const papers = useRecord(() => (isAsked ? queryByAuthid(authId) : undefined), [isAsked, authId]);
  return shopName ?? papers.value?.shopName;
}
