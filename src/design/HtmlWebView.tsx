import { WebView } from 'react-native-webview';
import type { HtmlWebViewProps } from './htmlWebViewProps';

/** Shows an HTML fragment. */
export function HtmlWebView({ containerStyle, source, formatHtml }: HtmlWebViewProps) {
  return (
    <WebView
      containerStyle={containerStyle}
      originWhitelist={['*']}
      source={{ html: formatHtml?.(source.html) ?? source.html }}
    />
  );
}
