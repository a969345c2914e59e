/*
 * Tells the home page which pop-ups to show, hands out coupons and runs the prize wheel. Pending
 * greetings lie in state.greetings, and tell takes one out as it reports it, so even these GET
 * requests change state and a repeat gives the empty answer. For the wheel, drawsOf first brings
 * state.draws up to date with the user's orders; the turntable route then counts the draws, and
 * the spin route uses one up. The prize is fixed when a draw is added, not when the wheel is spun.
 */
import type { UserCoupon } from '@/domain/buying/userCoupon';
import type { LuckyDrawInfo, PrizeCoupon, PrizeItem } from '@/domain/promotion/luckyDraw';
import type { ActivityPopup } from '@/home/api';
import type { PopUpCouponActivity } from '@/home/couponApi';
import type { RewardRecord } from '@/home/greetingsApi';
import { type Call, type Routes, userOf, visitorOf } from '../call';
import { type Prize, wheel } from '../data/deals';
import { seedSku } from '../data/goods';
import {
  claimCoupon,
  claimsLeft,
  couponOf,
  drawClaimable,
  drawWorth,
  giveCoupon,
  isNewcomer,
  welcomeCoupons,
} from '../rules/deals/coupons';
import { timesOf } from '../rules/deals/deals';
import { paidFor } from '../rules/orders/orders';
import type { Greeting } from '../state/greetings';

/** Whether the user hasn't had this greeting yet; after this call he has. */
function tell(call: Call, greeting: Greeting): boolean {
  const user = userOf(call);
  const { greetings } = call.state;
  const at = greetings.findIndex((due) => due.userId === user.id && due.greeting === greeting);
  // The test matters: splice(-1, 1) would remove the last entry, which may be another user's
  // greeting.
  if (at >= 0) greetings.splice(at, 1);
  return at >= 0;
}

/** The greetings that the home page shows at its start, and the prize wheel. */
export const greetingRoutes: Routes = {
  'POST /api/promotion/web/newCouponRecord/alertUserNewGetRewards': (call): RewardRecord =>
    tell(call, 'reward')
      ? { id: 1, faceValue: '¥15', activity: { id: 9102, name: '平台满减券' } }
      : {},

  'GET /api/user/web/coupon/show': (call): { userBenefitInfo: UserCoupon[] } | null =>
    tell(call, 'coupons')
      ? {
          userBenefitInfo: offersOf(call, [9101, 9102, 9121]),
        }
      : null,

  'GET /api/promotion/statistics/queryUserCuponNum': (call): { result: number } => ({
    result: tell(call, 'count') ? 3 : 0,
  }),

  'GET /api/promotion/config/queryActivityPopupWindows': (call): ActivityPopup =>
    tell(call, 'activity')
      ? {
          updatedTime: '2027-01-01 08:00:00',
          imageUrl: `${call.origin}/pictures/store/activity-of-the-day.png`,
          skipType: 2,
          skipValue: '/topic/summer',
        }
      : {},

  'GET /api/promotion/statistics/pagingTreeActivityForNewUserByCode': (call) => ({
    activities: {
      coupon: isNewcomer(call.state, userOf(call).id) ? offersOf(call, welcomeCoupons) : [],
    },
  }),

  'GET /api/promotion/userCoupon/findPopUpCouponActivity': (call): PopUpCouponActivity => {
    const { id } = userOf(call);
    // Keeps the offers the user can still claim. When none is left, popUpSwitch turns false and
    // the window stays shut.
    const left = offersOf(call, [9101, 9123]).filter(
      ({ activity }) => claimsLeft(call.state, activity.id, id).remain,
    );
    return {
      popUpSwitch: left.length > 0,
      title: '开店礼包',
      skipUrl: '/topic/summer',
      activityInfos: left.map((offer) => ({
        ...offer,
        remain: { activityId: offer.activity.id },
      })),
    };
  },

  'POST /api/promotion/userCoupon/obtainBatch': (call) => {
    // Coupons are claimed one after another with no rollback, so if one claim throws, those before
    // it stand.
    for (const id of call.body.activityIdList)
      claimCoupon(call.state, Number(id), userOf(call).id, Date.now());
    return { result: true };
  },

  'GET /api/promotion/luckDraw/webCommon/turntable': (call): LuckyDrawInfo => {
    const user = visitorOf(call);
    // The first call to drawsOf may add draws for new orders. The later calls in this handler find
    // those orders known and add nothing, so the counts agree with each other.
    const left = drawsOf(call).filter(({ drawnAt }) => !drawnAt);
    // A visitor who isn't signed in gets a hidden wheel instead of a refusal, which is why this
    // route uses visitorOf where the spin uses userOf.
    if (!user || !drawsOf(call).length) return { show: false };
    // When left is empty, the spread receives 0, which adds no fields, so prizeItems is absent
    // while the counts are still sent.
    return {
      show: left.length > 0,
      id: wheel.id,
      orderIds: left.map(({ orderId }) => orderId),
      ...(left.length && { prizeItems: wheel.prizes.map((prize) => toItem(call, prize)) }),
      totalLuckyDrawsNum: left.length,
      todayLuckyDrawsNum: drawsOf(call).length,
      perDayTimes: wheel.perDayTimes,
      minPayAmount: wheel.minPayAmount,
      expireAt: timesOf(call.state, wheel).endAt,
      currentTime: Date.now(),
    };
  },

  'POST /api/promotion/luckDraw/webCommon//luckDraw': (call) => {
    const user = userOf(call);
    // Matching on an empty drawnAt makes a draw good for one spin: a repeated request for the same
    // order finds nothing and gets success false.
    const draw = drawsOf(call).find(
      ({ orderId, drawnAt }) => orderId === Number(call.body.orderId) && !drawnAt,
    );
    if (!draw || Number(call.body.activityId) !== wheel.id) return { success: false };
    draw.drawnAt = Date.now();
    const prize = wheel.prizes.find(({ id }) => id === draw.prizeId);
    // Coupon prizes are credited at once. For other kinds the spin just marks the draw and reports
    // the prize id.
    if (prize?.kind === 'coupon') giveCoupon(call.state, prize.couponId, user.id, Date.now());
    return { success: true, result: draw.prizeId };
  },
};

/**
 * Unknown coupon ids drop out through the empty array, and the rest keep the order in which they
 * were asked for.
 */
const offersOf = (call: Call, ids: number[]): UserCoupon[] =>
  ids.flatMap((id) => {
    const coupon = couponOf(id);
    if (!coupon) return [];
    const { startAt, endAt } = timesOf(call.state, coupon);
    return [{ ...drawClaimable(call.state, coupon, undefined), startAt, expiredAt: endAt }];
  });

/** The user's draws on the wheel. Once he has taken part, each order above a minimum adds one. */
function drawsOf(call: Call) {
  const { state } = call;
  const userId = visitorOf(call)?.id;
  // A function rather than a list, because it is read twice: before the loop to learn which orders
  // already have a draw, and at the end to include those just added.
  const own = () => state.draws.filter((draw) => draw.userId === userId);
  const known = own().map(({ orderId }) => orderId);
  // A user without a single draw gets none from his orders; the first has to come from elsewhere.
  // The check on userId also keeps visitors who aren't signed in out of the loop.
  if (userId && known.length)
    for (const order of state.orders)
      if (
        order.buyerId === userId &&
        !known.includes(order.id) &&
        paidFor(order) >= wheel.minPayAmount
      ) {
        // The order id decides the prize, so the same order gives the same prize however often it
        // is worked out. With 8 prizes, order 1003 gets index 1003 % 8 = 3, the fourth. On a wheel
        // without prizes the lookup fails and the id becomes 0.
        const { id: prizeId = 0 } = wheel.prizes[order.id % wheel.prizes.length] ?? {};
        state.draws.push({ userId, orderId: order.id, prizeId });
      }
  return own();
}

/**
 * The type number tells the page how to read prize: 2 comes with a list of coupons, 3 with goods,
 * and 1 with no prize at all.
 */
function toItem(call: Call, { id, name, ...prize }: Prize): PrizeItem {
  if (prize.kind === 'coupon') return { id, name, type: 2, prize: couponsOf(call, prize.couponId) };
  if (prize.kind === 'goods') {
    const { goods } = seedSku(prize.skuId) ?? {};
    return {
      id,
      name,
      type: 3,
      prize: {
        image: `${call.origin}/pictures/goods/${goods?.id}.svg`,
        name: goods?.name,
        attrs: goods?.spec,
        quantity: prize.quantity,
        unit: goods?.unit,
      },
    };
  }
  return { id, name, type: 1 };
}

function couponsOf(call: Call, couponId: number): PrizeCoupon[] {
  const coupon = couponOf(couponId);
  if (!coupon) return [];
  const { startAt, endAt } = timesOf(call.state, coupon);
  // The Swedish locale writes dates as 2024-03-05, with leading zeros, so replacing the hyphens
  // gives 2024.03.05. The day is that of the server's time zone.
  const day = (time: number) => new Date(time).toLocaleDateString('sv').replaceAll('-', '.');
  return [
    {
      id: coupon.id,
      name: coupon.name,
      display: drawWorth(coupon).display,
      startAt: day(startAt),
      expireAt: day(endAt),
    },
  ];
}
