import { customerParams } from '@/domain/session/customer';
import { getEnvAsync } from '@/kernel/environment';
import { type Page, pageBefore } from '@/kernel/openLogin';
import { isOwnPage } from '@/kernel/url';

type Given = { path?: string };

/** The page that has asked for the login, as far as whoever is in now may come back to it. */
export async function pageAfterLogin(login: { params?: object }): Promise<Page | undefined> {
  const page = await pageBefore(login);
  if (!page) return undefined;
  const { path = '' } = (page.params ?? {}) as Given;
  // Nobody who has just logged in is led to a page of others, which could ask for it all once more.
  if (page.name === 'Activity' && !isOwnPage(path, (await getEnvAsync()).host)) return undefined;
  // Goods are for everybody, the customer for whom a salesman looked at them is his.
  if (page.name === 'ItemDetail' && !page.userId) {
    const isOpen = ([name]: [string, unknown]) => !(name in customerParams);
    const params = Object.fromEntries(Object.entries(page.params ?? {}).filter(isOpen));
    return { ...page, params };
  }
  return page;
}
