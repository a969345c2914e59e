import { tell } from '../app';
import { build, start, urlOf } from '../start';
import { now } from '../tasks';

let opened: string | undefined;

/** Whether the app is in front, or behind another one. */
let state: 'active' | 'background' = 'active';

export const isInFront = () => state === 'active';

/** AppStateModule.kt. */
export function setState(newest: typeof state) {
  state = newest;
  tell('appStateDidChange', { app_state: state });
}

export function comeToFront() {
  opened = undefined;
  if (!isInFront()) setState('active');
}

/** Shows the system or another app above this one, until it has answered. */
export async function askOutside<T>(ask: () => T | Promise<T>): Promise<T> {
  setState('background');
  try {
    return await ask();
  } finally {
    setState('active');
  }
}

/** DeviceEventManagerModule.kt: emitHardwareBackPressed, emitNewIntentReceived. */
export const pressBackKey = () => tell('hardwareBackPress', { timeStamp: now() });
export function openLink(path: string) {
  comeToFront();
  tell('url', { url: urlOf(path) });
}

/** The link that the app has opened in another app. */
export const lastLink = () => opened;
function openOther(url: string) {
  opened = url;
  setState('background');
  return true;
}

/** The link to the app's page in the system's settings. */
const SETTINGS = 'package:com.xiaohe.ordering';

const schemeOf = (url: string) => url.split(':')[0] ?? '';
/** Links for which the phone has an app. Alipay only takes those with its host. */
const APPS = ['http:', 'https:', 'tel:', 'alipays://platformapi/', 'rongcaihui:', 'weixin:'];
const hasApp = (url: string) => APPS.some((start) => url.startsWith(start));

export const activityModules = {
  AppState: {
    getConstants: () => ({ initialAppState: state }),
    getCurrentAppState: (done: (current: object) => void) => done({ app_state: state }),
    addListener() {},
    removeListeners() {},
  },

  DeviceEventManager: {
    /** Called when nothing inside the app has used the back key. */
    invokeDefaultBackPressHandler: () => setState('background'),
  },

  /** IntentModule.kt. */
  IntentAndroid: {
    getInitialURL: async () => (start.link ? urlOf(start.link) : null),
    /** Since Android 11 an app only finds other apps that its manifest names. */
    canOpenURL: async (url: string) => hasApp(url) && build.schemes.includes(schemeOf(url)),
    /** Opening a link works without the manifest. */
    async openURL(url: string) {
      if (!hasApp(url))
        throw new Error(`Could not open URL '${url}': No Activity found to handle Intent`);
      return openOther(url);
    },
    openSettings: async () => openOther(SETTINGS),
  },
};
