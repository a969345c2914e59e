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
import {
  commonDataConfig,
  getConfig,
  getInitialData,
  getStartItems,
  handleConfigRequest,
  type Items,
  matchRouterName,
} from './storeConfig';
import type { CommonItems, ItemName } from './storeItems';
import type { Plugin } from './tumbler';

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

  async function set(name: ItemName, newValue: unknown) {
    timesSet.set(name, (timesSet.get(name) ?? 0) + 1);
    if (getConfig(name)?.cache) await commonDataConfig.cacheItem(name, newValue);
    apply({ [name]: newValue });
  }

  async function take(promise: Promise<Items>) {
    apply({ loading: true });
    const items = await promise.catch((error) => {
      apply({ loading: false });
      throw error;
    });
    cache(items);
    apply({ ...items, loading: false });
  }

  async function fetchItems(wanted: readonly ItemName[]) {
    apply({ loading: true });
    const names = wanted.filter((name) => !value.targetLoadings?.[name]);
    if (names.length) apply({ targetLoadings: markLoading(names, true) });
    const results = await Promise.all(names.map(fetchItem));
    apply({ loading: false });
    return wanted.length ? results : undefined;
  }

  async function refresh(
    target: ItemName | readonly ItemName[] | Promise<Items>,
    newValue?: unknown,
  ): Promise<Items[] | undefined> {
    if (target instanceof Promise) await take(target);
    else if (typeof target !== 'string') return fetchItems(target);
    else if (newValue) await set(target, newValue);
    else return fetchItems([target]);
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
