import { getShopCategoryInfo } from '@/domain/session/api';
import { quietly, request } from '@/kernel/request';

/** One designed page of an operator, as the server lists it. */
export type ShopPage = { path: string; [other: string]: unknown };

type Namespace = Awaited<ReturnType<typeof getShopCategoryInfo>>;

let ahead: Promise<Namespace> | undefined;

/** Asks for the user's industry now, so that the next load of the shop pages finds it there. */
export function loadNamespaceAhead(): void {
  const asked = quietly(getShopCategoryInfo);
  ahead = asked;
  asked.catch(() => {
    if (ahead === asked) ahead = undefined;
  });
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
export async function loadShopPages(operatorId: number | string) {
  const asked = ahead ?? quietly(getShopCategoryInfo);
  ahead = undefined;
  const namespace = await asked;
  try {
    const shopPages = await getDesignPages({ owner: operatorId, appType: 'mobile', namespace });
    return { owner: operatorId, namespace, shopPages };
  } catch {
    return { owner: '', namespace, shopPages: [] };
  }
}
