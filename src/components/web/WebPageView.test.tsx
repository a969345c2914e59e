/*
 * Checks which addresses WebPageView lets its web view open, and how it moves between loading,
 * shown and failed. The web view's events are fired by hand through its props, so the tests decide
 * when a page progresses, fails or posts a message. Addresses are checked twice: when a page leads
 * on to another one, and when the view is first given its source.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { renderInApp } from '../../../tests/support/platform';
import { pressButton } from '../../../tests/support/steps';
import { WebPageView } from './WebPageView';

const webView = () => screen.UNSAFE_getByType(WebView);

test('a page leads on, though not into the account of another', async () => {
  await renderInApp(<WebPageView title="支付" source={{ uri: 'https://pay.example/' }} />);
  const mayGoTo = (url: string) => webView().props.onShouldStartLoadWithRequest({ url });
  expect(mayGoTo('https://wallet.example/pay')).toBe(true);
  expect(mayGoTo('https://m.xiaohe.example/checkout?orderId=1')).toBe(true);
  // Resolved, the host is in lower case and "/x/.." drops out, which leaves the login call's path;
  // comparing the raw text would miss it.
  expect(mayGoTo('https://M.xiaohe.example/x/../api/user/web/buyer/sign-up/token')).toBe(false);
});

test('a page that fails can be loaded again; files, scripts and calls are no pages', async () => {
  const onMessage = jest.fn();
  const view = await renderInApp(
    <WebPageView title="客服" source={{ uri: 'https://chat.example/' }} onMessage={onMessage} />,
  );
  expect(screen.getByLabelText('加载中')).toBeTruthy();
  fireEvent(webView(), 'error');
  pressButton('重新加载');
  // At 0.7 the page is incomplete, yet the overlay must already be gone.
  fireEvent(webView(), 'loadProgress', { nativeEvent: { progress: 0.7 } });
  expect(screen.queryByLabelText('加载中')).toBeNull();
  fireEvent(webView(), 'message', { nativeEvent: { data: 'showAlert' } });
  expect(onMessage.mock.calls).toEqual([['showAlert']]);
  view.unmount();

  const call = 'https://m.xiaohe.example/api/user/web/buyer/sign-up/token?token=x';
  for (const uri of ['file:///data/app.db', 'javascript:alert(1)', '/index', '', call]) {
    const refused = await renderInApp(<WebPageView title="客服" source={{ uri }} />);
    expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
    expect(screen.getByText('重新加载')).toBeTruthy();
    refused.unmount();
  }
});
