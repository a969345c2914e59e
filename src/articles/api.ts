import type { Page } from '@/components/list/requestPage';
import { request } from '@/kernel/request';

export type ArticleCategory = { id: number; name: string };

export type ArticleSummary = {
  id: number;
  title: string;
  headImageUrl?: string;
  headImageUrl2?: string;
  headImageUrl3?: string;
  author?: string;
  /** Milliseconds. */
  updatedAt: number;
  /** "yes" keeps it above the others. */
  top?: string;
  /** How its card is laid out; any other value stands for one without pictures. */
  articleType?: 'app-pic' | 'app-thumbnail' | 'app-multiple' | (string & {});
};

export type ArticleQuery = {
  categoryId?: number;
  title?: string;
  status: 'published';
  pageNo: number;
  pageSize: number;
};

export type ArticlePage = { articles: Page<ArticleSummary> };

export const getArticleCategory = () =>
  request<ArticleCategory[]>('/api/misc/articles-center/listArticleCategoryForApp');

export const getArticles = (data: ArticleQuery) =>
  request<ArticlePage>('/api/misc/articles-center/search', { data });

/** The published articles of a category, or with a word in their title: the newest fifty. */
export async function findArticles(
  wanted: Pick<ArticleQuery, 'categoryId' | 'title'>,
): Promise<ArticleSummary[]> {
  const page = await getArticles({ ...wanted, status: 'published', pageNo: 1, pageSize: 50 });
  return page?.articles?.total ? (page.articles.data ?? []) : [];
}
