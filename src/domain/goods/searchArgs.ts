/*
 * Holds the starting state of a goods search and turns its arguments into flat request parameters.
 * Attributes, publisher and brands are converted one by one; the other arguments pass through as
 * they are.
 */
import type { SearchArgs, SearchResult } from './types';

export const initArgs = { pageNo: 1, pageSize: 20, sort: '', inStock: '' } satisfies SearchArgs;

export const initResult: SearchResult = {
  entities: { data: [], empty: true, total: 0 },
  attributes: [],
  frontCategories: [],
  brands: [],
  shop: null,
};

/** Kinds of recommended goods that a result list opens behind a row. */
export const RecommendedTypes = {
  PlatformSelection: 'PlatformSelection',
  CuratedCombos: 'CuratedCombos',
} as const;
export type RecommendedType = keyof typeof RecommendedTypes;

/** What a search asks for, as request parameters. */
export function argsStrify(args: SearchArgs, dropKeys: string[] = []): Record<string, unknown> {
  const { attributes, publisherId, brandIds, ...rest } = args;
  // Arguments override the paging defaults, even with undefined, which the last filter then
  // removes.
  const parameters: Record<string, unknown> = { pageNo: 1, pageSize: 20, ...rest };
  if (publisherId) parameters.filters = withPublisher(args.filters, publisherId);
  const wanted = attrStrify(attributes);
  if (wanted) parameters.attributes = wanted;
  const brands = Array.isArray(brandIds) ? brandIds.join('_') : brandIds;
  if (brands) parameters.brandIds = brands;
  // Null and undefined go, while '' and 0 stay, even under a key in `dropKeys`.
  return Object.fromEntries(
    Object.entries(parameters).filter(
      ([key, value]) => value != null && !(value && dropKeys.includes(key)),
    ),
  );
}

function withPublisher(filters: string | undefined, publisherId: number | string): string {
  const own = `publisherId:${publisherId}`;
  if (!filters) return own;
  const known = /publisherId:\d+/;
  // Given as a function, the replacement is inserted literally, even with a "$" in it.
  return known.test(filters) ? filters.replace(known, () => own) : `${filters},${own}`;
}

/**
 * Text is taken as already encoded, so it isn't quoted twice; null gives ''.
 */
export function attrStrify(value: unknown): string {
  if (typeof value === 'string') return value;
  return value && typeof value === 'object' ? JSON.stringify(value) : '';
}
