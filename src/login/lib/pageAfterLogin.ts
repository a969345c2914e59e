import { customerParams } from '@/domain/session/customer';
import { getEnvAsync } from '@/kernel/environment';
import { type Page, pageBefore } from '@/kernel/openLogin';
import { isOwnPage } from '@/kernel/url';

/** The page that asked for the login, if this user may go back to it. */
export async function pageAfterLogin(login: { params?: object }): Promise<Page | undefined> {
  const page = await pageBefore(login);
  if (!page) return undefined;
  const { path = '' } = (page.params ?? {}) as { path?: string };
  // A web page of others could ask for the password once more, so nobody is led there right after a login.
  if (page.name === 'Activity' && !isOwnPage(path, (await getEnvAsync()).host)) return undefined;
  return page.name === 'ItemDetail' && !page.userId ? { ...page, params: forAnybody(page) } : page;
}

/**
 * The parameters of a product's page that was opened before the login, without those that don't hold for this
 * user: a salesman's customer, and the operator who served a guest. A shared link keeps its operator.
 */
function forAnybody({ params = {} }: Page) {
  const isShared = 'isShare' in params || 'shareUserId' in params;
  const left = [...Object.keys(customerParams), ...(isShared ? [] : ['operatorId'])];
  return Object.fromEntries(Object.entries(params).filter(([name]) => !left.includes(name)));
}
