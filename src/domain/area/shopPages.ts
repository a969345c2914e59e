import { getShopCategoryInfo } from '@/domain/session/userApi';
import { request } from '@/kernel/request';

/** One designed page of an operator, as the server lists it. */
export type ShopPage = { path: string; [other: string]: unknown };

type Namespace = Awaited<ReturnType<typeof getShopCategoryInfo>>;

let ahead: Promise<Namespace> | undefined;

/** Asks for the user's industry now, so that the next load of the shop pages finds it there. */
export function loadNamespaceAhead(): void {
  const asked = getShopCategoryInfo();
  ahead = asked;
  asked.catch(() => {
    if (ahead === asked) ahead = undefined;
  });
}

/** The designed pages of an operator, for the industry of the current user's shop. */
export async function loadShopPages(operatorId: number | string) {
  const asked = ahead ?? getShopCategoryInfo();
  ahead = undefined;
  const namespace = await asked;
  try {
    const pages = await request<Partial<ShopPage>[] | null>('/api/design/page/list', {
      data: { owner: operatorId, appType: 'mobile' },
      headers: { 'with-wrapper': '1', 'design-site-namespace': String(namespace ?? '') },
      quiet: true,
    });
    const shopPages = (pages ?? []).filter((page): page is ShopPage => Boolean(page.path));
    return { owner: operatorId, namespace, shopPages };
  } catch {
    return { owner: '', namespace, shopPages: [] };
  }
}
