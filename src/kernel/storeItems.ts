import type { AppUpdate } from './appUpdate';
import { CART_TYPE } from './constants';
import { getChannel, isAndroid, isIOS } from './platform';
import type { RequestOptions } from './request';
import { settings } from './settings';
import type { AuthenticationStatus } from './userApi';

/** The current user; a record without `id` is a guest. */
export interface User {
  id?: number;
  nickname?: string;
  name?: string;
  mobile?: string;
  sourceType?: 'BUYER' | 'SalesMan' | 'Partner';
  tenantId?: number;
  // biome-ignore lint/suspicious/noExplicitAny: features read fields of their own
  [other: string]: any;
}

/** The shop certification of the current user. */
export interface AuthUser {
  id?: number;
  authenticationStatus?: AuthenticationStatus;
  authenticationDesc?: string;
  sourceType?: 'BUYER' | 'SalesMan' | 'Partner';
  sellerId?: number;
  // biome-ignore lint/suspicious/noExplicitAny: features read fields of their own
  [other: string]: any;
}

/** Announces another shop relation, or with a new `refreshId` a forced reload of the position. */
export type ChangedPosition = {
  regionId?: number | string;
  userRegionRelationId?: number | string;
  refreshId?: number | string;
};

/** A kind of messages; the first of the list stands for all. */
export type MessageType = { messageTypeId: number; messageType: string; messageIcon: string };

/** What screens share. A feature adds its rows with `declare module '@/kernel/storeItems'`. */
export interface CommonItems {
  user: User;
  authUser: AuthUser;
  cartCount: { quantity?: number };
  messageTypeList: MessageType[];
  appUpdate: AppUpdate;
  /** Measured height of the category tab's header. */
  cateHeight: number;
  changedPosition: ChangedPosition;
}
export type ItemName = keyof CommonItems;

export type ItemDescriptor = {
  name: string;
  /** Server path; a local slot, through which screens hand data to each other, has none. */
  url?: string;
  /** Laid over the defaults: quiet and global. */
  options?: RequestOptions;
  /** Start value, or a function that gives it. */
  initialData?: unknown;
  /** Routes on which the item is fetched while it is missing. */
  includeRoute?: readonly string[];
  /** The other way round: fetched at start and on every route but these. */
  excludeRoute?: readonly string[];
  // biome-ignore lint/suspicious/noExplicitAny: each item has data of its own
  handleData?: (data: any) => unknown;
  /** The value after a failed request; without it the item stays as it was. */
  onError?: (error: unknown) => unknown;
  cache?: boolean;
};

const WITHOUT_USER = ['Auth', 'Activity', 'Guide', 'Privacy', 'Advertisement'];
const deviceType = isAndroid ? '&deviceType=ANDROID' : isIOS ? '&deviceType=IOS' : '';
const orEmpty = (data: unknown) => data || {};

/** The feature that uses one tells in `CommonItems` what it holds. */
const localSlots = [
  'searchCommonWords',
  'searchHistory',
  'preOrderCommonData',
  'cardCommonData',
  'giftCommonData',
  'cateHeight',
  'changedPosition',
];

export const commonDataItems: readonly ItemDescriptor[] = [
  {
    name: 'user',
    url: `/api/user/web/current-user?appkey=${settings.appkey}${deviceType}`,
    excludeRoute: WITHOUT_USER,
    handleData: orEmpty,
    onError: () => ({}),
  },
  {
    name: 'authUser',
    url: `/api/user/web/current-user-authentication?appkey=${settings.appkey}&deviceType=${getChannel()}`,
    excludeRoute: ['SignUp', 'SignUpForShop', ...WITHOUT_USER],
    handleData: orEmpty,
    onError: () => ({}),
  },
  {
    name: 'cartCount',
    url: '/api/trade/cart/query/count',
    options: { data: { cartType: CART_TYPE.online, clientType: getChannel() } },
    includeRoute: [],
    onError: () => undefined,
  },
  {
    name: 'messageTypeList',
    url: '/api/web/misc/message/queryList',
    includeRoute: [],
    onError: () => [],
  },
  ...localSlots.map((name) => ({ name, initialData: null })),
];
