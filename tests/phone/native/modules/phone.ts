import { device } from '../device';

const { width, height, scale, fontScale, insets, system } = device;
const constants = <T extends object>(values: T) => ({ getConstants: () => values });

const pixels = {
  width: width * scale,
  height: height * scale,
  scale,
  fontScale,
  densityDpi: scale * 160,
};

/** What the phone is, and how its owner has set it. */
export const phoneModules = {
  /** AndroidInfoModule.kt. */
  PlatformConstants: constants({
    Version: system.version,
    Release: system.release,
    Model: system.model,
    Brand: system.maker,
    Manufacturer: system.maker,
    isTesting: false,
    reactNativeVersion: {},
    uiMode: 'normal',
  }),
  /** DeviceInfoModule.kt: with windows that reach below the bars, both are the same. */
  DeviceInfo: constants({
    Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    isEdgeToEdge: true,
  }),
  /** StatusBarModule.kt. The script asks for its height before there is a window that knows it. */
  StatusBarManager: {
    ...constants({ HEIGHT: 0, DEFAULT_BACKGROUND_COLOR: 'black' }),
    setStyle() {},
    setHidden() {},
  },
  /** SafeAreaContextModule.kt of react-native-safe-area-context. */
  RNCSafeAreaContext: constants({
    initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } },
  }),
  /** AppearanceModule.kt. */
  Appearance: { getColorScheme: () => 'light', addListener() {}, removeListeners() {} },
  /** I18nManagerModule.kt. */
  I18nManager: constants({
    isRTL: false,
    doLeftAndRightSwapInRTL: true,
    localeIdentifier: 'zh_CN',
  }),
  /** SourceCodeModule.kt. */
  SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  /** AccessibilityInfoModule.kt. */
  AccessibilityInfo: {
    isReduceMotionEnabled: (done: (on: boolean) => void) => done(false),
    isTouchExplorationEnabled: (done: (on: boolean) => void) => done(false),
    announceForAccessibility() {},
  },
  /** SoundManagerModule.kt. */
  SoundManager: { playTouchSound() {} },
};
