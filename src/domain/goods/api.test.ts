/*
 * Runs the goods requests against a platform that each test starts for its own kind of visitor,
 * and mostly holds answers against each other instead of fixed figures. Searches go through
 * `find`, which flattens a result into its goods, their total and the facets. Tests of a single
 * item fetch the static answer first, because the request for the dynamic one takes it as an
 * argument.
 */
import { getCartSearchSku } from '@/domain/buying/api';
import { startPlatform } from '../../../tests/support/startPlatform';
import { getBrowseSearch, getSearchResult } from './api';
import { isSoldOut } from './itemActivity';
import { getItemComboDynamicInfo, getItemComboStaticInfo } from './itemData';
import { shownPrice } from './shapeItem';
import type { MallGoodsItem, SearchArgs } from './types';

const find = async (args: SearchArgs) => {
  const { entities, ...facets } = await getSearchResult(args);
  // A missing total counts as 0, so that the totals of two searches can be compared as numbers.
  return { goods: entities.data, total: entities.total ?? 0, ...facets };
};
const pricesOf = (goods: MallGoodsItem[]) => goods.map(({ lowPrice }) => lowPrice ?? 0);

test('filters combine, and empty ones filter nothing', async () => {
  await startPlatform('certified shop');
  const all = await find({ keyword: '牛奶', sort: 40, pageSize: 100 });
  // `pricesOf` runs twice because `sort` works in place: one shared array would be compared with
  // itself and pass in any order.
  expect(pricesOf(all.goods)).toEqual(pricesOf(all.goods).sort((one, other) => one - other));
  expect(all.goods[0]?.nameWrapper).toContain('<span class="lightTitle">牛奶</span>');
  // One empty value of each shape that a filter takes: list, object and text. None of them may
  // change the total.
  const empty = { brandIds: [], attributes: {}, inStock: '', lowPrice: '', highPrice: '' };
  expect((await find({ keyword: '牛奶', ...empty })).total).toBe(all.total);

  const brandIds = (all.brands ?? []).slice(0, 2).map(({ key }) => key);
  const some = await find({
    keyword: '牛奶',
    brandIds,
    lowPrice: 5000,
    highPrice: 7000,
    inStock: 1,
  });
  expect(some.total).toBeGreaterThan(0);
  expect(some.total).toBeLessThan(all.total);
  // An item without a price reads as 0 here and so fails the lower bound.
  expect(some.goods.every((item) => (item.lowPrice ?? 0) >= 5000 && !isSoldOut(item))).toBe(true);
  // More can be chosen beside what is chosen.
  expect(some.brands).toEqual(all.brands);
});

test('pages follow each other, and a bar code leads to its goods', async () => {
  await startPlatform('certified shop');
  const pages = await Promise.all([1, 2, 3].map((pageNo) => find({ pageNo, sort: 10 })));
  const ids = pages.flatMap(({ goods }) => goods.map(({ id }) => id));
  // Without a `pageSize`, three pages must bring 60 different goods; an id that came on two pages
  // would leave the set smaller.
  expect(new Set(ids).size).toBe(60);
  expect((await find({ barcode: '6901028075831' })).goods.map(({ id }) => id)).toEqual([100101]);
});

test.each(['certified shop', 'full cart', 'guest'] as const)(
  'cards, product pages and carts tell a %s the same',
  async (visitor) => {
    await startPlatform(visitor);
    // The newest goods are those in special states.
    const { goods } = await find({ sort: 30, pageSize: 40, operatorId: 1001 });
    for (const item of goods) {
      const { itemStaticData } = await getItemComboStaticInfo(item.id, 1001, false);
      const page = (await getItemComboDynamicInfo(item.id, 1001, itemStaticData)).itemDynamicData;
      const { withStockSku } = await getCartSearchSku({ itemId: item.id, operatorId: 1001 });
      // In a presale the card's price is compared with the page's own `price`, otherwise with what
      // `shownPrice` picks.
      const isPresale = page?.singlePromotion.promotionType === 'presell';
      const price = isPresale ? page.price : page && shownPrice(page);
      // The id stands on both sides so that a failure in this loop names the item.
      expect([item.id, price]).toEqual([item.id, item.lowPrice]);
      expect([item.id, withStockSku.length === 0]).toEqual([item.id, isSoldOut(item)]);
    }
  },
);

test('the price from before a cut stays beside it', async () => {
  await startPlatform('certified shop');
  const { itemStaticData } = await getItemComboStaticInfo(200003, 1001, false);
  const page = (await getItemComboDynamicInfo(200003, 1001, itemStaticData)).itemDynamicData;
  expect(page && [shownPrice(page), page.channelMinPrice]).toEqual([990, 1200]);
});

test('goods open without their comments when those fail, and not at all without an operator', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.failing['/api/item/comment/detail-render'] = 500;
  const { itemStaticData } = await getItemComboStaticInfo(200001, 1001);
  expect(itemStaticData).toMatchObject({ itemInfo: { supportOverlay: true }, commentData: {} });
  // Counted before the call, so that an empty operator id is shown to send no request at all.
  const calls = platform.log.length;
  expect(await getItemComboStaticInfo(200001, '')).toEqual({});
  expect(platform.log).toHaveLength(calls);
});

test('what is recommended with goods leaves them out', async () => {
  await startPlatform('certified shop');
  const { data } = await getBrowseSearch({ itemIds: 100201, pageNo: 1, pageSize: 18 });
  // Leaving the item out must not cost a place: the page still holds all 18.
  expect(data).toHaveLength(18);
  expect(data.map(({ itemId }) => itemId)).not.toContain(100201);
});
