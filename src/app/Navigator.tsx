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
import { useRecovery } from './useRecovery';

const Stack = createStackNavigator();

const screensOf = (rows: Record<string, RouteRow>) =>
  Object.entries(rows).map(([name, row]) => ({
    name,
    component: routeScreen(screens[name as ScreenName], wrappingOf(row)),
  }));

const start = isNative ? screensOf(startRoutes) : [];
const pushed = [businessRouterConfig, authRoutes, developerRoutes].flatMap(screensOf);
const withoutSwipe = [
  { name: 'UserAuth', component: routeScreen(screens.UserAuth, 'page') },
  { name: 'Cashier', component: routeScreen(screens.Cashier, 'page') },
];

/** The root stack. Each screen draws its own header and slides in from the right. */
export function Navigator({ startRoute }: { startRoute: StartRoute }) {
  useRecovery();
  return (
    <Stack.Navigator
      initialRouteName={startRoute}
      screenOptions={{ headerShown: false, animation: 'slide_from_right', cardStyle: { flex: 1 } }}
    >
      {start.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
      <Stack.Screen name="MainForBusiness" component={MainForBusiness} />
      <Stack.Screen name="MainForSeller" component={MainForSeller} />
      <Stack.Screen name="MainForSupplier" component={MainForSupplier} />
      {withoutSwipe.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} options={{ gestureEnabled: false }} />
      ))}
      {pushed.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
    </Stack.Navigator>
  );
}
