import type { UserCoupon as CouponRecord } from '@/domain/buying/userCoupon';
import { settings } from '@/kernel/settings';
import { Refusal } from '../../call';
import { type Coupon, coupons } from '../../data/deals';
import type { PlatformState } from '../../state';
import type { UserCoupon } from '../../state/benefits';
import { nextId } from '../../state/ids';
import { type Buying, leftOf, type QuotedLine } from '../carts/lines';
import { isNotSent } from '../goods/stock';
import { runs, timesOf } from './deals';

/** The id of a coupon that the buyer has; undefined takes the best one. */
export type CouponChoice = number | 'none' | undefined;

export type Offer = { mine: UserCoupon; coupon: Coupon; off: number; lines: QuotedLine[] };
export type CouponOffers = {
  usable: Offer[];
  unusable: (Offer & { reason: string })[];
  chosen?: Offer;
};

export const couponOf = (id: number) => coupons.find((coupon) => coupon.id === id);

/** How many of a coupon each buyer, and all buyers together, may claim by default. */
const CLAIMS = { each: 1, all: 100 };

/** How many of a coupon this buyer can still claim, and all buyers together. */
export function claimsLeft(
  { coupons: claimed }: Pick<PlatformState, 'coupons'>,
  couponId: number,
  userId: number | undefined,
) {
  const { each, all } = { ...CLAIMS, ...couponOf(couponId)?.claims };
  const taken = claimed.filter((mine) => mine.couponId === couponId);
  const own = taken.filter((mine) => mine.userId === userId);
  const totalRemain = Math.max(0, all - taken.length);
  return { remain: Math.min(Math.max(0, each - own.length), totalRemain), totalRemain };
}

/** Whether shops of the operator `at` may claim this coupon. */
export const isOffered = ({ code, isGift, operatorId }: Coupon, at: number) =>
  !code && !isGift && (operatorId ?? at) === at;

/** "满100减10", "满3件8折" */
export function ruleOf({ fee, quantity, off, percent, pays }: Coupon): string {
  const condition = quantity ? `满${quantity}件` : fee ? `满${fee / 100}` : '';
  if (pays === 'piece') return `${condition}抵扣1件`;
  if (pays === 'freight') return `${condition}减运费${off / 100}`;
  return percent ? `${condition}${percent / 10}折` : `${condition || '立'}减${off / 100}`;
}

/** A coupon's reduction and its condition: "0" means that there is none. */
export function drawWorth({ fee, quantity, off, percent, pays }: Coupon) {
  const isPiece = pays === 'piece';
  return {
    type: pays === 'freight' ? 20 : 1,
    display: {
      key: percent ? 'percent.discount' : 'fixed.price.best',
      details: {
        discount: percent || isPiece ? undefined : off,
        percent,
        quantity,
        fee: quantity || isPiece ? undefined : fee || '0',
      },
    },
  };
}

/** A coupon as all cards show it. */
export function drawCoupon(state: PlatformState, coupon: Coupon) {
  const { id, name, goodsIds, brands, distribution } = coupon;
  const { startAt, endAt } = timesOf(state, coupon);
  const rule = ruleOf(coupon);
  return {
    activity: { id, name, displayName: rule, desc: `${name}：${rule}`, startAt, expiredAt: endAt },
    ...drawWorth(coupon),
    extra: { fitShop: goodsIds ? '限指定商品可用' : '全场商品可用' },
    source: brands && settings.brandCouponSource,
    brandNames: brands,
    distributionType: distribution,
  } satisfies CouponRecord;
}

/** A coupon with how many of it this user can still claim. */
export function drawClaimable(state: PlatformState, coupon: Coupon, userId: number | undefined) {
  const { activity, ...drawn } = drawCoupon(state, coupon);
  return { ...drawn, activity: { ...activity, ...claimsLeft(state, coupon.id, userId) } };
}

/** The client's status numbers: 0 unused, 1 used, -2 expired. */
export function usedStatusOf(state: PlatformState, mine: UserCoupon, now: number): 0 | 1 | -2 {
  if (isUsed(state, mine)) return 1;
  const coupon = couponOf(mine.couponId);
  return coupon && timesOf(state, coupon).endAt > now ? 0 : -2;
}

export function claimCoupon(state: PlatformState, couponId: number, userId: number, now: number) {
  const coupon = couponOf(couponId);
  if (!coupon || coupon.code || coupon.isGift || !runs(state, coupon, now))
    throw new Refusal('优惠券不存在或已过期');
  return take(state, couponId, userId, now);
}

/** Claims a coupon by its code; such coupons can't be claimed in another way. */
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

/** Gives a user a coupon that he has won or was sent, so he needn't claim it. */
export const giveCoupon = (state: PlatformState, couponId: number, userId: number, now: number) =>
  state.coupons.push({ id: nextId(state), userId, couponId, claimedAt: now });

/** Coupons that new users are offered together. */
export const welcomeCoupons = [9102, 9121, 9122];
const NEWCOMER = 20007;

export const isNewcomer = (state: Pick<PlatformState, 'coupons'>, userId: number) =>
  userId === NEWCOMER && !state.coupons.some((mine) => mine.userId === userId);

const DAY = 86_400_000;
const SHARE_COUPON = 9102;

/** Gives a coupon for sharing, at most one a day; returns how many were given. */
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

/** Whether a coupon was used for an order that isn't closed; a closed one gives it back. */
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

/**
 * The buyer's coupons from one issuer for these lines, and the one that is used: his choice, or else the best
 * one. `freight` is what the delivery costs.
 */
export function offerCoupons(
  state: PlatformState,
  ask: Buying,
  issuer: Coupon['issuer'],
  lines: QuotedLine[],
  freight: number,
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
    const meant = lines.filter(
      // Coupons don't lower the price of memberships and gift sets.
      ({ goods }) => !isNotSent(goods) && (coupon.goodsIds?.includes(goods.id) ?? true),
    );
    const worth = leftOf(meant);
    const pieces = meant.reduce((sum, { quantity }) => sum + quantity, 0);
    const { fee, quantity = 0, operatorId, pays } = coupon;
    const offer = { mine, coupon, off: offOf(coupon, meant, freight), lines: meant };
    const reason =
      (startAt > now && '未到可用时间') ||
      (operatorId && operatorId !== ask.operatorId && '不适用于当前区域') ||
      (!meant.length && '不适用于所选商品') ||
      (worth < fee && `还差${(fee - worth) / 100}元可用`) ||
      (pieces < quantity && `还差${quantity - pieces}件可用`) ||
      (pays === 'freight' && !freight && '本单免运费，无需使用');
    if (reason) unusable.push({ ...offer, reason });
    else usable.push(offer);
  }
  usable.sort((one, other) => other.off - one.off);
  const chosen =
    choice === 'none' ? undefined : (usable.find(({ mine }) => mine.id === choice) ?? usable[0]);
  return { usable, unusable, chosen };
}

function offOf({ off, percent, pays }: Coupon, lines: QuotedLine[], freight: number): number {
  const worth = leftOf(lines);
  if (pays === 'freight') return Math.min(off, freight);
  if (pays === 'piece')
    return Math.max(0, ...lines.map(({ sums, quantity }) => Math.floor(sums.total / quantity)));
  return percent ? Math.floor((worth * (100 - percent)) / 100) : Math.min(off, worth);
}
