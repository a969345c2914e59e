import { screensThat } from './access';
import { LOGIN_FROM, STORAGE_OPERATOR_INFO } from './constants';
import { NavigationService } from './navigation';
import { readParam } from './param';
import { openParams } from './routeParams';
import type { RouteName } from './routes';
import { appStorage } from './storage';
import { store } from './store';

/** A page with its parameters, and the user who had it open. */
export type Page = { name: RouteName; params?: object; userId?: number };

export const isLoginRoute = (name: string) => screensThat.logIn.includes(name);
const currentName = () => NavigationService.getCurrentNav()?.name ?? '';
export const isAtLogin = () => isLoginRoute(currentName());

/** Whether somebody is about to log in or to register. */
export const isComingIn = () => isAtLogin() || screensThat.register.includes(currentName());

/**
 * Opens the login, and afterwards this page again if it is one of `screensThat.comeBack`. With
 * `fromUnauthorized` the page is useless without a login: the login's back button leads to the home.
 */
export async function openLogin(
  open: 'navigate' | 'replace' = 'navigate',
  fromUnauthorized?: true,
) {
  const page = NavigationService.getCurrentNav();
  if (!page) return;
  const { name, params } = page;
  const from = await comingBackTo(page);
  // The storage isn't encrypted: parameters such as card numbers stay out.
  const stored = {
    routeName: name,
    params: params && openParams(name, params),
    userId: await lastUserId(),
  };
  await appStorage.set(LOGIN_FROM, JSON.stringify(stored));
  // If several calls were refused at once, the first has opened the login already.
  if (isAtLogin()) return;
  NavigationService[open]('Login', { from, fromUnauthorized });
}

/** After a login has run out, the user may be gone from the store; the stored shop still has his id. */
async function lastUserId(): Promise<number | undefined> {
  const shop = readParam<{ userId: number }>(await appStorage.get(STORAGE_OPERATOR_INFO));
  return store.get('user')?.id ?? shop.userId;
}

/**
 * The page that opens again after a login: the given one, or else an order confirmation below it.
 * Undefined where the home will do.
 */
export async function comingBackTo(page: Page | undefined): Promise<Page | undefined> {
  const isWorthIt = page && screensThat.comeBack.includes(page.name);
  const order = NavigationService.getRootState()?.routes.find(({ name }) => name === 'PreOrder');
  const back = isWorthIt ? page : (order as Page | undefined);
  return back && { name: back.name, params: back.params, userId: await lastUserId() };
}

/** The page that opens again after a login; none if it was another user's. */
export async function pageBefore(login: { params?: object }): Promise<Page | undefined> {
  const { from = await storedPage(login) } = (login.params ?? {}) as { from?: Page };
  return from?.userId && from.userId !== store.get('user')?.id ? undefined : from;
}

/** After the browser has reloaded the login, only the storage knows the page before it. */
async function storedPage(login: object): Promise<Page | undefined> {
  if (NavigationService.getRootState()?.routes[0] !== login) return undefined;
  const { routeName, ...page } = readParam<Page & { routeName: RouteName }>(
    await appStorage.get(LOGIN_FROM),
  );
  return routeName && screensThat.comeBack.includes(routeName)
    ? { ...page, name: routeName }
    : undefined;
}
