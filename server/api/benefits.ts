/*
 * Answers what a buyer sees and does with coupons, gift cards and points. `couponsOf` and
 * `cardsOf` collect what belongs to the user and work out its status at the moment of the call;
 * the routes filter, count and page these lists. Points are read from their moves, with gains and
 * spending told apart by sign. The one route that changes something is the exchange of points for
 * a coupon, which it leaves to `exchangePoints`.
 */
import type {
  BrandMiniProgram,
  GiftCard,
  GiftCardUsage,
  IntegralExchangeItem,
  ScorePage,
} from '@/benefits/api';
import type { Page } from '@/components/list/requestPage';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import type { CardSummary, MyCoupons } from '@/domain/promotion/couponApi';
import { settings } from '@/kernel/settings';
import { type Call, Refusal, type Routes, userOf, visitorOf } from '../call';
import { coupons } from '../data/deals';
import {
  couponOf,
  drawClaimable,
  drawCoupon,
  isOffered,
  usedStatusOf,
} from '../rules/deals/coupons';
import { runs } from '../rules/deals/deals';
import { cardNumber, readCard } from '../rules/deals/giftCards';
import { drawPointOffers, exchangePoints } from '../rules/deals/pointOffers';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';
import { timeText } from '../time';

/** A buyer's coupons, gift cards and points. */
export const benefitRoutes: Routes = {
  'GET /api/promotion/userCoupon/paging': (call): MyCoupons => {
    const { query } = call;
    const mine = couponsOf(call);
    // Counts over all of the user's coupons, not over those asked for, so the three numbers stay
    // the same whichever status is being looked at.
    const count = (isMeant: (status: number) => boolean) =>
      mine.filter(({ usedStatus }) => isMeant(usedStatus)).length;
    // Status 0 is available, 1 is used, and each negative status counts as expired. Without a
    // status the answer lists the available ones; asking for -1 also finds a coupon with -2.
    const asked = Number(query.usedStatus) || 0;
    const found = mine.filter(({ usedStatus }) =>
      asked < 0 ? usedStatus < 0 : usedStatus === asked,
    );
    return {
      detail: { data: pageOf(found, query, 10), total: found.length },
      availableCount: count((status) => status === 0),
      usedCount: count((status) => status === 1),
      expiredCount: count((status) => status < 0),
    };
  },

  'GET /api/promotion/activity/pageCoupons': (call): Page<UserCoupon> => {
    const { operatorId } = buyingOf(call);
    // Offered by this operator and running right now. Guests see the list too, which is why the
    // drawing below takes a user id that may be undefined.
    const found = coupons.filter(
      (coupon) => isOffered(coupon, operatorId) && runs(call.state, coupon, Date.now()),
    );
    const data = pageOf(found, call.query).map((coupon) =>
      drawClaimable(call.state, coupon, visitorOf(call)?.id),
    );
    return { data, total: found.length };
  },

  /** Only this user is a member at the outside brand. */
  [`GET ${settings.brandClub.configPath}`]: (call: Call): BrandMiniProgram | null =>
    userOf(call).id === 20014
      ? { path: '/pages/club/index', wxOriginalAppId: settings.miniProgram }
      : null,

  'GET /api/promotion/user/card/summary': (call): CardSummary => {
    const all = cardsOf(call);
    const count = (asked: string) => all.filter(({ status }) => status === asked).length;
    return {
      availableCount: count('available'),
      expiredCount: count('expired'),
      usedCount: count('used'),
    };
  },

  'GET /api/promotion/user/card/paging': (call): Page<GiftCard> => {
    const isHistory = call.query.history === 'true';
    // The history holds every card that isn't available, so used and expired ones; otherwise only
    // the available cards are listed.
    const found = cardsOf(call).filter(({ status }) => (status !== 'available') === isHistory);
    const data = pageOf(found, call.query).map(
      ({ id, faceValue, balance, startAt, expiredAt }) => ({
        id,
        resourceId: cardNumber(id),
        display: { details: { discount: faceValue } },
        balance,
        // All cards of a kind expire at the same time.
        activity: { id, shopId: 1, startAt, expiredAt, extra: { useRemark: '全场商品' } },
      }),
    );
    return { data, total: found.length };
  },

  'GET /api/promotion/user/card/usage': (call): Page<GiftCardUsage> => {
    const cardId = Number(call.query.benefitId);
    // The moves below are picked by card id alone, so this check is what keeps a user from reading
    // the moves of another's card.
    if (!cardsOf(call).some(({ id }) => id === cardId)) throw new Refusal('礼品卡不存在');
    // The balance after each move is added up while the list is walked in stored order, so the
    // list may only be reversed and paged afterwards. Moves of +100 without an order, then -30 and
    // +10 with orders leave 100, 70 and 80; the answer shows 80, then 70.
    let remain = 0;
    const found = call.state.cardMoves
      .filter((move) => move.cardId === cardId)
      .flatMap(({ amount, orderId, at }, place): GiftCardUsage[] => {
        remain += amount;
        const delta = Math.abs(amount);
        // A move without an order isn't shown, but its amount has been added above, as the later
        // balances need it.
        if (!orderId) return [];
        return [
          { id: place, eventId: orderId, type: amount < 0 ? 1 : 2, delta, createdAt: at, remain },
        ];
      })
      .reverse();
    return { data: pageOf(found, call.query), total: found.length };
  },

  'GET /api/promotion/web/integralExchange/findExchangeIntegralPage': (
    call,
  ): IntegralExchangeItem[] => drawPointOffers(call.state, userOf(call).id),

  'POST /api/promotion/userCoupon/integralExchangeCoupon': (call) => {
    exchangePoints(call.state, Number(call.body.id), userOf(call).id);
    return true;
  },

  'GET /api/promotion/web/integralUserRecord/receive-page': (call) =>
    scoresOf(call, (points) => points > 0),
  'GET /api/promotion/web/integralUserRecord/exchange-page': (call) =>
    scoresOf(call, (points) => points < 0),
};

/** The visitor's coupons, the newest first. */
function couponsOf(call: Call) {
  const { state } = call;
  const { id: userId } = userOf(call);
  // Relies on `state.coupons` being in order of receipt, as the reversal alone puts the newest
  // first.
  return state.coupons
    .filter((mine) => mine.userId === userId)
    .flatMap((mine) => {
      const coupon = couponOf(mine.couponId);
      // A user's coupon whose coupon can't be found is left out.
      if (!coupon) return [];
      const drawn = drawCoupon(state, coupon);
      const { startAt, expiredAt } = drawn.activity;
      const usedStatus = usedStatusOf(state, mine, Date.now());
      // The order matters: the id of the user's own coupon must replace the id that `drawn` may
      // carry. The dates are copied up from the activity.
      return { ...drawn, id: mine.id, usedStatus, startAt, expiredAt };
    })
    .reverse();
}

/** The visitor's gift cards, the one that he bound last first. */
function cardsOf(call: Call) {
  const { id: userId } = userOf(call);
  // The status and balance come from `readCard` for the present moment and aren't kept on the
  // list, so a card can change status between two calls.
  return call.state.cards
    .filter((card) => card.userId === userId)
    .map(({ id }) => ({ id, ...readCard(call.state, id, Date.now()) }))
    .reverse();
}

/**
 * Used both for cutting the page and for the number of pages, so the two have to change together.
 * 21 moves make 3 pages, and none make 0.
 */
const SCORES = 10;

function scoresOf(call: Call, isMeant: (points: number) => boolean): ScorePage {
  const { id } = userOf(call);
  // A move of 0 points passes neither test and shows up in neither list. `filter` makes a new
  // array, so the sort leaves `state.pointMoves` alone.
  const found = call.state.pointMoves
    .filter((move) => move.userId === id && isMeant(move.points))
    .sort((one, other) => other.at - one.at);
  const data = pageOf(found, call.query, SCORES).map(({ reason, at, points }) => ({
    displayName: reason,
    pointsChangeAt: timeText(at),
    changePoints: points,
  }));
  return { data, pageCount: Math.ceil(found.length / SCORES) };
}
