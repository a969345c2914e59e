import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { autoHeightPage } from './autoHeightPage';
import { HtmlWebView } from './HtmlWebView';

type Props = {
  /** A fragment of HTML. Its own scripts don't run. */
  content: string;
  /** A `height` given here fixes the view's height. */
  style?: StyleProp<ViewStyle>;
  /** Leaves out the space below the content, and calls `webLoad` with each new height: 0 if nothing came. */
  fromIntroduce?: boolean;
  webLoad?: (height: number) => unknown;
};

/** Shows HTML at its full height, so that it scrolls with the page around it. */
export function AutoHeightHtmlView({ content, style, fromIntroduce = false, webLoad }: Props) {
  const window = useWindowDimensions();
  const [nonce] = useState(() => Math.random().toString(36).slice(2));
  const [measured, setMeasured] = useState(1);
  const fixed = StyleSheet.flatten(style)?.height;
  const height = fixed === undefined ? measured : ('100%' as const);

  function take(text: string) {
    const reported = Number(text);
    if (fixed !== undefined || !Number.isFinite(reported) || reported < 0) return;
    setMeasured(reported);
    if (fromIntroduce) webLoad?.(reported);
  }

  return (
    <View style={[!fromIntroduce && fixed === undefined && styles.air, style]}>
      <HtmlWebView
        source={{ html: content || ' ' }}
        formatHtml={(html) => autoHeightPage(html, { nonce, windowHeight: window.height })}
        onMessage={take}
        scrollEnabled={fixed !== undefined}
        // All of these are needed to keep the phone's web view from filling its parent.
        containerStyle={{ height, flexGrow: 0, flexShrink: 0, flexBasis: height }}
        style={styles.page}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  air: { paddingBottom: 20 },
  // Fully opaque ones crash some Android phones while they scroll.
  page: { opacity: 0.99, backgroundColor: 'transparent' },
});
