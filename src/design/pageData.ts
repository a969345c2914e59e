import { decodeSegment, matchSegments, segmentsOf } from '@/kernel/url';
import {
  type DesignAnswer,
  type DesignOwner,
  getDesignData,
  type PartDescriptor,
  type ServiceResult,
} from './api';

/** A designed page as the platform lists it. */
export type DesignPageInfo = {
  path: string;
  /** Answers "/", too. */
  isIndex?: boolean;
  layout?: string;
  [field: string]: unknown;
};

/** Returns the parameters in the path if the page answers it, else undefined. */
type Matcher = (path: string) => Record<string, string> | undefined;
export type DesignSitePage = DesignPageInfo & { matcher: Matcher };
export type DesignShopPage = DesignSitePage & { getShopId: () => Promise<DesignOwner> };
export type PageLists = { pages: readonly DesignSitePage[]; shopPages: readonly DesignShopPage[] };

export type DesignNode = {
  id: string;
  type: 'container' | 'component';
  /** Names the widget. */
  path?: string;
  config?: { __styles?: Record<string, unknown>; [setting: string]: unknown };
  childIds?: string[];
};

export type DesignPart = {
  key: string;
  map: Record<string, DesignNode>;
  root: DesignNode | undefined;
};

export type DesignPageData = {
  designData: DesignPart[];
  /** By the widget's id. */
  serviceData: Record<string, ServiceResult>;
  page: { title?: string; name?: string; description?: string } | null;
  /** By the phone's clock. */
  loadedAt?: number;
};

/** Nobody has laid out a page for the path. */
export class NotDesigned extends Error {}

export type DesignPageCache = Record<string, DesignPageData | null>;
export type Layouts = Record<string, PartDescriptor[]>;

export const DEFAULT_LAYOUT = '默认布局';

export const formatDesignPages = <Page extends DesignPageInfo>(
  pages: readonly Page[],
): (Page & { matcher: Matcher })[] =>
  pages.map((page) => ({ ...page, matcher: createMatcher(page.path) }));

export const formatDesignShopPages = <Page extends DesignPageInfo>(
  pages: readonly Page[],
  owner: DesignOwner,
): (Page & { getShopId: () => Promise<DesignOwner> })[] =>
  pages.map((page) => ({ ...page, getShopId: async () => owner }));

/** "/topic/:id" answers "/topic/8"; a path without parameters answers only itself. */
function createMatcher(pattern: string): Matcher {
  const segments = segmentsOf(pattern);
  return (path) => matchSegments(segments, segmentsOf(path).map(decodeSegment));
}

/** The parts of a page: those of its layout, or else of the first one. */
export const getParts = (layouts: Layouts = {}, layout = DEFAULT_LAYOUT): PartDescriptor[] =>
  layouts[layout] ?? Object.values(layouts)[0] ?? [];

/** The parts that all pages of a site share, each once. */
export function getCommonPartsConfigFromLayouts(layouts: Layouts = {}): PartDescriptor[] {
  const shared = new Map<string, PartDescriptor>();
  for (const part of Object.values(layouts).flat())
    if (part.scope === 'site' && !shared.has(part.partKey)) shared.set(part.partKey, part);
  return [...shared.values()];
}

const isNamed =
  (path: string) =>
  (page: DesignPageInfo): boolean =>
    page.path === path || (path === '/' && Boolean(page.isIndex));

/** The page for a path. The operator's own pages come first, but last where only their name fits. */
export const matchDesignPage = (
  path: string,
  { pages, shopPages }: PageLists,
): DesignSitePage | DesignShopPage | undefined =>
  shopPages.find(({ matcher }) => matcher(path)) ??
  pages.find((page) => page.matcher(path) || isNamed(path)(page)) ??
  shopPages.find(isNamed(path));

type PageRequest = PageLists & {
  path: string;
  search: string;
  preview?: boolean;
  layouts?: Layouts;
  host?: string;
  appType?: string;
  namespace?: DesignOwner;
};

/** Loads the page for a path; null where none is designed. */
export async function matchAndGetPageData(request: PageRequest): Promise<DesignPageData | null> {
  const { path, search, preview, layouts, host, appType, namespace } = request;
  const page = matchDesignPage(path, request);
  if (!page) return null;
  return formatDesignData(
    await getDesignData({
      host,
      appType,
      namespace,
      path: (page.isIndex ? page.path : path) + search,
      release: preview ? 0 : 1,
      parts: getParts(layouts, page.layout),
      owner: 'getShopId' in page ? await (page as DesignShopPage).getShopId() : undefined,
    }),
  );
}

/** Each part comes as a text with the list of its nodes. */
export const formatDesignData = ({
  designData,
  serviceData,
  page,
}: DesignAnswer): DesignPageData => ({
  designData: Object.entries(designData ?? {}).map(([key, text]) => {
    const nodes: DesignNode[] = JSON.parse(text);
    const children = new Set(nodes.flatMap(({ childIds = [] }) => childIds));
    return {
      key,
      map: Object.fromEntries(nodes.map((node) => [node.id, node])),
      root: nodes.find(({ id }) => !children.has(id)),
    };
  }),
  serviceData: serviceData ?? {},
  page: page ?? {},
  loadedAt: Date.now(),
});

export const cacheKey = (path: string, search: string) => `${path}@${search}`;
const pathOfKey = (key: string) => key.slice(0, key.indexOf('@'));

/** What the store knows of a page, under the asked path or under the page's own. */
export function findPageData(
  cache: DesignPageCache,
  { pages, shopPages }: PageLists,
  path: string,
  search: string,
): DesignPageData | null | undefined {
  const page = [...pages, ...shopPages].find(isNamed(path));
  return cache[cacheKey(path, search)] ?? (page && cache[cacheKey(page.path, search)]);
}

/** The cache without everything that a page of the lists has answered. */
export const omitPageData = (cache: DesignPageCache, lists: PageLists): DesignPageCache =>
  Object.fromEntries(
    Object.entries(cache).filter(([key]) => !matchDesignPage(pathOfKey(key), lists)),
  );
