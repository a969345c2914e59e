import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { guarded, isLoadable, type WebFrameProps } from './webFrameProps';

const SANDBOX = 'allow-scripts allow-forms allow-modals allow-downloads allow-popups';
/** A link of a text in HTML opens a page without these limits. */
const SANDBOX_OF_TEXTS = `${SANDBOX} allow-popups-to-escape-sandbox`;
/** A page of the web keeps its own login, and may open other apps, as those of payments. */
const SANDBOX_OF_OTHERS = `${SANDBOX_OF_TEXTS} allow-top-navigation-to-custom-protocols allow-same-origin`;

export function WebFrame({
  title,
  source,
  injectedJavaScript,
  javaScriptEnabled = true,
  onMessage,
  onShown,
  onFailure,
  containerStyle,
  style,
}: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const canLoad = isLoadable(source);
  const refuse = useEffectEvent(() => onFailure?.());
  useEffect(() => {
    if (!canLoad || ('uri' in source && !navigator.onLine)) refuse();
  }, [canLoad]);
  if (!canLoad) return null;

  const text = 'html' in source ? guarded(withParts(source.html)) : '';
  const page =
    'uri' in source
      ? { src: source.uri }
      : { srcDoc: javaScriptEnabled ? withScripts(text, injectedJavaScript) : text };
  return (
    <View style={containerStyle ?? styles.fill}>
      <iframe
        ref={frame}
        title={title}
        sandbox={javaScriptEnabled ? sandboxFor(source) : 'allow-popups'}
        allow="autoplay; fullscreen; clipboard-write"
        onLoad={onShown}
        style={{ flex: 1, minHeight: 0, border: 0, ...(StyleSheet.flatten(style) as object) }}
        {...page}
      />
    </View>
  );
}

/** A page of our own origin could act as the user: it is loaded without its origin. */
function sandboxFor(source: WebFrameProps['source']) {
  if ('html' in source) return SANDBOX_OF_TEXTS;
  return originOf(source.uri) === window.location.origin ? SANDBOX : SANDBOX_OF_OTHERS;
}

function originOf(address: string) {
  try {
    return new URL(address).origin;
  } catch {
    return window.location.origin;
  }
}

/** A link to a part of the text ("#part") would lead to the app's own page: here it names the text's page. */
const withParts = (html: string) => html.replace(/(\shref\s*=\s*["']?)#/gi, '$1about:srcdoc#');

const BRIDGE = `window.ReactNativeWebView = {
  postMessage: (text) => window.parent.postMessage(String(text), '*')
}`;

/** Gives a page the phone's way to post messages, and runs the script when it has loaded. */
function withScripts(html: string, injected?: string) {
  const script = (code: string) => `<script>${code.replaceAll('</script', '<\\/script')}</script>`;
  const bridged = html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + script(BRIDGE));
  if (!injected) return bridged;
  return `${bridged}${script(`window.addEventListener('load', () => {${injected}\n})`)}`;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
