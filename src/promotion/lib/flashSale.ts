import type { FlashSaleGoods } from '../api';

type Stock = Pick<
  FlashSaleGoods,
  'isNotQuota' | 'residueCount' | 'inventoryCount' | 'orderGoodsCount' | 'totalCount'
>;

export const isSoldOut = ({ residueCount, inventoryCount }: Stock): boolean =>
  inventoryCount === 0 || residueCount === 0;

/** How many pieces are left: of the sale's quota if it has one, else of the stock. */
export function stockText(goods: Stock): string {
  const { isNotQuota, residueCount, inventoryCount } = goods;
  if (isSoldOut(goods)) return '已售罄';
  return `剩余${(isNotQuota === 0 ? residueCount : inventoryCount) ?? 0}件`;
}

/** The part of the goods that is sold, from 0 to 1. It is 1 if there was nothing to sell. */
export const soldPart = ({ orderGoodsCount = 0, totalCount = 0 }: Stock): number =>
  totalCount > 0 ? Math.min(1, orderGoodsCount / totalCount) : 1;
