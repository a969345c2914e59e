import type { RecommendationBlock } from '@/domain/cards/ProductRecommender';
import { RecommendedTypes } from '@/domain/goods/searchArgs';
import type { MallGoodsItem } from '@/domain/goods/types';

/** Goods that were found, and what is recommended behind some of them. */
export type SearchRow = MallGoodsItem | RecommendationBlock;
export type Blocks = { readonly [goodsId: number]: RecommendationBlock };

export const isBlock = (row: SearchRow | undefined): row is RecommendationBlock =>
  row !== undefined && 'dataType' in row && Object.hasOwn(RecommendedTypes, row.dataType);

/** The rows of a list, with each item once: the platform may send an item on two pages. */
export function rowsOf(goods: readonly MallGoodsItem[], blocks: Blocks): SearchRow[] {
  const shown = new Set<number>();
  return goods.flatMap((item) => {
    if (shown.has(item.id)) return [];
    shown.add(item.id);
    const block = blocks[item.id];
    return block ? [item, block] : [item];
  });
}

/** False if another block is too close, or if the item has a block of this kind already. */
export function mayRecommend(
  rows: readonly SearchRow[],
  goodsId: number,
  kind: RecommendationBlock['dataType'],
): boolean {
  const at = rows.findIndex((row) => row.id === goodsId);
  if (at < 0 || isBlock(rows[at - 1]) || isBlock(rows[at + 2])) return false;
  const next = rows[at + 1];
  return !(isBlock(next) && next.dataType === kind);
}

/** Adds recommended goods for an item; a block without goods removes them. */
export function withBlock(blocks: Blocks, goodsId: number, block: RecommendationBlock): Blocks {
  const { [goodsId]: _, ...others } = blocks;
  return block.data?.length ? { ...others, [goodsId]: block } : others;
}
