import { nameOutsidePage, outsidePageOf } from '@/kernel/outsidePages';
import { openParts, type ParamReaders } from '@/kernel/param';
import {
  authRoutes,
  businessRouterConfig,
  developerRoutes,
  pathOf,
  type RouteRow,
  startRoutes,
  tabSets,
} from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import {
  decodeSegment,
  isOwnLink,
  isOwnPage,
  isWebAddress,
  matchSegments,
  PAGE_PARAMS,
  parseUrl,
  searchToParams,
  segmentsOf,
} from '@/kernel/url';
import { params as declared } from './params';

/** What a path opens: a route, or a home mode with {`screen`, `params`} as its parameters. */
export type LinkTarget = { name: string; params?: Record<string, unknown> };
type Link = { name: string; mode?: string; readonly segments: string[] };

const linksOf = (rows: Record<string, RouteRow>, mode?: string): Link[] =>
  Object.entries(rows).map(([name, row]) => ({
    name,
    mode,
    // Split at the first use: most starts have no link to compare with.
    get segments() {
      return segmentsOf(pathOf(row));
    },
  }));

/**
 * Reads the parameters from `params.ts` itself: a link may come before that file has declared them to
 * the kernel.
 */
const openParams = (name: string, params: object = {}) => openParts(declared[name] ?? {}, params);

/** Where two routes share a path, the one that stands first has it: the business tabs win. */
const linkConfig: Link[] = [
  ...linksOf(tabSets.MainForBusiness, 'MainForBusiness'),
  ...linksOf(tabSets.Main, 'Main'),
  ...linksOf(tabSets.MainForSeller, 'MainForSeller'),
  ...linksOf(authRoutes),
  ...linksOf(startRoutes),
  ...linksOf({ Upgrade: 'upgrade', UserAuth: 'userAuth' }),
  ...linksOf(businessRouterConfig),
];

/** Addresses that the browser remembers a screen by; no link from elsewhere opens these. */
const browserLinks: Link[] = [
  ...linkConfig,
  ...linksOf(tabSets.MainForSupplier, 'MainForSupplier'),
  ...linksOf({ Cashier: 'cashier' }),
  ...linksOf(developerRoutes),
];

/** The route of a path with its query; a path that names none is a designed page. */
export function resolvePath(path: string, known = linkConfig): LinkTarget {
  const { pathname, search } = parseUrl(path);
  const segments = segmentsOf(pathname).map(decodeSegment);
  for (const { name, mode, segments: pattern } of known) {
    const found = matchSegments(pattern, segments);
    if (!found) continue;
    const params = openParams(name, { ...searchToParams(search), ...found });
    const given = Object.keys(params).length > 0 ? { params } : {};
    return mode ? { name: mode, params: { screen: name, ...given } } : { name, ...given };
  }
  return { name: 'Activity', params: { path } };
}

/**
 * The route of a link from outside; the bare address is the home page. A link that would show an
 * address of the web inside the app opens nothing.
 */
export function resolveLink(link: string): LinkTarget | undefined {
  const path = link.startsWith('/') ? link : `/${link}`;
  const { pathname, search } = parseUrl(path);
  if (!isOwnLink(path, ownHost)) return undefined;
  return resolvePath((pathname === '/' ? '/index' : pathname) + search);
}

/** The route of the browser's address; the bare one is a start without a link. */
export const resolveBrowserAddress = (path: string) =>
  parseUrl(path).pathname === '/' || !isOwnLink(path, ownHost)
    ? undefined
    : withOutsidePage(resolvePath(path, browserLinks));

/** Puts an outside page's address in place of its short name, which only the tab that showed the page knows. */
function withOutsidePage(target: LinkTarget): LinkTarget | undefined {
  const isName = (value: unknown) => typeof value === 'string' && value.startsWith('~');
  const key = PAGE_PARAMS.find((param) => isName(target.params?.[param]));
  if (!key) return target;
  const page = outsidePageOf(String(target.params?.[key]));
  return page ? { ...target, params: { ...target.params, [key]: page } } : undefined;
}

const ownHost = new URL(settings.buyerUrl).hostname;

const LONGEST_PARAM = 500;
const PRIVATE =
  /pass|pwd|token|secret|captcha|sms|verif|mobile|phone|openid|unionid|nickname|idcard/i;
const MOBILE_NUMBER = /(?<!\d)1[3-9]\d{9}(?!\d)/;

/** The address that the browser shows for a screen: a reload opens the screen again. */
export function addressOf({ name, params }: LinkTarget): string {
  const open = openParams(name, params);
  if (name === 'Activity') return addressOfDesignedPage(open);
  const link = browserLinks.find((candidate) => candidate.name === name);
  // The shops to choose from have no place in an address: the home asks for the choice again.
  if (!link || name === 'OperatorList') return '/';
  const rest = { ...open };
  const segments = link.segments.map((part) => {
    const key = part.slice(1);
    if (!part.startsWith(':') || rest[key] === undefined) return part;
    const value = String(rest[key]);
    delete rest[key];
    return encodeURIComponent(value);
  });
  const query = queryOf(rest, declared[name]);
  return `/${segments.join('/')}${query && `?${query}`}`;
}

/** A designed page stands under its own path. */
function addressOfDesignedPage({ path, ...rest }: Record<string, unknown>): string {
  if (typeof path !== 'string') return '/';
  if (!isOwnPage(path, ownHost)) {
    const name = nameOutsidePage(path);
    return name ? `/activity?path=${name}` : '/';
  }
  const { url, search } = parseUrl(path);
  if (resolvePath(url).name !== 'Activity') return `/activity?${queryOf({ path, ...rest })}`;
  const query = queryOf(rest);
  return query ? `${url}${search ? '&' : '?'}${query}` : url;
}

/**
 * Texts and numbers of a sensible size: no functions, no records, nothing secret. What is false is
 * mostly left out as well; a screen that tells it from a missing value has a reader that does.
 */
function queryOf(params: Record<string, unknown>, readers: ParamReaders = {}): string {
  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params)) {
    const isFalse = value === false && readers[key]?.('false') === false;
    if (!['string', 'number'].includes(typeof value) && value !== true && !isFalse) continue;
    const text = String(value);
    const isRecord = /^[[{]/.test(text);
    const isPrivate = PRIVATE.test(isRecord ? key + text : key) || MOBILE_NUMBER.test(text);
    if (text.length > LONGEST_PARAM || (isPrivate && !readers[key]?.isKept)) continue;
    const isShown = PAGE_PARAMS.includes(key) && isWebAddress(text);
    query.set(key, (isShown && nameOutsidePage(text)) || text);
  }
  return query.toString();
}
