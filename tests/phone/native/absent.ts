/**
 * Native modules that the app looks for and does without, and what it looks for in others. A new name
 * belongs here if builds lack it, else its answer belongs beside the others.
 */
export const ABSENT = new Set([
  // React Native reckons times by itself where it has no native help.
  'NativePerformanceCxx',
  // On iOS they do the work.
  'AccessibilityManager',
  'KeyboardObserver',
  'LinkingManager',
  'PlatformLocalStorage',
  'PlatformConstants.forceTouchAvailable',
  // Android takes what is to be animated in one list, but also piece by piece.
  'NativeAnimatedModule.queueAndExecuteBatchedOperations',
  // It tells of changes without being asked.
  'RNCGeolocation.addListener',
  'RNCGeolocation.removeListeners',
  // For measuring, and for storage as it once was.
  'FrameRateLogger',
  'RNC_AsyncSQLiteDBStorage',
  // Left from its older camera, and read by nobody.
  'ExpoCamera.FlashMode',
  'ExpoCamera.Type',
  // Of older and other kinds of Expo's apps.
  'EXDevLauncher',
  'ExpoGo',
  'ExponentConstants.name',
  'ExponentConstants.appOwnership',
  'ExpoModulesCoreJSLogger',
  'ExpoUpdates',
  'NativeModulesProxy',
  'NativeUnimoduleProxy',
  'ExpoObserve',
  // The app's own, which come with the builds of its makers: see src/device.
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
