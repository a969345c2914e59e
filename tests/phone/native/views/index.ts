import { crash } from '../app';
import { device } from '../device';
import { emit } from '../renderer/events';
import { pageOf, propsOf } from '../renderer/view';
import { textField } from './field';
import type { NativeView } from './nativeView';
import { expoImage, imageView } from './picture';
import { scrollView } from './scroll';

const { insets, width, height } = device;

/** Sends the insets once it was laid out. SafeAreaProvider.kt of react-native-safe-area-context. */
const safeAreaProvider: NativeView = {
  placed(view, before) {
    if (!before) emit(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
  },
};

/** Loads no page, but sends the event for its end. RNCWebViewClient.java: onPageFinished. */
const webView: NativeView = {
  update(view, before) {
    if (!before) emit(view, 'topLoadingFinish', { url: pageOf(view), loading: false });
  },
};

/** What PathParser.java of react-native-svg can read. Anything else, such as "NaN", ends the app. */
const PATH = /^\s*(m[mzlhvcsqta\d\s.,e+-]*)?$/i;
const svgPath: NativeView = {
  update(view) {
    const { d } = propsOf(view);
    if (d != null && !PATH.test(String(d))) crash(`Unexpected character in the path "${d}"`);
  },
};

/** The kinds of views that do more than being laid out and shown. */
export const nativeViews: Record<string, NativeView | undefined> = {
  AndroidTextInput: textField,
  RCTScrollView: scrollView,
  AndroidHorizontalScrollView: scrollView,
  RCTImageView: imageView,
  RNCSafeAreaProvider: safeAreaProvider,
  RNCWebView: webView,
  RNSVGPath: svgPath,
  ViewManagerAdapter_ExpoImage: expoImage,
};
