/*
 * Serves articles from fixed data: one by id, the list of categories, and a search by category and
 * title. Both article routes build picture addresses from the caller's origin, and the search cuts
 * its page before it makes the summaries.
 */
import type { ArticleCategory, ArticlePage, ArticleSummary } from '@/articles/api';
import type { Article } from '@/domain/session/api';
import type { Call, Routes } from '../call';
import { articles } from '../data/articles';
import { articleCategories, publishedArticles } from '../data/publishedArticles';
import { pageOf } from '../rules/pages';

/**
 * In milliseconds. An article's age is the square of its id's distance from 100, in hours: id 103
 * is 9 hours old, id 110 is 100.
 */
const HOUR = 3_600_000;

export const articleRoutes: Routes = {
  'GET /api/misc/articles-center/article/query': ({ query, origin }): Article | null => {
    const id = Number(query.id);
    const published = publishedArticles.find((each) => each.id === id);
    // The text in `articles` wins over the published one with the same id. The picture and
    // description depend on `published` alone, so an article found only in `articles` comes
    // without them.
    const article = articles[id] ?? published;
    if (!article) return null;
    const { title, content } = article;
    const head = published && {
      headImageUrl: `${origin}/pictures/article/${id}.svg`,
      description: plainText(content).slice(0, 60),
    };
    return { id, title, content, ...head };
  },

  'GET /api/misc/articles-center/listArticleCategoryForApp': (): ArticleCategory[] =>
    articleCategories,

  'GET /api/misc/articles-center/search': ({ query, origin }): ArticlePage => {
    const found = publishedArticles.filter(
      ({ categoryId, title }) =>
        (!query.categoryId || categoryId === Number(query.categoryId)) &&
        title.includes(query.title ?? ''),
    );
    const page = pageOf(found, query, 10);
    return { articles: { data: page.map((one) => summaryOf(one, origin)), total: found.length } };
  },
};

/**
 * A tag becomes a space, so that the words of neighbouring paragraphs don't run together:
 * "<p>a</p><p>b</p>" gives "a" and "b" with two spaces between.
 */
export const plainText = (html: string) => html.replace(/<[^>]+>/g, ' ').trim();

function summaryOf(
  { id, title, author, type, isPinned }: (typeof publishedArticles)[number],
  origin: Call['origin'],
): ArticleSummary {
  const picture = (name: string | number) => `${origin}/pictures/article/${name}.svg`;
  // An `app-multiple` article with id 103 gets pictures "103-1" to "103-3". Other types get the
  // one picture "103", and the second and third address stay undefined.
  const [headImageUrl, headImageUrl2, headImageUrl3] =
    type === 'app-multiple' ? [1, 2, 3].map((view) => picture(`${id}-${view}`)) : [picture(id)];
  return {
    id,
    title,
    author,
    headImageUrl,
    headImageUrl2,
    headImageUrl3,
    // Each article is older than the one before.
    updatedAt: Date.now() - (id - 100) ** 2 * HOUR,
    top: isPinned ? 'yes' : 'no',
    articleType: type,
  };
}
