import { getShopCategoryInfo } from '@/domain/session/api';
import type { Id } from '@/kernel/id';
import { readParam } from '@/kernel/param';
import { quietly, request } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';

/** One designed page of an operator, as the server lists it. */
export type ShopPage = { path: string; [other: string]: unknown };

type Namespace = Awaited<ReturnType<typeof getShopCategoryInfo>>;
/** Whose pages are listed, and for which industry. */
type Site = { owner: Id; namespace: Namespace };

/** The site that was listed last: the next start mostly wants the same. */
const LAST_SITE = 'shopPagesOf';

const readLastSite = async () => readParam<Site>(await appStorage.get(LAST_SITE));

/** Calls that were sent early: the next `loadShopPages` uses their answers. */
let industryAhead: Promise<Namespace> | undefined;
let pagesAhead: (Site & { pages: Promise<ShopPage[]> }) | undefined;

/** Asks for the user's industry now, so that the next load of the shop pages finds it there. */
export function loadNamespaceAhead(): Promise<Namespace> {
  const asked = quietly(getShopCategoryInfo);
  industryAhead = asked;
  pagesAhead = undefined;
  asked.catch(() => {
    if (industryAhead === asked) industryAhead = undefined;
  });
  return asked;
}

/**
 * Lists the operator's pages at once, for the industry of the last start. False where those of another
 * operator were listed last.
 */
export async function loadPagesAhead(operatorId: Id): Promise<boolean> {
  const { owner, namespace = '' } = await readLastSite();
  if (!owner || String(owner) !== String(operatorId)) return false;
  const pages = getShopPages({ owner, namespace });
  pages.catch(() => {});
  pagesAhead = { owner, namespace, pages };
  return true;
}

/** Whether the user has another industry than that whose pages were listed. */
export async function hasNewIndustry(): Promise<boolean> {
  const [last, now] = await Promise.all([readLastSite(), loadNamespaceAhead()]);
  return String(now ?? '') !== String(last.namespace ?? '');
}

type PagesRequest = {
  host?: string;
  owner?: number | string;
  appType?: string;
  namespace?: number | string | null;
};

/** The designed pages of a host or of an operator. */
export async function getDesignPages({ namespace, ...data }: PagesRequest): Promise<ShopPage[]> {
  const pages = await request<Partial<ShopPage>[] | null>('/api/design/page/list', {
    data,
    headers: designHeaders(namespace),
    quiet: true,
  });
  return (pages ?? []).filter((page): page is ShopPage => Boolean(page.path));
}

export const designHeaders = (namespace?: number | string | null) => ({
  'with-wrapper': '1',
  ...(namespace ? { 'design-site-namespace': String(namespace) } : {}),
});

/** The designed pages of an operator, for the industry of the current user's shop. */
export async function loadShopPages(operatorId: Id) {
  const last = String(pagesAhead?.owner) === String(operatorId) ? pagesAhead : undefined;
  const industry = industryAhead;
  pagesAhead = undefined;
  industryAhead = undefined;
  const namespace = last ? last.namespace : await (industry ?? quietly(getShopCategoryInfo));
  const site = { owner: operatorId, namespace };
  try {
    const shopPages = await (last?.pages ?? getShopPages(site));
    appStorage.set(LAST_SITE, JSON.stringify(site));
    return { ...site, shopPages };
  } catch {
    return { owner: '', namespace, shopPages: [] };
  }
}

const getShopPages = (site: Site) => getDesignPages({ ...site, appType: 'mobile' });
