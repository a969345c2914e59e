import {
  findFocusedRoute,
  type LinkingOptions,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { Platform } from 'react-native';
import { toRoute } from '@/kernel/navigation';
import type { ScreenName } from '@/kernel/routes';
import { lacksOperator, openTarget } from './intercept';
import { addressOf, type LinkTarget, resolveBrowserAddress, resolveLink } from './routeLinks';
import type { StartRoute } from './startRoute';

type State = PartialState<NavigationState>;

/** The screen that a browser's address names. */
export function screenOfAddress(): ScreenName | undefined {
  if (Platform.OS !== 'web') return undefined;
  const { pathname, search } = globalThis.location;
  const target = resolveBrowserAddress(pathname + search);
  return (target?.params?.screen ?? target?.name) as ScreenName | undefined;
}

/** Connects links from outside, and the browser's address, with the screens. */
export function createLinking(prefixes: string[], startRoute: StartRoute) {
  const resolve = Platform.OS === 'web' ? resolveBrowserAddress : resolveLink;
  let isConsentDue = startRoute === 'Privacy';
  /** A link that came before the privacy consent: it opens after it. */
  let waiting: (LinkTarget & { path: string }) | undefined;

  const options: LinkingOptions<ParamListBase> = {
    prefixes,
    getStateFromPath(path) {
      const target = resolve(path);
      if (!target) return undefined;
      if (isConsentDue) waiting = { ...target, path };
      else if (lacksOperator(target)) void openTarget(target);
      else return { routes: [target] };
      return undefined;
    },
    getPathFromState(state) {
      if (isConsentDue) return waiting?.path ?? '/';
      return addressOf(findFocusedRoute(state as State) as LinkTarget);
    },
    getActionFromState({ routes: [target] }) {
      return target && toRoute(target.name, target.params, true);
    },
  };

  return {
    options,
    /** To be called on every change of the screens. */
    openWaiting(state: NavigationState | undefined) {
      if (!isConsentDue || !state || state.routes.some(({ name }) => name === 'Privacy')) return;
      isConsentDue = false;
      if (!waiting) return;
      const target = waiting;
      // The browser's history takes one change at a time: else its way back leads to the consent.
      setTimeout(() => openTarget(target));
    },
  };
}
