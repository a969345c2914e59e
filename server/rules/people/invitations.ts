import type { ShopCertification } from '@/domain/session/api';
import type { Call } from '../../call';
import { PLATFORM_OPERATOR } from '../../data/operators';
import type { PlatformState } from '../../state';
import type { Account, Relation } from '../../state/people';
import { giveCoupon } from '../deals/coupons';
import { keepPromotion } from './partners';

/** Who invited a new user, as his registration names him; unchecked, as links can contain anything. */
export type Bringer = {
  salesManTel?: unknown;
  oldUserId?: unknown;
  /** The user who shared the link to the registration page. */
  sid2?: unknown;
  oldUserMobile?: unknown;
  oldStoreName?: unknown;
};

/** Whether `tel` belongs to a salesman of this operator; for the platform's own, any salesman will do. */
export const worksFor = (
  { accounts, relations }: PlatformState,
  tel: unknown,
  sellerId: number,
): boolean =>
  accounts.some(
    ({ id, mobile, kind }) =>
      kind === 'salesman' &&
      mobile === tel &&
      (sellerId === PLATFORM_OPERATOR ||
        relations.some((relation) => relation.userId === id && relation.sellerId === sellerId)),
  );

/** Assigns a new shop to its salesman, and remembers who invited it, for the reward. */
export function keepBringer(
  state: PlatformState,
  newcomer: Account,
  relation: Relation,
  { salesManTel, oldUserId, sid2, oldUserMobile, oldStoreName }: Bringer,
): void {
  const { sellerId } = relation;
  const bringer = state.accounts.find(({ id }) => id === Number(oldUserId ?? sid2));
  const ofBringer = state.relations.find(
    (each) => each.userId === bringer?.id && each.sellerId === sellerId,
  );
  const salesman = [salesManTel, bringer?.mobile, ofBringer?.salesmanTel].find((tel) =>
    worksFor(state, tel, sellerId),
  );
  if (salesman) relation.salesmanTel = String(salesman);
  if (bringer) keepPromotion(state, newcomer, bringer, Date.now());
  if (bringer?.kind !== 'buyer') return;
  state.invitations.push({
    userId: newcomer.id,
    mobile: newcomer.mobile,
    inviterId: bringer.id,
    inviterMobile: String(oldUserMobile ?? bringer.mobile),
    inviterShop: String(oldStoreName ?? ofBringer?.shopname ?? ''),
    at: Date.now(),
  });
  if (relation.authenticationStatus === '1') rewardInviter(state, newcomer.id);
}

/** The part of a certification that tells a salesman which shop invited this one. */
export function inviterIn(
  { invitations }: PlatformState,
  userId: number,
): Partial<ShopCertification> {
  const found = invitations.find((each) => each.userId === userId);
  return found
    ? { userSource: 1, oldUserMobile: found.inviterMobile, oldStoreName: found.inviterShop }
    : {};
}

/** The invitation campaign, which never ends: for each certified shop, its inviter gets a coupon. */
export const inviting = {
  id: 9301,
  couponId: 91701,
  startsAt: (now: number) => new Date(now).setHours(0, 0, 0, 0) - 30 * 86_400_000,
  endsAt: (now: number) => new Date(now).setHours(23, 59, 59, 0) + 60 * 86_400_000,
  rules:
    '活动期间，新用户通过您的邀请注册并完成门店认证，每成功一位，您获得一张邀请奖励券。\n同一手机号注销后重新注册认证，不重复奖励。\n优惠券在认证通过后自动发放，可在“我的-优惠券”查看。',
};

/** Gives the inviter his coupon. Call it when a shop has been certified. */
export function rewardInviter(state: PlatformState, userId: number | undefined): void {
  const found = state.invitations.find((each) => each.userId === userId);
  const isKnown = state.invitations.some(
    ({ mobile, isRewarded }) => isRewarded && mobile === found?.mobile,
  );
  if (!found || isKnown) return;
  found.isRewarded = true;
  giveCoupon(state, inviting.couponId, found.inviterId, Date.now());
}

export const isCertifiedOwner = ({ relations }: PlatformState, id: number): boolean =>
  relations.some(
    ({ userId, authenticationStatus }) => userId === id && authenticationStatus === '1',
  );

/** The link in a user's referral code, kept short so that the code is easy to scan. */
export const referralLink = ({ origin }: Call, userId: unknown) =>
  `${origin}/sign-up?sid2=${userId}`;
