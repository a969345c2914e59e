import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import type { PlayerFrameProps } from './playerPage';

/**
 * Shows a player's page. It gets neither the app's cookies nor a channel to the app; a private
 * mode would seem to fit, but on Android it logs the whole app out.
 */
export const PlayerFrame = ({ html, loading }: PlayerFrameProps) => (
  <WebView
    source={{ html }}
    originWhitelist={['*']}
    scrollEnabled={false}
    javaScriptEnabled
    domStorageEnabled
    thirdPartyCookiesEnabled={false}
    sharedCookiesEnabled={false}
    allowFileAccess={false}
    startInLoadingState={loading !== undefined}
    renderLoading={loading && (() => loading)}
    style={styles.page}
  />
);

const styles = StyleSheet.create({
  page: { width: '100%', height: '100%', backgroundColor: 'transparent' },
});
