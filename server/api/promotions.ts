/*
 * Handles the visitor's side of promotions: points for tasks, page settings, coupons and gift
 * cards. The rules for coupons and points sit in imported functions; the handlers choose the user,
 * turn ids into numbers, pass on the state and the current time, and shape the result. Claims are
 * made for the visitor, except on the valets route, where customerOf picks a customer instead.
 * Gift cards are bound right here, by changing the state.
 */
import type { ActivityImageConfig } from '@/domain/goods/types';
import type { ClaimResult, ShareGrant } from '@/domain/promotion/couponApi';
import type { IntegralAward, UserIntegralTask } from '@/domain/promotion/integral';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { pointTasks } from '../data/pointTasks';
import { claimCoupon, grantForShare, redeemCode } from '../rules/deals/coupons';
import { isTaskDone, rewardTask } from '../rules/deals/points';
import { pointsOf } from '../rules/money/balances';
import { currentRelation } from '../rules/people/relations';

/** Deals, coupons, points, gift cards, the prize wheel. */
export const promotionRoutes: Routes = {
  'POST /api/promotion/web/integralUserRecord/receiveIntegral': (call): IntegralAward => {
    const user = userOf(call);
    const isShop = user.kind === 'buyer' && currentRelation(call)?.authenticationStatus === '1';
    // Anyone but a buyer whose current relation has the status "1" gets 0 without rewardTask being
    // called, so nothing is recorded for them. Zero points is an ordinary answer with
    // receiveStatus false and no message, not a refusal.
    const points = isShop ? rewardTask(call.state, user.id, Number(call.body.source)) : 0;
    return { receiveStatus: points > 0, msg: points ? `恭喜获得${points}积分` : '' };
  },

  /** Settings by number: 1 for sale periods, 2 for the bundles page, 11 for the prize wheel. */
  'POST /api/promotion/web/activityImageConfig/view': ({
    body,
    origin,
  }): ActivityImageConfig | null => {
    // One name serves three places: "gifts" leads to ground/gifts.svg, head/gifts.svg and
    // dealRules.gifts. A new key therefore needs both pictures as well as a text.
    const pageOf = (name: keyof typeof dealRules): ActivityImageConfig => ({
      backImage: `${origin}/pictures/ground/${name}.svg`,
      mainImage: `${origin}/pictures/head/${name}.svg`,
      rule: dealRules[name],
    });
    // Built anew for each request because the picture addresses contain its origin.
    const known: Record<number, ActivityImageConfig> = {
      1: { ...pageOf('sales'), extraJson: JSON.stringify({ showOnHomePage: true }) },
      2: pageOf('bundles'),
      7: pageOf('timedDeal'),
      8: pageOf('groupBuy'),
      10: { ...pageOf('gifts'), extraMap: { showUserCenter: true } },
      11: { rule: wheelRules },
    };
    // A type without settings, or one that is no number, gives null and no error.
    return known[Number(body.type)] ?? null;
  },

  'GET /api/promotion/web/integralUserRecord/getUserIntegralTask': (call): UserIntegralTask => {
    const { id, kind } = userOf(call);
    // The balance and the tasks are sent to every kind of user; only integralSwitch tells buyers
    // from the rest.
    return {
      integralSwitch: kind === 'buyer' ? 1 : 0,
      remainingIntegral: pointsOf(call.state, id),
      ruleUserTaskInfos: pointTasks.map(({ code, name, points, line }) => ({
        activityType: code,
        activityName: name,
        activityDesc: line,
        rewardPoints: points,
        imageUrl: `${call.origin}/pictures/store/tasks/task-${code}.png`,
        finishStatus: isTaskDone(call.state, id, code) ? 'FINISH' : 'UN_FINISH',
      })),
    };
  },

  'POST /api/promotion/userCoupon/obtainAndRemain': (call): ClaimResult =>
    claimCoupon(call.state, Number(call.body.activityId), userOf(call).id, Date.now()),

  'POST /api/promotion/userCoupon/obtain': (call) =>
    Boolean(claimCoupon(call.state, Number(call.query.activityId), userOf(call).id, Date.now())),

  'POST /api/promotion/userCoupon/obtainForNewUser': (call) => {
    const { id } = userOf(call);
    // The ids come separated by commas: "12,15" claims 12 and then 15. The single results are not
    // looked at, so the true below does not say that a coupon was given.
    for (const couponId of (call.query.activityIds ?? '').split(','))
      claimCoupon(call.state, Number(couponId), id, Date.now());
    return true;
  },

  // Gives a coupon for sharing goods, at most one a day.
  'GET /api/promotion/userCoupon/obtainForShare': (call): ShareGrant => {
    const num = grantForShare(call.state, userOf(call).id, Date.now());
    return { result: num > 0, num };
  },

  'POST /api/promotion/userCoupon/exchange': (call) =>
    Boolean(redeemCode(call.state, String(call.body.resourceCode), userOf(call).id, Date.now())),

  /** Binds a gift card to the first user who enters its code. */
  'POST /api/promotion/user/card/exchange': (call) => {
    const { state, body } = call;
    const user = userOf(call);
    const card = state.cards.find(({ secret }) => secret === body.resourceCode);
    if (!card) throw new Refusal('卡密不存在');
    // A card is bound once and for all here: even its own holder is refused on entering the code
    // again.
    if (card.userId) throw new Refusal('该礼品卡已被绑定');
    card.userId = user.id;
    // Cards are kept in the order in which they were bound.
    state.cards = [...state.cards.filter((other) => other !== card), card];
    return true;
  },

  'POST /api/promotion/userCoupon/valets/obtain': (call): ClaimResult => {
    const { activityId } = call.body;
    // customerOf is evaluated before claimCoupon starts, so a refused caller leaves no claim
    // behind.
    return claimCoupon(call.state, Number(activityId), customerOf(call), Date.now());
  },
};

/**
 * The keys are the names that pageOf accepts. Line breaks inside the texts are sent as they stand,
 * so indenting the lines would change what users read.
 */
const dealRules = {
  sales: `1. 每场限时特惠有开始和结束时间，开抢后可按活动价下单。
2. 活动库存有限，售完即止；超出活动库存的部分按原价计算。`,
  bundles: '',
  timedDeal: `1. 活动期间，销量越高，价格越低。
2. 提前下单锁定库存，活动结束以最终价格退还差价。
3. 部分商品每家店铺限购，以商品页说明为准。`,
  groupBuy: `1. 发起拼团或参加其他店铺的拼团，付款后即参团成功。
2. 24小时内凑齐人数即成团发货，未成团自动退款。
3. 同一个团每家店铺只能参加一次。`,
  gifts: `1. 选择礼品组并付款后，填写领取人的手机号，每个手机号限领一份。
2. 将领取卡片转发给收礼人，对方凭手机号在小程序中领取。
3. 未领取的礼品可以修改领取人或作废，作废后费用原路返还。
4. 礼品逾期未领取，统一退款。`,
};

/**
 * Kept apart from dealRules because type 11 sends only a rule and no pictures, while each key
 * there is a valid name for pageOf.
 */
const wheelRules = `1. 活动期间，实付满¥100的订单可获得一次抽奖机会，每天最多3次。
2. 优惠券即时发放，可在“我的-优惠券”中查看。
3. 实物奖品随待发货订单一起发出，请勿取消订单。
4. 每个订单只能抽一次，活动结束后未使用的次数作废。`;

/** The customer for whom a salesman claims a coupon; others may not claim for somebody else. */
function customerOf(call: Call): number {
  const { receiveUserId, receiveUserAuthId } = call.body;
  // receiveUserAuthId is optional: if given, the relation must match both ids; if not, the first
  // relation of that user will do.
  const served = call.state.relations.find(
    ({ userId, authId }) =>
      userId === Number(receiveUserId) &&
      (!receiveUserAuthId || authId === Number(receiveUserAuthId)),
  );
  if (userOf(call).kind !== 'salesman' || !served) throw new Refusal('只能为自己的客户领取');
  // Returns the id from the state, which is a number, whereas the body may carry it as text.
  return served.userId;
}
