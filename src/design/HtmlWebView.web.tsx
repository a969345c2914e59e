/*
 * Draws the fragment as the `srcDoc` of an iframe sandboxed to pop-ups alone; without
 * `formatHtml`, the fragment goes in unchanged.
 */
import { View } from 'react-native';
import type { HtmlWebViewProps } from './htmlWebViewProps';

/** Shows an HTML fragment; its scripts don't run. */
export function HtmlWebView({ containerStyle, source, formatHtml }: HtmlWebViewProps) {
  return (
    <View style={containerStyle}>
      <iframe
        title="内容"
        sandbox="allow-popups"
        srcDoc={formatHtml?.(source.html) ?? source.html}
        style={{ flex: 1, border: 0 }}
      />
    </View>
  );
}
