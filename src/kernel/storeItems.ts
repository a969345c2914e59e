import type { RequestOptions } from './request';

/**
 * What screens share. The module that owns an item declares it:
 * `declare module '@/kernel/storeItems' { interface CommonItems { cartCount: { quantity?: number } } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: its rows come from their owners
export interface CommonItems {}
export type ItemName = keyof CommonItems;

export type ItemDescriptor = {
  name: string;
  /** Server path; a local slot, through which screens hand data to each other, has none. */
  url?: string;
  /** In place of `url`, where one call isn't enough. */
  load?: () => Promise<unknown>;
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
  /** The value after a failed request where none was there before. */
  onError?: (error: unknown) => unknown;
  cache?: boolean;
  /** Goes when another user or shop comes. */
  perSession?: boolean;
};
