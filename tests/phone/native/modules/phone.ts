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

/** The phone's properties, and its owner's settings. */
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
  /** Window and screen have the same size, as windows lie behind the bars. DeviceInfoModule.kt. */
  DeviceInfo: constants({
    Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    isEdgeToEdge: true,
  }),
  /** The height is 0, as the app asks for it before there is a window. StatusBarModule.kt. */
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
