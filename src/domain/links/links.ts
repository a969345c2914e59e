import { readOperatorInfo } from '@/domain/session/operatorInfo';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { isOwnLink, isWebAddress, parseUrl, searchToParams } from '@/kernel/url';

export { parseUrl, searchToParams };

/** A link of a push notice or of the splash advertisement; `host` is that of the buyers' web pages. */
export type LinkTarget = { title?: string; path?: string | null; host: string };

/** Opens a link that came from outside: pages of other hosts stay closed. */
export async function jumpTo({ path, host }: LinkTarget): Promise<void> {
  if (!path || !isOwnLink(path, host)) return;
  const { pathname, search } = parseUrl(path);
  if (isWebAddress(path)) {
    // With two slashes at its start, the path would be read as a host.
    const own = pathname.replace(/^[\\/]+/, '/');
    NavigationService.navigate({ path: (own === '/' ? '/index' : own) + search });
  } else if (path.includes('/pages/salesman-user-auth')) {
    openPapers(search);
  } else {
    await jumpToAppPath(path);
  }
}

/** A path may name a shop or an operator: if that is not the user's current one, the home opens. */
async function jumpToAppPath(path: string) {
  const params = searchToParams(parseUrl(path).search);
  const authId = [params.authId].flat().at(-1);
  const operatorId = [params.operatorId].flat().at(-1);
  const current = await readOperatorInfo();
  const isMeant = authId
    ? authId === String(current.authId)
    : !operatorId || operatorId === String(current.sellerId);
  if (isMeant) NavigationService.navigate({ path });
  else NavigationService.navigate('HomeBusiness');
}

/** Opens the shop papers that a mini program's link names: by `id`, else by its first parameter. */
export function openPapers(search: string) {
  const params = searchToParams(search);
  const [authId] = [params.id ?? Object.values(params)].flat(2);
  if (authId) cellAction(authId);
}

/** Opens the papers of a shop for its salesman: to review or edit them, or for their address alone. */
export const cellAction = (authId: Id, mode?: 'edit' | 'address'): void =>
  NavigationService.navigate('SalesmanUserAuth', {
    param: writeParam({
      authId,
      booleanEdit: mode === 'edit',
      editAddressOnly: mode === 'address',
    }),
  });
