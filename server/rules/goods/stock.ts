import { operators } from '../../data/operators';
import type { Goods, Listing, Sku } from '../../data/types';
import type { PlatformState } from '../../state';

/** Whether goods are memberships or gifts, which are not sent to their buyer. */
export const isNotSent = ({ membershipDays, isGift }: Goods) => Boolean(membershipDays ?? isGift);

/** The SKUs that are taken from the stock: for a bundle, its parts. */
export const piecesOf = (goods: Goods, skuId: number, quantity: number) =>
  goods.parts?.map((part) => ({ skuId: part.skuId, quantity: part.quantity * quantity })) ?? [
    { skuId, quantity },
  ];

export function findSku(
  state: Pick<PlatformState, 'goods'>,
  skuId: number,
): { goods: Goods; sku: Sku } | undefined {
  // The only SKU of some goods has their id; if there are several, a digit is added to it.
  const goods = state.goods.get(skuId) ?? state.goods.get(Math.floor(skuId / 10));
  const sku = goods?.skus.find(({ id }) => id === skuId);
  return goods && sku && { goods, sku };
}

/** An operator's price and stock of a SKU; undefined if he doesn't sell it. */
export function listingOf({ listings }: Sku, operatorId: number): Listing | undefined {
  const listing = listings[operatorId];
  return listing?.isOff ? undefined : listing;
}

/** The present price of a SKU at an operator. */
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
 * The stock of a SKU that an operator can sell in a district (by default his own): the seeds' stock and all
 * moves since.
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
