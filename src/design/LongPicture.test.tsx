/*
 * Checks the HTML that `loadWebImg` builds for an address, then the states `LongPicture` goes
 * through with it. The first tests read the address back out of the HTML and compare it. The last
 * one stands in for the page in the web view, firing `message` events that carry a height as text.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { renderInApp } from '../../tests/support/platform';
import { pressButton } from '../../tests/support/steps';
import { LongPicture } from './LongPicture';
import { loadWebImg } from './loadWebImg';

/**
 * Undoes numeric character references, as a browser does when it reads the attribute: `&#34;`
 * becomes a double quote.
 */
const sourceIn = (html: string) =>
  /src="([^"]*)"/
    .exec(html)?.[1]
    ?.replace(/&#(\d+);/g, (_, code: string) => String.fromCharCode(Number(code)));

// The time joins an existing query with "&", and goes before a "#", as what follows that is not
// sent.
test.each([
  ['https://p.example/a.png', undefined, 'https://p.example/a.png'],
  ['https://p.example/a.png', 7, 'https://p.example/a.png?temp=7'],
  ['HTTP://p.example/a.png?w=1&h=2', 7, 'HTTP://p.example/a.png?w=1&h=2&temp=7'],
  ['https://p.example/a.png#top', 7, 'https://p.example/a.png?temp=7#top'],
])('the picture %s at %s', (address, time, source) =>
  expect(sourceIn(loadWebImg(address, time))).toBe(source),
);

test('an address brings a picture of the web and nothing else', () => {
  const wicked = 'https://p.example/"><script>alert(1)</script><img onerror=\'a\' src="';
  const html = loadWebImg(wicked);
  expect(html.match(/[<>]/g)).toEqual(['<', '>']);
  expect(sourceIn(html)).toBe(wicked);
  for (const address of ['javascript:alert(1)', 'file:///data/app.db', '/a.png', ' https://a', ''])
    expect(loadWebImg(address)).toBe('');
});

test('a picture that did not come can be loaded again, and tells when it shows', async () => {
  const onShown = jest.fn();
  await renderInApp(<LongPicture imgUrl="https://p.example/a.png" onShown={onShown} />);
  const webView = () => screen.UNSAFE_getByType(WebView);
  const report = (data: string) => fireEvent(webView(), 'message', { nativeEvent: { data } });

  expect(screen.getByLabelText('加载中')).toBeTruthy();
  // A height of 0 counts as a failure, so the web view gives way to the reload button.
  report('0');
  pressButton('重新加载');
  expect(webView().props.source.html).toMatch(/a\.png\?temp=\d+/);
  expect(onShown).not.toHaveBeenCalled();
  report('3200');
  expect(onShown).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('加载中')).toBeNull();
  expect(webView().props.containerStyle.height).toBe(3200);
});
