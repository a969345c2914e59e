import {
  type ComponentType,
  type ReactNode,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import type { AppNavigator } from './navigation';
import { nextChance } from './nextChance';
import type { RequestError } from './request';
import {
  commonDataConfig,
  fetchItem,
  getConfig,
  getInitialData,
  type Items,
  matchRouterName,
} from './storeConfig';
import type { CommonItems, ItemName } from './storeItems';
import type { Plugin } from './tumbler';
import { within } from './utils';

export type Refresh = {
  /** Sets an item, but fetches it where the value is falsy: `store.set` takes every value. */
  <Name extends ItemName>(name: Name, value: CommonItems[Name] | undefined): Promise<Items[]>;
  /**
   * Fetches items side by side. Those whose request still runs are left out, also of the
   * result: one {name: value} for each item fetched, in order.
   */
  (names: ItemName | readonly ItemName[]): Promise<Items[]>;
};

export type CommonData = Items & {
  /** True while a refresh runs; of several at once, the first that ends sets it to false. */
  loading?: boolean;
  /** Items whose request is running. */
  targetLoadings?: Partial<Record<ItemName, boolean>>;
  /** For screens that read the whole store; all others use `store`. */
  refresh: Refresh;
};

let data: CommonData = { refresh };
const listeners = new Set<() => void>();
/** The newest request of an item. What an older one brings no longer counts. */
const running = new Map<ItemName, Promise<boolean>>();
/** Items that the server has told, or that were set: anything else is a guess. */
const known = new Set<ItemName>();
/** How often the request for an item that every screen needs has failed. */
const attempts = new Map<ItemName, number>();
/** Stands for one start of the store; undefined once the app's root is gone. */
let life: object | undefined;

function apply(changes: Partial<CommonData>) {
  data = { ...data, ...changes };
  for (const listener of [...listeners]) listener();
}

const loadingOf = (name: ItemName, isLoading: boolean) => ({
  targetLoadings: { ...data.targetLoadings, [name]: isLoading },
});

function keep(name: ItemName, value: unknown) {
  if (getConfig(name)?.cache) commonDataConfig.cacheItem(name, value);
}

function begin(items: Items) {
  life = {};
  for (const past of [running, known, attempts]) past.clear();
  for (const name of Object.keys(items)) known.add(name as ItemName);
  data = { ...items, loading: false, refresh };
  apply({});
}

/**
 * What the whole app shares, for code outside the components. The process has one store; while
 * a screen draws it reads through `useCommonData`.
 */
export const store = {
  get: <Name extends ItemName>(name: Name): CommonItems[Name] | undefined => data[name] as never,

  /** Sets an item. The answer to an earlier request no longer replaces it. */
  set<Name extends ItemName>(name: Name, value: CommonItems[Name] | undefined): void {
    const isLoading = running.delete(name);
    known.add(name);
    keep(name, value);
    apply({ [name]: value, ...(isLoading && loadingOf(name, false)) });
  },

  /**
   * Asks the server anew. A failed request leaves the record that was there: it never rejects,
   * but resolves with false.
   */
  reload(name: ItemName): Promise<boolean> {
    const item = getConfig(name);
    if (!item?.url && !item?.load) return Promise.resolve(known.has(name));
    const asked: Promise<boolean> = fetchItem(item).then(
      (value) => take(name, asked, value, true),
      (error: RequestError) => {
        // Without a login there is no record: the former user's goes.
        const isAnswer = error.status === 401;
        const former = isAnswer ? undefined : data[name];
        return take(name, asked, former ?? item.onError?.(error), isAnswer);
      },
    );
    running.set(name, asked);
    apply(loadingOf(name, true));
    return asked;
  },

  /** False while an item is not there, or only stands in for an answer that never came. */
  isKnown: (name: ItemName): boolean => known.has(name),

  /** Resolves with the item; loads it first where it isn't known. */
  async know<Name extends ItemName>(name: Name): Promise<CommonItems[Name] | undefined> {
    if (!known.has(name)) await (running.get(name) ?? store.reload(name));
    return store.get(name);
  },

  /** Removes the items of the session that ends; screens that need one load it again. */
  forgetSession(): void {
    const rest = { ...data };
    for (const { name, perSession } of commonDataConfig.items) {
      if (!perSession) continue;
      running.delete(name as ItemName);
      known.delete(name as ItemName);
      delete rest[name as ItemName];
      keep(name as ItemName, undefined);
    }
    data = rest;
    apply({});
  },
};

/** Takes an answer into the store. If a newer request runs, callers wait for that one instead. */
function take(
  name: ItemName,
  asked: Promise<boolean>,
  value: unknown,
  isAnswer: boolean,
): boolean | Promise<boolean> {
  if (running.get(name) !== asked) return running.get(name) ?? known.has(name);
  running.delete(name);
  if (isAnswer) {
    known.add(name);
    attempts.delete(name);
    keep(name, value);
  } else if (!known.has(name)) {
    askLater(name);
  }
  const isThere = isAnswer || value !== undefined;
  apply({ ...(isThere && { [name]: value }), ...loadingOf(name, false) });
  return isAnswer;
}

/** Repeats a failed request for an item that every screen needs, until the platform answers. */
async function askLater(name: ItemName) {
  const item = getConfig(name);
  const own = life;
  if (!own || !item || !matchRouterName(item)) return;
  const attempt = attempts.get(name) ?? 0;
  attempts.set(name, attempt + 1);
  await nextChance(attempt);
  // A newer request may run, or have brought it.
  const isDue = attempts.get(name) === attempt + 1 && !running.has(name);
  if (isDue && own === life) store.reload(name);
}

async function refresh(target: ItemName | readonly ItemName[], value?: unknown): Promise<Items[]> {
  if (typeof target === 'string' && value) {
    store.set(target, value as never);
    return [];
  }
  apply({ loading: true });
  const names = [target].flat() as ItemName[];
  const fetched = names.filter((name) => !running.has(name));
  await Promise.all(fetched.map(store.reload));
  apply({ loading: false });
  return fetched.map((name) => ({ [name]: data[name] }));
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};
const everything = (all: CommonData) => all;

/**
 * What screens share: the items, and `refresh` to change them. With a selector the reader
 * draws again only when what it selects has changed.
 */
export function useCommonData(): CommonData;
export function useCommonData<T>(selector: (data: CommonData) => T): T;
export function useCommonData(selector: (data: CommonData) => unknown = everything) {
  const getSelected = () => selector(data);
  return useSyncExternalStore(subscribe, getSelected, getSelected);
}

/** Hands the store to a class screen as the property `common`. */
export function withCommonData<P extends { common: CommonData }>(Inner: ComponentType<P>) {
  return function WithCommonData(props: Omit<P, 'common'>) {
    return <Inner {...(props as P)} common={useCommonData()} />;
  };
}

/** Begins the store with the given items, where it has not begun yet. */
export function Container({
  initialState,
  children,
}: {
  initialState?: Items;
  children?: ReactNode;
}) {
  useState(() => initialState && begin(initialState));
  return children;
}

type ShellProps = { navigator?: AppNavigator; children?: ReactNode };

/** Fetches the items that a route needs and that the server has not told yet. */
function RouteDataLoader({ navigator, children }: ShellProps) {
  useEffect(() => {
    const own = life;
    return () => {
      if (own === life) life = undefined;
    };
  }, []);
  useEffect(
    () =>
      navigator?.addListener('state', ({ data: event }) => {
        const route = focusedRoute(event.state);
        const missing = commonDataConfig.items
          .filter((item) => matchRouterName(item, route) && !store.isKnown(item.name as ItemName))
          .map((item) => item.name as ItemName);
        if (missing.length) refresh(missing);
      }),
    [navigator],
  );
  return children;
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

/** The first screen waits for its data no longer than this, then shows without. */
const START_TIME_LIMIT = 1_500;

/**
 * Begins the store anew. The root waits a short time for what the first screen needs, but not if that
 * screen has something to show meanwhile (`isPatient`).
 */
export async function commonDataPlugin(
  state: Items = {},
  withNavigator = true,
  isPatient: Promise<boolean> = Promise.resolve(false),
): Promise<Plugin> {
  begin({});
  const first = commonDataConfig.items.filter((item) => item.url && matchRouterName(item));
  const fetched = Promise.all(first.map(({ name }) => store.reload(name as ItemName)));
  const given = { ...(await getInitialData()), ...state };
  for (const [name, value] of Object.entries(given))
    if (!(name in data)) store.set(name as ItemName, value as never);
  if (!(await isPatient)) await within(START_TIME_LIMIT, fetched).catch(() => {});
  if (!withNavigator) return { component: Container };
  return {
    component: RouteDataLoader,
    subscribes: { useNavigator: (navigator: AppNavigator) => ({ navigator }) },
  };
}
