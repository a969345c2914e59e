import { customerParams } from '@/domain/session/customer';
import { getEnvAsync } from '@/kernel/environment';
import { type Page, pageBefore } from '@/kernel/openLogin';
import { isOwnPage } from '@/kernel/url';

/** The page that has asked for the login, as far as whoever is in now may come back to it. */
export async function pageAfterLogin(login: { params?: object }): Promise<Page | undefined> {
  const page = await pageBefore(login);
  if (!page) return undefined;
  const { path = '' } = (page.params ?? {}) as { path?: string };
  // Nobody who has just logged in is led to a page of others, which could ask for it all once more.
  if (page.name === 'Activity' && !isOwnPage(path, (await getEnvAsync()).host)) return undefined;
  return page.name === 'ItemDetail' && !page.userId ? { ...page, params: forAnybody(page) } : page;
}

/**
 * Goods as a guest has looked at them. He was served by the platform, his shop has an operator of its own:
 * only who shared his offer meant that one. The customer for whom a salesman looked at them is his.
 */
function forAnybody({ params = {} }: Page) {
  const isShared = 'isShare' in params || 'shareUserId' in params;
  const left = [...Object.keys(customerParams), ...(isShared ? [] : ['operatorId'])];
  return Object.fromEntries(Object.entries(params).filter(([name]) => !left.includes(name)));
}
