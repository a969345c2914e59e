import { type HomeMode, type ScreenName, type TabRow, tabSets, wrappingOf } from '@/kernel/routes';
import { routeScreen } from './RouteScreen';
import { screens } from './screens';

/** The tabs of a home mode, ready to register. */
export const tabsOf = (mode: HomeMode) =>
  Object.entries<TabRow>(tabSets[mode]).map(([name, row]) => ({
    name,
    title: row.title,
    icons: row.icons,
    component: routeScreen(screens[name as ScreenName], wrappingOf(row)),
  }));
