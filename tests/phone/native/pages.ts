import { comeToFront } from './modules/activity';
import { views } from './renderer/view';

/** The part of React's internal tree from which the navigation is read. */
type Fiber = { return: Fiber | null; memoizedProps?: { navigation?: Navigation } };
type Navigation = {
  navigate: (name: string, params?: object) => void;
  getParent: () => Navigation | undefined;
  getState: () => State;
};
type Route = { name: string; params?: { screen?: string }; state?: State };
type State = { index: number; routes: Route[] };

function navigation(): Navigation {
  for (const { handle } of views.values())
    for (let at = handle as Fiber | null; at; at = at.return) {
      let found = at.memoizedProps?.navigation;
      for (let outer = found; outer; outer = outer.getParent()) found = outer;
      if (found) return found;
    }
  throw new Error('The app shows no page');
}

/** Opens a page as the app's own code does, also with parameters that no link can bring. */
export function openPage(name: string, params?: object) {
  comeToFront();
  navigation().navigate(name, params);
}

/** The name of the page in front. A tab that isn't drawn yet is only named in its home's parameters. */
export function frontPage(): string | undefined {
  let route: Route | undefined;
  for (let state: State | undefined = navigation().getState(); state; state = route?.state)
    route = state.routes[state.index];
  return route?.params?.screen ?? route?.name;
}
