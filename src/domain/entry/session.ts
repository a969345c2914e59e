import { forgetForms } from '@/components/form/interrupted';
import { forgetSearches } from '@/components/form/useWordHistory';
import { toast } from '@/components/overlay/toast';
import { clearCookies } from '@/device/cookies';
import { forgetPhotos } from '@/device/photoFiles';
import {
  ADDRESS_STORAGE_KEY,
  OperatorAccountKey,
  STORAGE_B_BIND_CATEGORY,
  STORAGE_OPERATOR_INFO,
  SUBMIT_ID,
  SUBMIT_INFO,
} from '@/kernel/constants';
import { resetToHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { forgetOutsidePages } from '@/kernel/outsidePages';
import { unauthorized } from '@/kernel/requestSetup';
import { doOnce, save } from '@/kernel/sending';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import {
  businessModeKey,
  CurrentSupplierIdkey,
  isLoginToSupplierKey,
  LoginToSupplierType,
} from '@/kernel/supplierConstants';
import { changeShop } from '../buying/adds';
import { tellSharedGoods } from '../goods/footprints';
import { addAlias, clearAlias } from '../links/push';
import { logout, type OperatorInfo, updateUserOperatorRelation } from '../session/api';
import { readOperatorInfo } from '../session/operatorInfo';
import { readUser } from '../session/user';
import { changeHere, LOGIN_SENT } from './ownChanges';

/** Kept for other clients of the same storage. */
export const TEMPORARYS_TATE = 'temporary_tate';

/**
 * Makes a shop the current one, on the server and in all that the client keeps: after a login, a registration
 * or a choice among the user's shops. Rejects when the server refuses or doesn't know the user, or when
 * `isLeft` says that the calling screen is gone. Goods tapped in the former shop get into its cart first.
 */
export const enterShop = (shop: OperatorInfo, isLeft?: () => boolean): Promise<void> =>
  changeHere(async () => {
    const { userRegionRelationId } = await readOperatorInfo();
    const isSame = userRegionRelationId === shop.userRegionRelationId;
    await (isSame ? enter(shop, isLeft) : changeShop(() => enter(shop, isLeft)));
  });

async function enter(shop: OperatorInfo, isLeft = () => false): Promise<void> {
  await chooseShop(shop);
  if (isLeft() || !isWanted(shop)) throw new Error('Nobody waits for the shop any more');
  await resumeShop(shop);
}

/** The shop that was chosen last: an earlier choice that arrives later no longer counts. */
let wanted: number | undefined;
const isWanted = ({ userRegionRelationId }: OperatorInfo) => wanted === userRegionRelationId;

/** Makes a shop the current one on the server alone. */
export async function chooseShop(shop: OperatorInfo): Promise<void> {
  const { userId, sellerId, userRegionRelationId, appId } = shop;
  wanted = userRegionRelationId;
  const choose = () => updateUserOperatorRelation(userId, sellerId, userRegionRelationId, appId);
  // Where the answer is lost, the platform may be in the new shop already, and the client in the old
  // one: to choose it once more does no harm.
  const repeat = async () => isWanted(shop) && choose().then(() => true);
  await save(`shop ${userId}`, () => doOnce(choose(), repeat));
}

/** Makes the client work in a shop that the platform has as the current one, or had at the last visit. */
export async function resumeShop(shop: OperatorInfo): Promise<void> {
  const { userId, sellerId, userRegionRelationId } = shop;
  const former = await replaceUser(userId);
  store.forgetSession();
  await forgetSupplier();
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(shop));
  // Prices and stock are those of an area, and another shop has its own.
  if (former.userRegionRelationId !== userRegionRelationId) {
    store.set('preOrderCommonData', undefined);
    await appStorage.set(ADDRESS_STORAGE_KEY, '');
  }
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.logout);
  // Lets the home greet the user as a new one.
  await appStorage.set('showedNewUser', '0');

  store.set('changedPosition', { regionId: sellerId, userRegionRelationId });
  const [isTold] = await Promise.all([store.reload('user'), store.reload('authUser')]);
  const user = store.get('user');
  if (!user?.id || (!isTold && user.id !== userId)) {
    // If only the server knew the user, the home would show him as a guest.
    toast.info('用户信息加载失败，请重新登录');
    throw new Error('The user of the login is not known');
  }
  addAlias({ aliasName: String(userId) });
  tellSharedGoods();
}

/**
 * Removes what a former user has left on the phone, if another one comes: when his login ran out, that
 * stayed. Resolves with what the client knew of him and his shop.
 */
export async function replaceUser(userId: number | undefined) {
  const former = await readOperatorInfo();
  const isOther = former.userId ? former.userId !== userId : await wasSupplier();
  if (isOther) await forgetTraces();
  return former;
}

/**
 * Runs a call that also logs a user in, such as a link's. Nothing stays of a former user, and the home finds
 * the new one's shop.
 */
export async function welcomeUser(logIn: () => Promise<unknown>): Promise<void> {
  await appStorage.set(LOGIN_SENT, String(Date.now()));
  try {
    await logIn();
    const userId = (await readUser())?.id;
    if (!userId || (await replaceUser(userId)).userId === userId) return;
    store.forgetSession();
    await forgetSupplier();
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ userId }));
    await store.reload('authUser');
  } finally {
    await appStorage.remove(LOGIN_SENT);
  }
}

/**
 * Ends a session that a link or another window has begun unasked: the phone's owner would buy in a stranger's
 * name. He is led to the login as if his own had run out, and finds his forms and photos again.
 */
export async function turnAway(): Promise<void> {
  await quitPlatform();
  store.forgetSession();
  store.set('user', {});
  store.set('authUser', {});
  await unauthorized(undefined, {}, {});
}

/** Ends the session, even if the server can't be reached: nobody stays half logged in. */
export async function endSession(): Promise<void> {
  await quitPlatform();
  await forgetSession();
}

async function quitPlatform() {
  await logout({ quiet: true }).catch(() => {});
  await clearCookies();
}

/** Waits for the call that ends the session, then opens the home for a guest. */
async function becomeGuest(sent: Promise<unknown>, find = readUser): Promise<void> {
  await doOnce(sent, find, { id: null });
  // Web pages that the app has shown know the user by their cookies.
  await clearCookies();
  await forgetSession();
  resetToHome();
}

/**
 * Waits for the call that deletes the user's account, then opens the home for a guest. After a lost answer,
 * the account may be gone, or the login may just have run out: the user finds out by logging in.
 */
export async function deleteAccount(sent: Promise<unknown>): Promise<void> {
  let isKnown = true;
  const lookFor = () => {
    isKnown = false;
    return readUser();
  };
  await becomeGuest(sent, lookFor);
  if (isKnown) return void toast.info('注销成功', 2);
  NavigationService.navigate('Login');
  toast.info('暂时不知道账号是否已注销，请登录核对', 4);
}

/**
 * What every "退出登录" does. Resolves with false when the server has refused, which the user has been
 * told: then nothing has changed.
 */
export const logOutToHome = () =>
  becomeGuest(logout()).then(
    () => true,
    () => false,
  );

/** Removes all that is kept of the user; his traces, too, unless it `isSameUser` who logs in. */
export async function forgetSession(isSameUser = false): Promise<void> {
  const isKnown = store.get('user')?.id || store.get('changedPosition')?.userRegionRelationId;
  store.forgetSession();
  store.set('user', {});
  store.set('authUser', {});
  clearAlias();
  // The platform may have told the store already that nobody is logged in: then storage still knows.
  const hadShop =
    isKnown || (await readOperatorInfo()).sellerId || (await appStorage.get(CurrentSupplierIdkey));
  await forgetSupplier();
  await appStorage.set(STORAGE_OPERATOR_INFO, '');
  await appStorage.set(ADDRESS_STORAGE_KEY, '');
  await appStorage.set(STORAGE_B_BIND_CATEGORY, '0');
  await appStorage.set(TEMPORARYS_TATE, '2');
  // A guest whose login has failed keeps his forms and searches.
  if (!hadShop) return;
  if (!isSameUser) await forgetTraces();
  store.set('changedPosition', { regionId: '', userRegionRelationId: '' });
}

/**
 * Removes a user's traces: searches, photos, an unfinished order or form, outside pages, and his application,
 * which the next user would change.
 */
function forgetTraces() {
  store.set('preOrderCommonData', undefined);
  forgetOutsidePages();
  return Promise.all([
    forgetSearches(),
    forgetPhotos().catch(() => {}),
    forgetForms(),
    ...[OperatorAccountKey, SUBMIT_ID, SUBMIT_INFO].map(appStorage.remove),
  ]);
}

/** A supplier has no shop that buys: he is known by a key of his own. */
const wasSupplier = async () => Boolean(await appStorage.get(CurrentSupplierIdkey));

async function forgetSupplier() {
  await appStorage.remove(CurrentSupplierIdkey);
  await appStorage.remove(businessModeKey);
}
