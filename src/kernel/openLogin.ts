import { screensThat } from './access';
import { LOGIN_FROM, STORAGE_OPERATOR_INFO } from './constants';
import { NavigationService } from './navigation';
import { readParam } from './param';
import { openParams } from './routeParams';
import type { RouteName } from './routes';
import { appStorage } from './storage';
import { store } from './store';

/** A page with what it was opened with, and the user whose it was. */
export type Page = { name: RouteName; params?: object; userId?: number };

export const isLoginRoute = (name: string) => screensThat.logIn.includes(name);
const currentName = () => NavigationService.getCurrentNav()?.name ?? '';
export const isAtLogin = () => isLoginRoute(currentName());

/** Whether somebody is about to log in or to register. */
export const isComingIn = () => isAtLogin() || screensThat.register.includes(currentName());

/**
 * Leads to the login, and afterwards back to this page, where no other way leads there. With
 * `fromUnauthorized` the page is nothing without a login: whoever goes back is on the home.
 */
export async function openLogin(
  open: 'navigate' | 'replace' = 'navigate',
  fromUnauthorized?: true,
) {
  const page = NavigationService.getCurrentNav();
  if (!page) return;
  const { name, params } = page;
  const from = await comingBackTo(page);
  // The way back is stored in the clear.
  const stored = {
    routeName: name,
    params: params && openParams(name, params),
    userId: await lastUserId(),
  };
  await appStorage.set(LOGIN_FROM, JSON.stringify(stored));
  // Of several calls refused at once the first has opened it.
  if (isAtLogin()) return;
  NavigationService[open]('Login', { from, fromUnauthorized });
}

/** Where a login has run out, the platform may have told already that nobody is there any more. */
async function lastUserId(): Promise<number | undefined> {
  const shop = readParam<{ userId: number }>(await appStorage.get(STORAGE_OPERATOR_INFO));
  return store.get('user')?.id ?? shop.userId;
}

/**
 * What a login is told of the page that it leads back to, which may be an order below the one where
 * something is chosen for it; nothing where the home will do.
 */
export async function comingBackTo(page: Page | undefined): Promise<Page | undefined> {
  const isWorthIt = page && screensThat.comeBack.includes(page.name);
  const order = NavigationService.getRootState()?.routes.find(({ name }) => name === 'PreOrder');
  const back = isWorthIt ? page : (order as Page | undefined);
  return back && { name: back.name, params: back.params, userId: await lastUserId() };
}

/** The page to which a login leads back, for the user who is there now. */
export async function pageBefore(login: { params?: object }): Promise<Page | undefined> {
  const { from = await storedPage(login) } = (login.params ?? {}) as { from?: Page };
  return from?.userId && from.userId !== store.get('user')?.id ? undefined : from;
}

/** Where the browser has loaded the login anew, only the storage knows. */
async function storedPage(login: object): Promise<Page | undefined> {
  if (NavigationService.getRootState()?.routes[0] !== login) return undefined;
  const { routeName, ...page } = readParam<Page & { routeName: RouteName }>(
    await appStorage.get(LOGIN_FROM),
  );
  return routeName && screensThat.comeBack.includes(routeName)
    ? { ...page, name: routeName }
    : undefined;
}
