import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { renderInApp, startPlatform } from '../../tests/support/platform';
import { MainForBusiness } from './MainForBusiness';

const Stack = createStackNavigator();
const Named = ({ route }: { route: { name: string; params?: object } }) => (
  <Text>{`${route.name} ${JSON.stringify(route.params)}`}</Text>
);

async function openHome() {
  await renderInApp(
    <NavigationContainer ref={NavigationService.setTopLevelNavigator}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="MainForBusiness" component={MainForBusiness} />
        <Stack.Screen name="Login" component={Named} />
        <Stack.Screen name="UserAuth" component={Named} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const tap = (title: string) => fireEvent.press(screen.getByRole('tab', { name: title }));
const current = () => NavigationService.getCurrentNav();

test.each([
  ['guest', '我的', 'Login', 'UserCenterV2'],
  ['new shop', '分类', 'UserAuth', 'GoodsSource'],
  ['certified shop', '进货', 'TabCartV2', 'TabCartV2'],
  ['salesman', '分类', 'GoodsSource', 'GoodsSource'],
] as const)('%s taps %s: %s opens', async (seed, title, route, tapped) => {
  await startPlatform(seed);
  await openHome();
  tap(title);
  // Decided at once: the tab never shows in between.
  expect(current()?.name).toBe(route);
  if (route === 'UserAuth') expect(current()?.params).toEqual({ param: '{"model":"create"}' });
  await waitFor(async () =>
    expect(await appStorage.get('loginFrom')).toBe(JSON.stringify({ routeName: tapped })),
  );
});
