import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { ParamsOf, RouteName } from './routes';

/** A link: a full address, or a path with its query. */
export type PathTarget = { path: string };
export type NavIntercept = (target: RouteName | PathTarget, params?: object) => boolean;
export type AppNavigator = NavigationContainerRef<ParamListBase>;

let navigator: AppNavigator | null | undefined;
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
    // A home mode must not hand the parameters of an earlier tab to this one.
    const merge = !target.startsWith('MainFor');
    dispatch(CommonActions.navigate({ name: target, params, pop: true, merge }));
  },

  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>) {
    dispatch(StackActions.push(name, params));
  },

  replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>) {
    dispatch(StackActions.replace(name, params));
  },

  /** Closes the top screen. It takes no argument, so that it serves as a press handler. */
  pop() {
    dispatch(StackActions.pop());
  },

  goBack() {
    dispatch(CommonActions.goBack());
  },

  popToTop() {
    dispatch(StackActions.popToTop());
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

function dispatch(action: NavigationAction) {
  if (navigator?.isReady()) navigator.dispatch(action);
}
