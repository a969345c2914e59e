import { getBrowseSearch, getPurchaseSearch } from '@/domain/goods/api';
import type { RecommendedType } from '@/domain/goods/searchArgs';
import { store } from '@/kernel/store';
import type { RecommendationBlock } from './ProductRecommender';

/** Goods are recommended to those who buy: not to salesmen, nor to shops under review. */
export function getsRecommendations(): boolean {
  const user = store.get('user');
  const isWaiting = ['0', '2'].includes(String(store.get('authUser')?.authenticationStatus));
  return !user?.id || (user.sourceType !== 'SalesMan' && !isWaiting);
}

/** What goes with goods, to be shown behind them; nothing where it can't be had. */
export async function recommendFor(
  itemId: number,
  kind: RecommendedType,
): Promise<RecommendationBlock | undefined> {
  const ask = kind === 'CuratedCombos' ? getPurchaseSearch : getBrowseSearch;
  // The request client tells a failure.
  const answer = await ask({ itemIds: itemId, pageNo: 1, pageSize: 18 }).catch(() => undefined);
  return answer && { dataType: kind, data: answer.data, id: `${kind}${itemId}` };
}
