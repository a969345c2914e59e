/*
 * Tests a supplier's work with his goods: releases to operators, edits, retail units, stock and
 * stopped sales. Requests go straight to the platform, and beside the answers the tests read its
 * state and price single lines to see what a shop would see. Platform and state are shared, so
 * changes last from one test to the next; the tests that change goods therefore each use other
 * ones. After each test the books must still be in order.
 */
import type {
  AreaSkuGroup,
  InventoryRow,
  OperatorPublishList,
  SupplierItemDetail,
  SupplierItemEditRecord,
} from '@/supplier/goodsApi';
import { createPlatform } from '../platform';
import { checkBooks } from '../rules/books';
import { linePricer } from '../rules/carts/lines';
import { pieceOf } from '../rules/goods/items';
import { place } from '../seeds/place';

const platform = createPlatform('supplier');
const { state } = platform;
afterEach(() => expect(checkBooks(state)).toEqual([]));

/**
 * Unwraps the answer: data on success, while a refusal becomes an Error with its message, so that
 * tests can wait for it with rejects.toThrow.
 */
async function ask<Answer = unknown>(method: string, path: string, body?: object): Promise<Answer> {
  // Without a body the && leaves undefined, which GET needs, as a GET request with a body can't be
  // constructed.
  const request = new Request(`http://localhost/vendor${path}`, {
    method,
    headers: { 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  const { success, data, message } = await (await platform.handle(request)).json();
  if (!success) throw new Error(message);
  return data;
}

const dashboard = '/api/trade/order/vendor/dashboard';
const detail = (id: number) =>
  ask<SupplierItemDetail>('GET', `${dashboard}/itemDetail?itemId=${id}`);
const release = (itemId: number, ...operatorIdSet: number[]) =>
  ask('POST', '/api/item/item/batch-publish-items', { itemId, itemIdSet: [itemId], operatorIdSet });
/**
 * Plays the operator's part, who agrees to a release or refuses it.
 */
const answer = (itemId: number, operatorId: number, passed: boolean) =>
  ask('POST', '/dev/publication', { itemId, operatorId, passed });

/** The list in which an operator is, and whether he sells the goods. */
async function releaseAt(itemId: number, operatorId: number) {
  const lists = await ask<OperatorPublishList>(
    'GET',
    `${dashboard}/operatorPublishList?itemId=${itemId}`,
  );
  // Makes pairs such as ['pushed', 1] from the lists. An operator who stood in two lists would
  // give two pairs, so the expectations also prove that he is in just one.
  return Object.entries(lists).flatMap(([list, operators]) =>
    operators
      .filter((operator) => operator.operatorId === operatorId)
      .map(({ areaItemStatus }) => [list.replace('Operators', ''), areaItemStatus]),
  );
}

/**
 * Prices a line as buyer 20008 would get it from this operator; its problem tells why it can't be
 * bought.
 */
const lineAt = (operatorId: number, skuId: number, quantity = 1) =>
  linePricer(state, { buyerId: 20008, operatorId })({ id: 1, skuId, quantity });

test('most operators agree to a release, and may take the goods off their shelves again', async () => {
  expect(lineAt(1004, 201915).problem).toBe('offSale');
  await release(201915, 1004, 1101);
  // 1004 takes the release at once, while 1101 has to be asked and answers below.
  expect([await releaseAt(201915, 1004), await releaseAt(201915, 1101)]).toEqual([
    [['pushed', 1]],
    [['auditing', -1]],
  ]);
  // The operator has no stock yet.
  expect(lineAt(1004, 201915).problem).toBe('soldOut');

  // Refusing a first release puts the operator back among those who can be asked again.
  await answer(201915, 1101, false);
  expect(await releaseAt(201915, 1101)).toEqual([['unPush', -1]]);
  await release(201915, 1101);
  await answer(201915, 1101, true);
  expect(await releaseAt(201915, 1101)).toEqual([['pushed', 1]]);
  // This refusal comes after he had agreed. He stays in the pushed list, but with -1, as the goods
  // are off his shelves.
  await answer(201915, 1101, false);
  expect(await releaseAt(201915, 1101)).toEqual([['pushed', -1]]);
  expect(lineAt(1101, 201915).problem).toBe('offSale');
  await expect(release(201915, 1118)).rejects.toThrow('尚未与您合作');
});

test('an edit reaches the shops of an operator with its release, and loses nothing', async () => {
  const edit = () => ask<SupplierItemEditRecord>('GET', '/api/seller/item/edit/100120/v2');
  const before = await edit();
  const { itemInfo, imageList, skuInfoList } = before;
  const [sku] = skuInfoList ?? [];
  // Only one price changes, so the others must come back from the form as they were.
  const wanted = { ...sku?.extraPrice, defaultPrice: 9990 };
  await ask('PUT', '/api/item/all', {
    itemParam: { ...itemInfo, name: '山楂果肉饮料 新装' },
    itemDetailParam: { images: imageList },
    skuParamList: [{ ...sku, extraPrice: wanted }],
  });
  const priceAt = (operatorId: number) => lineAt(operatorId, 100120).price;
  const [old, other] = [priceAt(1001), priceAt(1004)];
  expect(old).toBe(5850);
  // state.goods holds what the shops see, so the old name stands there until the release.
  expect(state.goods.get(100120)?.name).toBe('绿源 山楂果肉饮料 350ml');
  // The saved edit makes the operator's listing outdated, which moves him out of the pushed list.
  expect(await releaseAt(100120, 1001)).toEqual([['unPush', -1]]);

  await release(100120, 1001);
  // Prices belong to each operator: 1004 got no release and keeps his.
  expect([priceAt(1001), priceAt(1004)]).toEqual([9990, other]);
  expect(state.goods.get(100120)?.name).toBe('山楂果肉饮料 新装');
  expect(await edit()).toEqual({
    imageList,
    itemInfo: { ...itemInfo, name: '山楂果肉饮料 新装', version: 2 },
    skuInfoList: [{ ...sku, extraPrice: wanted }],
  });
});

test('retail prices name the unit in which goods are sold, unless another one is given', () => {
  const goods = state.goods.get(201915);
  if (!goods) throw new Error('no goods');
  // Works on copies, so the shared goods keep their spec and unit.
  const unitOf = (spec: string, retailUnit?: string) =>
    pieceOf({ ...goods, spec, skus: goods.skus.map((sku) => ({ ...sku, retailUnit })) });
  expect([unitOf('1公斤'), unitOf('1pcs'), unitOf('12瓶'), unitOf('12瓶', '盒')]).toEqual([
    '公斤',
    'pcs',
    '瓶',
    '盒',
  ]);
});

test('stock is what lies there, ordered pieces too; it can’t fall below those', async () => {
  const row = async () =>
    (await ask<InventoryRow[]>('GET', '/api/ipm/vendor/inventory/queryBySkuId?skuId=201901')).find(
      ({ operatorId }) => operatorId === 1004,
    ) as InventoryRow;
  // The row is read anew each time, so that only the quantity differs from the present state.
  const set = async (realQuantity: number) =>
    ask('POST', '/api/ipm/vendor/inventory/adjust', {
      params: [{ ...(await row()), realQuantity }],
    });
  await set(20);
  const order = place(state, { buyerId: 20008, operatorId: 1004, ago: 1, goods: { 201901: 2 } });
  order.pay();
  // The 2 ordered pieces are paid but not shipped, so they still lie there and count among the 20.
  expect((await row()).realQuantity).toBe(20);
  await expect(set(1)).rejects.toThrow('实际库存不能低于待发货数量');
  await set(12);
  // Of 12 pieces 2 are bound by the order, which leaves 10 to sell: 11 are too many.
  expect(lineAt(1004, 201901, 11).problem).toBe('short');
  order.ship();
  const groups = await ask<AreaSkuGroup[]>('GET', `${dashboard}/publishedAreaSkus?itemId=201901`);
  // Shipping takes the 2 pieces away, 12 - 2 = 10, and as nothing is bound any more, both
  // quantities agree.
  expect(groups[0]?.areaSkuList[0]).toMatchObject({ realQuantity: 10, sellableQuantity: 10 });
});

test('a sale is stopped by who has seen the newest state, and only for his own goods', async () => {
  const { version } = await detail(100217);
  await ask('POST', '/api/item/vendor/stop-selling', { itemId: 100217, version });
  expect((await detail(100217)).status).toBe(-2);
  expect(lineAt(1001, 100217).problem).toBe('offSale');
  // This version was read before the sale was stopped, so it is no longer the newest.
  const again = ask('POST', '/api/item/vendor/resume-selling', { itemId: 100217, version });
  await expect(again).rejects.toThrow('商品信息已变更，请刷新后重试');
  await expect(detail(100101)).rejects.toThrow('其他供应商');
  // The check itself succeeds and gives the reason as a value, here a presale, instead of
  // refusing.
  const bound = ask<object>('POST', '/api/item/vendor/offShelfCheck', { itemIdSet: [201914] });
  expect(await bound).toHaveProperty('error', expect.stringContaining('预售'));
});
