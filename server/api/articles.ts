import type { ArticleCategory, ArticlePage, ArticleSummary } from '@/articles/api';
import type { Article } from '@/domain/session/userApi';
import type { Call, Routes } from '../call';
import { articles } from '../data/articles';
import { articleCategories, publishedArticles } from '../data/publishedArticles';

const HOUR = 3_600_000;

export const articleRoutes: Routes = {
  'GET /api/misc/articles-center/article/query': ({ query }): Article | null => {
    const id = Number(query.id);
    const article = articles[id] ?? publishedArticles.find((published) => published.id === id);
    return article ? { id, title: article.title, content: article.content } : null;
  },

  'GET /api/misc/articles-center/listArticleCategoryForApp': (): ArticleCategory[] =>
    articleCategories,

  'GET /api/misc/articles-center/search': ({ query, origin }): ArticlePage => {
    const [pageNo, pageSize] = [Number(query.pageNo) || 1, Number(query.pageSize) || 10];
    const found = publishedArticles.filter(
      ({ categoryId, title }) =>
        (!query.categoryId || categoryId === Number(query.categoryId)) &&
        title.includes(query.title ?? ''),
    );
    const page = found.slice((pageNo - 1) * pageSize, pageNo * pageSize);
    return { articles: { data: page.map((one) => summaryOf(one, origin)), total: found.length } };
  },
};

function summaryOf(
  { id, title, author, type, isPinned }: (typeof publishedArticles)[number],
  origin: Call['origin'],
): ArticleSummary {
  const picture = (name: string | number) => `${origin}/pictures/article/${name}.svg`;
  const [headImageUrl, headImageUrl2, headImageUrl3] =
    type === 'app-multiple' ? [1, 2, 3].map((view) => picture(`${id}-${view}`)) : [picture(id)];
  return {
    id,
    title,
    author,
    headImageUrl,
    headImageUrl2,
    headImageUrl3,
    // Each is older than the one before.
    updatedAt: Date.now() - (id - 100) ** 2 * HOUR,
    top: isPinned ? 'yes' : 'no',
    articleType: type,
  };
}
