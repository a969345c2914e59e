/*
 * Serves pages that are put together from widgets, along with the goods, categories, coupons and
 * articles that the widgets ask for. A page is found by matching its path against the requested
 * one; its widgets then become a flat list of nodes under one root, and their data goes into a
 * separate map with the same node ids. Goods cards come from one helper, whether they are part of
 * a page or fetched on their own, so prices and the rule of what is for sale agree.
 */
import type { DesignAnswer, LatestArticles } from '@/design/api';
import type { DesignNode, DesignPageInfo } from '@/design/pageData';
import type { OperatorCategoryNode } from '@/domain/goods/categoryTree';
import type { MallGoodsItem } from '@/domain/goods/types';
import { matchSegments, parseUrl, segmentsOf } from '@/kernel/url';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { designedPages } from '../data/designedPages';
import type { WidgetSeed } from '../data/designedWidgets';
import { publishedArticles } from '../data/publishedArticles';
import { claimCoupon } from '../rules/deals/coupons';
import { cardMaker, isForSale } from '../rules/goods/cards';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';
import { plainText } from './articles';
import { categoriesBelow } from './catalog';

const pagesOf = (call: Call) => designedPages(Number(call.query.owner), call.origin);

/** The pages that operators have designed, and the data of their widgets. Guests can see them too. */
export const designRoutes: Routes = {
  'GET /api/design/page/list': (call): DesignPageInfo[] =>
    pagesOf(call).map(({ path, isIndex = false }) => ({ path, isIndex, layout: '默认布局' })),

  'GET /api/design/page/design-data': (call): DesignAnswer => {
    // Just the pathname takes part in the match, so a query behind the path makes no difference.
    const segments = segmentsOf(parseUrl(call.query.path).pathname);
    const isDraft = call.query.release === '0';
    for (const page of pagesOf(call)) {
      const params = matchSegments(segmentsOf(page.path), segments);
      // A hidden draft doesn't end the search: a later page that matches the same path can still
      // answer. Among several matches the first in the list wins, so the order of the designed
      // pages matters.
      if (!params || (page.isDraft && !isDraft)) continue;
      const title = typeof page.title === 'function' ? page.title(params) : page.title;
      return {
        ...layOut(call, page.widgets(params)),
        page: { title, name: title, description: '' },
      };
    }
    throw new Refusal('页面尚未发布');
  },

  'POST /api/promotion/userCoupon/obtain/': (call) =>
    Boolean(claimCoupon(call.state, Number(call.query.activityId), userOf(call).id, Date.now())),

  /** Leaves out unknown goods and those off the shelves. */
  'GET /api/item/shop-items': (call): MallGoodsItem[] =>
    cardsOf(call, (call.query.itemIds ?? '').split(',').map(Number)),

  /** The categories asked for; below each, a first group holds all its shelves. */
  'GET /api/web/item/shop-category/childrenTree': (call): OperatorCategoryNode[] => {
    // The ids stay texts and the category ids are turned into texts to compare. In the result, a
    // category with child A, which has shelves, and child B, which has none, gets a first group
    // listing A and B, followed by A as a group of its own. The first group is a copy, so the
    // category itself keeps its name.
    const ids = (call.query.ids ?? '').split(',');
    return categoriesBelow(undefined, call.origin)
      .filter(({ operatorCategoryInfo }) => ids.includes(String(operatorCategoryInfo.id)))
      .map((node) => ({
        ...node,
        childrenList: [
          { ...node, operatorCategoryInfo: { ...node.operatorCategoryInfo, name: '热门分类' } },
          ...(node.childrenList ?? []).filter(({ childrenList }) => childrenList?.length),
        ],
      }));
  },

  /** An outside page: a topic links to it through another host name of this machine. */
  'GET /pictures/page/news.html': () =>
    new Response(NEWS, { headers: { 'content-type': 'text/html; charset=utf-8' } }),

  'GET /api/misc/articles-center/paging-latest-article': ({ query, origin }): LatestArticles => {
    const ids = (query.categoryIds ?? '').split(',').map(Number);
    const found = publishedArticles.filter(({ categoryId }) => ids.includes(categoryId));
    // Total counts all matches, while "empty" speaks of this page alone, so the two can disagree.
    // An article without a type gets no picture address.
    const data = pageOf(found, query).map(({ id, title, content, type }) => ({
      id,
      title,
      description: plainText(content),
      headImageUrl: type ? `${origin}/pictures/article/${id}.svg` : '',
    }));
    return { data, total: found.length, empty: data.length === 0 };
  },
};

/**
 * The handler reads this when it is called, not while the routes are being built, so the constant
 * may stand below them.
 */
const NEWS = `<!doctype html><html lang="zh"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>行业资讯</title>
<style>body { margin: 0; padding: 24px 20px; font: 16px/1.8 sans-serif; color: #333 } h1 { font-size: 22px }</style>
<h1>夏季饮料销量预计增长两成</h1>
<p>气象部门预计今年入夏较早。批发渠道的数据显示，水、冰红茶与气泡水的周销量已连续三周上升。</p>
<p>业内人士建议社区小店提前两周备货，并把冰柜的前三排留给新品。</p></html>`;

/** A designed page with its widgets. The last child has no node, like a widget that was deleted. */
function layOut(call: Call, widgets: WidgetSeed[]): DesignAnswer {
  // The position in the list gives the id: w0, w1 and so on. The data below is keyed by the same
  // positions, so both must run over the same unfiltered list, or widgets would show each other's
  // data.
  const nodes: DesignNode[] = widgets.map(({ widget, config }, at) => ({
    id: `w${at}`,
    type: 'component',
    path: widget,
    config,
  }));
  // The nodes are sent as a flat list, and childIds alone makes it a tree and sets the order of
  // the widgets.
  const root: DesignNode = {
    id: 'root',
    type: 'container',
    config: { __styles: { backgroundColor: '#F5F6F8' } },
    childIds: [...nodes.map(({ id }) => id), 'removed'],
  };
  return {
    designData: { body: JSON.stringify([...nodes, root]) },
    serviceData: Object.fromEntries(
      widgets.flatMap((widget, at) => {
        // A widget without data gets no key at all in serviceData.
        const result = serve(call, widget);
        return result ? [[`w${at}`, result]] : [];
      }),
    ),
  };
}

function serve(call: Call, { goods, data, hasFailed }: WidgetSeed) {
  // Failure is tested first, so a widget marked this way fails even if it has goods or data.
  if (hasFailed) return { __ERROR__: { message: 'service timeout', stack: 'at goods.list' } };
  // Data of null is still sent as an answer; undefined alone means that there is nothing to send.
  if (!goods) return data === undefined ? undefined : { _DATA_: data };
  // Nested lists are tabs: [[1, 2], [3]] gives two lists of cards, while [1, 2] gives no tabs and
  // so one plain list.
  const tabs = goods.flatMap((entry) => (Array.isArray(entry) ? [cardsOf(call, entry)] : []));
  return { _DATA_: tabs.length ? tabs : cardsOf(call, goods as number[]) };
}

/** The cards of these goods, in this order, with the visitor's prices. */
function cardsOf(call: Call, ids: number[]): MallGoodsItem[] {
  const buying = buyingOf(call);
  // A missing or unreadable owner gives NaN, and "||" replaces that as well as 0 with the
  // visitor's operator. The result decides both the prices and which goods count as for sale.
  const operatorId = Number(call.query.owner) || buying.operatorId;
  const toCard = cardMaker(call.state, { ...buying, operatorId }, call.origin);
  // Unknown ids vanish because flatMap flattens the empty array; an id that is named twice gives
  // two cards.
  return ids
    .flatMap((id) => call.state.goods.get(id) ?? [])
    .filter((goods) => isForSale(goods, operatorId))
    .map(toCard);
}
