import type { Goods, Sku } from '../data/types';
import type { PlatformState } from '../state';

/** The SKUs that really leave the shelf: a bundle is made of others. */
export const piecesOf = (goods: Goods, skuId: number, quantity: number) =>
  goods.parts?.map((part) => ({ skuId: part.skuId, quantity: part.quantity * quantity })) ?? [
    { skuId, quantity },
  ];

export function findSku(
  state: Pick<PlatformState, 'goods'>,
  skuId: number,
): { goods: Goods; sku: Sku } | undefined {
  // An only SKU has the id of its goods, of several each has one more digit.
  const goods = state.goods.get(skuId) ?? state.goods.get(Math.floor(skuId / 10));
  const sku = goods?.skus.find(({ id }) => id === skuId);
  return goods && sku && { goods, sku };
}

type Shelves = Pick<PlatformState, 'goods' | 'stockMoves'>;

/** Reads what is on an operator's shelf; made once for many SKUs, as the moves are read once. */
export function stockOf(state: Shelves, operatorId: number): (skuId: number) => number {
  const moved = new Map<number, number>();
  for (const move of state.stockMoves)
    if (move.operatorId === operatorId)
      moved.set(move.skuId, (moved.get(move.skuId) ?? 0) + move.quantity);
  const read = (skuId: number): number => {
    const found = findSku(state, skuId);
    if (!found) return 0;
    const { parts } = found.goods;
    if (parts)
      return Math.min(...parts.map((part) => Math.floor(read(part.skuId) / part.quantity)));
    return (found.sku.listings[operatorId]?.stock ?? 0) + (moved.get(skuId) ?? 0);
  };
  return read;
}
