import { useEffect, useEffectEvent } from 'react';
import { Linking } from 'react-native';
import { WebView, type WebViewMessageEvent, type WebViewProps } from 'react-native-webview';
import { isLoginCall, secured } from '@/kernel/url';
import { guarded, isLoadable, type WebFrameProps } from './webFrameProps';

/** The loaded share from which on a page can be read. */
const READABLE = 0.6;

/** Shows a page. Links to other apps, as those of payments, open these. */
export function WebFrame({ source, onMessage, onShown, onFailure, ...rest }: WebFrameProps) {
  const canLoad = isLoadable(source);
  const refuse = useEffectEvent(() => onFailure?.());
  useEffect(() => {
    if (!canLoad) refuse();
  }, [canLoad]);
  if (!canLoad) return null;

  // A text in HTML gets no cookies. A private mode would seem to fit, but on Android it logs the whole app out.
  const hasCookies = 'uri' in source;
  return (
    <WebView
      allowFileAccess={false}
      // Once the app may read the position, the web view would give it to any page that asks.
      geolocationEnabled={false}
      {...(hasCookies ? pageWays : textWays)}
      sharedCookiesEnabled={hasCookies}
      // Else a page of ours that is embedded in an outside one could act as the user.
      thirdPartyCookiesEnabled={false}
      // Like the whole app, pages ignore the phone's font size.
      textZoom={100}
      {...rest}
      source={securedSource(source)}
      onMessage={onMessage && ((event: WebViewMessageEvent) => onMessage(event.nativeEvent.data))}
      onLoadProgress={({ nativeEvent }) => nativeEvent.progress >= READABLE && onShown?.()}
      onLoad={() => onShown?.()}
      onError={() => onFailure?.()}
      // The system ends pages when memory runs short.
      onRenderProcessGone={() => onFailure?.()}
      onContentProcessDidTerminate={() => onFailure?.()}
    />
  );
}

type Ways = Pick<
  WebViewProps,
  'setSupportMultipleWindows' | 'onOpenWindow' | 'onShouldStartLoadWithRequest'
>;

/** What the links of a web page may open: also apps, such as the wallets of payments. */
const pageWays: Ways = {
  setSupportMultipleWindows: false,
  onShouldStartLoadWithRequest: ({ url }) => !isLoginCall(url),
};

/**
 * The links of a text in HTML open in the browser, where the app's user isn't logged in. They open as new
 * windows, which load nothing here: other links Android follows while the app is too busy to refuse them.
 */
const textWays: Ways = {
  setSupportMultipleWindows: true,
  onOpenWindow: ({ nativeEvent }) => openOutside(nativeEvent.targetUrl),
  onShouldStartLoadWithRequest({ url, isTopFrame }) {
    if (isTopFrame === false || url.startsWith('about:')) return true;
    openOutside(url);
    return false;
  },
};

function openOutside(url: string) {
  // "about:" would open an empty page.
  if (!url.startsWith('about:')) Linking.openURL(url).catch(console.warn);
}

const UPGRADE = '<meta http-equiv="Content-Security-Policy" content="upgrade-insecure-requests">';

/** Has the pictures of a text in HTML loaded by https, as `secured` does with addresses. */
const securedSource = (source: WebFrameProps['source']) =>
  'uri' in source
    ? { ...source, uri: secured(source.uri) }
    : { html: guarded(source.html).replace('<head>', `<head>${UPGRADE}`) };
