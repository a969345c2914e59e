/*
 * Lists the coupons that can be bought with points and carries out such a purchase. Sales have no
 * counter of their own: the point moves that carry an offer's id are counted, once over all users
 * for the total limit and once for a single user for his own limit. The list and the purchase
 * share the same status and limit checks, so an offer shown as open can still be refused when the
 * user has used up his times or lacks points.
 */
import type { IntegralExchangeItem } from '@/benefits/api';
import { Refusal } from '../../call';
import { type PointOffer, pointOffers } from '../../data/savings';
import type { PlatformState } from '../../state';
import { pointsOf } from '../money/balances';
import { couponOf, drawWorth, giveCoupon } from './coupons';
import { timesOf } from './deals';

const countOf = (
  { pointMoves }: PlatformState,
  { id }: PointOffer,
  isCounted: (userId: number) => boolean = () => true,
) => pointMoves.filter((move) => move.offerId === id && isCounted(move.userId)).length;

/** How often a user can still buy this offer. */
const timesLeft = (state: PlatformState, offer: PointOffer, userId: number) =>
  (offer.each ?? Infinity) - countOf(state, offer, (id) => id === userId);

/** The client's status numbers: 0 open, 2 sold out, 3 expired, 4 withdrawn. */
function whyClosed(state: PlatformState, offer: PointOffer, now: number) {
  // The order decides which status wins: an offer that is both expired and sold out gives 3. An
  // offer without `all` never sells out.
  const coupon = couponOf(offer.couponId);
  if (!coupon || offer.isWithdrawn) return 4;
  if (timesOf(state, coupon).endAt <= now) return 3;
  return countOf(state, offer) < (offer.all ?? Infinity) ? 0 : 2;
}

/** The coupons that a user can buy with points. */
export const drawPointOffers = (
  state: PlatformState,
  userId: number,
  now = Date.now(),
): IntegralExchangeItem[] =>
  pointOffers.flatMap((offer) => {
    const coupon = couponOf(offer.couponId);
    // An offer whose coupon can't be found is left out, whereas a withdrawn one stays in the list
    // with status 4.
    if (!coupon) return [];
    const { startAt, endAt } = timesOf(state, coupon);
    const left = timesLeft(state, offer, userId);
    // Without `each` the difference is Infinity, which goes out as -2. With `each` 3 and one
    // purchase made, it is 2.
    return {
      id: offer.id,
      name: coupon.name,
      activity: { name: coupon.name },
      ...drawWorth(coupon),
      startAt,
      expiredAt: endAt,
      exchangeIntegral: offer.points,
      remainingIntegral: pointsOf(state, userId),
      remainingRedeemableTimes: Number.isFinite(left) ? left : -2,
      status: whyClosed(state, offer, now),
    };
  });

export function exchangePoints(
  state: PlatformState,
  offerId: number,
  userId: number,
  now = Date.now(),
) {
  const offer = pointOffers.find(({ id }) => id === offerId);
  // Every status but 0 refuses. All checks come before the first write, so a refusal leaves the
  // state as it was.
  if (!offer || whyClosed(state, offer, now)) throw new Refusal('该优惠券已不能兑换');
  if (timesLeft(state, offer, userId) <= 0) throw new Refusal('您的兑换次数已用完');
  if (pointsOf(state, userId) < offer.points) throw new Refusal('积分不足');
  const { name } = couponOf(offer.couponId) ?? {};
  const reason = `兑换${name}`;
  // The `offerId` on this move is what uses up both limits; without it the offer could be bought
  // without end.
  state.pointMoves.push({ at: now, userId, points: -offer.points, reason, offerId });
  giveCoupon(state, offer.couponId, userId, now);
}
