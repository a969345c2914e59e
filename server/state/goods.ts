import { goods } from '../data/goods';
import type { Goods } from '../data/types';

/** A change of what is on an operator's shelf; the seeds' stock comes before all moves. */
export type StockMove = {
  at: number;
  operatorId: number;
  skuId: number;
  /** Less when it leaves. */
  quantity: number;
  orderId?: number;
};

/** A price set after the seeds; the newest counts. */
export type PriceChange = { at: number; operatorId: number; skuId: number; price: number };

/** What is sold. A record is replaced when it changes, never written to: all platforms share it. */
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
