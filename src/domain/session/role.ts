import type { AuthUser, User } from './user';

/** The kinds of users that pages tell apart. */
export type Role = 'guest' | 'shop' | 'salesman' | 'partner';
const roles = { BUYER: 'shop', SalesMan: 'salesman', Partner: 'partner' } as const;

/** The state of the current shop's certification; `unknown` if the platform tells none. */
export type ShopStatus =
  | 'unknown'
  | 'reviewing'
  | 'certified'
  | 'refused'
  /** The shop has not applied for it yet. */
  | 'uncertified'
  /** The shop had one, which is no longer valid. */
  | 'invalid';
const statuses: Readonly<Record<string, ShopStatus | undefined>> = {
  0: 'reviewing',
  1: 'certified',
  2: 'refused',
  3: 'uncertified',
  4: 'invalid',
  5: 'invalid',
};
export const shopStatusOf = (code: unknown): ShopStatus => statuses[String(code)] ?? 'unknown';

export type Who = { readonly role: Role; readonly shop: ShopStatus };

/** One record for each answer of `whoOf`: components are drawn again only when the answer changes. */
const known = new Map<string, Who>();

export function whoOf(user: User | undefined, authUser: AuthUser | undefined): Who {
  const role = user?.id ? (roles[user.sourceType ?? 'BUYER'] ?? 'shop') : 'guest';
  const shop = shopStatusOf(authUser?.authenticationStatus);
  const key = `${role} ${shop}`;
  const who = known.get(key) ?? { role, shop };
  known.set(key, who);
  return who;
}
