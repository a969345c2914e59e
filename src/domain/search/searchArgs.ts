import { initArgs } from '@/domain/goods/searchArgs';
import type { SearchArgs } from '@/domain/goods/types';
import type { Customer } from '@/domain/session/customer';
import { readParam } from '@/kernel/param';
import { SEARCH_CONFIG } from './constants';

/** Ignored here, as a link could name any customer: `customerArgs` adds the real one. */
const CUSTOMER_KEYS = ['authId', 'customerId', 'customerChannelId'];

const PLAIN = ['string', 'number', 'boolean'];

/** The search arguments in a page's parameters. A link may bring any that the platform knows. */
export function initialArgs(params: object = {}): SearchArgs {
  const isDropped = (key: string, value: unknown) =>
    CUSTOMER_KEYS.includes(key) ||
    (Boolean(value) && (SEARCH_CONFIG.noSearchParams as readonly string[]).includes(key));
  const asked = Object.entries(params)
    // Where a link repeats a key, its last value counts.
    .map(([key, value]) => [key, Array.isArray(value) ? value.at(-1) : value] as const)
    .filter(([key, value]) => PLAIN.includes(typeof value) && !isDropped(key, value));
  const { attributes, ...args } = Object.fromEntries(asked);
  return { ...initArgs, ...args, ...(attributes && { attributes: readParam(attributes) }) };
}

export const customerArgs = (customer: Customer | undefined): SearchArgs =>
  customer
    ? {
        authId: customer.authId,
        customerId: customer.buyerId,
        customerChannelId: customer.customerChannelId,
      }
    : {};

/** The chosen values of each group of attributes. */
export const attributesOf = ({ attributes }: SearchArgs): Record<string, string[]> =>
  typeof attributes === 'object'
    ? Object.fromEntries(
        Object.entries(attributes).map(([group, names]) => [group, heldKeys(names)]),
      )
    : {};

/** The chosen keys of an argument: a list, a text that joins them by "_", or a single number. */
export function heldKeys(value: unknown): string[] {
  if (Array.isArray(value)) return value.map(String);
  return typeof value === 'number' || typeof value === 'string'
    ? String(value).split('_').filter(Boolean)
    : [];
}

const filtersIn = (args: SearchArgs) =>
  JSON.stringify([
    heldKeys(args.brandIds),
    heldKeys(args.frontCategoryId),
    Object.entries(attributesOf(args)).filter(([, names]) => names.length),
    ...[args.inStock, args.lowPrice, args.highPrice].map((value) => String(value ?? '')),
  ]);

/** Whether the user has changed the filters with which the search was opened. */
export const isNarrowed = (args: SearchArgs, first: SearchArgs): boolean =>
  filtersIn(args) !== filtersIn(first);

export const toggled = (keys: string[], key: string): string[] =>
  keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key];
