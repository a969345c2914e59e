import { request, START_TIME_LIMIT } from './request';
import type { CommonItems, ItemDescriptor } from './storeItems';
import { within } from './utils';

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
  if (item.excludeRoute) return !route || !item.excludeRoute.includes(route);
  return Boolean(route && item.includeRoute?.includes(route));
}

/** An item whose request has failed: its fallback, or nothing, which leaves it as it was. */
const fallbackOf = ({ name, onError }: ItemDescriptor, error: unknown): Items =>
  onError ? { [name]: onError(error) } : {};

/** Never rejects for a failed request. */
export async function handleConfigRequest(
  item: ItemDescriptor | undefined,
  ctx?: unknown,
): Promise<Items> {
  if (!item?.url) return {};
  try {
    const data = await request(item.url, { quiet: true, isGlobal: true, ctx, ...item.options });
    return { [item.name]: item.handleData ? item.handleData(data) : data };
  } catch (error) {
    return fallbackOf(item, error);
  }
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
  return Object.fromEntries(entries.filter(([, value]) => value));
}

/** Fetches what the first screen needs. An item that is late begins as after a failure. */
export async function getStartItems(): Promise<{ items: Items; late: Promise<Items>[] }> {
  const late: Promise<Items>[] = [];
  const fetched = commonDataConfig.items
    .filter((item) => item.url && matchRouterName(item))
    .map((item) => {
      const answer = handleConfigRequest(item);
      return within(START_TIME_LIMIT, answer).catch((error) => {
        late.push(answer);
        return fallbackOf(item, error);
      });
    });
  return { items: Object.assign({}, ...(await Promise.all(fetched))), late };
}
