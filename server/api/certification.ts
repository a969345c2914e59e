/*
 * Handles the certification of shops: submitting papers, changing them, finding the salesman who
 * serves a buyer, and listing the operators of a district. Submitted papers pass through checked,
 * which refuses incomplete ones and takes the operator's name from the server's own list. takeIn
 * then stores them in the shared state, with a relation that relationOf derives from them. The
 * relation points back through authId, so the papers need their id before relationOf runs.
 */
import type { AreaMall } from '@/certification/api';
import type { ShopCertification } from '@/domain/session/api';
import { type Call, Refusal, type Routes, userOf, visitorOf } from '../call';
import { operators, PLATFORM_OPERATOR } from '../data/operators';
import { changePapers, papersFor, underReview } from '../rules/people/certifications';
import { inviterIn, worksFor } from '../rules/people/invitations';
import { nextId } from '../state/ids';
import { type Relation, sourceTypes } from '../state/people';

const A = '/api/user/web/userAuthentication';

/** The certification of shops. */
export const certificationRoutes: Routes = {
  [`POST ${A}/createAuthAndRelation`]: (call) => {
    const user = userOf(call);
    // checked returns the whole body, so the fields after its spread must come later to win.
    // Otherwise an id or authenticationStatus sent by the client would be stored.
    takeIn(call, {
      ...checked(call),
      id: nextId(call.state),
      buyerId: user.id,
      createdBy: user.id,
      registerMobile: user.mobile,
      ...inviterIn(call.state, user.id),
      authenticationStatus: '0',
      authenticationDesc: '',
    });
    return true;
  },

  [`POST ${A}/updateByCondition`]: (call) => {
    const record = checked(call);
    const known = papersFor(call, record.id);
    // underReview comes last, so its fields replace whatever the client sent under the same names.
    changePapers(call.state, known, { ...record, ...underReview });
    return true;
  },

  [`POST ${A}/getUserSource`]: () => 1,
  [`POST ${A}/querySalesManInfoByUserIdForApp`]: ({ query, state }) => {
    const relation = state.relations.find(({ userId }) => userId === Number(query.userId));
    const sellerId = relation?.sellerId ?? PLATFORM_OPERATOR;
    // With || an empty salesmanTel also falls back to the operator's own salesman. If there is
    // none either, tel is '' and the answer is null.
    const tel = relation?.salesmanTel || salesmanOf(sellerId);
    return { result: tel && worksFor(state, tel, sellerId) ? tel : null };
  },
  'POST /api/user/web/checkSalesManTel': ({ body, state }) =>
    worksFor(state, body.tel, Number(body.sellerId)),

  'POST /api/item/shop/listShopInfoByLocation': ({ body }): AreaMall[] =>
    operators
      .filter(
        ({ sellerId, location }) =>
          sellerId !== PLATFORM_OPERATOR && location.regionId === Number(body.regionId),
      )
      .map(({ sellerId, sellerName }) => ({ sellerId, sellerName })),

  'GET /api/pay/center/payment/create/wxIndexScheme': ({ origin }) => ({
    wx_index_url: `${origin}/pictures/business.html?mobile=小程序`,
  }),
};

/** The salesman who serves shops without one of their own, if the operator has named one. */
const salesmanOf = (operatorId: number) =>
  operators.find(({ sellerId }) => sellerId === operatorId)?.salesman?.mobile ?? '';

/** Checks a certification: it must be complete, and name the operator of the shop's district. */
function checked({ body }: Call): ShopCertification {
  const record = body as ShopCertification;
  if (!record.images?.[0] || !record.license || !record.shopName || !record.tel)
    throw new Refusal('认证资料不完整');
  const mall = operators.find(({ sellerId }) => sellerId === Number(record.sellerId));
  // A missing district becomes NaN, which equals nothing, so such papers are refused too.
  const serves = mall?.location.regionId === Number(record.location?.regionId);
  if (!mall || !serves) throw new Refusal('sales.area.not.exist');
  return { ...record, sellerName: mall.sellerName };
}

/** Saves the visitor's new certification, and makes its shop his present one. */
export function takeIn(call: Call, certification: ShopCertification) {
  const { certifications, relations } = call.state;
  const user = userOf(call);
  // A relation without a certification is filled, instead of adding a second one.
  const unused = relations.find(
    ({ userId, sellerId, authId }) =>
      userId === user.id && sellerId === certification.sellerId && authId === undefined,
  );
  // If the certification names no salesman, the one who brought the shop serves it.
  const salesManTel = certification.salesManTel || unused?.salesmanTel || '';
  const papers = { ...certification, salesManTel };
  certifications.push(papers);
  const entry = relationOf(call, papers);
  // The relation is changed in place and keeps its old id. If the unused one has id 7 and the
  // entry drew 12, the result is the entry's data under id 7, and relationId becomes 7. Without
  // the last argument, references to 7 would break.
  if (unused) Object.assign(unused, entry, { id: unused.id });
  else relations.push(entry);
  user.relationId = (unused ?? entry).id;
}

/**
 * Builds the relation but doesn't store it; that is left to the caller. Without a visitor it
 * belongs to user 0 and counts as a buyer's.
 */
export function relationOf(call: Call, certification: ShopCertification): Relation {
  const owner = visitorOf(call);
  return {
    id: nextId(call.state),
    userId: owner?.id ?? 0,
    sellerId: certification.sellerId,
    sellerName: certification.sellerName,
    shopname: certification.shopName,
    appId: 'riredeve',
    customerChannel: certification.shopType,
    authenticationStatus: '0',
    authenticationDesc: '',
    authId: Number(certification.id),
    salesmanTel: certification.salesManTel || salesmanOf(certification.sellerId),
    source: 'BUYER',
    sourceType: sourceTypes[owner?.kind ?? 'buyer'],
  };
}
