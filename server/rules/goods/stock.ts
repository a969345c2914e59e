import { operators } from '../../data/operators';
import type { Goods, Listing, Sku } from '../../data/types';
import type { PlatformState } from '../../state';

/** Memberships and gifts: the buyer himself is sent nothing. */
export const isNotSent = ({ membershipDays, isGift }: Goods) => Boolean(membershipDays ?? isGift);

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

/** What an operator lists of a SKU, unless he has taken it off his shelves. */
export function listingOf({ listings }: Sku, operatorId: number): Listing | undefined {
  const listing = listings[operatorId];
  return listing?.isOff ? undefined : listing;
}

/** What an operator takes for a unit of it. */
export const priceAt = (
  { priceChanges }: Pick<PlatformState, 'priceChanges'>,
  { id, listings }: Sku,
  operatorId: number,
): number =>
  priceChanges.findLast((change) => change.skuId === id && change.operatorId === operatorId)
    ?.price ??
  listings[operatorId]?.price ??
  0;

const regionOf = (operatorId: number) =>
  operators.find(({ sellerId }) => sellerId === operatorId)?.location.regionId;

type Shelves = Pick<PlatformState, 'goods' | 'stockMoves'>;

/**
 * What is on an operator's shelf for a district, his own unless another one is named: the seeds'
 * stock and all moves since.
 */
export function stockOf(
  state: Shelves,
  operatorId: number,
  skuId: number,
  regionId = regionOf(operatorId),
): number {
  const found = findSku(state, skuId);
  if (!found) return 0;
  const { parts, soldOutRegionId, closedRegionId } = found.goods;
  if (regionId && [soldOutRegionId, closedRegionId].includes(regionId)) return 0;
  if (parts)
    return Math.min(
      ...parts.map((part) =>
        Math.floor(stockOf(state, operatorId, part.skuId, regionId) / part.quantity),
      ),
    );
  let stock = found.sku.listings[operatorId]?.stock ?? 0;
  for (const move of state.stockMoves)
    if (move.skuId === skuId && move.operatorId === operatorId) stock += move.quantity;
  return stock;
}
