import type { OperatorCategoryNode, UserCategoryTree } from '@/domain/goods/categoryTree';
import type { FlashSalePeriod } from '@/domain/promotion/salePeriods';
import type { HomeAd } from '@/home/api';
import { type Call, type Routes, userOf } from '../call';
import { deals, type PriceCut } from '../data/deals';
import { seedSku } from '../data/goods';
import { homeAds } from '../data/homeAds';
import { operators } from '../data/operators';
import { timesOf } from '../rules/deals';
import { categoriesBelow } from './catalog';

const operatorOf = ({ query }: Call) =>
  operators.find(({ sellerId }) => sellerId === Number(query.operatorId));

/** The home of shop owners beside its designed page. */
export const homeRoutes: Routes = {
  'GET /api/item/ad/switch/find': (call): number => operatorOf(call)?.mallSwitch ?? 0,

  'GET /api/item/ad/renderForApp': (call): HomeAd[] =>
    operatorOf(call)?.mallSwitch ? homeAds(call.origin) : [],

  /** The two categories that a shop has chosen: one has more shelves than the home shows. */
  'GET /api/item/operator/category/binding/home-user-category': (call): UserCategoryTree => {
    userOf(call);
    const shelves = categoriesBelow(undefined, call.origin).flatMap(
      ({ childrenList }) => childrenList ?? [],
    );
    const bound = (id: number, name: string, childrenList: OperatorCategoryNode[]) => ({
      operatorCategoryInfo: { id, name },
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

  'POST /api/promotion/preferentialLimitTimeActivity/getList': ({
    state,
    body,
    origin,
  }): FlashSalePeriod[] =>
    deals
      .filter((deal): deal is PriceCut => deal.kind === 'priceCut' && deal.isSalePeriod === true)
      .map((deal) => {
        const { startAt, endAt } = timesOf(state, deal);
        return {
          id: deal.id,
          operatorId: Number(body.operatorId),
          startAt,
          expireAt: endAt,
          currentTime: Date.now(),
          activityList: Object.entries(deal.prices).flatMap(([skuId, price]) => {
            const { goods } = seedSku(Number(skuId)) ?? {};
            if (!goods) return [];
            const mainImage = `${origin}/pictures/goods/${goods.id}.svg`;
            return [{ id: goods.id, name: goods.name, mainImage, minPrice: price }];
          }),
        };
      })
      .filter(({ expireAt }) => expireAt > Date.now())
      .sort((one, other) => one.startAt - other.startAt),

  // Nobody broadcasts to the first shop, which sees its home as it is on most days.
  'GET /api/promotion/live/switch': (call): boolean => userOf(call).id !== 20001,
};
