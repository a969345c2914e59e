import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { queryByAuthid, type ShopCertification } from '@/domain/session/userApi';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { isOwnLink, isWebAddress, parseUrl, searchToParams } from '@/kernel/url';

export { parseUrl, searchToParams };

/** A link of a push notice or of the splash advertisement; `host` is the buyer pages' own. */
export type LinkTarget = { title?: string; path?: string | null; host: string };

/** Opens a link that came from outside: pages of other hosts stay closed. */
export async function jumpTo({ path, host }: LinkTarget): Promise<void> {
  if (!path || !isOwnLink(path, host)) return;
  const { pathname, search } = parseUrl(path);
  if (isWebAddress(path)) {
    NavigationService.navigate({ path: (pathname === '/' ? '/index' : pathname) + search });
  } else if (path.includes('/pages/salesman-user-auth')) {
    const [authId] = Object.values(searchToParams(search)).flat();
    if (authId) await cellAction(authId);
  } else {
    await jumpToAppPath(path);
  }
}

/** A path may name the shop or the operator it is meant for: with another one it leads home. */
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

/** Opens the review of one store's certification for a salesman. */
export async function cellAction(authId: number | string): Promise<void> {
  // The request client has told a failure.
  const record = await queryByAuthid(authId).catch(() => undefined);
  if (!record) return;
  NavigationService.navigate('SalesmanUserAuth', {
    param: writeParam(salesmanUserAuthParam(record)),
  });
}

/** The certification as the review screen takes it. */
function salesmanUserAuthParam(record: ShopCertification & Record<string, unknown>) {
  return {
    authId: record.id,
    locations: record.location,
    channelNameStr: record.channelName,
    licenseNameShow: record.licenseName,
    channelIdTmp: record.channelId,
    salesManTel: record.salesManTel ?? '',
    salesManName: record.salesManName ?? '',
    userTagRedefineIds: record.userTagRedefineIds ?? [],
    booleanEdit: false,
    buyerId: record.buyerId,
    shopName: record.shopName,
    license: record.license,
    contact: record.contact,
    tel: record.tel,
    address: record.address,
    images: record.images,
    doorHeadPicture: record.doorHeadPicture,
    authenticationStatus: record.authenticationStatus,
    topAt: record.topAt,
    registerMobile: record.registerMobile,
    isTemp: record.isTemp,
    zupStoreCode: record.zupStoreCode,
    userTagRedefineName: record.userTagRedefineName,
    userSource: record.userSource,
    oldUserMobile: record.oldUserMobile,
    oldStoreName: record.oldStoreName,
  };
}
