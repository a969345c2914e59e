import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import {
  businessRouterConfig,
  featureRoutes,
  type HomeMode,
  type HomeModeParams,
  type ParamsFor,
  type ParamsOf,
  pathOf,
  type RouteName,
  supplierRoutes,
  tabSets,
} from './routes';

/** A link: a full address, or a path with its query. */
export type PathTarget = { path: string };
export type NavIntercept = (target: RouteName | PathTarget, params?: object) => boolean;
export type AppNavigator = NavigationContainerRef<ParamListBase>;

/** The second push of the same page within this time comes from a double tap. */
const DOUBLE_TAP_MS = 500;

let navigator: AppNavigator | null | undefined;
const followers = new Set<() => void>();
const tellFollowers = () => {
  for (const follower of [...followers]) follower();
};
let lastPush: { page: string; at: number } | undefined;
let intercept: NavIntercept = () => false;

/** The one way to navigate from code that holds no screen, and the usual way for screens too. */
export const NavigationService = {
  setTopLevelNavigator(container: AppNavigator | null | undefined) {
    navigator = container;
    lastPush = undefined;
    container?.addListener('state', tellFollowers);
  },

  /** Every `navigate` request asks the one intercept first; true means that it did the work. */
  setNavIntercept(newest: NavIntercept) {
    intercept = newest;
  },

  /**
   * Goes back to the route when it is in the stack already, else opens it. Parameters that are not given
   * anew stay; a `link` replaces all of them.
   */
  navigate<Name extends RouteName>(
    target: Name | PathTarget,
    ...[given, from]: [...ParamsFor<Name>, from?: 'link']
  ) {
    const params = given as object | undefined;
    if (intercept(target, params) || typeof target === 'object') return;
    dispatch(toRoute(target, params, from === 'link'));
  },

  push<Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) {
    const [page, at] = [pageOf(name, params), performance.now()];
    if (lastPush?.page === page && at - lastPush.at < DOUBLE_TAP_MS) return;
    lastPush = { page, at };
    dispatch(StackActions.push(name, params));
  },

  replace<Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) {
    dispatch(StackActions.replace(name, params));
  },

  /** Goes back to the route where it lies in the stack, else opens it in the place of this screen. */
  returnTo<Name extends RouteName>(name: Name, ...params: ParamsFor<Name>) {
    const isThere = navigator?.getRootState()?.routes.some((route) => route.name === name);
    NavigationService[isThere ? 'navigate' : 'replace'](name, ...params);
  },

  /** Opens the route and closes everything else. */
  reset<Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) {
    const target = navigator?.getRootState()?.key;
    dispatch({ ...CommonActions.reset({ index: 0, routes: [{ name, params }] }), target });
  },

  /** Closes the top screen. It takes no argument, so that it serves as a press handler. */
  pop() {
    dispatch(wayHome() ?? StackActions.pop());
  },

  goBack() {
    dispatch(wayHome() ?? CommonActions.goBack());
  },

  popToTop() {
    dispatch(StackActions.popToTop());
  },

  getRootState: () => navigator?.getRootState(),

  /**
   * The key of the page in front, or of its tab: compared after a wait, it tells whether the user is
   * still there.
   */
  getPageKey: (): string | undefined => navigator?.getCurrentRoute()?.key,

  /** Where the page with this key is by now: in front, out of sight but still open, or gone. */
  placeOf(key: string): 'front' | 'behind' | 'gone' {
    const state = navigator?.getRootState();
    if (holdsPage(state, key, true)) return 'front';
    return holdsPage(state, key, false) ? 'behind' : 'gone';
  },

  /** Calls back whenever a page has come or gone; returns how to stop. */
  follow(follower: () => void): () => void {
    followers.add(follower);
    return () => void followers.delete(follower);
  },

  getParams(): ParamsOf<RouteName> {
    return navigator?.getCurrentRoute()?.params as ParamsOf<RouteName>;
  },

  /** The innermost focused route: inside a home mode that is the tab. */
  getCurrentNav(): { name: RouteName; params: ParamsOf<RouteName> } | undefined {
    const route = navigator?.getCurrentRoute();
    return route && { name: route.name as RouteName, params: route.params as ParamsOf<RouteName> };
  },
};

type Routes = Partial<Pick<NavigationState, 'index'>> & {
  routes: readonly { key?: string; state?: Routes }[];
};

/** Looks into home modes, too; with `inFront` only at what is shown. */
function holdsPage(state: Routes | undefined, page: string, inFront: boolean): boolean {
  const { routes = [], index } = state ?? {};
  return routes.some(
    ({ key, state: inner }, at) =>
      (!inFront || at === index) && (key === page || holdsPage(inner, page, inFront)),
  );
}

/** Going back from a screen with none below it, as after a link, leads to the home of its mode. */
function wayHome(): NavigationAction | undefined {
  const [first, ...others] = NavigationService.getRootState()?.routes ?? [];
  const isAlone = first && !others.length && !(first.name in tabSets);
  return isAlone ? StackActions.replace(homeModeOf(first)) : undefined;
}

/** The home of the mode to which a page belongs. */
export function homeModeOf(page: { name: string; params?: object } | undefined) {
  // Suppliers see their goods on the shops' page, which gets `isFromVendor` then.
  const isSuppliers =
    page && (page.name in supplierRoutes || Object.hasOwn(page.params ?? {}, 'isFromVendor'));
  if (isSuppliers) return 'MainForSupplier';
  return page && page.name in featureRoutes.seller ? 'MainForSeller' : 'MainForBusiness';
}

/** The parameter that tells the records of a page apart: the ":itemId" of its path. */
const recordParams = new Map(
  Object.entries(businessRouterConfig).flatMap(([name, row]) => {
    const [, param] = /\/:(\w+)/.exec(pathOf(row)) ?? [];
    return param ? [[name, param]] : [];
  }),
);

/** The parameter that tells one customer's page from the next: a salesman opens the same page for many. */
const CUSTOMER = 'authId';

const idIn = (params: object | undefined, name: string | undefined) =>
  Object.entries(params ?? {}).find(([key]) => key === name)?.[1];

/** Links bring texts where the app's own pages pass numbers. */
const isSame = (one: object = {}, other: object = {}) =>
  Object.keys({ ...one, ...other }).every(
    (key) => String(idIn(one, key)) === String(idIn(other, key)),
  );

/**
 * The action that goes back to a route if it is in the stack with the same record and customer, and else
 * opens it.
 */
export function toRoute(name: string, params: object | undefined, isLink: boolean) {
  if (name in tabSets) return toHomeMode(name as HomeMode, params);
  const state = navigator?.getRootState();
  const record = recordParams.get(name);
  const isForCustomer = [{ name, params }, ...(state?.routes ?? [])].some(
    (route) => route.name === name && idIn(route.params, CUSTOMER) !== undefined,
  );
  if (!state || (!isLink && idIn(params, record) === undefined && !isForCustomer))
    return CommonActions.navigate(name, params, { pop: true, merge: true });

  const { routes } = state;
  const at = routes.findLastIndex(
    (route) =>
      route.name === name &&
      [record, CUSTOMER].every(
        (param) => String(idIn(route.params, param)) === String(idIn(params, param)),
      ),
  );
  const index = at < 0 ? routes.length : at;
  const open = routes[at];
  // A page may read its parameters only when it opens, so it begins anew if a link has other ones.
  const stays = open && (!isLink || isSame(open.params, params));
  const shown = {
    ...(stays ? open : { name }),
    params: isLink ? params : { ...open?.params, ...params },
  };
  return {
    ...CommonActions.reset({ ...state, index, routes: [...routes.slice(0, index), shown] }),
    target: state.key,
  };
}

/** A text that is the same for the same page. JSON leaves out functions, which are new with every tap. */
function pageOf(name: RouteName, params: unknown): string {
  try {
    return name + JSON.stringify(params);
  } catch {
    return name;
  }
}

/** Opens a home mode; instead of a tab that it lacks, its first one. */
function toHomeMode(name: HomeMode, params: HomeModeParams) {
  const tabs = Object.keys(tabSets[name]);
  const isUnknown = params?.screen !== undefined && !tabs.includes(params.screen);
  const known = isUnknown ? { ...params, screen: tabs[0] } : params;
  // Not merged: the parameters of an earlier tab are not for this one.
  return CommonActions.navigate(name, known, { pop: true });
}

function dispatch(action: NavigationAction) {
  const act = () => navigator?.isReady() && navigator.dispatch(action);
  // The first page may navigate while it is drawn, just before the navigator is ready.
  if (navigator && !navigator.isReady()) setTimeout(act);
  else act();
}
