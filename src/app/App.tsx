import { type ReactElement, useEffect, useState } from 'react';
import { AppState, StatusBar, View } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { Boundary } from '@/components/page/Boundary';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { ReloadNotice } from '@/components/page/NoNetwork';
import { watchNetwork } from '@/device/network';
import { splashScreen } from '@/device/splash';
import { setAppState } from '@/domain/links/push';
import { initJVerificationSdk } from '@/domain/session/oneKeyLogin';
import { openAppSettings } from '@/kernel/appInfo';
import { AGREE_PRIVACY } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { NetInfoProvider, netState } from '@/kernel/netInfo';
import { isIOS, isNative } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';
import { renderRoot } from './root';
import { TAB_BAR_HEIGHT } from './TabBar';

type Root = ReactElement | 'failed';

const prepareRoot = async (): Promise<Root> => (await renderRoot().catch(() => null)) ?? 'failed';
/**
 * The first root, from the start of its building until it is used. A later start in the same process
 * builds its own.
 */
let ahead: { coming: Promise<Root>; root?: Root } | undefined;

/** Builds the first root before its cover is drawn. */
export async function startAhead() {
  const own: typeof ahead = { coming: prepareRoot() };
  ahead = own;
  own.root = await own.coming;
}

/** The first root, if it is ready before its cover is drawn. */
function takeReady() {
  const root = ahead?.root;
  if (root) ahead = undefined;
  return root;
}

/** The root component. It lives as long as the process. */
export function App() {
  const [root, setRoot] = useState(takeReady);
  const [isConnected, setConnected] = useState(true);

  async function start() {
    setRoot(undefined);
    const coming = ahead?.coming ?? prepareRoot();
    ahead = undefined;
    setRoot(await coming);
    closeSplash();
  }

  useEffect(() => {
    // The status bar begins with light signs, which can't be read on our headers.
    StatusBar.setBarStyle('dark-content');
    netState.isNetConnected = true;
    if (root) closeSplash();
    else start();
    startOneKeyLogin();
    const state = AppState.addEventListener('change', setAppState);
    const network = deviceEvents.addListener('androidNetworkStatusDidChange', (status) => {
      setConnected(status.isConnected);
      tellNetwork(status.isConnected);
    });
    if (isNative) watchNetwork();
    return () => {
      state.remove();
      network.remove();
    };
  }, []);

  return (
    <NetInfoProvider isConnected={isConnected}>
      <Boundary onRetry={start} fallback={failure}>
        {root === 'failed' ? failure(start) : (root ?? <StartCover />)}
      </Boundary>
    </NetInfoProvider>
  );
}

function closeSplash() {
  if (isIOS) splashScreen?.closeScreen();
}

const failure = (retry: () => void) => <ReloadNotice title="应用加载失败" onReload={retry} />;

/** Leaves out the tab bar, so that the loading picture stands where the first screen will show it. */
const StartCover = () => (
  <View style={{ flex: 1, marginBottom: TAB_BAR_HEIGHT }}>
    <LoadingOverlay loading />
  </View>
);

async function startOneKeyLogin() {
  if (isNative && Number(await appStorage.get(AGREE_PRIVACY)) === 1) initJVerificationSdk();
}

let warning: ReturnType<typeof KitModal.alert> | undefined;

/** Shows one warning while the network is lost, and closes it when it is back. */
function tellNetwork(isConnected: boolean) {
  warning?.close();
  if (isConnected) return;
  const buttons = [{ text: '取消' }, { text: '设置', onPress: openAppSettings }];
  warning = KitModal.alert('提示', '请检查您的网络设置', buttons, { page: null });
}
