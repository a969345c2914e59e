/**
 * Tests of screens and services run against a platform of their own:
 *
 *   const platform = await startPlatform('certified shop');    // who is logged in; 'guest': nobody
 *   platform.switches.failing['/api/user/files/upload'] = 500;  // upset it
 *
 *   await openScreen('ForgetPassword', { mobile: '13800000001' }); // a route, as in the app
 *   expect(await screen.findByText('修改密码')).toBeTruthy();
 *   expect(currentRoute()?.name).toBe('ForgetPassword');
 *   await openScreen('UserCenterV2');                           // a tab, with its bar
 *   await openLink('/items/100101?operatorId=1001');            // what a link from outside opens
 *
 *   await renderInApp(<GoodsCard item={item} />);               // a part, with the app's providers
 *
 * `platform.state` is the platform's whole memory, free to read and to change; `platform.log`
 * holds the calls that came in. The session lasts to the end of the test, as a phone's cookies
 * would keep it. A test that draws nothing imports `startPlatform` from its own file, which
 * spares it the whole app. Routes that have no screen yet, and home modes aside, show their name.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { supportPathRouter } from '@/app/intercept';
import { rootScreens } from '@/app/Navigator';
import { resolveLink } from '@/app/routeLinks';
import { getTumbler } from '@/app/tumbler';
import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { getEnvAsync } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { type ParamsFor, type ScreenName, tabSets } from '@/kernel/routes';

export { startPlatform } from './startPlatform';

const Stack = createStackNavigator();

/** Opens a tab in its home mode, and any other route on top of the business home, as in the app. */
export async function openScreen<Name extends ScreenName>(
  name: Name,
  ...[params]: ParamsFor<Name>
) {
  const mode = homeModes.find((home) => name in tabSets[home]);
  const routes = mode
    ? [{ name: mode, params: { screen: name, params } }]
    : [{ name: 'MainForBusiness' }, { name, params }];
  supportPathRouter((await getEnvAsync()).host);
  return renderInApp(
    <NavigationContainer
      ref={NavigationService.setTopLevelNavigator}
      initialState={{ routes }}
      onUnhandledAction={() => {}}
    >
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {rootScreens.map((screen) => {
          const isAside = screen.name !== mode && homeModes.some((home) => home === screen.name);
          return (
            <Stack.Screen key={screen.name} {...screen} {...(isAside && { component: Named })} />
          );
        })}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

/** Opens what a link from outside opens. */
export async function openLink(link: string) {
  const { name, params } = resolveLink(link) ?? {};
  if (!name) throw new Error(`opens nothing: ${link}`);
  return openScreen(name as ScreenName, params as never);
}

const homeModes = ['MainForBusiness', 'MainForSeller', 'MainForSupplier'] as const;

/** Replaces home modes that the test hasn't opened, which would else make calls and show pop-ups. */
const Named = ({ route }: { route: { name: string } }) => <Text>{route.name}</Text>;

export const currentRoute = () => NavigationService.getCurrentNav();

/** Draws a part of the app with all providers of the app's root. */
export async function renderInApp(part: ReactNode) {
  initCommonDataConfigWithChannel(3, 'qrcode');
  const root = await getTumbler().useApp(part).render();
  if (!root) throw new Error('a plugin of the root failed');
  const view = render(root);
  // Lets effects that run after the first drawing end before the test goes on.
  await act(async () => {});
  return view;
}
