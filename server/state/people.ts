import { createHash } from 'node:crypto';
import type { OperatorRelation, ShopCertification } from '@/domain/session/api';
import { storeTypes } from '../data/channels';
import { operators } from '../data/operators';
import { DEMO_PASSWORD, people, type SeedPerson, type SeedShop } from '../data/people';
import { providersWithoutMall } from '../data/providers';
import { customers } from '../data/shops';
import { nextId } from './ids';

export type Account = {
  id: number;
  kind: 'buyer' | 'salesman' | 'partner' | 'supplier';
  mobile: string;
  /** A login name, besides the mobile number. */
  account?: string;
  name: string;
  /** The user's own entries in his profile. */
  nickname?: string;
  avatar?: string;
  birthday?: string;
  gender?: string;
  /** Proves that he still has the old mobile number, while he changes it. */
  resetToken?: string;
  /** The channel through which a partner came. */
  channel?: string;
  /** The salesman who recruited this one for his team. */
  recruitedBy?: number;
  /** Undefined for those who registered before the oldest order. */
  joinedAt?: number;
  /** SHA-256 in lower-case hexadecimal. Users who registered by SMS code have no password. */
  passwordDigest?: string;
  /** A supplier's first password, which the back office has set for all of them. */
  hasFirstPassword?: boolean;
  isLocked?: boolean;
  /** Every password login needs a captcha, not only those after a failed one. */
  asksCaptcha?: boolean;
  /** A salesman's rights, in the format of the app. */
  rights?: { auditStorePermission?: string; editStorePermission?: string };
  /** May read the reports on all members and customers, with their phone numbers. */
  mayReadReports?: boolean;
  /** The salesman looks up prices by channel, not by store. */
  looksUpChannels?: boolean;
  /** Was a member before the oldest order. `rules/deals/memberships.ts` has all later memberships. */
  isMember?: boolean;
  failedLogins: number;
  /** The relation, and so the shop and operator, that he has chosen. */
  relationId?: number;
};

export type Relation = OperatorRelation & { userId: number };

/** Users, their relations to operators, and the certifications of their shops. */
export type PeopleState = {
  accounts: Account[];
  relations: Relation[];
  certifications: ShopCertification[];
  lastId: number;
};

export const digestOf = (password: string) => createHash('sha256').update(password).digest('hex');

export function createPeople(): PeopleState {
  const state: PeopleState = { accounts: [], relations: [], certifications: [], lastId: 30000 };
  const passwordDigest = digestOf(DEMO_PASSWORD);
  for (const person of people) addPerson(state, { passwordDigest, ...person });
  for (const owner of customers) addPerson(state, owner);
  return state;
}

export function addPerson(state: PeopleState, { shops = [], ...person }: SeedPerson) {
  state.accounts.push({ failedLogins: 0, birthday: '1988-06-12', gender: '1', ...person });
  for (const shop of shops) addShop(state, person.id, shop);
}

/** Adds a user's relation to an operator, with a certification if the shop has ever sent in papers. */
export function addShop(state: PeopleState, userId: number, shop: SeedShop): Relation {
  const operator = [...operators, ...providersWithoutMall].find(
    ({ sellerId }) => sellerId === shop.sellerId,
  );
  const owner = state.accounts.find(({ id }) => id === userId);
  if (!operator || !owner) throw new Error(`no operator ${shop.sellerId} or user ${userId}`);
  const salesman = shop.hasNoSalesman
    ? undefined
    : (shop.salesman ?? { tel: '13800000006', name: '王海涛' });
  const channel = shop.hasNoChannel ? undefined : channelOf(shop.shopName);
  /** The shop hasn't applied for a certification yet. Of some such shops a salesman knows a little. */
  const hasNoPapers = shop.hasNoPapers ?? shop.status === '3';
  const isUnknown = shop.status === '3' && !shop.id;
  const relation: Relation = {
    id: shop.id ?? nextId(state),
    userId,
    sellerId: operator.sellerId,
    sellerName: operator.sellerName,
    shopname: shop.shopName,
    appId: 'riredeve',
    customerChannel: 'KX',
    authenticationStatus: shop.status,
    authenticationDesc: shop.reason ?? '',
    salesmanTel: isUnknown ? '' : (salesman?.tel ?? ''),
    source: 'BUYER',
    sourceType: sourceTypes[owner.kind],
  };
  if (shop.isSameShop) relation.authId = state.relations.at(-1)?.authId;
  state.relations.push(relation);
  if (isUnknown || shop.isSameShop) return relation;
  relation.authId = shop.id ?? nextId(state);
  state.certifications.push({
    id: relation.authId,
    buyerId: userId,
    createdBy: userId,
    shopName: shop.shopName,
    license: hasNoPapers ? '' : '92110105MA01A2B3X4',
    licenseName: hasNoPapers ? '' : shop.shopName,
    contact: owner.name,
    tel: owner.mobile.slice(0, 11),
    registerMobile: owner.mobile,
    address: shop.address ?? '幸福路 18 号一层',
    location: {
      ...(shop.hasNoPlace ? nowhere : operator.location),
      street: shop.street?.name ?? '',
      streetId: shop.street?.id ?? '',
    },
    shopType: 'KX',
    channelId: channel?.id,
    channelName: channel?.name,
    isTemp: shop.isTemporary,
    authenticationStatus: shop.status,
    authenticationDesc: relation.authenticationDesc,
    images: hasNoPapers ? [] : [`/pictures/licence/${encodeURIComponent(shop.shopName)}.svg`],
    doorHeadPicture: hasNoPapers
      ? ''
      : `/pictures/shop-front/${encodeURIComponent(shop.shopName)}.svg`,
    sellerId: operator.sellerId,
    sellerName: operator.sellerName,
    salesManTel: salesman?.tel ?? '',
    salesManName: salesman?.name,
  });
  return relation;
}

export const nowhere: ShopCertification['location'] = {
  provinceId: '',
  province: '',
  cityId: '',
  city: '',
  regionId: '',
  region: '',
  streetId: '',
  street: '',
};

/** The channel of a shop, which is its kind of store. It follows from the shop's name. */
const channelOf = (shopName: string) =>
  storeTypes.find(({ name }) => shopName.includes(name)) ?? storeTypes[0];

export const sourceTypes = {
  buyer: 'BUYER',
  salesman: 'SalesMan',
  partner: 'Partner',
  supplier: undefined,
} as const;
