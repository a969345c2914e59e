import { registerRootComponent } from 'expo';
import { AppRegistry, Platform } from 'react-native';
import { notifier } from '@/components/overlay/notifier';
import { watchPage } from '@/device/pageLife';
import { wakeStandIns } from '@/device/standIns';
import { getAgreePrivacy } from '@/domain/links/push';
import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { registerNotifier } from '@/kernel/notify';
import { initNetWork } from '@/kernel/requestSetup';
import { within } from '@/kernel/utils';
import { App, startAhead } from './App';
import { watchLinkKeys } from './linkKeys';
import { OneKeyExtendsView } from './OneKeyExtendsView';
import { setTextDefaults } from './textDefaults';

/** Runs once, when the process starts. */
export function start() {
  watchPage();
  wakeStandIns();
  registerNotifier(notifier);
  setTextDefaults();
  watchLinkKeys();
  getAgreePrivacy();
  initNetWork();
  initCommonDataConfigWithChannel(3, 'qrcode');
  const ahead = startAhead();
  AppRegistry.registerComponent('ZorvaMobile', () => App);
  AppRegistry.registerComponent('OneKeyExtendsView', () => OneKeyExtendsView);
  // For the browser, which draws it at once, and for hosts that ask for the main component.
  const register = () => registerRootComponent(App);
  if (Platform.OS === 'web') within(PATIENCE, ahead).then(register, register);
  else register();
}

/** How long a browser waits for the root. Its page shows a cover already, and mostly needs no second one. */
const PATIENCE = 300;
