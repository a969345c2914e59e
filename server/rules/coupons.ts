import { Refusal } from '../call';
import { type Coupon, coupons } from '../data/deals';
import type { PlatformState } from '../state';
import type { UserCoupon } from '../state/benefits';
import { nextId } from '../state/ids';
import { runs, timesOf } from './deals';
import { type Buying, leftOf, type QuotedLine } from './lines';

/** A coupon of the buyer's by its id, or none; without a choice the best one is taken. */
export type CouponChoice = number | 'none' | undefined;

export type Offer = { mine: UserCoupon; coupon: Coupon; off: number; lines: QuotedLine[] };
export type CouponOffers = {
  usable: Offer[];
  unusable: (Offer & { reason: string })[];
  chosen?: Offer;
};

export const couponOf = (id: number) => coupons.find((coupon) => coupon.id === id);

/** How often each may be claimed, by one buyer and by all together. */
const CLAIMS = { each: 1, all: 100 };

/** How many of a coupon this buyer can still claim, and all buyers together. */
export function claimsLeft(
  { coupons: claimed }: Pick<PlatformState, 'coupons'>,
  couponId: number,
  userId: number | undefined,
) {
  const taken = claimed.filter((each) => each.couponId === couponId);
  const own = taken.filter((each) => each.userId === userId);
  const totalRemain = Math.max(0, CLAIMS.all - taken.length);
  return { remain: Math.min(Math.max(0, CLAIMS.each - own.length), totalRemain), totalRemain };
}

/** A coupon as cards offer it to those who may still claim it. */
export function drawClaimable(state: PlatformState, coupon: Coupon, userId: number | undefined) {
  const { id, name, fee, off } = coupon;
  const { startAt, endAt } = timesOf(state, coupon);
  return {
    activity: {
      id,
      name,
      displayName: `满${fee / 100}减${off / 100}`,
      startAt,
      expiredAt: endAt,
      ...claimsLeft(state, id, userId),
    },
    display: { key: 'fixed.price.best', details: { discount: off, fee } },
  };
}

export function claimCoupon(state: PlatformState, couponId: number, userId: number, now: number) {
  const coupon = couponOf(couponId);
  if (!coupon || coupon.code || !runs(state, coupon, now))
    throw new Refusal('优惠券不存在或已过期');
  return take(state, couponId, userId, now);
}

/** The same with the code of a coupon, which not everybody can claim. */
export function redeemCode(state: PlatformState, code: string, userId: number, now: number) {
  const coupon = coupons.find((each) => each.code && each.code === code);
  if (!coupon || !runs(state, coupon, now)) throw new Refusal('兑换码不存在或已失效');
  return take(state, coupon.id, userId, now);
}

function take(state: PlatformState, couponId: number, userId: number, now: number) {
  const { remain, totalRemain } = claimsLeft(state, couponId, userId);
  if (!totalRemain) throw new Refusal('优惠券已领完');
  if (!remain) throw new Refusal('您已领取过该优惠券');
  state.coupons.push({ id: nextId(state), userId, couponId, claimedAt: now });
  return claimsLeft(state, couponId, userId);
}

/** Won or given: nobody has to claim it. */
export const giveCoupon = (state: PlatformState, couponId: number, userId: number, now: number) =>
  state.coupons.push({ id: nextId(state), userId, couponId, claimedAt: now });

/** Coupons that new users are offered together. */
export const welcomeCoupons = [9102, 9121, 9122];
const NEWCOMER = 20007;

export const isNewcomer = (state: Pick<PlatformState, 'coupons'>, userId: number) =>
  userId === NEWCOMER && !state.coupons.some((mine) => mine.userId === userId);

const DAY = 86_400_000;
const SHARE_COUPON = 9102;

/** How many coupons a share brings: one a day. */
export function grantForShare(state: PlatformState, userId: number, now: number): number {
  const isRecent = state.coupons.some(
    (mine) => mine.userId === userId && mine.isForShare && mine.claimedAt > now - DAY,
  );
  if (isRecent) return 0;
  state.coupons.push({
    id: nextId(state),
    userId,
    couponId: SHARE_COUPON,
    claimedAt: now,
    isForShare: true,
  });
  return 1;
}

/** An order has used it up; a closed one gives it back. */
export const isUsed = (
  { purchases, orders }: PlatformState,
  { id }: UserCoupon,
  exceptBy?: number,
) =>
  purchases.some(
    (purchase) =>
      purchase.couponIds.includes(id) &&
      purchase.id !== exceptBy &&
      orders.some(({ purchaseId, closed }) => purchaseId === purchase.id && !closed),
  );

export function offerCoupons(
  state: PlatformState,
  ask: Buying,
  issuer: Coupon['issuer'],
  lines: QuotedLine[],
  choice: CouponChoice,
  now: number,
): CouponOffers {
  const usable: Offer[] = [];
  const unusable: CouponOffers['unusable'] = [];
  for (const mine of state.coupons) {
    const coupon = couponOf(mine.couponId);
    if (
      mine.userId !== ask.buyerId ||
      coupon?.issuer !== issuer ||
      isUsed(state, mine, ask.purchaseId)
    )
      continue;
    const { startAt, endAt } = timesOf(state, coupon);
    if (endAt <= now) continue;
    const meant = lines.filter(({ goods }) => coupon.goodsIds?.includes(goods.id) ?? true);
    const worth = leftOf(meant);
    const offer = { mine, coupon, off: Math.min(coupon.off, worth), lines: meant };
    const reason =
      (startAt > now && '未到可用时间') ||
      (coupon.operatorId && coupon.operatorId !== ask.operatorId && '不适用于当前区域') ||
      (!meant.length && '不适用于所选商品') ||
      (worth < coupon.fee && `还差${(coupon.fee - worth) / 100}元可用`);
    if (reason) unusable.push({ ...offer, reason });
    else usable.push(offer);
  }
  usable.sort((one, other) => other.off - one.off);
  const chosen =
    choice === 'none' ? undefined : (usable.find(({ mine }) => mine.id === choice) ?? usable[0]);
  return { usable, unusable, chosen };
}
