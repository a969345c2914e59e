import { useRecord } from '@/kernel/useRecord';
import { queryByAuthid } from './api';

/** The name of a customer's shop. After a link, which doesn't bring the name, it is loaded. */
export function useShopName({ authId, shopName }: { authId?: number; shopName?: string } = {}) {
  const isAsked = !shopName && authId !== undefined;
  const papers = useRecord(() => (isAsked ? queryByAuthid(authId) : undefined), [isAsked, authId]);
  return shopName ?? papers.value?.shopName;
}
