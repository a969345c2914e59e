import { getBrowseSearch, getPurchaseSearch } from '@/domain/goods/api';
import type { RecommendedType } from '@/domain/goods/searchArgs';
import type { RecommendationBlock } from './ProductRecommender';

/** Loads goods to recommend behind an item of a list; undefined after a failure. */
export async function recommendFor(
  itemId: number,
  kind: RecommendedType,
): Promise<RecommendationBlock | undefined> {
  const ask = kind === 'CuratedCombos' ? getPurchaseSearch : getBrowseSearch;
  // The request client tells a failure.
  const answer = await ask({ itemIds: itemId, pageNo: 1, pageSize: 18 }).catch(() => undefined);
  return answer && { dataType: kind, data: answer.data, id: `${kind}${itemId}` };
}
