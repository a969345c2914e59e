/*
 * Tells the client who is logged in, which shop relation is current, and what is known of a shop
 * or a mobile number. Each handler is found by its method and path and works on the call's state.
 * The first two answer null without a visitor, while those that need an account take it from
 * userOf. The client gets the ids of relations from one answer and sends one back to choose a
 * shop, which is then kept on the user as relationId.
 */
import type { OperatorRelation, ShopCertification } from '@/domain/session/api';
import type { AuthUser, User } from '@/domain/session/user';
import type { MobileCheck } from '@/login/api';
import { Refusal, type Routes, urlOf, userOf, visitorOf } from '../call';
import { siblingAccounts, siblingApp } from '../data/people';
import { isNewcomer } from '../rules/deals/coupons';
import { membershipStatusOf } from '../rules/deals/memberships';
import { missingPapers, papersFor } from '../rules/people/certifications';
import { currentRelation, relationsOf } from '../rules/people/relations';
import { customersOf } from '../rules/people/salesmen';
import { sourceTypes } from '../state/people';

/** The visitor's account, and the shop that he has chosen. */
export const accountRoutes: Routes = {
  'GET /api/user/web/current-user': (call): User | null => {
    const user = visitorOf(call);
    if (!user) return null;
    // Without a current relation the status and the salesman's number are undefined, and the rest
    // still stands. A user without a picture gets a drawn one by id: user 7 has
    // /pictures/avatar/7.svg. In extra, newuser is the text "true" or "false", and a right of the
    // same name would replace it, as the rights are spread last.
    return {
      id: user.id,
      name: user.name,
      nickname: user.nickname ?? user.name,
      mobile: user.mobile,
      sourceType: sourceTypes[user.kind],
      authenticationStatus: currentRelation(call)?.authenticationStatus,
      tenantId: 1,
      logo: `${call.origin}/pictures/avatar/${user.id}.svg`,
      avatar: user.avatar ?? `${call.origin}/pictures/avatar/${user.id}.svg`,
      channel: user.channel,
      userDetail: {
        birthday: user.birthday,
        gender: user.gender,
        salesManTel: currentRelation(call)?.salesmanTel,
      },
      advancedUser: false,
      affiliations: user.kind === 'supplier' ? [{ shopId: user.id }] : undefined,
      extra: { newuser: String(isNewcomer(call.state, user.id)), ...user.rights },
    };
  },

  'GET /api/user/web/current-user-authentication': (call): AuthUser | null => {
    const user = visitorOf(call);
    if (!user) return null;
    const relation = currentRelation(call);
    // The relation's authId goes out under two names, authId and shopId. Its own id is
    // userRegionRelationId, which changeUserRegion expects back together with the sellerId as
    // regionId.
    return {
      id: user.id,
      sourceType: sourceTypes[user.kind],
      authenticationStatus: relation?.authenticationStatus,
      authenticationDesc: relation?.authenticationDesc,
      sellerId: relation?.sellerId,
      shopName: relation?.shopname,
      authId: relation?.authId,
      shopId: relation?.authId,
      userRegionRelationId: relation?.id,
      mobile: user.mobile,
      username: user.account ?? user.mobile,
      operatorName: relation?.sellerName,
      memberShipStatus: membershipStatusOf(call.state, user.id),
      isShowVendorName: 1,
      isShowNonRefundable: 1,
      extra: { referRight: String(user.kind === 'salesman') },
    };
  },

  'POST /api/user/web/userRegionRelations/findAuthRegionInfoListByUserIdAndIndustry': (
    call,
  ): OperatorRelation[] => {
    const user = userOf(call);
    // The id may come as text, so it is converted before comparing. A missing one becomes NaN,
    // which equals nothing, and is refused as well.
    if (Number(call.body.userId) !== user.id) throw new Refusal('无权查看该用户的店铺');
    return relationsOf(call, user.id).map(({ userId: _, ...relation }) => relation);
  },

  'POST /api/user/web/changeUserRegion': (call) => {
    const user = userOf(call);
    const { userRegionRelationId, regionId } = call.body;
    // Both ids must belong to one relation of this user. If relation 5 has seller 9, then 5 with 9
    // is found, but 5 with 8 is refused.
    const relation = relationsOf(call, user.id).find(
      ({ id, sellerId }) => id === Number(userRegionRelationId) && sellerId === Number(regionId),
    );
    if (!relation) throw new Refusal('店铺与运营商的关系不存在');
    user.relationId = relation.id;
    return true;
  },

  'GET /api/user/web/userAuthentication/queryByAuthid': (call): ShopCertification => {
    const { state, query } = call;
    const newcomers = missingPapers(state, customersOf(state, userOf(call)));
    // Customers of this user whose papers are missing come first; papersFor is asked only when
    // none of them has the id.
    const certification =
      newcomers.find(({ id }) => id === Number(query.id)) ?? papersFor(call, query.id);
    // The salesman is found by his mobile number, and his account's name goes before the one
    // written in the certification.
    const salesman = state.accounts.find(({ mobile }) => mobile === certification.salesManTel);
    return {
      ...certification,
      salesManName: salesman?.name ?? certification.salesManName,
      images: certification.images.map((path) => urlOf(call, path)),
      doorHeadPicture: urlOf(call, certification.doorHeadPicture),
    };
  },

  'POST /api/user/web/buyer/sign-up/check-exist-by-identifierv2': ({
    query,
    body,
    state,
  }): MobileCheck => {
    const identifier = body.identifier ?? query.identifier;
    // The order decides: a number known both here and in the sibling app gives "2". Only one known
    // to the sibling alone gives "3", with that app's key and the user's id there; one unknown to
    // both gives "1".
    if (state.accounts.some(({ mobile }) => mobile === identifier)) return { checkFlag: '2' };
    const sibling = siblingAccounts.find(({ mobile }) => mobile === identifier);
    if (!sibling) return { checkFlag: '1' };
    return { checkFlag: '3', appkey: siblingApp.key, userId: sibling.id };
  },
};
