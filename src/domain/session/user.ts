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

/** Loads the current user again; undefined if the platform doesn't answer. */
export const readUser = async (): Promise<User | undefined> =>
  (await store.reload('user')) ? (store.get('user') ?? {}) : undefined;

/**
 * Loads the current user without changing the store. Another user there would close an open form, and a
 * guest would take its user away: he only has to log in again once he sends the form.
 */
export async function findUser(): Promise<User | undefined> {
  const item = getConfig('user');
  return item && ((await fetchItem(item)) as User);
}
