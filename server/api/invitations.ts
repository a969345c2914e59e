/*
 * Answers the calls around inviting: checks before an invitation, the running activity, its
 * rewards, referral and member codes, and the memberships bought through a salesman. Handlers find
 * the caller with `userOf` or `salesmanOf` and then select the records of the shared state that
 * carry his id. The two lists are sorted newest first and cut by `pageOf`, while their totals are
 * counted before the cut. Nothing here writes to the state.
 */
import type { Page } from '@/components/list/requestPage';
import type {
  InvitationActivity,
  InvitationRewards,
  InvitedMembership,
  MemberCode,
  ReferralCode,
} from '@/invitation/api';
import { type Routes, userOf } from '../call';
import { operators } from '../data/operators';
import { drawMembership } from '../rules/deals/memberships';
import { pageOf } from '../rules/pages';
import { inviting, isCertifiedOwner, referralLink } from '../rules/people/invitations';
import { salesmanOf } from '../rules/people/salesmen';
import { timeText } from '../time';

/** How salesmen and shops invite further shops. */
export const invitationRoutes: Routes = {
  'GET /api/user/web/check/needShopName': ({ query }): boolean =>
    operators.some(
      ({ sellerId, isOpenToAll }) => isOpenToAll && sellerId === Number(query.operatorId),
    ),
  'POST /api/user/web/check/userAuth': ({ state, body }): boolean =>
    state.accounts.some(({ mobile }) => mobile === body.userMobile),

  'GET /api/promotion/web/newCouponActivity/getProgressActivityInfo': (
    call,
  ): InvitationActivity => {
    userOf(call);
    // Both dates derive from one reading of the clock, so that they belong to the same period even
    // if the answer is built just as one period ends.
    const now = Date.now();
    return {
      startAt: timeText(inviting.startsAt(now)),
      expireAt: timeText(inviting.endsAt(now)),
      desc: inviting.rules,
    };
  },
  'POST /api/promotion/web/newCouponRecord/invitationRewardsView': (call): InvitationRewards => {
    const { state, body } = call;
    const { id } = userOf(call);
    // `filter` makes a new array, so sorting leaves the order in the state alone. The status is
    // worked out afresh at each call, so an invited shop counts as certified as soon as
    // `isCertifiedOwner` says so.
    const invited = state.invitations
      .filter(({ inviterId }) => inviterId === id)
      .sort((one, other) => other.at - one.at)
      .map((each) => ({ ...each, status: isCertifiedOwner(state, each.userId) ? 1 : 0 }));
    const certified = invited.filter(({ status }) => status).length;
    // An absent or empty filter shows everybody. The counts below ignore it: with five invited and
    // two certified, asking for '1' gives a total of 2, but still 5, 2 and 3 as the user counts.
    const { newAuthStatus = '' } = body;
    const found = invited.filter(
      ({ status }) => newAuthStatus === '' || status === Number(newAuthStatus),
    );
    return {
      userCouponCount: invited.filter(({ isRewarded }) => isRewarded).length,
      allUserCount: invited.length,
      authUserCount: certified,
      unAuthUserCount: invited.length - certified,
      infoResponsePaging: {
        data: pageOf(found, body).map(({ mobile, at, status }) => ({
          newUserMobile: mobile,
          newUserAt: at,
          newAuthStatus: status,
        })),
        total: found.length,
      },
    };
  },

  'GET /api/user/web/userRegionRelations/qrcode-url': (call): { result: string } => {
    const { id } = userOf(call);
    const code: ReferralCode = {
      data: `${call.origin}/pictures/referral/${id}.svg`,
      qrcode: referralLink(call, id),
    };
    // The code travels as JSON text inside the JSON answer, so the client has to parse `result` a
    // second time.
    return { result: JSON.stringify(code) };
  },

  'GET /api/item/member/code': (call): MemberCode => {
    const { id, name, nickname, mobile } = salesmanOf(call);
    return {
      nickName: nickname ?? name,
      mobile,
      qrCodeUrl: `${call.origin}/pictures/member-code/${id}.svg`,
    };
  },
  'GET /api/trade/saleman/management/getBuyerMemberBuyLog': (call): Page<InvitedMembership> => {
    const { state } = call;
    const { id } = salesmanOf(call);
    const found = state.orders
      .filter(({ invitedBy }) => invitedBy === id)
      .sort((one, other) => other.placedAt - one.placedAt);
    const data = pageOf(found, call.query).map((order) => {
      // A buyer can have shops with several operators, so the name is looked up by buyer and
      // operator together. Without such a relation `authName` stays undefined.
      const shop = state.relations.find(
        ({ userId, sellerId }) => userId === order.buyerId && sellerId === order.operatorId,
      );
      return { ...drawMembership(state, order), id: order.id, authName: shop?.shopname };
    });
    return { data, total: found.length };
  },
};
