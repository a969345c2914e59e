/*
 * Builds a platform state for tests of prices and stock, with goods whose figures are written out
 * here. It starts from the guest seed, empties what would disturb the sums, and then puts in its
 * own goods. Each call makes a new state, so a test may change it freely.
 */
import type { Goods, Listing } from '../../server/data/types';
import { createState, type PlatformState } from '../../server/state';

export const SHOP = 20001;
export const MEMBER = 20008;
export const OPERATOR = 1001;

/** A platform with a few goods of known prices. Their ids are those for which the seeds have deals. */
export function market(): PlatformState {
  const state = createState('guest');
  // Orders, purchases, stock moves and coupons of the seed would count in totals and deals, so
  // they start empty.
  Object.assign(state, { orders: [], purchases: [], stockMoves: [], coupons: [] });
  // Each of these goods has one SKU with the same id, sold by `OPERATOR` with a stock of 100
  // unless `listing` says otherwise. `more` comes last and replaces whole fields, `skus` included.
  const sell = (id: number, listing: Partial<Listing>, more: Partial<Goods> = {}) =>
    state.goods.set(id, {
      id,
      categoryId: 1001,
      brandId: 1,
      brand: '',
      name: String(id),
      spec: '',
      unit: '箱',
      attributes: [],
      skus: [
        {
          id,
          values: [],
          barcode: '',
          retailPrice: 0,
          listings: { [OPERATOR]: { price: 1000, stock: 100, ...listing } },
        },
      ],
      minQuantity: 1,
      status: 1,
      look: { packing: 'box', motif: 'wheat', colour: '#ffffff' },
      ...more,
    });
  sell(1, { price: 1000 });
  // The only one with a member price: 3000 in place of 3333.
  sell(2, { price: 3333, memberPrice: 3000 });
  sell(200014, { price: 4000 });
  sell(200016, { price: 10000 });
  sell(200017, { price: 10001 }, { vendorId: 20005 });
  sell(200005, { price: 10000 });
  sell(200020, { price: 500 });
  sell(200021, { price: 500 });
  sell(200023, { price: 2000 });
  return state;
}
