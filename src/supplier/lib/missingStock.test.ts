/*
 * Checks when a release should lead to a question about stock, and which goods have a single SKU
 * to stock. The first test runs the real request against a started platform whose answer is
 * replaced by one row; the second needs only plain objects.
 */
import { initSupplierNetWork } from '@/kernel/requestSetup';
import { startPlatform } from '../../../tests/support/startPlatform';
import { answerWith } from '../../../tests/support/steps';
import { lacksStock, onlySkuOf } from './missingStock';

/**
 * Meets all three conditions for missing stock, so each case below changes at most one field, and
 * that field alone decides the result.
 */
const released = { operatorId: 1004, logisticsMode: 2, realQuantity: 0 };

test.each([
  ['asks', {}, true],
  ['asks, where nothing was counted,', { realQuantity: null }, true],
  ['does not ask who has some', { realQuantity: 1 }, false],
  ['does not ask who leaves that to the operator', { logisticsMode: 1 }, false],
  ['does not ask for an operator who had the goods before', { operatorId: 1001 }, false],
])('a release %s for a stock', async (_, change, isMissing) => {
  const platform = await startPlatform('supplier');
  await initSupplierNetWork();
  answerWith(platform, 'queryBySkuId', [{ ...released, ...change }]);
  // Only operator 1004 is asked about, so the empty row of 1001 doesn't count.
  expect(await lacksStock(1, [1004])).toBe(isMissing);
});

test.each([
  [{ skuInfos: [{ id: 1 }] }, 1],
  [{ skuInfos: [{ id: 1 }], group: 7 }, undefined],
  [{ skuInfos: [{ id: 1 }, { id: 2 }] }, undefined],
  [{}, undefined],
])('of %j the phone edits and stocks %p', (item, id) => {
  expect(onlySkuOf(item as never)?.id).toBe(id);
});
