import { createHash } from 'node:crypto';
import type { OperatorRelation, ShopCertification } from '@/domain/session/userApi';
import type { Session } from './call';
import { operators } from './data/operators';
import { DEMO_PASSWORD, people, type SeedShop } from './data/people';

export type Account = {
  id: number;
  kind: 'buyer' | 'salesman' | 'partner' | 'supplier';
  mobile: string;
  /** A login name beside the mobile number. */
  account?: string;
  name: string;
  /** SHA-256 in lower-case hexadecimal; who registered by SMS code has none. */
  passwordDigest?: string;
  isLocked?: boolean;
  /** Every password login needs a picture captcha, not only those after failures. */
  asksCaptcha?: boolean;
  failedLogins: number;
  /** The relation in which he works now. */
  relationId?: number;
};

export type Relation = OperatorRelation & { userId: number };
export type SmsPurpose = 'login' | 'register' | 'bind' | 'password';
export type SmsCode = {
  mobile: string;
  purpose: SmsPurpose;
  code: string;
  expiresAt: number;
  failures: number;
};

/** An identity of an outside app. The stand-ins of the phone name it by its key. */
export type SocialIdentity = {
  nickname: string;
  headimgurl: string;
  userId?: number;
};

export type PlatformState = {
  /** Who a new visitor is already: the seed's person, or nobody. */
  visitor?: number;
  sessions: Map<string, Session>;
  accounts: Account[];
  relations: Relation[];
  certifications: ShopCertification[];
  smsCodes: SmsCode[];
  /** Token to text. */
  captchas: Map<string, string>;
  socialIdentities: Map<string, SocialIdentity>;
  /** Lines of the carts: who, what, how many. */
  cart: { userId: number; skuId: number; quantity: number }[];
  uploads: Map<string, { type: string; bytes: Uint8Array<ArrayBuffer> }>;
  lastId: number;
};

const visitors = {
  guest: undefined,
  'certified shop': 20001,
  'new shop': 20007,
  salesman: 20006,
  supplier: 20005,
} as const;
/** Everybody finds the same shops and goods; the name says as whom a visitor comes. */
export type SeedName = keyof typeof visitors;
export const isSeedName = (name: unknown): name is SeedName =>
  Object.hasOwn(visitors, String(name));

export const digestOf = (password: string) => createHash('sha256').update(password).digest('hex');

export function createState(seed: SeedName): PlatformState {
  const state: PlatformState = {
    visitor: visitors[seed],
    sessions: new Map(),
    accounts: [],
    relations: [],
    certifications: [],
    smsCodes: [],
    captchas: new Map(),
    socialIdentities: new Map([
      ['bound', { nickname: '林婉清', headimgurl: '/pictures/avatar/bound.svg', userId: 20001 }],
      ['unbound', { nickname: '街角小店', headimgurl: '/pictures/avatar/unbound.svg' }],
    ]),
    cart: [
      { userId: 20001, skuId: 100101, quantity: 2 },
      { userId: 20001, skuId: 100204, quantity: 1 },
    ],
    uploads: new Map(),
    lastId: 30000,
  };
  for (const { shops = [], ...person } of people) {
    state.accounts.push({ passwordDigest: digestOf(DEMO_PASSWORD), failedLogins: 0, ...person });
    for (const shop of shops) addShop(state, person.id, shop);
  }
  return state;
}

const KEPT = 200;

/** Adds to what nobody clears away; the oldest makes room, for the platform may run for days. */
export function keepNewest<T>(map: Map<string, T>, key: string, value: T) {
  map.set(key, value);
  const [oldest = key] = map.keys();
  if (map.size > KEPT) map.delete(oldest);
}

export const nextId = (state: PlatformState) => ++state.lastId;

/** Ties a user to an operator; a shop that was ever submitted has a certification too. */
export function addShop(state: PlatformState, userId: number, shop: SeedShop): Relation {
  const operator = operators.find(({ sellerId }) => sellerId === shop.sellerId);
  const owner = state.accounts.find(({ id }) => id === userId);
  if (!operator || !owner) throw new Error(`no operator ${shop.sellerId} or user ${userId}`);
  const relation: Relation = {
    id: nextId(state),
    userId,
    sellerId: operator.sellerId,
    sellerName: operator.sellerName,
    shopname: shop.shopName,
    appId: 'riredeve',
    customerChannel: 'KX',
    authenticationStatus: shop.status,
    authenticationDesc: shop.reason ?? '',
    salesmanTel: shop.status === '3' ? '' : '13800000006',
    source: 'BUYER',
    sourceType: sourceTypes[owner.kind],
  };
  state.relations.push(relation);
  if (shop.status === '3') return relation;
  relation.authId = nextId(state);
  state.certifications.push({
    id: relation.authId,
    buyerId: userId,
    createdBy: userId,
    shopName: shop.shopName,
    license: '92110105MA01A2B3X4',
    licenseName: shop.shopName,
    contact: owner.name,
    tel: owner.mobile,
    registerMobile: owner.mobile,
    address: '幸福路 18 号一层',
    location: { ...operator.location, street: '', streetId: '' },
    shopType: 'KX',
    authenticationStatus: shop.status,
    authenticationDesc: relation.authenticationDesc,
    images: ['/pictures/licence.svg'],
    doorHeadPicture: '/pictures/shop-front.svg',
    sellerId: operator.sellerId,
    sellerName: operator.sellerName,
    salesManTel: '13800000006',
    salesManName: '王海涛',
  });
  return relation;
}

export const sourceTypes = {
  buyer: 'BUYER',
  salesman: 'SalesMan',
  partner: 'Partner',
  supplier: undefined,
} as const;
