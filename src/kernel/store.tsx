import {
  type ComponentType,
  createContext,
  type ReactNode,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import type { AppNavigator } from './navigation';
import { request, START_TIME_LIMIT } from './request';
import type { CommonItems, ItemDescriptor, ItemName } from './storeItems';
import type { Plugin } from './tumbler';
import { within } from './utils';

export type { AuthUser, CommonItems, User } from './storeItems';

type Items = Partial<CommonItems>;

export type Refresh = {
  /** Sets an item. A falsy value does not: it makes the call a fetch. */
  <Name extends ItemName>(
    name: Name,
    value: CommonItems[Name] | undefined,
  ): Promise<Items[] | undefined>;
  /**
   * Fetches items side by side. Those whose request still runs are left out, also of the
   * result: one {name: value} for each item fetched, in order.
   */
  (names: ItemName | readonly ItemName[]): Promise<Items[] | undefined>;
  /** Sets the items that a Promise brings. */
  (items: Promise<Items>): Promise<undefined>;
};

export type CommonData = Items & {
  /** True from the start of a refresh to the end of the first that is done. */
  loading?: boolean;
  /** Items whose request is running. */
  targetLoadings?: Partial<Record<ItemName, boolean>>;
  refresh: Refresh;
};

// Configuration

type CacheMode = 'on' | 'auto' | 'remote' | 'off';
type Configuration = {
  items?: readonly ItemDescriptor[];
  cache?: CacheMode;
  cacheItem?: (name: string, value: unknown) => unknown;
  getCacheItem?: (name: string) => unknown;
};

const commonDataConfig = {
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

// Requests

/** An item whose request has failed: its fallback, or nothing, which leaves it as it was. */
const fallbackOf = ({ name, onError }: ItemDescriptor, error: unknown): Items =>
  onError ? { [name]: onError(error) } : {};

/** Never rejects for a failed request. */
async function handleConfigRequest(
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

async function getInitialData(): Promise<Items> {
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
async function getStartItems(): Promise<{ items: Items; late: Promise<Items>[] }> {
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

// Store

type Store = { getValue: () => CommonData; subscribe: (listener: () => void) => () => void };

function createStore(initialState: Items, late: readonly Promise<Items>[]): Store {
  const listeners = new Set<() => void>();
  /** How often an item was set by hand: an answer asked for earlier must not undo that. */
  const timesSet = new Map<string, number>();
  const cache = (items: Items) => {
    for (const [name, value] of Object.entries(items))
      if (getConfig(name)?.cache) commonDataConfig.cacheItem(name, value);
  };
  const apply = (changes: Partial<CommonData>) => {
    value = { ...value, ...changes };
    for (const listener of [...listeners]) listener();
  };
  const markLoading = (names: readonly string[], isLoading: boolean) => ({
    ...value.targetLoadings,
    ...Object.fromEntries(names.map((name) => [name, isLoading])),
  });

  async function fetchItem(name: ItemName): Promise<Items> {
    const before = timesSet.get(name);
    const items = await handleConfigRequest(getConfig(name));
    const isCurrent = timesSet.get(name) === before;
    if (isCurrent) cache(items);
    apply({ ...(isCurrent && items), targetLoadings: markLoading([name], false) });
    return items;
  }

  async function refresh(
    target: ItemName | readonly ItemName[] | Promise<Items>,
    newValue?: unknown,
  ): Promise<Items[] | undefined> {
    if (typeof target === 'string' && newValue) {
      timesSet.set(target, (timesSet.get(target) ?? 0) + 1);
      if (getConfig(target)?.cache) await commonDataConfig.cacheItem(target, newValue);
      apply({ [target]: newValue });
      return undefined;
    }
    apply({ loading: true });
    if (target instanceof Promise) {
      const items = await target.catch((error) => {
        apply({ loading: false });
        throw error;
      });
      cache(items);
      apply({ ...items, loading: false });
      return undefined;
    }
    const names = ([target].flat() as ItemName[]).filter((name) => !value.targetLoadings?.[name]);
    if (names.length) apply({ targetLoadings: markLoading(names, true) });
    const results = await Promise.all(names.map(fetchItem));
    apply({ loading: false });
    return Array.isArray(target) && target.length === 0 ? undefined : results;
  }

  const names = Object.keys(initialState);
  let value: CommonData = { ...initialState, refresh: refresh as Refresh };
  if (names.length) value = { ...value, loading: false, targetLoadings: markLoading(names, false) };

  for (const answer of late)
    answer.then((items) => {
      const missing = Object.entries(items).filter(
        ([name]) => value[name as ItemName] === initialState[name as ItemName],
      );
      if (missing.length) apply(Object.fromEntries(missing));
    });

  return {
    getValue: () => value,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

const NOTHING = {} as CommonData;
export const commonDataContext = createContext<Store>({
  getValue: () => NOTHING,
  subscribe: () => () => {},
});

type ContainerProps = {
  initialState?: Items;
  /** Answers that came too late for the initial state. */
  late?: readonly Promise<Items>[];
  children?: ReactNode;
};

export function Container({ initialState = {}, late = [], children }: ContainerProps) {
  const [store] = useState(() => createStore(initialState, late));
  return <commonDataContext.Provider value={store}>{children}</commonDataContext.Provider>;
}

const everything = (data: CommonData) => data;

/**
 * What screens share: the items, and `refresh` to change them. With a selector the reader
 * draws again only when what it selects has changed.
 */
export function useCommonData(): CommonData;
export function useCommonData<T>(selector: (data: CommonData) => T): T;
export function useCommonData(selector: (data: CommonData) => unknown = everything) {
  const { getValue, subscribe } = use(commonDataContext);
  const getSelected = () => selector(getValue());
  return useSyncExternalStore(subscribe, getSelected, getSelected);
}

/** Hands the store to a class screen as the property `common`. */
export function withCommonData<P extends { common: CommonData }>(Inner: ComponentType<P>) {
  return function WithCommonData(props: Omit<P, 'common'>) {
    return <Inner {...(props as P)} common={useCommonData()} />;
  };
}

// Plugin

/** Fetches the items that a route needs and that are not there yet. */
function RouteDataLoader({ navigator }: { navigator?: AppNavigator }) {
  const { getValue } = use(commonDataContext);
  useEffect(
    () =>
      navigator?.addListener('state', ({ data }) => {
        const route = focusedRoute(data.state);
        const store = getValue();
        const missing = commonDataConfig.items
          .filter((item) => matchRouterName(item, route) && !(item.name in store))
          .map((item) => item.name as ItemName);
        if (missing.length) store.refresh(missing);
      }),
    [navigator, getValue],
  );
  return null;
}

type RouteStateLike = {
  index?: number;
  routes: { name: string; params?: object; state?: RouteStateLike }[];
};

function focusedRoute(state?: RouteStateLike): string | undefined {
  const route = state?.routes[state.index ?? 0];
  if (route?.state) return focusedRoute(route.state);
  return (route?.params as { screen?: string } | undefined)?.screen ?? route?.name;
}

function StoreShell({
  navigator,
  children,
  ...store
}: ContainerProps & { navigator?: AppNavigator }) {
  return (
    <Container {...store}>
      <RouteDataLoader navigator={navigator} />
      {children}
    </Container>
  );
}

export async function commonDataPlugin(state: Items = {}, withNavigator = true): Promise<Plugin> {
  const [initial, { items, late }] = await Promise.all([getInitialData(), getStartItems()]);
  const props = { initialState: { ...initial, ...state, ...items }, late };
  if (!withNavigator) return { component: Container, props };
  return {
    component: StoreShell,
    props,
    subscribes: { useNavigator: (navigator: AppNavigator) => ({ navigator }) },
  };
}
