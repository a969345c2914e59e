import type { Ref } from 'react';
import type { WebView, WebViewProps } from 'react-native-webview';
import { isLoginCall } from '@/kernel/url';

/**
 * The phone's web view takes all its own properties; of these a browser's frame knows
 * `injectedJavaScript`, `javaScriptEnabled`, `containerStyle` and `style`.
 */
export type WebFrameProps = Omit<WebViewProps, 'source' | 'onMessage'> & {
  /** The phone's web view itself. */
  ref?: Ref<WebView>;
  /** What screen readers call the page. */
  title: string;
  /** A page of the web, by its full address, or a page given as text. */
  source: { uri: string; headers?: Record<string, string> } | { html: string };
  /**
   * Gets each text that the page posts by `window.ReactNativeWebView.postMessage`. In a browser a
   * page of the web can only use `window.parent.postMessage`, and takes no injected script.
   */
  onMessage?: (text: string) => void;
  /** Called when the page can be read, though pictures may still come. */
  onShown?: () => void;
  /** Called when there is no page. A browser tells that only where it knows that it is offline. */
  onFailure?: () => void;
};

/**
 * True for a text in HTML and for a web address. The app opens neither its own files nor a script in the
 * place of an address, nor a call that could log somebody else in.
 */
export const isLoadable = (source: WebFrameProps['source']) =>
  'html' in source || (/^https?:\/\//i.test(source.uri) && !isLoginCall(source.uri));

const GUARD = `<meta http-equiv="Content-Security-Policy" content="form-action 'none'">
<base target="_blank">`;

/** Others write the texts that the app shows: links in them open in the browser, and forms are not sent. */
export const guarded = (html: string) => html.replace('<head>', `<head>${GUARD}`);
