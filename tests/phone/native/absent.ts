/**
 * Native modules, and functions of others, that the app asks for but doesn't need. Add a new name here if
 * real builds lack it. Otherwise write its answer beside the others.
 */
export const ABSENT = new Set([
  // React Native measures time without it.
  'NativePerformanceCxx',
  // Only used on iOS.
  'AccessibilityManager',
  'KeyboardObserver',
  'LinkingManager',
  'PlatformLocalStorage',
  'PlatformConstants.forceTouchAvailable',
  // Android can also take the animations one by one.
  'NativeAnimatedModule.queueAndExecuteBatchedOperations',
  // It reports changes without being asked.
  'RNCGeolocation.addListener',
  'RNCGeolocation.removeListeners',
  // For measurements, and for the storage of earlier versions.
  'FrameRateLogger',
  'RNC_AsyncSQLiteDBStorage',
  // Constants of its older camera, which nothing reads.
  'ExpoCamera.FlashMode',
  'ExpoCamera.Type',
  // Only in other kinds of Expo's apps, or in older ones.
  'EXDevLauncher',
  'ExpoGo',
  'ExponentConstants.name',
  'ExponentConstants.appOwnership',
  'ExpoModulesCoreJSLogger',
  'ExpoUpdates',
  'NativeModulesProxy',
  'NativeUnimoduleProxy',
  'ExpoObserve',
  // The app's own modules, which only the maker's builds have: see src/device.
  'AndroidChannelModule',
  'AndroidDeviceModule',
  'AndroidLocateModule',
  'AndroidMessageCacheModule',
  'AndroidNotifycationModule',
  'AndroidPackageModule',
  'AppInfoNoPromissModule',
  'CodeScanModule',
  'ImagePickerManagerLumo',
  'JVerificationModule',
  'JumpAnotherAppModule',
  'OVLocalData',
  'OVWXHelpModule',
  'PushEventManager',
  'RNAliPayBridgeModule',
  'RNTLPayBridgeModule',
  'RNUnionPayBridgeModule',
  'RNWeiXinBridgeModule',
  'RidediDedOvuRizEvudad',
  'SocialLoginModule',
  'SplashScreenModule',
]);
