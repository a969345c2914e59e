import type { StyleProp, ViewStyle } from 'react-native';

export type HtmlWebViewProps = {
  containerStyle?: StyleProp<ViewStyle>;
  source: { html: string };
  /** Turns the fragment into the whole page that is shown. */
  formatHtml?: (html: string) => string;
};
