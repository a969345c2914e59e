/*
 * Checks how HTML texts are prepared and what their links may do. The first tests call
 * `autoHeightPage` directly and compare the text that comes out. The others render `HtmlWebView`,
 * read the props that reach its `WebView`, and call the handlers among them as the native side
 * would.
 */
import { screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import { renderInApp } from '../../tests/support/platform';
import { articlePage } from './articlePage';
import { autoHeightPage } from './autoHeightPage';
import { HtmlWebView } from './HtmlWebView';

/**
 * With a window of 800, 1vh is 8px, on which the expected heights below rest.
 */
const pageOf = (html: string) => autoHeightPage(html, { nonce: 'n', windowHeight: 800 });

// For example, 12.5dvh is 12.5 × 8 = 100px. `1.2.3vh` is no number and `50vhs` has another unit,
// so both must stay as they are.
test.each([
  ['height: 50vh', 'height: 400px'],
  ['height:12.5dvh', 'height:100px'],
  ['height: .5VH', 'height: 4px'],
  ['1.2.3vh', '1.2.3vh'],
  ['50vhs', '50vhs'],
])('%s is measured in points', (given, shown) => {
  expect(pageOf(`<p>${given}</p>`)).toContain(`<p>${shown}</p>`);
});

// Long numbers without a unit, on which a pattern that backtracks could take time that grows with
// the square of their length.
test.each(['1'.repeat(100_000), `1.${'1'.repeat(100_000)}`, '1.'.repeat(50_000)])(
  'a long number holds no page up',
  (number) => {
    const before = performance.now();
    expect(pageOf(number)).toContain(number);
    expect(performance.now() - before).toBeLessThan(1000);
  },
);

test.each([articlePage, pageOf, undefined])(
  'what the links of a text name opens in the browser',
  async (formatHtml) => {
    // The reset drops the calls of the case before, since the end compares the whole list of
    // calls.
    const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
    // The address contains `target=` too and must stay whole. There it follows `?`, `;` or `&`,
    // whereas an attribute follows a space or a quotation mark, which is what the pattern below
    // looks for.
    const address = 'https://evil.example/?target=1&amp;target=2&target=3';
    const link = `<a target="_self" href="${address}"target='_top'>面</a>`;
    await renderInApp(<HtmlWebView source={{ html: link }} formatHtml={formatHtml} />);
    const { props } = screen.UNSAFE_getByType(WebView);
    const [head, body] = props.source.html.split('<body');
    expect(head).toContain('<base target="_blank">');
    expect(body).not.toMatch(/[\s"]target=/);
    expect(body).toContain(`href="${address}"`);
    expect(props).toMatchObject({ setSupportMultipleWindows: true, geolocationEnabled: false });

    // A new window and a refused load both lead to `openURL`, while `about:blank#part` belongs to
    // the text itself and must not add a call.
    props.onOpenWindow({ nativeEvent: { targetUrl: 'https://evil.example/1' } });
    const mayGoTo = (url: string) => props.onShouldStartLoadWithRequest({ url });
    expect(mayGoTo('https://evil.example/2')).toBe(false);
    expect(mayGoTo('about:blank#part')).toBe(true);
    props.onOpenWindow({ nativeEvent: { targetUrl: 'about:blank#part' } });
    expect(openURL.mock.calls).toEqual([['https://evil.example/1'], ['https://evil.example/2']]);
  },
);

test('a link within a text stays there', async () => {
  // One link already has another target, the other has its attribute in capitals with spaces
  // around the equals sign. Both must end up with `_self`.
  const text = `<a target="_blank" href="#part">二</a><a class='x' HREF = '#part'>二</a>`;
  await renderInApp(<HtmlWebView source={{ html: text }} />);
  const { html } = screen.UNSAFE_getByType(WebView).props.source;
  expect(html.match(/<a[^>]* target="_self"[^>]*#part/g)).toHaveLength(2);
});

test('a text leads nowhere by itself', async () => {
  // In HTML a slash after the tag's name separates as a space does, so a search for a space alone
  // would miss this tag.
  const leaving = '<p>面</p><META/http-equiv="refresh" content="0;url=https://evil.example">';
  await renderInApp(<HtmlWebView source={{ html: leaving }} formatHtml={articlePage} />);
  const { html } = screen.UNSAFE_getByType(WebView).props.source;
  expect(html).toContain('<p>面</p>');
  expect(html).not.toMatch(/<meta[^>]*refresh/i);
});
