import { toldBefore } from '../data/categoryAttributes';
import type { Goods } from '../data/types';
import { findSku } from '../rules/goods/stock';
import { answerRelease, goodsOfVendor, ownPriceOf } from '../rules/suppliers/supply';
import type { PlatformState } from '../state';

const LVYUAN = 20005;
const DAY = 24 * 3_600_000;

/** The goods of 绿源. Some of them have a special state. */
export function seedSupplier(state: PlatformState) {
  for (const goods of goodsOfVendor(state, LVYUAN))
    state.goods.set(goods.id, { ...goods, parameters: toldBefore(goods), ...special[goods.id] });

  const unreleased = findSku(state, 201915);
  if (unreleased) {
    const skus = unreleased.goods.skus.map((sku) => ({
      ...sku,
      price: ownPriceOf(sku),
      listings: {},
    }));
    state.goods.set(201915, { ...unreleased.goods, skus });
  }
  // This operator has refused the goods. They can be offered again.
  answerRelease(state, { itemId: 201910, operatorId: 1105, isPassed: false });
  state.releases.push({ itemId: 100419, operatorId: 1002 });
  // These goods have a presale: as buyers have paid deposits, their sale can't be stopped.
  state.deals.push({
    id: 91901,
    kind: 'presale',
    name: '新米预售',
    operatorId: 1004,
    skuId: 201914,
    deposit: 2000,
    startsIn: -2 * DAY,
    endsIn: 20 * DAY,
    balanceIn: 20 * DAY,
  });
}

const special: Record<number, Partial<Goods>> = {
  201912: { group: '礼盒组合' },
  201913: { status: -2 },
};
