import type { AuthenticationStatus, ShopCertification } from '@/domain/session/api';
import { type Call, Refusal, userOf } from '../../call';
import type { PlatformState } from '../../state';
import { nowhere, type Relation } from '../../state/people';
import { rewardInviter } from './invitations';
import { customersOf } from './salesmen';

/** The certification of a shop; only its owner and its salesman may read it. */
export function papersFor(call: Call, id: unknown): ShopCertification {
  const user = userOf(call);
  const { certifications } = call.state;
  const papers = certifications.find((each) => each.id === Number(id));
  const isCustomer = customersOf(call.state, user).some(({ authId }) => authId === papers?.id);
  if (!papers || (papers.buyerId !== user.id && !isCustomer)) throw new Refusal('认证信息不存在');
  return papers;
}

/** Empty certifications for customers who have registered, but not applied yet. */
export const missingPapers = (state: PlatformState, relations: Relation[]) =>
  relations.filter(({ authId }) => !authId).map((relation) => blankPapers(state, relation));

function blankPapers({ accounts }: PlatformState, relation: Relation): ShopCertification {
  const { id, userId, sellerId, sellerName, salesmanTel, authenticationStatus = '3' } = relation;
  const owner = accounts.find((each) => each.id === userId);
  return {
    id,
    buyerId: userId,
    shopName: relation.shopname || owner?.name || '',
    license: '',
    licenseName: '',
    contact: '',
    tel: owner?.mobile ?? '',
    registerMobile: owner?.mobile,
    address: '',
    location: nowhere,
    shopType: 'KX',
    authenticationStatus,
    images: [],
    doorHeadPicture: '',
    sellerId,
    sellerName,
    salesManTel: salesmanTel ?? '',
    salesManName: accounts.find(({ mobile }) => mobile === salesmanTel)?.name,
  };
}

/** Changes a shop's certification, and its name and status in the lists of its operators. */
export function changePapers(
  state: PlatformState,
  papers: ShopCertification,
  changes: Partial<ShopCertification>,
): void {
  const former = papers.sellerId;
  Object.assign(papers, changes);
  const { shopName, authenticationStatus, authenticationDesc, sellerId, sellerName } = papers;
  const known = { shopname: shopName, authenticationStatus, authenticationDesc };
  const own = state.relations.filter(({ authId }) => authId === papers.id);
  for (const relation of own) Object.assign(relation, known);
  // If the shop has moved, the operator of its new area takes over.
  if (own.every((relation) => relation.sellerId !== sellerId))
    for (const relation of own)
      if (relation.sellerId === former) Object.assign(relation, { sellerId, sellerName });
  if (authenticationStatus === '1') rewardInviter(state, papers.buyerId);
}

export const underReview = { authenticationStatus: '0', authenticationDesc: '' } as const;

/** Accepts or refuses the certification of a shop. */
export const judgePapers = (
  state: PlatformState,
  papers: ShopCertification,
  authenticationStatus: AuthenticationStatus,
  reason?: unknown,
): void =>
  changePapers(state, papers, { authenticationStatus, authenticationDesc: String(reason ?? '') });
