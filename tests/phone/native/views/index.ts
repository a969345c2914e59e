import { device } from '../device';
import { emit } from '../renderer/events';
import { textField } from './field';
import type { NativeView } from './nativeView';
import { expoImage, imageView } from './picture';
import { scrollView } from './scroll';

const { insets, width, height } = device;

/** SafeAreaProvider.kt of react-native-safe-area-context: it tells the insets once it is there. */
const safeAreaProvider: NativeView = {
  placed(view, before) {
    if (!before) emit(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
  },
};

/** Laid out and shown, they do nothing by themselves that is needed here. */
const plain: NativeView = {};
const PLAIN = [
  'RCTView',
  'RCTText',
  'RCTVirtualText',
  'RCTRawText',
  'RCTSelectableText',
  'AndroidHorizontalScrollContentView',
  'AndroidSwipeRefreshLayout',
  'AndroidProgressBar',
  'AndroidSwitch',
  'RNGestureHandlerRootView',
  'RNSScreenContainer',
  'RNSScreen',
  'RNCWebView',
  'RNSVGSvgViewAndroid',
  'RNSVGGroup',
  'RNSVGPath',
  'RNSVGRect',
  'RNSVGCircle',
  'RNSVGEllipse',
  'ViewManagerAdapter_ExpoCamera',
  'ViewManagerAdapter_ExpoLinearGradient',
];

export const nativeViews: Record<string, NativeView> = {
  ...Object.fromEntries(PLAIN.map((name) => [name, plain])),
  AndroidTextInput: textField,
  RCTScrollView: scrollView,
  AndroidHorizontalScrollView: scrollView,
  RCTImageView: imageView,
  RNCSafeAreaProvider: safeAreaProvider,
  ViewManagerAdapter_ExpoImage: expoImage,
};
