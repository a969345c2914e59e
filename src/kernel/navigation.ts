import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import {
  type HomeMode,
  type HomeModeParams,
  type ParamsOf,
  type RouteName,
  tabSets,
} from './routes';

/** A link: a full address, or a path with its query. */
export type PathTarget = { path: string };
export type NavIntercept = (target: RouteName | PathTarget, params?: object) => boolean;
export type AppNavigator = NavigationContainerRef<ParamListBase>;

/** The same screen again so soon is the second half of a double tap. */
const DOUBLE_TAP_MS = 500;

let navigator: AppNavigator | null | undefined;
let lastPush: { name: RouteName; at: number } | undefined;
let intercept: NavIntercept = () => false;

/** The one way to navigate from code that holds no screen, and the usual way for screens too. */
export const NavigationService = {
  setTopLevelNavigator(container: AppNavigator | null | undefined) {
    navigator = container;
  },

  /** Every `navigate` request asks the one intercept first; true means that it did the work. */
  setNavIntercept(newest: NavIntercept) {
    intercept = newest;
  },

  /** Goes back to the route when it is in the stack already, else opens it. */
  navigate<Name extends RouteName>(target: Name | PathTarget, params?: ParamsOf<Name>) {
    if (intercept(target, params) || typeof target === 'object') return;
    if (target in tabSets) dispatch(toHomeMode(target as HomeMode, params as HomeModeParams));
    else dispatch(CommonActions.navigate(target, params, { pop: true, merge: true }));
  },

  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>) {
    const at = performance.now();
    if (lastPush?.name === name && at - lastPush.at < DOUBLE_TAP_MS) return;
    lastPush = { name, at };
    dispatch(StackActions.push(name, params));
  },

  replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>) {
    dispatch(StackActions.replace(name, params));
  },

  /** Leaves the route as the only one. */
  reset(name: RouteName) {
    const target = navigator?.getRootState()?.key;
    dispatch({ ...CommonActions.reset({ index: 0, routes: [{ name }] }), target });
  },

  /** Closes the top screen. It takes no argument, so that it serves as a press handler. */
  pop() {
    dispatch(isAlone() ? toHome : StackActions.pop());
  },

  goBack() {
    dispatch(isAlone() ? toHome : CommonActions.goBack());
  },

  popToTop() {
    dispatch(StackActions.popToTop());
  },

  getRootState: () => navigator?.getRootState(),

  getParams(): ParamsOf<RouteName> {
    return navigator?.getCurrentRoute()?.params as ParamsOf<RouteName>;
  },

  /** The innermost focused route: inside a home mode that is the tab. */
  getCurrentNav(): { name: RouteName; params: ParamsOf<RouteName> } | undefined {
    const route = navigator?.getCurrentRoute();
    return route && { name: route.name as RouteName, params: route.params as ParamsOf<RouteName> };
  },
};

const toHome = StackActions.replace('MainForBusiness');

/** A screen that a link opened, with nothing beneath, gives way to the home page. */
function isAlone(): boolean {
  const [first, ...others] = NavigationService.getRootState()?.routes ?? [];
  return !!first && others.length === 0 && !(first.name in tabSets);
}

/** A tab that the mode does not have stands for its first one. */
function toHomeMode(name: HomeMode, params: HomeModeParams) {
  const tabs = Object.keys(tabSets[name]);
  const isUnknown = params?.screen !== undefined && !tabs.includes(params.screen);
  const known = isUnknown ? { ...params, screen: tabs[0] } : params;
  // Not merged: the parameters of an earlier tab are not for this one.
  return CommonActions.navigate(name, known, { pop: true });
}

function dispatch(action: NavigationAction) {
  if (navigator?.isReady()) navigator.dispatch(action);
}
