import { settings } from './settings';

export type ParsedUrl = {
  /** "http", "https" or blank. */
  protocol: string;
  /** Blank for a bare path. */
  hostname: string;
  pathname: string;
  /** The query with its "?", or blank. */
  search: string;
  querystring: string;
  hash: string;
  url: string;
};

const ADDRESS = /^(?:(?:(https?):)?\/\/([\w.-]+)(?::\d*)?)?(\/[^?#]*)?(\?[^#]*)?(#[\s\S]*)?$/;

/** Takes an address or a bare path apart. What is neither reads as the path "/". */
export function parseUrl(text = ''): ParsedUrl {
  const [, protocol = '', hostname = '', pathname = '/', search = '', hash = ''] =
    ADDRESS.exec(text) ?? [];
  return {
    protocol,
    hostname,
    pathname,
    search,
    querystring: search.slice(1),
    hash,
    url: pathname + search,
  };
}

/**
 * Turns "http:" into "https:", except on this machine: phones load nothing unencrypted, and operators
 * entered many addresses years ago.
 */
export const secured = (url: string): string =>
  url.replace(/^http:(?!\/\/localhost[:/])/i, 'https:');

/**
 * True for an address that leads out of the app: one with a scheme ("https:", "javascript:") or a host,
 * also if odd characters hide it.
 */
export function isWebAddress(text: string): boolean {
  // Browsers ignore blanks and control characters.
  const read = [...text].filter((character) => character > ' ').join('');
  return /^([a-z][a-z\d+.-]*:|[\\/]{2})/i.test(read);
}

/** True for a path of the app, and for an address on the host. */
export const isOwnPage = (text: string, host: string): boolean =>
  !isWebAddress(text) || parseUrl(text).hostname === host;

/**
 * True for the address of the call that logs in by a token, with a plain GET: no page and no picture may
 * load it. The first line spares phones the slow parsing of most addresses.
 */
export function isLoginCall(address: string): boolean {
  if (!/sign-up|[%\s]/i.test(address)) return false;
  const { pathname = '' } = readAddress(address) ?? {};
  return /sign-up.*token/is.test(readLetters(readLetters(pathname)));
}

/** Decodes the letters in a path as servers do. `decodeURIComponent` would fail at the first odd character. */
const readLetters = (path: string) =>
  path.replace(/%([0-7][\da-f])/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)));

/**
 * The address of a picture or film that others have entered; blank if it would log somebody in.
 * Browsers, posters and some phones send the app's login along, so the answer could replace the user's.
 */
export const mediaAddress = (url: string) => (isLoginCall(url) ? '' : secured(url));

/** Parses an address as browsers do; undefined if it is none. */
function readAddress(text: string): URL | undefined {
  try {
    return new URL(text, settings.buyerUrl);
  } catch {
    return undefined;
  }
}

/** The parameters that name the web page which a screen shows. */
export const PAGE_PARAMS = ['path', 'url', 'uri'];
/**
 * True for a link to a page of the app that names no web address to show there. Even one on our host is
 * refused: the web view would load it as the user, and a call there can log in somebody else.
 */
export function isOwnLink(link: string, host: string): boolean {
  const params = searchToParams(parseUrl(link).search);
  const pages = PAGE_PARAMS.flatMap((name) => params[name] ?? []);
  return isOwnPage(link, host) && !pages.some(isWebAddress);
}

/** Reads a query with its leading "?". A repeated key gives the list of its values. */
export function searchToParams(search: string): Record<string, string | string[]> {
  const params: Record<string, string | string[]> = {};
  for (const pair of search.slice(1).split('&').filter(Boolean)) {
    const at = pair.indexOf('=');
    const key = decode(at < 0 ? pair : pair.slice(0, at));
    const value = at < 0 ? '' : decode(pair.slice(at + 1));
    const earlier = Object.hasOwn(params, key) ? params[key] : undefined;
    params[key] = earlier === undefined ? value : [earlier, value].flat();
  }
  return params;
}

/**
 * A name as a value of a link that people see and scan: what would end or change the value is
 * escaped, all else stays readable and keeps QR codes small.
 */
export const escapeInLink = (name: string | null | undefined) =>
  (name ?? '').replace(/[&=?#%+]/g, encodeURIComponent);

function decode(text: string): string {
  const spaced = text.replaceAll('+', ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
}

export const segmentsOf = (path: string) => path.split('/').filter(Boolean);

/** The values of the pattern's ":names"; a path of another form has none. */
export function matchSegments(
  pattern: readonly string[],
  segments: readonly string[],
): Record<string, string> | undefined {
  if (pattern.length !== segments.length) return undefined;
  const params: Record<string, string> = {};
  for (const [at, part] of pattern.entries()) {
    const segment = segments[at] as string;
    if (part.startsWith(':')) params[part.slice(1)] = segment;
    else if (part !== segment) return undefined;
  }
  return params;
}

export function decodeSegment(segment: string) {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
