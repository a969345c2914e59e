/*
 * Lays out the root stack: tables of routes become pairs of name and component, the three home
 * modes are put among them, and Navigator registers each entry as a screen. The start routes join
 * only on native platforms, so startRoute has to name an entry that exists on the platform at
 * hand.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { isNative } from '@/kernel/platform';
import {
  authRoutes,
  businessRouterConfig,
  developerRoutes,
  type RouteRow,
  type ScreenName,
  startRoutes,
  wrappingOf,
} from '@/kernel/routes';
import { MainForBusiness } from './MainForBusiness';
import { MainForSeller } from './MainForSeller';
import { MainForSupplier } from './MainForSupplier';
import { routeScreen } from './RouteScreen';
import { screens } from './screens';
import type { StartRoute } from './startRoute';

const Stack = createStackNavigator();

/**
 * Where screens has no loader for a name, routeScreen returns its page for unknown addresses.
 */
const screensOf = (rows: Record<string, RouteRow>) =>
  Object.entries(rows).map(([name, row]) => ({
    name,
    component: routeScreen(screens[name as ScreenName], wrappingOf(row)),
  }));

/**
 * Put on UserAuth and Cashier, so that a swipe does not close them.
 */
const withoutSwipe = { gestureEnabled: false };

/** What lies in the root stack. */
export const rootScreens = [
  ...(isNative ? screensOf(startRoutes) : []),
  { name: 'MainForBusiness', component: MainForBusiness },
  { name: 'MainForSeller', component: MainForSeller },
  { name: 'MainForSupplier', component: MainForSupplier },
  ...screensOf({ UserAuth: '', Cashier: '' }).map((row) => ({ ...row, options: withoutSwipe })),
  ...[businessRouterConfig, authRoutes, developerRoutes].flatMap(screensOf),
];

/** Each screen draws its own header and slides in from the right. */
export function Navigator({ startRoute }: { startRoute: StartRoute }) {
  return (
    <Stack.Navigator
      initialRouteName={startRoute}
      screenOptions={{ headerShown: false, animation: 'slide_from_right', cardStyle: { flex: 1 } }}
    >
      {rootScreens.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
    </Stack.Navigator>
  );
}
