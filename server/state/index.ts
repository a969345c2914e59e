import { type AccessState, createAccess } from './access';
import { type CartsState, createCarts } from './carts';
import { createFiles, type FilesState } from './files';
import { createPeople, type PeopleState } from './people';

/**
 * The platform's whole memory. Each topic has a file of its own with its type and its seeds; what
 * can be added up (stock, balances, points, what is still to pay) is never kept here.
 */
export type PlatformState = AccessState & PeopleState & CartsState & FilesState;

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

export const createState = (seed: SeedName): PlatformState => ({
  ...createAccess(visitors[seed]),
  ...createPeople(),
  ...createCarts(),
  ...createFiles(),
});
