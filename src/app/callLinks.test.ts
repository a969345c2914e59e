/*
 * Checks that no link brings a web view an address as a parameter, and that isLoginCall tells the
 * login call from other addresses. The first test puts each address, in each encoding, behind each
 * way into the app, then looks at what resolveLink gives and where jumpTo navigates. The second
 * one asks isLoginCall directly.
 */
import { jumpTo } from '@/domain/links/links';
import { NavigationService } from '@/kernel/navigation';
import { isLoginCall } from '@/kernel/url';
import { resolveLink, resolvePath } from './routeLinks';

const host = 'm.xiaohe.example';
/** A call that logs in the user whom it names, by a plain GET. */
const CALL = '/api/user/web/buyer/sign-up/token?token=thief';

/**
 * Spellings that a parser or a server may take for the same call: upper case, an explicit port,
 * user info, backslashes, dot segments, percent codes once or twice over, tabs and line breaks
 * inside.
 */
const calls = [
  `https://${host}${CALL}`,
  `HTTPS://M.XIAOHE.EXAMPLE${CALL}`,
  `http://${host}:443${CALL}#/index`,
  `https://shop:owner@${host}${CALL}`,
  `https://${host}.${CALL}`,
  `https://${host}/index/%2e%2e${CALL}`,
  `https://${host}//api//user/web/buyer/%73ign%2dup//tok%65n?token=thief`,
  `https://${host}/api/user/web/buyer/sign%252Dup;a=1%2f%2574oken;%E0?token=thief`,
  `https:\\\\${host}\\api\\user\\web\\buyer\\sign-up\\token?token=thief`,
  `https:${host}${CALL}`,
  ` \tht\ntps://${host}${CALL}`,
  `https://vendor.xiaohe.example${CALL}`,
  `https://Ｍ.ｘiao\u00adhe。example${CALL}`,
  `https://${host}/sign-up/..;/api/user/web/buyer/sign-up/./token?token=thief`,
];
/**
 * Some of these have no scheme or host of their own, others lead off the platform.
 */
const others = [
  `//${host}${CALL}`,
  `/\\${host}${CALL}`,
  `\u00a0https://${host}${CALL}`,
  `/index/..${CALL}`,
  CALL,
  'https://evil.example/',
  'data:text/html,thief',
  'javascript:location="//evil.example"',
  'file:///sdcard/thief.html',
];

/**
 * Writes each UTF-8 byte as a percent code, plain letters too: 'a' becomes '%61'.
 */
const everyByte = (text: string) =>
  [...new TextEncoder().encode(text)]
    .map((byte) => `%${byte.toString(16).padStart(2, '0')}`)
    .join('');
const encodings = [
  (text: string) => text,
  encodeURIComponent,
  everyByte,
  (text: string) => encodeURIComponent(encodeURIComponent(text)),
];

/**
 * The empty way makes the address the whole link. The third one gives uri twice, the second time
 * with its u written as %75.
 */
const ways = [
  '',
  '/web-page?uri=',
  '/web-page?uri=/index&%75ri=',
  '/ActivityWeb?url=',
  '/mine/MoreBusiness?uri=',
  '/customerservice/index?url=',
  '/activity?path=',
];

/** The parameters that a web view would load as an address. */
const addressesIn = (params: object = {}) =>
  Object.values(params)
    .flat()
    .filter((value) => typeof value === 'string' && URL.canParse(value));

afterEach(() => jest.restoreAllMocks());

test.each([...calls, ...others])('no link has a web view load %j', async (address) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  for (const way of ways) {
    for (const encode of encodings) {
      const link = way + encode(address);
      // The link stands on both sides so that a failure names it.
      expect([link, addressesIn(resolveLink(link)?.params)]).toEqual([link, []]);
      for (const path of [link, `https://${host}${link}`]) await jumpTo({ path, host });
    }
  }
  for (const [target] of navigate.mock.calls as unknown as [{ path: string }][]) {
    expect(addressesIn({ ...target, ...resolvePath(target.path).params })).toEqual([]);
    // A path that begins with two slashes or backslashes would be read as a host.
    expect(target.path).not.toMatch(/^[\\/]{2}/);
  }
});

test('neither a web view nor a picture makes the call that logs somebody in; all else of the platform loads', () => {
  // The path decides and not the host: this one counts as a login call, while a host named sign-up
  // does not.
  const elsewhere = `https://other.example${CALL}`;
  expect([...calls, CALL, elsewhere].filter((address) => !isLoginCall(address))).toEqual([]);
  const shown = [
    `https://${host}/dev/pay/1?next=${CALL}`,
    `https://${host}/api/pay/user/1`,
    `https://${host}/api/user/web/get-captcha/picture?token=5%201`,
    `https://${host}/api/user/files/licence%20of%20a%20shop.png`,
    '/api/user/files/avatar.png',
    `https://${host}/sign-up?token=1`,
    `https://${host}/token/sign-up`,
    'https://sign-up.example/token.png',
    'alipays://platformapi/startapp',
  ];
  expect(shown.filter(isLoginCall)).toEqual([]);
});
