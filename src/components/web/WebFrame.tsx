import { useEffect, useEffectEvent } from 'react';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { secured } from '@/kernel/url';
import { isLoadable, type WebFrameProps } from './webFrameProps';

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
      setSupportMultipleWindows={false}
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

const UPGRADE = '<meta http-equiv="Content-Security-Policy" content="upgrade-insecure-requests">';

/** The pictures of a text are asked for as `secured` does. */
const securedSource = (source: WebFrameProps['source']) =>
  'uri' in source
    ? { ...source, uri: secured(source.uri) }
    : { html: source.html.replace('<head>', `<head>${UPGRADE}`) };
