import { goods } from '../data/goods';
import type { Goods } from '../data/types';

/** A change of an operator's stock. The stock of the seeds is added to all of them. */
export type StockMove = {
  at: number;
  operatorId: number;
  skuId: number;
  /** Negative when goods leave. */
  quantity: number;
  orderId?: number;
};

/** A price that was changed after the start. The newest one counts. */
export type PriceChange = { at: number; operatorId: number; skuId: number; price: number };

/** The goods. Records are shared by all platforms, so they are replaced instead of being changed. */
export type GoodsState = {
  goods: Map<number, Goods>;
  priceChanges: PriceChange[];
  stockMoves: StockMove[];
};

export const createGoods = (): GoodsState => ({
  goods: new Map(goods.map((item) => [item.id, item])),
  priceChanges: [],
  stockMoves: [],
});
