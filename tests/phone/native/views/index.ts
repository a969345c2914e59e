import { crash } from '../app';
import { device } from '../device';
import { emit } from '../renderer/events';
import { pageOf, propsOf } from '../renderer/view';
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

/** RNCWebViewClient.java: onPageFinished. No page is loaded here, but who opens one reads its address. */
const webView: NativeView = {
  update(view, before) {
    if (!before) emit(view, 'topLoadingFinish', { url: pageOf(view), loading: false });
  },
};

/** What PathParser.java of react-native-svg reads: commands and numbers. Anything else, such as "NaN", ends the app. */
const PATH = /^\s*(m[mzlhvcsqta\d\s.,e+-]*)?$/i;
const svgPath: NativeView = {
  update(view) {
    const { d } = propsOf(view);
    if (d != null && !PATH.test(String(d))) crash(`Unexpected character in the path "${d}"`);
  },
};

/** All other views are laid out and shown, and do nothing by themselves that is needed here. */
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
