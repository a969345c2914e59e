/*
 * Sends requests to one shared platform in the same process, without a network, and checks the
 * pictures that come back. Drawings must be whole SVG documents, unknown names must give 404, a
 * resize must be honoured, and addresses found in a configuration answer must resolve.
 */
import { banners } from '../pictures/banners';
import { createPlatform } from '../platform';

const platform = createPlatform();
const get = (path: string) => platform.handle(new Request(`http://localhost${path}`));

test.each([
  '/pictures/goods/100101.svg',
  '/pictures/goods/2000012.svg',
  '/pictures/goods/200009.svg',
  '/pictures/goods/100101-2.svg',
  '/pictures/goods/200013/detail.svg',
  '/pictures/brand/501.svg',
  '/pictures/category/10206.svg',
  '/pictures/article/103-2.svg',
  '/pictures/shop-front/%3Cb%3E.svg',
  '/pictures/store/appLumo/recommended.png',
  ...Object.keys(banners).map((name) => `/pictures/banner/${name}.svg`),
])('%s is drawn', async (path) => {
  const drawing = await (await get(path)).text();
  expect(drawing).toMatch(/^<svg .*<\/svg>$/s);
  // The shop front path above carries an encoded b tag, so this also checks that a name from the
  // address is escaped.
  expect(drawing).not.toMatch(/undefined|NaN|\[object|<b>/);
});

test('a picture that nobody drew is missing, and all come at the size that is asked for', async () => {
  expect((await get('/pictures/goods/999999.svg')).status).toBe(404);
  expect((await get('/pictures/banner/unknown.svg')).status).toBe(404);
  // The drawing is 400 by 400: 100/400 is 0.25 and 80/400 is 0.2, and the smaller factor sets both
  // sides.
  const small = await get('/pictures/goods/100101.svg?x-oss-process=image/resize,w_100,h_80');
  expect(await small.text()).toContain('width="80" height="80"');
});

test('every address in the configuration leads to a picture', async () => {
  const keys = 'homePageIcon,unlogPicture,collectAccount';
  const answer = await (await get(`/api/user/web/config/findByKeys?keys=${keys}`)).text();
  const paths = answer.match(/\/pictures\/[^"\\]+/g) ?? [];
  // Without this the loop below would pass on an empty list.
  expect(paths.length).toBeGreaterThan(5);
  for (const path of paths) expect([path, (await get(path)).status]).toEqual([path, 200]);
});
