import type { IntegralAward } from '@/domain/promotion/integral';
import { type Routes, userOf } from '../call';
import { rewardTask } from '../rules/points';
import { currentRelation } from './account';

/** Deals, coupons, points, gift cards, the prize wheel. */
export const promotionRoutes: Routes = {
  'POST /api/promotion/web/integralUserRecord/receiveIntegral': (call): IntegralAward => {
    const user = userOf(call);
    const isShop = user.kind === 'buyer' && currentRelation(call)?.authenticationStatus === '1';
    const points = isShop ? rewardTask(call.state, user.id, Number(call.body.source)) : 0;
    return { receiveStatus: points > 0, msg: points ? `恭喜获得${points}积分` : '' };
  },
};
