import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export type HtmlWebViewProps = {
  containerStyle?: StyleProp<ViewStyle>;
  source: { html: string };
  /** Turns the fragment into the whole page that is shown. */
  formatHtml?: (html: string) => string;
};

/** Shows an HTML fragment. */
export function HtmlWebView({
  containerStyle,
  source,
  formatHtml = (html) => html,
}: HtmlWebViewProps) {
  return (
    <WebView
      containerStyle={containerStyle}
      originWhitelist={['*']}
      source={{ html: formatHtml(source.html) }}
    />
  );
}
