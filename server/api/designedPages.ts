import type { DesignAnswer } from '@/design/api';
import type { DesignNode, DesignPageInfo } from '@/design/pageData';
import { matchSegments, parseUrl, segmentsOf } from '@/kernel/url';
import { type Call, Refusal, type Routes } from '../call';
import { designedPages, type WidgetSeed } from '../data/designedPages';
import { cardMaker } from '../rules/cards';
import { buyingOf } from './buying';

const pagesOf = (call: Call) => designedPages(Number(call.query.owner), call.origin);

/** What operators have laid out; guests see it, too. */
export const designRoutes: Routes = {
  'GET /api/design/page/list': (call): DesignPageInfo[] =>
    pagesOf(call).map(({ path, isIndex = false }) => ({ path, isIndex, layout: '默认布局' })),

  'GET /api/design/page/design-data': (call): DesignAnswer => {
    const segments = segmentsOf(parseUrl(call.query.path).pathname);
    for (const { path, title, widgets } of pagesOf(call)) {
      const params = matchSegments(segmentsOf(path), segments);
      if (!params) continue;
      const seeds = widgets(params);
      const nodes: DesignNode[] = [
        {
          id: 'root',
          type: 'container',
          config: { __styles: { backgroundColor: '#F5F6F8' } },
          childIds: seeds.map((_, at) => `w${at}`),
        },
        ...seeds.map(
          ({ widget, config }, at): DesignNode => ({
            id: `w${at}`,
            type: 'component',
            path: widget,
            config,
          }),
        ),
      ];
      return {
        designData: { body: JSON.stringify(nodes) },
        serviceData: Object.fromEntries(
          seeds.flatMap((seed, at) =>
            seed.goods ? [[`w${at}`, { _DATA_: cardsOf(call, seed.goods) }]] : [],
          ),
        ),
        page: { title, name: title, description: '' },
      };
    }
    throw new Refusal('页面不存在');
  },
};

/** The goods as this shop may buy them here; what is off the shelves is left out. */
function cardsOf(call: Call, goods: NonNullable<WidgetSeed['goods']>): unknown[] {
  const toCard = cardMaker(
    call.state,
    { ...buyingOf(call), operatorId: Number(call.query.owner) },
    call.origin,
  );
  const draw = (ids: number[]) =>
    ids
      .flatMap((id) => call.state.goods.get(id) ?? [])
      .map(toCard)
      .filter(({ lowPrice }) => lowPrice !== undefined);
  return goods.flatMap((entry) => (Array.isArray(entry) ? [draw(entry)] : draw([entry])));
}
