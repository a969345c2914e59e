import { BackHandler } from 'react-native';
import { ask } from './ask';
import { nativeModule, onPhone, standInsAllowed } from './phone';

/** Ends the app at once. */
export function exitApp(): void {
  const ios = nativeModule<{ exitApp?(): void }>('OVLocalData');
  if (ios?.exitApp) ios.exitApp();
  else if (onPhone) BackHandler.exitApp();
  else if (standInsAllowed) reopenLater();
}

/** A page can't close itself: it says so, and starts the app again. */
async function reopenLater() {
  await ask({ title: '应用已退出', choices: [], cancel: '重新打开' });
  globalThis.location?.reload();
}
