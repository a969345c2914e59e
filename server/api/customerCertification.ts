/*
 * Keeps shop certifications and the relations that tie their users to operators. A new
 * certification gets the operator of its region and is saved by takeIn for the user himself, or by
 * tie for a salesman's customer. The other handlers build on a stored certification from
 * papersFor: they change it, tie it to a further operator or copy it for another user.
 * Certifications and relations are separate lists in call.state, joined by authId, so a new
 * certification needs an entry in both.
 */
import type { ShopCertification } from '@/domain/session/api';
import { type Call, Refusal, type Routes, urlOf, userOf } from '../call';
import { operators, PLATFORM_OPERATOR } from '../data/operators';
import { changePapers, papersFor, underReview } from '../rules/people/certifications';
import { currentRelation } from '../rules/people/relations';
import { nextId } from '../state/ids';
import { relationOf, takeIn } from './certification';

const A = '/api/user/web/userAuthentication';

/** Certifications that are sent in one call, and their further operators and users. */
export const customerCertificationRoutes: Routes = {
  [`GET ${A}/query`]: (call): ShopCertification | null => {
    const user = userOf(call);
    const { authId } = call.query;
    const own = call.state.certifications.filter(({ buyerId }) => buyerId === user.id);
    // An authId in the query comes before the current relation. If neither is there, Number gives
    // NaN, which matches no certification.
    const wanted = Number(authId ?? currentRelation(call)?.authId);
    // The newest certification stands in only when none was asked for by id. An id that isn't
    // among the user's own gives null, not another shop's papers.
    const found = own.find(({ id }) => id === wanted) ?? (authId ? undefined : own.at(-1));
    if (!found) return null;
    // The full image addresses go into a copy, so the stored certification keeps its paths.
    return { ...found, images: found.images.map((path) => urlOf(call, path)) };
  },

  [`POST ${A}/create`]: (call) => {
    const user = userOf(call);
    const record = checked(call);
    // The platform's operator is skipped here because it is the fallback: it gets the shop when no
    // other operator is in the region.
    const mall = operators.find(
      ({ sellerId, location }) =>
        sellerId !== PLATFORM_OPERATOR && location.regionId === Number(record.location?.regionId),
    );
    // A salesman applies for his customer.
    const isOwn = user.kind !== 'salesman';
    // The buyerId in the body counts only for a salesman. For anyone else it is ignored, and the
    // user himself is the owner.
    const ownerId = isOwn ? user.id : Number(record.buyerId);
    if (!call.state.accounts.some(({ id }) => id === ownerId)) throw new Refusal('该用户不存在');
    // The fields after the spread replace what the body sent, so the caller can't choose the id,
    // the owner, the operator or the status.
    const papers: ShopCertification = {
      ...record,
      // This form has no photo of the shop front.
      doorHeadPicture: record.doorHeadPicture ?? '',
      id: nextId(call.state),
      buyerId: ownerId,
      sellerId: mall?.sellerId ?? PLATFORM_OPERATOR,
      sellerName: mall?.sellerName,
      authenticationStatus: '0',
    };
    if (isOwn) takeIn(call, papers);
    else tie(call, ownerId, papers);
    return true;
  },

  [`POST ${A}/update`]: (call) => {
    // checked refuses an incomplete form before the stored certification is looked up.
    const known = papersFor(call, checked(call).id);
    // The order of the spreads matters: the id and the review status come last, so the body can't
    // overwrite them, and each change puts the papers under review again.
    changePapers(call.state, known, { ...call.body, id: known.id, ...underReview });
    return true;
  },

  'GET /api/user/web/userRegion/regionListByCity': (call) => {
    const { citycode, authId } = call.query;
    // Operators that the shop is already tied to are left out of the choice. Without an authId
    // nothing matches NaN, and all operators in the city are offered.
    const tied = call.state.relations
      .filter((relation) => relation.authId === Number(authId))
      .map(({ sellerId }) => sellerId);
    return operators
      .filter(
        ({ sellerId, location }) =>
          sellerId !== PLATFORM_OPERATOR &&
          location.cityId === Number(citycode) &&
          !tied.includes(sellerId),
      )
      .map(({ sellerId, sellerName }) => ({ id: sellerId, name: sellerName }));
  },

  'POST /api/user/admin/userAuthentication/createNewUserRegionRelations': (call) => {
    const { relations } = call.state;
    const { sellerId, authId, salesmanTel } = call.body;
    const known = papersFor(call, authId);
    const mall = operators.find((each) => each.sellerId === Number(sellerId));
    if (!mall) throw new Refusal('运营中心不存在');
    const isOfShop = (relation: { authId?: number }) => relation.authId === known.id;
    const tied = relations.find((each) => isOfShop(each) && each.sellerId === mall.sellerId);
    // Asking again for the same operator only changes the salesman's phone, so a shop has no
    // second relation to it.
    if (tied) {
      tied.salesmanTel = salesmanTel;
      return true;
    }
    const { sellerName } = mall;
    // Its place follows the shop's last relation: if that is at index 5, the new one goes in at 6.
    // Without any, -1 + 1 is 0, and the || puts it at the end instead of the front.
    const more = relationOf(call, {
      ...known,
      sellerId: mall.sellerId,
      sellerName,
      salesManTel: salesmanTel,
    });
    // Inserted after the shop's other relations.
    relations.splice(relations.findLastIndex(isOfShop) + 1 || relations.length, 0, {
      ...more,
      authenticationStatus: known.authenticationStatus,
    });
    return true;
  },

  'GET /api/user/web/buyer/sign-up/getinfo-by-identifier': (call) => {
    userOf(call);
    const found = call.state.accounts.find(({ mobile }) => mobile === call.query.identifier);
    if (!found) return null;
    // Only these four fields are returned, so the rest of the account stays on the server.
    const { id, mobile, nickname, name } = found;
    return { id, mobile, nickname, username: name };
  },

  [`POST ${A}/createUserAuthenticationByClone`]: (call) => {
    const known = papersFor(call, call.body.authId);
    const receiver = call.state.accounts.find(({ id }) => id === Number(call.body.userId));
    if (!receiver) throw new Refusal('该用户不存在');
    // The copy gets its own id and owner but keeps the status, so papers that were accepted stay
    // accepted for the receiver.
    tie(call, receiver.id, { ...known, id: nextId(call.state), buyerId: receiver.id });
    return true;
  },
};

/** Saves a certification, and its user's relation to the operator. */
function tie(call: Call, userId: number, certification: ShopCertification) {
  // The id must be set before this, as the relation refers to the certification by it. The user
  // and the status are written over whatever relationOf gives.
  call.state.certifications.push(certification);
  const { authenticationStatus } = certification;
  call.state.relations.push({
    ...relationOf(call, certification),
    userId,
    authenticationStatus,
    sourceType: 'BUYER',
  });
}

/**
 * The cast checks nothing by itself. Only images, licence, shop name and phone are tested, and an
 * empty list of images counts as missing.
 */
function checked({ body }: Call): ShopCertification {
  const record = body as ShopCertification;
  if (!record.images?.length || !record.license || !record.shopName || !record.tel)
    throw new Refusal('认证资料不完整');
  return record;
}
