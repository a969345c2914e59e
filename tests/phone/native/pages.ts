import { comeToFront } from './modules/activity';
import { views } from './renderer/view';

/** What React and React Navigation know of a view. */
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

/** Opens a page as the app's own code does, with records that no link has room for. */
export function openPage(name: string, params?: object) {
  comeToFront();
  navigation().navigate(name, params);
}

/** The name of the page in front. Of a tab that has just come its home knows no more than was asked for. */
export function frontPage(): string | undefined {
  let route: Route | undefined;
  for (let state: State | undefined = navigation().getState(); state; state = route?.state)
    route = state.routes[state.index];
  return route?.params?.screen ?? route?.name;
}
