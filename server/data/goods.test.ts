/*
 * Checks the goods as `goods.ts` builds them from its text file and the bundles, so that a wrong
 * line there is noticed here. The expected counts are those of the present data and have to change
 * with it.
 */
import { motifs } from '../pictures/motifs';
import { packings } from '../pictures/packings';
import { categories, goods } from './goods';

const skus = goods.flatMap((item) => item.skus.map((sku) => ({ item, sku })));

test('every line of the goods can be sold and drawn', () => {
  const faults = skus.filter(({ item, sku }) => {
    const isDrawn = item.look.packing in packings && (sku.look ?? item.look).motif in motifs;
    const prices = Object.values(sku.listings).map(({ price }) => price);
    // A price that couldn't be read is NaN, which is no integer. A price of 0 is a fault too, and
    // so is a SKU that no operator lists.
    return !isDrawn || !prices.length || !prices.every((price) => Number.isInteger(price) && price);
  });
  expect(faults.map(({ sku }) => sku.id)).toEqual([]);
  // A Set never takes a number and a text as equal, so ids and bar codes are each compared among
  // themselves.
  const ids = [...skus.map(({ sku }) => sku.id), ...skus.map(({ sku }) => sku.barcode)];
  expect(new Set(ids).size).toBe(ids.length);
});

test('the levels that lists need are there', () => {
  const count = (id: number) => goods.filter(({ categoryId }) => categoryId === id).length;
  const children = (id: number) => categories.filter(({ parentId }) => parentId === id);
  const shelves = categories.filter(({ parentId }) => !parentId);
  expect(shelves).toHaveLength(12);
  expect([count(1012), children(1012).length, count(10206)]).toEqual([41, 0, 0]);
  expect([children(1004).length, children(1010).length]).toEqual([12, 3]);
  expect(goods.filter(({ parts }) => parts)).toHaveLength(14);
});

test('several SKUs count on from their goods, without the pair that nobody makes', () => {
  const juice = goods.find(({ id }) => id === 200001);
  expect(juice?.skus.map(({ id, values }) => [id, ...values])).toEqual([
    [2000011, '白桃味', '330ml'],
    [2000012, '白桃味', '500ml'],
    [2000013, '青柠味', '330ml'],
    [2000014, '青柠味', '500ml'],
    [2000015, '葡萄味', '330ml'],
  ]);
  // Only the size changes the price: 500ml costs 1.25 times as much as 330ml, 1500 instead of
  // 1200.
  expect(juice?.skus.map(({ listings }) => listings[1001]?.price)).toEqual([
    1200, 1500, 1200, 1500, 1200,
  ]);
});
