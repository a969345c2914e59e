import { requestPage } from '@/components/list/requestPage';
import type { StorePapers } from '@/domain/papers/openStorePapers';
import type { Id } from '@/kernel/id';

/** A shop that a salesman can order for. */
export type AreaShop = StorePapers & {
  /** Id of the shop's papers. */
  id: number;
  /** Its owner. */
  buyerId: number;
  /** The operator that serves it. */
  sellerId: number;
  shopName: string;
  street?: string | null;
  /** Missing until its address is complete. */
  provinceId?: Id | null;
  channelId?: number | null;
  channelName?: string | null;
};

type AreaShopQuery = {
  name: string;
  sellerId?: Id;
  pageNo: number;
  /** Only the shops of this salesman; '' for all of the operator's. */
  salesManId: Id;
};

/** Shops of a regional operator, certified or under review. */
export const getAreaShopList = (query: AreaShopQuery) =>
  requestPage<AreaShop>('/api/user/web/queryByLikeName', {
    data: { ...query, pageSize: 20, authenticationStatus: '0,1' },
  });
