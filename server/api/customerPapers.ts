/*
 * Answers a salesman's calls about the papers of shops: listing, searching, editing, judging and
 * pinning them, next to small lookups of customer groups and channels. The list and the search
 * first choose relations, then hand them to one helper that joins the papers with their owners'
 * accounts and puts pinned shops first. The update checks rights and the submitted form before it
 * touches the shared state, so a refusal there leaves the papers as they were. Pinning stores a
 * time in the same papers, and the helper sorts by it on the next call.
 */
import type { Page } from '@/components/list/requestPage';
import type { StoreCertificationRow } from '@/customers/api';
import type { CustomerGroup, PapersUpdate } from '@/customers/papersApi';
import type { ShopCertification } from '@/domain/session/api';
import type { AreaShop } from '@/valet/api';
import { type Call, Refusal, type Routes, urlOf, userOf } from '../call';
import { channels } from '../data/channels';
import { customerGroups } from '../data/customerGroups';
import { pageOf } from '../rules/pages';
import {
  changePapers,
  judgePapers,
  missingPapers,
  papersFor,
} from '../rules/people/certifications';
import { currentRelation } from '../rules/people/relations';
import { customersOf, salesmanOf } from '../rules/people/salesmen';
import type { Relation } from '../state/people';
import { timeText } from '../time';

const A = '/api/user/web/userAuthentication';

/** The certifications of a salesman's shops, and the search among all shops of his operator. */
export const customerPapersRoutes: Routes = {
  [`GET ${A}/listBuyerInfoForSalesmanid`]: (call): StoreCertificationRow[] => {
    const salesman = salesmanOf(call);
    const { searchType, name = '' } = call.query;
    // flatMap filters and maps in one pass: an empty array drops the shop, a plain object becomes
    // one row.
    return papersOf(call, customersOf(call.state, salesman)).flatMap(({ papers, owner }) => {
      const sts = papers.authenticationStatus;
      const isWanted = papers.shopName.includes(name) || owner?.name.includes(name);
      // The tab number is translated before the comparison, so searchType 1 selects status '3' and
      // searchType 2 selects '0'. A searchType without an entry gives undefined, which matches no
      // status that is set.
      if (!isWanted || sts !== statuses[searchType ?? '']) return [];
      const { shopName, topAt } = papers;
      return { authId: Number(papers.id), shopName, buyer: owner?.mobile ?? '', sts, topAt };
    });
  },

  'GET /api/user/web/queryByLikeName': (call): Page<AreaShop> => {
    const salesman = salesmanOf(call);
    const { name = '', authenticationStatus = '0,1', salesManId, sellerId } = call.query;
    const operatorId = currentRelation(call)?.sellerId;
    // A missing sellerId becomes NaN, which equals nothing, and a visitor without a current
    // relation has no operatorId, so both are refused here. After this line operatorId is a
    // number.
    if (Number(sellerId) !== operatorId) throw new Refusal('只能查询本运营中心的门店');
    // The value of salesManId isn't used: its presence narrows the search to the customers of the
    // salesman who calls.
    const reached = salesManId ? customersOf(call.state, salesman) : call.state.relations;
    const here = reached.filter((each) => each.sellerId === operatorId && isShop(each));
    // The status filter is a comma-separated list whose parts are compared whole, so '0,1' accepts
    // '0' and '1'. Papers without an owner's account drop out, since a missing length isn't 11.
    const found = papersOf(call, here).filter(
      ({ papers, owner }) =>
        papers.shopName.includes(name) &&
        // Closed accounts have longer numbers.
        owner?.mobile.length === 11 &&
        authenticationStatus.split(',').includes(papers.authenticationStatus),
    );
    const data = pageOf(found, call.query).map(({ papers }): AreaShop => {
      // Location is taken out of the papers and its fields are spread flat into the row, after the
      // rest, so they win over fields of the same name.
      const { id, buyerId = 0, location, ...rest } = papers;
      return { ...rest, ...location, id: Number(id), buyerId, sellerId: operatorId ?? 0 };
    });
    return { data, total: found.length };
  },

  [`POST ${A}/salesman/update`]: (call): { result: boolean } => {
    const salesman = salesmanOf(call);
    const { authenticationStatus: verdict, ...changes }: PapersUpdate = call.body;
    const papers = papersFor(call, changes.id);
    // These rights are texts, and the text 'false' is truthy, which is why it is compared
    // explicitly below. A salesman without rights gets undefined for both and passes neither
    // check.
    const { auditStorePermission: mayReview, editStorePermission: mayEdit } = salesman.rights ?? {};
    const isOnlyAddress = changes.auditStorePermission === 0;
    if (verdict) {
      // Papers can be judged while their status is '0'; a second verdict is refused.
      if (papers.authenticationStatus !== '0') throw new Refusal('该门店已审核');
      if (!mayReview || mayReview === 'false') throw new Refusal('您没有审核门店的权限');
    } else if (!isOnlyAddress && mayEdit !== 'true') throw new Refusal('您没有编辑门店的权限');
    // readChanges throws on an incomplete form before anything is written, so the verdict below
    // isn't given either. Verdict '2' skips the form altogether and needs no complete data.
    if (verdict !== '2') changePapers(call.state, papers, readChanges(changes, isOnlyAddress));
    if (verdict) judgePapers(call.state, papers, verdict);
    return { result: true };
  },

  [`POST ${A}/topAuthedSuccessBuyer`]: (call) => {
    salesmanOf(call);
    const papers = papersFor(call, call.body.authId);
    if (papers.authenticationStatus !== '1') throw new Refusal('只能置顶已通过认证的门店');
    // papersOf compares these texts to order the pins, so timeText must give texts that sort in
    // the order of time.
    papers.topAt = call.body.top ? timeText(Date.now()) : null;
    return true;
  },

  'GET /api/user/web/selectList': (call): CustomerGroup[] => {
    salesmanOf(call);
    return customerGroups;
  },
  'GET /api/item/channel/children': ({ query }) =>
    channels.filter(({ pid }) => pid === Number(query.pid)),
  'GET /api/item/channel/batch-ids': ({ query }) => {
    // The answer follows the order of the channels list, not that of the query. A missing
    // channelIds ends up as NaN, which matches no channel with a real number.
    const wanted = String(query.channelIds).split(',').map(Number);
    return channels.filter(({ id }) => wanted.includes(id));
  },
  'GET /api/item/shop/isZupEnable': (call) => Boolean(userOf(call)),
  'GET /api/item/shop/checkBusinessLicense': (call) => Boolean(userOf(call)),
};

/** The certification status for each tab of the salesman's list. */
const statuses: Readonly<Record<string, string>> = { 1: '3', 2: '0', 3: '1', 4: '2' };

const isShop = ({ sourceType }: Relation) => sourceType === 'BUYER';

/** The certifications of these shops; those that the salesman has pinned come first. */
function papersOf(call: Call, relations: Relation[]) {
  const { state } = call;
  const ids = new Set(relations.map(({ authId }) => authId));
  // Filter and concat build a new array and map copies each entry, so neither the sorting nor the
  // full image addresses reach the state. The sort is stable: shops without a pin keep their
  // order, with the added missing papers after the stored ones.
  return state.certifications
    .filter(({ id }) => ids.has(Number(id)))
    .concat(missingPapers(state, relations))
    .map((papers) => ({
      papers: { ...papers, images: papers.images.map((path) => urlOf(call, path)) },
      owner: state.accounts.find(({ id }) => id === papers.buyerId),
    }))
    .sort((a, b) => (b.papers.topAt ?? '').localeCompare(a.papers.topAt ?? ''));
}

/** The changes that a salesman may make; owner, operator and salesman stay the same. */
function readChanges(update: PapersUpdate, isOnlyAddress: boolean): Partial<ShopCertification> {
  const { contact, address, tel, location } = update;
  // Checking provinceId also catches a missing location, which is what makes the cast below hold.
  if (![contact, address, tel, location?.provinceId].every(Boolean))
    throw new Refusal('认证资料不完整');
  const place = { contact, address, tel, location: location as ShopCertification['location'] };
  // A channel whose pid is 1 counts as not chosen, just like an unknown id.
  const channel = channels.find(({ id, pid }) => id === Number(update.channelId) && pid !== 1);
  const chosen = channel && { channelId: channel.id, channelName: channel.name };
  // An address change works without a channel: spreading undefined adds no keys, so the result
  // then holds the four place fields alone.
  if (isOnlyAddress) return { ...place, ...chosen };
  if (!chosen) throw new Refusal('请选择客户渠道');
  const { license, licenseName, shopName, images, doorHeadPicture } = update;
  const { zupStoreCode, userTagRedefineIds } = update;
  return {
    ...place,
    ...chosen,
    license,
    licenseName,
    shopName,
    images: images?.filter(Boolean),
    doorHeadPicture,
    zupStoreCode,
    ...(userTagRedefineIds && { userTagRedefineIds }),
  };
}
