/*
 * Checks the helpers of the product page, mostly with tables of cases: who may buy, the texts for
 * prices and sharing, the choice of film, and the layout of description and parameters. The
 * dynamic data are built by the real `formatProviderDynamicData` and the users by the real
 * `whoOf`, so a change in either can break these cases too.
 */
import { formatProviderDynamicData, type ItemDynamicData } from '@/domain/goods/shapeItem';
import type { ItemDynamicRender } from '@/domain/goods/types';
import type { AuthenticationStatus } from '@/domain/session/api';
import { type Who, whoOf } from '@/domain/session/who';
import { prepareHtml, toTables } from './introduction';
import { mediaOf } from './media';
import { purchaseOf } from './purchase';
import { retailText } from './retailText';
import { shareTitles } from './shareTitles';

const skus = [{ id: 1, itemId: 9, price: 1200, areaSku: { minQuantity: 1 } }];
/**
 * The defaults describe goods that can be bought: SKU 1 is selected and five are in stock. `more`
 * is spread last, so a case overrides just what it is about.
 */
const render = (more: Partial<ItemDynamicRender> = {}): ItemDynamicData =>
  formatProviderDynamicData(
    1,
    { selectedSkuId: 1, currentTime: 100, channelPrice: 1200, selectedSkuStock: 5, ...more },
    skus,
  );
/**
 * With `currentTime` 100 in `render`, a start at 50 means that the activity has begun. Amounts are
 * in fen: the deposit 300 reads as ¥3, the price 990 as ¥9.9.
 */
const deal = (code: string, startAt = 50) => ({
  activity: { id: 7, code, startAt, expiredAt: 900, extra: { deposit: 300 } },
  activityPrice: 990,
});

const buyer = (authenticationStatus: AuthenticationStatus) =>
  whoOf({ id: 1, sourceType: 'BUYER' }, { authenticationStatus });
const guest = whoOf({}, undefined);
const salesman = whoOf({ id: 2, sourceType: 'SalesMan' }, {});

// The rows also fix the order of the checks in `purchaseOf`. A guest gets "login" even with stock
// 0, but "notForSale" comes before his missing login. The fourth value is `isServing`, which turns
// a salesman's "closed" into "open".
test.each<[string, Who, ItemDynamicData, boolean?]>([
  ['open', buyer('1'), render()],
  ['login', guest, render()],
  ['login', guest, render({ selectedSkuStock: 0 })],
  ['certify', buyer('3'), render()],
  ['certify', buyer('4'), render()],
  ['closed', buyer('0'), render()],
  ['closed', buyer('2'), render()],
  ['closed', salesman, render()],
  ['open', salesman, render(), true],
  ['soldOut', buyer('1'), render({ selectedSkuStock: 0 })],
  ['presale', buyer('1'), render({ activityForSku: deal('presell') })],
  ['notForSale', guest, render({ visible: 0 })],
  ['barred', buyer('1'), render({ itemUserBlack: 1 })],
  ['unknown', guest, formatProviderDynamicData(0, { selectedSkuId: 0, currentTime: 0 })],
])('%s: %j', (purchase, who, dynamicData, isServing = false) => {
  expect(purchaseOf({ who, dynamicData, isServing })).toBe(purchase);
});

/**
 * Without `high` both ends are equal, which gives a single price instead of a range.
 */
const retail = (low: number, lowUnit: string, high = low, highUnit = lowUnit) =>
  render({
    originalMinPriceInfo: { price: low, unit: lowUnit },
    originalMaxPriceInfo: { price: high, unit: highUnit },
  });
test.each([
  [retail(200, '瓶'), true, '¥2/瓶'],
  [retail(200, '瓶', 250), true, '¥2 - ¥2.5/瓶'],
  [retail(200, '瓶', 2400, '箱'), true, '¥2/瓶 - ¥24/箱'],
  [retail(200, '瓶', 250), false, '¥2/瓶'],
  [retail(0, '瓶', 250), true, ''],
  [render(), false, ''],
])('suggested retail price %#', (data, isMultiple, text) => {
  expect(retailText(data, isMultiple)).toBe(text);
});

// The code "simpleCategory" has to arrive as the promotion type "simple", or the reduced price
// would be missing from the title.
test.each([
  [render({ channelMinPrice: 1200 }), '汽水 ¥12'],
  [render({ channelMinPrice: 1200, activityForSku: deal('presell') }), '汽水 ¥3'],
  [
    render({ channelMinPrice: 1200, activityForSku: deal('simpleCategory') }),
    '汽水 ¥9.9（原价12）',
  ],
  [render({ activityForSku: deal('simpleCategory') }), '汽水 ¥9.9'],
])('friends read what is shared with its price %#', (data, title) => {
  const { itemInfo } = { itemInfo: { itemName: '汽水', unit: '瓶', supportOverlay: false } };
  expect(shareTitles({ itemInfo } as never, data).miniProgram).toBe(title);
});

// The file ending is judged without the query, yet the query stays in the address that is played.
test.each([
  ['//a/b.mp4?x=1', 'https://a/b.mp4?x=1'],
  ['https://a/b.m3u8', undefined],
  ['', undefined],
])('of the film %j the page plays %j', (videoUrl, video) => {
  const itemInfo = { mainImage: '//a/1.png', videoUrl, unit: '', supportOverlay: false };
  const images = [{ url: 'https://a/2.png' }];
  const pictures = ['https://a/1.png', 'https://a/2.png'];
  expect(mediaOf({ itemInfo, images })).toEqual({ pictures, video });
});

test('pictures of a story come in the size of the screen', () => {
  const { html, hasPictures } = prepareHtml(
    `<p>一<br>二</p><IMG width="9" src='//a/1.png?v=2' onerror="steal()">`,
  );
  expect(hasPictures).toBe(true);
  // The tag is written anew from its `src` alone, so `width` and `onerror` vanish while the single
  // quotes stay. The width depends on the test window; the height is the native limit of 16000.
  expect(html).toMatch(
    /^<p>一二<\/p><img style="max-width: 100%;" src='https:\/\/a\/1\.png\?v=2&x-oss-process=image\/resize,w_\d+,h_16000\/format,webp'>$/,
  );
  expect(prepareHtml('<p>字</p>')).toEqual({ html: '<p>字</p>', hasPictures: false });
});

test('parameters stand in two tables', () => {
  const row = (attrKey: string) => ({ [attrKey]: { attrKey, attrVal: '是' } });
  // BASIC stands second in the input to show that its table still comes first. The other groups
  // share one table, in the order of the input.
  const names = toTables({ 包装: row('箱规'), BASIC: row('品牌'), 储存: row('温度') }).map(
    ({ title, rows }) => [title, ...rows.map(({ attrKey }) => attrKey)],
  );
  expect(names).toEqual([
    ['基础信息', '品牌'],
    ['普通信息', '箱规', '温度'],
  ]);
  expect(toTables({})).toEqual([]);
});
