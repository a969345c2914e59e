import { DefaultTheme, NavigationContainer, type NavigationState } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Platform } from 'react-native';
import { settlePage } from '@/components/overlay/layers';
import { themes } from '@/components/theme';
import { INTERRUPTED_FORM } from '@/kernel/constants';
import { getEnvAsync } from '@/kernel/environment';
import { type AppNavigator, NavigationService } from '@/kernel/navigation';
import { routeState } from '@/kernel/routeState';
import { appStorage } from '@/kernel/storage';
import { prefetchAdvertisement } from '@/start/lib/advertisement';
import { supportPathRouter } from './intercept';
import { createLinking, screenOfAddress } from './linking';
import { Navigator } from './Navigator';
import { loadScreen } from './RouteScreen';
import { screens } from './screens';
import { getStartRoute, type StartRoute } from './startRoute';
import { getTumbler } from './tumbler';

const AFTER_FIRST_SCREEN = 5_000;

/** A screen that is still loading has the same background as all others. */
const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: themes.$colorBackground },
};

/** Puts the whole app together; null when a part of it that the start needs has failed. */
export async function renderRoot(): Promise<ReactElement | null> {
  // The calls of `getTumbler` run beside the steps below.
  const asked = getStartRoute();
  const tumbler = getTumbler(asked.then(opensHome));
  const [{ host, prefixes }, startRoute] = await Promise.all([getEnvAsync(), asked]);
  const linking = createLinking(prefixes, startRoute);
  fetchAhead(startRoute);

  const attach = (navigator: AppNavigator | null) => {
    NavigationService.setTopLevelNavigator(navigator);
    if (!navigator) return;
    supportPathRouter(host);
    tumbler.trigger('useNavigator', () => navigator);
  };
  let front: string | undefined;
  const follow = (state: NavigationState | undefined) => {
    const page = state?.routes[state.index];
    if (front && front !== page?.key) settlePage();
    front = page?.key;
    routeState.currentPage = page?.name ?? '';
    linking.openWaiting(state);
  };

  // biome-ignore lint/correctness/useHookAtTopLevel: the plugin host's setter, no hook
  tumbler.useApp(
    <NavigationContainer
      ref={attach}
      theme={theme}
      documentTitle={{ enabled: false }}
      linking={linking.options}
      // An inner tab that is asked for by its name alone is found inside its home mode.
      navigationInChildEnabled
      onReady={() => {
        follow(NavigationService.getRootState());
        goOn();
      }}
      onStateChange={follow}
      onUnhandledAction={() => {}}
    >
      <Navigator startRoute={startRoute} />
    </NavigationContainer>,
  );
  const root = await tumbler.render();
  // The advertisement is for the next start: phones make few calls at a time, and the first screen needs
  // them now.
  setTimeout(prefetchAdvertisement, AFTER_FIRST_SCREEN);
  return root;
}

/** In a browser the home shows its outline and its tabs before the platform has told who is logged in. */
const opensHome = (startRoute: StartRoute) =>
  Platform.OS === 'web' && startRoute === 'MainForBusiness' && !screenOfAddress();

/**
 * Opens the page of an interrupted form: a phone short of memory may have ended the app while somebody
 * took a photo for it.
 */
async function goOn() {
  if (!(await appStorage.get(INTERRUPTED_FORM))) return;
  const { reopenPage } = await import('@/components/form/interrupted');
  await reopenPage();
}

/** Loads the code of the first screen beside its data. In a browser the address names the screen. */
function fetchAhead(startRoute: StartRoute) {
  const { Privacy, HomeBusiness, TabSupplierBrandEngine } = screens;
  const first = { Privacy, MainForBusiness: HomeBusiness, MainForSupplier: TabSupplierBrandEngine };
  const linked = startRoute === 'Privacy' ? undefined : screenOfAddress();
  const loader = linked ? screens[linked] : first[startRoute];
  // The screen itself shows a failure.
  if (loader) loadScreen(loader).catch(() => {});
}
