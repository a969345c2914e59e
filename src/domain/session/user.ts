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
