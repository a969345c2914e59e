import type { MallGoodsItem, SkuAttribute } from '@/domain/goods/types';

/** One of the goods that are sold together as a goods group. All money is in whole fen. */
export type ComboComponent = {
  id: number;
  itemId: number;
  skuId: number;
  image?: string;
  name: string;
  price?: number | null;
  /** Suggested retail price. */
  originalPrice?: number | null;
  originalPriceUnit?: string | null;
  barCode?: string;
  attributes?: SkuAttribute[] | null;
  /** Pieces in one group. */
  number?: number;
  unit?: string | null;
};

/** One of the goods of a group, as searches for goods groups return it. */
export type ComboSubItem = { mainImage?: string; price?: number | null; quantity?: number };

/** A goods group that is sold below what its goods cost one by one. */
export type ComboGoodsItem = MallGoodsItem & {
  itemId: number;
  selectedSkuId: number;
  /** What the goods cost one by one; the group costs `lowPrice`. */
  originalPrice?: number | null;
  comboSubItemInfos?: ComboSubItem[] | null;
};
