/*
 * Picks ads, category shelves and flash sales for a shop and its operator. A shop's choice of
 * categories is kept in state.boundCategories: the bind route replaces it, and the category route
 * reads it back, or builds two groups of its own while there is none. Both check ids against
 * categoriesBelow, so what is stored and what is drawn come from the same catalogue. Flash sales
 * are worked out from the deals and the clock on each request.
 */
import type { OperatorCategoryNode, UserCategoryTree } from '@/domain/goods/categoryTree';
import type { FlashSalePeriod } from '@/domain/promotion/salePeriods';
import type { HomeAd, requestBindUserCategory } from '@/home/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { homeAds } from '../data/homeAds';
import { operators } from '../data/operators';
import { dealsAt, timesOf } from '../rules/deals/deals';
import { findSku, priceAt } from '../rules/goods/stock';
import { categoriesBelow } from './catalog';

/**
 * Taken from the client's own request function, so a change to what the page sends shows up here
 * as a type error.
 */
type Binding = Parameters<typeof requestBindUserCategory>[0];

/**
 * A missing or unknown operatorId gives undefined, which callers turn into a switch of 0 or an
 * empty list of ads.
 */
const operatorOf = ({ query }: Call) =>
  operators.find(({ sellerId }) => sellerId === Number(query.operatorId));

/** The home page of shop owners, without its designed part. */
export const homeRoutes: Routes = {
  'GET /api/item/ad/switch/find': (call): number => operatorOf(call)?.mallSwitch ?? 0,

  'GET /api/item/ad/renderForApp': (call): HomeAd[] =>
    operatorOf(call)?.mallSwitch ? homeAds(call.origin) : [],

  /** The categories of a shop's trade; at first two, one with more shelves than the home page shows. */
  'GET /api/item/operator/category/binding/home-user-category': (call): UserCategoryTree => {
    const user = userOf(call);
    const own = categoriesBelow(undefined, call.origin);
    const trade = call.state.boundCategories.find(
      ({ userId, operatorId }) =>
        userId === user.id && operatorId === Number(call.query.operatorId),
    );
    if (trade) {
      // Walks the stored ids rather than the catalogue, so the shelves appear in the order the
      // user chose. An id that the catalogue no longer has is left out.
      const chosen = trade.categoryIds.flatMap(
        (id) => own.find(({ operatorCategoryInfo }) => operatorCategoryInfo.id === id) ?? [],
      );
      return { result: { operatorCategoryWithChildrenInfoList: chosen } };
    }
    // Without a choice, the second level of the catalogue is laid out flat and cut in two: the
    // first 12 shelves, then up to 3 more. With 14 shelves the second group gets 2.
    const shelves = own.flatMap(({ childrenList }) => childrenList ?? []);
    const bound = (id: number, name: string, childrenList: OperatorCategoryNode[]) => ({
      operatorCategoryInfo: { id, name, logo: `${call.origin}/pictures/category/${id}.svg` },
      childrenList,
    });
    return {
      result: {
        operatorCategoryWithChildrenInfoList: [
          bound(1, '便利店常备', shelves.slice(0, 12)),
          bound(2, '社区热卖', shelves.slice(12, 15)),
        ],
      },
    };
  },

  'POST /api/item/operator/category/binding/user-category-bind': (call): boolean => {
    const { id: userId } = userOf(call);
    const { operatorCategoryIds, ...body }: Binding = call.body;
    const operatorId = Number(body.operatorId);
    // Sorts a copy, so the request body keeps its order. Category 30 with sort 2 and category 10
    // with sort 1 are stored as [10, 30], and the sort numbers themselves are dropped.
    const categoryIds = [...operatorCategoryIds]
      .sort((one, other) => one.sort - other.sort)
      .map(({ operatorCategoryId }) => operatorCategoryId);
    const known = categoriesBelow(undefined, call.origin).map(
      ({ operatorCategoryInfo }) => operatorCategoryInfo.id,
    );
    // The length needs its own test because every is true for an empty list. The check comes
    // before the old choice is removed, so a refused request leaves that choice in place.
    if (!categoryIds.length || !categoryIds.every((id) => known.includes(id)))
      throw new Refusal('请选择有效的商品类目');
    const { state } = call;
    // An entry stays if its user or its operator differs, which removes just this pair. With the
    // push below, there is one choice per user and operator.
    state.boundCategories = state.boundCategories.filter(
      (bound) => bound.userId !== userId || bound.operatorId !== operatorId,
    );
    state.boundCategories.push({ userId, operatorId, categoryIds });
    return true;
  },

  'POST /api/promotion/preferentialLimitTimeActivity/getList': ({
    state,
    body,
    origin,
  }): FlashSalePeriod[] =>
    dealsAt(state, Number(body.operatorId), 'priceCut')
      .filter(({ isSalePeriod, status }) => isSalePeriod && !status)
      .map((deal) => {
        const { startAt, endAt } = timesOf(state, deal);
        // Read once per deal so that currentTime, residueTime and status agree. residueTime runs
        // to the end even before the start: for a sale from 1000 to 5000, now = 3000 gives 2000
        // and status 1, while now = 500 gives 4500 and status 0.
        const now = Date.now();
        return {
          id: deal.id,
          operatorId: Number(body.operatorId),
          startAt,
          expireAt: endAt,
          currentTime: now,
          residueTime: endAt - now,
          status: startAt > now ? 0 : 1,
          activityList: Object.entries(deal.prices).flatMap(([skuId, price]) => {
            // Object.entries hands over the SKU ids as text, hence Number. The list has one entry
            // per SKU, so two SKUs of the same goods appear as two entries with the same id; SKUs
            // that can't be found are skipped.
            const { goods, sku } = findSku(state, Number(skuId)) ?? {};
            if (!goods || !sku) return [];
            return [
              {
                id: goods.id,
                itemId: goods.id,
                name: goods.name,
                mainImage: `${origin}/pictures/goods/${goods.id}.svg`,
                minPrice: price,
                maxPrice: priceAt(state, sku, Number(body.operatorId)),
              },
            ];
          }),
        };
      })
      .filter(({ expireAt }) => expireAt > Date.now())
      .sort((one, other) => one.startAt - other.startAt)
      // The page has room for three; the next ones follow when one is over.
      .slice(0, 3),

  // This shop has no live broadcast, so that its home page looks as on most days.
  'GET /api/promotion/live/switch': (call): boolean => userOf(call).id !== 20001,
};
