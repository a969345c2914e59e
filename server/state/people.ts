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
  /** A login name beside the mobile number. */
  account?: string;
  name: string;
  /** What he has changed or told of himself. */
  nickname?: string;
  avatar?: string;
  birthday?: string;
  gender?: string;
  /** Proves that he has his old number still, when he changes it. */
  resetToken?: string;
  /** Through whom a partner came. */
  channel?: string;
  /** Who has won a salesman for his team. */
  recruitedBy?: number;
  /** Missing for those who were there before all orders that the platform remembers. */
  joinedAt?: number;
  /** SHA-256 in lower-case hexadecimal; who registered by SMS code has none. */
  passwordDigest?: string;
  /** A supplier's, which the back office has given him: everybody knows it. */
  hasFirstPassword?: boolean;
  isLocked?: boolean;
  /** Every password login needs a picture captcha, not only those after failures. */
  asksCaptcha?: boolean;
  /** A salesman's rights, as his app reads them. */
  rights?: { auditStorePermission?: string; editStorePermission?: string };
  /** Of all members and customers, with their numbers. */
  mayReadReports?: boolean;
  /** The salesman looks up prices by the channel of a store, not store by store. */
  looksUpChannels?: boolean;
  /** Was a member before all orders that the platform remembers; `rules/memberships.ts` has the rest. */
  isMember?: boolean;
  failedLogins: number;
  /** The relation in which he works now. */
  relationId?: number;
};

export type Relation = OperatorRelation & { userId: number };

/** Users, the operators that they belong to, and the proof of their shops. */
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

/** Ties a user to an operator; a shop that was ever submitted has a certification too. */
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
  /** Nobody has asked for a certification yet; of some shops a salesman knows a little. */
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

/** The name of a shop tells what kind of store it is. */
const channelOf = (shopName: string) =>
  storeTypes.find(({ name }) => shopName.includes(name)) ?? storeTypes[0];

export const sourceTypes = {
  buyer: 'BUYER',
  salesman: 'SalesMan',
  partner: 'Partner',
  supplier: undefined,
} as const;
