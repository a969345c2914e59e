import type { ShopCertification, ShopLocation } from '@/domain/session/api';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** What kind of store a shop is, on two levels: `pid` names the one above. */
export type CustomerChannel = { id: number; name: string; pid: number };
/** The channel above all others. */
export const TOP_CHANNEL = 1;

export const getChannel = (pid: Id) =>
  request<CustomerChannel[] | null>('/api/item/channel/children', { data: { pid } });

export const getFirstChannel = (channelIds: Id) =>
  request<CustomerChannel[] | null>('/api/item/channel/batch-ids', { data: { channelIds } });

export type CustomerGroup = { id: number; tagName: string };

/** The groups into which the regional operator sorts its customers. */
export const getSelectList = () => request<CustomerGroup[] | null>('/api/user/web/selectList');

/** True where the operator uses the easy-ordering service. */
export const getZupEnable = () => request<boolean | null>('/api/item/shop/isZupEnable');

/** True where papers need a picture of the licence. */
export const checkBusinessLicense = () =>
  request<boolean | null>('/api/item/shop/checkBusinessLicense');

/** What a salesman sends about a shop; a refusal needs none of its papers. */
export type PapersUpdate = {
  id: Id;
  sellerId?: Id;
  salesManId?: Id;
  salesManTel?: string;
  buyerId?: Id;
  channelId?: Id;
  /** "1" approves, "2" refuses; missing, the papers are only changed. */
  authenticationStatus?: '1' | '2';
  authenticationDesc: null;
  /** 0 where only the address was completed. */
  auditStorePermission?: 0 | 1;
  location?: Partial<ShopLocation>;
} & Partial<
  Pick<
    ShopCertification,
    | 'license'
    | 'licenseName'
    | 'contact'
    | 'shopName'
    | 'address'
    | 'tel'
    | 'images'
    | 'doorHeadPicture'
    | 'zupStoreCode'
    | 'userTagRedefineIds'
  >
>;

/** Approves, refuses or changes the papers of a shop. */
export const salesmanConfirmUpdate = (data: PapersUpdate) =>
  request<{ result?: boolean } | null>('/api/user/web/userAuthentication/salesman/update', {
    method: 'POST',
    data,
  });

/** Puts a shop on top of its salesman's lists, or back to its place. */
export const topAuthedSuccessBuyer = (data: { authId: Id; top: boolean }) =>
  request<unknown>('/api/user/web/userAuthentication/topAuthedSuccessBuyer', {
    method: 'POST',
    data,
  });
