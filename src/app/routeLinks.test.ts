/*
 * Checks both directions between addresses and screens: what a link or a browser address opens,
 * and which address a screen gets. The cases for links go through `resolveLink`, which knows fewer
 * routes than `resolveBrowserAddress`. Others write an address with `addressOf` and resolve it
 * again, as a reload does. Further cases fix what must be left out on either way: outside pages,
 * private values and parameters that a link may not set.
 */
import { hidden, list, record, text, writeParam } from '@/kernel/param';
import { params } from './params';
import { addressOf, resolveBrowserAddress, resolveLink, resolvePath } from './routeLinks';

/**
 * The target of a screen inside a home mode: the mode is the route, and the screen with its own
 * parameters is nested in `params`.
 */
const tab = (mode: string, screen: string, params?: object) => ({
  name: mode,
  params: params ? { screen, params } : { screen },
});

// A value in the path beats one of the same name in the query, so `/items/9?itemId=1` opens item
// 9. Paths are compared with their case, and one that fits no route becomes a designed page that
// keeps its query but loses the part after `#`. A name given twice in the query becomes a list.
test.each([
  ['/', tab('MainForBusiness', 'HomeBusiness')],
  ['index', tab('MainForBusiness', 'HomeBusiness')],
  ['/buyer/cart?from=push', tab('MainForBusiness', 'TabCartV2', { from: 'push' })],
  ['/buyer/index', tab('MainForBusiness', 'UserCenterV2')],
  ['/seller/order', tab('MainForSeller', 'SellerOrder')],
  ['/items/9?sharer=2', { name: 'ItemDetail', params: { itemId: '9', sharer: '2' } }],
  ['/items/9?itemId=1', { name: 'ItemDetail', params: { itemId: '9' } }],
  ['/auth/InviteShopVerify?sellerId=3', { name: 'InviteShopVerify', params: { sellerId: '3' } }],
  ['/search?tag=a&tag=b', { name: 'Search', params: { tag: ['a', 'b'] } }],
  ['/displayTask', { name: 'MyTaskList' }],
  ['/sqjsh:param?param=x', { name: 'Sqjsh', params: { param: 'x' } }],
  ['/sqjsh:7', { name: 'Activity', params: { path: '/sqjsh:7' } }],
  ['/activity?path=/sale', { name: 'Activity', params: { path: '/sale' } }],
  ['/Items/9', { name: 'Activity', params: { path: '/Items/9' } }],
  ['/sale/june?x=1#top', { name: 'Activity', params: { path: '/sale/june?x=1' } }],
  // The supplier mode and the cashier are out of reach for links.
  ['/indexForSupplier', { name: 'Activity', params: { path: '/indexForSupplier' } }],
  ['/cashier?orderId=3', { name: 'Activity', params: { path: '/cashier?orderId=3' } }],
])('the link %s', (link, target) => {
  expect(resolveLink(link)).toEqual(target);
});

// The outside address comes encoded, without a scheme, as the second of two values or with its
// scheme in capitals. The answer has to be undefined, not the designed page that an unknown path
// falls back to.
test.each([
  '/activity?path=https%3A%2F%2Fevil.example%2Flogin',
  '/activity?path=//evil.example/login',
  '/activity?path=/sale&path=https://evil.example',
  '/ActivityWeb?url=https://evil.example',
  '/web-page?uri=HTTPS://evil.example',
  '/customerservice/index?url=https://evil.example',
])('the link %s shows no page of the web inside the app', (link) => {
  expect(resolveLink(link)).toBeUndefined();
});

// The route still opens, but its readers let nothing of the query through. A target gets a
// `params` key only when something is left, so even an empty object there would fail the
// comparison.
test.each([
  ['/mine/weComPoster?wxGroup=https://evil.example/code.png', 'weComPoster'],
  ['/mine/weComPoster?wxGroup=/code.png', 'weComPoster'],
  ['/home/lumo-introduce?imgUrl=https://pictures.xiaohe.example/long.png', 'LumoIntroduce'],
  ['/buyer/logistics?nm=x&no=y&tno=1', 'OrderLogistics'],
  ['/sign-up?confirm=1', 'SignUp'],
  ['/account/destroy?confirm=1', 'DestroyAccount'],
])('what the link %s says counts for nothing', (link, name) => {
  expect(resolveLink(link)).toEqual({ name });
  expect(resolveBrowserAddress(link)).toEqual({ name });
});

// `resolveLink` takes the same path for the home page. Only the pathname decides, so a query does
// not turn the bare address into a link.
test('the bare address of a browser is a start without a link', () => {
  expect(resolveBrowserAddress('/')).toBeUndefined();
  expect(resolveBrowserAddress('/?utm=1')).toBeUndefined();
});

// Without a third value only the way there and back is checked. A designed page at `/items/9`
// cannot stand under its own path, which would open the item; it is written as the `path` of
// `/activity` instead.
test.each([
  ['HomeBusiness', undefined, '/index'],
  ['ItemDetail', { itemId: 9, sharer: 2 }, '/items/9?sharer=2'],
  ['Article', { articleId: 28, buttons: false }, undefined],
  ['TabSupplierGoods', undefined, '/supplier/goods'],
  ['Activity', { path: '/sale?x=1' }, '/sale?x=1'],
  ['Activity', { path: '/items/9' }, undefined],
  ['UserAuth', { param: '{"model":"create"}' }, undefined],
  ['SignUp', { sid: 'june', sid2: 7 }, undefined],
])('a reload opens %s %j again', (name, params, address) => {
  const shown = addressOf({ name, params });
  if (address) expect(shown).toBe(address);
  const again = resolveBrowserAddress(shown);
  // Brings both kinds of target to one shape: a tab already has `screen` and `params` inside its
  // mode, while for a plain route the name is copied to `screen`.
  const inner = again?.name.startsWith('Main') ? again.params : { screen: again?.name, ...again };
  expect(inner?.screen).toBe(name);
  // An address holds only text, so 9 comes back as '9' and false as 'false'.
  const texts = Object.entries(params ?? {}).map(([key, value]) => [key, String(value)]);
  expect(inner?.params ?? {}).toEqual(Object.fromEntries(texts));
});

// Values are dropped for their key, their length, their type or a mobile number inside them; a
// record is also searched for private keys in its text. So of `onDone`, `user` and `id` only
// `id=1` remains. A screen without an address of its own gets `/`.
test.each([
  ['Login', { mobile: '13800000001', password: 'x' }, '/login'],
  [
    'BindWXloginAccuntAndPassord',
    { param: '{"headimgurl":"a.png","nickname":"街角小店"}' },
    '/auth/bind-wx-pwd:param',
  ],
  ['UserInfo', { onDone: () => {}, user: { id: 1 }, id: 1 }, '/buyer/profile?id=1'],
  ['UserInfo', { text: 'x'.repeat(5000) }, '/buyer/profile'],
  ['UserInfo', { accessToken: 'x', param: '{"password":"x"}' }, '/buyer/profile'],
  ['Activity', { path: 'https://elsewhere.example/' }, '/'],
  ['Unheard', undefined, '/'],
  ['OperatorList', { params: [{ id: 1 }] }, '/'],
  [
    'CustomerService',
    { url: 'https://chat.example/?clientId=LUMO_13800000003' },
    '/customerservice/index',
  ],
])('the address of %s holds nothing that does not belong there', (name, params, address) => {
  expect(addressOf({ name, params })).toBe(address);
});

test('what is declared as hidden stands in no address, and no link brings it, however deep', () => {
  const account = { name: text, bankaccounts: hidden(text) };
  const both = record({ ...account, others: list(record(account)) });
  // Changes the table that the resolver looks into at each call, so these readers take effect at
  // once and stay for the rest of this file.
  Object.assign(params, { BankModify: { ...account, param: both, cards: list(record(account)) } });
  const own = { name: '街角小店', bankaccounts: '6222020200112233445' };
  // Builds the same parameters twice, with and without the hidden field, so `left` is exactly what
  // may remain of `given` at each depth.
  const [given, left] = [own, { name: '街角小店' }].map((shop) => ({
    ...shop,
    step: '2',
    cards: writeParam([shop]),
    param: writeParam({ ...shop, others: [shop, shop] }),
  }));
  const address = addressOf({ name: 'BankModify', params: given });
  expect(resolvePath(address).params).toEqual(left);
  const { step: _, ...texts } = given ?? {};
  // Written by hand, since `addressOf` would already have left the hidden field out; here the
  // reading side has to drop it.
  const query = new URLSearchParams({ ...texts, step: '2' });
  // A link may encode a record once more, or bring one for a list.
  expect(resolvePath(`/bankmodify:param?${query}`).params).toEqual(left);
  query.set('param', encodeURIComponent(String(given?.param)));
  // A single record where the readers expect a list is still cleaned, and it stays a record
  // instead of being wrapped in a list.
  query.set('cards', writeParam(own));
  expect(resolvePath(`/bankmodify:param?${query}`).params).toEqual({
    ...left,
    cards: '{"name":"街角小店"}',
  });
});

// `resolveLink` swaps the bare path for `/index` before it gets here; called directly, `/` matches
// no route and becomes a designed page.
test('a path that names no route keeps its text', () => {
  expect(resolvePath('/')).toEqual({ name: 'Activity', params: { path: '/' } });
});
