import { store } from '@/kernel/store';
import { fetchItem, getConfig } from '@/kernel/storeConfig';
import type { AuthenticationStatus } from './api';

/** The current user; a record without `id` is a guest. */
export interface User {
  id?: number;
  nickname?: string;
  name?: string;
  mobile?: string;
  sourceType?: 'BUYER' | 'SalesMan' | 'Partner';
  tenantId?: number;
  /** The shops of a supplier. */
  affiliations?: { shopId: number }[];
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

declare module '@/kernel/storeItems' {
  interface CommonItems {
    user: User;
    authUser: AuthUser;
  }
}

/** The user as the platform knows him by now; nothing where it does not tell. */
export const readUser = async (): Promise<User | undefined> =>
  (await store.reload('user')) ? (store.get('user') ?? {}) : undefined;

/**
 * The same past the store, for a look in passing: a form in front would close for somebody else, or lose its
 * user, who is asked for his login when he sends.
 */
export async function findUser(): Promise<User | undefined> {
  const item = getConfig('user');
  return item && ((await fetchItem(item)) as User);
}
