import type { MallGoodsItem } from './types';

/** Said of goods that the platform no longer knows, though a list or a link still has them. */
export const GONE = '抱歉，该商品已经找不到了~';

type AttributeGroup = { skuAttributes?: unknown[] | null };
type Item = { itemInfo?: { skuAttributes?: AttributeGroup[] | null } | null };

/** True when the buyer has to choose among several kinds of the item. */
export function isMultiSku(item: Item | null | undefined): boolean {
  const groups = item?.itemInfo?.skuAttributes ?? [];
  return groups.length > 1 || (groups[0]?.skuAttributes?.length ?? 0) > 1;
}

/** Goods in presale are bought on their own page: a cart button leads there. */
export const opensOwnPage = ({ activities }: Pick<MallGoodsItem, 'activities'>): boolean =>
  activities?.[0]?.code === 'presell';
