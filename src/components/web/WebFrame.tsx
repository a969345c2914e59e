import { useEffect, useEffectEvent } from 'react';
import { Linking } from 'react-native';
import { WebView, type WebViewMessageEvent, type WebViewProps } from 'react-native-webview';
import { isLoginCall, secured } from '@/kernel/url';
import { guarded, isLoadable, type WebFrameProps } from './webFrameProps';

/** From here on a page can be read. */
const READABLE = 0.6;

/** Shows a page. Links to other apps, as those of payments, open these. */
export function WebFrame({ source, onMessage, onShown, onFailure, ...rest }: WebFrameProps) {
  const canLoad = isLoadable(source);
  const refuse = useEffectEvent(() => onFailure?.());
  useEffect(() => {
    if (!canLoad) refuse();
  }, [canLoad]);
  if (!canLoad) return null;

  // A text is nobody's page, and gets nobody's cookies. A private mode would seem to fit, but on
  // Android it logs the whole app out.
  const hasCookies = 'uri' in source;
  return (
    <WebView
      allowFileAccess={false}
      // Once the app may read the position, the web view would give it to any page that asks.
      geolocationEnabled={false}
      {...(hasCookies ? pageWays : textWays)}
      sharedCookiesEnabled={hasCookies}
      // What a page of others embeds of ours would else act as the user.
      thirdPartyCookiesEnabled={false}
      // As everywhere in the app, letters have the size that they are drawn with.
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

/** Where a page of the web may lead: also to apps, such as the wallets of payments. */
const pageWays: Ways = {
  setSupportMultipleWindows: false,
  onShouldStartLoadWithRequest: ({ url }) => !isLoginCall(url),
};

/**
 * The links of a text open in the browser, which has nobody's login of the app. Android lets a page go
 * where the app is too busy to say no; a new window never loads anything here.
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
  // That would be an empty page.
  if (!url.startsWith('about:')) Linking.openURL(url).catch(console.warn);
}

const UPGRADE = '<meta http-equiv="Content-Security-Policy" content="upgrade-insecure-requests">';

/** The pictures of a text are asked for as `secured` does. */
const securedSource = (source: WebFrameProps['source']) =>
  'uri' in source
    ? { ...source, uri: secured(source.uri) }
    : { html: guarded(source.html).replace('<head>', `<head>${UPGRADE}`) };
