import type { ExchangeListing, WantRecord } from '@/exchange/api';

/** A listing, without the fields that depend on who looks at it: see `api/exchange.ts`. */
export type Listing = Omit<ExchangeListing, 'collectStatus' | 'wantCount' | 'isUnread'> & {
  updatedAt: number;
  shopId: number;
  operatorId: number;
};

export type Want = Omit<WantRecord, 'goods'> & {
  updatedAt: number;
  listingId: number;
  shopId: number;
};

/** The board on which shops offer each other surplus goods. */
export type ExchangeState = { exchange: { listings: Listing[]; wants: Want[] } };

export const createExchangeBoard = (): ExchangeState => ({ exchange: { listings: [], wants: [] } });
