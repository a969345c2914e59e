import type { SearchResult } from '@/domain/goods/types';
import type { Call, Routes } from '../call';
import { search } from '../rules/search';
import { buyingOf } from './buying';

/** Search, categories, brands, goods groups, restocking lists. */
export const catalogRoutes: Routes = {
  'GET /api/item/mall/search': (call): SearchResult => searchFor(call).result,
};

function searchFor(call: Call) {
  const { found, ...result } = search(call.state, call.query, buyingOf(call), call.origin);
  return { found, result };
}
