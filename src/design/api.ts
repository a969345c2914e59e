import { designHeaders } from '@/domain/area/shopPages';
import type { OperatorCategoryNode } from '@/domain/goods/categoryTree';
import { readGoods, type SentGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import { request } from '@/kernel/request';

export type DesignOwner = number | string;

/** A part of a page's layout; all pages of a site share those with the scope "site". */
export type PartDescriptor = { partKey: string; scope?: string };

type DataRequest = {
  host?: string;
  owner?: DesignOwner;
  appType?: string;
  namespace?: DesignOwner | null;
  /** With its query. */
  path: string;
  /** 0 shows the draft. */
  release?: 0 | 1;
  parts: PartDescriptor[];
};

export type DesignAnswer = {
  /** The nodes of each part, as a JSON text. */
  designData?: Record<string, string>;
  serviceData?: Record<string, ServiceResult>;
  page?: { title?: string; name?: string; description?: string } | null;
};

export async function getDesignData({
  namespace,
  parts,
  release = 1,
  ...data
}: DataRequest): Promise<DesignAnswer> {
  if (!parts.length) return {};
  const answer = await request<DesignAnswer | null>('/api/design/page/design-data', {
    data: { ...data, release, parts: JSON.stringify(parts) },
    headers: designHeaders(namespace),
    quiet: true,
  });
  return answer ?? {};
}

/** Claims a coupon of an activity. */
export const receiveCoupon = (activityId: string) =>
  request<unknown>(`/api/promotion/userCoupon/obtain/?activityId=${activityId}`, {
    method: 'POST',
  });

/** Goods by their ids, which are joined by ","; those off the shelves are left out. */
export async function getRecommendList(itemIds: string): Promise<MallGoodsItem[]> {
  const found = await request<SentGoods[] | { empty: true } | null>('/api/item/shop-items', {
    data: { itemIds },
  });
  return Array.isArray(found) ? found.map((goods) => readGoods<SentGoods>(goods)) : [];
}

/** The categories below those of the ids, which are joined by ",". */
export const getCategoryInfo = (ids: string) =>
  request<OperatorCategoryNode[] | null>('/api/web/item/shop-category/childrenTree', {
    data: { ids },
  });

export type LatestArticle = {
  id: number;
  title: string;
  description?: string;
  headImageUrl?: string;
};
export type LatestArticles = { data: LatestArticle[]; total?: number; empty?: boolean };

export const getArticleList = (data: {
  pageSize: number;
  pageNo: number;
  categoryIds: string | number;
}) => request<LatestArticles>('/api/misc/articles-center/paging-latest-article', { data });

/** What the server found for a widget, or why it found nothing. */
export type ServiceResult = {
  _DATA_?: unknown;
  __ERROR__?: { message?: string; stack?: string };
};
