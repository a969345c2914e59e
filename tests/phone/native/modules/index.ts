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
  /** ImageLoaderModule.kt; the app loads its pictures with expo-image. */
  ImageLoader: {},
  /** Any switch may be asked for: where it says nothing, React Native takes what it usually does. */
  NativeReactNativeFeatureFlagsCxx: new Proxy({}, { has: () => true }),
  /** react-native-gesture-handler: nobody swipes here. */
  RNGestureHandlerModule: {
    install: () => true,
    flushOperations() {},
    createGestureHandler() {},
    attachGestureHandler() {},
    updateGestureHandler() {},
    dropGestureHandler() {},
  },
  /** ScreensModule.kt of react-native-screens has nothing for scripts. */
  RNSModule: {},
  /** RNCWebViewModule.java. */
  RNCWebViewModule: { isFileUploadSupported: async () => true },
};

/** TurboModuleBinding.cpp: getModule. */
export const nativeModuleProxy = answersOf('modules', modules);
