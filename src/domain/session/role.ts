import type { AuthUser, User } from './user';

/** Who is there, as pages tell people apart. */
export type Role = 'guest' | 'shop' | 'salesman' | 'partner';
const roles = { BUYER: 'shop', SalesMan: 'salesman', Partner: 'partner' } as const;

/** How far the certification of the current shop is; `unknown` where there is none to speak of. */
export type ShopStatus =
  | 'unknown'
  | 'reviewing'
  | 'certified'
  | 'refused'
  /** Nobody has asked for it yet. */
  | 'uncertified'
  /** There was one, which no longer counts. */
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

/** The same record for the same answer, so that what reads it is drawn anew only for another one. */
const known = new Map<string, Who>();

export function whoOf(user: User | undefined, authUser: AuthUser | undefined): Who {
  const role = user?.id ? (roles[user.sourceType ?? 'BUYER'] ?? 'shop') : 'guest';
  const shop = shopStatusOf(authUser?.authenticationStatus);
  const key = `${role} ${shop}`;
  const who = known.get(key) ?? { role, shop };
  known.set(key, who);
  return who;
}
