import { NativeAnimatedModule } from '../animated';
import { answersOf } from '../answers';
import { appModules } from '../app';
import { domModules } from '../renderer/manager';
import { taskModules } from '../tasks';
import { activityModules } from './activity';
import { DialogManagerAndroid } from './dialogs';
import { ImageMarker, RNViewShot } from './drawing';
import { networkModules } from './network';
import { PermissionsAndroid } from './permissions';
import { phoneModules } from './phone';
import { RNCGeolocation } from './position';
import { RNCAsyncStorage } from './storage';

const modules: Record<string, object> = {
  ...activityModules,
  ...appModules,
  ...domModules,
  ...networkModules,
  ...phoneModules,
  ...taskModules,
  DialogManagerAndroid,
  ImageMarker,
  NativeAnimatedModule,
  PermissionsAndroid,
  RNCAsyncStorage,
  RNCGeolocation,
  RNViewShot,
  /** The app loads its pictures with expo-image instead. ImageLoaderModule.kt. */
  ImageLoader: {},
  /** Knows no flag, so that React Native uses its default for each. */
  NativeReactNativeFeatureFlagsCxx: new Proxy({}, { has: () => true }),
  /** react-native-gesture-handler: the tests don't swipe. */
  RNGestureHandlerModule: {
    install: () => true,
    flushOperations() {},
    createGestureHandler() {},
    attachGestureHandler() {},
    updateGestureHandler() {},
    dropGestureHandler() {},
  },
  /** Has no functions for JavaScript. ScreensModule.kt of react-native-screens. */
  RNSModule: {},
  /** RNCWebViewModule.java. */
  RNCWebViewModule: { isFileUploadSupported: async () => true },
};

/** TurboModuleBinding.cpp: getModule. */
export const nativeModuleProxy = answersOf('modules', modules);
