/*
 * Reports the stock of a SKU at each operator and lets a supplier overwrite it with a count. The
 * real quantity isn't stored: it is the sellable stock, summed up from recorded moves, plus the
 * pieces of open orders that are still to be sent. A count therefore goes back in as one more
 * move, while the warning level is kept in a map of its own.
 */
import type { InventoryChange, InventoryRow } from '@/supplier/goodsApi';
import { Refusal } from '../../call';
import type { Goods } from '../../data/types';
import type { PlatformState } from '../../state';
import { warehouseOf } from '../carts/lines';
import { openPieces } from '../orders/orders';
import { releasesOf } from '../suppliers/supply';
import { findSku, piecesOf, stockOf } from './stock';

const warningKey = (operatorId: number, skuId: number) => `${operatorId}-${skuId}`;
const USUAL_WARNING = 10;

/** Pieces that are ordered, but not sent yet. */
function waitingPieces({ orders, goods }: PlatformState, operatorId: number, skuId: number) {
  let waiting = 0;
  for (const order of orders) {
    // A closed order holds no pieces any more: cancelling and full refunds return them to the
    // stock before they close it, so they would be counted twice here.
    if (order.operatorId !== operatorId || order.closed) continue;
    for (const line of order.lines) {
      const found = findSku({ goods }, line.skuId);
      // Orders for a bundle must be looked into as well, since its parts can include this SKU.
      // With 3 open bundles of 2 pieces each, piecesOf gives 6 waiting pieces.
      if (!found || (line.skuId !== skuId && !found.goods.parts)) continue;
      for (const piece of piecesOf(found.goods, line.skuId, openPieces(order, line)))
        if (piece.skuId === skuId) waiting += piece.quantity;
    }
  }
  return waiting;
}

/** How many pieces an operator has in his warehouse, and how many of them can still be sold. */
export function quantitiesOf(state: PlatformState, operatorId: number, skuId: number) {
  const sellableQuantity = stockOf(state, operatorId, skuId);
  return {
    sellableQuantity,
    realQuantity: sellableQuantity + waitingPieces(state, operatorId, skuId),
    warningQuantity: state.stockWarnings.get(warningKey(operatorId, skuId)) ?? USUAL_WARNING,
  };
}

/** The stock of a SKU at each operator who sells it. */
export const inventoryOf = (state: PlatformState, goods: Goods, skuId: number): InventoryRow[] =>
  releasesOf(state, goods)
    .filter(({ isListed }) => isListed)
    .map(({ operator: { sellerId, sellerName }, partnership }) => {
      const { realQuantity, warningQuantity } = quantitiesOf(state, sellerId, skuId);
      return {
        operatorId: sellerId,
        operatorName: sellerName,
        logisticsMode: partnership?.logisticsMode ?? 2,
        skuId,
        warehouseCode: warehouseOf(state, goods, sellerId).code,
        realQuantity,
        warningQuantity,
      };
    });

const isCount = (value: unknown): value is number =>
  Number.isSafeInteger(value) && Number(value) >= 0;

/** Sets an operator's stock to what the supplier has counted. */
export function setInventory(
  state: PlatformState,
  goods: Goods,
  { skuId, operatorId, warehouseCode, realQuantity, warningQuantity }: InventoryChange,
  now = Date.now(),
) {
  const row = inventoryOf(state, goods, skuId).find((each) => each.operatorId === operatorId);
  if (!row || row.warehouseCode !== warehouseCode) throw new Refusal('该商品没有发布给这家运营商');
  if (row.logisticsMode !== 2) throw new Refusal('集货模式的库存由区域运营商管理');
  if (!isCount(realQuantity) || !isCount(warningQuantity)) throw new Refusal('库存必须为整数');
  const { sellableQuantity } = quantitiesOf(state, operatorId, skuId);
  // Only the difference is recorded. With 18 sellable and 12 waiting pieces the row shows 30; a
  // count of 25 gives a move of -5, which leaves 13 to sell. A count below 12 would push the
  // sellable stock under zero and is refused before anything is written.
  const quantity = realQuantity - row.realQuantity;
  if (sellableQuantity + quantity < 0) throw new Refusal('实际库存不能低于待发货数量');
  if (quantity) state.stockMoves.push({ at: now, operatorId, skuId, quantity });
  state.stockWarnings.set(warningKey(operatorId, skuId), warningQuantity);
}
