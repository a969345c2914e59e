/*
 * Keeps the shared items and the cache hooks in one mutable object that initCommonDataConfig fills
 * and the other functions read when called. Start values come from getInitialData, later ones from
 * fetchItem, and matchRouterName tells whether a route needs an item. Until the configuration is
 * set the list is empty, so no item is found or loaded.
 */
import { request } from './request';
import type { CommonItems, ItemDescriptor } from './storeItems';

export type Items = Partial<CommonItems>;

type CacheMode = 'on' | 'auto' | 'remote' | 'off';
type Configuration = {
  items?: readonly ItemDescriptor[];
  cache?: CacheMode;
  cacheItem?: (name: string, value: unknown) => unknown;
  getCacheItem?: (name: string) => unknown;
};

export const commonDataConfig = {
  items: [] as ItemDescriptor[],
  cacheItem: (_name: string, _value: unknown): unknown => undefined,
  getCacheItem: (_name: string): unknown => undefined,
};

export function initCommonDataConfig({
  items = [],
  cache = 'off',
  cacheItem,
  getCacheItem,
}: Configuration): void {
  const cachesRemote = cache === 'on' || cache === 'remote';
  const cachesLocal = cache === 'on' || cache === 'auto';
  // An item's own `cache` wins, even when false. Otherwise 'auto' caches just the items without
  // `url`, which includes those with `load`.
  commonDataConfig.items = items.map((item) => ({
    ...item,
    cache: item.cache ?? (item.url ? cachesRemote : cachesLocal),
  }));
  if (cacheItem) commonDataConfig.cacheItem = cacheItem;
  if (getCacheItem) commonDataConfig.getCacheItem = getCacheItem;
}

export const getConfig = (name: string) =>
  commonDataConfig.items.find((item) => item.name === name);

export function matchRouterName(item: ItemDescriptor, route?: string): boolean {
  // With both lists `excludeRoute` alone decides; without a route it matches, while `includeRoute`
  // doesn't.
  if (item.excludeRoute) return !route || !item.excludeRoute.includes(route);
  return Boolean(route && item.includeRoute?.includes(route));
}

/** Loads an item from the server. */
export async function fetchItem({ url = '', load, options, handleData }: ItemDescriptor) {
  // The result of `load` skips `options` and `handleData`.
  if (load) return load();
  const data = await request(url, { quiet: true, isGlobal: true, ...options });
  return handleData ? handleData(data) : data;
}

export async function getInitialData(): Promise<Items> {
  const entries = await Promise.all(
    commonDataConfig.items.map(async ({ name, cache, initialData }) => {
      const cached = cache && (await commonDataConfig.getCacheItem(name));
      return [
        name,
        cached || (typeof initialData === 'function' ? await initialData() : initialData),
      ];
    }),
  );
  // Falsy values drop out, so a start value of 0 or false leaves its item unset.
  return Object.fromEntries(entries.filter(([, value]) => value));
}
