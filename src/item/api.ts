/*
 * Turns the item page's needs into calls of the shared request client and types what comes back.
 * Each function builds a path and its parameters and returns the client's result as it is, so
 * callers handle failures themselves. No state is kept here. The answer types allow null or absent
 * parts at several levels, so readers must check on the way down.
 */
import { ofItem, part } from '@/domain/goods/api';
import type { CommentPage, SkuAttribute } from '@/domain/goods/types';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

export type CommentQuery = {
  itemId: Id;
  pageNo?: number;
  /**
   * Only true is allowed: to drop a filter, leave the field out rather than send false.
   */
  withImage?: true;
  withPursue?: true;
};

export type CommentList = {
  itemCommentRenderInfoPaging?: CommentPage | null;
  /** How many have pictures, and how many are followed up. */
  itemCommentStatisticsInfo?: { hasImage?: number; hasPursue?: number } | null;
};

/**
 * The query is spread last, so its fields win over the defaults: { itemId: 5, pageNo: 3 } asks for
 * page 3 with 10 comments, and without pageNo it asks for page 1.
 */
export const getCommentList = (query: CommentQuery) =>
  request<CommentList>('/api/item/comment/h5/detail-render', {
    data: { withStatistic: true, pageSize: 10, pageNo: 1, ...query },
  });

/** The description of an item, as HTML, and its parameters by group. */
export type ItemMoreInfo = {
  itemDetailInfo?: { wapDetail?: IntroductionEntry[] | null } | null;
  otherAttributeMap?: ParameterGroups | null;
};

export type IntroductionEntry = { title?: string | null; content?: string | null };
export type ParameterGroups = Record<string, Record<string, SkuAttribute>>;

export const getItemMoreInfo = (itemId: Id) =>
  request<ItemMoreInfo | null>(`/api/item/render/static/detail/${part(itemId)}`, {
    data: { detailKind: 'WAP' },
  });

/** The rules of a promotion, as rich text. */
export const getArticleInfo = (id: Id) =>
  request<{ content?: string } | null>('/api/misc/articles-center/article/query', { data: { id } });

/**
 * Adding and removing share one path and differ by method: POST adds, PUT removes. Only adding
 * passes the operator.
 */
export const createFavourite = ({ itemId, operatorId }: { itemId: Id; operatorId: Id }) =>
  request(`/api/item/favorites/item?${ofItem(itemId, operatorId)}`, { method: 'POST' });

export const removeFavourite = (itemId: Id) =>
  request(`/api/item/favorites/item?${ofItem(itemId)}`, { method: 'PUT' });

export const checkFavorite = (data: { itemId: Id }) =>
  request<boolean>('/api/item/favorites/item/check', { data, quiet: true });
